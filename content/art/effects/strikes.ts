import { camera } from '../figures/pose'
import { type Ball, cos, each, move, oval, sin, times, turned } from '../picture'
import { arc, FLAT, held, ink, line, paper, silk, steel, storm, stroke, trace, type Way, wave } from './ink'
import { type Effect, endless, faded, once, rush, span, swarm, swell } from './motion'
import { blossom, bolt, cloud, glint, smoke, splash } from './sparks'

// The spear: steel, ink and red silk. The three strokes of the normal attack keep step with the figure.

const thrust = once([8, 2, 2, 2, 3, 3, 4], (time, view) => {
  const go = rush(span(time, 0.3, 0.55))
  const age = span(time, 0.38, 1)
  const tip = 70 + 70 * go
  const dry = 0.4 + age
  const drawing = !go
    ? glint(36, 0, 10, steel)
    : trace(line(24, 14, tip - 16, 8), 6, ink[0], { dry }) +
      trace(line(34, -14, tip - 26, -8), 5, silk[1], { dry }) +
      stroke(line(10, 0, tip, 0), 26 - 12 * age, steel, { dry: dry - 0.2, press: 2.2, from: 0.5 * age, sharp: 0.9 }) +
      glint(tip - 2, 0, 24 * (1 - age), steel) +
      splash(tip - 10, 0, 44, age, ink[0], 0, 70)
  return held({ front: [0, -36, 22], back: [0, -52, 8] }, view, drawing)
})
const slash = once([8, 2, 2, 3, 3, 3, 4], (time) => {
  const go = rush(span(time, 0.25, 0.52))
  const age = span(time, 0.4, 1)
  if (!go) return glint(-20, -6, 9, steel)
  const run = { to: 0.35 + 0.65 * go, from: 0.6 * age, dry: 0.3 + 0.8 * age }
  return (
    trace(arc(52, 70, -90, 1, 0, -40), 12, silk[1], { ...run, dry: run.dry + 0.2 }) +
    stroke(arc(74, 84, -104, 1, 0, -40), 34 - 12 * age, steel, run) +
    splash(24, -106, 46, age, ink[0], -120, 90)
  )
})
const smash = once([8, 2, 2, 2, 3, 3, 4, 4], (time) => {
  const go = rush(span(time, 0.2, 0.42))
  const age = span(time, 0.4, 1)
  const hit = span(time, 0.34, 1)
  if (!go) return glint(-36, -92, 9, steel)
  return (
    move(54, 14, wave(56, 12, hit, ink) + smoke(0, -2, 34, 10, hit, paper)) +
    stroke(arc(78, -112, 54, 1, 0, -38), 36 - 14 * age, steel, {
      to: 0.2 + 0.8 * go,
      from: 0.75 * age,
      dry: 0.25 + age,
    }) +
    splash(54, 8, 56, hit, ink[0], -70, 150)
  )
})
/** Moved by the client from the attacker to the target. */
const dash = once([4, 4, 4], (time) => {
  const run = { dry: 0.4 + time, press: 2.2, sharp: 0.9 }
  return trace(line(-120, 14, 0, 8), 8, silk[1], run) + stroke(line(-110, 0, 26, 0), 34, steel, run)
})

/** 一线穿云: through the clouds, along the line to the target. */
const pierce = once([3, 2, 2, 2, 2, 3, 4, 5, 6], (time) => {
  const go = rush(span(time, 0.06, 0.42))
  const age = span(time, 0.34, 1)
  const tip = 60 + 284 * go
  const pierced = (x: number, part: number) => {
    const hoop = stroke(arc(16 + 18 * rush(part), 90, 448), 15 - 9 * part, paper, { dry: 0.2 + part, press: 1 })
    return part > 0 && part < 1 ? move(x, 0, hoop, 0.4, 1) : ''
  }
  const coil = (side: number) => {
    const way: Way = (along) => ({ x: 10 + (tip - 30) * along, y: side * 16 * sin(along * 800) })
    return trace(way, 8, silk[side > 0 ? 1 : 0], { dry: 0.2 + age, from: 0.8 * age, press: 3 })
  }
  return (
    coil(-1) +
    stroke(line(-10, 0, tip, 0), 38 - 20 * age, steel, { dry: 0.15 + age, press: 2.6, from: 0.75 * age, sharp: 0.9 }) +
    coil(1) +
    pierced(130, span(time, 0.15, 0.8)) +
    pierced(230, span(time, 0.2, 0.9)) +
    glint(tip, 0, 34 * (1 - age), steel) +
    splash(tip - 10, 0, 50, age, ink[0], 0, 80)
  )
})
/** 横扫千军: level with the belt, from one side of where the figure looks to the other. */
const sweep = once([3, 2, 2, 3, 4, 5, 6], (time, view) => {
  const go = rush(span(time, 0, 0.45))
  const age = span(time, 0.35, 1)
  const see = camera(view === 'front' ? 36 : -36)
  const round =
    (radius: number): Way =>
    (along) =>
      see([radius * cos(95 - 190 * along), radius * sin(95 - 190 * along), -8])
  const run = { to: 0.25 + 0.75 * go, from: 0.7 * age, dry: 0.25 + age }
  return trace(round(98), 16, silk[1], { ...run, dry: run.dry + 0.1 }) + stroke(round(132), 46 - 18 * age, steel, run)
})
/** 回马梨花: the spear goes round the feet, a ring of dust runs out, and pear blossoms fly. */
const whirl = once([3, 2, 2, 3, 4, 5, 6, 6], (time) => {
  const turn = 500 * rush(time)
  const age = span(time, 0.3, 1)
  const round = each([0, 120, 240], (start, i) => {
    const run = { dry: 0.3 + age, from: 0.5 * age, press: 1.6 }
    const from = start - turn
    return (
      trace(arc(80 + 16 * time, from + 20, from - 100, FLAT), 12, i ? silk[1] : ink[0], run) +
      stroke(arc(98 + 18 * time, from, from - 125, FLAT), 25 - 8 * age, steel, run)
    )
  })
  // The skill shows the effect this far beside the feet.
  return move(-20, 8, round)
})
const shock = once([3, 3, 3, 3, 4, 5], (time) =>
  move(
    0,
    28,
    wave(86, 15, time + 0.05, ink) + wave(62, 10, span(time, 0.15, 1), paper) + splash(0, 0, 90, time, ink[0]),
  ),
)
const blossoms = once([3, 3, 3, 3, 4, 4, 4, 4, 5, 5], (time) =>
  swarm('pear', 15, 0, (far, angle, chance) => {
    const way = (26 + 56 * far) * rush(Math.min(1, time * 1.2 + 0.15))
    const turn = angle + 160 * time
    const lift = 30 - 34 * swell(time) * chance
    const size = (3.4 + 4 * chance) * (1 - span(time, 0.7, 1.1))
    return blossom(way * cos(turn), lift + way * FLAT * sin(turn), size, turn * 2)
  }),
)

// 奔雷破阵: a storm over the whole window

const flash = once([2, 2, 2, 3, 3, 4], (time) => {
  const ray = (i: number) =>
    stroke(line(14 + 40 * time, 0, 40 + (i % 3) * 14 + 34 * rush(time), 0), 9 * (1 - time), storm, {
      dry: 0.2 + time,
      press: 1,
    })
  return (
    wave(84, 8, time + 0.1, storm) + times(10, (i) => turned(i * 36 + 12, ray(i))) + glint(0, 0, 44 * (1 - time), storm)
  )
})
const lightning = once([3, 2, 2, 3, 3, 4, 5], (time) => {
  const hit = span(time, 0.1, 1)
  const scorch = oval(0, 0, Math.round(10 + 24 * rush(hit)), Math.round(4 + 10 * rush(hit)), `${ink[0]}80`)
  return hit
    ? scorch +
        wave(52, 9, hit, storm) +
        bolt(`${Math.round(time * 4)}`, 176, 12 * (1 - hit)) +
        splash(0, -4, 56, hit, storm[1], -90, 160)
    : bolt('0', 176, 2)
})
const stormCloud = endless(8, 8, (time) => {
  const balls = [18, 26, 32, 37, 33, 27, 17].map(
    (radius, i): Ball => [
      (i - 3) * 35 + 4 * sin(360 * time + i * 70),
      (i % 2) * 14 - 6 + 3 * cos(360 * time + i * 110),
      radius,
    ],
  )
  return cloud(balls, ['#1d1a26', '#4a4558', '#8b84a6'])
})
const mist = endless(8, 8, (time) =>
  swarm('mist', 6, time, (life, _, chance) => {
    const y = 46 * chance - 23
    return faded(
      0.6 * swell(life),
      trace(line(-70 + 60 * life, y, 10 + 60 * life, y - 4, 8), 16, '#b9b3cf', { dry: 0.7, press: 1 }),
    )
  }),
)

export const strikes: Record<string, Effect> = {
  thrust,
  slash,
  smash,
  dash,
  pierce,
  sweep,
  whirl,
  shock,
  blossoms,
  flash,
  lightning,
  stormCloud,
  mist,
}
