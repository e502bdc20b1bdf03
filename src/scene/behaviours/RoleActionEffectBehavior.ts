import { app, gameData } from '../../core/app'
import { CAREERSEXTYPE } from '../../data/types/CareerSexType'
import { COMMONSTATICTYPE } from '../../data/types/CommonStaticType'
import { FIGURETYPE } from '../../data/types/FigureType'
import type { EffectView } from '../../ui/effects/EffectFactory'
import type { ScenePlayerInfo } from '../infos/ScenePlayerInfo'

/** The part of a player's view that its effects need. */
interface ActingView {
  readonly info: ScenePlayerInfo
  readonly figure: { getCurrentFrameIndex(): number } | undefined
}

/** The shadow of a player, which repeats the actions of the figure, and the weapon gleam of the own role. */
export class RoleActionEffectBehavior {
  private shadow: EffectView | undefined
  private weaponEffect: EffectView | undefined
  private isShown = false

  constructor(private readonly view: ActingView) {}

  createShadow() {
    const id = FIGURETYPE.getShadowId(this.view.info.getCareer())
    if (id === -1 || this.shadow) return
    const options = { invertY: true, disposeOnEnd: false, loadKind: COMMONSTATICTYPE.releaseNever }
    this.shadow = app.effectFactory.create(id, options)
    this.shadow?.init(app.layerManager.shadowLayer)
    this.playShadow()
  }

  /** Repeats the figure's action. Without an action, the figure has only turned. */
  playAction(action?: number) {
    this.shadow?.stopFramePlayback()
    this.playShadow(action)
  }
  /** With `isReset`, the previous gleam ends. */
  playAttack(action: number, isReset = false) {
    this.playAction(action)
    if (isReset) this.endWeaponEffect()
    this.playWeaponEffect(action)
  }

  /** Riders cast no shadow. */
  private playShadow(action?: number) {
    const { shadow, view, isShown } = this
    if (!shadow) return
    const isPlaying = isShown && !view.info.figureStyle.isRiding() && this.playInStep(shadow, action)
    if (!isPlaying) shadow.stopAndHide()
  }
  private playWeaponEffect(action: number) {
    const { info } = this.view
    const career = info.getCareer()
    const { skillAttack1 } = gameData.templates.actionTemplateList
    if (career === CAREERSEXTYPE.CAREER2 && action === skillAttack1) return
    if (!info.isOwnRole() || !this.isShown || info.figureStyle.isTransformed()) return
    const effect = gameData.sceneEffectCache.takeEffect(FIGURETYPE.getWeaponId(career))
    if (!effect) return
    effect.init(app.layerManager.weaponEffectLayer)
    effect.setCallback(() => {
      if (effect === this.weaponEffect) this.weaponEffect = undefined
      effect.stopAndHide()
    })
    if (this.playInStep(effect, action)) this.weaponEffect = effect
  }
  /** Plays the same frames as the figure. */
  private playInStep(effect: EffectView, action?: number) {
    const { info, figure } = this.view
    effect.move(info.scenePos.x, info.scenePos.y)
    effect.getInfo().setFaceDirection(info.figureStyle.getDirection())
    effect.show()
    return effect.playAction(action, figure?.getCurrentFrameIndex())
  }
  private endWeaponEffect() {
    const { weaponEffect } = this
    this.weaponEffect = undefined
    weaponEffect?.stopAndHide()
  }

  /** The gleam stays where it began. */
  move(x: number, y: number) {
    this.shadow?.move(x, y)
  }
  showFigure() {
    this.isShown = true
    this.weaponEffect?.show()
    this.playShadow()
  }
  hideFigure() {
    this.isShown = false
    this.weaponEffect?.hide()
    this.shadow?.stopAndHide()
  }
  dispose() {
    this.endWeaponEffect()
    this.shadow?.dispose()
    this.shadow = undefined
  }
}
