import { after } from '../../core/after'
import { app, gameData } from '../../core/app'
import { EventDispatcher } from '../../core/EventDispatcher'
import { loadBytes } from '../../core/loading/loadBytes'
import { reportOnce } from '../../core/log'
import type { MapTemplateInfo } from '../../data/tables/MapTemplateInfo'
import { GridPathFinder } from '../../data/world/GridPathFinder'
import { readGridFile } from '../../data/world/gridFiles'
import type { MapGridData } from '../../data/world/MapGridData'

/** Milliseconds until the file of the current map is requested again. */
const RETRY_PAUSE = 3000
const LOST = '地图加载失败，正在重试，请检查网络'

/** The grids of all maps that the own role has visited. The path finder uses that of the current map. */
export class MapDataManager extends EventDispatcher {
  readonly pathFinder = new GridPathFinder()
  /** By file name, because several maps may share a file. */
  private readonly grids = new Map<string, MapGridData>()
  private cancelRetry = () => {}

  /** Loads the grid, and announces it when it is loaded, which can be at once. */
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
    if (map.gridFile === gameData.currentMapDataName) app.statusOverlays.setLoadingTip(LOST)
    this.cancelRetry()
    this.cancelRetry = after(RETRY_PAUSE, () => {
      if (map.gridFile === gameData.currentMapDataName) this.load(map)
    })
  }

  /** Returns the grid of a map, or `undefined` before it is loaded. */
  getMapTemplate(mapId: number) {
    const map = templateOf(mapId)
    return map && this.grids.get(map.gridFile)
  }
  /** The grid of the map on which the own role is. */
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
