import type { Movement, View } from '../figures/pose'
import { color, darker, lighter } from '../palette'
import {
  type Ball,
  bearing,
  brush,
  d,
  down,
  each,
  flesh,
  lit,
  move,
  oval,
  rimmed,
  type Spot,
  shape,
  sin,
  turned,
  wash,
} from '../picture'
import { alive, type Creature, type Draw } from './living'
import { type Coat, type Head, head } from './muzzles'

const { ink, vermilion } = color

interface Serpent extends Coat {
  /** The kind of head. A snake's by default. */
  head?: Head
  /** On its back, pointing up from (0, 0). */
  spine?: string
  hood?: boolean
}

/** Returns places along a curve with two control points. */
export const bent = (count: number, [a, b, c, e]: [Spot, Spot, Spot, Spot]) =>
  Array.from({ length: count }, (_, i) => {
    const t = i / (count - 1)
    const u = 1 - i / (count - 1)
    const mixed = (key: 'x' | 'y') =>
      u ** 3 * a[key] + 3 * u * u * t * b[key] + 3 * u * t * t * c[key] + t ** 3 * e[key]
    return { x: mixed('x'), y: mixed('y') }
  })

export const viper = (serpent: Serpent, asleep: boolean, front: boolean) => {
  const eye = asleep
    ? brush('M4-4q4 3 8 0', ink, 2)
    : oval(8, -4, 4.2, 4.6, '#f6d24a', rimmed(ink, 1.6)) + oval(8.8, -4, 1.4, 3.8, ink) + brush('M3-9.4L13-6', ink, 2.6)
  return (
    (serpent.hood
      ? shape(
          'M-14 6Q-30 14-24 36Q-10 44 4 30Q12 16 6 4z',
          down(lighter(serpent.coat, 0.3), serpent.coat),
          serpent.coat,
          2.2,
        ) + wash('M-15 14Q-20 24-12 32Q-2 30 1 18z', serpent.light)
      : '') +
    shape('M-15 0q0-15 15-16 16-1 26 12 3 11-9 14-18 4-30-2z', lit(serpent.coat, 0.3), serpent.coat, 2.2) +
    wash('M-9-9Q-2-14 8-10L4-6Q-4-8-8-4z', `${serpent.dark}70`) +
    (front
      ? wash('M-13 4Q6 9 25 3 24 9 17 10-4 13-14 7z', serpent.light) +
        eye +
        brush('M25 2.6Q10 8.4-6 5', ink, 1.8) +
        shape('M17 6l1.4 5 2.6-5.6z', '#fff', '#b9ae9c', 1) +
        brush('M26 5q7 1 10 6M26 5q8-2 12 1', vermilion, 1.8)
      : '')
  )
}

function serpent(traits: Serpent, movement: Movement, view: View): string {
  const front = view === 'front'
  const hit = Math.max(0, movement.blow)
  const up = 1 - movement.sunk
  const crown: Spot = {
    x: 22 + 44 * hit + 14 * movement.blow,
    y: (30 * hit - 74) * up - 9 + 1.6 * sin(movement.breath * 360),
  }
  const edge = rimmed(traits.coat, 3.8)
  const paint = down(lighter(traits.coat, 0.32), traits.coat, darker(traits.coat, 0.1))
  const spines = (spots: Spot[]) =>
    traits.spine
      ? each(spots, ({ x, y }, i) => {
          const tilt = bearing({ x, y }, spots[i + 1] ?? { x: x + 1, y })
          return i % 2 ? move(x, y, turned(tilt, move(0, -9, traits.spine ?? ''))) : ''
        })
      : ''
  const body = (spots: Spot[], thick: (part: number) => number, bare = false) => {
    const balls = spots.map(({ x, y }, i): Ball => [x, y, thick(i / (spots.length - 1))])
    const marks = balls.filter((_, i) => i % 3 === 1)
    return (
      (bare ? '' : spines(spots)) +
      flesh(paint, edge, ...balls) +
      brush(
        each(marks, ([x, y, r]) => d`M${x - r * 0.36} ${y - r * 0.5}h${r * 0.3}`),
        traits.dark,
        4.6,
      )
    )
  }
  const skull = move(
    crown.x,
    crown.y,
    traits.head
      ? head(traits.head, traits, view, movement.asleep ?? false)
      : viper(traits, movement.asleep ?? false, front),
    traits.head ? 0.74 : 1,
  )
  if (movement.stride !== undefined) {
    const ground = Array.from({ length: 12 }, (_, i) => ({
      x: i * 7.4 - 74,
      y: 8 * sin(i * 52 - (movement.stride ?? 0) * 360) * (1 - i / 15) - 6,
    }))
    const last = ground.at(-1) as Spot
    const neck = bent(7, [
      last,
      { x: last.x + 18, y: last.y - 8 },
      { x: crown.x - 28, y: crown.y + 26 },
      { x: crown.x - 4, y: crown.y + 5 },
    ])
    return (
      body([...ground, ...neck], (part) => 3 + Math.min(8, part * 22) - 2.4 * part) +
      throat(neck, traits, front) +
      skull
    )
  }
  const neck = bent(9, [
    { x: -6, y: -16 * up - 6 },
    { x: -40 + 30 * hit, y: -52 * up - 6 },
    { x: crown.x - 20, y: crown.y + 34 * up + 4 },
    { x: crown.x - 4, y: crown.y + 5 },
  ])
  const loop = (x: number, y: number, wide: number, high: number) => {
    const turn = (from: number, to: number) =>
      Array.from({ length: 11 }, (_, i) => {
        const angle = from + ((to - from) * i) / 10
        return { x: x + wide * sin(angle + 90), y: y + high * sin(angle) }
      })
    return { back: turn(180, 360), front: turn(0, 180) }
  }
  const [low, high] = [loop(-4, -9, 27, 7), loop(-3, -20 * up - 5 * movement.sunk, 18, 5)]
  const tail = bent(6, [
    { x: -30, y: -8 },
    { x: -40, y: 2 },
    { x: -48, y: -2 },
    { x: -56, y: -12 },
  ])
  return (
    body([...tail].reverse(), (part) => 2 + 6 * part) +
    body(low.back, () => 9, true) +
    body(high.back, () => 8.6) +
    body(neck, (part) => 9.6 - 2 * part) +
    (front ? throat(neck, traits, front) : skull) +
    body(high.front, () => 8.6, true) +
    body(low.front, () => 9.4, true) +
    (front ? skull : '')
  )
}
/** Broad scales on the underside. */
const throat = (neck: Spot[], serpent: Serpent, front: boolean) => {
  const path = `M${neck
    .slice(1, -1)
    .map(({ x, y }) => d`${x + 4} ${y + 1}`)
    .join('L')}`
  return front
    ? brush(path, serpent.light, 6) +
        brush(
          each(neck.slice(1, -1), ({ x, y }) => d`M${x + 2} ${y}l5 1`),
          darker(serpent.light, 0.25),
          1.2,
        )
    : ''
}

const ice = shape('M-4 2L0-13L5 2z', down('#ffffff', '#a9d8ee'), '#5f9fc4', 1.5)
const fin = (paint: string) => shape('M-6 2Q-5-8 4-12Q2-4 7 2z', lit(paint), paint, 1.6)
const serpents = {
  snake: { coat: '#6f9560', dark: '#35543c', light: '#f0e3a8' },
  frostSnake: { coat: '#8fc4dc', dark: '#4f86b0', light: '#f4fbff', spine: ice, hood: true },
  dragon: { coat: '#4f8f9a', dark: '#c6563a', light: '#f6dfa4', head: 'dragon', spine: fin('#c6563a') },
} satisfies Record<string, Serpent>
const sizes: Record<string, number> = { dragon: 1.4 }

export const snakes = Object.fromEntries(
  Object.entries(serpents).map(([name, s]): [string, Creature] => {
    const draw: Draw = (movement, view) => move(10 * movement.blow, 0, serpent(s, movement, view))
    return [name, alive(draw, sizes[name], 10)]
  }),
)
