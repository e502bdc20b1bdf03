import { app } from '../../core/app'
import { Ties } from '../../core/Ties'
import type { SceneDropInfo } from '../infos/SceneDropInfo'
import type { SelfSceneDogInfo } from '../infos/SelfSceneDogInfo'

/** Sends the own dog to fetch drops, from its creation on. */
export class SelfDogPickBehavior {
  private readonly ties = new Ties(this)
  private frames = 0
  /** The drop that the dog is fetching. */
  private drop: SceneDropInfo | undefined

  constructor(private readonly dog: SelfSceneDogInfo) {
    this.ties.everyFrame(this.tick)
  }

  private tick() {
    if (++this.frames % app.ticker.frames2) return
    const { dog } = this
    const { dropList, roleList } = dog.sceneModule.sceneInfo
    if (dropList.isEmpty() || dog.picking || !dog.getIsCanPick()) return
    // The server gives nothing to dead players.
    if (roleList.selfRole?.actionState.isDead()) return
    const drop = dropList.getNearlyCanPickup({ from: dog.scenePos, needsRoom: true })
    if (drop) this.fetch(drop)
  }
  private fetch(drop: SceneDropInfo) {
    const { dog } = this
    const { walkController, messageSender } = dog.sceneModule
    const callback = () => {
      messageSender.sendPickUp(drop.getObjId())
      this.drop = undefined
      dog.picking = false
      dog.walkMove()
    }
    this.drop = drop
    drop.pickable = false
    dog.picking = true
    dog.speed = dog.dogSpeed
    walkController.otherWalk(dog, drop.scenePos, { direct: true, callback })
  }

  /** Leaves the drop to the own role. */
  dispose() {
    this.ties.cut()
    if (this.drop) this.drop.pickable = true
  }
}
