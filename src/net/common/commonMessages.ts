import { bool, byte, int, list, long, short, text, ubyte } from '../../core/kinds'
import { message } from '../../core/message'
import { MESSAGETYPE } from '../../data/types/MessageType'
import { SelfPlayerRecord } from '../wire/roleRecords'
import { RoleBriefInfo } from './RoleBriefInfo'

/**
 * The version of the protocol, which must be the same for client and server. The two answers that begin with it may look
 * different in any other version.
 */
export const WEEK_VERSION = 10

export class LoginRequest extends message(MESSAGETYPE.LOGIN, {
  serverId: short,
  time: int,
  cm: byte,
  roleId: long,
  isImei: byte,
  orderMode: byte,
  account: text,
  sign: text,
  agentId: short,
}) {}

export class RoleListAnswer extends message(MESSAGETYPE.ROLE_LIST, {
  weekVersion: short,
  roles: list(short, RoleBriefInfo),
}) {}

export class RoleCreateRequest extends message(MESSAGETYPE.ROLE_CREATE, {
  career: byte,
  serverId: int,
  nickName: text,
  deviceName: text,
  macAddress: text,
}) {}

export class RoleCreateAnswer extends message(MESSAGETYPE.ROLE_CREATE, {
  success: bool,
  /** Why it has failed. */
  text,
  roleId: long,
}) {}

export class RoleSelectRequest extends message(MESSAGETYPE.ROLE_SELECT, { roleId: long }) {}

export class EnterGameAnswer extends message(MESSAGETYPE.ENTER_GAME, {
  weekVersion: short,
  /** All times are in seconds. */
  serverOpenTime: int,
  /** Hours east. */
  timeZone: byte,
  unusedIds: list(short, short),
  roleId: long,
  player: SelfPlayerRecord,
  mapId: int,
  createTime: int,
  levelUpTime: int,
  unusedTime: int,
}) {}

export class HeartbeatRequest extends message(MESSAGETYPE.HEARTBEAT, {}) {}
export class HeartbeatAnswer extends message(MESSAGETYPE.HEARTBEAT, {}) {}

export class RoleIdRequest extends message(MESSAGETYPE.ROLE_10007, { roleId: long }) {}

export class LogoutRequest extends message(MESSAGETYPE.LOGOUT, {}) {}
/** Why the server closes a connection: the account is in use elsewhere, and so on. There are others. */
export const LogoutReason = { elsewhere: 1, maintenance: 2, suspicious: 3 } as const
/** Tells it beforehand. */
export class LogoutAnswer extends message(MESSAGETYPE.LOGOUT, { reason: ubyte }) {}

export class ServerTimeAnswer extends message(MESSAGETYPE.SERVER_TIME, {
  /** Seconds. */
  time: int,
  /** Hours east. */
  timeZone: short,
}) {}

export class ClientErrorRequest extends message(MESSAGETYPE.CLIENT_ERROR, { error: text }) {}
