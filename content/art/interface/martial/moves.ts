import type { Look } from '../../figures/figure'
import { color } from '../../palette'
import { move, type Picture } from '../../picture'
import { duels } from './duels'
import { fighter, type Stance } from './stances'
import { temple } from './temple'

/** A move, with apparitions behind and in front of the fighter. They reach 59 to each side and 148 above the ground. */
export interface Move extends Stance {
  behind?: () => string
  before?: () => string
  /** Places where copies of the fighter appear. */
  shadows?: readonly number[]
}
/** By manual. */
const moves: Record<number, Move[]> = { ...temple, ...duels }
// biome-ignore format: a table
/** The masters of the manuals, on their feet. */
const masters: Record<number, Look> = {
  1: { robe: '#e8a93f', trim: '#8a4a30', sash: '#b03a2c', head: 'monk', beard: 'long', hair: '#efe9dc', skin: '#f0c69a', stern: true },
  2: { robe: '#4a5f8f', trim: '#f2c658', sash: '#e0a63c', head: 'bald', hair: '#3a2a2b', skin: '#cf9768', outfit: 'vest', broad: 1.5 },
  3: { robe: '#eef2f4', trim: '#7fa8d0', sash: '#8a5a7d', head: 'long', hair: '#33262a', skin: '#fbe0c8', outfit: 'gown' },
  4: { robe: '#ece6d6', trim: '#3f4858', sash: '#3f4858', head: 'knot', hair: '#2f2a30', stern: true },
  5: { robe: '#c43c2a', trim: color.gold, sash: '#5a2a22', head: 'wild', beard: 'short', hair: '#d9522b', skin: '#f2bd8a', iris: '#e08a1f', outfit: 'vest' },
}

// The picture fills a card below its name. The stone is under the feet
const WIDTH = 168
const HEIGHT = 304
const FOOT = 210
const SIZE = 1.42
export function blow(manual: number, number: number): Picture {
  const pose = moves[manual]?.[number - 1]
  const look = masters[manual]
  if (!pose || !look) throw new Error(`There is no drawing of move ${number} of manual ${manual}`)
  const { behind, before, shadows = [] } = pose
  const faint = shadows.map((x) => `<g opacity=".4">${fighter(look, { ...pose, x })}</g>`).join('')
  const drawing = (behind?.() ?? '') + faint + fighter(look, pose) + (before?.() ?? '')
  return { width: WIDTH, height: HEIGHT, body: move(WIDTH / 2, FOOT, drawing, SIZE) }
}
