import { getPointAngle } from '../../src/core/utils/points'
import { COMMONSTATICTYPE } from '../../src/data/types/CommonStaticType'
import { AttackAnswer } from '../../src/net/scene/fightMessages'
import type { Point } from '../../src/platform/engine/EngineNode'
import type { Fighter, Powers } from './Fighter'

const { hitNormal, hitMiss, hitCrit, soType_pet } = COMMONSTATICTYPE
/** How much more a critical hit does. */
const CRITICAL = 1.8
/** The share by which a blow may do more or less than usual. */
const SPREAD = 0.1
/** Chances are even at so many times the other's value, and never higher. */
const ODDS = 4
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

/** One attack on all whom it reaches; everybody near sees it. */
export function strike(attacker: Fighter, targets: readonly Fighter[], blow: Blow) {
  const now = attacker.scene.realm.now()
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
  for (const target of targets) target.suffer(attacker)
}

function land(attacker: Fighter, target: Fighter, { strokes = 1, share = 1, bonus = 0 }: Blow) {
  if (target.isDead) return { hp: 0, damageKind: hitNormal }
  const { random } = attacker.scene.realm
  const [own, other] = [attacker.powers, target.powers]
  if (random() < chance(other.dodge, own.hit)) return { hp: target.hp, damageKind: hitMiss }
  const isCritical = random() < chance(own.critical, other.tough)
  const usual = ((damage(own, other) * share + bonus) * attacker.zeal * (1 - target.protection)) / strokes
  const luck = (1 + (random() * 2 - 1) * SPREAD) * (isCritical ? CRITICAL : 1)
  target.lose(Math.max(target.leastLoss, Math.round(usual * luck)), attacker)
  return { hp: target.hp, damageKind: isCritical ? hitCrit : hitNormal }
}
/** Defence never keeps off all. */
const damage = ({ attack }: Powers, { defence }: Powers) => (attack * attack) / Math.max(1, attack + defence)
const chance = (own: number, other: number) => own / Math.max(1, own + other * ODDS)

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
