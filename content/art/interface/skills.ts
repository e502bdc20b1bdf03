import { arc, frost, gold as gilt, line, steel, stroke, wind } from '../effects/ink'
import { bang, blossom, glint, leaf } from '../effects/sparks'
import { color, darker } from '../palette'
import { around, brush, cast, dot, each, inside, move, type Picture, rim, shape, times, turned } from '../picture'
import { boots } from './goods/boots'
import { crease, crystal, gleam, gold, part, shaded } from './goods/kit'
import { blazes, palm, puffs } from './martial/spirits'
import { type Scene, strikes } from './martial/strikes'
import { round } from './parts'
import { shoulders } from './portrait'

const bell = () =>
  stroke(arc(33, 200, 340), 9, gilt, { dry: 0.3 }) +
  part('M-6-27Q-6-35 0-35Q6-35 6-27z', gold) +
  part('M-29 25Q-21 17-21-3Q-20-28 0-28Q20-28 21-3Q21 17 29 25Q21 30 14 26Q7 32 0 27Q-7 32-14 26Q-21 30-29 25z', gold) +
  shaded('M8-27Q20-24 21-3Q21 17 29 25Q22 29 15 26Q8 6 8-27z', gold) +
  crease('M-20-8Q0-2 20-8M-21-2Q0 4 21-2M-22 13Q0 19 22 13', gold, 2) +
  gleam('M-14-6Q-14-18-7-22', 3) +
  glint(-26, -14, 9) +
  glint(28, 4, 7)
const swift = () =>
  each([-20, -4, 12], (y, i) => stroke(line(-42, y + 4, 6 - i * 4, y, 3), 11, wind, { dry: 0.5 })) +
  move(6, -3, turned(-12, boots[100]?.() ?? ''), 0.9) +
  puffs(wind, -16, 29, 9, -2, 31, 11, 14, 29, 11, 28, 27, 8)
const spring = () =>
  dot(0, 12, 24, around('#ffffffd0', '#f6ffd980', '#f6ffd900')) +
  brush('M0 32Q-3 12 2-6', '#2f6a2f', 8) +
  brush('M0 32Q-3 12 2-6', '#8fcf62', 4) +
  shape('M1 4Q-8-22-32-20Q-26 6 1 4z', '#a9e06a', '#2f6a2f', 2.4) +
  shape('M2-4Q8-32 33-29Q30-2 2-4z', '#c5ee7f', '#2f6a2f', 2.4) +
  brush('M-2 2Q-12-10-24-14M6-6Q14-18 25-23', '#f0ffd0', 2) +
  blossom(-19, 20, 10, 10) +
  blossom(20, 16, 9, 40) +
  leaf(-4, 34, 0.5, 10)
const shards = 'M-34 8L-16 3-24 16zM-6 36L0 18 8 34zM-8-34L2-17 10-30zM34-6L16-2 26-14z'
/** The sky breaks like glass. */
const rift = () =>
  shape(shards, '#9fc4f5', '#26357f', 1.8) +
  stroke(line(40, -34, -38, 34, 9), 19, steel, { dry: 0.15, press: 1.5, sharp: 0.8 }) +
  stroke(line(-38, -34, 40, 34, 9), 19, frost, { dry: 0.15, press: 1.5, sharp: 0.8 }) +
  bang(1, -6, 13, steel)
const burningPalm = () =>
  blazes(0, -24, 30, 60, 24, 30, 62, 0, 14, 74) +
  move(1, 12, turned(8, palm), 0.9) +
  blazes(0.4, -27, 40, 30, -10, 44, 26, 10, 44, 28, 28, 40, 32)
const flake = times(3, (i) => turned(i * 60, brush('M-7 0H7', '#ffffff', 2.4)))
const ice = () =>
  each([-62, 62, -32, 32, 0], (turn, i) => crystal(turn * 0.2, 30, 34 + i * 6, 8, '#7fc8ee', turn * 0.8)) +
  stroke(arc(30, 10, 170, 0.4, 0, 22), 10, frost, { dry: 0.2 }) +
  move(-24, -22, flake) +
  move(25, -20, flake)
const golden = `<g ${cast('#ffc83a')}>${shoulders({ hair: '#8a6a3a', back: 'knot', shut: true }, '#ffffff', '#c9a25a')}</g>`
const avatar = () =>
  times(12, (i) => turned(i * 30, shape('M-4-28L0-42L4-28z', '#fff0b0', '#c98a2c', 1.4))) +
  dot(0, 0, 28, '#fff3c0', rim('#c98a2c', 2)) +
  move(-1, 6, golden, 0.31) +
  dot(0, -4, 2.4, color.vermilion)

/** By the number of a skill. */
const scenes: Record<number, Scene> = {
  ...strikes,
  6001: [['#fff0b8', '#a8662a', '#40200f'], bell],
  6002: [['#e9fbf6', '#4fa7a0', '#14494f'], swift],
  6003: [['#f6ffd9', '#7ac05a', '#22603a'], spring],
  4602: [['#a9c9f5', '#4560b5', '#171f55'], rift],
  4603: [['#ffb04a', '#a82a20', '#3f0f18'], burningPalm],
  4604: [['#e9f8ff', '#4f94c9', '#173a6a'], ice],
  4605: [['#ffdf7a', '#c9702a', '#5a2414'], avatar],
}
const field = ([sky, draw]: Scene): Picture =>
  round(
    78,
    `<g ${inside(38)}>${dot(0, 0, 39, around(...sky))}${draw()}</g>${dot(0, 0, 37.6, 'none', rim(darker(sky[2], 0.4), 2.6))}`,
  )
export const skillPictures = Object.entries(scenes).map(([id, scene]) => [id, () => field(scene)] as const)
