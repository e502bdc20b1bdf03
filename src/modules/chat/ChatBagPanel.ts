import { app, gameData } from '../../core/app'
import { BAGTYPE } from '../../data/bag/BagType'
import type { ItemInfo } from '../../data/items/ItemInfo'
import { blockTaps, inList, onPress } from '../../ui/display/onPress'
import { CELL_SIZE } from '../../ui/grids/BaseGrid'
import type { ItemGrid } from '../../ui/grids/ItemGrid'
import { BasePanel } from '../../ui/panels/BasePanel'
import type { chatBagPanel } from './ChatBagPanel.layout'

const COLUMNS = 5
const MIN_ROWS = 4
const GAP = 8

/** Lets players pick items from bag and equipment to show in a chat message. */
export class ChatBagPanel extends BasePanel<typeof chatBagPanel> {
  private readonly items: readonly ItemInfo[]
  private selected: ItemGrid | undefined

  constructor() {
    super('chatBagPanel.ExportJson')
    blockTaps(this.getChildByName('bg'))
    const { bagLists } = gameData.bagInfo
    this.items = [...bagLists[BAGTYPE.worn], ...bagLists[BAGTYPE.main]]
    const rows = Math.max(MIN_ROWS, Math.ceil(this.items.length / COLUMNS))
    this.getChildByName('scrollView__1')
      .setCallbacks(this.newCell, (index) => index, this)
      .setFormat(COLUMNS, rows * COLUMNS, { width: CELL_SIZE, height: CELL_SIZE }, GAP, GAP, true, -GAP)
  }

  private newCell(index: number) {
    const grid = app.uiFactory.newItemGrid({ ownTouch: false })
    grid.setIsShowEquipFlag(true)
    grid.setInfo(this.items[index])
    onPress(grid.getIcon(), () => this.choose(grid), inList)
    return grid
  }
  private choose(grid: ItemGrid) {
    if (grid === this.selected) return
    this.selected?.setSelect(false)
    this.selected = grid
    grid.setSelect(true)
    const { chatInfo, eventTypes } = gameData
    const id = grid.getItemInfo()?.id
    if (id === undefined || chatInfo.inputItemList.includes(id)) return
    chatInfo.inputItemList.push(id)
    chatInfo.announce(eventTypes.chatBagItemClick, id)
  }

  override onMaskTouched() {
    this.dispose()
  }
}
