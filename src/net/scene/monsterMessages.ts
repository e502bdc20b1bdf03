import { int, list, long, short, ubyte, uint } from '../../core/kinds'
import { message } from '../../core/message'
import { record } from '../../core/record'
import { MESSAGETYPE } from '../../data/types/MessageType'
import { ScenePoint, speed, warStates } from '../wire/sceneRecords'

export class SceneMonsterRecord extends record({
  monsterId: int,
  templateId: int,
  warStates,
  x: int,
  y: int,
  // Start of the jump with which the monster appears. If one of them is 0, it does not jump.
  jumpStartX: int,
  jumpStartY: int,
  maxHp: long,
  hp: long,
  speed,
  stateFlags: uint,
  path: list(short, ScenePoint),
  buffStates: list(ubyte, uint),
}) {}
export class MonstersEnterAnswer extends message(MESSAGETYPE.MONSTERS_ENTER_VIEW, {
  monsters: list(int, SceneMonsterRecord),
}) {}
export class MonsterLeaveAnswer extends message(MESSAGETYPE.MONSTER_REMOVE, { monsterId: int }) {}

/** Requests the data of an unknown monster that moves. */
export class MonsterRequest extends message(MESSAGETYPE.MONSTER_MOVE, { monsterId: int }) {}
export class MonsterMoveAnswer extends message(MESSAGETYPE.MONSTER_MOVE, {
  monsterId: int,
  x: short,
  y: short,
  speed,
  /** The points after x and y. */
  path: list(short, ScenePoint),
}) {}

/** A new player has killed the monster that exists only in the client. */
export class ClientMonsterDieRequest extends message(MESSAGETYPE.MONSTER_DIE, {}) {}
