import { app, gameData } from '../../core/app'
import { EventDispatcher } from '../../core/EventDispatcher'
import { OneRequest } from '../../core/OneRequest'
import { say } from '../../core/say'
import type { MarketListing, MarketTrade } from '../../net/market/marketMessages'
import { MarketItemInfo } from './MarketItemInfo'
import { MarketRecordInfo } from './MarketRecordInfo'
import { FoundMode } from './marketRules'

/** Filter for goods. 0 = any. */
export interface GoodsFilter {
  quality?: number
  /** One of `PasswordKind`. */
  passwordKind?: number
  /** Grade of the item. */
  stage?: number
  starCount?: number
  /** One of `goodsOrders`. Any other value keeps the server's order. */
  sortKind?: number
}

type Order = (a: MarketItemInfo, b: MarketItemInfo) => number
const unitPrice = ({ price, amount }: MarketItemInfo) => price / amount
const goodsOrders: Record<number, Order> = {
  1: (a, b) => b.leftTime - a.leftTime,
  2: (a, b) => a.leftTime - b.leftTime,
  3: (a, b) => unitPrice(b) - unitPrice(a),
  4: (a, b) => unitPrice(a) - unitPrice(b),
  5: (a, b) => b.price - a.price,
  6: (a, b) => a.price - b.price,
}

/** The market, on which players sell items to each other. */
export class MarketInfo extends EventDispatcher {
  /** Maximum number of simultaneous offers of a player. */
  readonly maxSellCount = 8
  /** Number of the own player's offers. Until the server sends it, there is no room for more. */
  mySellNum = this.maxSellCount
  mySellList: readonly MarketItemInfo[] = []
  /** Results of the last search. */
  goodsList: readonly MarketItemInfo[] = []
  recordList: readonly MarketRecordInfo[] = []
  /** Pending while the player buys an offer. Further taps would buy the next one, because the tip closes at once. */
  readonly buying = new OneRequest()

  // The own player's offers and trades

  updateMySellList(listings: readonly MarketListing[]) {
    // The list only grows when the server has accepted a new offer.
    if (listings.length > this.mySellNum) say('上架成功')
    this.mySellNum = listings.length
    this.mySellList = listings.map((listing) => new MarketItemInfo(listing))
    this.announce(gameData.eventTypes.market_mySellUpdate, this.mySellList)
  }
  recordItemReturn(trades: readonly MarketTrade[]) {
    this.recordList = trades.map((trade) => new MarketRecordInfo(trade))
    this.announce(gameData.eventTypes.market_recordUpdate, this.recordList)
  }
  sellNumReturn(count: number) {
    this.mySellNum = count
    app.eventBus.announce(gameData.eventTypes.market_MySell_Num)
  }
  sortMyList() {
    return this.mySellList.toSorted((a, b) => b.leftTime - a.leftTime)
  }
  /** Sorted by time, newest first. */
  sortRecortList() {
    return this.recordList.toSorted((a, b) => b.tradeTime - a.tradeTime)
  }

  // All players' offers

  /** The answer to a search, or to a purchase that came too late. */
  updateGoodsList(mode: number, listings: readonly MarketListing[]) {
    this.buying.answered()
    const found =
      mode === FoundMode.added || mode === FoundMode.replaced
        ? listings.map((listing) => new MarketItemInfo(listing))
        : []
    this.goodsList = mode === FoundMode.replaced ? found : [...this.goodsList, ...found]
    this.announce(gameData.eventTypes.market_goodsUpdate)
  }
  sortBtnGoodsMessage({ quality, passwordKind, stage, starCount, sortKind = 0 }: GoodsFilter) {
    const goods = this.goodsList.filter(
      ({ itemInfo, hasPassword }) =>
        (!quality || itemInfo.getQuality() === quality) &&
        (!passwordKind || hasPassword === passwordKind) &&
        (!stage || itemInfo.getPinjie() === stage) &&
        (!starCount || itemInfo.starCount === starCount),
    )
    return goods.sort(goodsOrders[sortKind])
  }
  newSellGoodsInfo(listing: MarketListing | undefined) {
    this.announce(gameData.eventTypes.market_newGoods, listing && new MarketItemInfo(listing))
  }
  buyItemReturn(id: number) {
    this.buying.answered()
    say('购买成功')
    this.announce(gameData.eventTypes.market_buySuccess, id)
    this.goodsList = this.goodsList.filter((goods) => goods.id !== id)
  }

  resetData() {
    this.resetTo(new MarketInfo())
  }
}
