import { sumOf } from '../../src/core/utils/lists'
import { AttributesAnswer } from '../../src/net/player/playerMessages'
import type { Player } from '../Player'
import type { Role } from '../Role'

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
  critical: 6,
  tough: 7,
  /** How much more experience monsters bring. */
  monsterExp: 20,
} as const
/** Shares are told in ten-thousandths. */
export const WHOLE = 10_000

/** Those of the first level. */
const firstAttributes: readonly number[] = [50, 1000, 20, 20, 10, 10, 10, 10, ...Array(12).fill(0), WHOLE]
/** So many of them grow with the level. */
const GROWING = 8
const FIRST_POWER = 100
/** What a role has without anything that adds to it. */
export const attributesAt = (level: number) =>
  firstAttributes.map((first, place) => (place < GROWING ? first * level : first))
export const powerAt = (level: number, careerLevel: number) => FIRST_POWER * level * (careerLevel + 1)

/** The ids of the attributes, by their places. */
const order = [3, 1, 4, 2, 5, 6, 7, 8, 9, 10, 13, 14, 15, 16, 11, 12, 17, 18, 19, 20]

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
  const properties = sources.flatMap((source) => source(role))
  role.attributes = attributesAt(level).map((own, place) => {
    const added = properties.filter(({ id }) => id === order[place])
    return own + sumOf(added, ({ value }) => value)
  })
  const powerOf = ({ id, value }: Property) =>
    (value * (realm.templates.propertyTemplateList.getProperty(id)?._fightParam ?? 0)) / 100
  const power = sumOf(properties, powerOf)
  role.fightValue = powerAt(level, careerLevel) + Math.floor(power)
}

/** To be called when something has changed that makes a role stronger or weaker. */
export function tellAttributes(player: Player) {
  const { role } = player
  const life = role.attributes[RoleAttribute.life]
  grow(role)
  player.send(AttributesAnswer, role)
  if (role.attributes[RoleAttribute.life] !== life) for (const tell of lifeListeners) tell(role)
}
