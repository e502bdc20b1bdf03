import { getPointAngle } from '../../src/core/utils/points'
import { COMMONSTATICTYPE } from '../../src/data/types/CommonStaticType'
import { BUFFSTATE } from '../../src/data/world/buffRules'
import { AttackAnswer } from '../../src/net/scene/fightMessages'
import type { Point } from '../../src/platform/engine/EngineNode'
import { RoleAttribute, Share } from '../player/growth'
import type { Fighter } from './Fighter'
import { BlowOrder, effectsOf, onBlow } from './onBlow'

const { hitNormal, hitMiss, hitCrit, soType_pet } = COMMONSTATICTYPE
const { attack, hit, defence, dodge, pierce, critical, tough } = RoleAttribute
/** The damage factor of a critical hit. */
const CRITICAL_FACTOR = 1.8
/** Damage varies randomly by up to this share. */
const SPREAD = 0.1
/** A chance is 50 % when the own value is this many times the other's. */
const ODDS = 4
/** The share of damage that remains when a blow is blocked. */
const BLOCKED_SHARE = 0.5
/** Below this share of life, the target counts as weak. */
const WEAK_SHARE = 0.3
/** The highest chance to dodge. */
const MAX_DODGE = 0.5
/** Pixels. */
const PUSH_DISTANCE = 80

export interface Blow {
  skillId: number
  skillLevel: number
  /** The target. Left out if the skill is aimed at a place. */
  aim?: Fighter | undefined
  place?: Readonly<Point>
  strokes?: number
  /** The share of the attack for all strokes together. */
  share?: number
  /** Extra damage of the skill. */
  bonus?: number
  /** If true, targets that survive are pushed away. */
  isPushing?: boolean
  /** If true, the blow comes from the player's partner. */
  isByPet?: boolean
}

/** Attacks all these targets and shows the attack to everyone near. */
export function strike(attacker: Fighter, targets: readonly Fighter[], blow: Blow) {
  const now = attacker.scene.realm.now()
  const { hp } = attacker
  attacker.fight(now)
  const hits = targets.map((target) => {
    target.fight(now)
    const strokes = Array.from({ length: blow.strokes ?? 1 }, () => resolveHit(attacker, target, blow))
    return {
      objId: target.id,
      objType: target.type,
      strokes,
      knockBackPos: blow.isPushing ? pushAway(attacker, target) : undefined,
      stateFlags: target.stateFlags,
    }
  })
  const { aim, place, skillId, skillLevel, isByPet } = blow
  attacker.send(AttackAnswer, {
    attackerType: isByPet ? soType_pet : attacker.type,
    attackerId: attacker.id,
    skillId,
    skillLevel,
    targetId: aim?.id ?? 0,
    targetType: aim?.type ?? 0,
    targetX: place?.x ?? -1,
    targetY: place?.y ?? -1,
    attackerStateFlags: attacker.stateFlags,
    hits,
  })
  if (attacker.hp !== hp) attacker.sendHp()
  for (const target of targets) target.afterHit(attacker)
}

function resolveHit(attacker: Fighter, target: Fighter, blow: Blow) {
  if (target.isDead) return { hp: 0, damageKind: hitNormal }
  const { random } = attacker.scene.realm
  const { hp } = target
  if (random() < missChance(attacker, target)) return { hp, damageKind: hitMiss }
  const isCritical =
    random() < chanceAgainst(attacker.power(critical), target.power(tough)) + attacker.share(Share.criticalChance)
  const block = target.share(Share.block)
  const luck =
    (1 + (random() * 2 - 1) * SPREAD) *
    (isCritical ? CRITICAL_FACTOR + attacker.share(Share.criticalDamage) : 1) *
    (block && random() < block ? BLOCKED_SHARE : 1)
  const amount = (fullDamage(attacker, target, blow) * damageShare(target) * luck) / (blow.strokes ?? 1)
  target.lose(Math.max(target.minDamage, Math.round(amount)), attacker)
  for (const { afterHit } of effectsOf(blow)) afterHit?.(attacker, target, hp - target.hp, blow)
  return { hp: target.hp, damageKind: isCritical ? hitCrit : hitNormal }
}

function missChance(attacker: Fighter, target: Fighter) {
  if (target.isIn(BUFFSTATE.invincible)) return 1
  if (target.isIn(BUFFSTATE.masked)) return MAX_DODGE
  const odds = chanceAgainst(target.power(dodge), attacker.power(hit))
  return Math.min(MAX_DODGE, odds + target.share(Share.dodgeChance) - attacker.share(Share.hitChance))
}
const chanceAgainst = (own: number, other: number) => own / Math.max(1, own + other * ODDS)

/** Returns the damage with all bonuses of the attacker. */
function fullDamage(attacker: Fighter, target: Fighter, blow: Blow) {
  const { share = 1, bonus = 0 } = blow
  const normalDamage =
    baseDamage(attacker.power(attack), target.power(defence) - attacker.power(pierce)) * share + bonus
  let sum = normalDamage
  for (const { extraDamage } of effectsOf(blow)) sum += extraDamage?.(attacker, target, blow, normalDamage) ?? 0
  const { hp, maxHp } = target
  const moment = hp === maxHp ? Share.opening : hp < maxHp * WEAK_SHARE ? Share.finish : undefined
  return sum * attacker.damageFactor * (1 + attacker.share(Share.harder) + (moment ? attacker.share(moment) : 0))
}
/** Some damage always gets through the defence. */
const baseDamage = (attack: number, defence: number) => (attack * attack) / Math.max(1, attack + Math.max(0, defence))

/** Returns the share of damage that the target takes. */
const damageShare = (target: Fighter) =>
  (1 - target.protection) * (1 - target.share(Share.softer) - target.share(Share.ward))

for (const afterHit of [drain, recoil]) onBlow({ afterHit, order: BlowOrder.life, isForPartner: true })

function drain(attacker: Fighter, _target: Fighter, damage: number) {
  const share = attacker.share(Share.drain)
  if (share) attacker.restoreLife(damage * share)
}
/** Returned damage never kills. */
function recoil(attacker: Fighter, target: Fighter, damage: number) {
  const amount = Math.min(attacker.hp - 1, Math.round(damage * target.share(Share.recoil)))
  if (amount > 0) attacker.lose(amount, target)
}

/** Pushes the target away if there is room. */
function pushAway(attacker: Fighter, target: Fighter): Point | undefined {
  if (target.isDead || target.isHeavy) return undefined
  const angle = getPointAngle(attacker, target)
  const place = {
    x: Math.round(target.x + Math.cos(angle) * PUSH_DISTANCE),
    y: Math.round(target.y + Math.sin(angle) * PUSH_DISTANCE),
  }
  const { ground } = target.scene
  // Auto-fight does not leave a stream by itself.
  if (!ground.isWalkable(target, place) || !ground.isGround(place)) return undefined
  target.pushTo(place)
  return place
}
