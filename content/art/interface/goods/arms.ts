import { weaponOf } from '../../figures/weapons'
import { colour, darker } from '../../palette'
import { brush, each, move, turned, wash } from '../../picture'
import { bolt, byTurns, cane, cloud, deepBlue, dragonHead, night, scales, tongue } from './emblems'
import {
  ball,
  crease,
  type Draw,
  gleam,
  gold,
  iron,
  leather,
  part,
  type Stuff,
  shaded,
  silk,
  silver,
  spark,
  wood,
} from './kit'
import { coldIron, dragonHide, flame, thunder } from './tiers'

// Four tiers: bamboo and raw iron, cold iron and clouds, thunder and flames, dragon scales and stars.

// Spears lie along x, with the blade from 6 on.

const shaft = (of: Stuff) => part('M-45-3.2H6V3.2H-45z', of) + gleam('M-42-1H2', 1.4, 0.6)
const hair = (paint: string) => part('M2-6Q-10-12-16-6Q-10-4-18 0Q-10 3-17 9Q-7 13 2 6z', silk(paint))
const collar = part('M0-5H8V5H0z', gold)

const spears = [
  () =>
    shaft(cane) +
    crease('M-34-3V3M-24-3V3', cane, 2) +
    hair(colour.vermilion) +
    collar +
    part('M8-4Q13-14 22-11Q33-8 43 0Q33 8 22 11Q13 14 8 4z', iron) +
    shaded('M9 0H42Q33 7 22 10Q13 13 9 4z', iron, 0.3) +
    gleam('M12 0H36', 1.8),
  () =>
    shaft(deepBlue) +
    hair('#5fb4c4') +
    part('M4-4L15-14L45 0L15 14L4 4z', coldIron) +
    shaded('M4 0H44L15 13L5 4z', coldIron, 0.32) +
    gleam('M16-10L34-2M12 0H38', 1.7) +
    cloud(5, 1, 0.9, 45),
  () =>
    shaft(thunder) +
    part('M-38-4.5h6v9h-6zM-27-4.5h4v9h-4z', gold, 1.6) +
    hair('#b8321f') +
    part('M2-5Q2-17 14-19Q11-14 16-12Q22-10 26-13Q28-6 46 0Q28 6 26 13Q22 10 16 12Q11 14 14 19Q2 17 2 5z', flame) +
    part('M8-4Q18-8 39 0Q18 8 8 4z', thunder, 1.7) +
    brush('M11 0L19-2.5L18 2L27-1.5L26 1L34 0', '#fff2a6', 2) +
    part('M0-6H8V6H0z', gold),
  () =>
    shaft(dragonHide) +
    part('M-40-4.5h6v9h-6z', gold, 1.6) +
    part('M8-5Q16-16 27-9Q34-5 46 0Q34 5 27 9Q16 16 8 5z', silver) +
    shaded('M10 1H45Q34 5 27 9Q16 15 10 5z', silver, 0.28) +
    gleam('M24 0H40', 1.6) +
    move(-1, 0, dragonHead()) +
    spark(30, -2, 6),
]

// Cannons lie along x and look to the right.

const stock = (of: Stuff) => part('M-40-4L-24-8V8L-38 6z', of)
const hoops = (of: Stuff, high: number, ...places: number[]) =>
  each(places, (x) => part(`M${x}${-high}h5.5v${2 * high}h-5.5z`, of, 1.7))
const mouth = (x: number, high: number) => wash(`M${x}${-high}a${high * 0.4} ${high} 0 1 0 .1 0z`, colour.lacquerDeep)
const shot = (of: Stuff) => ball(21, 22, 10, of) + gleam('M16 21q0-4 4-5', 2)
const aimed = (cannon: string) => move(-3, -3, turned(-38, cannon))

const cannons = [
  () =>
    move(-3, -3, turned(-38, move(-10, 0, weaponOf('cannon').draw(0))), 1.04) +
    move(8, 22, weaponOf('bomb').draw(0), 1.08),
  () =>
    aimed(
      stock(deepBlue) +
        part('M-26-10Q-12-16 8-11H30V11H8Q-12 16-26 10z', deepBlue) +
        shaded('M-25 3H30V10H8Q-12 15-25 9z', deepBlue, 0.3) +
        gleam('M-20-7Q-10-10 2-8', 2.4) +
        hoops(silver, 13, -24, 12) +
        part('M28-14H38V14H28z', silver) +
        mouth(37, 10) +
        turned(38, cloud(-3, 4, 0.85)),
    ) + shot(coldIron),
  () =>
    aimed(
      each([-40, 40, 0], (turn, i) => tongue(i === 2 ? 23 : 20, turn / 4, i === 2 ? 1 : 0.85, 90 + turn)) +
        stock(leather) +
        part('M-30-11L8-10V10L-30 11z', thunder) +
        gleam('M-20-7H-2', 2.2) +
        hoops(gold, 13, -30) +
        part('M5-10L18-15V15L5 10z', gold) +
        bolt(-11, 0, 0.95, 70),
    ) +
    shot(thunder) +
    bolt(21, 22, 0.5),
  () =>
    move(
      -1,
      4,
      aimed(
        stock(silk('#7a2f2a')) +
          part('M-26-11L16-10V10L-26 11z', dragonHide) +
          scales(-20, -7, 4, 3) +
          hoops(gold, 13, -28) +
          move(17, 0, dragonHead(), 1.12),
      ),
    ) +
    shot(night) +
    spark(22, 23, 8),
]

// Bows are drawn with the arrow along x.

const strung = (string: string, limbs: string, feathers: string, head: Stuff = iron) =>
  brush('M-9-35L-26 0L-9 35', darker(string, 0.6), 3.2) +
  brush('M-9-35L-26 0L-9 35', string, 1.5) +
  limbs +
  part('M-28-1.7H34V1.7H-28z', wood, 1.8) +
  part('M-38-7H-25L-18 0L-25 7H-38L-32 0z', silk(feathers), 1.8) +
  part('M31-7L46 0L31 7L34 0z', head, 1.9)
const limb =
  'M-12-36Q-4-39 0-31Q2-25 8-19Q17-9 17 0Q17 9 8 19Q2 25 0 31Q-4 39-12 36Q-7 34-6 30Q-4 22 2 15Q9 8 9 0Q9-8 2-15Q-4-22-6-30Q-7-34-12-36z'

const bows = [
  () =>
    strung(
      '#fff8e6',
      part(limb, cane) + part('M8-9H18V9H8z', leather, 1.8) + gleam('M-2-27Q2-20 7-14', 1.8),
      colour.vermilion,
    ),
  () =>
    strung(
      '#eaf6ff',
      part('M-13-37Q4-38 14-22Q22-10 22 0Q22 10 14 22Q4 38-13 37Q4 26 7 12Q9 0 7-12Q4-26-13-37z', deepBlue) +
        brush('M2-29Q9-25 5-20M2 29Q9 25 5 20', '#dff0fb', 2) +
        gleam('M2-31Q10-26 14-17', 2) +
        cloud(15, 0, 0.85, 45),
      '#f4f1ea',
      coldIron,
    ),
  () =>
    strung(
      '#fff1b0',
      tongue(13, -20, 0.8, 52) +
        tongue(13, 20, 0.8, 128) +
        part('M-15-37Q4-37 10-24Q21-13 18 0Q21 13 10 24Q4 37-15 37Q-4 30 0 19Q8 9 7 0Q8-9 0-19Q-4-30-15-37z', thunder) +
        brush('M-2-32L5-26L4-20L12-16L11-10M-2 32L5 26L4 20L12 16L11 10', '#ffd257', 2.4) +
        part('M5-7H20V7H5z', gold, 1.8),
      '#57528f',
      gold,
    ),
  () =>
    strung(
      '#d8fff0',
      part('M11-27L22-30L20-19L31-17L24-7L30 9L22 12L23 24L13 24z', gold, 1.9) +
        part('M-6 27L-10 35L-2 36L4 43L7 35L14 33L6 25z', gold, 1.9) +
        part('M4-28Q22-22 22 0Q22 26-9 36Q8 18 9 2Q8-10-4-14z', dragonHide) +
        crease('M6-18Q12-20 13-25M10-9Q16-9 20-13M11 8Q16 10 21 8M7 18Q11 21 17 20', dragonHide, 2) +
        gleam('M15-19Q19-13 19-7', 2) +
        move(0, -21, turned(38, move(0, 0, dragonHead(), -0.78, 0.78))),
      colour.vermilion,
      silver,
    ),
]

const raised = (draw: Draw) => () => turned(-45, draw())
export const arms = byTurns(1000, spears.map(raised), cannons, bows.map(raised))
