import { app, gameData } from '../../core/app'
import type { EventOf } from '../../core/GameEvent'
import { BAGTYPE } from '../../data/bag/BagType'
import type { ItemInfo } from '../../data/items/ItemInfo'
import { CATEGORYTYPE } from '../../data/types/CategoryType'
import { inList } from '../display/onPress'
import { NxTileList } from '../scroll/NxTileList'
import { CELL_SIZE } from './BaseGrid'
import type { ItemGrid } from './ItemGrid'

const COLUMNS = 5
const GAP = 8
const PITCH = CELL_SIZE + GAP
const ROWS_IN_VIEW = 5
const VIEW = { width: COLUMNS * PITCH - GAP, height: ROWS_IN_VIEW * PITCH }

interface BagCellsOptions {
  bagType: typeof BAGTYPE.main | typeof BAGTYPE.warehouse
  /** One of `TIPPLACE`. Selects the actions in the tips of the items. */
  place?: number
  /** Called instead of opening the tip. Return true to mark the cell. */
  onTap?: (item: ItemInfo) => boolean
  onDoubleTap?: (item: ItemInfo) => void
  isGray?: (item: ItemInfo) => boolean
}

/** The cells of one of the player's bags. They follow all changes of the bag. */
export class BagCells extends NxTileList<ItemGrid> {
  /** Id of the item in the marked cell. 0 = none. */
  private selectedId = 0
  /** Id of the item that was taken off last and is about to return to a bag. */
  private takenOffId = 0

  constructor(private readonly options: BagCellsOptions) {
    super()
    this.initUI(VIEW)
    this.setCountFrame(12)
    this.setCallbacks(this.newCell, (index) => index, this)
    const size = { width: CELL_SIZE, height: CELL_SIZE }
    this.setFormat(COLUMNS, gameData.selfPlayerInfo.warehouseCapacity, size, GAP, GAP, true)
    const { common_bagUpdate, common_itemInfoAdd, common_itemInfoRemove } = gameData.eventTypes
    this.listen(gameData.bagInfo, common_bagUpdate, this.refresh)
    this.listen(gameData.bagInfo, common_itemInfoAdd, this.showNewItem)
    this.listen(gameData.bagInfo, common_itemInfoRemove, this.onItemRemoved)
  }

  // Cells

  private newCell(cellIndex: number) {
    const { place, onDoubleTap } = this.options
    const grid = app.uiFactory.newItemGrid({ ownTouch: false })
    if (place !== undefined) grid.setTipBtnType(place)
    grid.setShowCompare(true)
    grid.setNeedCheckDuiBi(true)
    const onDoubleClick = onDoubleTap && (() => withItem(grid, onDoubleTap))
    grid.getIcon().addListener(this, () => withItem(grid, (item) => this.tap(grid, item)), { ...inList, onDoubleClick })
    this.fillCell(grid, cellIndex)
    return grid
  }
  private fillCell(grid: ItemGrid, cellIndex: number) {
    const item = gameData.bagInfo.getItemInfoByCellIndex(this.options.bagType, cellIndex)
    grid.setInfo(item)
    grid.setGray(item !== undefined && this.options.isGray?.(item) === true)
    grid.setSelect(item !== undefined && item.id === this.selectedId)
  }

  private tap(grid: ItemGrid, item: ItemInfo) {
    const { onTap } = this.options
    if (!onTap) grid.showTip()
    else if (!onTap(item)) return
    this.select(item.id)
  }
  private select(id: number) {
    this.selectedId = id
    for (const grid of this.getItems()) grid.setSelect(id > 0 && grid.getItemInfo()?.id === id)
  }

  // Changes

  private refresh({ data: sorted }: EventOf<'common_bagUpdate'>) {
    if (!sorted) return this.refreshComparisons()
    if (sorted[0] !== this.options.bagType) return
    for (let index = 0; index < this.getItemCount(); index++) {
      const grid = this.getItemAt(index)
      if (grid) this.fillCell(grid, index)
    }
    this.jumpToTopEnd()
  }
  /** Compares equipment again, because the worn pieces may have changed. */
  private refreshComparisons() {
    for (const grid of this.getItems()) {
      const item = grid.getItemInfo()
      if (item && CATEGORYTYPE.isEquipCategory(item.category)) grid.setInfo(item)
    }
  }

  private showNewItem({ data: [bagType, id] }: EventOf<'common_itemInfoAdd'>) {
    const item = gameData.bagInfo.getItemAt(id)
    const wasWorn = id === this.takenOffId
    if (wasWorn) this.takenOffId = 0
    if (bagType !== this.options.bagType || !item) return
    const grid = this.getItemAt(item.cellIndex)
    if (grid) this.fillCell(grid, item.cellIndex)
    // Do not scroll to loot during auto-fight, because the player could not look at anything else.
    const isFighting = app.sceneModule?.sceneInfo.roleList.selfRole?.actionState.isAutoFighting()
    const isLoot = isFighting && bagType === BAGTYPE.main
    if (!isLoot && !wasWorn) this.scrollToRow(Math.floor(item.cellIndex / COLUMNS))
  }
  /** Scrolls just far enough to show the row. */
  private scrollToRow(row: number) {
    const offset = this.getOffset()
    const needed = Math.max((row + 1 - ROWS_IN_VIEW) * PITCH, Math.min(row * PITCH, offset))
    if (needed === offset) return
    this.stopRolling()
    this.scrollBy(needed - offset)
  }
  private onItemRemoved({ data: [bagType, id, cellIndex] }: EventOf<'common_itemInfoRemove'>) {
    if (bagType === BAGTYPE.worn) this.takenOffId = id
    if (bagType !== this.options.bagType) return
    const grid = this.getItemAt(cellIndex)
    if (grid) this.fillCell(grid, cellIndex)
    this.select(0)
  }
}

/** Calls `act` unless the cell is empty. */
function withItem(grid: ItemGrid, act: (item: ItemInfo) => void) {
  const item = grid.getItemInfo()
  if (item) act(item)
}
