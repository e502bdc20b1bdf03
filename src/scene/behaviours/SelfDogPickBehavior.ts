import { app } from '../../core/app'
import { Ties } from '../../core/Ties'
import type { SceneDropInfo } from '../infos/SceneDropInfo'
import type { SelfSceneDogInfo } from '../infos/SelfSceneDogInfo'

/** Sends the own dog to fetch drops, from its creation on. */
export class SelfDogPickBehavior {
  private readonly ties = new Ties(this)
  private frames = 0

  constructor(private readonly dog: SelfSceneDogInfo) {
    this.ties.everyFrame(this.tick)
  }

  private tick() {
    if (++this.frames % app.ticker.frames2) return
    const { dog } = this
    const { dropList } = dog.sceneModule.sceneInfo
    if (dropList.isEmpty() || dog.picking || !dog.getIsCanPick()) return
    const drop = dropList.getNearlyCanPickup({ from: dog.scenePos, needsRoom: true })
    if (drop) this.fetch(drop)
  }
  private fetch(drop: SceneDropInfo) {
    const { dog } = this
    const { walkController, messageSender } = dog.sceneModule
    const callback = () => {
      messageSender.sendPickUp(drop.getObjId())
      dog.picking = false
      dog.walkMove()
    }
    drop.pickable = false
    dog.picking = true
    dog.speed = dog.dogSpeed
    walkController.otherWalk(dog, drop.scenePos, { direct: true, callback })
  }

  dispose() {
    this.ties.cut()
  }
}
