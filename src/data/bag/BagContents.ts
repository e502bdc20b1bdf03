import { gameData } from '../../core/app'
import { EventDispatcher } from '../../core/EventDispatcher'
import { sumOf } from '../../core/utils/lists'
import type { ItemInfo } from '../items/ItemInfo'
import { CATEGORYTYPE } from '../types/CategoryType'
import { ItemQuality } from '../types/ColorType'
import { PROPERTYTYPE } from '../types/PropertyType'
import { BAGTYPE } from './BagType'

const { main, worn, partner, horse } = BAGTYPE
const SUIT_OF_ARMOUR = 1

const emptyLists = () => ({ 1: [], 2: [], 3: [], 4: [], 6: [], 7: [], 8: [], 9: [], 10: [], 11: [] })
type BagLists = Record<keyof ReturnType<typeof emptyLists>, ItemInfo[]> & Record<number, ItemInfo[] | undefined>

const isPersonEquip = ({ category }: ItemInfo) => CATEGORYTYPE.isEquipCategory(category)

/** Where the own player's items lie, and what features ask about them. */
export class BagContents extends EventDispatcher {
  /** Also those of unknown kinds, which are in no list. */
  readonly itemsById = new Map<number, ItemInfo>()
  /** By `BAGTYPE`. Main bag and warehouse are shown by cell, the others in list order. */
  readonly bagLists: BagLists = emptyLists()

  getItemAt(id: number) {
    return this.itemsById.get(id)
  }
  getItemInfoByCellIndex(bagType: number, index: number) {
    return this.bagLists[bagType]?.find(({ cellIndex }) => cellIndex >= 0 && cellIndex === index)
  }
  /** Whether all bags together hold so many unbound ones. */
  getHasUnbindItemByTempId(templateId: number, count: number) {
    const isWanted = (item: ItemInfo) => item.templateId === templateId && !item.isBound
    return sumOf(this.itemsById.values(), (item) => (isWanted(item) ? item.count : 0)) >= count
  }

  // Room

  hasBagSpace(count: number) {
    return gameData.selfPlayerInfo.warehouseCapacity - this.bagLists[main].length >= count
  }
  getHorseBagHasPos(count: number) {
    return gameData.selfPlayerInfo.horseBagMaxCount - this.bagLists[horse].length >= count
  }
  getPartneBagrHasPos(count: number) {
    return gameData.selfPlayerInfo.partnerBagMaxCount - this.bagLists[partner].length >= count
  }

  // The main bag

  getItemCountByTempId(templateId: number) {
    return sumOf(this.bagLists[main], (item) => (item.templateId === templateId ? item.count : 0))
  }
  /** Whether it covers a price: rows of item and count. */
  hasItems(rows: readonly (readonly number[])[]) {
    return rows.every(([templateId = 0, count = 0]) => this.getItemCountByTempId(templateId) >= count)
  }
  getBagItemByTempId(templateId: number) {
    return this.bagLists[main].find((item) => item.templateId === templateId)
  }
  getItemsByCategory(category: number) {
    return this.bagLists[main].filter((item) => item.category === category)
  }
  getBagEquipInfoLst() {
    return this.bagLists[main].filter(isPersonEquip)
  }
  /** Counts equipment that could be smelted: without stars, and no better than what is worn. */
  getBaseCanRongLianEquipNum(leastStage: number, leastQuality: number) {
    return this.getBagEquipInfoLst().filter(
      (item) =>
        item.canSmelt &&
        item.starCount === 0 &&
        item.getPinjie() >= leastStage &&
        item.getQuality() >= leastQuality &&
        !item.isUpgrade,
    ).length
  }
  /** Whether so much good equipment lies there that the furnace is worth a visit. */
  get isWorthSmelting() {
    return this.getBaseCanRongLianEquipNum(4, ItemQuality.purple) >= 5
  }
  checkCanUserFlyShose() {
    const { selfPlayerInfo, templates } = gameData
    return selfPlayerInfo.vipLevel > 0 || this.getItemCountByTempId(templates.itemTemplateList.flyShose) > 0
  }

  // What is worn

  getBodyEquipByTypeAndId(bagType: number, category: number) {
    return this.bagLists[bagType]?.find((item) => item.category === category)
  }
  /** The piece of this category that the own role wears. */
  getEquipByPos(category: number) {
    return this.getBodyEquipByTypeAndId(worn, category)
  }
  isBodyEquipOnByID(id: number) {
    return this.bagLists[worn].some((item) => item.id === id)
  }
  getEquipStrengthAllLv() {
    return sumOf(this.bagLists[worn], ({ qhLevel }) => Math.max(0, qhLevel))
  }
  getEquipStarAllLv() {
    return sumOf(this.bagLists[worn], ({ starCount }) => Math.max(0, starCount))
  }
  /** Counts the worn pieces that form a suit with this category. The stage matters for armour only. */
  getSuitTotalLvByType(category: number, suitLv: number, stage: number) {
    const suit = CATEGORYTYPE.hasSuitInfoII(category)
    return this.bagLists[worn].filter(
      (item) =>
        item.suitLv === suitLv &&
        CATEGORYTYPE.hasSuitInfoII(item.category) === suit &&
        (suit !== SUIT_OF_ARMOUR || item.getPinjie() === stage),
    ).length
  }
  /** The battle power that strengthening adds to what is worn. */
  getBodyEquipAllStrengthPower() {
    const { strengthTemplateList } = gameData.templates
    const properties = this.bagLists[worn].flatMap(({ qhLevel, category }) =>
      qhLevel > 0 ? (strengthTemplateList.getInfo(qhLevel)?.getPropertyByCategoryId(category) ?? []) : [],
    )
    return Math.floor(PROPERTYTYPE.getTotalPower(properties))
  }
}
