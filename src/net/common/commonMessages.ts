import { bool, byte, int, list, long, short, text, ubyte } from '../../core/kinds'
import { message } from '../../core/message'
import { MESSAGETYPE } from '../../data/types/MessageType'
import { SelfPlayerRecord } from '../wire/roleRecords'
import { RoleBriefInfo } from './RoleBriefInfo'

/**
 * The protocol version, which must be the same for client and server. Two answers begin with it, because everything
 * after it may look different in another version.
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
  /** Why the server refused the role. */
  text,
  roleId: long,
}) {}

export class RoleSelectRequest extends message(MESSAGETYPE.ROLE_SELECT, { roleId: long }) {}

export class EnterGameAnswer extends message(MESSAGETYPE.ENTER_GAME, {
  weekVersion: short,
  /** All times are in seconds. */
  serverOpenTime: int,
  /** Hours ahead of UTC. */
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
/** Why the server closes a connection. Other numbers occur, too. */
export const LogoutReason = { elsewhere: 1, maintenance: 2, suspicious: 3 } as const
/** Sent just before the server closes the connection. */
export class LogoutAnswer extends message(MESSAGETYPE.LOGOUT, { reason: ubyte }) {}

export class ServerTimeAnswer extends message(MESSAGETYPE.SERVER_TIME, {
  /** Seconds. */
  time: int,
  /** Hours ahead of UTC. */
  timeZone: short,
}) {}

export class ClientErrorRequest extends message(MESSAGETYPE.CLIENT_ERROR, { error: text }) {}
