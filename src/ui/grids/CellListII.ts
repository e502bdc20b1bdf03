import type { ItemInfo } from '../../data/items/ItemInfo'
import { NxNode } from '../display/NxNode'
import { CELL_SIZE } from './BaseGrid'
import { CellBaseView } from './CellBaseView'

/**
 * Rows of items. Their middle is half a cell left of the origin and half a cell below it. Part of the agreed interface,
 * not called yet.
 */
export class CellListII extends NxNode {
  /** The smallest count that new cells show. −1 = never show it. */
  countType = 1
  private readonly cells: CellBaseView[] = []

  constructor(private readonly options: CellListOptions = {}) {
    super()
  }

  /** Does nothing if `items` is `undefined`. */
  setData(items: readonly ItemInfo[] | undefined) {
    if (!items) return
    const { columns = 4, cellWidth = CELL_SIZE, gapX = 16, gapY = 10, needBlank = false } = this.options
    const rows = Math.ceil(items.length / columns)
    const extent = (count: number, gap: number) => Math.max(0, count * (cellWidth + gap) - gap)
    const left = -extent(Math.min(items.length, columns), gapX) / 2
    const top = extent(rows, gapY) / 2 - cellWidth
    const count = needBlank ? rows * columns : items.length
    for (let i = 0; i < count; i++) {
      const cell = this.cells[i] ?? this.newCell(cellWidth / CELL_SIZE)
      cell.setPosition(left + (cellWidth + gapX) * (i % columns), top - (cellWidth + gapY) * Math.floor(i / columns))
      const item = items[i]
      if (item) cell.setItemData(item)
      else cell.clearItemData()
    }
    for (const cell of this.cells.splice(count)) cell.dispose()
  }

  private newCell(scale: number) {
    const cell = this.addChild(new CellBaseView(scale, this.countType))
    this.cells.push(cell)
    return cell
  }
}

interface CellListOptions {
  columns?: number
  /** Width of a cell, without the gap. Cells are scaled to it. */
  cellWidth?: number
  gapX?: number
  gapY?: number
  /** If true, empty cells fill the last row. */
  needBlank?: boolean
}
