import { app, gameData } from '../../core/app'
import { COPYTYPE } from '../../data/types/CopyType'
import { RoleActionEffectBehavior } from '../behaviours/RoleActionEffectBehavior'
import { FigureView } from '../figures/FigureView'
import type { ScenePlayerInfo } from '../infos/ScenePlayerInfo'
import { RoleNameLabel } from './RoleNameLabel'
import { SceneCharacterView } from './SceneCharacterView'
import { FIRST_DEPTH } from './SceneFigureView'
import type { SceneNameLabel } from './SceneNameLabel'
import { DEFAULT_NAME_HEIGHT } from './SceneObjectView'

/** The view of a player with his clothes, on foot, mounted or swimming. */
export class SceneRoleView<T extends ScenePlayerInfo = ScenePlayerInfo> extends SceneCharacterView<T> {
  private actionEffects: RoleActionEffectBehavior | undefined

  protected override addListeners() {
    super.addListeners()
    const { figureStyle } = this.info
    const { eventTypes } = gameData
    this.ties.listen(figureStyle, eventTypes.playerInfo_styleUpdate, this.onFigureStyleChanged)
    this.ties.listen(figureStyle, eventTypes.playerInfo_stylePosUpdate, this.onStylePositionChanged)
  }
  protected override createFigure() {
    const options = { invertY: true, depth: FIRST_DEPTH }
    this.figure = new FigureView(this.info.figureStyle, app.layerManager.figureLayer, options)
    this.figure.setCallback(() => this.onFigureActionEnd())
    this.figure.setHoldEndCallback(() => this.onFigureHoldEnd())
    this.onFigureStyleChanged()
    this.updateSettingVisible()
  }
  protected override createNameLabel(): SceneNameLabel {
    return new RoleNameLabel(this.info)
  }
  protected override getNameLabelHeight() {
    return this.info.figureStyle.getHeadHeight() || DEFAULT_NAME_HEIGHT
  }

  private onFigureStyleChanged() {
    this.updateFigureScale()
    this.refreshStateAction()
    this.updateNameLabel()
    this.updateFigurePosition()
  }
  private onStylePositionChanged() {
    this.updateFigurePosition()
    this.updateNamePosition()
  }
  protected override placeName(x: number, y: number) {
    super.placeName(x, y - this.info.figureStyle.heightOffset)
  }
  protected override getTotalScaleX() {
    return this.buffScale * this.info.figureStyle.getBuffChangeScaleX()
  }
  protected override getTotalScaleY() {
    return this.buffScale * this.info.figureStyle.getBuffChangeScaleY()
  }
  protected override placeFigure(x: number, y: number) {
    super.placeFigure(x, y - this.info.figureStyle.getFigureOffsetY())
  }

  // Visibility

  protected override showFigure() {
    super.showFigure()
    this.actionEffects?.showFigure()
  }
  protected override hideFigure() {
    super.hideFigure()
    this.actionEffects?.hideFigure()
  }
  /** Hidden players cannot be targets. */
  protected override onBuffStateChanged() {
    super.onBuffStateChanged()
    if (this.info.buffState.isHidden()) this.info.sceneModule.sceneInfo.unselectTarget(this.info)
  }
  /** Creates a shadow that repeats the actions of the figure. */
  protected override initShadow() {
    if (!this.hasShadow()) return
    this.actionEffects ??= new RoleActionEffectBehavior(this)
    this.actionEffects.createShadow()
  }
  override moveTo(x: number, y: number) {
    super.moveTo(x, y)
    this.actionEffects?.move(x, y)
  }
  protected override onDirectionChanged() {
    super.onDirectionChanged()
    this.actionEffects?.playAction()
  }

  // Actions

  /** Called after any action that ends. */
  protected onFigureActionEnd() {
    this.refreshStateAction()
  }
  /** During a fight, the figure stays as it is until the next attack. */
  protected onFigureHoldEnd() {
    const { actionState } = this.info
    const isFighting = actionState.isAttackingTarget() || actionState.isAutoFighting() || actionState.isFighting()
    if (!isFighting) this.refreshStateAction()
  }
  override refreshStateAction() {
    const { actionState, isMoving, isOffLine } = this.info
    if (!this.figure || !actionState.getCanCancelAnima()) return
    if (actionState.isDead()) this.playDie()
    else if (isMoving) this.playWalk()
    else if (isOffLine) this.playAttack(gameData.templates.actionTemplateList.attackAllNotStop)
    else this.playStand()
  }
  protected override playWalk() {
    const { walk, swimWalk } = gameData.templates.actionTemplateList
    this.figure?.playAction(this.info.actionState.getSwimming() ? swimWalk : walk)
    this.actionEffects?.playAction(walk)
  }
  private playStand() {
    const { stand, swimStand } = gameData.templates.actionTemplateList
    this.figure?.playAction(this.info.actionState.getSwimming() ? swimStand : stand)
    this.actionEffects?.playAction(stand)
  }
  /** Falls only once, even if the death is reported again. */
  override playDie() {
    const { die } = gameData.templates.actionTemplateList
    if (this.figure?.getInfo().getActionType() === die) return
    if (this.figure?.playAction(die)) this.actionEffects?.playAction(die)
  }
  override playJump(action?: number) {
    const jump = action || gameData.templates.actionTemplateList.jump
    this.figure?.playAction(jump)
    this.actionEffects?.playAction(jump)
  }
  override playAttack(action?: number, isReset?: boolean) {
    const attack = action || gameData.templates.actionTemplateList.attack1
    const isStarted = this.figure?.playAction(attack) ?? false
    this.actionEffects?.playAttack(attack, isReset)
    return isStarted
  }

  // Taps and the selection

  /** Reaches up to the name, which is higher above riders. */
  override getContentSize() {
    return { width: super.getContentSize().width, height: this.getNameLabelHeight() }
  }
  override isClickable() {
    if (COPYTYPE.isAllRolesClickable(gameData.copyInfo.copyId)) return super.isClickable()
    return this.info.sceneModule.attackController.canAttackPlayer(this.info, false)
  }
  override onClicked() {
    if (this.figure) this.info.sceneModule.roleController.onRoleClicked(this)
  }
  protected override hasSelectMark() {
    return true
  }

  override dispose() {
    super.dispose()
    this.actionEffects?.dispose()
  }
}
