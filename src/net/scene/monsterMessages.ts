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
  // It comes with a jump from here, unless one of them is 0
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

/** Asks who it is that moves. */
export class MonsterRequest extends message(MESSAGETYPE.MONSTER_MOVE, { monsterId: int }) {}
export class MonsterMoveAnswer extends message(MESSAGETYPE.MONSTER_MOVE, {
  monsterId: int,
  x: short,
  y: short,
  speed,
  /** From there on. */
  path: list(short, ScenePoint),
}) {}

/** The monster that only the client shows a new player is dead. */
export class ClientMonsterDieRequest extends message(MESSAGETYPE.MONSTER_DIE, {}) {}
