import { app, gameData } from '../../core/app'
import { Ties } from '../../core/Ties'
import type { Size } from '../../platform/engine/EngineNode'
import type { NxSprite } from '../../ui/display/NxSprite'
import type { SceneObjectInfo } from '../infos/SceneObjectInfo'
import type { SortedView } from '../map/SceneDepthSorter'
import { SceneNameLabel } from './SceneNameLabel'

const DEFAULT_SIZE = { width: 80, height: 100 }
/** Pixels above the feet. */
export const DEFAULT_NAME_HEIGHT = 135
const SHADOW_SCALE = 0.6

/**
 * Draws an object of the map with its shadow, mark and name. Subclasses add a figure. It is not a node, because its
 * parts are in several layers. Only objects in view have parts in these layers.
 */
export abstract class SceneObjectView<T extends SceneObjectInfo = SceneObjectInfo> implements SortedView {
  isDisposed = false
  protected readonly ties = new Ties(this)
  protected nameLabel: SceneNameLabel | undefined
  /** The area above the feet that can be tapped, in pixels of the map. */
  protected contentSize: Readonly<Size> = DEFAULT_SIZE
  protected alpha = 255
  protected depth = 0
  /** Shared by all views. Set while this object is selected. */
  private selectMark: NxSprite | undefined
  private shadow: NxSprite | undefined
  private shown: T | undefined
  /** `undefined` until the first `setInView`. */
  private inView: boolean | undefined
  private inDepthList = false

  /** The object that is shown. */
  get info(): T {
    if (!this.shown) throw new Error(`${this.constructor.name} has no object to show`)
    return this.shown
  }

  /** Nothing is visible before `setInView`. */
  initView(info: T) {
    this.shown = info
    info.view = this
    this.initContentSize()
    this.addListeners()
    this.createFigure()
    this.onDirectionChanged()
    this.updateNameLabel()
    this.initShadow()
    // The object may have been selected before it was shown.
    this.onSelectedChanged()
  }
  protected initContentSize() {}
  protected addListeners() {
    const { info, ties } = this
    const { eventTypes } = gameData
    ties.listen(info, eventTypes.playerInfo_faceDirectionUpdate, this.onDirectionChanged)
    ties.listen(info, eventTypes.playerInfo_targetSelectUpdate, this.onSelectedChanged)
  }
  protected createFigure() {}

  // Position

  getScenePos() {
    return this.info.scenePos
  }
  /** Puts all parts on the ground at this point of the map, whatever the figure was doing. */
  moveTo(x: number, y: number) {
    this.info.sceneModule.viewController.depthSorter.updateInZList(this)
    this.shadow?.setPosition(x, -y)
    this.selectMark?.setPosition(x, -y)
    this.placeName(x, y)
  }
  protected onDirectionChanged() {}

  // Visibility

  setInView(isInView: boolean) {
    if (isInView === this.inView) return
    this.inView = isInView
    if (isInView) this.showFigure()
    else this.hideFigure()
  }
  isInView() {
    return this.inView
  }
  protected showFigure() {
    this.info.sceneModule.viewController.depthSorter.addToZList(this)
    if (this.shadow) app.layerManager.shadowLayer.addChild(this.shadow)
    this.updateNameLabel()
  }
  protected hideFigure() {
    this.info.sceneModule.viewController.depthSorter.removeFromZList(this)
    this.shadow?.removeFromParent()
    this.updateNameLabel()
  }
  /** Called after the player has changed which others are shown. */
  updateSettingVisible() {}

  /** 0 to 255. */
  setAlpha(alpha: number) {
    this.alpha = alpha
    this.nameLabel?.setOpacity(alpha)
    this.selectMark?.setOpacity(alpha)
    this.shadow?.setOpacity(alpha)
  }

  // Depth

  isNeedZList() {
    return true
  }
  isInDepthList() {
    return this.inDepthList
  }
  setInDepthList(isListed: boolean) {
    this.inDepthList = isListed
  }
  setDepth(depth: number) {
    if (depth === this.depth) return
    this.depth = depth
    this.onDepthChanged()
  }
  protected onDepthChanged() {}

  // Shadow

  protected hasShadow() {
    return false
  }
  protected initShadow() {
    if (!this.hasShadow()) return
    const { x, y } = this.info.scenePos
    this.shadow ??= newShadow()
    this.shadow.setPosition(x, -y)
    this.shadow.setOpacity(this.alpha)
    if (this.inView) app.layerManager.shadowLayer.addChild(this.shadow)
  }

  // Name

  protected hasNameLabel() {
    return true
  }
  protected createNameLabel(): SceneNameLabel {
    return new SceneNameLabel(this.info)
  }
  protected getNameLabelHeight() {
    return DEFAULT_NAME_HEIGHT
  }
  protected updateNameLabel() {
    const isShown = !!this.inView && this.hasNameLabel()
    if (isShown && !this.nameLabel) {
      this.nameLabel = this.createNameLabel()
      this.nameLabel.setOpacity(this.alpha)
      app.layerManager.nameLabelLayer.addChild(this.nameLabel)
    }
    this.nameLabel?.setVisible(!!this.inView)
    this.nameLabel?.showName(isShown)
    this.updateNamePosition()
  }
  /** `height` is that of the figure, relative to the ground. Negative = above. */
  protected updateNamePosition(height = 0) {
    const { x, y } = this.info.scenePos
    this.placeName(x, y + height)
  }
  /** Receives the point where the figure stands or floats. */
  protected placeName(x: number, y: number) {
    this.nameLabel?.setPosition(x, this.getNameLabelHeight() - y)
  }

  // Taps and the selection

  getContentSize() {
    return this.contentSize
  }
  isClickable() {
    return this.info.isSelectable()
  }
  onClicked() {}

  protected hasSelectMark() {
    return false
  }
  protected getSelectMarkFrame() {
    return 'ui_redBottom.png'
  }
  protected onSelectedChanged() {
    const { info } = this
    this.removeSelectMark()
    if (!info.targetSelected || !this.hasSelectMark()) return
    this.selectMark = info.sceneModule.mediator.showSelectMark(this.getSelectMarkFrame())
    this.selectMark.setPosition(info.scenePos.x, -info.scenePos.y)
    this.selectMark.setOpacity(this.alpha)
  }
  private removeSelectMark() {
    if (!this.selectMark) return
    this.selectMark = undefined
    this.info.sceneModule.mediator.hideSelectMark(this.getSelectMarkFrame())
  }

  // Identity

  getObjId() {
    return this.info.getObjId()
  }

  /** Releases the object, so that the view can show another one. */
  stopAndHide() {
    const { info } = this
    this.ties.cut()
    info.view = undefined
    this.removeSelectMark()
    info.sceneModule.sceneInfo.unselectTarget(info)
    this.hideFigure()
    this.nameLabel?.dispose()
    this.nameLabel = undefined
    this.inView = undefined
    this.shown = undefined
  }
  dispose() {
    if (this.isDisposed) return
    this.isDisposed = true
    if (this.shown) this.stopAndHide()
    this.shadow?.dispose()
  }
}

function newShadow() {
  const shadow = app.uiFactory.newNxSprite()
  shadow.setFrame('sceneShadow.png')
  shadow.setScale(SHADOW_SCALE)
  return shadow
}
