import type { MarketItemInfo } from './MarketItemInfo'
import type { MarketRecordInfo } from './MarketRecordInfo'

declare module '../types/EventType' {
  interface EventData {
    market_mySellUpdate: readonly MarketItemInfo[]
    market_MySell_Num: undefined
    market_goodsUpdate: undefined
    market_newGoods: MarketItemInfo | undefined
    /** Id of the offer. */
    market_buySuccess: number
    market_recordUpdate: readonly MarketRecordInfo[]
  }
}
