import { gameData } from '../../core/app'
import { Ties } from '../../core/Ties'
import type { SceneCollectInfo } from '../infos/SceneCollectInfo'
import type { SelfSceneRoleInfo } from '../infos/SelfSceneRoleInfo'

/** Frames without a fight until the own role continues. */
const CALM_FRAMES = 30

/** The reasons why gathering ends. Each returns whether the own role continues with the same kind after a break. */
const continuesAfter = {
  /** The role has been sent elsewhere, has died, or has enough. */
  left: () => false,
  struckByMonster: () => true,
  /** The role attacks somebody, which does not end its task. */
  strikes: ({ templateId }) => gameData.taskInfo.needs(templateId),
  /** Another player was faster. */
  taken: ({ template }) => !!template?.autoContinue,
} satisfies Record<string, (collect: SceneCollectInfo) => boolean>

export type CollectEnd = keyof typeof continuesAfter

/** A break while the own role cannot gather. It continues later, unless the player sends it elsewhere. */
export class GatheringBreak {
  private readonly ties = new Ties(this)
  private calmFrames = 0
  private canContinue = () => true
  private isSentElsewhere = () => false
  /** The kind of object that it continues with. `undefined` = there is no break. */
  private templateId: number | undefined

  constructor(private readonly selfRole: SelfSceneRoleInfo) {}

  /** Whether the own role is going to continue. */
  get isOpen() {
    return this.templateId !== undefined
  }

  beginAfter(why: CollectEnd, collect: SceneCollectInfo) {
    if (!continuesAfter[why](collect)) return
    this.begin(collect.templateId)
    // Fight back, because the monster would attack again and again.
    if (why === 'struckByMonster') this.selfRole.sceneModule.attackController.startTargetAttack()
  }
  /** Waits for new objects when everything near the role has been gathered. */
  awaitGrowth(templateId: number) {
    const { collectList } = this.selfRole.sceneModule.sceneInfo
    this.begin(templateId, () => collectList.findNearestCollect({ collectable: true, templateId }) !== undefined)
  }
  private begin(templateId: number, canContinue = () => true) {
    this.templateId = templateId
    this.selfRole.gatheringNeed.update(templateId)
    this.canContinue = canContinue
    this.isSentElsewhere = gameData.roleOrders.watch()
    this.calmFrames = 0
    this.ties.everyFrame(this.tick)
  }

  private tick(_seconds: number, frames: number) {
    const { templateId } = this
    const { actionState, isMoving, sceneModule, gatheringNeed } = this.selfRole
    const isOver = this.isSentElsewhere() || actionState.isAutoFighting() || !actionState.isAlive()
    if (isOver || templateId === undefined || gatheringNeed.isMet(templateId)) return this.end()
    const isCalm = actionState.isIdleState() && !actionState.actionAttacking && !isMoving
    this.calmFrames = isCalm ? this.calmFrames + frames : 0
    if (this.calmFrames < CALM_FRAMES) return
    this.calmFrames = 0
    if (!this.canContinue()) return
    this.end()
    gameData.roleOrders.byItself(() => sceneModule.walkController.walkToNextCollect(templateId))
  }
  private end() {
    this.ties.cut()
    this.templateId = undefined
  }

  dispose() {
    this.end()
  }
}
