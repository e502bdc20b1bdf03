import { brush, d, down, move, times, turned } from '../../picture'
import { ball, crease, type DrawnGoods, gold, leather, part, type Stuff, silk, spark } from './kit'

/** What the equipment of two stages is made of. */
export interface Tier {
  rank: 0 | 1 | 2 | 3
  /** Soft, hard, and along the edges. */
  cloth: Stuff
  plate: Stuff
  trim: Stuff
  /** What a plate or a cloth is worked with, from one place to another. */
  row: (y: number, from: number, to: number) => string
  /** On buckles and brows, around (0, 0), 7 points each way. */
  badge: string
  /** Grows out of an edge: upwards from (0, 0), some 20 points high. */
  flare: string
}

export const bamboo = silk('#6f9f4f')
export const rawIron: Stuff = { base: '#57504e', fill: down('#cfc8c2', '#8d8580', '#5b5452') }
export const coldIron: Stuff = { base: '#4f7699', fill: down('#f6fdff', '#b9dcf0', '#6c9dc4') }
export const cloud: Stuff = { base: '#7f9cc0', fill: down('#ffffff', '#eef6fc', '#bcd4ea') }
export const thunder: Stuff = { base: '#42355a', fill: down('#a596c4', '#665585', '#3b2f54') }
export const flame: Stuff = { base: '#b3361a', fill: down('#fff0a0', '#ffad3d', '#e2461f') }
export const dragonHide: Stuff = { base: '#1c6a62', fill: down('#c3f5d8', '#45b596', '#1b6b62') }

/** Equal strokes from one place to another, each about a `step` long. */
const row = (y: number, from: number, to: number, step: number, stroke: (long: number) => string) => {
  const count = Math.max(1, Math.round((to - from) / step))
  return d`M${from} ${y}${times(count, () => stroke((to - from) / count))}`
}
const bolt = 'M2-7L-5 1H-1L-3 7L5-2H1L3-7z'
const star = 'M0-8L2-2.6L7.6-2.5L3.2 1L4.7 6.5L0 3.3L-4.7 6.5L-3.2 1L-7.6-2.5L-2-2.6z'

export const tiers: Tier[] = [
  {
    rank: 0,
    cloth: leather,
    plate: rawIron,
    trim: bamboo,
    row: (y, from, to) =>
      brush(
        row(y, from, to, 7, (long) => d`m${long / 2} 0h.1m${long / 2} 0`),
        '#e9dfd2',
        2.6,
      ),
    badge: ball(0, 0, 6, bamboo, 1.8) + ball(0, 0, 3.2, { ...bamboo, fill: '#e6f2bd' }, 1.3),
    flare: part('M0 1Q-9-4-11-14Q-1-11 0 1zM0 1Q-3-9 4-17Q8-7 0 1z', bamboo, 1.8),
  },
  {
    rank: 1,
    cloth: silk('#4a7fb8'),
    plate: coldIron,
    trim: cloud,
    row: (y, from, to) =>
      brush(
        row(y, from, to, 9, (long) => d`q${long * 0.1} -4 ${long * 0.5} -3t${long * 0.5} 3`),
        '#ffffff',
        2,
        0.9,
      ),
    badge:
      ball(0, 0, 6.4, cloud, 1.8) +
      brush('M-3.6 2Q-5-3.8 .3-4Q5-3.6 4 1Q2.8 4 0 3Q-2 1.6-.6-.2Q.6-1 1.4 .2', '#4a7fb8', 1.7),
    flare:
      part('M-7 1Q-13-1-11-7Q-9-11-5-9Q-5-15 1-15Q5-15 6-18Q7-20 11-20Q9-17 10-12Q11-4 7 1z', cloud, 1.8) +
      brush('M4-2Q-1-5 1-9Q5-11 6-7', '#7f9cc0', 1.5),
  },
  {
    rank: 2,
    cloth: silk('#5d3a78'),
    plate: thunder,
    trim: flame,
    row: (y, from, to) =>
      brush(
        row(y, from, to, 7, (long) => d`l${long / 2} -4l${long / 2} 4`),
        '#ffd257',
        1.9,
      ),
    badge:
      ball(0, 0, 7, { base: '#8a2a1c', fill: '#c8361f' }, 1.8) + part(bolt, { base: '#b3361a', fill: '#ffe37a' }, 1),
    flare:
      part('M-7 1Q-13-6-8-14Q-6-10-3-10Q-4-17 3-21Q2-14 6-12Q9-12 9-16Q13-6 7 1z', flame, 1.8) +
      brush('M-1-1Q-4-5 1-10', '#fff6c8', 2, 0.9),
  },
  {
    rank: 3,
    cloth: silk('#23508a'),
    plate: dragonHide,
    trim: gold,
    row: (y, from, to) =>
      brush(
        row(y, from, to, 7, (long) => d`q${long / 2} 7 ${long} 0`),
        '#0f4a46',
        1.5,
        0.8,
      ) +
      brush(
        row(y - 1.5, from, to, 7, (long) => d`q${long / 2} 7 ${long} 0`),
        '#d7ffe6',
        1,
        0.55,
      ),
    badge: ball(0, 0, 8, { base: '#23508a', fill: '#2f67ad' }, 1.8) + part(star, gold, 0.8) + spark(-1, -1, 3.5),
    flare:
      part('M-6 1L-13-11Q-8-10-5-7Q-6-15-1-22Q1-15 3-9Q7-14 13-15Q8-8 6 1z', gold, 1.8) +
      crease('M-3-1L-6-6M0-2V-13M3-1L7-9', gold, 1.2),
  },
]

export const at = (x: number, y: number, drawing: string, turn = 0, size = 1) => move(x, y, turned(turn, drawing), size)

/** The twelve pictures of a slot: spear, cannon and bow by turns, tier by tier. */
export const suits = (first: number, ...careers: ((tier: Tier) => string)[]): DrawnGoods =>
  Object.fromEntries(
    tiers.flatMap((tier) => careers.map((draw, career) => [first + 3 * tier.rank + career, () => draw(tier)])),
  )
