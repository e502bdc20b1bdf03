import { gameData } from '../../core/app'
import { int, short } from '../../core/kinds'
import { extendRecord } from './extendRecord'
import { ShopItemTemplateInfo } from './ShopItemTemplateInfo'

/** An offer for a limited time, of which a player can buy only so many. */
export class LimitShopItemTemplateInfo extends extendRecord(ShopItemTemplateInfo, {
  buyLimit: int,
  limitParam: short,
  /** Days since the server opened: the first with the offer, and the first without it; 0 for none in most shops. */
  startDay: short,
  endDay: short,
  /** 0 for every day, otherwise only on this one of seven days. */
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
