import { CELL_SIZE, REGION_HEIGHT, REGION_WIDTH } from './mapMeasures'
import { defaultCell, type MapCell } from './SceneMapValue'

/** File type of a tile's picture. */
export const TILE = { jpg: 0, png: 1, none: -1 }

export interface MapGrid<Cell> {
  id: number
  /** In pixels. */
  width: number
  height: number
  /** Row by row, from the top left. */
  cells: Cell[][]
  /** Values of `TILE`, in the same order. */
  tileMask: number[][]
}

/** The ground of a map: where roles can stand and walk, and which tiles its picture has. */
export class MapGridData implements MapGrid<MapCell> {
  readonly id
  readonly width
  readonly height
  readonly cells
  readonly tileMask
  readonly regionColumns
  readonly regionRows

  constructor({ id, width, height, cells, tileMask }: MapGrid<MapCell>) {
    this.id = id
    this.width = width
    this.height = height
    this.cells = cells
    this.tileMask = tileMask
    this.regionColumns = Math.ceil(width / REGION_WIDTH)
    this.regionRows = Math.ceil(height / REGION_HEIGHT)
  }

  getCellAt(x: number, y: number) {
    return this.cells[Math.floor(y / CELL_SIZE)]?.[Math.floor(x / CELL_SIZE)] ?? defaultCell
  }

  getTileType(row: number, column: number) {
    return this.tileMask[row]?.[column] ?? TILE.none
  }
}
