import { app } from '../../core/app'
import type { MarketTrade } from '../../net/market/marketMessages'
import { ItemInfo } from '../items/ItemInfo'

/** A trade of the own player. */
export class MarketRecordInfo {
  /** One of `TradePart`. */
  readonly isSaler
  /** In seconds. */
  readonly tradeTime
  /** Template id of the item. */
  readonly id
  readonly count
  /** Only sales are taxed. 0 = no tax. */
  readonly tax
  readonly price
  readonly itemInfo

  constructor({ isSaler, tradeTime, id, count, tax, price, rollProperties }: MarketTrade) {
    this.isSaler = isSaler
    this.tradeTime = tradeTime
    this.id = id
    this.count = count
    this.tax = tax
    this.price = price
    this.itemInfo = app.dataParser.setItemRollProperty(ItemInfo.of(id), rollProperties)
  }
}
