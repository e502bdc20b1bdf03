import { gameData } from '../../core/app'
import { reportOnce } from '../../core/log'
import { KeyedTemplateList } from './KeyedTemplateList'
import { VipTemplateInfo } from './VipTemplateInfo'

/** The difference between the id of a title's item and the id of the title. */
export const TITLE_ITEMS = 110_000

export class VipTemplateList extends KeyedTemplateList<typeof VipTemplateInfo> {
  readonly minValidLevel = 1

  constructor() {
    super(VipTemplateInfo, ({ level }) => level)
  }

  get maxLevel() {
    return this.highest
  }
  /** All valid levels in ascending order. */
  get validLevelList() {
    return [...this.records.keys()].filter((level) => level >= this.minValidLevel)
  }
  getVipTemplate(level: number) {
    if (level < this.minValidLevel) return undefined
    const vip = this.records.get(level)
    if (!vip) reportOnce('VIP level without a record', level)
    return vip
  }
  getPrivilegeValue(level: number, id: number) {
    return this.records.get(level)?.privileges.find(([privilege]) => privilege === id)?.[1] ?? 0
  }

  // The price of the next prayer

  getConsumeByCoinNum(done: number, allowed: number) {
    return findPrice(this.getPrices('coinAmount', 'coinConsume'), done, allowed)
  }
  getConsumeByExpNum(done: number, allowed: number) {
    return findPrice(this.getPrices('expAmount', 'expConsume'), done, allowed)
  }
  /**
   * Returns the prices by number of prayers, in ascending order. If several levels allow the same number, the highest
   * level decides.
   */
  private getPrices(amount: 'coinAmount' | 'expAmount', price: 'coinConsume' | 'expConsume') {
    const prices = new Map([...this.records.values()].map((vip) => [vip[amount], vip[price]]))
    return [...prices].sort(([a], [b]) => a - b)
  }

  // Titles. 0 = none

  getVipTitleByLevel(level: number) {
    const item = this.records.get(level)?.awards[0]?.[0]
    return item ? item - TITLE_ITEMS : 0
  }
  /** Returns the title of this level, or of the nearest lower level that has one. */
  getPreviousVipTitleByLevel(level: number) {
    const titled = this.validLevelList.findLast((valid) => valid <= level && this.getVipTitleByLevel(valid) !== 0)
    return titled === undefined ? 0 : this.getVipTitleByLevel(titled)
  }

  // VIP cards, by their id in the cost table

  getVipCardItemByCostId(costId: number) {
    return gameData.templates.itemTemplateList.getItem(getCard(costId)?.value2 ?? 0)
  }
  getVipCardShopItemByCostId(costId: number) {
    return gameData.templates.shopTemplateList.getLabaShopItemByTempId(getCard(costId)?.value2 ?? 0)
  }
  /** Returns the duration in days. */
  getVipCardTimeByCostId(costId: number) {
    return getCard(costId)?.value ?? 0
  }
  getVipCardCD(costId: number) {
    return this.getVipCardTimeByCostId(costId)
  }
  /** Returns the type for the request. */
  getVipCardTypeByCostId(costId: number) {
    return getCard(costId)?.costValues[1] ?? 0
  }
  getVipLevelByCostId(costId: number) {
    const { VipZhizun, VipWhiteGold } = gameData.templates.costTemplateList
    if (costId === VipZhizun) return 4
    return costId === VipWhiteGold ? 2 : 1
  }
}

const getCard = (costId: number) => gameData.templates.costTemplateList.getCostInfo(costId)

/** Returns the price of the next prayer, or of the last one if none is left. */
function findPrice(prices: [amount: number, price: number][], done: number, allowed: number) {
  return prices.find(([amount]) => (allowed > done ? amount > done : amount >= done))?.[1]
}
