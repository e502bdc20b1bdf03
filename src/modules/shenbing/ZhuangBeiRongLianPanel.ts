import { app, gameData } from '../../core/app'
import type { EventOf } from '../../core/GameEvent'
import { say } from '../../core/say'
import { sumOf } from '../../core/utils/lists'
import { BAGTYPE } from '../../data/bag/BagType'
import type { ItemInfo } from '../../data/items/ItemInfo'
import { CATEGORYTYPE } from '../../data/types/CategoryType'
import { GUIDECLICKTYPE } from '../../data/types/GuideClickType'
import { inList, onPress } from '../../ui/display/onPress'
import { CELL_SIZE } from '../../ui/grids/BaseGrid'
import { LimitPanel } from '../../ui/lists/LimitPanel'
import { BasePanel } from '../../ui/panels/BasePanel'
import { ListSelection } from './ListSelection'
import type { shenBingSmeltingPanel } from './ZhuangBeiRongLianPanel.layout'

const COLUMNS = 8
const [GAP_X, GAP_Y] = [13, 8]
/** Pieces with more stars are not offered. */
const MAX_STARS = 1
const VIP_BONUS = 1.5
/** Gap between the sum and the note behind it. */
const NOTE_GAP = 8

/** `canRongLianDefaultSelect` expects indexes of these lists. */
const grades = [
  '清空选项',
  '任意品阶',
  ...['四', '五', '六', '七', '八', '九', '十', '十一'].map((grade) => `${grade}阶以内`),
]
const qualities = ['清空选项', '任意品质', '紫色以内', '橙色以内', '红色以内']

/** Turns unneeded equipment into zhen qi for the divine weapon. */
export class ZhuangBeiRongLianPanel extends BasePanel<typeof shenBingSmeltingPanel> {
  private readonly offer = getOffer()
  private readonly selection = new ListSelection<ItemInfo>((item) => this.isFit(item))
  /** Indexes in the lists above. */
  private readonly most = { grade: 1, quality: 2 }
  private readonly list = this.getChildByName('cellPanel__1').setCallbacks(
    this.newCell,
    // Empty cells need ids of their own.
    (index) => this.offer[index]?.id ?? -2 - index,
    this,
  )

  constructor() {
    super('shenBingSmeltingPanel.ExportJson')
    this.list.setCountFrame(16)
    const size = { width: CELL_SIZE, height: CELL_SIZE }
    this.list.setFormat(COLUMNS, gameData.selfPlayerInfo.warehouseCapacity, size, GAP_X, GAP_Y, true)
    this.list.setVisible(this.offer.length > 0)
    this.getChildByName('empty').setVisible(!this.offer.length)
    this.getChildByName('CheckBox').setHandler(this, this.followFilters)
    onPress(this.getChildByName('btnSai'), () => this.showFilters())
    onPress(this.getChildByName('smeltingGo'), () => this.smelt())
    this.listen(app.eventBus, gameData.eventTypes.guide_click_btn, this.onGuide)
    this.updateView()
  }

  // Selection

  /** The selection without pieces that the player has put on or lost since. */
  private get chosen() {
    return this.offer.filter((item) => item.template && item.bagType === BAGTYPE.main && this.selection.has(item))
  }
  private isFit(item: ItemInfo) {
    if (!CATEGORYTYPE.isEquipCategory(item.category)) return true
    const { grade, quality } = this.most
    return item.canRongLianDefaultSelect(this.getChildByName('CheckBox').getSelectState(), grade, quality)
  }
  private followFilters() {
    this.selection.followRule()
    this.updateView()
  }
  private showFilters() {
    const { grade, quality } = this.most
    const panel = new LimitPanel({
      title: '筛选装备',
      left: { title: '筛选品阶', texts: grades, index: grade },
      right: { title: '筛选品质', texts: qualities, index: quality },
      onConfirm: (grade, quality) => {
        Object.assign(this.most, { grade, quality })
        this.followFilters()
      },
    })
    this.keep(panel).show()
  }

  // Display

  private newCell(index: number) {
    const item = this.offer[index]
    const cell = app.uiFactory.newItemGrid({ ownTouch: false })
    cell.setNeedCheckDuiBi(true)
    cell.setInfo(item)
    if (!item) return cell
    cell.setSelect(this.selection.has(item))
    onPress(
      cell.getIcon(),
      () => {
        this.selection.toggle(item)
        this.updateView()
      },
      inList,
    )
    return cell
  }
  private updateView() {
    for (const item of this.offer) this.list.getItemAt(item.id)?.setSelect(this.selection.has(item))
    const isVip = gameData.selfPlayerInfo.vipLevel > 0
    const zhenQi = sumOf(this.chosen, ({ smeltWorth }) => smeltWorth)
    const total = this.getChildByName('zhenqi1_originalValue_txt')
    const note = this.getChildByName('zhenqi1_increaseValue_txt')
    total.setString(isVip ? zhenQi * VIP_BONUS : zhenQi)
    note.setString(isVip ? '(VIP + 50%)' : '(VIP + 0%)')
    note.setPositionX(total.x + total.width + NOTE_GAP)
  }

  private smelt() {
    const items = this.chosen
    if (!items.length) return say('请先选择可熔炼的道具!')
    app.weaponMessageSender.sendRongLian(items.map(({ id }) => id))
    this.dispose()
  }
  private onGuide({ data }: EventOf<'guide_click_btn'>) {
    if (data === GUIDECLICKTYPE.CLICK_EQUIP_RONGLIAN) this.smelt()
  }
}

/** Returns pills first, then equipment from the lowest quality on. */
function getOffer() {
  const { bagInfo } = gameData
  const equipment = bagInfo
    .getBagEquipInfoLst()
    .filter((item) => item.canSmelt && !item.isUpgrade && item.starCount <= MAX_STARS)
    .sort((a, b) => a.getQuality() - b.getQuality())
  return [...bagInfo.getItemsByCategory(CATEGORYTYPE.SHENBING_EXP_DAN), ...equipment]
}
