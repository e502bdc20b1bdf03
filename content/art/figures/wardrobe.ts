import { color, darker, lighter } from '../palette'
import type { PackName } from './backs'
import type { Look } from './figure'
import type { OutfitName } from './outfits'
import type { WeaponName } from './weapons'

const { gold, goldLight } = color

/** Spear, cannon, bow: numbered as the client does. */
export type CareerNumber = 1 | 2 | 3
/** Their hair matches the pictures in the window where players choose a career. */
const careers: Record<CareerNumber, Look> = {
  1: { robe: '#3f6a8a', trim: '#f2d9a0', sash: '#c8503f', head: 'tail', weapon: 'spear' },
  2: { robe: '#9a4a38', trim: '#e2b45f', sash: '#d9483a', head: 'wild', hair: '#5a3428', weapon: 'cannon' },
  3: { robe: '#6f9f86', trim: '#fbf3e0', sash: '#8a58a0', head: 'long', weapon: 'bow' },
}

/** From plain to legendary. Each has its own outline; the colors show the career. */
const outfits: ((look: Look) => Partial<Look> & { outfit: OutfitName })[] = [
  () => ({ outfit: 'tunic' }),
  ({ robe }) => ({ outfit: 'straw', robe: darker(robe, 0.12), head: 'hat' }),
  ({ robe }) => ({ outfit: 'winter', robe: lighter(robe, 0.72), trim: robe }),
  ({ robe }) => ({ outfit: 'armour', robe, trim: gold, head: 'helmet' }),
  ({ robe }) => ({ outfit: 'feathers', robe, trim: lighter(robe, 0.7) }),
  ({ robe, sash }) => ({ outfit: 'dragon', robe: darker(robe, 0.3), trim: goldLight, sash, head: 'crown' }),
]
export const dressed = (career: CareerNumber, tier = 0): Look => ({
  ...careers[career],
  ...outfits[tier]?.(careers[career]),
})

// In the order of the tables

export const armoury: Record<CareerNumber, WeaponName[]> = {
  1: ['spear', 'serpentSpear', 'dragonSpear', 'overlord'],
  2: ['cannon', 'thunderCannon', 'redCannon', 'crowCannon'],
  3: ['bow', 'moonBow', 'sunBow', 'dragonBow'],
}
export const cloaks: Pick<Look, 'cloak' | 'cut'>[] = [
  { cloak: '#4f7f9a', cut: 'plain' },
  { cloak: '#e0785a', cut: 'clouds' },
  { cloak: '#8a7ac0', cut: 'swan' },
  { cloak: '#3f8a8a', cut: 'waves' },
]
const packed = (list: [PackName, string][]) => list.map(([pack, back]) => ({ pack, back }))
export const sheaths = packed([
  ['bamboo', '#8fae62'],
  ['crossed', '#4a3a3a'],
  ['box', '#d9a04a'],
  ['halo', '#8fb4d9'],
])
export const ornaments = packed([
  ['mirror', '#b9c8ce'],
  ['kite', '#d9685c'],
  ['wings', '#7fc4d9'],
  ['scroll', '#a5432f'],
  ['lanterns', '#e2553f'],
  ['fans', '#5f9bb8'],
])
