import { byte, int, list, long, short, text, ubyte } from '../../core/kinds'
import { message } from '../../core/message'
import { record } from '../../core/record'
import { OpenCloudBuyAwardInfo } from '../../data/activity/OpenCloudBuyAwardInfo'
import { SevenDayLoginItemInfo } from '../../data/activity/SevenDayLoginItemInfo'
import { playerName } from '../../data/player/playerName'
import { MESSAGETYPE } from '../../data/types/MessageType'

// Claims

export class SevenDayGetRequest extends message(MESSAGETYPE.SEVEN_DAY_GET, { day: byte }) {}
export class SevenDayGetAnswer extends message(MESSAGETYPE.SEVEN_DAY_GET, { claimedDays: list(ubyte, byte) }) {}

export class ActivityRecordsAnswer extends message(MESSAGETYPE.ACTIVITY_RECORDS, {
  records: list(int, SevenDayLoginItemInfo),
}) {}
export class ActivityAwardRequest extends message(MESSAGETYPE.LEICHONG_AWARD_GET, { id: int }) {}

// Rankings

export class ActivityRankRequest extends message(MESSAGETYPE.ACTIVITY_RANK, { type: short }) {}
export class ActivityRankAnswer extends message(MESSAGETYPE.ACTIVITY_RANK, {
  type: short,
  players: list(int, record({ roleId: long, stage: int, fightValue: int, name: playerName })),
}) {}

/** The player's own place in a race. Rank 0 = not ranked. */
export class RaceStandingRequest extends message(MESSAGETYPE.OPEN_ACTIVITY_RANK_INFO, { type: byte }) {}
export class RaceStandingAnswer extends message(MESSAGETYPE.OPEN_ACTIVITY_RANK_INFO, {
  standings: list(ubyte, record({ type: byte, value: long, rank: int, name: playerName })),
}) {}
/** The leading players of a race. */
export class RaceRankingRequest extends message(MESSAGETYPE.OPEN_ACTIVITY_TOTALRANK_INFO, { type: byte }) {}
export class RaceRankingAnswer extends message(MESSAGETYPE.OPEN_ACTIVITY_TOTALRANK_INFO, {
  standings: list(ubyte, record({ name: playerName, rank: int, value: long })),
}) {}

// The cloud-buy lottery

export const CloudBuyKind = { ask: 0, buyShare: 1 } as const
export class CloudBuyRequest extends message(MESSAGETYPE.ACTIVE_CLOUD_BUY, {
  /** One of `CloudBuyKind`. */
  kind: byte,
}) {}
export class CloudBuyAnswer extends message(MESSAGETYPE.ACTIVE_CLOUD_BUY, {
  day: ubyte,
  periods: ubyte,
  newBuyTimes: int,
  totalCanBuyNum: int,
  participants: list(ubyte, playerName),
}) {}
export class CloudBuyLogRequest extends message(MESSAGETYPE.ACTIVE_CLOUD_BUY_LOG, {}) {}
export class CloudBuyLogAnswer extends message(MESSAGETYPE.ACTIVE_CLOUD_BUY_LOG, {
  awards: list(ubyte, OpenCloudBuyAwardInfo),
}) {}

// Investments

export class IngotPlanRequest extends message(MESSAGETYPE.YUANBAO_PLAN, {
  /** The plan to buy. 0 only requests the current state. */
  planLevel: short,
}) {}
export class IngotPlanAnswer extends message(MESSAGETYPE.YUANBAO_PLAN, {
  plans: list(ubyte, record({ level: short, claimedIds: list(ubyte, byte), claimableIds: list(ubyte, byte) })),
}) {}
export class IngotPlanAwardRequest extends message(MESSAGETYPE.YUANBAO_GET_AWARD, { id: byte }) {}

export class MonthCardRequest extends message(MESSAGETYPE.MONTH_PLAN, {
  /** One of `MonthCardOrder`. */
  kind: byte,
}) {}
export class MonthCardAnswer extends message(MESSAGETYPE.MONTH_PLAN, {
  cards: list(ubyte, record({ day: byte, gotId: byte, firstId: byte, canId: byte })),
}) {}
export class MonthCardAwardRequest extends message(MESSAGETYPE.MONTH_GET_AWARD, { id: byte }) {}

// New players

/** Progress towards the targets of the first days after the server's opening. */
export class ActivityProgressRequest extends message(MESSAGETYPE.ACTIVITY_PROGRESS, { id: byte }) {}
export class ActivityProgressAnswer extends message(MESSAGETYPE.ACTIVITY_PROGRESS, {
  targets: list(ubyte, record({ type: byte, value: short, reachedIds: list(ubyte, short) })),
}) {}
export class WelcomeGiftRequest extends message(MESSAGETYPE.WELCOME_GIFT, {}) {}
export class WelcomeGiftAnswer extends message(MESSAGETYPE.WELCOME_GIFT, { state: byte }) {}

// Renaming

export const RenamePayment = { card: 1, ingots: 2 } as const
export class RenameRequest extends message(MESSAGETYPE.RENAME, {
  /** One of `RenamePayment`. */
  way: byte,
  name: text,
}) {}
export class RenameAnswer extends message(MESSAGETYPE.RENAME, { way: byte, text }) {}
