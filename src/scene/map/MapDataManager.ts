import { after } from '../../core/after'
import { gameData } from '../../core/app'
import { EventDispatcher } from '../../core/EventDispatcher'
import { loadBytes } from '../../core/loading/loadBytes'
import { reportOnce } from '../../core/log'
import type { MapTemplateInfo } from '../../data/tables/MapTemplateInfo'
import { GridPathFinder } from '../../data/world/GridPathFinder'
import { readGridFile } from '../../data/world/gridFiles'
import type { MapGridData } from '../../data/world/MapGridData'

/** Milliseconds, for the file of a map on which the own role waits. */
const RETRY_PAUSE = 3000

/** The grounds of all maps on which the own role has been; the path finder knows that of the current one. */
export class MapDataManager extends EventDispatcher {
  readonly pathFinder = new GridPathFinder()
  /** By the name of their file, which several maps may share. */
  private readonly grids = new Map<string, MapGridData>()
  private cancelRetry = () => {}

  /** Announced when it is there, which may be at once. */
  loadMapData(mapId: number) {
    const map = templateOf(mapId)
    if (!map) return
    if (this.grids.has(map.gridFile)) this.dispatchMapLoaded(map.gridFile)
    else this.load(map)
  }
  private load(map: MapTemplateInfo) {
    const { gridFile, isOldMap } = map
    const path = `res/imgs/map/${gridFile}.txt`
    loadBytes(path, this, (bytes) => {
      const grid = bytes && readGrid(path, bytes, isOldMap)
      if (!grid) return this.tryAgain(map)
      this.grids.set(gridFile, grid)
      this.dispatchMapLoaded(gridFile)
    })
  }
  private tryAgain(map: MapTemplateInfo) {
    this.cancelRetry()
    this.cancelRetry = after(RETRY_PAUSE, () => {
      if (map.gridFile === gameData.currentMapDataName) this.load(map)
    })
  }

  /** The ground of a map; none before its file has come. */
  getMapTemplate(mapId: number) {
    const map = templateOf(mapId)
    return map && this.grids.get(map.gridFile)
  }
  /** That of the map on which the own role is. */
  get currentGrid() {
    return this.getMapTemplate(gameData.currentMapId)
  }
  private dispatchMapLoaded(gridFile: string) {
    const grid = this.grids.get(gridFile)
    if (grid && gridFile === gameData.currentMapDataName) this.pathFinder.loadData(grid.cells)
    this.announce(gameData.eventTypes.sceneInfo_mapDataReady, gridFile)
  }

  teardown() {
    this.cancelRetry()
    this.grids.clear()
    this.dispose()
  }
}

const templateOf = (mapId: number) => gameData.templates.mapTemplateList.getMapTemplate(mapId)

function readGrid(path: string, bytes: Uint8Array, isOldMap: boolean) {
  try {
    return readGridFile(bytes, isOldMap)
  } catch (error) {
    reportOnce(path, error)
    return undefined
  }
}
