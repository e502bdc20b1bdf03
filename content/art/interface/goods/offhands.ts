import { written } from '../../lettering'
import { color } from '../../palette'
import { brush, d, each, move, times, turned, twice, wash } from '../../picture'
import {
  bigStar,
  bolt,
  byTurns,
  cloud,
  cloudy,
  deepBlue,
  dragonHead,
  lightning,
  nightSky,
  scales,
  tongue,
} from './emblems'
import {
  ball,
  cord,
  crease,
  crystal,
  cutGem,
  gleam,
  gold,
  paper,
  part,
  type Stuff,
  shaded,
  silk,
  silver,
  spark,
  wood,
} from './kit'
import { bamboo, coldIron, dragonHide, driedCane, rawIron, thunder } from './tiers'

const OCTAGON = 'M-13-32H13L32-13V13L13 32H-13L-32 13V-13z'
const rattan = silk('#e6ae55')
const shields = [
  () =>
    ball(0, 0, 31, driedCane) +
    ball(0, 0, 25, rattan, 1.8) +
    times(3, (i) => brush(d`M0 ${-9 - 5 * i}A${9 + 5 * i} ${9 + 5 * i} 0 1 0 .1 ${-9 - 5 * i}z`, '#9c6c30', 1.3, 0.6)) +
    twice(
      part('M3-4Q7-12 16-9Q16-1 9 0Q5 0 3-4z', paper, 1.6) +
        ball(9, -4.5, 1.6, rawIron, 1.6) +
        brush('M3-9Q9-16 18-12', color.lacquer, 3.4) +
        brush('M23-2L16 2M22 7L14 7M0 12Q6 15 10 9', color.lacquer, 2.6) +
        wash('M4 13L9 11.5L8 18z', '#ffffff') +
        crease('M28-6L31-7M28 6L31 7M11-26L12-29M11 26L12 29', driedCane, 2.2),
    ) +
    part('M-5 3H5L0 10z', rawIron, 1.6) +
    brush('M-4-21H4M-3.5-17H3.5M-4-13H4M0-21V-13', color.vermilion, 2.2) +
    gleam('M-28-6Q-25-19-15-25', 2.4),
  () =>
    times(8, (i) => turned(i * 45, part('M-5-27L0-37L5-27z', rawIron, 1.9))) +
    ball(0, 0, 29, rawIron) +
    ball(0, 0, 21, silk('#a04a34'), 1.8) +
    times(8, (i) => turned(22.5 + i * 45, ball(0, -25, 1.9, silver, 1.4))) +
    crease('M-21 0H21M0-21V21', rawIron, 4.4) +
    ball(0, 0, 9, rawIron) +
    gleam('M-25-7Q-22-18-12-24M-5-2Q-4-5-1-5', 2.4),
  () =>
    part(OCTAGON, silver) +
    move(0, 0, part(OCTAGON, deepBlue, 2.2), 0.77) +
    times(8, (i) => turned(i * 45, ball(11.5, -27.5, 1.7, coldIron, 1.5))) +
    gleam('M-28.5-8V-12L-17-23.5', 2.2) +
    times(6, (i) => turned(i * 60, crystal(0, -5, 17, 4.5, '#8fd3f2'))) +
    cutGem('#58b4ea', 6, 8),
  () =>
    part('M0-35Q13-29 28-30Q34-4 22 16Q14 29 0 35Q-14 29-22 16Q-34-4-28-30Q-13-29 0-35z', gold) +
    part('M0-28Q11-23 23-24Q27-3 17 13Q11 23 0 28Q-11 23-17 13Q-27-3-23-24Q-11-23 0-28z', silk('#7fb4e8'), 1.8) +
    cloud(0, -8, 1.15) +
    cloud(-6, 10, 0.7) +
    gleam('M-27-22Q-28-8-22 6', 2.2),
  () =>
    times(8, (i) => turned(i * 45, part('M-7-19L-1-37L1-28L8-32L6-19z', lightning, 1.9))) +
    ball(0, 0, 22, thunder) +
    ball(0, 0, 16, { ...thunder, fill: '#3b2f54' }, 1.8) +
    gleam('M-18.5-4Q-17-14-8-18', 2) +
    bolt(0, 0, 1.1),
  () =>
    times(9, (i) => turned(i * 40, tongue(0, -19, 0.95))) +
    ball(0, 0, 21, silk('#c8321f')) +
    ball(0, 0, 15, gold, 1.8) +
    gleam('M-17.5-4Q-16-13-8-17', 2) +
    tongue(0, 4, 0.9),
  () =>
    ball(0, 0, 32, gold) +
    ball(0, 0, 26, dragonHide, 1.8) +
    [-16, -10, 10, 16].map((y) => scales(-19 + Math.abs(y) / 3, y, 5, 1)).join('') +
    gleam('M-28-5Q-26-16-18-23', 2.2) +
    move(-1, 2, dragonHead(), 0.98),
  () =>
    part(
      'M0-36L10-27L26-26L28-10L35 0L28 10L26 26L10 27L0 36L-10 27L-26 26L-28 10L-35 0L-28-10L-26-26L-10-27z',
      silver,
    ) +
    ball(0, 0, 25, nightSky, 1.8) +
    // The plough
    brush('M-18 9L-9 4L0 8L8 1L17 5L19-7L9-10L8 1', '#9fb8ff', 1.6) +
    each(
      [
        [-18, 9],
        [-9, 4],
        [0, 8],
        [8, 1],
        [17, 5],
        [19, -7],
        [9, -10],
      ] as const,
      ([x, y]) => spark(x, y, 6),
    ) +
    gleam('M-30-2L-25-8V-18', 2),
]

const book = (cover: Stuff, trim: Stuff, emblem: string) =>
  turned(
    -7,
    part('M-20-26H27V33H-20z', paper) +
      crease('M-18 30H25M24-24V30', paper, 1.3) +
      part('M-25-31H22V28H-25z', cover) +
      part('M-25-31h11l-11 11zM-25 28h11l-11-11z', trim, 1.6) +
      brush('M15-31V28M15-22H22M15-8H22M15 6H22M15 20H22', color.cream, 1.8) +
      part('M-19-28H0V6H-19z', paper, 1.7) +
      wash(written(-9.5, -19, '炮', 16), color.lacquer) +
      wash(written(-9.5, -3, '谱', 16), color.lacquer) +
      emblem,
  )
const books = [
  () => book(driedCane, bamboo, crease('M6-30V27', driedCane, 2) + cord('M-25 18H22', color.vermilion, 2.6)),
  () => book(rawIron, silk('#a04a34'), ball(8, 17, 9.5, { ...rawIron, fill: '#3a3330' }) + gleam('M4 14q1-3 4-3', 2)),
  () =>
    book(
      deepBlue,
      silver,
      each([-34, 34, 0], (turn) => crystal(7, 27, turn ? 17 : 25, 5, '#8fd3f2', turn)),
    ),
  () => book(cloudy, gold, cloud(6, 20, 1.05)),
  () => book(thunder, lightning, bolt(8, 16, 1.25)),
  () => book(silk('#c8321f'), gold, tongue(-2, 23, 0.9, -24) + tongue(17, 23, 0.9, 24) + tongue(8, 21, 1.1)),
  () => book(dragonHide, gold, move(10, 20, dragonHead(), 0.85)),
  () => book(nightSky, silver, move(8, 17, bigStar, 0.9)),
]

const arrow = (feathers: string) =>
  part('M-1.5-10V-24H1.5V-10z', wood, 1.6) +
  part('M0-16L-5.5-20V-35L0-31L5.5-35V-20z', silk(feathers), 1.8) +
  crease('M0-30V-21', silk(feathers), 1.3)
const quiver = (of: Stuff, trim: Stuff, feathers: string, emblem: string) =>
  turned(
    34,
    each([-16, 16, 0], (turn) => move(turn / 4, 0, turned(turn, arrow(feathers)))) +
      part('M-13-13H13L10.5 34H-10.5z', of) +
      shaded('M12-12L9.5 33H1Q8 12 6-12z', of, 0.3) +
      gleam('M-8.5-3L-7 28', 2.2) +
      part('M-15-16H15V-8H-15zM-12 28H12V35.5H-12z', trim, 1.9) +
      emblem,
  )
const upright = (drawing: string) => turned(-34, drawing)
const quivers = [
  () =>
    quiver(
      driedCane,
      bamboo,
      color.vermilion,
      crease('M-11 17H11', driedCane, 2.2) + cord('M-12 2H12M-12 6H12', '#8a5637', 2),
    ),
  () =>
    quiver(
      rawIron,
      silk('#a04a34'),
      '#5a4a44',
      brush('M-6 2h.1M6 2h.1M-6 11h.1M6 11h.1M-5 20h.1M5 20h.1', '#e9dfd2', 3.4),
    ),
  () =>
    quiver(
      deepBlue,
      silver,
      '#8fd3f2',
      each([-34, 34, 0], (turn) => crystal(0, 22, turn ? 17 : 26, 5, '#8fd3f2', turn)),
    ),
  () => quiver(cloudy, gold, '#ffffff', upright(cloud(2, 11, 0.95))),
  () => quiver(thunder, lightning, '#ffe14a', upright(bolt(4, 9, 1.15))),
  () =>
    quiver(silk('#c8321f'), gold, '#ffb93c', tongue(-7, 18, 0.9, -24) + tongue(7, 18, 0.9, 24) + tongue(0, 16, 1.1)),
  () => quiver(dragonHide, gold, color.vermilion, upright(move(4, 11, dragonHead(), 0.9))),
  () => quiver(nightSky, silver, '#dce8ff', upright(move(4, 9, bigStar, 0.85))),
]

export const offhands = byTurns(900, shields, books, quivers)
