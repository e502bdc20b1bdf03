import { type Ball, brush, cos, d, dot, down, each, move, oval, rim, sin, turned, wash } from '../picture'
import { firebird } from './arrows'
import {
  arc,
  FLAT,
  fire,
  frost,
  gold,
  ink,
  jade,
  line,
  outlined,
  paper,
  silk,
  soot,
  storm,
  stroke,
  type Tint,
  trace,
  type Way,
  wave,
} from './ink'
import { type Effect, faded, once, rush, span, swarm, swell } from './motion'
import { bang, bolt, cloud, flames, glint, smoke, splash } from './sparks'

// Hits, and attacks of partners, beasts and bosses

const hit = once([2, 2, 2, 3, 3, 4], (time) => {
  const age = span(time, 0.1, 1)
  const cut = (wide: number) =>
    stroke(line(-46, 0, 46, 0, 6), wide * (1 - age * 0.6), paper, {
      dry: 0.2 + age,
      from: 0.35 * age,
      to: 1 - 0.3 * age,
    })
  return (
    turned(-38, cut(15)) + turned(34, cut(10)) + bang(0, 0, 30 * (1 - age * 1.6), gold) + splash(0, 0, 56, age, ink[0])
  )
})
const claws = once([2, 2, 2, 3, 3, 4, 5], (time) => {
  const go = rush(span(time, 0, 0.4))
  const age = span(time, 0.3, 1)
  const run = { to: 0.25 + 0.75 * go, from: 0.75 * age, dry: 0.25 + age, press: 1.2, sharp: 0.9 }
  const claw = (i: number) =>
    stroke(line(-44 + 6 * i, 20 * i - 24, 44 + 6 * i, 20 * i + 28, 16), i ? 12 : 16, silk, run)
  return each([-1, 0, 1], claw) + splash(14, 6, 54, age, silk[1], 30, 150)
})
/** A wisp that goes along x to the target. */
const spirit = once([3, 2, 2, 2, 2, 3, 3, 4], (time) => {
  const x = 20 + 200 * span(time, 0, 0.6)
  const age = span(time, 0.58, 1)
  const wisp = (side: number) => {
    const way: Way = (along) => ({
      x: x - 74 + 78 * along,
      y: side * 11 * sin(along * 420 + time * 700) * (1 - along),
    })
    return stroke(way, 13, jade, { dry: 0.5, press: 1.8 })
  }
  const hoop = stroke(arc(12 + 30 * rush(age), 80, 430), 10 * (1 - age), jade, { dry: 0.3 + age, press: 1 })
  return age
    ? move(220, 0, bang(0, 0, 34 * (1 - age), jade) + hoop + splash(0, 0, 60, age, jade[1]))
    : wisp(1) +
        wisp(-1) +
        dot(x, 0, 9, jade[2], rim(jade[0], 2)) +
        brush(d`M${x - 2.5} -1h.1M${x + 3.5} -1h.1`, ink[0], 2.6)
})
/** The origin is at the height of the attacker's hips. */
const quake = once([3, 2, 2, 3, 3, 4, 5], (time) => {
  const rocks = swarm('rocks', 9, 0, (far, angle, chance) => {
    const way = (34 + 56 * far) * rush(time + 0.1)
    const lift = (36 + 36 * chance) * swell(Math.min(1, time * 1.3))
    const rock = wash('M-9-3-3-9 6-8 9 1 4 8-6 6z', '#a3927c', outlined('#3b2f28')) + brush('M-4-3 1-5', '#d8c9b0', 2)
    return move(
      way * cos(angle),
      way * FLAT * sin(angle) - lift,
      turned(angle + 300 * time, rock),
      (0.5 + 0.7 * chance) * (1 - span(time, 0.6, 1)),
    )
  })
  return move(0, 50, wave(112, 19, time + 0.04, ink) + wave(84, 12, span(time, 0.12, 1), paper) + rocks)
})
const roar = once([3, 3, 3, 3, 3, 3, 4, 4], (time) =>
  each([-0.06, 0.12, 0.3], (late) => {
    const part = span(time, late, late + 0.7)
    const call = (side: number) =>
      stroke(arc(22 + 58 * rush(part), side - 46, side + 46), 15 * (1 - part) + 2, silk, { dry: 0.3 + part, press: 1 })
    return part > 0 && part < 1 ? call(0) + call(180) : ''
  }),
)

const crystal = (size: number) =>
  wash('M-6 0-7-20 0-36 7-18 6 0Q0 3-6 0z', down('#f4fcff', '#a3d6ea', '#5f9cc8'), outlined('#2f5f86', 4 / size)) +
  brush('M-2-4-2.5-22', '#ffffff', 1.8)
// biome-ignore format: a table
const crystals = [[-40, -6, 1.1, -24], [40, -6, 1.2, 22], [-20, -12, 1.8, -10], [22, -11, 1.7, 11], [0, -2, 2.3, 1], [-30, 8, 0.9, -17], [30, 9, 0.9, 18]] as const
const ice = once([2, 2, 2, 3, 6, 6, 4, 4, 5], (time) => {
  const grow = rush(span(time, 0, 0.3))
  const age = span(time, 0.62, 1)
  const grown = each(crystals, ([x, y, high, lean], i) => {
    const size = high * rush(span(time, i * 0.02, 0.2 + i * 0.02)) * (1 - age ** 2)
    return size < 0.08 ? '' : move(x, y, turned(lean, crystal(size)), size)
  })
  return (
    oval(0, 0, Math.round(30 + 30 * grow), Math.round(13 + 12 * grow), '#dff4ffa0') +
    wave(76, 9, time + 0.05, frost) +
    grown +
    splash(0, -30, 70, age, frost[1]) +
    glint(-12, -56, 12 * swell(span(time, 0.3, 0.6)), frost) +
    glint(18, -38, 9 * swell(span(time, 0.4, 0.7)), frost)
  )
})

const sword =
  wash('M-5-12 0 0 5-12V-58H-5z', down('#ffffff', '#b9d9e6'), outlined('#2f4d5a')) +
  brush('M0-12V-54', '#7fa6b8', 1.6) +
  wash('M-13-62H13v6H-13z', gold[1], outlined(gold[0])) +
  brush('M0-64v-13', silk[0], 5) +
  brush('M0-77q-8 8-3 18', silk[1], 2.6)
/** Swords fall and stand in the ground for a moment. */
const blades = once([2, 2, 2, 3, 4, 6, 5, 5], (time) => {
  const falling = ([x, y, lean, late]: readonly [number, number, number, number]) => {
    const fall = span(time, late, late + 0.14)
    const age = span(time, late + 0.13, 1)
    const trail = trace(line(0, -160, 0, -60), 12 * (1 - age * 2), '#e9f6fbc0', { dry: 0.4 + age * 2, press: 1.4 })
    const drawing = turned(lean, trail + faded(3 - 3 * age, move(0, -130 * (1 - fall), sword)))
    return fall ? move(x, y, wave(34, 8, age, paper) + drawing + splash(0, -4, 40, age, ink[0], -90, 140)) : ''
  }
  return each(
    [
      [-34, -8, -9, 0],
      [32, -10, 8, 0.06],
      [0, 5, 1, 0.14],
    ],
    falling,
  )
})

/** Strong skills hide their target for a moment. Ink, then smoke take its place. */
const struck = (tint: Tint, dust: Tint, strike: (time: number) => string) =>
  once([3, 2, 2, 3, 3, 4, 4, 5], (time) => {
    const balls: Ball[] = [
      [0, -22, 25],
      [-18, -12, 15],
      [18, -12, 15],
      [0, -50, 19],
    ]
    const eyes = each([-7, 7], (x) => dot(x, -52, 4.6, '#ffffff') + dot(x, -52, 1.5, ink[0]))
    const body = move(3 * sin(time * 3000), 0, cloud(balls, [tint[1], ink[0], ink[0]]) + eyes)
    return (
      wave(60, 12, time + 0.04, tint) +
      (time < 0.66 ? body : '') +
      strike(time) +
      smoke(0, -26, 30, 30 * span(time, 0.3, 0.62), 0.35 + 0.3 * time, dust, 0.8)
    )
  })
// biome-ignore format: a table
const flamesAround = [[-26, -4, 66], [26, -5, 70], [0, -8, 104], [-14, 6, 58], [16, 7, 54]] as const

export const blows: Record<string, Effect> = {
  hit,
  claws,
  spirit,
  quake,
  roar,
  ice,
  blades,
  thunder: struck(
    storm,
    paper,
    (time) => bolt(`${Math.round(time * 5)}`, 148, 14 * (1 - time * 1.5)) + splash(0, -20, 64, time, storm[1]),
  ),
  inferno: struck(fire, soot, (time) =>
    flames(time * 5, flamesAround, Math.min(1, 0.4 + time * 3) * (1 - span(time, 0.4, 0.9))),
  ),
  phoenixDive: struck(gold, paper, (time) => {
    const fall = span(time, 0, 0.3)
    const bird = firebird(0.9 - 1.8 * fall, time * 2, 0.25 + 1.2 * span(time, 0.3, 0.7))
    return (
      (time < 0.7 ? move(0, -130 + 84 * fall, bird, 0.8) : '') + bang(0, -30, 44 * swell(span(time, 0.25, 0.6)), gold)
    )
  }),
}
