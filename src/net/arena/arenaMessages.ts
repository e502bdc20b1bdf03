import { byte, int, list, long, short, ubyte, uint } from '../../core/kinds'
import { message } from '../../core/message'
import { record } from '../../core/record'
import { playerName } from '../../data/player/playerName'
import { MESSAGETYPE } from '../../data/types/MessageType'
import { RoleBaseRecord } from '../wire/roleRecords'
import { speed, warStates } from '../wire/sceneRecords'

export class ArenaRequest extends message(MESSAGETYPE.MAN_ARENA_INFO, {}) {}
export class ArenaAnswer extends message(MESSAGETYPE.MAN_ARENA_INFO, {
  restJoinNum: byte,
  addYBNum: byte,
  players: list(ubyte, record({ id: long, index: short, lv: short, touxianLv: byte, power: int, name: playerName })),
  myDuanWei: byte,
  myRank: short,
  coolTime: short,
}) {}
export class ArenaBuyRequest extends message(MESSAGETYPE.MAN_ARENA_BUY_NUM, { count: byte }) {}
/** Ends the wait for the next challenge. */
export class ArenaClearWaitRequest extends message(MESSAGETYPE.MAN_ARENA_CLEAR_CD, {}) {}

/** What a fight is about: a place in the own division, or promotion to the next one. */
export const ArenaFight = { place: 0, promotion: 1 } as const
export class ArenaJoinRequest extends message(MESSAGETYPE.MAN_ARENA_JOIN, {
  /** One of `ArenaFight`. */
  promotion: byte,
  /** The place to fight for. 0 in a fight for promotion. */
  rank: short,
  unused: byte,
}) {}
export class ArenaMatchAnswer extends message(MESSAGETYPE.MAN_ARENA_JOIN, {
  // The opponent
  name: playerName,
  career: byte,
  division: byte,
}) {}
export class ArenaEnterRequest extends message(MESSAGETYPE.MAN_ARENA_ENTER, {}) {}
export class ArenaResultRequest extends message(MESSAGETYPE.MAN_ARENA_RESULT, {}) {}

export class ArenaOpponentRequest extends message(MESSAGETYPE.MAN_ARENA_PLAYER_INFO, {}) {}
/** The opponent, as shown on the map. */
export class ArenaOpponentAnswer extends message(MESSAGETYPE.MAN_ARENA_PLAYER_INFO, {
  roleId: long,
  warStates,
  maxHp: long,
  hp: long,
  role: RoleBaseRecord,
  speed,
  x: short,
  y: short,
  titleId: int,
  stateFlags: uint,
}) {}
