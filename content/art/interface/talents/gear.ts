import { arc, fire, frost, gold as gilt, jade, line, steel, stroke, wind } from '../../effects/ink'
import { blossom, leaf } from '../../effects/sparks'
import { brush, cast, down, each, move, shape, times, turned, twice } from '../../picture'
import { good } from '../goods/drawnGoods'
import { cloud } from '../goods/emblems'
import {
  ball,
  bronze,
  crease,
  gem,
  gleam,
  gold,
  iron,
  part,
  type Stuff,
  shaded,
  silk,
  silver,
  spark,
} from '../goods/kit'
import { blazes, sun } from '../martial/spirits'
import { cape, divineSword, sword } from '../signs/fighting'
import { heart, tripod } from '../signs/things'
import type { Talents } from './medal'

const flake = times(3, (i) => turned(i * 60, brush('M-7 0H7', '#ffffff', 2.4)))

// Divine weapons

const cold = () =>
  stroke(line(-34, 30, 36, -26, 8), 26, frost, { dry: 0.3 }) +
  divineSword() +
  move(-21, -18, flake) +
  move(22, 20, flake)
const ember: Stuff = { base: '#b3361a', fill: down('#fff3b0', '#ffb03a', '#f0602a') }
const burning = () =>
  blazes(0, -20, 36, 46, 20, 36, 46, 0, 32, 74) + move(0, 2, sword(ember), 0.95) + blazes(0.3, -12, 38, 22, 12, 38, 22)
const arrow = (paint: string) =>
  part('M-26-2H8V2H-26z', silk('#b07a42'), 1.9) +
  part('M-32-7h11l6 7-6 7h-11l5-7z', silk(paint), 1.9) +
  part('M5-8L24 0L5 8L9 0z', iron, 1.9)
const streaks = () =>
  turned(
    -38,
    each([-18, 18, 0], (y, i) =>
      move(
        i === 2 ? 9 : -5,
        y,
        stroke(line(-50, 0, 8, 0), 15, i === 2 ? gilt : steel, { dry: 0.3 }) + arrow(i === 2 ? '#c63a2c' : '#3f86b5'),
      ),
    ),
  )
export const weaponTalents: Talents = { 12: cold, 13: burning, 30: streaks }

// Cloaks

const dyed = (paint: string) => `<g ${cast(paint)}>${cape()}</g>`
const riding = () =>
  each([-20, 0, 20], (y, i) => stroke(line(40, y - 6, -36 + 6 * i, y + 6, 6), 12, wind, { dry: 0.5 })) +
  move(2, 1, turned(24, dyed('#4fd0c0')), 0.88)
const onClouds = () => move(0, -6, dyed('#7fb0ff'), 0.84) + cloud(-14, 22, 1.1) + cloud(17, 25, 0.95)
const wing = each([30, 36, 40, 40], (long, i) =>
  turned(14 - i * 21, shape(`M4-4Q${long * 0.6}-10 ${long} 0Q${long * 0.6} 7 4 4z`, '#ffffff', '#4f7fa0', 2)),
)
const winged = () => twice(move(5, -4, wing)) + move(0, 5, dyed('#b98af0'), 0.66)
export const cloakTalents: Talents = { 27: riding, 33: onClouds, 34: winged }

// Nine suns

const hills = (paint: string, edge: string) =>
  shape('M-42 14L-22-6L-10 8L4-10L20 8L30 0L42 14V42H-42z', paint, edge, 2.4) +
  brush('M-22-4L-18 8L-24 18M4-8L8 6L2 18', edge, 2)
const firstLight = () => sun(0, -9, 1.35) + move(0, 14, hills('#6f9a5a', '#2f4a2c'))
const glowing = () => sun(0, 0, 1.7) + move(0, 2, turned(40, sword()), 0.84)
const burnt = () =>
  blazes(0, -22, 14, 46, 22, 14, 46, 0, 10, 54) +
  move(0, 10, hills('#8a5a4a', '#3f1f1c')) +
  blazes(0.4, -20, 38, 26, 8, 38, 28, 27, 38, 22)
const returned = () => sun(0, 0, 1.75) + good(316, 0.74)
export const sunTalents: Talents = { 37: firstLight, 40: burnt, 50: returned, 59: glowing }

// Sheaths

const scabbard = silk('#6a4a9a')
const ringing = () =>
  each([13, 21, 29], (reach) =>
    brush(`M${-reach * 0.7 - 6} ${-reach - 2}A${reach} ${reach} 0 0 0 ${-reach - 8} ${-reach * 0.5 + 4}`, '#fff3c0', 3),
  ) +
  turned(
    45,
    part('M-4.5-26H4.5V4H-4.5z', iron) +
      gleam('M-1.5-22V0', 2) +
      part('M-7 2H7L6 35Q0 42-6 35z', scabbard) +
      part('M-8 0H8V8H-8zM-7 24H7V30H-7z', gold, 1.9) +
      part('M-13-29Q0-24 13-29V-23Q0-19-13-23z', gold) +
      part('M-3.5-41H3.5V-28H-3.5z', silk('#c63a2c')),
  )
const heartOfSword = () => move(0, 1, heart('#d8402f', '')(), 0.98) + move(0, 2, turned(180, sword(silver)), 0.82)
const thousand = () =>
  each([-72, 72, -48, 48, -24, 24, 0], (turn) => move(0, 30, turned(turn, move(0, -34, sword(), 0.72)))) +
  ball(0, 31, 9, gold)
export const sheathTalents: Talents = { 16: heartOfSword, 41: ringing, 49: thousand }

// Holy artifacts

const emperor = () =>
  times(12, (i) => turned(i * 30, shape('M-4-20L0-40L4-20z', '#fff6c8', '#b9802c', 1.4))) +
  move(0, 2, sword(gold, gold, silk('#2f6a58')), 0.98) +
  spark(-12, -20, 8)
const eastBell = () =>
  stroke(arc(34, 200, 340), 8, gilt, { dry: 0.3 }) +
  part('M-7-25Q-7-34 0-34Q7-34 7-25z', bronze) +
  part('M-22 24Q-24-26 0-26Q24-26 22 24L25 31H-25z', bronze) +
  shaded('M9-25Q23-20 21 24L24 30H6Q14 6 9-25z', bronze) +
  crease('M-21 2H21M-22 17H22M0-25V2', bronze, 2.4) +
  each([-13, -5, 5, 13], (x) => ball(x, -6, 2.6, gold, 1.5) + ball(x, -14, 2.4, gold, 1.5)) +
  ball(0, 10, 5, gold, 1.9) +
  gleam('M-16 12Q-17-12-10-19', 2.6)
const mirror = () =>
  part('M-5 22H5V40H-5z', bronze) +
  times(8, (i) => turned(i * 45, move(0, -25, ball(0, 0, 5, bronze, 1.9)))) +
  ball(0, 0, 26, bronze) +
  ball(0, 0, 19, gem('#6fc0e0'), 2) +
  brush('M-10 8L8-11M-2 12L13-4', '#ffffff', 4.4) +
  spark(16, -17, 12)
const remedy = () =>
  each([-13, 0, 13], (x, i) => brush(`M${x}-14q-6-6 0-11t0-11`, '#f4ffe0', i === 1 ? 4 : 3)) +
  leaf(-11, -13, 1.1, -40) +
  leaf(11, -13, 1.1, -140) +
  move(0, 10, tripod(), 0.76) +
  blossom(0, -12, 8, 20)
export const artifactTalents: Talents = { 19: eastBell, 43: emperor, 44: mirror, 46: remedy }

// The normal attacks

export const strokeTalents: Talents = {
  47: () => stroke(line(-36, 32, 38, -32, 10), 20, steel, { dry: 0.4 }) + good(1000),
  48: () => stroke(arc(30, 150, 300), 12, fire, { dry: 0.4 }) + good(1001),
  51: () => stroke(arc(32, 160, 330), 9, jade, { dry: 0.4 }) + good(1002),
}
