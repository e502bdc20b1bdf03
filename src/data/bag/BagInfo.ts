import { app, gameData } from '../../core/app'
import { assert, print } from '../../core/log'
import { OneRequest } from '../../core/OneRequest'
import { arrayRemoveItem } from '../../core/utils/lists'
import type { BoxPattern, BoxUseAnswer } from '../../net/bag/bagMessages'
import { LONGWENTYPE, LongWenItemInfo } from '../forge/LongWenItemInfo'
import { ANY, type ItemInfo } from '../items/ItemInfo'
import { CATEGORYTYPE } from '../types/CategoryType'
import { ItemQuality } from '../types/ColorType'
import { GAMESETTINGTYPE } from '../types/GameSettingType'
import { ITEMGETTYPE } from '../types/ItemGetType'
import { BagContents } from './BagContents'
import { BAGTYPE } from './BagType'

/** From this level on, sorting a bag does not offer its items for use again. */
const GROWN_UP = 50
/** Auto-fight cleans up when fewer cells are free. */
const FEW_CELLS = 5

/** Qualities that auto-fight sells. */
const sellable: readonly number[] = [ItemQuality.green, ItemQuality.blue]

const isShownByCell = (bagType: number) => bagType === BAGTYPE.main || bagType === BAGTYPE.warehouse

/** The answer to a request of a forging window. */
interface ForgeResult {
  success: boolean
  itemId: number
}

/**
 * Everything that the own player carries and wears. The server sends many changes in a row, so they are announced
 * together, some frames after the last one.
 */
export class BagInfo extends BagContents {
  // Frames left until the announcement. 0 = nothing to announce.
  private changeCountdown = 0
  private countCountdown = 0
  private readonly sortCountdowns = new Map<number, number>()
  /** Uses today, by type of limit. */
  readonly dayLimtList = new Map<number, number>()
  readonly composeRequest = new OneRequest()

  registerFrameUpdate() {
    app.ticker.addFrameCallback(this.tick, this)
  }

  // Changes from the server

  addItem(item: ItemInfo, getType: number) {
    this.itemsById.set(item.id, item)
    const isSorted = getType === ITEMGETTYPE.ItemTidyUpdate
    if (this.isForQuickUse(item) && !(isSorted && gameData.selfPlayerInfo.level >= GROWN_UP)) {
      app.mainPopTester?.quickUseAdd(item)
    }
    this.file(item, isSorted)
  }
  private isForQuickUse({ bagType, template }: ItemInfo) {
    return bagType === BAGTYPE.main && template?.canQuickUse && template.category !== CATEGORYTYPE.GUAJICARD
  }

  /** Call this for an item that has changed its bag. */
  moveItem(item: ItemInfo, oldBagType: number, oldCellIndex: number) {
    this.removeFromLists(item, oldBagType, oldCellIndex)
    this.file(item)
  }

  removeItem(id: number) {
    const item = this.itemsById.get(id)
    if (!item) return
    const { bagType, cellIndex } = item
    this.itemsById.delete(id)
    this.removeFromLists(item, bagType, cellIndex)
    item.dispose()
  }

  private file(item: ItemInfo, isSorted = false) {
    const { id, bagType } = item
    const bag = assert(this.bagLists[bagType], 'Bag {0} does not exist, item {1}', bagType, id)
    if (!bag || !item.template) return
    bag.push(item)
    if (!isShownByCell(bagType)) this.sortCountdowns.set(bagType, app.ticker.frames10)
    else if (!isSorted) this.announce(gameData.eventTypes.common_itemInfoAdd, [bagType, id])
  }
  private removeFromLists(item: ItemInfo, bagType: number, cellIndex: number) {
    arrayRemoveItem(this.bagLists[bagType] ?? [], item)
    this.announce(gameData.eventTypes.common_itemInfoRemove, [bagType, item.id, cellIndex])
  }

  // Announcements

  /** Announces that the server has sorted a bag. */
  zhengliBagDispatch(bagType: number) {
    this.announce(gameData.eventTypes.common_bagUpdate, [bagType, 'zhengli'])
  }
  /** Call this when items were added, removed or moved. */
  markChanged() {
    this.changeCountdown = app.ticker.frames10
  }
  markCountsChanged() {
    this.countCountdown = app.ticker.frames10
  }

  private tick(_seconds: number, frames: number) {
    const isDue = (left: number) => left > 0 && left <= frames
    for (const [bagType, left] of this.sortCountdowns) {
      this.sortCountdowns.set(bagType, left - frames)
      if (!isDue(left)) continue
      this.sortCountdowns.delete(bagType)
      this.sortBag(bagType)
    }
    const { common_bagUpdate, common_bagItemsChange } = gameData.eventTypes
    const hasChanged = isDue(this.changeCountdown)
    const haveCountsChanged = isDue(this.countCountdown)
    this.changeCountdown = Math.max(0, this.changeCountdown - frames)
    this.countCountdown = Math.max(0, this.countCountdown - frames)
    if (hasChanged) this.announce(common_bagUpdate)
    if (haveCountsChanged) this.announce(common_bagItemsChange)
  }

  private sortBag(bagType: number) {
    this.bagLists[bagType]?.sort(
      bagType === BAGTYPE.treasure
        ? (a, b) => gameData.vipInfo.xbSort(a, b)
        : (a, b) => a.category - b.category || a.templateId - b.templateId || b.count - a.count,
    )
  }

  // Answers

  onStrengthResult({ success, itemId }: ForgeResult) {
    this.announce(gameData.eventTypes.weapon_strengthenReturn, [success, itemId])
  }
  onQualityUpResult({ success, itemId }: ForgeResult) {
    this.announce(gameData.eventTypes.weapon_qualityUpReturn, [success, itemId])
  }
  levelUpResult({ success, itemId }: ForgeResult) {
    this.announce(gameData.eventTypes.weapon_levelUpReturn, [success, itemId])
  }

  /** `undefined` clears all uses, because a new day has begun. */
  updateDayLimtUse(uses: readonly { type: number; count: number }[] | undefined) {
    if (!uses) this.dayLimtList.clear()
    for (const { type, count } of uses ?? []) this.dayLimtList.set(type, count)
  }

  /** Shows the contents of an opened box. The items themselves arrive with an update of the bag. */
  itemBoxUseUpdate({ boxItemId, boxTemplateId, contents: { type, items, patterns } }: BoxUseAnswer) {
    const rewards = [...items.map((item) => app.dataParser.makeItem(item)), ...patterns.flatMap(toPatterns)]
    app.eventBus.announce(gameData.eventTypes.common_show_box_use, [boxItemId, type, rewards, boxTemplateId])
  }

  // Auto-fight

  /** Smelts and sells equipment if the bag is nearly full and the settings allow it. */
  afkSellRongLianItem() {
    const { settingInfo } = gameData
    if (settingInfo.getSetByType(GAMESETTINGTYPE.AUTOSMELT) && !this.hasBagSpace(FEW_CELLS)) this.smeltPurple()
    if (settingInfo.getSetByType(GAMESETTINGTYPE.AUTOSELL) && !this.hasBagSpace(FEW_CELLS)) this.sellGreenAndBlue()
  }
  private smeltPurple() {
    const items = this.bagLists[BAGTYPE.main].filter(
      (item) =>
        item.isFree &&
        item.canSmelt &&
        item.getQuality() === ItemQuality.purple &&
        CATEGORYTYPE.isEquipCategory(item.category) &&
        item.canRongLianDefaultSelect(false, ANY, ANY),
    )
    if (!items.length) return
    print('挂机自动熔炼紫装!')
    app.weaponMessageSender.sendRongLian(items.map(({ id }) => id))
  }
  private sellGreenAndBlue() {
    const items = this.bagLists[BAGTYPE.main].filter(
      (item) => item.isFree && sellable.includes(item.getQuality()) && item.canBagSell(),
    )
    if (!items.length) return
    print('挂机自动出售绿蓝装备')
    app.selfDataMessageSender.sendSellItemS(items, { needZhengLi: true })
  }

  resetData() {
    for (const item of this.itemsById.values()) item.dispose()
    this.resetTo(new BagInfo())
  }
}

/** Essences are shown one by one. */
function toPatterns({ type, ...pattern }: BoxPattern) {
  if (type === LONGWENTYPE.pattern) return [LongWenItemInfo.of(type, pattern)]
  if (type !== LONGWENTYPE.essence) return []
  return Array.from({ length: pattern.count }, () => LongWenItemInfo.of(type, { ...pattern, count: 1 }))
}
