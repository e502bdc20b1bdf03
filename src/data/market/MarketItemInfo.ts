import { app } from '../../core/app'
import type { MarketListing } from '../../net/market/marketMessages'
import { ItemInfo } from '../items/ItemInfo'

/** Items that somebody sells. */
export class MarketItemInfo {
  /** Also that of the item. */
  readonly id
  /** The seller. */
  readonly roleId
  readonly amount
  /** Ingots for all of them. */
  readonly price
  /** The larger, the earlier it is shown. */
  readonly leftTime
  /** One of `PasswordKind`. */
  readonly hasPassword
  readonly itemInfo = new ItemInfo()

  constructor({ id, roleId, amount, price, leftTime, hasPassword, item }: MarketListing) {
    this.id = id
    this.roleId = roleId
    this.amount = amount
    this.price = price
    this.leftTime = leftTime
    this.hasPassword = hasPassword
    this.itemInfo.id = id
    this.itemInfo.marketSellNum = price
    app.dataParser.parseItemInfo(this.itemInfo, item)
  }
}
