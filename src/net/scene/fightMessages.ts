import { byte, int, list, long, mapped, short, text, ubyte, uint, unused } from '../../core/kinds'
import { message } from '../../core/message'
import { record } from '../../core/record'
import { MESSAGETYPE } from '../../data/types/MessageType'
import { optional } from '../wire/optional'
import { ScenePoint } from '../wire/sceneRecords'

// Attacks

const target = {
  targetId: long,
  targetType: byte,
  skillId: int,
  /** Position of the target. */
  x: int,
  y: int,
}
export class AttackRequest extends message(MESSAGETYPE.SKILL_ATTACK, target) {}
export class PetAttackRequest extends message(MESSAGETYPE.PET_SKILL_ATTACK, target) {}

const isThrown = mapped(
  byte,
  (value) => value > 0,
  (value: boolean) => Number(value),
)
/** All effects of one attack on one object. */
export class HitRecord extends record({
  objId: long,
  objType: byte,
  /** Remaining HP and kind of damage for each stroke. */
  strokes: list(short, record({ hp: long, damageKind: short })),
  knockBackPos: optional(ScenePoint, isThrown),
  stateFlags: uint,
}) {}
export class AttackAnswer extends message(MESSAGETYPE.ATTACK, {
  attackerType: byte,
  /** For a pet, the id of its owner. */
  attackerId: long,
  skillId: int,
  skillLevel: ubyte,
  targetId: long,
  targetType: ubyte,
  // −1 = no target point
  targetX: int,
  targetY: int,
  attackerStateFlags: uint,
  hits: list(int, HitRecord),
}) {}

// State of an object

export class HpAnswer extends message(MESSAGETYPE.OBJECT_HP, {
  objType: byte,
  objId: long,
  unused: unused(1),
  hp: long,
  maxHp: long,
}) {}
export class StateFlagsAnswer extends message(MESSAGETYPE.OBJECT_STATE_FLAGS, {
  objId: long,
  objType: byte,
  stateFlags: uint,
}) {}
export class BuffStatesAnswer extends message(MESSAGETYPE.OBJECT_BUFFS, {
  objType: ubyte,
  objId: long,
  buffStates: list(ubyte, uint),
}) {}
export class TimedEffectAnswer extends message(MESSAGETYPE.OBJECT_TIMED_EFFECT, {
  objType: ubyte,
  objId: long,
  unused: unused(9),
  /** Milliseconds. */
  duration: int,
}) {}

// Death and revival

export class ReliveRequest extends message(MESSAGETYPE.RELIVE, { kind: byte }) {}
export class ReliveAnswer extends message(MESSAGETYPE.RELIVE, {
  roleId: long,
  x: int,
  y: int,
  hp: long,
  stateFlags: uint,
}) {}
export class KillStreakAnswer extends message(MESSAGETYPE.KILL_STREAK, { kills: short }) {}

// Other messages about fights

export class PartnerSkillAnswer extends message(MESSAGETYPE.PET_ATTACK_SKILL, {
  skillId: int,
  level: byte,
  lastUseTime: int,
}) {}
/** Sent when the player presses the button of the assisting skill. */
export class AssistSkillRequest extends message(MESSAGETYPE.ASSIST_SKILL_CHANGE, {}) {}
export class BottomHintAnswer extends message(MESSAGETYPE.BOTTOM_HINT, {
  /** Key of a text in the description table. 0 = use `text` instead. */
  textId: int,
  text,
}) {}
