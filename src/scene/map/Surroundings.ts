import { gameData } from '../../core/app'
import { COPYTYPE } from '../../data/types/CopyType'
import { MAPTYPE } from '../../data/types/MapType'
import type { Point } from '../../platform/engine/EngineNode'
import type { SceneModule } from '../SceneModule'

/** Hides or removes objects that are far from the own role. */
export class Surroundings {
  private column = -1
  private row = -1

  constructor(private readonly sceneModule: SceneModule) {}

  /** Call this when the map changes. */
  clear() {
    this.column = -1
  }
  /** Call this when the own role has moved. */
  update(place: Readonly<Point>) {
    const { npcController, portalController, mapEffectController } = this.sceneModule
    npcController.updateVisibleByPosition(place)
    portalController.updateVisibleByPosition(place)
    mapEffectController.updateVisibleByPosition(place)
    const { copyInfo, currentMapId } = gameData
    if (!COPYTYPE.skipAreaRefresh(copyInfo.copyId) && !MAPTYPE.skipAreaRefresh(currentMapId)) this.leaveRegions(place)
  }
  /**
   * Removes objects outside the own role's region and its neighbours, because the server only reports objects that come
   * near.
   */
  private leaveRegions({ x, y }: Readonly<Point>) {
    const column = Math.floor(x / gameData.REGION_WIDTH)
    const row = Math.floor(y / gameData.REGION_HEIGHT)
    if (column === this.column && row === this.row) return
    this.column = column
    this.row = row
    const { monsterList, collectList, dropList } = this.sceneModule.sceneInfo
    for (const list of [monsterList, collectList, dropList]) {
      list.removeOutsideRegions(column - 1, column + 1, row - 1, row + 1)
    }
  }
}
