import { bool, byte, int, list, long, short, ubyte } from '../../core/kinds'
import { message } from '../../core/message'
import { record } from '../../core/record'
import { playerName } from '../../data/player/playerName'
import { MESSAGETYPE } from '../../data/types/MessageType'
import { rollProperties } from '../wire/ItemRecord'

export class EquipmentHuntRequest extends message(MESSAGETYPE.QMXB_INFO, {
  /** One of `HuntOrder`. */
  kind: byte,
  count: byte,
}) {}
export class HuntScoreAnswer extends message(MESSAGETYPE.QMXB_INFO, { score: int }) {}
export class EquipmentFindsAnswer extends message(MESSAGETYPE.QMXB_GET_AWARD, {
  finds: list(ubyte, record({ templateId: int, count: int, isBound: bool, rollProperties })),
  isShown: bool,
}) {}
export class PatternHuntRequest extends message(MESSAGETYPE.LWXB_INFO, { count: byte }) {}
export class PatternFindsAnswer extends message(MESSAGETYPE.LWXB_INFO, {
  finds: list(ubyte, record({ templateId: int, count: int, isBound: bool })),
}) {}

// Recent finds. Times are in seconds.

export class HuntRecordsRequest extends message(MESSAGETYPE.QMXB_RECORD, {
  /** One of `HUNTTYPE`. */
  kind: byte,
}) {}
/** Finds of all players. */
export class HuntRecordsAnswer extends message(MESSAGETYPE.QMXB_RECORD, {
  kind: byte,
  records: list(ubyte, record({ roleName: playerName, templateId: int, count: int, time: int })),
}) {}
export class OwnHuntRecordsAnswer extends message(MESSAGETYPE.JPXB_SELF_RECORD, {
  records: list(ubyte, record({ time: int, templateId: int })),
}) {}

// Requests that no window sends yet

export class HuntBagRequest extends message(MESSAGETYPE.QMXB_WAREHOUSE_INFO, {}) {}
export class HuntBagTakeRequest extends message(MESSAGETYPE.QMXB_WAREHOUSE_GET, { itemIds: list(short, long) }) {}
