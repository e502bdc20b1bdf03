import { app, gameData } from '../../core/app'
import { COMMONSTATICTYPE } from '../../data/types/CommonStaticType'
import { MAPTYPE } from '../../data/types/MapType'
import { type MapGridData, TILE } from '../../data/world/MapGridData'
import type { NxNode } from '../../ui/display/NxNode'

/** Side length of the tiles of older maps. */
const OLD_TILE_SIZE = 358

/** File extensions. Other types of tiles have no picture. */
const extensions: Record<number, string> = { [TILE.jpg]: 'jpg', [TILE.png]: 'png' }

/** A square tile of the ground's picture. */
export class MapTile {
  inView = false
  /** Whether the picture is loaded, or does not exist. */
  isSettled = false
  private readonly sprite = app.uiFactory.newNxSprite()

  constructor(
    private readonly container: NxNode,
    private readonly row: number,
    private readonly column: number,
  ) {
    const { TILE_SIZE } = gameData
    this.sprite.setPosition(TILE_SIZE * (column + 0.5), -TILE_SIZE * (row + 0.5))
  }

  /**
   * `grid` has to be the current map's, which knows the types of the tiles. If `toFront` is true, the picture is loaded
   * before all waiting ones.
   */
  load(grid: MapGridData, toFront: boolean) {
    const { row, column } = this
    const extension = extensions[grid.getTileType(row, column)]
    if (!extension) {
      this.isSettled = true
      return
    }
    const { currentMapId, currentMapResName: folder, TILE_SIZE } = gameData
    if (MAPTYPE.getMapTemplate(currentMapId)?.isOldMap) this.sprite.setScale(TILE_SIZE / OLD_TILE_SIZE)
    const settled = () => {
      this.isSettled = true
    }
    const path = `res/imgs/map/${folder}/${row}_${column}.${extension}`
    this.sprite.loadPicture(path, settled, COMMONSTATICTYPE.releaseAtOnce, toFront)
  }
  /** Adds or removes the tile. Call this after changing `inView`. */
  flesh() {
    if (!this.inView) this.sprite.removeFromParent()
    else if (!this.sprite.getParent()) this.container.addChild(this.sprite)
  }

  dispose() {
    this.sprite.dispose()
  }
}
