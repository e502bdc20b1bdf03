import { written } from '../../lettering'
import { colour } from '../../palette'
import { brush, d, each, move, times, turned, twice, wash } from '../../picture'
import { bolt, bone, byTurns, cane, cloud, deepBlue, dragonHead, hoop, scales, tongue } from './emblems'
import { ball, cord, crease, gleam, gold, paper, part, type Stuff, shaded, silk, silver, wood } from './kit'
import { coldIron, dragonHide, rawIron, thunder } from './tiers'

/** It keeps evil out, with a ring in its teeth. */
const beast =
  twice(part('M4-12Q16-17 13-33Q29-24 20-5z', bone, 1.9)) +
  part('M0-18Q12-21 17-10L26-10L20-2L25 6L17 8Q13 18 0 18Q-13 18-17 8L-25 6L-20-2L-26-10L-17-10Q-12-21 0-18z', gold) +
  twice(
    ball(8, -3, 4.2, { base: colour.lacquer, fill: '#fffdf4' }, 1.5) +
      wash('M5-2.5a2 2 0 1 0 4 0a2 2 0 1 0-4 0z', colour.lacquer) +
      part('M2-3Q5-12 17-13Q15-7 9-6z', silk(colour.vermilion), 1.5),
  ) +
  part('M-13 7Q0 11 13 7Q11 15 0 15T-13 7z', { base: colour.lacquer, fill: colour.lacquer }, 1) +
  twice(wash('M3 8.5L10 8L7 15z', '#ffffff')) +
  part('M-5 5Q-6 0 0-3Q6 0 5 5Q0 7-5 5z', gold, 1.6)
const OCTAGON = 'M-13-32H13L32-13V13L13 32H-13L-32 13V-13z'
const rattan = silk('#e6ae55')
const shields = [
  () =>
    ball(0, 0, 31, cane) +
    ball(0, 0, 25, rattan, 1.8) +
    times(3, (i) => brush(d`M0 ${-9 - 5 * i}A${9 + 5 * i} ${9 + 5 * i} 0 1 0 .1 ${-9 - 5 * i}z`, '#9c6c30', 1.3, 0.6)) +
    twice(
      part('M3-4Q7-12 16-9Q16-1 9 0Q5 0 3-4z', paper, 1.6) +
        ball(9, -4.5, 1.6, rawIron, 1.6) +
        brush('M3-9Q9-16 18-12', colour.lacquer, 3.4) +
        brush('M23-2L16 2M22 7L14 7M0 12Q6 15 10 9', colour.lacquer, 2.6) +
        wash('M4 13L9 11.5L8 18z', '#ffffff') +
        crease('M28-6L31-7M28 6L31 7M11-26L12-29M11 26L12 29', cane, 2.2),
    ) +
    part('M-5 3H5L0 10z', rawIron, 1.6) +
    brush('M-4-21H4M-3.5-17H3.5M-4-13H4M0-21V-13', colour.vermilion, 2.2) +
    gleam('M-28-6Q-25-19-15-25', 2.4),
  () =>
    part(OCTAGON, silver) +
    move(0, 0, part(OCTAGON, deepBlue, 2.2), 0.77) +
    times(8, (i) => turned(i * 45, ball(11.5, -27.5, 1.7, coldIron, 1.5))) +
    gleam('M-28.5-8V-12L-17-23.5', 2.2) +
    twice(cloud(12, -11, 0.55) + cloud(12, 13, 0.55)) +
    ball(0, 0, 10, coldIron) +
    crease('M0-6A6 6 0 1 1-6 0A4 4 0 0 1 2 0', coldIron, 2) +
    gleam('M-7-2Q-6-6-2-7', 1.8),
  () =>
    times(8, (i) => turned(i * 45, tongue(0, -18, 0.95))) +
    ball(0, 0, 21, gold) +
    ball(0, 0, 16, thunder, 1.8) +
    gleam('M-18.5-4Q-17-14-8-18', 2) +
    bolt(0, 0, 1.1),
  () =>
    ball(0, 2, 30, gold) +
    ball(0, 2, 24.5, dragonHide, 1.8) +
    scales(-14, 19, 4, 1) +
    gleam('M-27-3Q-25-13-18-20', 2.2) +
    move(0, 21, hoop(9, 3.5, silver)) +
    beast,
]

const book = (cover: Stuff, trim: Stuff, emblem: string) =>
  turned(
    -7,
    part('M-20-26H27V33H-20z', paper) +
      crease('M-18 30H25M24-24V30', paper, 1.3) +
      part('M-25-31H22V28H-25z', cover) +
      part('M-25-31h11l-11 11zM-25 28h11l-11-11z', trim, 1.6) +
      brush('M15-31V28M15-22H22M15-8H22M15 6H22M15 20H22', colour.cream, 1.8) +
      part('M-19-28H0V6H-19z', paper, 1.7) +
      wash(written(-9.5, -19, '炮', 16), colour.lacquer) +
      wash(written(-9.5, -3, '谱', 16), colour.lacquer) +
      emblem,
  )
const books = [
  () => book(cane, rawIron, crease('M6-30V27', cane, 2) + cord('M-25 18H22', colour.vermilion, 2.6)),
  () => book(deepBlue, silver, cloud(7, 21, 1)),
  () => book(thunder, gold, tongue(-2, 23, 0.9, -24) + tongue(17, 23, 0.9, 24) + tongue(8, 21, 1.1)),
  () => book(dragonHide, gold, move(10, 20, dragonHead(), 0.85)),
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
const quivers = [
  () =>
    quiver(cane, rawIron, colour.vermilion, crease('M-11 17H11', cane, 2.2) + cord('M-12 2H12M-12 6H12', '#8a5637', 2)),
  () => quiver(deepBlue, silver, '#f4f1ea', turned(-36, cloud(2, 11, 0.95))),
  () => quiver(thunder, gold, '#ffb93c', tongue(-7, 18, 0.9, -24) + tongue(7, 18, 0.9, 24) + tongue(0, 16, 1.1)),
  () => quiver(dragonHide, gold, colour.vermilion, turned(-36, move(4, 11, dragonHead(), 0.9))),
]

export const offhands = byTurns(900, shields, books, quivers)
