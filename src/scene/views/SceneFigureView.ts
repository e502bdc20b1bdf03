import type { EngineNode } from '../../platform/engine/EngineNode'
import type { FigureView } from '../figures/FigureView'
import { newEffectFigure } from '../figures/newEffectFigure'
import type { SceneObjectInfo } from '../infos/SceneObjectInfo'
import { SceneObjectView } from './SceneObjectView'

/** Depth of a figure until `SceneDepthSorter` sorts it. */
export const FIRST_DEPTH = 2

/** The view of an object with a figure, which has the position and direction of the object. */
export abstract class SceneFigureView<T extends SceneObjectInfo = SceneObjectInfo> extends SceneObjectView<T> {
  figure: FigureView | undefined

  override initView(info: T) {
    super.initView(info)
    this.refreshStateAction()
  }
  /** For objects that are drawn as an effect. */
  protected createEffectFigure(id: number, container: EngineNode, depth?: number) {
    this.figure = newEffectFigure(id, { invertY: true, disposeOnEnd: false })
    this.figure?.init(container, depth)
    this.figure?.playAction()
    this.updateFigurePosition()
  }
  protected override hasShadow() {
    return true
  }

  override moveTo(x: number, y: number) {
    super.moveTo(x, y)
    this.placeFigure(x, y)
  }
  /** `height` is relative to the ground. Negative = above. */
  updateFigurePosition(height = 0) {
    const { x, y } = this.info.scenePos
    this.placeFigure(x, y + height)
  }
  /** Receives the point where the figure stands or floats. */
  protected placeFigure(x: number, y: number) {
    this.figure?.move(x, y)
  }
  protected override onDepthChanged() {
    this.figure?.setDepth(this.depth)
  }
  protected override onDirectionChanged() {
    this.figure?.getInfo().setFaceDirection(this.info.direction)
  }
  override setAlpha(alpha: number) {
    super.setAlpha(alpha)
    this.figure?.setAlpha(alpha)
  }

  protected override showFigure() {
    super.showFigure()
    this.figure?.show()
  }
  protected override hideFigure() {
    super.hideFigure()
    this.figure?.hide()
  }

  /** Plays the action that belongs to the current state. */
  refreshStateAction() {}

  override stopAndHide() {
    super.stopAndHide()
    this.figure?.removeListeners()
    this.figure?.stopFramePlayback()
  }
  override dispose() {
    super.dispose()
    this.figure?.dispose()
    this.figure = undefined
  }
}
