import { byte, int, list, long, short, ubyte, unused } from '../../core/kinds'
import { message } from '../../core/message'
import { record } from '../../core/record'
import { playerName } from '../../data/player/playerName'
import { MESSAGETYPE } from '../../data/types/MessageType'
import { mapOf } from '../wire/mapOf'

// Liveness

/** How often the player did each activity today. */
export class DoCountsAnswer extends message(MESSAGETYPE.ACTIVITY_DO_COUNTS, { counts: mapOf(ubyte, int, int) }) {}
export class LivenessAnswer extends message(MESSAGETYPE.ACTIVITY_REWARD_STATE, {
  /** The claimed awards, identified by the points that they require. */
  claimedPoints: list(ubyte, short),
  activity: short,
}) {}
export class LivenessAwardRequest extends message(MESSAGETYPE.ACTIVITY_REWARD_GET, { points: short }) {}
export class SixSlotAnswer extends message(MESSAGETYPE.SIX_SLOT_INFO, { value: int, level: int }) {}

// Offline time

export class OfflineTimeAnswer extends message(MESSAGETYPE.OFFLINE_TIME, { minutes: int }) {}
export class EnterOfflineRequest extends message(MESSAGETYPE.ENTER_OFFLINE, {}) {}
export class OfflineReportAnswer extends message(MESSAGETYPE.OFFLINE_REPORT, {
  // Minutes
  reduceTime: int,
  remainTime: int,
  oldLevel: short,
  level: short,
  exp: long,
  rExp: long,
  /** Seconds. */
  killedTime: int,
  killerName: playerName,
  // Equipment that was found, by color
  purpleCount: short,
  unused: unused(2),
  orangeCount: short,
}) {}
/** The rate of offline gains, by which one of the rankings is sorted. */
export class OfflineRateAnswer extends message(MESSAGETYPE.OFFLINE_PER, { offlinePer: long }) {}

// Recovery of missed activities

export class RecoverOffersAnswer extends message(MESSAGETYPE.RES_BACK_INFO, {
  offers: list(
    ubyte,
    record({
      id: short,
      /** Remaining recoveries. */
      count: byte,
      prices: list(
        ubyte,
        record({ moneyType: byte, price: int, items: list(ubyte, record({ templateId: int, count: long })) }),
      ),
    }),
  ),
}) {}
export class RecoverRequest extends message(MESSAGETYPE.RES_RECOVER_INFO_RETURN, {
  purchases: list(ubyte, record({ id: short, count: byte, moneyType: byte })),
}) {}
export class RecoverAnswer extends message(MESSAGETYPE.RES_RECOVER_INFO_RETURN, {
  /** Remaining recoveries. */
  counts: list(ubyte, record({ id: short, count: byte })),
}) {}

// Requests that no window sends yet

export class LilianUpRequest extends message(MESSAGETYPE.LILIAN_UP, { type: byte }) {}
export class Vip15042Request extends message(MESSAGETYPE.VIP_15042, {}) {}
