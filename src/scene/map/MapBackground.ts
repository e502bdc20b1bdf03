import { app, gameData } from '../../core/app'
import { Ties } from '../../core/Ties'
import { arrayRemoveItem } from '../../core/utils/lists'
import { MAPTYPE } from '../../data/types/MapType'
import { MapBgEffecteType } from '../../data/world/MapBgEffecteType'
import type { Rect } from '../../platform/engine/EngineNode'
import type { NxNode } from '../../ui/display/NxNode'
import type { NxSprite } from '../../ui/display/NxSprite'
import type { SceneInfo } from '../infos/SceneInfo'
import { MapBgBaseBehavior } from './MapBgBaseBehavior'
import { MapBgDoubleEffectBehavior } from './MapBgDoubleEffectBehavior'
import { MapBgSingleChangeBehavior } from './MapBgSingleChangeBehavior'
import { MapBgSingleEffectBehavior } from './MapBgSingleEffectBehavior'
import { MapTile } from './MapTile'

/** The picture of the ground, in tiles, and the far background behind it. */
export class MapBackground {
  /**
   * Whether the player waits for the ground. It is then loaded before people and monsters, who would stand on black
   * ground for a while on a slow network.
   */
  isAwaited = false
  /** By row and column. */
  private readonly tiles = new Map<string, MapTile>()
  /** The first entry is loaded next. */
  private readonly loadQueue: MapTile[] = []
  /** The range of tiles that was requested last. `right` and `bottom` are excluded. */
  private loaded = { left: 0, top: 0, right: 0, bottom: 0 }
  private overview: NxSprite | undefined
  private behavior: MapBgBaseBehavior | undefined
  private readonly ties = new Ties(this)

  constructor(
    private readonly container: NxNode,
    private readonly sceneInfo: SceneInfo,
  ) {
    this.ties.everyFrame(this.onFrame)
  }

  // The ground

  /** Shows the tiles in the view. */
  updateTiles(bounds: Readonly<Rect>, view: Readonly<Rect>) {
    const { TILE_SIZE } = gameData
    const { loaded } = this
    const left = Math.floor(Math.max(view.x - bounds.x, 0) / TILE_SIZE)
    const top = Math.floor(Math.max(view.y - bounds.y, 0) / TILE_SIZE)
    const right = Math.ceil(Math.min(view.x + view.width - bounds.x, bounds.width) / TILE_SIZE)
    const bottom = Math.ceil(Math.min(view.y + view.height - bounds.y, bounds.height) / TILE_SIZE)
    if (left >= loaded.left && top >= loaded.top && right <= loaded.right && bottom <= loaded.bottom) return
    this.loaded = { left, top, right, bottom }
    for (const tile of this.tiles.values()) tile.inView = false
    for (let row = top; row < bottom; row++) {
      for (let column = left; column < right; column++) this.bringTile(row, column)
    }
    for (const tile of this.tiles.values()) tile.flesh()
  }
  /** Puts the tile at the front of the queue. */
  private bringTile(row: number, column: number) {
    const key = `${row}_${column}`
    const known = this.tiles.get(key)
    const tile = known ?? new MapTile(this.container, row, column)
    tile.inView = true
    this.tiles.set(key, tile)
    const isWaiting = this.loadQueue.includes(tile)
    if (isWaiting) arrayRemoveItem(this.loadQueue, tile)
    if (isWaiting || !known) this.loadQueue.unshift(tile)
  }
  /** Whether all tiles in the view are loaded. */
  get isComplete() {
    for (const tile of this.tiles.values()) if (tile.inView && !tile.isSettled) return false
    return true
  }
  /** Loads one tile per frame. They have to wait until the grid of the current map is loaded. */
  private onFrame() {
    const grid = this.sceneInfo.mapDataManager.currentGrid
    if (grid) this.loadQueue.shift()?.load(grid, this.isAwaited)
  }

  /**
   * Shows a small picture of the whole map below the tiles, because roles can run faster than a slow network loads these.
   * Call this when the player sees the map, so that it does not delay the tiles in view. Does nothing on maps with a far
   * background, which the picture would cover.
   */
  addOverview() {
    const grid = this.sceneInfo.mapDataManager.currentGrid
    if (!grid || this.behavior) return
    const { width, height } = grid
    const overview = app.uiFactory.newNxSprite()
    overview.loadOutPic(`worldMap/cityMap${gameData.currentMapResName}.jpg`, () => {
      if (overview.width) overview.setScale(width / overview.width, height / overview.height)
    })
    overview.setPosition(width / 2, -height / 2)
    this.container.addChild(overview, -1)
    this.overview = overview
  }

  // The far background

  addMapBg(mapId: number) {
    this.removeMapBg()
    this.behavior = this.newBehavior(mapId)
    if (!this.behavior) return
    app.layerManager.backgroundLayer.addChild(this.behavior, -1)
    this.behavior.startPlay()
  }
  private removeMapBg() {
    this.overview?.dispose()
    this.behavior?.dispose()
    this.overview = this.behavior = undefined
  }
  private newBehavior(mapId: number) {
    const map = MAPTYPE.getMapTemplate(mapId)
    const { roleList } = this.sceneInfo
    const { backgroundLayer, screenEffectLayer } = app.layerManager
    switch (map?.mapBgEffectType) {
      case MapBgEffecteType.MAPBG_STATIC:
        return new MapBgBaseBehavior(map)
      case MapBgEffecteType.MAPBG_STATIC_CHANGE:
        return new MapBgSingleChangeBehavior(map, roleList)
      case MapBgEffecteType.MAPBG_STATIC_EFFECT:
        return new MapBgSingleEffectBehavior(map, roleList, backgroundLayer)
      case MapBgEffecteType.MAPBG_STATIC_EFFECT_TOP:
        return new MapBgSingleEffectBehavior(map, roleList, screenEffectLayer)
      case MapBgEffecteType.MAPBG_DOUBLE_MOVING_EFFECT:
        return new MapBgDoubleEffectBehavior(map, backgroundLayer)
      case MapBgEffecteType.MAPBG_DOUBLE_MOVING_EFFECT_TOP:
        return new MapBgDoubleEffectBehavior(map, screenEffectLayer)
      default:
        return undefined
    }
  }

  /**
   * Call this when the map changes. Keeps the tiles if the new map has the same ground, unless new pictures were
   * downloaded.
   */
  clear() {
    if (gameData.previousMapResName === gameData.currentMapResName && !gameData.refreshMapData) return
    gameData.refreshMapData = false
    this.disposeAll()
  }
  private disposeAll() {
    for (const tile of this.tiles.values()) tile.dispose()
    this.tiles.clear()
    this.loadQueue.length = 0
    this.loaded = { left: 0, top: 0, right: 0, bottom: 0 }
    this.removeMapBg()
  }
  teardown() {
    this.ties.cut()
    this.disposeAll()
  }
}
