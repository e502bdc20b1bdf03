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

/** The own player's items by bag, with the questions that features ask about them. */
export class BagContents extends EventDispatcher {
  /** Includes items of unknown kinds, which are in no list. */
  readonly itemsById = new Map<number, ItemInfo>()
  /** By `BAGTYPE`. Main bag and warehouse are displayed by cell, the others in list order. */
  readonly bagLists: BagLists = emptyLists()

  getItemAt(id: number) {
    return this.itemsById.get(id)
  }
  getItemInfoByCellIndex(bagType: number, index: number) {
    return this.bagLists[bagType]?.find(({ cellIndex }) => cellIndex >= 0 && cellIndex === index)
  }
  /** Whether all bags together hold this many unbound items of the template. */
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
  /** Whether the main bag covers a price. Each row is a template id and a count. */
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
  /** Counts equipment that can be smelted: no stars and no better than the worn piece. */
  getBaseCanRongLianEquipNum(minStage: number, minQuality: number) {
    return this.getBagEquipInfoLst().filter(
      (item) =>
        item.canSmelt &&
        item.starCount === 0 &&
        item.getPinjie() >= minStage &&
        item.getQuality() >= minQuality &&
        !item.isUpgrade,
    ).length
  }
  /** Whether the bag holds so much good equipment that the player should visit the furnace. */
  get isWorthSmelting() {
    return this.getBaseCanRongLianEquipNum(4, ItemQuality.purple) >= 5
  }
  checkCanUserFlyShose() {
    const { selfPlayerInfo, templates } = gameData
    return selfPlayerInfo.vipLevel > 0 || this.getItemCountByTempId(templates.itemTemplateList.flyShose) > 0
  }

  // Worn equipment

  getBodyEquipByTypeAndId(bagType: number, category: number) {
    return this.bagLists[bagType]?.find((item) => item.category === category)
  }
  /** Returns the own role's worn piece of this category. */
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
  /**
   * Counts the pieces that form a suit with this category, by default those that the own role wears. The stage matters
   * only for armour.
   */
  getSuitTotalLvByType(category: number, suitLv: number, stage: number, pieces = this.bagLists[worn]) {
    const suit = CATEGORYTYPE.hasSuitInfoII(category)
    return pieces.filter(
      (item) =>
        item.suitLv === suitLv &&
        CATEGORYTYPE.hasSuitInfoII(item.category) === suit &&
        (suit !== SUIT_OF_ARMOUR || item.getPinjie() === stage),
    ).length
  }
  /** Returns the battle power that strengthening adds to the worn equipment. */
  getBodyEquipAllStrengthPower() {
    const { strengthTemplateList } = gameData.templates
    const properties = this.bagLists[worn].flatMap(({ qhLevel, category }) =>
      qhLevel > 0 ? (strengthTemplateList.getInfo(qhLevel)?.getPropertyByCategoryId(category) ?? []) : [],
    )
    return Math.floor(PROPERTYTYPE.getTotalPower(properties))
  }
}
