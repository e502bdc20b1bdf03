import { darker, lighter, mix } from '../palette'
import { brush, d, each, oval, type Spot, times, wash } from '../picture'
import type { Soil } from './soils'
import { between, type Chance, pick } from './thing'

/** Draws the cover of a cell, whose top left corner is given. */
export type Cover = (x: number, y: number, chance: Chance, soil: Soil) => string

export const anywhere = (x: number, y: number, chance: Chance): Spot => ({ x: x + chance() * 64, y: y + chance() * 64 })
const around = (chance: Chance, { x, y }: Spot, count: number) =>
  Array.from({ length: count }, () => ({ x: x + between(chance, -26, 26), y: y + between(chance, -13, 13) }))

export const stone = ({ x, y }: Spot, radius: number, paint = '') =>
  oval(x + 1, y + radius * 0.35, radius * 1.1, radius * 0.7, darker(paint, 0.35)) +
  oval(x, y, radius, radius * 0.62, lighter(paint, 0.2))
export const blades = (spot: Spot, chance: Chance, [dark, light]: Soil['tuft'], high: number) => {
  const blade = (lean: number) => d`M${spot}q${lean * 0.2} ${-high * 0.6} ${lean} ${-high * between(chance, 0.7, 1.2)}`
  return brush(blade(-6) + blade(1) + blade(7), mix(dark, light, chance()), 2)
}

const petals = [
  ['#fbf6e8', '#e8b84a'],
  ['#f6d9d4', '#d9807f'],
  ['#f3e08a', '#c98a35'],
  ['#cfc3e6', '#f6e7a8'],
] as const

/** Small things on the ground. */
export const litter = {
  grass: (x, y, chance, { tuft }) =>
    times(2 + Math.floor(chance() * 4), () => blades(anywhere(x, y, chance), chance, tuft, between(chance, 8, 15))),
  clover: (x, y, chance, { tuft: [dark, light] }) => {
    const leaves = each(around(chance, anywhere(x, y, chance), 12), (spot) => d`M${spot}h.1`)
    return brush(leaves, mix(dark, light, 0.5 + 0.5 * chance()), 5.4, 0.55)
  },
  flowers: (x, y, chance, { tuft }) => {
    const [petal, heart] = pick(chance, petals)
    const spots = around(chance, anywhere(x, y, chance), 6)
    const heads = (paint: string, width: number) =>
      brush(
        each(spots, (spot) => d`M${spot}h.1`),
        paint,
        width,
      )
    return (
      brush(
        each(spots, (spot) => d`M${spot}l-1 8m0-2l4-3`),
        tuft[0],
        1.8,
      ) +
      heads(darker(petal, 0.3), 7.6) +
      heads(petal, 6) +
      heads(heart, 2.4)
    )
  },
  leaves: (x, y, chance, { tuft: [, light] }) =>
    times(5, () =>
      wash(
        d`M${anywhere(x, y, chance)}q5-6 12-2-4 6-12 2z`,
        pick(chance, ['#c9a35a', '#d6b872', mix(light, '#c9b36a', 0.6)]),
      ),
    ),
  pebbles: (x, y, chance, { rock: [paint] }) =>
    times(3, () => stone(anywhere(x, y, chance), between(chance, 2.5, 6.5), paint)),
  cracks: (x, y, chance, { tuft: [dark] }) => {
    const side = pick(chance, [-1, 1])
    const turn = between(chance, -6, 6)
    const way = times(3, () => d`l${side * between(chance, 5, 14)} ${turn + between(chance, -5, 5)}`)
    return brush(
      d`M${anywhere(x, y, chance)}${way}m${-side * 12} ${-turn}l${side * 4} ${between(chance, -14, 14)}`,
      dark,
      1.9,
      0.55,
    )
  },
  snow: (x, y, chance) => {
    const [{ x: left, y: top }, wide] = [anywhere(x, y, chance), between(chance, 30, 80)]
    const heap = (lower: number) =>
      d`M${left} ${top + lower}q${wide * 0.15}-12 ${wide * 0.4}-9q${wide * 0.3}-8 ${wide * 0.6} 9q${-wide / 2} 7${-wide} 0z`
    return wash(heap(3), '#7f9fb84c') + wash(heap(0), '#f8fcff')
  },
  boards: (x, y, chance, { tuft: [dark, light] }) =>
    brush(
      times(3, (i) => d`M${x} ${y + i * 21.4}h64m${-64 * chance()} 0v21`),
      dark,
      1.8,
      0.45,
    ) + brush(d`M${anywhere(x, y, chance)}h${between(chance, 10, 30)}`, light, 1.6, 0.6),
} satisfies Record<string, Cover>
