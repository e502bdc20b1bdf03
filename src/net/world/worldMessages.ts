import { bool, byte, int, list, long, short, text, ubyte } from '../../core/kinds'
import { message } from '../../core/message'
import { record } from '../../core/record'
import { MESSAGETYPE } from '../../data/types/MessageType'
import { flag } from '../wire/optional'

// The escort

export class EscortAcceptRequest extends message(MESSAGETYPE.HUSONG_ACCEPT, { taskId: int }) {}
export class EscortAcceptAnswer extends message(MESSAGETYPE.HUSONG_ACCEPT, { success: bool }) {}
/** Both values are always 0. */
export class EscortCountsRequest extends message(MESSAGETYPE.HUSONG_INFO, { operation: byte, value: byte }) {}
export class EscortCountsAnswer extends message(MESSAGETYPE.HUSONG_INFO, {
  firstNum: byte,
  /** Escorts completed today. */
  completeNums: byte,
}) {}
export class EscortResultAnswer extends message(MESSAGETYPE.HUSONG_RESULT, {
  isDouble: flag,
  copper: int,
  exp: long,
}) {}

// Icons of activities

export class ActivityIconsAnswer extends message(MESSAGETYPE.ACTIVITY_ICONS, {
  /** Times in seconds. */
  icons: list(ubyte, record({ type: ubyte, listFlag: bool, endTime: int })),
}) {}
export class ActivityIconAnswer extends message(MESSAGETYPE.ACTIVITY_ICON_UPDATE, {
  type: ubyte,
  /** One of `ActivityState`. */
  state: byte,
  /** In seconds of the server's day. */
  startTime: int,
  endTime: int,
}) {}

// Other messages

export class SignStateAnswer extends message(MESSAGETYPE.SIGN_STATE, { sign: byte }) {}
export class SignRequest extends message(MESSAGETYPE.SIGN_REQUEST, {}) {}
export class WorldMapPlayersAnswer extends message(MESSAGETYPE.WORLDMAP_OTHERPLAYER, {
  players: list(ubyte, record({ worldMapPlayerType: byte, roleId: long, x: short, y: short })),
}) {}
export class TaskItemsAnswer extends message(MESSAGETYPE.TASK_ITEMS_NOTICE, {
  kind: byte,
  items: list(ubyte, record({ templateId: int, count: int })),
}) {}
/** Has no content and no effect. */
export class Task24041Answer extends message(MESSAGETYPE.TASK_24041, {}) {}

// Requests without an answer of their own

/** Finishes a career transfer at once for ingots. */
export class TransferRequest extends message(MESSAGETYPE.TRANSFER_ONEKEY, {}) {}
export class ItemIndexRequest extends message(MESSAGETYPE.ITEM_14040, { itemId: long, index: byte }) {}
export class ItemTypeRequest extends message(MESSAGETYPE.ITEM_14041, { type: byte }) {}
export class ClientTextRequest extends message(MESSAGETYPE.SYSTEM_30030, { type: byte, text }) {}
