import { gameData } from '../../core/app'
import { Ties } from '../../core/Ties'
import type { SceneCollectInfo } from '../infos/SceneCollectInfo'
import type { SelfSceneRoleInfo } from '../infos/SelfSceneRoleInfo'

/** Frames for which the own role stands in peace before it goes on. */
const PEACE = 30

/** Why gathering ends, and whether the own role goes on with the same kind after a break. */
const goesOn = {
  /** The role is on its way elsewhere, has died, or has enough. */
  left: () => false,
  struckByMonster: () => true,
  /** The role strikes somebody. That ends no task. */
  strikes: ({ templateId }) => gameData.taskInfo.needs(templateId),
  /** Somebody else was faster. */
  taken: ({ template }) => !!template?.autoContinue,
} satisfies Record<string, (collect: SceneCollectInfo) => boolean>

export type CollectEnd = keyof typeof goesOn

/** The own role cannot gather just now. It goes on later, unless the player wants otherwise. */
export class GatheringBreak {
  private readonly ties = new Ties(this)
  private peace = 0
  private canGoOn = () => true
  private goOn = () => {}

  constructor(private readonly selfRole: SelfSceneRoleInfo) {}

  beginAfter(why: CollectEnd, collect: SceneCollectInfo) {
    if (!goesOn[why](collect)) return
    this.begin(collect.templateId)
    // Otherwise the monster would strike again and again.
    if (why === 'struckByMonster') this.selfRole.sceneModule.attackController.startTargetAttack()
  }
  /** The role stands where a kind grows, but all of it has been taken. */
  awaitGrowth(templateId: number) {
    const { collectList } = this.selfRole.sceneModule.sceneInfo
    this.begin(templateId, () => collectList.findNearestCollect({ collectable: true, templateId }) !== undefined)
  }
  private begin(templateId: number, canGoOn = () => true) {
    const { roleOrders } = gameData
    const { walkController } = this.selfRole.sceneModule
    const gather = () => walkController.walkToNextCollect(templateId)
    this.canGoOn = canGoOn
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
    this.peace = 0
    if (!this.canGoOn()) return
    this.ties.cut()
    this.goOn()
  }

  dispose() {
    this.ties.cut()
  }
}
