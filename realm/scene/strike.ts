import { getPointAngle } from '../../src/core/utils/points'
import { COMMONSTATICTYPE } from '../../src/data/types/CommonStaticType'
import { BUFFSTATE } from '../../src/data/world/buffRules'
import { AttackAnswer } from '../../src/net/scene/fightMessages'
import type { Point } from '../../src/platform/engine/EngineNode'
import { RoleAttribute, Share } from '../player/growth'
import type { Fighter } from './Fighter'

const { hitNormal, hitMiss, hitCrit, soType_pet } = COMMONSTATICTYPE
const { attack, hit, defence, dodge, pierce, critical, tough } = RoleAttribute
/** How much more a critical hit does. */
const CRITICAL = 1.8
/** The share by which a blow may do more or less than usual. */
const SPREAD = 0.1
/** Chances are even at so many times the other's value, and never higher. */
const ODDS = 4
/** So much of its blow is left to whoever is blocked. */
const BLOCKED = 0.5
/** Whoever has less than this share of its life is nearly dead. */
const WEAK = 0.3
/** Nobody avoids more than this share of all blows. */
const BEST_DODGE = 0.5
/** Pixels. */
const PUSH = 80

export interface Blow {
  skillId: number
  skillLevel: number
  /** Whom it is aimed at; nobody when it goes to a place. */
  aim?: Fighter | undefined
  place?: Readonly<Point>
  strokes?: number
  /** How much of the attack counts, for all strokes together. */
  share?: number
  /** What the skill brings besides. */
  bonus?: number
  /** Those who survive are pushed away. */
  isPushing?: boolean
  /** A partner strikes in the name of its player. */
  isByPet?: boolean
}

/** What a blow does before luck and armour, all strokes together. */
type Addition = (attacker: Fighter, target: Fighter, blow: Blow, damage: number) => number
const additions: Addition[] = []
/**
 * A feature adds damage to the blows of some. It is asked for every stroke, so it looks up and makes no lists:
 *
 *     onBlow((attacker, _target, _blow, damage) => (isAngry(attacker) ? damage * 0.2 : 0))
 */
export function onBlow(addition: Addition) {
  additions.push(addition)
}

type Consequence = (attacker: Fighter, target: Fighter, damage: number, blow: Blow) => void
const consequences: Consequence[] = [drain, recoil]
/** A feature tells what else happens when a stroke has hit; the target may be dead by then. */
export function onHit(consequence: Consequence) {
  consequences.push(consequence)
}

/** One attack on all whom it reaches; everybody near sees it. */
export function strike(attacker: Fighter, targets: readonly Fighter[], blow: Blow) {
  const now = attacker.scene.realm.now()
  const { hp } = attacker
  attacker.fight(now)
  const hits = targets.map((target) => {
    target.fight(now)
    const strokes = Array.from({ length: blow.strokes ?? 1 }, () => land(attacker, target, blow))
    return {
      objId: target.id,
      objType: target.type,
      strokes,
      knockBackPos: blow.isPushing ? push(attacker, target) : undefined,
      stateFlags: target.stateFlags,
    }
  })
  const { aim, place, skillId, skillLevel, isByPet } = blow
  attacker.tell(AttackAnswer, {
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
  if (attacker.hp !== hp) attacker.tellHp()
  for (const target of targets) target.suffer(attacker)
}

function land(attacker: Fighter, target: Fighter, blow: Blow) {
  if (target.isDead) return { hp: 0, damageKind: hitNormal }
  const { random } = attacker.scene.realm
  const { hp } = target
  if (random() < missing(attacker, target)) return { hp, damageKind: hitMiss }
  const isCritical =
    random() < chance(attacker.power(critical), target.power(tough)) + attacker.share(Share.criticalChance)
  const block = target.share(Share.block)
  const luck =
    (1 + (random() * 2 - 1) * SPREAD) *
    (isCritical ? CRITICAL + attacker.share(Share.criticalDamage) : 1) *
    (block && random() < block ? BLOCKED : 1)
  const amount = (force(attacker, target, blow) * bearing(target) * luck) / (blow.strokes ?? 1)
  target.lose(Math.max(target.leastLoss, Math.round(amount)), attacker)
  for (const follow of consequences) follow(attacker, target, hp - target.hp, blow)
  return { hp: target.hp, damageKind: isCritical ? hitCrit : hitNormal }
}

function missing(attacker: Fighter, target: Fighter) {
  if (target.isIn(BUFFSTATE.invincible)) return 1
  if (target.isIn(BUFFSTATE.masked)) return BEST_DODGE
  const odds = chance(target.power(dodge), attacker.power(hit))
  return Math.min(BEST_DODGE, odds + target.share(Share.dodgeChance) - attacker.share(Share.hitChance))
}
const chance = (own: number, other: number) => own / Math.max(1, own + other * ODDS)

/** All that the attacker brings. */
function force(attacker: Fighter, target: Fighter, blow: Blow) {
  const { share = 1, bonus = 0 } = blow
  const usual = damage(attacker.power(attack), target.power(defence) - attacker.power(pierce)) * share + bonus
  let sum = usual
  for (const add of additions) sum += add(attacker, target, blow, usual)
  const { hp, maxHp } = target
  const moment = hp === maxHp ? Share.opening : hp < maxHp * WEAK ? Share.finish : undefined
  return sum * attacker.zeal * (1 + attacker.share(Share.harder) + (moment ? attacker.share(moment) : 0))
}
/** Defence never keeps off all. */
const damage = (attack: number, defence: number) => (attack * attack) / Math.max(1, attack + Math.max(0, defence))

/** The share that gets through to the target. */
const bearing = (target: Fighter) =>
  (1 - target.protection) * (1 - target.share(Share.softer) - target.share(Share.ward))

function drain(attacker: Fighter, _target: Fighter, damage: number) {
  const share = attacker.share(Share.drain)
  if (share) attacker.mend(damage * share)
}
/** It hurts, but never kills. */
function recoil(attacker: Fighter, target: Fighter, damage: number) {
  const amount = Math.min(attacker.hp - 1, Math.round(damage * target.share(Share.recoil)))
  if (amount > 0) attacker.lose(amount, target)
}

/** Where there is room. */
function push(attacker: Fighter, target: Fighter): Point | undefined {
  if (target.isDead || target.isHeavy) return undefined
  const angle = getPointAngle(attacker, target)
  const place = {
    x: Math.round(target.x + Math.cos(angle) * PUSH),
    y: Math.round(target.y + Math.sin(angle) * PUSH),
  }
  if (!target.scene.ground.leads(target, place)) return undefined
  target.throwTo(place)
  return place
}
