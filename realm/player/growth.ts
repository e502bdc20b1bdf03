import { AttributesAnswer } from '../../src/net/player/playerMessages'
import type { Player } from '../Player'
import type { Role } from '../Role'

interface Property {
  id: number
  value: number
}

/** What a new role has, in the order of the record. The first eight grow with the level; monsters' experience is last. */
export const firstAttributes: number[] = [50, 1000, 20, 20, 10, 10, 10, 10, ...Array(12).fill(0), 10_000]
const GROWING = 8
const LIFE = 1
export const FIRST_POWER = 100
/** The attributes' ids in that order. */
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
  role.attributes = firstAttributes.map((first, i) => {
    const added = properties.filter(({ id }) => id === order[i])
    return added.reduce((sum, { value }) => sum + value, i < GROWING ? first * level : first)
  })
  const powerOf = ({ id, value }: Property) =>
    (value * (realm.templates.propertyTemplateList.getProperty(id)?._fightParam ?? 0)) / 100
  const power = properties.reduce((sum, property) => sum + powerOf(property), 0)
  role.fightValue = FIRST_POWER * level * (careerLevel + 1) + Math.floor(power)
}

/** To be called when something has changed that makes a role stronger or weaker. */
export function tellAttributes(player: Player) {
  const { role } = player
  const life = role.attributes[LIFE]
  grow(role)
  player.send(AttributesAnswer, role)
  if (role.attributes[LIFE] !== life) for (const tell of lifeListeners) tell(role)
}
