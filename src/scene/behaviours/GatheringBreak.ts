import { gameData } from '../../core/app'
import { Ties } from '../../core/Ties'
import type { SelfSceneRoleInfo } from '../infos/SelfSceneRoleInfo'

/** Frames in which it stands in peace. */
const PEACE = 30

/** Something keeps the own role from gathering: after a moment it goes on, unless the player wants otherwise. */
export class GatheringBreak {
  private readonly ties = new Ties(this)
  private peace = 0
  private goOn = () => {}

  constructor(private readonly selfRole: SelfSceneRoleInfo) {}

  begin(templateId: number) {
    const { roleOrders } = gameData
    const { walkController } = this.selfRole.sceneModule
    const gather = () => walkController.walkToNextCollect(templateId)
    this.goOn = roleOrders.unlessSentElsewhere(() => roleOrders.byItself(gather))
    this.peace = 0
    this.ties.everyFrame(this.tick)
  }

  private tick(_seconds: number, frames: number) {
    const { actionState, isMoving } = this.selfRole
    if (actionState.isAutoFighting() || !actionState.isAlive()) return this.ties.cut()
    const isCalm = actionState.isIdleState() && !actionState.actionAttacking && !isMoving
    this.peace = isCalm ? this.peace + frames : 0
    if (this.peace < PEACE) return
    this.ties.cut()
    this.goOn()
  }

  dispose() {
    this.ties.cut()
  }
}
