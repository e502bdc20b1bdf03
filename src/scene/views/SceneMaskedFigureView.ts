import { gameData } from '../../core/app'
import type { MapGridData } from '../../data/world/MapGridData'
import type { SceneMovableInfo } from '../infos/SceneMovableInfo'
import { SceneFigureView } from './SceneFigureView'

const OPAQUE = 255
const TRANSLUCENT = 100

/** A walking figure that is translucent behind other things on the map. */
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
  /** Whether the object is behind something. */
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

  /** Moves the figure below its position; negative = above. Any walk resets this. */
  setHeightOffset(height: number) {
    this.updateFigurePosition(height)
    this.placeNameLabel(height)
  }
}
