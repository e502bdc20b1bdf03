import { app, gameData } from '../../core/app'
import { EventDispatcher } from '../../core/EventDispatcher'
import { reportOnce } from '../../core/log'
import { MAPTYPE } from '../../data/types/MapType'
import { GridPathFinder } from '../../data/world/GridPathFinder'
import { readGridFile } from '../../data/world/gridFiles'
import type { MapGridData } from '../../data/world/MapGridData'

/** The grounds of all maps that the player has seen; the path finder knows that of the current one. */
export class MapDataManager extends EventDispatcher {
  readonly pathFinder = new GridPathFinder()
  /** By the name of their file, which several maps may share. */
  private readonly grids = new Map<string, MapGridData>()

  /** Tells with `sceneInfo_mapDataReady` when it is there, at once if it is there already. */
  loadMapData(mapId: number) {
    const map = MAPTYPE.getMapTemplate(mapId)
    if (!map) return
    const { gridFile, isOldMap } = map
    if (this.grids.has(gridFile)) {
      this.dispatchMapLoaded(gridFile)
      return
    }
    const path = `res/imgs/map/${gridFile}.txt`
    app.loadManager.loadBinary(
      path,
      ({ data }) => {
        try {
          if (data && !this.grids.has(gridFile)) this.grids.set(gridFile, readGridFile(data, isOldMap))
        } catch (error) {
          reportOnce(`Grid file ${gridFile}`, error)
        }
        app.loadManager.releaseQuote(path, this)
        if (this.grids.has(gridFile)) this.dispatchMapLoaded(gridFile)
      },
      this,
    )
  }
  /** The ground of a map; none before its file has come. */
  getMapTemplate(mapId: number) {
    const map = MAPTYPE.getMapTemplate(mapId)
    return map && this.grids.get(map.gridFile)
  }
  dispatchMapLoaded(gridFile: string) {
    const grid = this.grids.get(gridFile)
    if (grid && gridFile === gameData.currentMapDataName) this.pathFinder.loadData(grid.cells)
    this.announce(gameData.eventTypes.sceneInfo_mapDataReady, gridFile)
  }

  teardown() {
    this.grids.clear()
    this.dispose()
  }
}
