import { sumsById } from '../../src/core/utils/lists'
import { AttributesAnswer } from '../../src/net/player/playerMessages'
import type { Player } from '../Player'
import { keepForRoles, type Role } from '../Role'

interface Property {
  id: number
  value: number
}

/** Positions of attributes in a role's record. */
export const RoleAttribute = {
  attack: 0,
  life: 1,
  hit: 2,
  defence: 3,
  dodge: 4,
  pierce: 5,
  critical: 6,
  tough: 7,
  /** Extra experience from monsters, in ten-thousandths. */
  monsterExp: 20,
} as const
/** Percentages are sent in ten-thousandths. */
export const WHOLE_RATE = 10_000

/** The attributes at level 1. */
const firstAttributes: readonly number[] = [50, 1000, 20, 20, 10, 10, 10, 10, ...Array(13).fill(0)]
/** The number of attributes that grow with the level. They are the first ones. */
const GROWING_ATTRIBUTES = 8
const POWER_PER_LEVEL = 100
/** Returns the attributes of a role without any bonuses. */
export const attributesAt = (level: number) =>
  firstAttributes.map((first, place) => (place < GROWING_ATTRIBUTES ? first * level : first))
export const powerAt = (level: number, careerLevel: number) => POWER_PER_LEVEL * level * (careerLevel + 1)

/** Returns the role's attack as a multiple of the basic attack at its level. */
export const relativeAttackOf = ({ attributes, level }: Role) =>
  (attributes[RoleAttribute.attack] ?? 0) / (attributesAt(level)[RoleAttribute.attack] ?? 1)

/**
 * The id of extra experience from monsters, in ten-thousandths. It is not in the attribute table but is summed up the
 * same way.
 */
export const MONSTER_EXP = -1
const ATTACK = 3
/** Attribute ids in the order of the record. */
const order = [ATTACK, 1, 4, 2, 5, 6, 7, 8, 9, 10, 13, 14, 15, 16, 11, 12, 17, 18, 19, 20, MONSTER_EXP]
/** For each attribute, the id of its bonus per level. */
const perLevel: Partial<Record<number, number>> = { 1: 37, 3: 36 }
/** For each attribute, the id of its percentage bonus. */
const raising: Partial<Record<number, number>> = { 1: 9, 2: 13, 3: 10, 6: 19, 8: 20 }

/** Ids of attributes that only matter in fights. They are percentages of damage or chances. */
export const Share = {
  /** More damage dealt. */
  harder: 11,
  /** Less damage taken. */
  softer: 12,
  criticalChance: 14,
  criticalDamage: 15,
  block: 16,
  hitChance: 17,
  dodgeChance: 18,
  /** Life gained from damage dealt. */
  drain: 23,
  /** Absorbs a part of each blow. */
  ward: 28,
  /** Returns a part of the damage to the attacker. */
  recoil: 29,
  /** Regains life during fights. */
  regrowth: 30,
  /** More damage to targets with full life. */
  opening: 31,
  /** More damage to targets with little life. */
  finish: 48,
} as const
export type ShareId = (typeof Share)[keyof typeof Share]
/** Defensive attributes are capped at a half in total, so that every role can be beaten. */
const defensiveIds: readonly number[] = [
  Share.softer,
  Share.block,
  Share.drain,
  Share.ward,
  Share.recoil,
  Share.regrowth,
]
const MAX_DEFENCE_BONUS = 0.5

const sharesOf = keepForRoles(() => new Map<number, number>())
/** Returns the value as a fraction: 1 = 100 %. */
export const shareOf = (role: Role, id: ShareId) => sharesOf(role).get(id) ?? 0

/** The attack for which the table rates percentages. Stronger roles get more power from them. */
const NORMAL_ATTACK = 6000
/** The level for which the table rates bonuses per level. Higher roles get more power from them. */
const USUAL_LEVEL = 100
const growing = Object.values(perLevel)

const sources: ((role: Role) => readonly Property[])[] = []

/** Registers a function that returns the attributes a role has from a feature. */
export function onGrow(source: (role: Role) => readonly Property[]) {
  sources.push(source)
}

const lifeListeners: ((role: Role) => void)[] = []
/** Registers a callback for changes of a role's maximum life. */
export function onLifeChange(listener: (role: Role) => void) {
  lifeListeners.push(listener)
}

export function grow(role: Role) {
  const { level, careerLevel, realm } = role
  const sums = sumsById(sources.flatMap((source) => source(role)))
  const sumOf = (id = 0) => sums.get(id) ?? 0
  role.attributes = attributesAt(level).map((own, place) => {
    const id = order[place] ?? 0
    return Math.floor((own + sumOf(id) + level * sumOf(perLevel[id])) * (1 + sumOf(raising[id]) / WHOLE_RATE))
  })
  const defenceBonus = defensiveIds.reduce((sum, id) => sum + sumOf(id), 0) / WHOLE_RATE
  const shares = sharesOf(role)
  for (const id of Object.values(Share)) {
    const isTooMuch = defenceBonus > MAX_DEFENCE_BONUS && defensiveIds.includes(id)
    shares.set(id, (sumOf(id) / WHOLE_RATE) * (isTooMuch ? MAX_DEFENCE_BONUS / defenceBonus : 1))
  }
  const plainAttack = (role.attributes[RoleAttribute.attack] ?? 0) / (1 + sumOf(raising[ATTACK]) / WHOLE_RATE)
  let power = 0
  for (const [id, value] of sums) {
    const { _fightParam = 0, percentage = 0 } = realm.templates.propertyTemplateList.getProperty(id) ?? {}
    const worth = percentage ? plainAttack / NORMAL_ATTACK : growing.includes(id) ? level / USUAL_LEVEL : 1
    power += (value * worth * _fightParam) / 100
  }
  role.fightValue = powerAt(level, careerLevel) + Math.floor(power)
}

/** Like `sendAttributes`, but also works for roles that are offline. */
export function updateAttributes(role: Role) {
  if (role.player) sendAttributes(role.player)
  else grow(role)
}

/** Call this when something has changed that affects the role's attributes. */
export function sendAttributes(player: Player) {
  const { role } = player
  const life = role.attributes[RoleAttribute.life]
  grow(role)
  player.send(AttributesAnswer, role)
  if (role.attributes[RoleAttribute.life] !== life) for (const send of lifeListeners) send(role)
}
