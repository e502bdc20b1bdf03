import { app } from '../../core/app'
import type { MarketTrade } from '../../net/market/marketMessages'
import { ItemInfo } from '../items/ItemInfo'

/** Something that the own player has sold or bought. */
export class MarketRecordInfo {
  /** One of `TradePart`. */
  readonly isSaler
  /** Seconds. */
  readonly tradeTime
  /** The item template. */
  readonly id
  readonly count
  /** Only sales are taxed; 0 for none. */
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
