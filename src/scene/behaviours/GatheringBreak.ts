import { gameData } from '../../core/app'
import { Ties } from '../../core/Ties'
import type { SelfSceneRoleInfo } from '../infos/SelfSceneRoleInfo'

/** Frames in which it stands in peace. */
const PEACE = 30

/** Something keeps the own role from gathering: after a moment it goes on, unless the player wants otherwise. */
export class GatheringBreak {
  private readonly ties = new Ties(this)
  private templateId = 0
  private ordersBefore = 0
  private peace = 0

  constructor(private readonly selfRole: SelfSceneRoleInfo) {}

  /** It was struck, and fights the attacker first. */
  defend(templateId: number) {
    this.begin(templateId)
    this.selfRole.sceneModule.attackController.startTargetAttack()
  }
  begin(templateId: number) {
    this.templateId = templateId
    this.ordersBefore = gameData.roleOrders.count
    this.peace = 0
    this.ties.everyFrame(this.tick)
  }

  private tick(_seconds: number, frames: number) {
    const { actionState, isMoving, sceneModule } = this.selfRole
    const isElsewhere = gameData.roleOrders.count !== this.ordersBefore || actionState.isAutoFighting()
    if (isElsewhere || !actionState.isAlive()) return this.ties.cut()
    const isCalm = actionState.isIdleState() && !actionState.actionAttacking && !isMoving
    this.peace = isCalm ? this.peace + frames : 0
    if (this.peace < PEACE) return
    this.ties.cut()
    gameData.roleOrders.byItself(() => sceneModule.walkController.walkToNextCollect(this.templateId))
  }

  dispose() {
    this.ties.cut()
  }
}
