import { app, gameData } from '../../core/app'
import { COMMONSTATICTYPE } from '../../data/types/CommonStaticType'
import { DIRECTTYPE } from '../../data/types/DirectType'
import { GAMESETTINGTYPE } from '../../data/types/GameSettingType'
import type { EngineNode } from '../../platform/engine/EngineNode'
import type { EffectView } from '../../ui/effects/EffectFactory'
import { MonsterJumpBehavior } from '../behaviours/MonsterJumpBehavior'
import { FigureView } from '../figures/FigureView'
import type { SceneMonsterInfo } from '../infos/SceneMonsterInfo'
import { MonsterNameLabel } from './MonsterNameLabel'
import { SceneCharacterView } from './SceneCharacterView'
import { FIRST_DEPTH } from './SceneFigureView'
import type { SceneNameLabel } from './SceneNameLabel'
import { DEFAULT_NAME_HEIGHT } from './SceneObjectView'

/** The kinds of figures, by their abilities. */
const KIND = { full: 0, effect: 2 }

/** The view of a monster. It is reused for monsters with the same figure. */
export class SceneMonster extends SceneCharacterView<SceneMonsterInfo> {
  private bornEffect: EffectView | undefined
  /** Below bosses. */
  private groundEffect: EffectView | undefined
  /** Replaces the figure while it plays. */
  private thunderEffect: EffectView | undefined
  private monsterJump: MonsterJumpBehavior | undefined

  private get kind() {
    return this.info.template?.displayKind
  }
  private get actions() {
    return gameData.templates.actionTemplateList
  }

  override initView(info: SceneMonsterInfo) {
    super.initView(info)
    this.createBornEffect()
    this.showGroundEffect()
    this.updateFigurePosition()
    this.jumpToPlace()
  }
  protected override initContentSize() {
    const { figureTemplate } = this.info
    if (!figureTemplate) return super.initContentSize()
    this.contentSize = { width: figureTemplate.getHeadOffsetX(), height: figureTemplate.getHeadOffsetY() }
  }
  protected override createFigure() {
    const { figureStyle } = this.info
    if (!figureStyle) return
    const { figureLayer } = app.layerManager
    if (this.figure) this.figure.resetInfo(figureStyle)
    else this.figure = new FigureView(figureStyle, figureLayer, { invertY: true, depth: FIRST_DEPTH })
    this.figure.setCallback(() => this.refreshStateAction())
    if (this.kind === KIND.effect) this.figure.playAction()
    this.updateFigurePosition()
  }
  /** Effects have only one direction. */
  protected override onDirectionChanged() {
    super.onDirectionChanged()
    if (this.kind === KIND.effect) this.figure?.getInfo().setFaceDirection(DIRECTTYPE.bottomRight)
  }
  private createBornEffect() {
    this.bornEffect = this.attach(this.info.template?.bornEffectId, app.layerManager.sceneEffectLayer)
  }
  private showGroundEffect() {
    const id = this.info.isBoss() ? this.info.figureTemplate?.getAdtFigureId() : 0
    this.groundEffect = this.attach(id, app.layerManager.groundEffectLayer)
  }
  private attach(id: number | undefined, container: EngineNode) {
    if (!id || id < 0) return undefined
    const effect = app.effectFactory.attachEffect(id, { container, invertY: true, disposeOnEnd: false })
    effect?.move(this.info.scenePos.x, this.info.scenePos.y)
    return effect
  }

  // Arrival

  /** Moves the monster to the position from the server. Monsters of cut-scenes stay where they are. */
  private jumpToPlace() {
    const { jumpTargetPoint, template } = this.info
    if (!jumpTargetPoint) return
    if (template?.bornJumpType) this.doJumpBehavior(jumpTargetPoint, template.bornJumpType)
    else if (this.info.getObjType() === COMMONSTATICTYPE.soType_monster) this.info.setScenePos(jumpTargetPoint)
    this.info.jumpTargetPoint = undefined
  }
  doJumpBehavior(...jump: Parameters<MonsterJumpBehavior['init']>) {
    this.monsterJump ??= new MonsterJumpBehavior(this)
    this.monsterJump.init(...jump)
  }

  // Position

  protected override placeFigure(x: number, y: number) {
    super.placeFigure(x, y)
    this.bornEffect?.move(x, y)
    this.groundEffect?.move(x, y)
  }

  // Visibility

  override updateSettingVisible() {
    const isWanted = this.isInView() && gameData.settingInfo.getSetByType(GAMESETTINGTYPE.SHOWMONSTER)
    if (isWanted && !this.thunderEffect) this.figure?.show()
    else this.figure?.hide()
  }
  protected override createNameLabel(): SceneNameLabel {
    return new MonsterNameLabel(this.info)
  }
  protected override hasNameLabel() {
    return !!this.info.template?.alwaysShowName || this.info.targetSelected
  }
  protected override getNameLabelHeight() {
    return this.info.figureTemplate?.getHeadOffsetY() ?? DEFAULT_NAME_HEIGHT
  }
  protected override onSelectedChanged() {
    super.onSelectedChanged()
    this.updateNameLabel()
  }
  protected override hasSelectMark() {
    return !this.info.isBoss()
  }
  /** Bosses that the player is too tired to fight can be tapped too. A message then gives the reason. */
  override isClickable() {
    return super.isClickable() || gameData.bossInfo.isTiredOf(this.info.templateId)
  }
  override onClicked() {
    this.info.sceneModule.monsterController.onMonsterClicked(this)
  }

  // Actions

  override refreshStateAction() {
    if (this.kind === KIND.effect) return
    if (this.info.isMoving) this.playWalk()
    else if (!this.info.hasFallen) this.figure?.playAction(this.actions.monsterStand)
  }
  /** A monster that dies of an attack falls when that attack lands. */
  protected override onDied() {
    if (!this.info.isAboutToBeStruck()) super.onDied()
  }
  protected override playWalk() {
    if (this.kind !== KIND.effect) this.figure?.playAction(this.actions.monsterWalk)
  }
  override playAttack() {
    return this.kind !== KIND.effect && !!this.figure?.playAction(this.actions.monsterAttack)
  }
  override playHurtAction() {
    if (this.kind === KIND.full) this.figure?.playAction(this.actions.monsterHurt)
  }
  override playDie() {
    this.info.hasFallen = true
    if (this.kind === KIND.full) this.figure?.playAction(this.actions.monsterDead)
    this.groundEffect?.dispose()
    this.groundEffect = undefined
  }
  /** Ignores buffs. */
  protected override getTotalScaleX() {
    return 1
  }
  protected override getTotalScaleY() {
    return 1
  }

  /** Shows the hit of a big skill in place of the monster. The effect stays where it began. */
  showThunderBehitEffect(id: number) {
    if (!this.isInView()) return
    this.endThunderEffect()
    this.thunderEffect = this.attach(id, app.layerManager.figureLayer)
    this.thunderEffect?.setCallback(() => this.endThunderEffect())
    this.updateSettingVisible()
  }
  private endThunderEffect() {
    if (!this.thunderEffect) return
    this.thunderEffect.dispose()
    this.thunderEffect = undefined
    this.updateSettingVisible()
  }

  override stopAndHide() {
    this.endThunderEffect()
    this.monsterJump?.dispose()
    this.bornEffect?.dispose()
    this.groundEffect?.dispose()
    this.bornEffect = this.groundEffect = undefined
    super.stopAndHide()
  }
}
