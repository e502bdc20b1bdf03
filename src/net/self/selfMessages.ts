import { byte, int, list, long, short, text, ubyte } from '../../core/kinds'
import { message } from '../../core/message'
import { record } from '../../core/record'
import { MESSAGETYPE } from '../../data/types/MessageType'

export class ActivityProgressRequest extends message(MESSAGETYPE.ACTIVITY_PROGRESS, { id: byte }) {}
/** Targets of the days after a server's opening. */
export class ActivityProgressAnswer extends message(MESSAGETYPE.ACTIVITY_PROGRESS, {
  targets: list(ubyte, record({ type: byte, value: short, reachedIds: list(ubyte, short) })),
}) {}

/** What friends said while the player was away. */
export class RecentChatsAnswer extends message(MESSAGETYPE.RECENT_CHATS, {
  /** Times in seconds. */
  chats: list(ubyte, record({ roleId: long, time: long, text })),
}) {}

export class SelfCountsAnswer extends message(MESSAGETYPE.PLAYER_SELF_CISHU, {
  yueliNum: int,
  /** Re-rolls. */
  freeNum: ubyte,
  /** Level gifts that were claimed. */
  unlockedIds: list(ubyte, short),
  /** Days with a recharge. */
  lcDay: ubyte,
}) {}

/** For a role that is new; the client has no use for the answer. */
export class WelcomeGiftRequest extends message(MESSAGETYPE.WELCOME_GIFT, {}) {}
export class WelcomeGiftAnswer extends message(MESSAGETYPE.WELCOME_GIFT, { state: byte }) {}
