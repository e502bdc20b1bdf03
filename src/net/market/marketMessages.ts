import { byte, int, list, long, mapped, short, text, ubyte } from '../../core/kinds'
import { message } from '../../core/message'
import { record } from '../../core/record'
import { MESSAGETYPE } from '../../data/types/MessageType'
import { ItemRecord, rollProperties } from '../wire/ItemRecord'
import { optional } from '../wire/optional'

/** Six digits, or "". */
const password = mapped(
  list(ubyte, ubyte),
  (digits) => digits.join(''),
  (typed: string) => Array.from(typed, Number),
)

export class MarketListing extends record({
  /** The id of the offer, which is also that of the item. */
  id: long,
  /** The seller. */
  roleId: long,
  amount: int,
  /** In ingots, for all pieces together. */
  price: int,
  leftTime: int,
  /** One of `PasswordKind`. */
  hasPassword: byte,
  item: ItemRecord,
}) {}
export class MarketTrade extends record({
  /** One of `TradePart`. */
  isSaler: byte,
  /** Seconds. */
  tradeTime: int,
  /** The item template. */
  id: int,
  count: int,
  tax: int,
  price: int,
  rollProperties,
}) {}

// Selling

export class MarketSellRequest extends message(MESSAGETYPE.MARKET_SELL, {
  itemId: long,
  count: short,
  bagType: byte,
  price: int,
  password,
}) {}
export class MarketTakeDownRequest extends message(MESSAGETYPE.MARKET_TAKE_DOWN, { id: long }) {}
export class MarketMySellsRequest extends message(MESSAGETYPE.MARKET_MY_SELLS, {}) {}
export class MarketMySellsAnswer extends message(MESSAGETYPE.MARKET_MY_SELLS, { listings: list(int, MarketListing) }) {}
export class MarketSellNumRequest extends message(MESSAGETYPE.MARKET_SELL_NUM, {}) {}
export class MarketSellNumAnswer extends message(MESSAGETYPE.MARKET_SELL_NUM, { count: ubyte }) {}
export class MarketRecordRequest extends message(MESSAGETYPE.MARKET_RECORD, {}) {}
export class MarketRecordAnswer extends message(MESSAGETYPE.MARKET_RECORD, { trades: list(ubyte, MarketTrade) }) {}

// Buying

/** 0 and "" match everything. */
export class MarketQueryRequest extends message(MESSAGETYPE.MARKET_QUERY, {
  career: byte,
  quality: byte,
  /** 1 = with a password, 2 = without. */
  passwordKind: byte,
  stage: int,
  starCount: byte,
  /** Item categories, as written in the market's table. */
  categories: text,
  name: text,
}) {}
export class MarketQueryAnswer extends message(MESSAGETYPE.MARKET_QUERY, {
  /** 1 = replaces the previous results, 0 = adds to them. */
  mode: byte,
  listings: list(int, MarketListing),
}) {}
export class MarketBuyRequest extends message(MESSAGETYPE.MARKET_BUY, { id: long, password }) {}
export class MarketBuyAnswer extends message(MESSAGETYPE.MARKET_BUY, { id: long }) {}

export class MarketNewSellRequest extends message(MESSAGETYPE.MARKET_NEW_SELL, {
  templateId: int,
  stage: short,
  quality: byte,
}) {}
const isThere = mapped(
  int,
  (count) => count > 0,
  (value: boolean) => Number(value),
)
export class MarketNewSellAnswer extends message(MESSAGETYPE.MARKET_NEW_SELL, {
  listing: optional(MarketListing, isThere),
}) {}
