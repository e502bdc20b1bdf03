import { app } from '../../core/app'
import type { ItemInfo } from '../../data/items/ItemInfo'
import { inList, onPress } from '../../ui/display/onPress'
import { CELL_SIZE } from '../../ui/grids/BaseGrid'
import type { ItemGrid } from '../../ui/grids/ItemGrid'
import { NxTileList } from '../../ui/scroll/NxTileList'

const COLUMNS = 4
const COUNT = 100
const GAP = 8

/** A list of items in a hundred cells. Selected items are marked. */
export class HundredCells extends NxTileList<ItemGrid> {
  private items: readonly ItemInfo[] = []
  private marked: readonly ItemInfo[] = []

  constructor(
    /** Called with `undefined` for an empty cell. */
    private readonly onTap: (item: ItemInfo | undefined) => void,
    /** The gap between columns. */
    private readonly gap = GAP,
  ) {
    super()
    this.setCallbacks(this.newCell, (index) => index, this)
    this.setCountFrame(12)
  }
  private newCell(index: number) {
    const grid = app.uiFactory.newItemGrid({ ownTouch: false })
    onPress(grid.getIcon(), () => this.onTap(grid.getItemInfo()), inList)
    this.fillCell(grid, index)
    return grid
  }
  private fillCell(grid: ItemGrid, index: number) {
    const item = this.items[index]
    grid.setInfo(item)
    grid.setSelect(item !== undefined && this.isMarked(item))
  }

  /** Changes the height and scrolls to the top. */
  setHeight(height: number) {
    if (height === this.height) return
    this.initUI({ width: COLUMNS * (CELL_SIZE + this.gap) - this.gap, height })
    this.setFormat(COLUMNS, COUNT, { width: CELL_SIZE, height: CELL_SIZE }, this.gap, GAP, true, -GAP)
  }
  /** Replaces the items and removes all marks. */
  setItems(items: readonly ItemInfo[]) {
    this.items = items
    this.marked = []
    for (let index = 0; index < COUNT; index++) {
      const grid = this.getItemAt(index)
      if (grid) this.fillCell(grid, index)
    }
  }
  mark(items: readonly ItemInfo[]) {
    this.marked = items
    for (const grid of this.getItems()) {
      const item = grid.getItemInfo()
      grid.setSelect(item !== undefined && this.isMarked(item))
    }
  }
  isMarked(item: ItemInfo) {
    return this.marked.includes(item)
  }
}
