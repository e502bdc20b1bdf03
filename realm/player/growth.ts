import { sumsById } from '../../src/core/utils/lists'
import { AttributesAnswer } from '../../src/net/player/playerMessages'
import type { Player } from '../Player'
import { keepForRoles, type Role } from '../Role'

interface Property {
  id: number
  value: number
}

/** The places of attributes in the record of a role. */
export const RoleAttribute = {
  attack: 0,
  life: 1,
  hit: 2,
  defence: 3,
  dodge: 4,
  pierce: 5,
  critical: 6,
  tough: 7,
  /** How much more experience monsters bring, in ten-thousandths. */
  monsterExp: 20,
} as const
/** Shares are told in ten-thousandths. */
export const WHOLE = 10_000

/** Those of the first level. */
const firstAttributes: readonly number[] = [50, 1000, 20, 20, 10, 10, 10, 10, ...Array(13).fill(0)]
/** So many of them grow with the level. */
const GROWING = 8
const FIRST_POWER = 100
/** What a role has without anything that adds to it. */
export const attributesAt = (level: number) =>
  firstAttributes.map((first, place) => (place < GROWING ? first * level : first))
export const powerAt = (level: number, careerLevel: number) => FIRST_POWER * level * (careerLevel + 1)

/** How many times the attack of a role of its level that has nothing else. */
export const prowessOf = ({ attributes, level }: Role) =>
  (attributes[RoleAttribute.attack] ?? 0) / (attributesAt(level)[RoleAttribute.attack] ?? 1)

/** How much more experience monsters bring, in ten-thousandths: no row of the table, but it adds up like those. */
export const MONSTER_EXP = -1
const ATTACK = 3
/** The ids of the attributes, by their places. */
const order = [ATTACK, 1, 4, 2, 5, 6, 7, 8, 9, 10, 13, 14, 15, 16, 11, 12, 17, 18, 19, 20, MONSTER_EXP]
/** By attribute: the one that adds to it with every level, and the one that raises the sum by a share. */
const perLevel: Partial<Record<number, number>> = { 1: 37, 3: 36 }
const raising: Partial<Record<number, number>> = { 1: 9, 2: 13, 3: 10, 6: 19, 8: 20 }

/** The attributes that only fights know, by id. They are shares of a blow, of its damage or of a chance. */
export const Share = {
  /** Does more, and suffers less. */
  harder: 11,
  softer: 12,
  criticalChance: 14,
  criticalDamage: 15,
  block: 16,
  hitChance: 17,
  dodgeChance: 18,
  /** Life for the damage that was done. */
  drain: 23,
  /** Keeps off a part of each blow. */
  ward: 28,
  /** Throws a part of it back. */
  recoil: 29,
  /** Recovers in the middle of a fight. */
  regrowth: 30,
  /** More damage to the unhurt, and to those who are nearly dead. */
  opening: 31,
  finish: 48,
} as const
export type ShareId = (typeof Share)[keyof typeof Share]
/** Those that keep a role alive are worth a half at most, together, so that everybody can be beaten. */
const sheltering: readonly number[] = [12, 16, 23, 28, 29, 30]
const BEST_SHELTER = 0.5

const sharesOf = keepForRoles(() => new Map<number, number>())
/** 1 is the whole. */
export const shareOf = (role: Role, id: ShareId) => sharesOf(role).get(id) ?? 0

/**
 * The table tells what shares are worth beside this attack, and what grows with every level at this one. Whoever has
 * more gets more out of them.
 */
const [USUAL_ATTACK, USUAL_LEVEL] = [6000, 100]
const growing = Object.values(perLevel)

const sources: ((role: Role) => readonly Property[])[] = []

/** A feature tells what it adds to the attributes of roles. */
export function onGrow(source: (role: Role) => readonly Property[]) {
  sources.push(source)
}

const lifeListeners: ((role: Role) => void)[] = []
/** To be told when a role can bear more or less than before. */
export function onLifeChange(listener: (role: Role) => void) {
  lifeListeners.push(listener)
}

export function grow(role: Role) {
  const { level, careerLevel, realm } = role
  const sums = sumsById(sources.flatMap((source) => source(role)))
  const sumOf = (id = 0) => sums.get(id) ?? 0
  role.attributes = attributesAt(level).map((own, place) => {
    const id = order[place] ?? 0
    return Math.floor((own + sumOf(id) + level * sumOf(perLevel[id])) * (1 + sumOf(raising[id]) / WHOLE))
  })
  const shelter = sheltering.reduce((sum, id) => sum + sumOf(id), 0) / WHOLE
  const shares = sharesOf(role)
  for (const id of Object.values(Share)) {
    const isTooMuch = shelter > BEST_SHELTER && sheltering.includes(id)
    shares.set(id, (sumOf(id) / WHOLE) * (isTooMuch ? BEST_SHELTER / shelter : 1))
  }
  const plainAttack = (role.attributes[RoleAttribute.attack] ?? 0) / (1 + sumOf(raising[ATTACK]) / WHOLE)
  let power = 0
  for (const [id, value] of sums) {
    const { _fightParam = 0, percentage = 0 } = realm.templates.propertyTemplateList.getProperty(id) ?? {}
    const worth = percentage ? plainAttack / USUAL_ATTACK : growing.includes(id) ? level / USUAL_LEVEL : 1
    power += (value * worth * _fightParam) / 100
  }
  role.fightValue = powerAt(level, careerLevel) + Math.floor(power)
}

/** For a role that may not be in the game. */
export function growAnew(role: Role) {
  if (role.player) tellAttributes(role.player)
  else grow(role)
}

/** To be called when something has changed that makes a role stronger or weaker. */
export function tellAttributes(player: Player) {
  const { role } = player
  const life = role.attributes[RoleAttribute.life]
  grow(role)
  player.send(AttributesAnswer, role)
  if (role.attributes[RoleAttribute.life] !== life) for (const tell of lifeListeners) tell(role)
}
