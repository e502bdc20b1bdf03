import { app, gameData } from '../../core/app'
import { say } from '../../core/say'
import { BAGTYPE } from '../../data/bag/BagType'
import { TREASURE_BAG_SIZE } from '../../data/vip/TreasureHuntInfo'
import { inList, onPress } from '../../ui/display/onPress'
import { CELL_SIZE } from '../../ui/grids/BaseGrid'
import type { ItemGrid } from '../../ui/grids/ItemGrid'
import { BasePanel } from '../../ui/panels/BasePanel'
import { TIPPLACE } from '../../ui/tips/items/itemActions'
import type { jpxbWarehousePanel } from './JpxbWarehousePanel.layout'
import { OwnFinds } from './OwnFinds'

const COLUMNS = 4
const CELL = { width: CELL_SIZE, height: CELL_SIZE }
const [GAP_X, GAP_Y] = [20, 10]

/** The finds of the hunt for equipment, until the player takes them. */
export class JpxbWarehousePanel extends BasePanel<typeof jpxbWarehousePanel> {
  private readonly cells = this.getChildByName('itemListView__1').setCallbacks(this.newCell, (index) => index, this)
  /** The item in the selected cell, or 0. */
  private selectedId = 0

  constructor() {
    super('jpxbWarehousePanel.ExportJson')
    this.cells.setCountFrame(12)
    const records = this.getChildByName('recordListView__1')
    records.addContent(new OwnFinds(records))
    const { eventTypes, vipInfo } = gameData
    this.listen(vipInfo, eventTypes.jpxb_selfRecord, () => {
      this.getChildByName('empty').setVisible(!vipInfo.jpxbSelfRecord.length)
    })
    onPress(this.getChildByName('allGetBtn'), () => this.takeAll())
    this.updateView()
    this.listen(gameData.bagInfo, eventTypes.common_bagItemsChange, this.updateView)
  }
  private get items() {
    return gameData.bagInfo.bagLists[BAGTYPE.treasure]
  }

  // Cells, each with the item at its index

  private updateView() {
    for (let index = 0; index < this.cells.getItemCount(); index++) {
      const grid = this.cells.getItemByIndex(index)
      if (grid) this.fillCell(grid, index)
    }
    this.cells.setFormat(COLUMNS, TREASURE_BAG_SIZE, CELL, GAP_X, GAP_Y, false, -GAP_Y)
  }
  private newCell(index: number) {
    const grid = app.uiFactory.newItemGrid({ ownTouch: false })
    grid.setTipBtnType(TIPPLACE.warehouse)
    grid.setNeedCheckDuiBi(true)
    grid.getIcon().addListener(this, () => this.tap(grid), inList)
    this.fillCell(grid, index)
    return grid
  }
  private fillCell(grid: ItemGrid, index: number) {
    const item = this.items[index]
    grid.setInfo(item)
    grid.setSelect(item !== undefined && item.id === this.selectedId)
  }
  private tap(tapped: ItemGrid) {
    const item = tapped.getItemInfo()
    if (!item) return
    this.selectedId = item.id
    for (const grid of this.cells.getItems()) grid.setSelect(grid === tapped)
    tapped.showTip()
  }

  /** Takes as many items as the main bag has room for. */
  private takeAll() {
    const { bagInfo, selfPlayerInfo } = gameData
    if (!this.items.length) return say('快去寻宝获得物品吧!')
    const room = selfPlayerInfo.warehouseCapacity - bagInfo.bagLists[BAGTYPE.main].length
    if (room <= 0) return say('背包空间不足!')
    const ids = this.items.slice(0, room).map(({ id }) => id)
    app.selfDataMessageSender.sendMoveBagCangku(ids, BAGTYPE.treasure, BAGTYPE.main)
    // The remaining items move to the front.
    this.cells.jumpToTopEnd()
  }
}
