import { bool, byte, int, list, long, short, ubyte, uint, unused } from '../../core/kinds'
import { message } from '../../core/message'
import { record } from '../../core/record'
import { playerName } from '../../data/player/playerName'
import { MESSAGETYPE } from '../../data/types/MessageType'
import { figureStyle, RoleBaseRecord } from '../wire/roleRecords'
import { speed, WalkRecord, warStates } from '../wire/sceneRecords'

// Entering and leaving the view

export class SceneRoleRecord extends record({
  roleId: long,
  warStates,
  pkValue: int,
  isOffLine: bool,
  maxHp: long,
  hp: long,
  role: RoleBaseRecord,
  speed,
  x: short,
  y: short,
  /** 0 = not married. */
  spouseId: long,
  marryType: byte,
  unused: unused(2),
  titleId: int,
  stateFlags: uint,
  buffStates: list(ubyte, int),
  walk: WalkRecord,
}) {}
/** The own role comes first. */
export class RolesEnterAnswer extends message(MESSAGETYPE.ROLES_ENTER_VIEW, { roles: list(short, SceneRoleRecord) }) {}
export class RolesLeaveAnswer extends message(MESSAGETYPE.ROLES_LEAVE_VIEW, {
  mapId: int,
  roleIds: list(short, long),
}) {}

// Visible changes of a role

export class RoleStyleAnswer extends message(MESSAGETYPE.ROLE_STYLE_UPDATE, {
  roleId: long,
  warStates,
  styles: figureStyle,
  speed,
}) {}
export class RoleTitleAnswer extends message(MESSAGETYPE.ROLE_TITLE_UPDATE, { roleId: long, titleId: uint }) {}
export class RoleNameAnswer extends message(MESSAGETYPE.ROLE_NAME_UPDATE, {
  roleId: long,
  /** 0 = not married. */
  spouseId: long,
  marryType: byte,
  unused: unused(2),
  name: playerName,
}) {}

/** The role whose statue stands in the main city. */
export class CityKingAnswer extends message(MESSAGETYPE.CITY_KING_INFO, {
  serverId: short,
  roleId: long,
  name: playerName,
  titleId: int,
  career: byte,
  vipLevel: byte,
  level: short,
  immortalRank: byte,
  fightValue: uint,
  styles: figureStyle,
  clubName: playerName,
  marryType: byte,
  unused: unused(1),
}) {}

// Attack mode

export class PkModeRequest extends message(MESSAGETYPE.PK_MODE_CHANGE, { mode: byte }) {}
export class PkModeAnswer extends message(MESSAGETYPE.PK_MODE_CHANGE, { mode: byte }) {}
export class PkValueAnswer extends message(MESSAGETYPE.PLAYER_PKVALUE_UPDATE, { roleId: long, pkValue: int }) {}
/** The side on which a role, a pet or a monster fights. */
export class WarStatesAnswer extends message(MESSAGETYPE.PLAYER_WARSTATE_UPDATE, {
  objId: long,
  objType: byte,
  warStates,
}) {}
