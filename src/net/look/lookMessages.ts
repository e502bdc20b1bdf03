import { list, long, short, ubyte } from '../../core/kinds'
import { message } from '../../core/message'
import { MESSAGETYPE } from '../../data/types/MessageType'
import { gemLevels } from '../wire/gemLevels'
import { IdentifiedItem } from '../wire/IdentifiedItem'
import { RoleDetailRecord } from '../wire/roleRecords'
import { xiLianCategories } from '../wire/xiLianRecords'

export class LookRequest extends message(MESSAGETYPE.LOOK_PLAYER, {
  roleId: long,
  serverId: short,
  /** The worn item whose tip to open. 0 opens the window of the player. */
  showItemId: long,
}) {}

export class LookAnswer extends message(MESSAGETYPE.LOOK_PLAYER, {
  showItemId: long,
  roleId: long,
  role: RoleDetailRecord,
  equips: list(ubyte, IdentifiedItem),
  gemLevels,
  xiLianCategories,
}) {}

export class LookOfflineAnswer extends message(MESSAGETYPE.LOOK_PLAYER_OFFLINE, {}) {}
/** Only signals that something has changed. Its content is unknown. */
export class LookDetailAnswer extends message(MESSAGETYPE.LOOK_PLAYER_DETAIL, {}) {}
