import type { ItemInfo } from '../../data/items/ItemInfo'
import { CellRow, type CellRowOptions } from './CellRow'
import type { ItemGrid } from './ItemGrid'

/** A row of given items. */
export class CellList extends CellRow {
  private readonly showCount: boolean

  constructor(total: number, { showCount = true, ...options }: CellRowOptions & { showCount?: boolean } = {}) {
    super(total, options)
    this.showCount = showCount
  }

  /** Does nothing if `items` is `undefined`. */
  setData(items: readonly ItemInfo[] | undefined) {
    if (items) this.showItems(items)
  }
  protected override setUp(cell: ItemGrid) {
    cell.setShowCount(this.showCount)
  }
}
