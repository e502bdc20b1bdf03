import { written } from '../../lettering'
import { color } from '../../palette'
import { cos, d, each, move, sin, times, turned, wash } from '../../picture'
import { bolt, cloud, dragonHead, hoop, scales, tongue } from './emblems'
import {
  ball,
  cord,
  crease,
  crystal,
  cutGem,
  type Draw,
  type DrawnGoods,
  gleam,
  gold,
  jade,
  part,
  type Stuff,
  seal,
  shaded,
  silk,
  silver,
  spark,
  tassel,
} from './kit'
import { offhands } from './offhands'
import { bamboo, coldIron, dragonHide, driedCane, night, rawIron, thunder } from './tiers'

const pearl = { base: '#9a8fa0', fill: '#fdf8f4' }
const star =
  part('M0-21L5-11L15-15L11-5L21 0L11 5L15 15L5 11L0 21L-5 11L-15 15L-11 5L-21 0L-11-5L-15-15L-5-11z', gold) +
  cutGem('#3f6fd0', 8, 9) +
  spark(0, 0, 8)

// Rings stand on their band, with what adorns them at (0, -14).

const band = (of: Stuff, wide = 8) => {
  const hole = 22 - wide
  return (
    shaded(d`M${-hole} 10a${hole} ${hole} 0 0 0 ${2 * hole} 0Q${hole - 2} 19 0 19T${-hole} 10z`, of, 0.95) +
    move(0, 10, hoop(22, wide, of)) +
    shaded(d`M20 4Q24 29 0 31Q-8 31-13 27Q${hole + 2} 30 20 4z`, of, 0.35) +
    gleam('M-18.5 8Q-18-1-11-6', 2.4)
  )
}
const leaf = (x: number, y: number, turn: number) =>
  move(x, y, turned(turn, part('M0 2Q-7-9 1-25Q8-9 0 2z', bamboo, 1.9) + crease('M0-3V-15', bamboo, 1.3)))
const rings = [
  () =>
    band(driedCane) +
    crease('M-21.5 4L-14 7M21.5 4L14 7M-8 30.5L-5 23.5M9 30.5L6 23.5', driedCane, 2.4) +
    leaf(4, -9, -74) +
    leaf(4, -9, 62) +
    leaf(4, -9, -22) +
    ball(4, -9, 4, driedCane, 1.8),
  () =>
    band(rawIron, 10) +
    part('M-17-29H17V-3Q0 1-17-3z', rawIron) +
    crease('M-21 14h.1M-15 24h.1M-5 28h.1', rawIron, 3) +
    seal(0, -16, 19) +
    gleam('M-14-26V-9', 2),
  () =>
    band(coldIron) +
    crystal(-4, -6, 19, 5.5, '#7cc4ea', -42) +
    crystal(4, -6, 19, 5.5, '#6fb4de', 42) +
    crystal(0, -6, 28, 7.5, '#a5dcf7') +
    part('M-13-11H13L9-3H-9z', silver, 1.9),
  () => band(silver) + cloud(0, -14, 1.15) + ball(0, -3, 5, jade, 1.7) + gleam('M-2-4Q-1-6 0-6', 1.4),
  () =>
    band(thunder) +
    part('M-19-15L-10-32H10L19-15L10 0H-10z', gold) +
    part('M-13-15L-7-26H7L13-15L7-5H-7z', thunder, 1.7) +
    bolt(0, -15, 0.85),
  () =>
    band(gold) +
    tongue(-11, -8, 0.95, -32) +
    tongue(11, -8, 0.95, 32) +
    tongue(0, -11, 1.15) +
    move(0, -4, cutGem('#dc3545', 8, 6)),
  () =>
    band(dragonHide, 9) +
    scales(-15, 20, 4, 2) +
    move(-1, -9, dragonHead()) +
    ball(24, -8, 6, night, 1.8) +
    spark(24, -8, 5),
  () =>
    band(night) +
    each([-128, -90, -52, 52, 90, 128], (angle) => spark(18 * sin(angle), 10 - 18 * cos(angle), 4.5)) +
    move(0, -14, star),
]

// Necklaces hang in a loop, and what they carry at (0, 14).

/** Strings `count` things, from the clasp at the top around to it. */
const strand = (count: number, bead: (i: number) => string, from = 24) =>
  times(count, (i) => {
    const angle = from + ((360 - 2 * from) * i) / (count - 1)
    return move(23 * sin(angle), -9 - 22 * cos(angle), turned(angle, bead(i)))
  })
const loop = (paint: string, width = 2) => cord('M0-31A23 22 0 1 0 .1-31z', paint, width)

const necklaces = [
  () =>
    loop(color.wood) +
    strand(7, () => part('M-6.5-4H6.5V4H-6.5z', driedCane, 1.8) + gleam('M-4-1.5H3', 1.4)) +
    part('M-11 2H11V33H-11z', driedCane) +
    crease('M-11 7.5H11M-11 28H11', driedCane, 1.8) +
    wash(written(0, 18, '竹', 18), '#234018'),
  () =>
    strand(15, () => part('M-6-3.5H6V3.5H-6zM-2.5-.5V.5H2.5V-.5z', rawIron, 1.6), 12) +
    part('M-22 8Q-22-1-13 1Q-7-6 0-1Q7-6 13 1Q22-1 22 8Q26 14 19 20Q15 31 0 31Q-15 31-19 20Q-26 14-22 8z', rawIron) +
    gleam('M-18 8Q-18 4-14 4', 2.2) +
    ball(0, 14, 11.5, silk(color.vermilion), 1.8) +
    wash(written(0, 14, '安', 17), color.cream),
  () =>
    move(0, -9.5, hoop(22.5, 7, coldIron)) +
    gleam('M-19-12Q-17-22-8-27', 2.2) +
    each([-56, 56, -29, 29, 0], (angle, i) =>
      move(
        0,
        -10,
        turned(angle, crystal(0, 17, [16, 16, 20, 20, 26][i] ?? 0, 5.5, i % 2 ? '#7cc4ea' : '#a5dcf7', 180)),
      ),
    ),
  () =>
    loop(color.cream, 1.6) +
    strand(13, () => ball(0, 0, 5.2, pearl, 1.8)) +
    tassel(0, 17, 15, '#4f9a78') +
    cloud(0, 8, 1.15),
  () =>
    loop(color.gold, 2) +
    strand(9, (i) =>
      i % 2 ? ball(0, 0, 4, gold, 1.8) : part('M-7 0L0-6L7 0L0 6z', thunder, 1.8) + gleam('M-3-1L0-3.5', 1.4),
    ) +
    part('M-21 15L-11-3H11L21 15L11 33H-11z', gold) +
    part('M-14.5 15L-8 3H8L14.5 15L8 27H-8z', thunder, 1.7) +
    bolt(0, 15, 0.95),
  () =>
    loop(color.gold, 3) +
    each([-100, 100, -68, 68, -36, 36], (angle) =>
      move(-21 * sin(angle), -10 + 20 * cos(angle), tongue(0, 0, 0.9, angle + 180)),
    ) +
    tongue(0, 14, 1.1, 180) +
    move(0, 12, cutGem('#dc3545', 8, 9)),
  () =>
    loop(color.gold, 3) +
    strand(11, () => part('M-7 4Q-8-10 0-15Q8-10 7 4Q0 8-7 4z', dragonHide, 1.8) + gleam('M-3-4Q-3-8 0-10', 1.4), 60) +
    ball(0, 17, 9, pearl) +
    gleam('M-4 16Q-4 12 0 12', 2),
  () =>
    move(0, -9.5, hoop(22.5, 8, night)) +
    each([-150, -115, -80, 80, 115, 150], (angle) => spark(19 * sin(angle), -10 + 18 * cos(angle + 180), 4.5)) +
    move(0, 12, star),
]

const numbered = (first: number, pictures: Draw[]): DrawnGoods =>
  Object.fromEntries(pictures.map((draw, i) => [first + i, () => move(0, 0, draw(), 0.96)]))

/** A disc of jade, broken in two; a red thread leads to the other half. */
const halfDisc =
  part('M9-28A29 29 0 1 0 9 28L15 18L8 9.5A10 10 0 1 1 8-9.5L16-17z', jade) +
  shaded('M-20 17Q-7 25 10 18L14 18L9 27Q-11 33-20 17z', jade, 0.3) +
  crease('M5-24A24.5 24.5 0 1 0 5 24M-3-13.5A14 14 0 0 0-3 13.5', jade, 1.5) +
  crease('M-15-9.5h.1M-19 0h.1M-15 9.5h.1M-7 16.5h.1M-7-16.5h.1M3-18.5h.1M3 18.5h.1', jade, 4) +
  gleam('M-26-6Q-23-18-11-24', 2.8)

export const ornaments: DrawnGoods = {
  ...numbered(700, rings),
  ...numbered(800, necklaces),
  ...offhands,
  1101: () =>
    move(-11, -1, hoop(21, 7, silver)) +
    move(11, -1, hoop(21, 7, gold)) +
    cord('M0-19Q-9-32-14-24T0-19Q9-32 14-24T0-19M0-18L-6-6M0-18L7-7', color.vermilion, 2.6),
  1200: () =>
    move(-2, 1, halfDisc) + cord('M-1 1Q12-8 19 0T28 2', color.vermilion, 2.6) + tassel(27, 4, 21, color.vermilion, -4),
}
