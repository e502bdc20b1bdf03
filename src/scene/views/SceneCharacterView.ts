import { app, gameData } from '../../core/app'
import { DIRECTTYPE } from '../../data/types/DirectType'
import { GAMESETTINGTYPE } from '../../data/types/GameSettingType'
import type { Point } from '../../platform/engine/EngineNode'
import type { EffectView } from '../../ui/effects/EffectFactory'
import { type JumpOptions, RoleJumpBehavior } from '../behaviours/RoleJumpBehavior'
import type { SceneFighterInfo } from '../infos/SceneFighterInfo'
import { FighterNameLabel } from './FighterNameLabel'
import { SceneMaskedFigureView } from './SceneMaskedFigureView'
import type { SceneNameLabel } from './SceneNameLabel'

const BUFF_DEPTH = 20

/** The view of a fighter, who jumps, dies, and shows the effects of his buffs. */
export abstract class SceneCharacterView<
  T extends SceneFighterInfo = SceneFighterInfo,
> extends SceneMaskedFigureView<T> {
  private buffEffect: EffectView | undefined
  /** 0 = none. */
  private buffEffectId = 0
  protected buffScale = 1
  private jumpBehavior: RoleJumpBehavior | undefined
  private hasDied = false

  override initView(info: T) {
    super.initView(info)
    this.jumpBehavior = new RoleJumpBehavior(this)
    this.onActionStateChanged()
    this.onBuffStateChanged()
  }
  protected override addListeners() {
    super.addListeners()
    const { actionState, buffState } = this.info
    const { eventTypes } = gameData
    this.ties.listen(actionState, eventTypes.playerInfo_actionStateUpdate, this.onActionStateChanged)
    this.ties.listen(buffState, eventTypes.playerInfo_buffStatesUpdate, this.onBuffStateChanged)
  }
  protected override createNameLabel(): SceneNameLabel {
    return new FighterNameLabel(this.info)
  }
  /** Hides only the figures of others. Their names and shadows stay. */
  override updateSettingVisible() {
    if (this.isInView() && gameData.settingInfo.getSetByType(GAMESETTINGTYPE.SHOWOTHERPLAYER)) this.figure?.show()
    else this.figure?.hide()
  }

  /** Dies only once, even if the server reports other changes of the dead. */
  private onActionStateChanged() {
    const isDead = this.info.actionState.isDead()
    if (!isDead) this.refreshStateAction()
    else if (!this.hasDied) this.onDied()
    this.hasDied = isDead
  }
  protected onDied() {
    this.playDie()
    this.info.sceneModule.sceneInfo.unselectTarget(this.info)
  }

  // Buffs

  protected onBuffStateChanged() {
    const { effect, scale } = this.info.buffState
    this.updateAlpha()
    if (effect !== this.buffEffectId) this.showBuffEffect(effect)
    if (scale === this.buffScale) return
    this.buffScale = scale
    this.updateFigureScale()
  }
  protected override isTranslucent() {
    return this.info.isMasked() || super.isTranslucent()
  }
  private showBuffEffect(id: number) {
    this.buffEffectId = id
    this.buffEffect?.dispose()
    this.buffEffect = id > 0 ? app.effectFactory.create(id, { invertY: true, disposeOnEnd: false }) : undefined
    this.buffEffect?.init(app.layerManager.buffLayer, BUFF_DEPTH)
    this.buffEffect?.setAlpha(this.alpha)
    this.buffEffect?.playAction()
    this.buffEffect?.move(this.info.scenePos.x, this.info.scenePos.y)
    this.buffEffectRotate()
    if (!this.isInView()) this.buffEffect?.hide()
  }
  protected override showFigure() {
    super.showFigure()
    this.buffEffect?.show()
  }
  protected override hideFigure() {
    super.hideFigure()
    this.buffEffect?.hide()
  }
  private buffEffectRotate() {
    if (this.info.buffState.isRotate) this.buffEffect?.setRotate(-DIRECTTYPE.getDegreeByDir(this.info.direction))
  }
  protected updateFigureScale() {
    this.figure?.setScale(this.getTotalScaleX(), this.getTotalScaleY())
  }
  protected getTotalScaleX() {
    return this.buffScale
  }
  protected getTotalScaleY() {
    return this.buffScale
  }

  override moveTo(x: number, y: number) {
    super.moveTo(x, y)
    this.buffEffect?.move(x, y)
  }
  protected override onDirectionChanged() {
    super.onDirectionChanged()
    this.buffEffectRotate()
  }
  override setAlpha(alpha: number) {
    super.setAlpha(alpha)
    this.buffEffect?.setAlpha(alpha)
  }

  // Actions

  /** Dead and jumping fighters do not start walking. */
  protected override onMoveStart() {
    this.refreshStateAction()
  }
  playDie() {
    this.refreshStateAction()
  }
  /**
   * Plays the normal attack by default. With `isReset`, the effects of the last attack end. Returns whether it starts.
   */
  playAttack(_action?: number, _isReset?: boolean) {
    return false
  }
  playHurtAction() {}
  playJump(_action?: number) {}
  /** Lets the figure flash, like after a hit. */
  setHighlighted(isHighlighted: boolean) {
    this.figure?.setHighlighted(isHighlighted)
  }
  startJump(target: Readonly<Point>, kind: number, options?: JumpOptions) {
    this.jumpBehavior?.init(target, kind, options)
  }
  /** Ends the jump where it is, and calls its callback. */
  endJump() {
    this.jumpBehavior?.endHere()
  }

  override stopAndHide() {
    this.jumpBehavior?.dispose()
    this.jumpBehavior = undefined
    this.hasDied = false
    this.showBuffEffect(0)
    super.stopAndHide()
  }
}
