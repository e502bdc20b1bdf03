import { app } from '../../core/app'
import type { MarketListing } from '../../net/market/marketMessages'
import { ItemInfo } from '../items/ItemInfo'

/** An offer on the market. */
export class MarketItemInfo {
  /** Also the id of the item. */
  readonly id
  /** The seller. */
  readonly roleId
  readonly amount
  /** Total price in ingots. */
  readonly price
  /** Newer offers have larger values. */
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
