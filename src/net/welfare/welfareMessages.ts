import { byte, int, list, long, short, text, ubyte } from '../../core/kinds'
import { message } from '../../core/message'
import { record } from '../../core/record'
import { MESSAGETYPE } from '../../data/types/MessageType'
import { mapOf } from '../wire/mapOf'

// Signing in

export class WeekSignRequest extends message(MESSAGETYPE.WEEK_SIGN, {
  /** 1 = Monday, 7 = Sunday, 8 = gift of the full week. */
  day: byte,
  /** 1 = sign a missed day for ingots, otherwise 0. */
  isPaid: byte,
}) {}
export class WeekSignAnswer extends message(MESSAGETYPE.WEEK_SIGN, { days: list(ubyte, byte) }) {}
export class DailySignAnswer extends message(MESSAGETYPE.DAILY_SIGN_INFO, {}) {}

// Level gifts

export class LevelGiftRequest extends message(MESSAGETYPE.WELFARE_LEVEL_GET, { level: short }) {}
export class LevelGiftsRequest extends message(MESSAGETYPE.WELFARE_LEVEL_INFO, {}) {}
export class LevelGiftsAnswer extends message(MESSAGETYPE.WELFARE_LEVEL_INFO, {
  /** Remaining gifts by level. */
  copiesLeft: mapOf(ubyte, short, long),
}) {}

// Prayers

export class PrayerRequest extends message(MESSAGETYPE.WELFARE_QIYUAN_GET, { kind: byte }) {}
export class PrayersRequest extends message(MESSAGETYPE.WELDARE_QIYUAN_INFO, {}) {}
export class PrayersAnswer extends message(MESSAGETYPE.WELDARE_QIYUAN_INFO, {
  /** Counts by kind of prayer. */
  prayers: mapOf(ubyte, byte, short),
  secondsToFree: int,
}) {}

// Gifts that were bought, or that come with a code

export class IngotGiftRequest extends message(MESSAGETYPE.BIND_YUANBAO_GIFT_RECEIVE, {}) {}
export class IngotGiftAnswer extends message(MESSAGETYPE.BIND_YUANBAO_GIFT_INFO, {
  /** 1 = today's share can be claimed, otherwise 0. */
  isClaimable: byte,
  daysLeft: byte,
}) {}
export class GiftCodeRequest extends message(MESSAGETYPE.WELFARE_ACTIVE_CODE, { code: text }) {}
export class GiftCodeAnswer extends message(MESSAGETYPE.WELFARE_ACTIVE_CODE, { result: byte }) {}
/** Claims the gift for having all expansion packs. */
export class ExpansionGiftRequest extends message(MESSAGETYPE.KUOZHAN_GIFT, { value: byte }) {}

// Exchanges

export class ExchangeRequest extends message(MESSAGETYPE.EXCHANGE_AWARD, { id: int, count: byte }) {}
export class ExchangeCountsAnswer extends message(MESSAGETYPE.COLLECT_WORD_INFO, {
  /** Remaining exchanges by id. −1 = no limit. */
  counts: mapOf(ubyte, int, long),
}) {}

// The board game of the secret realm

export class BoardThrowRequest extends message(MESSAGETYPE.MIJING_DICE, {
  /** 0 = free throw, 1 = paid throw. */
  type: byte,
}) {}
export class BoardResetRequest extends message(MESSAGETYPE.MIJING_RESET, {}) {}
export class BoardAnswer extends message(MESSAGETYPE.MIJING_INFO, {
  /** The square on which the figure stands. */
  grid: byte,
  /** Throws on this board. */
  diceNums: byte,
  /** How often the board was reset today. */
  restNums: byte,
  diceValue: byte,
  goods: list(ubyte, record({ grid: byte, templateId: int, count: int })),
}) {}

// The investment that comes back within seven days

export class SevenInvestRequest extends message(MESSAGETYPE.SEVEN_INVEST, { price: int }) {}
export class SevenInvestAwardRequest extends message(MESSAGETYPE.SEVEN_INVEST_AWARD, {
  day: byte,
  /** 0 = award for everybody, 1 = extra award for VIP players. */
  kind: byte,
}) {}
export class SevenInvestAnswer extends message(MESSAGETYPE.SEVEN_INVEST_INFO, {
  /** Day since the investment, counted from 1. 0 = not invested. */
  day: byte,
  gotDays: list(ubyte, byte),
  vipGotDays: list(ubyte, byte),
}) {}
