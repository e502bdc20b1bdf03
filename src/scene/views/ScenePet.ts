import { app, gameData } from '../../core/app'
import type { EffectView } from '../../ui/effects/EffectFactory'
import type { ScenePetInfo } from '../infos/ScenePetInfo'
import { SceneCompanionView } from './SceneCompanionView'

/** A pet that walks with its player and fights. Some pets glide on a glow instead of walking. */
export class ScenePet extends SceneCompanionView<ScenePetInfo> {
  private bottomEffect: EffectView | undefined

  protected override addListeners() {
    super.addListeners()
    const { sceneInfo_petTemplateUpdate, sceneInfo_resetPetAction, sceneInfo_petVisableUpdate } = gameData.eventTypes
    this.ties.listen(this.info, sceneInfo_petTemplateUpdate, this.onTemplateChanged)
    this.ties.listen(this.info, sceneInfo_resetPetAction, this.refreshStateAction)
    this.ties.listen(this.info, sceneInfo_petVisableUpdate, this.onVisibleChanged)
  }
  private onTemplateChanged() {
    this.initBottomEffect()
    this.refreshStateAction()
  }
  private onVisibleChanged() {
    this.setInView(this.info.sceneModule.showFilter.checkPetShow(this.info))
  }

  protected override createFigure() {
    super.createFigure()
    this.initBottomEffect()
  }
  protected override hasShadow() {
    return false
  }
  private initBottomEffect() {
    this.bottomEffect?.dispose()
    const { figureTemplate, scenePos } = this.info
    const id = figureTemplate?.getAdtFigureId() ?? 0
    const container = app.layerManager.petGroundEffectLayer
    const options = { container, position: scenePos, invertY: true, disposeOnEnd: false }
    this.bottomEffect = id > 0 ? app.effectFactory.attachEffect(id, options) : undefined
    this.bottomEffect?.setAlpha(this.alpha)
    this.showBottomEffect()
  }
  /** Shows the glow only with the figure. */
  private showBottomEffect() {
    if (this.figure?.isShown()) this.bottomEffect?.show()
    else this.bottomEffect?.hide()
  }
  override moveTo(x: number, y: number) {
    super.moveTo(x, y)
    this.bottomEffect?.move(x, y)
  }
  override setAlpha(alpha: number) {
    super.setAlpha(alpha)
    this.bottomEffect?.setAlpha(alpha)
  }

  protected override showFigure() {
    super.showFigure()
    this.showBottomEffect()
  }
  protected override hideFigure() {
    super.hideFigure()
    this.showBottomEffect()
  }
  override updateSettingVisible() {
    super.updateSettingVisible()
    this.showBottomEffect()
  }

  override refreshStateAction() {
    if (this.info.isMoving && this.info.canContinue()) this.playWalk()
    else this.figure?.playAction(gameData.templates.actionTemplateList.petStand)
  }
  protected override playWalk() {
    const { petStand, petWalk } = gameData.templates.actionTemplateList
    this.figure?.playAction(this.bottomEffect ? petStand : petWalk)
  }
  override playAttack() {
    return !!this.figure?.playAction(gameData.templates.actionTemplateList.petAttack)
  }

  override dispose() {
    super.dispose()
    this.bottomEffect?.dispose()
  }
}
