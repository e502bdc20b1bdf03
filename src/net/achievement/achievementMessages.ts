import { byte, int, list, long, ubyte, ushort } from '../../core/kinds'
import { message } from '../../core/message'
import { MESSAGETYPE } from '../../data/types/MessageType'
import { mapOf } from '../wire/mapOf'

export class AchievementAwardRequest extends message(MESSAGETYPE.SUCCESS_AWARD, { id: int }) {}
export class AchievementsAnswer extends message(MESSAGETYPE.SUCCESS_INFO, {
  points: int,
  claimedIds: list(ubyte, int),
  claimableIds: list(ubyte, int),
}) {}
export class AchievementRankAnswer extends message(MESSAGETYPE.SUCCESS_RANK_PER, {
  /** The share of players who have fewer points, in thousandths. */
  share: ushort,
}) {}
export class AchievementCountsRequest extends message(MESSAGETYPE.SUCCESS_ACC_INFO, {}) {}
export class AchievementCountsAnswer extends message(MESSAGETYPE.SUCCESS_ACC_INFO, {
  /** Counts by kind of condition. */
  counts: mapOf(ubyte, byte, long),
}) {}
/** The player has just reached an achievement. */
export class AchievementReachedAnswer extends message(MESSAGETYPE.SUCCESS_OPEN_PANEL, { id: int }) {}
