import { weaponOf } from '../../figures/weapons'
import { color, darker } from '../../palette'
import { brush, each, move, turned, wash } from '../../picture'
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
  crease,
  crystal,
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
import { coldIron, dragonHide, driedCane, flame, night, rawIron, thunder } from './tiers'

// Stage by stage: bamboo, raw iron, cold iron, clouds, thunder, flames, dragon scales, stars.

// Spears lie along x, with the blade from 6 on.

const shaft = (of: Stuff) => part('M-45-3.2H6V3.2H-45z', of) + gleam('M-42-1H2', 1.4, 0.6)
const hair = (paint: string) => part('M2-6Q-10-12-16-6Q-10-4-18 0Q-10 3-17 9Q-7 13 2 6z', silk(paint))
const collar = part('M0-5H8V5H0z', gold)

const spears = [
  () =>
    shaft(driedCane) +
    crease('M-34-3V3M-24-3V3', driedCane, 2) +
    hair(color.vermilion) +
    collar +
    part('M8-4Q13-14 22-11Q33-8 43 0Q33 8 22 11Q13 14 8 4z', iron) +
    shaded('M9 0H42Q33 7 22 10Q13 13 9 4z', iron, 0.3) +
    gleam('M12 0H36', 1.8),
  () =>
    shaft(wood) +
    part('M-40-4.5h5v9h-5zM-14-4.5h5v9h-5z', rawIron, 1.6) +
    // With a hook for riders
    part('M2-5H12Q12-14 4-19Q20-19 23-8L45 0L23 8H2z', rawIron) +
    shaded('M3 1H44L23 7H3z', rawIron, 0.35) +
    gleam('M14-4L34-1', 2) +
    part('M-1-6.5H7V6.5H-1z', silk('#a04a34')),
  () =>
    shaft(deepBlue) +
    hair('#2f6299') +
    crystal(6, -3, 20, 5, '#6fbbe8', 48) +
    crystal(6, 3, 20, 5, '#6fbbe8', 132) +
    crystal(4, 0, 42, 9, '#a5dcf7', 90) +
    part('M-1-6H7V6H-1z', silver, 1.9),
  () =>
    shaft(silver) +
    part('M-40-4.5h6v9h-6z', gold, 1.6) +
    hair('#7fb4e8') +
    part('M8-4Q12-15 24-10Q30-6 45-5Q34 8 22 11Q12 12 8 4z', cloudy) +
    gleam('M14-4Q20-8 26-4T40-3', 2) +
    cloud(5, 0, 0.95, 45),
  () =>
    shaft(thunder) +
    part('M-38-4.5h6v9h-6zM-27-4.5h4v9h-4z', gold, 1.6) +
    hair('#7a4fc0') +
    part('M4-5L20-15L19-6L33-10L31-3L47 0L27 9L28 2L14 10L14 3L4 5z', lightning) +
    gleam('M12-5L18-9M24-3L30-5', 1.8) +
    part('M0-6H8V6H0z', thunder),
  () =>
    shaft(silk('#8f1f18')) +
    part('M-38-4.5h6v9h-6zM-27-4.5h4v9h-4z', gold, 1.6) +
    part('M2-5Q2-17 14-19Q11-14 16-12Q22-10 26-13Q28-6 46 0Q28 6 26 13Q22 10 16 12Q11 14 14 19Q2 17 2 5z', flame) +
    part('M8-4Q18-8 39 0Q18 8 8 4z', silk('#c8321f'), 1.7) +
    brush('M13 0H30', '#fff2a6', 2) +
    part('M0-6H8V6H0z', gold),
  () =>
    shaft(dragonHide) +
    part('M-40-4.5h6v9h-6z', gold, 1.6) +
    part('M8-5Q16-16 27-9Q34-5 46 0Q34 5 27 9Q16 16 8 5z', silver) +
    shaded('M10 1H45Q34 5 27 9Q16 15 10 5z', silver, 0.28) +
    gleam('M24 0H40', 1.6) +
    move(-1, 0, dragonHead()) +
    spark(30, -2, 6),
  () =>
    shaft(nightSky) +
    part('M-40-4.5h6v9h-6zM-22-4.5h5v9h-5z', silver, 1.6) +
    part('M6-5L20-9L46 0L20 9L6 5z', silver) +
    shaded('M7 1H44L20 8L7 4z', silver, 0.3) +
    gleam('M20-5L34-1', 1.8) +
    move(7, 0, turned(45, bigStar)),
]

// Cannons lie along x and look to the right.

const stock = (of: Stuff) => part('M-40-4L-24-8V8L-38 6z', of)
const hoops = (of: Stuff, high: number, ...places: number[]) =>
  each(places, (x) => part(`M${x}${-high}h5.5v${2 * high}h-5.5z`, of, 1.7))
const mouth = (x: number, high: number) => wash(`M${x}${-high}a${high * 0.4} ${high} 0 1 0 .1 0z`, color.lacquerDeep)
const shot = (of: Stuff) => ball(21, 22, 10, of) + gleam('M16 21q0-4 4-5', 2)
const aimed = (cannon: string) => move(-3, -3, turned(-38, cannon))

const cannons = [
  () =>
    move(-3, -3, turned(-38, move(-10, 0, weaponOf('cannon').draw(0))), 1.04) +
    move(8, 22, weaponOf('bomb').draw(0), 1.08),
  () =>
    aimed(
      stock(wood) +
        part('M-28-13L26-9V9L-28 13z', rawIron) +
        shaded('M-27 3L26 2V8L-27 12z', rawIron, 0.35) +
        gleam('M-18-8.5L6-6.5', 2.4) +
        hoops(silk('#a04a34'), 14, -22, -4) +
        part('M24-12H34V12H24z', rawIron) +
        mouth(33, 8.5),
    ) + shot(rawIron),
  () =>
    aimed(
      stock(deepBlue) +
        each([-52, 52, -26, 26], (turn) => crystal(24, turn / 8, 15, 5, '#8fd3f2', 90 + turn)) +
        part('M-26-10Q-12-16 8-11H26V11H8Q-12 16-26 10z', coldIron) +
        shaded('M-25 3H26V10H8Q-12 15-25 9z', coldIron, 0.3) +
        gleam('M-20-7Q-10-10 2-8', 2.4) +
        hoops(deepBlue, 13, -24, 2) +
        mouth(25, 10),
    ) + shot(coldIron),
  () =>
    aimed(
      stock(silk('#7fb4e8')) +
        part('M-26-10Q-12-16 8-11H30V11H8Q-12 16-26 10z', cloudy) +
        shaded('M-25 3H30V10H8Q-12 15-25 9z', cloudy, 0.25) +
        hoops(gold, 13, -24, 14) +
        part('M28-14H38V14H28z', gold) +
        mouth(37, 10) +
        turned(38, cloud(-3, 4, 0.95)),
    ) + shot(cloudy),
  () =>
    aimed(
      stock(leather) +
        part('M-30-11L8-10V10L-30 11z', thunder) +
        gleam('M-20-7H-2', 2.2) +
        hoops(gold, 13, -30) +
        part('M5-9L16-17L18-9L34-13L29-4L39 0L29 4L34 13L18 9L16 17L5 9z', lightning) +
        mouth(23, 6.5) +
        bolt(-11, 0, 0.95, 70),
    ) +
    shot(thunder) +
    bolt(21, 22, 0.5),
  () =>
    aimed(
      each([-40, 40, 0], (turn, i) => tongue(i === 2 ? 23 : 20, turn / 4, i === 2 ? 1 : 0.85, 90 + turn)) +
        stock(leather) +
        part('M-30-11L8-10V10L-30 11z', silk('#c8321f')) +
        gleam('M-20-7H-2', 2.2) +
        hoops(gold, 13, -30, -14) +
        part('M5-10L18-15V15L5 10z', gold),
    ) + shot(flame),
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
    ) + shot(gold),
  () =>
    aimed(
      stock(silk('#5a6fb8')) +
        part('M-28-9Q-10-16 10-9L30-12V12L10 9Q-10 16-28 9z', nightSky) +
        gleam('M-20-7Q-10-10 2-7', 2.4) +
        hoops(silver, 12, -27, 9) +
        part('M28-14H36V14H28z', silver) +
        mouth(35, 10) +
        move(-7, 0, turned(38, bigStar)),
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

const ice = crystal(10, -8, 26, 6.5, '#8fd3f2', -22) + crystal(2, -26, 18, 5, '#a5dcf7', -58)
const bows = [
  () =>
    strung(
      '#fff8e6',
      part(limb, driedCane) + part('M8-9H18V9H8z', leather, 1.8) + gleam('M-2-27Q2-20 7-14', 1.8),
      color.vermilion,
    ),
  () =>
    strung(
      '#e9dfd2',
      part('M-15-36L-9-39Q10-34 15-16L19-9V9L15 16Q10 34-9 39L-15 36Q2 26 6 12L9 0L6-12Q2-26-15-36z', rawIron) +
        crease('M3-28L9-33M9-18L16-21M9 18L16 21M3 28L9 33', rawIron, 2.4) +
        part('M7-10H20V10H7z', silk('#a04a34'), 1.8) +
        gleam('M0-33Q7-28 11-20', 2),
      '#5a4a44',
      rawIron,
    ),
  () =>
    strung(
      '#eaf6ff',
      each([-1, 1], (side) => move(0, 0, ice, 1, side)) + part('M7-9H19V9H7z', deepBlue, 1.8),
      '#5f93cc',
      coldIron,
    ),
  () =>
    strung(
      '#ffffff',
      part('M-13-37Q4-38 14-22Q22-10 22 0Q22 10 14 22Q4 38-13 37Q4 26 7 12Q9 0 7-12Q4-26-13-37z', cloudy) +
        brush('M2-29Q9-25 5-20M2 29Q9 25 5 20', '#7fa6d4', 2) +
        cloud(3, -31, 0.62) +
        cloud(3, 31, 0.62) +
        cloud(15, 0, 0.85, 45),
      '#7fb4e8',
      gold,
    ),
  // All of it is lightning: each limb a bolt.
  () =>
    strung(
      '#fff7c0',
      part(
        'M-15-38L4-33L2-26L15-21L12-13L21-6V6L12 13L15 21L2 26L4 33L-15 38L-5 28L-7 21L4 16L2 9L9 4V-4L2-9L4-16L-7-21L-5-28z',
        lightning,
      ) +
        gleam('M-5-34L-1-32M4-24L9-21M8-12L13-7', 2) +
        part('M5-8H22V8H5z', thunder, 1.9),
      '#7a4fc0',
      lightning,
    ),
  () =>
    strung(
      '#fff1b0',
      tongue(4, -26, 0.8, 12) +
        tongue(4, 26, 0.8, 168) +
        tongue(14, -14, 0.8, 62) +
        tongue(14, 14, 0.8, 118) +
        part(
          'M-13-35Q4-37 10-24Q21-13 18 0Q21 13 10 24Q4 37-13 35Q-4 30 0 19Q8 9 7 0Q8-9 0-19Q-4-30-13-35z',
          silk('#c8321f'),
        ) +
        brush('M2-28Q10-20 11-12M2 28Q10 20 11 12', '#ffd257', 2.2) +
        part('M5-7H20V7H5z', gold, 1.8),
      '#f08a2c',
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
      color.vermilion,
      silver,
    ),
  () =>
    strung(
      '#dce8ff',
      part(
        'M-15-36L-5-39L0-29Q15-22 16-11L23 0L16 11Q15 22 0 29L-5 39L-15 36Q-1 20 5 10L8 0L5-10Q-1-20-15-36z',
        nightSky,
      ) +
        brush('M2-24h.1M10-14h.1M2 24h.1M10 14h.1', '#ffffff', 3.4) +
        move(15, 0, bigStar),
      '#8fa8f0',
      silver,
    ),
]

const raised = (draw: Draw) => () => turned(-45, draw())
export const arms = byTurns(1000, spears.map(raised), cannons, bows.map(raised))
