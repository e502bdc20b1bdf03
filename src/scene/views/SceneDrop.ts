import { app, gameData } from '../../core/app'
import { CATEGORYTYPE } from '../../data/types/CategoryType'
import { FIGURETYPE } from '../../data/types/FigureType'
import { platform } from '../../platform/Platform'
import type { EffectView } from '../../ui/effects/EffectFactory'
import type { SceneDropInfo } from '../infos/SceneDropInfo'
import { SceneFigureView } from './SceneFigureView'
import { DEFAULT_NAME_HEIGHT } from './SceneObjectView'

/** Pixels per frame. Negative = up. */
const LEAP_SPEED = -18
const FULL_SIZE = 1.6

const looks: Record<number, number> = {
  [CATEGORYTYPE.TONGQIAN]: FIGURETYPE.DROP_COIN,
  [CATEGORYTYPE.TONGBI]: FIGURETYPE.DROP_COIN,
  [CATEGORYTYPE.YUANBAO]: FIGURETYPE.DROP_YB,
}

/** An item that leaps up, turns in the air, and lands on the ground. */
export class SceneDrop extends SceneFigureView<SceneDropInfo> {
  private colorEffect: EffectView | undefined
  private speed = LEAP_SPEED
  /** Negative = above the ground. */
  private height = 0
  private angle = 0
  private size = 0.2

  protected override createFigure() {
    this.createEffectFigure(this.getFigureId(), app.layerManager.figureLayer)
    const { itemTemplate } = this.info
    if (itemTemplate && CATEGORYTYPE.isTotalEquip(itemTemplate.category))
      this.figure?.playAction(FIGURETYPE.getDropAction(itemTemplate))
    this.figure?.setScale(this.size)
    this.ties.everyFrame(this.fall)
  }
  private getFigureId() {
    const category = this.info.itemTemplate?.category ?? 0
    return looks[category] ?? (CATEGORYTYPE.isTotalEquip(category) ? FIGURETYPE.DROP_EQUIP : FIGURETYPE.DROP_ITEM)
  }

  private fall(_seconds: number, frames: number) {
    this.height += this.speed * frames
    if (this.speed > 0 && this.height >= 0) return this.land()
    this.speed += frames
    this.angle += (10 + Math.floor(platform.random() * 10)) * frames
    if (this.size < FULL_SIZE) this.size += 0.1 * frames
    this.place()
  }
  private land() {
    app.ticker.removeFrameCallback(this.fall, this)
    this.height = 0
    this.angle = 0
    this.size = FULL_SIZE
    this.place()
    this.info.dropping = false
    this.showColor()
  }
  private place() {
    this.updateFigurePosition(this.height)
    this.figure?.setRotate(this.angle)
    this.figure?.setScale(this.size)
  }
  /** Shows the glow of valuable items. */
  private showColor() {
    const { dropFigureTemp, scenePos } = this.info
    if (!dropFigureTemp) return
    const container = app.layerManager.figureLayer
    const options = { container, position: scenePos, invertY: true, disposeOnEnd: false }
    this.colorEffect = app.effectFactory.attachEffect(dropFigureTemp.id, options)
    if (!this.isInView()) this.colorEffect?.hide()
  }

  /** The item is flat on the ground, below all figures. */
  protected override onDepthChanged() {}
  protected override hasShadow() {
    return false
  }
  protected override getNameLabelHeight() {
    return (
      gameData.templates.figureTemplateList.getFigureTemplate(this.getFigureId())?.getHeadOffsetY() ??
      DEFAULT_NAME_HEIGHT
    )
  }

  protected override showFigure() {
    super.showFigure()
    this.colorEffect?.show()
  }
  protected override hideFigure() {
    super.hideFigure()
    this.colorEffect?.hide()
  }
  override onClicked() {
    this.info.sceneModule.dropController.onDropClicked(this)
  }

  override dispose() {
    super.dispose()
    this.colorEffect?.dispose()
  }
}
