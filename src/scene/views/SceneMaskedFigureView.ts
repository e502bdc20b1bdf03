import { gameData } from '../../core/app'
import type { MapGridData } from '../../data/world/MapGridData'
import type { SceneMovableInfo } from '../infos/SceneMovableInfo'
import { SceneFigureView } from './SceneFigureView'

const OPAQUE = 255
const TRANSLUCENT = 100

/** A figure that walks, and is seen through what it walks behind. */
export abstract class SceneMaskedFigureView<T extends SceneMovableInfo = SceneMovableInfo> extends SceneFigureView<T> {
  private mapGrid: MapGridData | undefined
  private wasTranslucent = false

  override initView(info: T) {
    super.initView(info)
    this.mapGrid = info.sceneModule.sceneInfo.mapDataManager.currentGrid
    this.wasTranslucent = false
    this.setAlpha(OPAQUE)
    this.updateAlpha()
  }
  protected override addListeners() {
    super.addListeners()
    const { eventTypes } = gameData
    this.ties.listen(this.info, eventTypes.sceneInfo_walkPathUpdate, this.onMoveStart)
    this.ties.listen(this.info, eventTypes.sceneInfo_walkEnd, this.onMoveEnd)
  }

  protected override onPositionChanged() {
    super.onPositionChanged()
    this.updateAlpha()
  }
  protected updateAlpha() {
    const isTranslucent = this.isTranslucent()
    if (isTranslucent === this.wasTranslucent) return
    this.wasTranslucent = isTranslucent
    this.setAlpha(isTranslucent ? TRANSLUCENT : OPAQUE)
  }
  /** Behind something. */
  protected isTranslucent() {
    const { x, y } = this.info.scenePos
    return !!this.mapGrid?.getCellAt(x, y).isMasked()
  }

  protected onMoveStart() {
    this.playWalk()
  }
  protected onMoveEnd() {
    this.refreshStateAction()
  }
  protected playWalk() {}

  /** How far the figure hangs under its place; less than 0 is up. Moving puts it back on the ground. */
  setHeightOffset(height: number) {
    this.updateFigurePosition(height)
    this.placeNameLabel(height)
  }
}
