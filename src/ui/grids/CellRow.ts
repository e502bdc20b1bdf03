import { app } from '../../core/app'
import type { ItemInfo } from '../../data/items/ItemInfo'
import { NxNode } from '../display/NxNode'
import { CELL_SIZE, type GridOptions } from './BaseGrid'
import type { ItemGrid } from './ItemGrid'

export interface CellRowOptions {
  space?: number
  /** If true, empty cells fill the row. */
  needBlank?: boolean
  /** Scale of each cell. */
  scale?: number
}

/** A row of item cells. The middle of the first is at (43, 43). */
export abstract class CellRow extends NxNode {
  cells: readonly ItemGrid[] = []

  constructor(
    /** The maximum number of cells. */
    private readonly total: number,
    private readonly options: CellRowOptions = {},
  ) {
    super()
  }

  protected showItems(items: readonly ItemInfo[], gridOptions?: GridOptions) {
    const { space = 10, needBlank = true, scale = 1 } = this.options
    this.clearLst()
    const count = needBlank ? this.total : Math.min(items.length, this.total)
    this.cells = Array.from({ length: count }, (_, i) => {
      const cell = this.addChild(app.uiFactory.newItemGrid(gridOptions))
      cell.setAnchorPoint(0.5, 0.5)
      cell.setScale(scale)
      cell.setPosition(CELL_SIZE / 2 + i * (CELL_SIZE * scale + space), CELL_SIZE / 2)
      this.setUp(cell)
      cell.setInfo(items[i])
      return cell
    })
    this.setContentSize(Math.max(0, count * (CELL_SIZE * scale + space) - space), CELL_SIZE)
  }
  /** Called before the cell gets its item. */
  protected setUp(_cell: ItemGrid) {}

  clearLst() {
    for (const cell of this.cells) cell.dispose()
    this.cells = []
  }
}
