import { firebird } from '../../effects/arrows'
import { arc, fire, jade, line, paper, steel, storm, stroke, type Tint } from '../../effects/ink'
import { bang, blossom, leaf } from '../../effects/sparks'
import { weaponOf } from '../../figures/weapons'
import { color, darker } from '../../palette'
import { brush, dot, down, each, move, rimmed, shape, turned, wash } from '../../picture'
import { arms } from '../goods/arms'
import { ball, gleam, iron, part, type Stuff, silk, stone, wood } from '../goods/kit'
import { blazes, dragonHead, puffs } from './spirits'

/** The picture of a skill in a circle with a radius of 38. The colors of the sky run from the middle outwards. */
export type Scene = readonly [sky: readonly [string, string, string], draw: () => string]

/** Lies along x, its point at 46. */
const spear = part('M-90-3.2H-40V3.2H-90z', wood) + turned(45, arms[1000]?.() ?? '')
const point = part('M0 0L-15-8L-11 0L-15 8z', iron, 1.9)
/** Lies along x, its point at (0, 0). */
const arrow =
  part('M-58-2H-8V2H-58z', wood, 1.9) + part('M-64-8h12l7 8-7 8h-12l6-8z', silk(color.vermilion), 1.9) + point
const wave: Tint = ['#8a4a1c', '#ffe9a8', '#ffffff']

const pierce = () =>
  turned(
    -38,
    stroke(line(-50, 0, 34, 0), 36, steel, { dry: 0.3, press: 2.4 }) +
      puffs(paper, -2, -21, 9, 4, -11, 11, 6, 0, 11, 4, 11, 11, -2, 21, 9) +
      move(-2, 0, spear, 0.82) +
      puffs(paper, -11, -14, 8, -14, 14, 9, -7, 10, 8),
  )
const sweep = () =>
  stroke(arc(26, 150, 392), 24, wave, { dry: 0.25, press: 1.5 }) + move(2, 7, turned(-16, spear), 0.84)
const pearBlossoms = () =>
  each([-25, 25, 0], (turn) => move(0, 48, turned(turn - 90, move(turn ? 38 : 42, 0, spear, 0.78)))) +
  blossom(-27, 9, 9, 10) +
  blossom(27, 9, 9, 40) +
  blossom(-11, 26, 10, 20) +
  blossom(13, 27, 10, 60) +
  blossom(-30, -16, 6, 0) +
  blossom(31, -15, 6, 30)
const zigzag = 'M6-40L-14 3H-2L-11 40L17-9H4L20-40z'
const thunder = () =>
  move(-18, 0, shape(zigzag, '#fff3a0', '#57408a', 2.2), 0.72) +
  move(22, -4, shape(zigzag, '#fff3a0', '#57408a', 2.2), 0.6) +
  move(0, -6, turned(90, spear)) +
  bang(0, 34, 15, storm)

const rocks = (...list: readonly (readonly [x: number, y: number, turn: number])[]) =>
  each(list, ([x, y, turn]) => move(x, y, turned(turn, part('M-5-4L3-6L6 2L-2 5z', stone, 1.9))))
const cliff: Stuff = { base: '#4a5a58', fill: down('#c9d6c4', '#7f968c', '#4f665f') }
const mountain = () =>
  part('M-34 42L-20 8L-12 0L-8-14L4-32L12-35L18-25L27-18L46 20V42z', cliff) +
  wash('M12-35L18-25L27-18L46 20V42H30L24 14L16 0L18-14z', darker(cliff.base, 0.2), 'opacity=".4"') +
  brush('M4-31L8-20L3-12L10-4', '#2b3634', 3) +
  rocks([-17, -25, 12], [30, -30, 40], [-27, -9, 70]) +
  turned(-36, move(-32, 8, weaponOf('cannon').draw(0), 0.86)) +
  bang(15, -6, 18, fire)
const bomb = (x: number, y: number, size: number) =>
  move(
    x,
    y,
    turned(
      -52,
      stroke(line(58, 0, -13, 0), 34, fire, { dry: 0.45, press: 2.2 }) +
        ball(0, 0, 10, { base: '#2b2a30', fill: '#4d5058' }, 2.2 / size) +
        gleam('M-6-1Q-5-6 0-6', 2.4),
    ),
    size,
  )
const meteors = () => bomb(20, -14, 0.66) + bomb(-22, -12, 0.62) + bomb(-5, 15, 1.12)
const earth: Tint = ['#5a2a18', '#e08a35', '#ffe3a0']
const earthDragon = () =>
  stroke(arc(22, 170, 330, 1.6, -8, 32), 26, earth, { dry: 0.1, press: 1.4, sharp: 0.1 }) +
  move(-1, -5, turned(8, dragonHead(earth)), 0.74) +
  shape('M-42 24L-26 18-18 26-6 20 4 27 18 19 28 25 42 20V42H-42z', '#7a4a2a', '#3b2018', 2.2) +
  rocks([-31, 6, 10], [30, 14, 40], [-27, -24, 70])
const city = () =>
  blazes(0, -20, 14, 52, 20, 14, 54, 0, 4, 58) +
  part('M-17 2H17V32H-17z', { base: '#5a2a24', fill: '#a04a36' }) +
  wash('M-7 33V18Q0 9 7 18V33z', '#2b1512') +
  part('M-27 5Q-18 2-14-7H14Q18 2 27 5Q14 9 0 8Q-14 9-27 5z', { base: '#2f3a44', fill: '#566a78' }) +
  part('M-18-8Q-11-11-8-18H8Q11-11 18-8Q9-5 0-6Q-9-5-18-8z', { base: '#2f3a44', fill: '#566a78' }, 1.9) +
  blazes(0.3, -29, 36, 34, 30, 36, 36, -12, 40, 24, 13, 40, 26)

const willow = () =>
  leaf(-26, -20, 1, 60) +
  leaf(24, 24, 1, 30) +
  leaf(-22, 24, 0.8, 100) +
  turned(
    -32,
    stroke(line(-46, 0, 26, 0), 20, jade, { dry: 0.4, press: 2.4 }) +
      turned(74, shape('M-27 0Q0-17 27 0Q0 17-27 0z', '#a9d765', '#34602c', 2.4) + brush('M-23 0H23', '#e6f5b8', 2)) +
      move(34, 0, arrow),
  )
const plume =
  shape('M6 0Q30-14 52-10Q66 0 52 10Q30 14 6 0z', '#45b39a', '#134a4a', 2) +
  dot(48, 0, 8.5, '#f2c24a', rimmed('#134a4a', 1.6)) +
  dot(49, 0, 5, '#2a5fa8') +
  part('M20-2H58V2H20z', wood, 1.8) +
  move(67, 0, point)
const peacock = () =>
  each([-60, 60, -30, 30, 0], (turn) => move(0, 33, turned(turn - 90, plume))) +
  dot(0, 38, 17, '#2f7ab0', rimmed('#123f5f', 2.2)) +
  brush('M-9 33Q0 25 9 33', '#a9e0ee', 2.4)
const mapleLeaf = 'M0 11 1 4-8 6-6 1-12-4-5-5-6-11-1-7 1-13 4-7 10-10 7-4 13-1 7 1 10 6 3 4z'
const maple = (x: number, y: number, turn: number, paint: string) =>
  move(x, y, turned(turn, shape(mapleLeaf, paint, '#7a2a14', 2)), 0.88)
const falling = (x: number, y: number) =>
  move(x, y, turned(64, stroke(line(-84, 0, -34, 0), 15, wave, { dry: 0.5 }) + move(0, 0, arrow, 0.84)))
const autumn = () =>
  maple(-28, 10, 20, '#e0522a') +
  maple(25, -20, 60, '#f2b53a') +
  falling(-13, 15) +
  falling(33, 12) +
  falling(10, 32) +
  maple(-12, 31, 100, '#f2b53a')
const phoenix = () => dot(0, -4, 30, '#ffe9a060') + move(0, -5, firebird(0.55, 0.1, 0.1), 0.62)

export const strikes: Record<number, Scene> = {
  4112: [['#e9f7fd', '#5fa8d3', '#1f4f7d'], pierce],
  4113: [['#ffc46a', '#c9452c', '#6a1a18'], sweep],
  4114: [['#f3c9dd', '#a8608f', '#4f2450'], pearBlossoms],
  4201: [['#c9b6ff', '#6a4fc0', '#251a55'], thunder],
  4122: [['#fff6d8', '#f2c070', '#b0682c'], mountain],
  4123: [['#a8456a', '#5a2450', '#241230'], meteors],
  4124: [['#fff0b8', '#c9a04a', '#5a3a1a'], earthDragon],
  4202: [['#ffd65a', '#c9361f', '#4a0f14'], city],
  4132: [['#f6fbd9', '#9fcf7a', '#3a7a4a'], willow],
  4133: [['#e0f5e9', '#5fb0c0', '#1a4a74'], peacock],
  4134: [['#fff0c0', '#e89a3f', '#8a3a18'], autumn],
  4203: [['#a8406a', '#5f1f5a', '#2a0f38'], phoenix],
}
