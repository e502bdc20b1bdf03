import { gameData } from '../../core/app'
import type { MapGridData } from '../../data/world/MapGridData'
import type { MapCell } from '../../data/world/SceneMapValue'
import type { SceneMovableInfo } from '../infos/SceneMovableInfo'
import { SceneFigureView } from './SceneFigureView'

const OPAQUE = 255
const TRANSLUCENT = 100

/** A walking figure that is translucent behind other things on the map. */
export abstract class SceneMaskedFigureView<T extends SceneMovableInfo = SceneMovableInfo> extends SceneFigureView<T> {
  private mapGrid: MapGridData | undefined
  /** The part of the map on which it stands. */
  private ground: MapCell | undefined
  private wasTranslucent = false

  override initView(info: T) {
    super.initView(info)
    this.mapGrid = info.sceneModule.sceneInfo.mapDataManager.currentGrid
    this.ground = this.mapGrid?.getCellAt(info.scenePos.x, info.scenePos.y)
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

  override moveTo(x: number, y: number) {
    super.moveTo(x, y)
    const ground = this.mapGrid?.getCellAt(x, y)
    if (ground === this.ground) return
    this.ground = ground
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
    return !!this.ground?.isMasked()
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
    this.updateNamePosition(height)
  }
}
