import { gameData } from '../../core/app'
import { int, short } from '../../core/kinds'
import { extendRecord } from './extendRecord'
import { ShopItemTemplateInfo } from './ShopItemTemplateInfo'

/** An offer for a limited time, with a limited number of purchases for each player. */
export class LimitShopItemTemplateInfo extends extendRecord(ShopItemTemplateInfo, {
  buyLimit: int,
  limitParam: short,
  /**
   * Days since the server opened: the first day with the offer, and the first day without it. In most shops, 0 = no
   * end.
   */
  startDay: short,
  endDay: short,
  /** 0 = every day, otherwise the only day of each seven-day week with the offer. */
  weekDay: short,
  openTime: int,
  closeTime: int,
}) {
  override get isLimit() {
    return true
  }

  override getLimitBuyCount(vipLevel = gameData.selfPlayerInfo.vipLevel) {
    if (!this.vipLevels.length) return this.buyLimit
    const reached = this.vipLevels.findLast(([level = 0]) => level <= vipLevel)
    return reached ? this.buyLimit + (reached[1] ?? 0) : 0
  }

  override isOffered(openServerDay: number) {
    const { startDay, endDay, weekDay, shopType } = this
    const isEndless = !endDay && !gameData.templates.shopTemplateList.isLimitShop(shopType)
    const isInTime = startDay <= openServerDay && (isEndless || openServerDay < endDay)
    return isInTime && (!weekDay || weekDay === (openServerDay % 7 || 7))
  }
}
