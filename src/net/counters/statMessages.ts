import { int, list, ubyte } from '../../core/kinds'
import { message } from '../../core/message'
import { record } from '../../core/record'
import { MESSAGETYPE } from '../../data/types/MessageType'
import { flag, optional } from '../wire/optional'

export class TimedRewardAnswer extends message(MESSAGETYPE.TIMED_REWARD, {
  /** When the reward can be claimed, in seconds of the server's clock. −1 = all claimed, 0 = no reward. */
  time: int,
  items: list(ubyte, record({ templateId: int, count: int })),
}) {}
export class TimedRewardRequest extends message(MESSAGETYPE.ONLINE_AWARD_GET, {}) {}

const purchase = { shopItemId: int, count: int }
export class BuyCountsAnswer extends message(MESSAGETYPE.SHOP_BUY_COUNTS, { counts: list(int, record(purchase)) }) {}
export class ShopBuyRequest extends message(MESSAGETYPE.SHOP_BUY, purchase) {}
export class ShopBuyAnswer extends message(MESSAGETYPE.SHOP_BUY, {
  /** `undefined` if the purchase was refused. */
  bought: optional(record(purchase), flag),
}) {}
