import { random } from '../palette'
import { type Ball, brush, cos, d, dot, each, move, oval, rim, sin, turned, wash } from '../picture'
import {
  arc,
  FLAT,
  fire,
  type Holds,
  held,
  ink,
  line,
  outlined,
  paper,
  riding,
  soot,
  stroke,
  type Tint,
  trace,
  wave,
} from './ink'
import { type Effect, faded, once, rush, span, swarm, swell } from './motion'
import { bang, burst, cloud, flames, splash } from './sparks'

// The cannon: iron, fire and soot

const scorch = (size: number, part: number) =>
  faded(
    2.4 - 2.4 * part,
    oval(0, 0, size, Math.round(size * FLAT), `${ink[0]}90`) +
      trace(arc(size * 1.1, 0, 350, FLAT), 8, `${ink[0]}90`, { dry: 0.9, press: 1 }),
  )
const blast = once(
  [2, 2, 3, 3, 3, 4, 4, 5, 6],
  (time) => scorch(34, time) + wave(80, 10, time, paper) + move(0, -16, burst(40, time + 0.02, 34)),
)
/** The client turns it towards the target, so there is no ground. */
const cannonHit = once([2, 2, 3, 3, 4, 4, 5], (time) => burst(28, time + 0.02))

/** Fire and smoke from a barrel, whose mouth is at the origin. */
const shot = (part: number, size = 1) => {
  const reach = 40 + 90 * rush(part + 0.1)
  const run = { press: 2, from: part * 0.6, sharp: 0.9 }
  const puffs = [0, 1, 2, 3, 4, 5].map(
    (i): Ball => [
      60 + (i - 3) * 13 * (0.5 + part),
      (i % 2 ? -1 : 1) * (8 + 16 * part),
      15 * swell(Math.min(1, part + 0.1)) * (0.7 + 0.15 * (i % 3)),
    ],
  )
  const jet = stroke(line(10, 0, reach * 0.8, 0), 20 * (1 - part), fire, { ...run, dry: 0.3 + part })
  return move(
    0,
    0,
    cloud(puffs, soot) +
      each([-20, 20], (angle) => turned(angle, jet)) +
      stroke(line(6, 0, reach, 0), 40 * (1 - part), fire, { ...run, dry: 0.2 + part }) +
      bang(18, 0, 30 * (1 - part * 2)) +
      splash(60, 0, 80, part, fire[1], 0, 70),
    size,
  )
}
const muzzle = once([2, 2, 2, 3, 3, 4, 5], (time) => shot(time))
/** In time with the figure: the fuse burns, then the barrel kicks. */
const fired = (mouth: Holds) =>
  once([4, 4, 2, 2, 2, 3, 3, 4], (time, view) => {
    const part = span(time, 0.3, 1)
    return part
      ? held(mouth, view, shot(part, 0.8))
      : splash(-16, -46, 16, 0.3 + time, fire[1], -100, 120) + bang(-16, -42, 7 + 20 * time)
  })
const pound = once([8, 4, 2, 2, 3, 3, 4, 5], (time) => {
  const hit = span(time, 0.36, 1)
  return hit ? move(24, 8, scorch(26, hit) + wave(70, 11, hit, paper) + move(0, -10, burst(30, hit, 20))) : ''
})

/** A ball with fire behind it, flying along x. */
const comet = (x: number, size: number, long: number) => {
  const wing = (side: number) => line(x - long * 0.8, side * size * 2.4, x + size * 0.4, side * size * 0.7)
  return (
    each([-0.5, 0.5], (side) => stroke(wing(side), size * 1.3, fire, { dry: 0.7 })) +
    stroke(line(x - long, 0, x + size * 1.7, 0), size * 2.9, fire, { dry: 0.5, press: 2.4 }) +
    dot(x, 0, size, '#4a4340', rim('#1d1614', 2)) +
    dot(x - size * 0.3, size * -0.35, size * 0.34, '#b5aaa0')
  )
}
/** 开山炮: over the ground, up to where it bursts. */
const cannonade = once([2, 2, 2, 2, 2, 2, 3, 3, 4, 4, 5], (time) => {
  const go = span(time, 0, 0.36)
  const end = span(time, 0.34, 1)
  const furrow = trace(line(-20, 3, -20 + 220 * go, 3), 13, `${ink[0]}80`, { dry: 0.4 + 0.9 * end, press: 3 })
  return furrow + (end ? move(200, 0, burst(36, end + 0.02)) : comet(200 * go, 9, 40 + 60 * go))
})
/**
 * 天火流星: flies six hundred points in a fifth of a second. The client turns it upwards for the shot and downwards for the
 * fall.
 */
const meteor = once([2, 2, 2, 2, 2, 2], (time) => comet(30 + 600 * time, 12, 90))

/** The distance from the body, at which the client aims, to the ground. */
const TO_GROUND = 34
/** 地龙翻身: powder burns in the ground, and what sleeps there leaps over the target. */
const cracks = once([4, 3, 3, 3, 3, 3, 3, 3], (time) => {
  const chance = random('cracks')
  const open = rush(Math.min(1, time * 1.3 + 0.1))
  const lines = each([8, 62, 118, 170, 233, 292], (angle) => {
    const bends = [0, 1, 2, 3, 4].map((i) => {
      const reach = 4 + i * 19 * open
      const turn = angle + (i % 2 ? 14 : -10) * chance()
      return d`${reach * cos(turn)} ${reach * FLAT * sin(turn)}`
    })
    return `M${bends.join('L')}`
  })
  const pebbles = swarm('pebbles', 9, time * 2, (life, angle, chance) => {
    const size = Math.round(2 + 2 * chance)
    return dot(
      70 * chance * cos(angle),
      28 * chance * sin(angle) - 26 * swell(life),
      size,
      '#8b7560',
      rim('#3b2f28', 1.4),
    )
  })
  const glow = brush(lines, fire[1], 3.4) + brush(lines, fire[2], 1.2 + sin(time * 540) ** 2)
  return move(0, TO_GROUND, brush(lines, ink[0], 7) + glow + pebbles)
})
const earth: Tint = ['#5a2a18', '#d07a2e', '#ffe3a0']
const dragonHead =
  wash('M-12-13Q-26-18-40-11-31-9-28-5-38-5-44 3-33 1-28 5-34 10-34 17-23 13-12 10z', '#f7a93a', outlined(earth[0])) +
  wash('M0-14Q-8-26-24-27-16-19-10-11z', earth[2], outlined(earth[0])) +
  wash(
    'M-17 8Q-12-17 4-16 14-15 18-10 25-14 31-9 35-4 31 0L13 1Q19 5 28 4 24 13 12 13-5 14-17 8z',
    earth[1],
    outlined(earth[0]),
  ) +
  wash('M28 0 26 5 23 0zM21 1 19 5 17 1z', '#fffbe8') +
  dot(8, -7, 3.6, '#fffbe8', rim(earth[0], 1.4)) +
  dot(9, -7, 1.4, ink[0]) +
  brush('M2-13 14-10', earth[0], 2.4) +
  brush('M29-6Q42-10 40-24M28-3Q42 4 50-5', earth[0], 1.8)
const earthDragon = once([2, 2, 3, 3, 3, 3, 4, 6], (time) => {
  const head = 0.1 + 1.05 * span(time, 0, 0.62)
  const age = span(time, 0.4, 1)
  const way = arc(60, 180, 360, 1.8)
  const to = Math.min(1, head)
  const from = 1.4 * age
  const hole = (x: number, part: number) => {
    const dust = [-22, -8, 8, 22].map(
      (at, i): Ball => [at * (0.7 + part), -6 * (i % 2) - 12 * part, 13 * (1 - part * part) * (0.8 + 0.2 * (i % 2))],
    )
    return part < 1 ? move(x, 4, wave(40, 9, part, paper) + cloud(dust, paper)) : ''
  }
  const fins = each([0.15, 0.3, 0.45, 0.6, 0.75, 0.9], (at) =>
    at < from + 0.08 + 0.4 * age || at > to - 0.1
      ? ''
      : riding(way, at, wash('M-8-12-13-26 8-14z', '#f7a93a', outlined(earth[0]))),
  )
  const dragon =
    fins +
    stroke(way, 40 * (1 - 0.5 * age), earth, { to, from, dry: 0.3 + 0.6 * age, press: 2.2 }) +
    (head < 1.08 ? riding(way, to, dragonHead, 1.1) : '') +
    hole(-60, span(time, -0.1, 0.8)) +
    (head > 0.95 ? hole(60, span(time, 0.42, 1.1)) : '') +
    splash(-60, 0, 70, span(time, 0, 0.8), '#8b7560', -90, 100)
  return move(0, TO_GROUND, dragon)
})

// 神火焚城: the whole window burns. The client stretches these upwards, so they are drawn low.

const halfAsHigh = (drawing: string) => move(0, 0, drawing, 1, 0.5)
/** Flares up, burns and dies down. */
const burning = (time: number) => Math.min(1, 0.3 + time * 6) * (1 - span(time, 0.6, 1.02) ** 2)
// biome-ignore format: a table
const pyreFlames = [[-22, -6, 50], [20, -7, 54], [0, -4, 84], [-30, 4, 34], [30, 4, 38], [-10, 8, 46], [12, 9, 42]] as const
const pyre = once([3, 3, 4, 7, 7, 7, 7, 7, 7, 7], (time) => {
  const ground = scorch(36, time) + wave(70, 9, time * 2 + 0.04, fire)
  const sparks = splash(0, -20, 90, time * 1.6, fire[1], -90, 110)
  return halfAsHigh(ground + flames(time * 4.3, pyreFlames, burning(time)) + sparks)
})
const wallFlames = Array.from({ length: 13 }, (_, i) => [i * 18 - 108, (i % 3) * 3, 46 + 7 * ((i * 7) % 5)] as const)
const wildfire = once([4, 4, 5, 7, 7, 7, 7, 8], (time) => flames(time * 3.3, wallFlames, burning(time)))

export const gunpowder: Record<string, Effect> = {
  blast,
  cannonHit,
  muzzle,
  fireAhead: fired({ front: [50, -46, -4], back: [64, -76, -28] }),
  fireUp: fired({ front: [30, -88, -58], back: [30, -92, -60] }),
  pound,
  cannonade,
  meteor,
  cracks,
  earthDragon,
  pyre,
  wildfire,
}
