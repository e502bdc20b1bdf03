import { color, darker, lighter } from '../palette'
import { type Ball, brush, cos, dot, down, each, move, oval, rect, rim, sin, turned, wash } from '../picture'
import { gold, jade, outlined } from './ink'
import { type Effect, endless, faded, swarm, swell } from './motion'
import { cloud, glint, glow } from './sparks'

// Dice, scrolls and arrows on the board of the secret realm

/** To the right, away from us, and up. */
type Axis = readonly [x: number, y: number, z: number]
const bone = '#f1e2c4'
// biome-ignore format: faces of a die
const pips: Readonly<Record<number, readonly (readonly [x: number, y: number])[]>> = {
  1: [[0, 0]],
  2: [[-22, -22], [22, 22]],
  3: [[-25, -25], [0, 0], [25, 25]],
  4: [[-22, -22], [22, -22], [-22, 22], [22, 22]],
  5: [[-25, -25], [25, -25], [0, 0], [-25, 25], [25, 25]],
  6: [[-21, -27], [21, -27], [-21, 0], [21, 0], [-21, 27], [21, 27]],
}
const pip = (value: number, x: number, y: number) => {
  const radius = value === 1 ? 18 : 10
  return dot(x, y, radius, value === 1 || value === 4 ? color.vermilion : '#46302b', rim('#00000030', 2))
}

/**
 * The angle from which the board is seen, in degrees above the ground. It makes squares half as high as they are wide.
 */
const LOOK = 30
/** A die with sides of 100 points, rotated by these angles in degrees. `top` is the number on its upper side. */
export function die(top: number, turn: number, tilt = 0, roll = 0) {
  const placed = ([x, y, z]: Axis): Axis => {
    const x1 = x * cos(roll) - z * sin(roll)
    const z1 = x * sin(roll) + z * cos(roll)
    const y1 = y * cos(tilt) - z1 * sin(tilt)
    const z2 = y * sin(tilt) + z1 * cos(tilt)
    return [x1 * cos(turn) - y1 * sin(turn), x1 * sin(turn) + y1 * cos(turn), z2]
  }
  const [front = 0, right = 0] = [1, 2, 3].filter((value) => value !== top && value !== 7 - top)
  // Each with its direction, and with what is right and below on it
  const sides: readonly (readonly [value: number, out: Axis, right: Axis, below: Axis])[] = [
    [top, [0, 0, 1], [1, 0, 0], [0, -1, 0]],
    [7 - top, [0, 0, -1], [1, 0, 0], [0, 1, 0]],
    [front, [0, -1, 0], [1, 0, 0], [0, 0, -1]],
    [7 - front, [0, 1, 0], [-1, 0, 0], [0, 0, -1]],
    [right, [1, 0, 0], [0, 1, 0], [0, 0, -1]],
    [7 - right, [-1, 0, 0], [0, -1, 0], [0, 0, -1]],
  ]
  const seen = sides.flatMap(([value, ...axes]) => {
    const [out, right, below] = axes.map(placed) as [Axis, Axis, Axis]
    if (out[2] * sin(LOOK) - out[1] * cos(LOOK) < 0.03) return []
    const flat = ([x, y, z]: Axis, size = 1) => [x * size, -(y * sin(LOOK) + z * cos(LOOK)) * size]
    const place = [...flat(right), ...flat(below), ...flat(out, 48)].map((part) => part.toFixed(3))
    const light = 0.75 * out[2] - 0.4 * out[0] - 0.3 * out[1]
    const paint = light > 0 ? lighter(bone, Math.min(0.75, light)) : darker(bone, Math.min(0.3, -0.6 * light))
    return { value, paint, draw: (drawing: string) => `<g transform="matrix(${place.join(' ')})">${drawing}</g>` }
  })
  return (
    each(seen, ({ draw }) => draw(rect(-48, -48, 96, 96, 14, darker(bone, 0.25), rim('#5a3d2c', 7)))) +
    each(seen, ({ value, paint, draw }) =>
      draw(rect(-48, -48, 96, 96, 16, paint) + each(pips[value] ?? [], ([x, y]) => pip(value, x, y))),
    )
  )
}
/** Jumps twice per loop. */
const dice = endless(16, 3, (time) => {
  const high = 46 * Math.abs(sin(360 * time))
  const shade = 34 - high * 0.3
  return (
    oval(0, 34, shade, shade * 0.42, '#1d141148') +
    move(0, -high, die(5, 40 + 360 * time, 360 * time, 360 * time), 0.62)
  )
})

/** A rolled scroll that floats over its square. */
const scroll = endless(10, 6, (time) => {
  const knob = (x: number) => rect(x - 3, -5, 6, 10, 2, color.goldDeep, outlined('#4a2f22', 2))
  const roll =
    knob(-27) +
    knob(27) +
    rect(-24, -10, 48, 20, 6, down('#fffaf0', '#f3e0b4', '#cfa874'), outlined('#5a3d2c', 2.4)) +
    rect(-7, -11, 14, 22, 1, down('#e0604a', color.vermilion, '#8f2a24')) +
    dot(0, 0, 4.6, color.goldLight, rim(color.goldDeep, 1.4))
  return (
    oval(0, 15, 24 - 3 * swell(time), 8, '#1d141140') +
    glow(0, -10, 34, '#ffe08a') +
    move(0, -10 - 6 * swell(time), turned(-16, roll)) +
    swarm('board scroll', 4, time, (life, _, chance, i) =>
      glint((i % 2 ? 1 : -1) * (14 + 18 * chance), 4 - 36 * life, 6 * swell(life), gold),
    )
  )
})

/** Two arrows that lie on the square and run along the path, up or down to the right. */
const ahead = (slope: 1 | -1) =>
  endless(9, 4, (time) =>
    each([0, 1], (i) => {
      const light = swell((time + 1 - i * 0.25) % 1)
      const paint = wash('M-11-12 1-12 14 0 1 12-11 12 1 0z', down(jade[2], jade[1]), outlined(jade[0], 3.4))
      const lying = `<g transform="matrix(.9 ${0.45 * slope} ${-0.5 * slope} .62 0 0)">${paint}</g>`
      return faded(0.5 + 0.5 * light, move(i * 22 - 11, (i * 11 - 5.5) * slope - 4 - 4 * light, lying))
    }),
  )

/** The cloud that carries players to the end. */
const cloudRide = endless(10, 6, (time) => {
  const lift = 5 * swell(time)
  const balls: Ball[] = [
    [-22, 2, 10],
    [-8, -5, 15],
    [10, -4, 14],
    [24, 3, 9],
    [0, 5, 12],
  ]
  return (
    oval(0, 16, 30 - lift * 0.6, 9, '#1d141138') +
    glow(0, -8, 42, '#ffe08a') +
    move(0, -8 - lift, cloud(balls, ['#a8742c', '#fff3cf', '#e9b04a'])) +
    brush(`M-40 ${6 - lift}h-12m8 8h-10`, '#fff5d6', 3, 0.8) +
    swarm('board cloud', 5, time, (life, _, chance) => glint(60 * chance - 30, 4 - 40 * life, 7 * swell(life), gold))
  )
})

export const board: Record<string, Effect> = {
  dice,
  boardScroll: scroll,
  boardUp: ahead(-1),
  boardDown: ahead(1),
  boardCloud: cloudRide,
}
