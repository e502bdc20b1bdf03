import { creatures } from '../../creatures/creatures'
import { outlined, riding, stroke, type Tint, type Way } from '../../effects/ink'
import { cloud, flames } from '../../effects/sparks'
import type { Action } from '../../figures/pose'
import { color, darker } from '../../palette'
import {
  around,
  type Ball,
  brush,
  dot,
  down,
  each,
  move,
  rimmed,
  rod,
  shape,
  times,
  turned,
  twice,
  wash,
} from '../../picture'

// Apparitions while a master attacks

export const light: Tint = ['#b9822c', '#ffe08a', '#fffdf0']

const inThrees = (list: number[]) =>
  Array.from({ length: list.length / 3 }, (_, i) => list.slice(3 * i, 3 * i + 3) as Ball)
/** Clouds and tongues of fire, each by its x, its y and its size. */
export const puffs = (tint: Tint, ...list: number[]) => cloud(inThrees(list), tint)
export const blazes = (time: number, ...list: number[]) => flames(time, inThrees(list))

/** The outline has the same width at every size. */
export const sun = (x: number, y: number, size: number) =>
  move(
    x,
    y,
    times(8, (i) => turned(i * 45, shape('M-5-12L0-20L5-12z', '#f9a13a', '#c9502a', 1.6 / size))) +
      dot(0, 0, 12, around('#fffbe0', '#ffd65a', '#f08a2c'), rimmed('#c9502a', 2.2 / size)),
    size,
  )

/** A dragon's head that looks along x. Its neck is at (0, 0). */
export const dragonHead = ([deep, full, pale]: Tint) => {
  const piece = (path: string, paint: string, width = 4.4) => wash(path, paint, outlined(deep, width))
  const mane = 'M-6-14Q-22-24-38-18-28-13-28-7-42-7-50 2-36 3-30 8-40 15-40 27-24 17-6 15z'
  const antler = 'M-1-15Q-3-29-20-40-15-30-16-26-26-30-35-27-24-17-11-11z'
  const jaw = 'M-14 5Q-4-2 12 3 26 8 35 4 36 13 26 15 10 19-4 17-12 16-14 5z'
  const skull = 'M-14 9Q-16-16 2-19 12-20 18-13 25-14 29-19 37-21 42-13 46-5 39 0 28 4 15 1 10 7 2 8-6 12-14 9z'
  const cheek = 'M-8 1Q-8-12 3-14 12-14 16-9 26-9 31-14 36-15 38-11 28-8 22-5 10-7 4-5-2-4-8 1z'
  return (
    piece(mane, color.vermilion) +
    piece(antler, '#ffe9a8') +
    piece('M12 14Q10 25-2 31 2 22-2 14z', color.vermilion) +
    piece(jaw, darker(full, 0.16)) +
    piece(skull, full) +
    wash(cheek, pale, 'opacity=".75"') +
    piece('M36 1 33 8 29 2zM25 3 22 8 18 2zM31 6 28 2 25 8z', '#fffbe8', 1) +
    piece('M1-9 15-6Q12 1 4-1z', '#fff6c8', 2.4) +
    dot(9.4, -4.8, 2.2, color.ink) +
    piece('M-7-10Q4-20 19-8 8-11-1-7z', color.vermilion, 2.8) +
    dot(38, -11, 1.6, deep) +
    brush('M37-15Q52-18 50-33M38 0Q52 6 58-6', deep, 2.4)
  )
}
type Place = readonly [x: number, y: number]
/** A curve from one place to another, with two control points. */
export const curve = (from: Place, leave: Place, arrive: Place, to: Place): Way => {
  const at = (t: number, i: 0 | 1) =>
    (1 - t) ** 3 * from[i] + 3 * t * (1 - t) ** 2 * leave[i] + 3 * t * t * (1 - t) * arrive[i] + t ** 3 * to[i]
  return (along) => ({ x: at(along, 0), y: at(along, 1) })
}
/** A dragon along a path, with its head at the end. */
export const dragon = (way: Way, tint: Tint) =>
  each([0.2, 0.32, 0.44, 0.56, 0.68, 0.8], (at) =>
    riding(way, at, wash('M-7-9-14-22 8-11z', color.vermilion, outlined(tint[0])), 0.8),
  ) +
  stroke(way, 21, tint, { dry: 0.25, press: 1.6, sharp: 0.2 }) +
  riding(way, 0.97, dragonHead(tint), 0.8)

/** A creature that stands on the ground at (x, y). */
export const beast = (creature: string, x: number, y: number, size: number, action: Action = 'walk', index = 1) => {
  const drawn = creatures[creature]?.('front', action, index)
  return drawn ? move(x - (drawn.width / 2) * size, y - (drawn.height / 2) * size, drawn.body, size) : ''
}

const bronze = '#f2c658'
const bronzeEdge = '#9a6420'
/** A thunderbolt of bronze, as temple guards hold it. */
export const pestle =
  rod('M-26 0H26', bronze, 4) +
  twice(
    shape('M18-3Q22-11 34-10L31-5L46 0L31 5L34 10Q22 11 18 3z', bronze, bronzeEdge, 2) +
      brush('M24-4L30-6M24 0H38', '#fffbe0', 1.6) +
      dot(15, 0, 4.6, color.jade, rimmed(bronzeEdge, 1.6)),
  )
export const shuttle = shape('M-15 0Q0-8 15 0Q0 8-15 0z', bronze, bronzeEdge, 2) + brush('M-5 0H5', bronzeEdge, 1.8)

const fingers =
  'M-14 20Q-18 4-16-4Q-24-10-26-16Q-22-20-16-14L-12-10V-30Q-8-35-4-30V-36Q0-41 4-36V-34Q8-38 12-32V-26Q16-29 19-24Q20 4 14 20Q0 26-14 20z'
/** A palm of golden light that faces its target. */
export const palm =
  shape(fingers, down('#fffbe0', '#ffdc7a', '#f0a93c'), '#a8641c', 2.4) +
  brush('M-4-30V-12M4-36V-12M12-32V-10M-8 0Q4-6 14 0M-8 8Q0 4 6 14', '#b9782c', 1.8)
