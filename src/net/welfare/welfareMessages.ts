import { byte, int, list, long, short, text, ubyte } from '../../core/kinds'
import { message } from '../../core/message'
import { record } from '../../core/record'
import { MESSAGETYPE } from '../../data/types/MessageType'
import { mapOf } from '../wire/mapOf'

// Signing in

export class WeekSignRequest extends message(MESSAGETYPE.WEEK_SIGN, {
  /** 1 for Monday to 7; 8 for the gift of the full week. */
  day: byte,
  /** 1 signs a missed day for ingots, else 0. */
  isPaid: byte,
}) {}
export class WeekSignAnswer extends message(MESSAGETYPE.WEEK_SIGN, { days: list(ubyte, byte) }) {}
export class DailySignAnswer extends message(MESSAGETYPE.DAILY_SIGN_INFO, {}) {}

// Level gifts

export class LevelGiftRequest extends message(MESSAGETYPE.WELFARE_LEVEL_GET, { level: short }) {}
export class LevelGiftsRequest extends message(MESSAGETYPE.WELFARE_LEVEL_INFO, {}) {}
export class LevelGiftsAnswer extends message(MESSAGETYPE.WELFARE_LEVEL_INFO, {
  /** By level. */
  copiesLeft: mapOf(ubyte, short, long),
}) {}

// Prayers

export class PrayerRequest extends message(MESSAGETYPE.WELFARE_QIYUAN_GET, { kind: byte }) {}
export class PrayersRequest extends message(MESSAGETYPE.WELDARE_QIYUAN_INFO, {}) {}
export class PrayersAnswer extends message(MESSAGETYPE.WELDARE_QIYUAN_INFO, {
  /** By kind. */
  prayers: mapOf(ubyte, byte, short),
  secondsToFree: int,
}) {}

// Gifts that were bought, or that come with a code

export class IngotGiftRequest extends message(MESSAGETYPE.BIND_YUANBAO_GIFT_RECEIVE, {}) {}
export class IngotGiftAnswer extends message(MESSAGETYPE.BIND_YUANBAO_GIFT_INFO, {
  /** 1 when today's share waits, else 0. */
  isClaimable: byte,
  daysLeft: byte,
}) {}
export class GiftCodeRequest extends message(MESSAGETYPE.WELFARE_ACTIVE_CODE, { code: text }) {}
export class GiftCodeAnswer extends message(MESSAGETYPE.WELFARE_ACTIVE_CODE, { result: byte }) {}
/** For having all expansion packs. */
export class ExpansionGiftRequest extends message(MESSAGETYPE.KUOZHAN_GIFT, { value: byte }) {}

// Exchanges

export class ExchangeRequest extends message(MESSAGETYPE.EXCHANGE_AWARD, { id: int, count: byte }) {}
export class ExchangeCountsAnswer extends message(MESSAGETYPE.COLLECT_WORD_INFO, {
  /** How often each can still be made; −1 for no limit. */
  counts: mapOf(ubyte, int, long),
}) {}

// The board game of the secret realm

export class BoardThrowRequest extends message(MESSAGETYPE.MIJING_DICE, {
  /** 0 for a free throw, 1 for one that is paid. */
  type: byte,
}) {}
export class BoardResetRequest extends message(MESSAGETYPE.MIJING_RESET, {}) {}
export class BoardAnswer extends message(MESSAGETYPE.MIJING_INFO, {
  /** The square of the figure. */
  grid: byte,
  /** Throws on this board. */
  diceNums: byte,
  /** Boards that were begun anew today. */
  restNums: byte,
  diceValue: byte,
  goods: list(ubyte, record({ grid: byte, templateId: int, count: int })),
}) {}

// The investment that comes back within seven days

export class SevenInvestRequest extends message(MESSAGETYPE.SEVEN_INVEST, { price: int }) {}
export class SevenInvestAwardRequest extends message(MESSAGETYPE.SEVEN_INVEST_AWARD, {
  day: byte,
  /** 0 for what everybody gets, 1 for what VIP players get besides. */
  kind: byte,
}) {}
export class SevenInvestAnswer extends message(MESSAGETYPE.SEVEN_INVEST_INFO, {
  /** Since the investment, the first being 1; 0 before. */
  day: byte,
  gotDays: list(ubyte, byte),
  vipGotDays: list(ubyte, byte),
}) {}
