import { darker, lighter } from '../../palette'
import { bearing, brush, cos, d, down, each, move, rim, type Spot, shape, sin, turned, wash } from '../../picture'
import {
  ball,
  bronze,
  crease,
  type DrawnGoods,
  gem,
  gleam,
  gold,
  part,
  porcelain,
  type Stuff,
  silver,
  spark,
} from './kit'

// Cut stones

/** The corners of a stone, in hundredths of its reach. */
export const outline = (...corners: [number, number][]): Spot[] => corners.map(([x, y]) => ({ x: x / 100, y: y / 100 }))
const ring = (corners: Spot[], reach: number) =>
  `M${corners.map(({ x, y }) => d`${{ x: x * reach, y: y * reach }}`).join('L')}z`
const facet = (paint: string, corners: Spot[], reach: number) => {
  const sum = corners.reduce((all, { x, y }) => ({ x: all.x + x, y: all.y + y }))
  const light = cos(bearing({ x: 0, y: 0 }, sum) + 125)
  const side = light > 0 ? lighter(paint, light * 0.6) : darker(paint, -light * 0.5)
  return wash(ring(corners, reach), side, rim(side, 0.5))
}
/** The facets between the edge of a stone and its flat top. In a star, the top is rotated. */
const facets = (paint: string, corners: Spot[], reach: number, table: number, star = false) => {
  const next = (list: Spot[], i: number) => list[(i + 1) % list.length] as Spot
  const inner = corners.map((from, i) => {
    const to = star ? next(corners, i) : from
    return { x: ((from.x + to.x) / 2) * table, y: ((from.y + to.y) / 2) * table }
  })
  const sides = each(corners, (from, i) => {
    const to = next(corners, i)
    const low = inner[i] as Spot
    const far = next(inner, i)
    if (!star) return facet(paint, [from, to, far, low], reach)
    return facet(paint, [from, to, low], reach) + facet(lighter(paint, 0.25), [to, far, low], reach)
  })
  const flat = ring(inner, reach)
  return (
    sides +
    wash(flat, down(lighter(paint, 0.5), paint, darker(paint, 0.12))) +
    brush(flat, lighter(paint, 0.75), 1.1, 0.7)
  )
}
export const cut = (paint: string, corners: Spot[], reach: number, table = 0.58, star = false) =>
  shape(ring(corners, reach), paint, paint, 4.4) + facets(paint, corners, reach, table, star)

// Gems: ten steps from the pebble to the jewel

interface Gem {
  paint: string
  /** The shape of the uncut stone, and the parts that show its color. */
  pebble: string
  window: string
  raw: Spot[]
  /** With its first few facets. */
  plain: Spot[]
  /** The corners of the cut stone, from the lower right around to the upper right. */
  corners: Spot[]
  star: boolean
  /** Grows up from (0, 0) around the finest stones. */
  petal: string
}
export const river: Stuff = { base: '#77685c', fill: down('#d3c6b4', '#a09080', '#6d5f55') }
const cloud = 'M-10 3Q-14-4-7-7Q-5-13 0-13T7-7Q14-4 10 3z'

const brilliant = ({ paint, corners, star }: Gem, reach: number) =>
  cut(paint, corners, reach, star ? 0.66 : 0.8, star) +
  (star ? '' : facets(lighter(paint, 0.12), corners, reach * 0.8, 0.64)) +
  spark(reach * 0.36, -reach * 0.5, 5 + reach * 0.13)
const mounted = (of: Gem, reach: number, metal: Stuff) =>
  part(ring(of.corners, reach + 7), metal) +
  crease(ring(of.corners, reach + 4.4), metal, 1.2) +
  gleam(ring(of.corners.slice(-4, -1), reach + 4.6).replace('z', ''), 1.8) +
  brilliant(of, reach)
const breadth = ({ corners }: Gem) => Math.max(...corners.map(({ x }) => x))
/** Around a stone, at these angles from its top. */
const wreath = (of: Gem, reach: number, angles: number[], drawing: string) =>
  each(angles, (turn) => move(sin(turn) * reach * breadth(of), -cos(turn) * reach, turned(turn, drawing)))
const quarters = [0, 90, 180, 270]
const pearl = ball(0, 0, 5, porcelain, 1.8) + gleam('M-2-1.5Q-1.5-2.5 0-2.6', 1.4)
const golden = (path: string) => part(path, gold, 1.9)
export const ruyi = golden(cloud) + crease('M-5-1Q-6-5-2-6T3-3', gold)
const plume = (eye: string) =>
  golden('M-4 0Q-11-13-8-20Q-6-25 0-28Q6-25 8-20Q11-13 4 0z') +
  ball(0, -18, 4, gem(eye), 1.5) +
  gleam('M-1.5-19.5h.1', 1.8)

const grades: ((of: Gem) => string)[] = [
  ({ paint, pebble, window }) =>
    part(pebble, river) +
    crease('M-14 14L-8 19L-9 24M14-14L17-7', river) +
    shape(window, down(lighter(paint, 0.5), paint), paint, 1.8) +
    gleam('M-18-6Q-16-14-9-18', 2.8, 0.7),
  ({ paint, pebble, raw }) => part(pebble, river) + move(2, 1, cut(paint, raw, 22)) + gleam('M-6-5L0-9', 2),
  ({ paint, raw }) =>
    cut(paint, raw, 31) + part('M5 31L8 21L17 17L22 8L29 13L27 25L16 33z', river, 1.9) + gleam('M-12-8L-5-13'),
  ({ paint, plain }) => cut(paint, plain, 32, 0.6) + gleam('M-13-12L-3-18', 2.8),
  (of) => brilliant(of, 29),
  (of) => mounted(of, 24, bronze),
  (of) => wreath(of, 28, quarters, pearl) + mounted(of, 20, silver),
  (of) => wreath(of, 21, quarters, ruyi) + mounted(of, 18, gold),
  (of) => wreath(of, 20, [...quarters, 45, 135, 225, 315], golden(of.petal)) + mounted(of, 17, gold),
  (of) =>
    move(
      0,
      3,
      wreath(of, 8, [-108, 108, -72, 72, -36, 36, 0], plume(of.paint)) +
        each([-12, 12, 0], (x) => move(x, 25 - Math.abs(x) / 4, pearl)) +
        mounted(of, 14, gold),
    ),
]
const steps = (first: number, of: Gem): DrawnGoods =>
  Object.fromEntries(grades.map((draw, i) => [first + i, () => draw(of)]))

export const lump = outline([-50, -86], [34, -100], [98, -38], [86, 52], [20, 92], [-66, 78], [-100, -6])
const ruby: Gem = {
  paint: '#dc3545',
  pebble: 'M-30 5Q-31-14-13-23Q8-31 23-18Q34-5 29 13Q21 27-2 27Q-26 26-30 5z',
  window: 'M-8-4L6-11L18-2L14 12L-1 15L-10 7z',
  raw: lump,
  plain: outline([0, -100], [87, -50], [87, 50], [0, 100], [-87, 50], [-87, -50]),
  corners: outline([100, 41], [41, 100], [-41, 100], [-100, 41], [-100, -41], [-41, -100], [41, -100], [100, -41]),
  star: true,
  petal: 'M-7 2Q-9-7 0-14Q0-8 5-7Q9-3 7 2z',
}
const emerald: Gem = {
  paint: '#1fa562',
  pebble: 'M-20 22Q-27 4-19-16Q-11-33 7-31Q22-27 23-7Q25 16 14 28Q-8 37-20 22z',
  window: 'M-6-12L6-16L13-4L10 13L0 18L-8 6z',
  raw: outline([-36, -94], [24, -104], [66, -50], [70, 50], [26, 100], [-40, 90], [-70, 30], [-68, -50]),
  plain: outline([0, -100], [64, -46], [64, 46], [0, 100], [-64, 46], [-64, -46]),
  corners: outline([76, 64], [40, 100], [-40, 100], [-76, 64], [-76, -64], [-40, -100], [40, -100], [76, -64]),
  star: false,
  petal: 'M-6 2Q-9-7 0-14Q9-7 6 2z',
}

export const gems: DrawnGoods = { ...steps(141900, ruby), ...steps(142000, emerald) }
