import { color } from '../palette'
import { brush, cos, down, each, move, oval, rim, sin, turned, wash } from '../picture'
import {
  arc,
  FLAT,
  gold,
  type Holds,
  held,
  ink,
  jade,
  line,
  outlined,
  paper,
  ring,
  silk,
  stroke,
  type Tint,
  trace,
  type Way,
  wave,
} from './ink'
import { type Effect, endless, faded, once, rush, span, swarm } from './motion'
import { bang, gilding, glint, leaf, splash } from './sparks'

// The bow: jade, feathers and autumn

/** An arrow along x, with its point at the origin. */
const arrow = (size = 1) =>
  move(
    0,
    0,
    brush('M-46 0H-6', '#4a2f22', 4.4) +
      brush('M-46 0H-6', color.wood, 2) +
      wash('M0 0-13-5.5-9.5 0-13 5.5z', '#eef4f4', outlined('#33474f', 2.4)) +
      wash('M-52-6h13l5 6-5 6h-13l5-6z', '#fffaf0', outlined('#5a3434', 2.4)) +
      brush('M-48-3h8M-48 3h8', color.vermilion, 1.8),
    size,
  )
/** A flying arrow with its trail. `tip` is the place of the point. */
const flight = (tip: number, long: number, size = 1) =>
  stroke(line(tip - long, 0, tip - 16 * size, 0), Math.min(15, long / 5) * size, jade, { dry: 0.6, press: 2 }) +
  move(tip, 0, arrow(size))
const hoop = (part: number) =>
  part > 0 && part < 1
    ? move(
        0,
        0,
        stroke(arc(8 + 24 * rush(part), 100, 456), 8 * (1 - part), jade, { dry: 0.3 + part, press: 1 }),
        0.5,
        1,
      )
    : ''

/** In time with the figure, which draws the bow and then shoots. */
const shoot = (bow: Holds) =>
  once([8, 8, 2, 2, 2, 2, 3, 4], (time, view) => {
    const go = span(time, 0.5, 0.9)
    const string = trace(arc(24 + 10 * go, -70, 70, 1, 8), 7 * (1 - go), '#fffdf2', { press: 1 })
    const drawing = go
      ? (go < 0.9 ? flight(50 + 170 * go, 40 + 50 * go) : '') + string
      : glint(46, 0, 4 + 26 * time, jade)
    return held(bow, view, drawing)
  })
/** An arrow that sticks in the target and trembles. */
const arrowHit = once([2, 2, 3, 3, 3, 4, 5], (time) => {
  const age = span(time, 0.08, 1)
  return (
    hoop(age) +
    faded(3 - 3 * age, move(8, 0, turned(5 * sin(age * 1400) * (1 - age), arrow(0.9)))) +
    bang(4, 0, 24 * (1 - age * 2.2), jade) +
    splash(6, 0, 50, age, jade[1], 180, 130)
  )
})

/** 穿杨: two arrows, then one that goes through the willow. */
const quill = once([2, 2, 2, 2, 2, 2, 3], (time) => (time < 0.8 ? flight(40 + 420 * time, 90) : ''))
const willowShot = once([4, 2, 2, 2, 3, 4, 4, 5, 6], (time) => {
  const go = span(time, 0.12, 0.42)
  const age = span(time, 0.36, 1)
  const tip = 46 + 296 * go
  const leaves = swarm('willow', 11, 0, (far, angle, chance) => {
    const part = span(time, 0.14 + 0.26 * far, 0.8 + 0.24 * far)
    const y = (10 + 30 * rush(part)) * sin(angle) + 8 * part
    return part
      ? leaf(30 + 284 * far + 14 * part, y, 0.7 + 0.5 * chance - 1.2 * span(part, 0.7, 1), angle + 300 * part)
      : ''
  })
  const trail = stroke(line(10, 0, tip - 20, 0), 24 * (1 - age), jade, { dry: 0.3 + age, press: 2.6, from: 0.6 * age })
  return (
    (go ? trail : '') +
    leaves +
    (age < 0.5 ? move(tip, 0, arrow(1.3)) : '') +
    (age ? move(346, 0, hoop(age) + bang(0, 0, 34 * (1 - age * 2), jade)) : glint(tip, 0, 18 * (1 - go), jade))
  )
})

/** 孔雀开屏: seven plumes open towards the target, and arrows fly from between them. */
const peacock = once([4, 3, 3, 3, 3, 6, 6, 4, 4, 5, 5], (time) => {
  const open = rush(span(time, 0, 0.36))
  const age = span(time, 0.6, 1)
  const eye =
    oval(0, 0, 13, 9, '#d9b04a', rim('#2a5347', 2)) + oval(2, 0, 8.4, 6, '#3f8f9f') + oval(3.6, 0, 4.6, 3.6, '#263a66')
  return each([-3, 3, -2, 2, -1, 1, 0], (i) => {
    const reach = (70 + 34 * open - 4 * i * i) * (0.5 + 0.5 * open)
    const plume = stroke(line(8, 0, reach + 6, 0), 24 * (1 - age * 0.6), jade, {
      dry: 0.35 + age,
      press: 2,
      from: 0.5 * age,
    })
    return turned(i * 21 * open, plume + (age < 0.8 ? move(reach - 8, 0, eye, 1 - age) : ''))
  })
})
const darted = once([2, 2, 2, 2, 2, 3, 4], (time) =>
  time < 0.75 ? flight(40 + 300 * time, 60 + 60 * time) : splash(260, 0, 40, span(time, 0.5, 1), jade[1], 0, 90),
)

/** 落雁秋声: autumn goes round, and arrows come down like geese. */
const autumn = endless(10, 5, (time) => {
  const leaves = swarm('maple', 12, 0, (far, angle, chance) => {
    const turn = angle + 360 * time
    const reach = 38 + 52 * far
    const size = 0.6 + 0.4 * chance
    const maple = wash(
      'M0 9 1 3-7 5-5 1-10-3-4-4-5-9-1-6 1-11 3-6 8-8 6-3 11-1 6 1 8 5 2 3z',
      chance < 0.5 ? '#d9582c' : '#eda03c',
      outlined('#6d2a1a', 2),
    )
    return move(reach * cos(turn), reach * FLAT * sin(turn) - 10 * chance, turned(turn * 2, maple), size, size * 0.75)
  })
  const amber: Tint = ['#7a3d1c', '#dd8f3a', '#ffe9b8']
  return (
    oval(0, 0, 104, 44, '#f1c98a30') +
    ring(102, 11, amber, 180 * time, 150) +
    ring(102, 11, amber, 180 * time + 180, 150) +
    leaves
  )
})
/** Drawn at half its height, because the client doubles it. */
const arrowRain = once([2, 2, 2, 2, 4, 5, 6, 6, 6], (time) => {
  const falling = ([x, y, late]: readonly [number, number, number]) => {
    const fall = span(time, late, late + 0.16)
    const age = span(time, late + 0.16, 1)
    const drawing = age ? move(4, 0, arrow(0.8)) : move(-150 * (1 - fall), 0, flight(0, 90, 0.8))
    return fall ? move(x, y, wave(22, 5, age, paper) + faded(3.4 - 3.4 * age, turned(84, drawing))) : ''
  }
  // biome-ignore format: a table
  const arrows = [[-26, -4, 0], [24, -6, 0.06], [0, 6, 0.1], [-12, -9, 0.16], [36, 5, 0.2]] as const
  return move(0, 0, each(arrows, falling), 1, 0.5)
})

/** A phoenix, seen from the front; its wings are raised (1) or lowered (-1). */
export const firebird = (wings: number, wave: number, dry = 0.25) => {
  const feather = (angle: number, long: number, wide: number, tint: Tint) =>
    stroke(line(6, 0, 6 + long * cos(angle), long * sin(angle), -6), wide, tint, { dry, press: 1.7 })
  const wing =
    each([42, 48, 54, 60, 66, 65, 64], (long, i) => feather(42 - i * 17 - 26 * wings, long, 15, silk)) +
    each([25, 28, 31, 34, 37], (long, i) => feather(34 - i * 20 - 26 * wings, long, 11, gold))
  const tail = each([-2, 2, -1, 1, 0], (i) => {
    const way: Way = (along) => ({
      x: (i * 13 + 7 * sin(360 * (along * 0.9 - wave) + i * 40)) * along,
      y: 10 + (62 - 5 * i * i) * along,
    })
    const { x, y } = way(1)
    const eye = oval(x, y, 5, 6.5, gold[1], rim(silk[0], 1.6)) + oval(x, y, 2.2, 3, silk[1])
    return stroke(way, 9, i % 2 ? gold : silk, { dry, press: 1.4 }) + eye
  })
  const crest = each([-75, -48, -20], (angle) =>
    move(2, -31, turned(angle, wash('M0 1Q-4-8 0-17 4-8 0 1z', gold[1], outlined(silk[0], 1.6)))),
  )
  const body = 'M0 20Q-11 12-9-3-7-13-3-19-6-27-1-32 4-35 9-31L17-27 9-25Q7-21 5-17 10-8 9 1 9 12 0 20z'
  return (
    tail +
    wing +
    move(0, 0, wing, -1, 1) +
    crest +
    wash(body, down('#fff3cf', '#f6c95e', '#e0672f'), outlined(silk[0], 2)) +
    brush('M-5 0q5 4 10 0M-5 7q5 4 10 0M-4-7q4 3 8 0', silk[1], 1.5) +
    brush('M4.5-28h.1', ink[0], 3)
  )
}
/** 凤舞九天. Drawn smaller than it is shown. */
const phoenix = once([4, 3, 3, 4, 6, 6, 6, 5, 5, 4], (time) => {
  const born = rush(span(time, 0.06, 0.3))
  const gone = span(time, 0.68, 1)
  const bird = firebird(0.9 * sin(time * 900), time * 3, 0.25 + gone)
  return (
    wave(54, 7, span(time, 0, 0.5), gold) +
    bang(0, -20 - 40 * born, 34 * (1 - born), gold) +
    (born ? faded(1.5 - 1.5 * gone, move(0, -20 - 72 * born - 20 * gone, bird, 0.35 + 0.65 * born)) : '') +
    gilding(time * 1.4, 9, 62, 60)
  )
})

export const arrows: Record<string, Effect> = {
  shootAhead: shoot({ front: [0, -42, 14], back: [0, -66, -2] }),
  shootUp: shoot({ front: [4, -62, -36], back: [8, -74, -42] }),
  shootLow: shoot({ front: [0, -50, 26], back: [0, -66, 8] }),
  arrowHit,
  quill,
  willowShot,
  peacock,
  arrow: darted,
  autumn,
  arrowRain,
  phoenix,
}
