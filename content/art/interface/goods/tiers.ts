import { color } from '../../palette'
import { brush, d, down, each, move, times, turned, wash } from '../../picture'
import { ball, crease, crystal, cutGem, type DrawnGoods, gold, leather, part, type Stuff, silk, silver } from './kit'

/** The materials and ornaments of a stage's equipment. */
export interface Tier {
  /** The stage of the equipment, from 0. */
  stage: number
  /** How richly it is cut, from 0 to 3: two stages share a cut. */
  rank: number
  /** Soft, hard, and along the edges. */
  cloth: Stuff
  plate: Stuff
  trim: Stuff
  /** Draws a row of ornaments on a plate or a cloth, from one place to another. */
  row: (y: number, from: number, to: number) => string
  /** On buckles and brows, around (0, 0), 7 points each way. */
  badge: string
  /** Grows out of an edge: upwards from (0, 0), some 20 points high. */
  flare: string
}

export const bamboo = silk('#6f9f4f')
/** Yellow enough to stand out from the green ground of plain goods. */
export const cane: Stuff = { base: '#7d8f36', fill: down('#f6f3b0', '#c3cf60', '#859c42') }
/** Stands out from the green ground even better. */
export const driedCane: Stuff = { base: '#a07a35', fill: down('#fff6cf', '#f0d283', '#c8984a') }
export const rawIron: Stuff = { base: '#57504e', fill: down('#cfc8c2', '#8d8580', '#5b5452') }
export const coldIron: Stuff = { base: '#4f7699', fill: down('#f6fdff', '#b9dcf0', '#6c9dc4') }
export const cloud: Stuff = { base: '#7f9cc0', fill: down('#ffffff', '#eef6fc', '#bcd4ea') }
export const thunder: Stuff = { base: '#42355a', fill: down('#a596c4', '#665585', '#3b2f54') }
export const flame: Stuff = { base: '#b3361a', fill: down('#fff0a0', '#ffad3d', '#e2461f') }
export const dragonHide: Stuff = { base: '#1c6a62', fill: down('#c3f5d8', '#45b596', '#1b6b62') }
export const night: Stuff = { base: '#2f4a94', fill: down('#1f3478', '#3f63bd', '#9cc0f4') }

/** Equal strokes from one place to another, each about a `step` long. */
const strokes =
  (step: number, stroke: (long: number) => string, paint: string, width: number, opacity = 1): Tier['row'] =>
  (y, from, to) => {
    const count = Math.max(1, Math.round((to - from) / step))
    return brush(d`M${from} ${y}${times(count, () => stroke((to - from) / count))}`, paint, width, opacity)
  }
const dots = (long: number) => d`m${long / 2} 0h.1m${long / 2} 0`
const bow = (deep: number) => (long: number) => d`q${long / 2} ${deep} ${long} 0`
const peaks = (high: number) => (long: number) => d`l${long / 2} ${-high}l${long / 2} ${high}`
const scales = strokes(7, bow(7), '#0f4a46', 1.5, 0.8)
const gleamingScales = strokes(7, bow(7), '#d7ffe6', 1, 0.55)

const bolt = 'M2-7L-5 1H-1L-3 7L5-2H1L3-7z'
const star = 'M0-8L2-2.6L7.6-2.5L3.2 1L4.7 6.5L0 3.3L-4.7 6.5L-3.2 1L-7.6-2.5L-2-2.6z'
const yellow: Stuff = { base: '#a8741c', fill: down('#fff7b8', '#ffd93d', '#eda51f') }

const made: Omit<Tier, 'stage' | 'rank'>[] = [
  {
    cloth: silk('#e6cf9c'),
    plate: driedCane,
    trim: silk('#3f7f3c'),
    row: strokes(7, dots, '#3f7f3c', 2.6),
    badge: ball(0, 0, 6, bamboo, 1.8) + ball(0, 0, 3.2, { ...bamboo, fill: '#e6f2bd' }, 1.3),
    flare: part('M0 1Q-9-4-11-14Q-1-11 0 1zM0 1Q-3-9 4-17Q8-7 0 1z', bamboo, 1.8),
  },
  {
    cloth: leather,
    plate: rawIron,
    trim: silk('#a04a34'),
    row: strokes(7, dots, '#e9dfd2', 2.6),
    badge: part('M-6-3.5L0-7L6-3.5V3.5L0 7L-6 3.5z', rawIron, 1.8) + brush('M0 0h.1', '#2b2422', 4),
    flare: part('M-8 1L-11-13L-3-6L1-20L5-6L12-12L8 1z', rawIron, 1.8),
  },
  {
    cloth: silk('#2f6299'),
    plate: coldIron,
    trim: silver,
    row: strokes(6, peaks(5), '#ffffff', 1.8),
    badge: cutGem('#58b4ea', 6, 6.5),
    flare: each([-34, 34, 0], (turn) => crystal(0, 1, turn ? 15 : 21, 4.4, turn ? '#6fbbe8' : '#a5dcf7', turn)),
  },
  {
    cloth: cloud,
    plate: { base: '#b08a4a', fill: down('#ffffff', '#fdf3dc', '#ecd6a4') },
    trim: gold,
    row: strokes(9, (long) => d`q${long * 0.1} -4 ${long * 0.5} -3t${long * 0.5} 3`, '#7fa6d4', 2),
    badge:
      ball(0, 0, 6.4, cloud, 1.8) +
      brush('M-3.6 2Q-5-3.8 .3-4Q5-3.6 4 1Q2.8 4 0 3Q-2 1.6-.6-.2Q.6-1 1.4 .2', '#4a7fb8', 1.7),
    flare:
      part('M-7 1Q-13-1-11-7Q-9-11-5-9Q-5-15 1-15Q5-15 6-18Q7-20 11-20Q9-17 10-12Q11-4 7 1z', cloud, 1.8) +
      brush('M4-2Q-1-5 1-9Q5-11 6-7', '#7f9cc0', 1.5),
  },
  {
    cloth: silk('#5d3a88'),
    plate: thunder,
    trim: yellow,
    row: strokes(7, peaks(4), '#ffe25a', 1.9),
    badge: ball(0, 0, 7, thunder, 1.8) + part(bolt, yellow, 1),
    flare: part('M-6 1L-13-10L-6-8L-8-20L1-10L5-24L9-9L14-13L8 1z', yellow, 1.8),
  },
  {
    cloth: silk('#a8261c'),
    plate: { base: '#8f1f18', fill: down('#ff9a6a', '#d83a26', '#8f1c18') },
    trim: flame,
    row: strokes(8, (long) => d`q${long * 0.2} -1 ${long * 0.5} -6q${long * 0.1} 5 ${long * 0.5} 6`, '#ffd257', 1.9),
    badge:
      ball(0, 0, 7, { base: '#8a2a1c', fill: '#c8361f' }, 1.8) +
      wash('M0-6Q6 0 4 3.5Q2 6 0 6T-4 3.5Q-5 1-3-1.5Q-2 0-1 0Q-2-3 0-6z', '#ffe37a'),
    flare:
      part('M-7 1Q-13-6-8-14Q-6-10-3-10Q-4-17 3-21Q2-14 6-12Q9-12 9-16Q13-6 7 1z', flame, 1.8) +
      brush('M-1-1Q-4-5 1-10', '#fff6c8', 2, 0.9),
  },
  {
    cloth: silk('#1f6f5f'),
    plate: dragonHide,
    trim: gold,
    row: (y, from, to) => scales(y, from, to) + gleamingScales(y - 1.5, from, to),
    badge:
      ball(0, 0, 7.5, gold, 1.8) +
      ball(0, 0, 4.6, { base: '#8f1c1c', fill: '#e8413a' }, 1.3) +
      brush('M0-2.5V2.5', color.ink, 1.8),
    flare:
      part('M-6 1L-13-11Q-8-10-5-7Q-6-15-1-22Q1-15 3-9Q7-14 13-15Q8-8 6 1z', gold, 1.8) +
      crease('M-3-1L-6-6M0-2V-13M3-1L7-9', gold, 1.2),
  },
  {
    cloth: silk('#2a3f96'),
    plate: { base: '#26377f', fill: down('#8fa8f0', '#3f5ac0', '#1f2f78') },
    trim: silver,
    row: strokes(9, dots, '#ffffff', 3),
    badge: ball(0, 0, 8, { base: '#23307a', fill: '#2b3f9a' }, 1.8) + part(star, gold, 0.8),
    flare: part('M-7 1L-14-9L-5-8L0-24L5-8L14-9L7 1z', silver, 1.8) + brush('M0-3V-15', '#ffffff', 1.6),
  },
]
export const tiers = made.map((tier, stage): Tier => ({ ...tier, stage, rank: stage >> 1 }))

/** Moves, turns and scales a drawing. */
export const at = (x: number, y: number, drawing: string, turn = 0, size = 1) => move(x, y, turned(turn, drawing), size)

/** The pictures of a slot: spear, cannon and bow by turns, stage by stage. */
export const suits = (first: number, ...careers: ((tier: Tier) => string)[]): DrawnGoods =>
  Object.fromEntries(
    tiers.flatMap((tier) =>
      careers.map((draw, career) => [first + 3 * tier.stage + career, () => at(0, 0, draw(tier), 0, 0.96)]),
    ),
  )
