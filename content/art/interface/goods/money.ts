import { written } from '../../lettering'
import { color } from '../../palette'
import { brush, down, each, move, rod, turned, wash } from '../../picture'
import {
  ball,
  bronze,
  cord,
  crease,
  type DrawnGoods,
  gem,
  gleam,
  gold,
  iron,
  paper,
  part,
  type Stuff,
  shaded,
  silk,
  silver,
  spark,
  stone,
  tassel,
} from './kit'

const ingot = (of: Stuff, line?: number) =>
  part('M-29-11Q0-25 29-11Q14 6 0 6T-29-11z', { ...of, fill: of.base }, line) +
  part('M-19 3Q-19-27 0-27T19 3z', of, line) +
  gleam('M-12-9Q-10-18-2-20', 3.2) +
  part('M-33-19Q-28-21-24-14Q-15 0 0 0T24-14Q28-21 33-19Q36 2 23 21Q12 27 0 27T-23 21Q-36 2-33-19z', of, line) +
  shaded('M31-16Q34 3 22 20Q12 26 0 26Q22 16 31-16z', of, 0.3) +
  gleam('M-30-14Q-30 2-20 15', 3) +
  gleam('M-22-8Q-13 4 0 4.4T21-8', 1.4, 0.6)
/** An ingot that is bound to its owner. */
const boundIngot = (line?: number) =>
  ingot(silver, line) +
  cord('M-31 4Q-14 18 0 17T31 4M0-26V27', color.vermilion, 2.8) +
  part('M0 15Q-17 4-15 17T0 15Q17 4 15 17T0 15z', silk(color.vermilion), 1.8) +
  ball(0, 16, 4.4, silk(color.vermilion), 1.8)

const blankCoin = (of: Stuff, line?: number) =>
  part('M-21 0a21 21 0 1 0 42 0a21 21 0 1 0-42 0zM-5.4-5.4V5.4H5.4V-5.4z', of, line) +
  crease('M-17.6 0a17.6 17.6 0 1 0 35.2 0a17.6 17.6 0 1 0-35.2 0z', of, 1.3) +
  gleam('M-18.6-5Q-15-15-5-18.6', 2)
const coin = (of: Stuff) =>
  blankCoin(of) +
  each(
    [
      ['江', 0, -11.4],
      ['湖', 0, 11.4],
      ['通', 11.4, 0],
      ['宝', -11.4, 0],
    ] as const,
    ([sign, x, y]) => wash(written(x, y, sign, 9.5), '#6b3a1a'),
  )

/** Currencies for prices and purses, which show them at half this size. */
export const purse = {
  ingot: () => ingot(gold, 4),
  boundIngot: () => boundIngot(4),
  coin: () => move(0, 0, blankCoin(bronze, 2.8), 1.45),
}

/** The pearl that dragons play with, among its flames. */
const pearl = () =>
  part(
    'M0-33Q10-25 9-17Q15-20 15-28Q26-16 25-5Q30-8 30-15Q38 5 27 20Q16 32 0 32T-27 20Q-38 5-30-15Q-30-8-25-5Q-26-16-15-28Q-15-20-9-17Q-10-25 0-33z',
    silk('#e8782c'),
  ) +
  wash(
    'M0-24Q5-17 3-10L13-14Q20-8 20 0L27-1Q29 10 22 18Q12 28 0 28T-22 18Q-29 10-27-1L-20 0Q-20-8-13-14L-3-10Q-5-17 0-24z',
    '#ffd768',
  ) +
  ball(0, 9, 17.5, gem('#2f9c98')) +
  brush('M1 10Q2 6 6 9Q8 14 2 17Q-7 18-8 9Q-6-2 5-1Q15 2 14 13', color.cream, 3, 0.95) +
  gleam('M-12 5Q-10-2-5-4', 3)

const bamboo: Stuff = { base: '#a07a35', fill: down('#fff3c9', '#ecca7c', '#c9964a') }
/** Upright, and read from the right. */
const saying = '天地宽多识广里路见书行万读万卷'
/** Bamboo slips, half unrolled. */
const slips = () =>
  turned(
    -7,
    part('M11-27Q22-33 33-27V24Q22 31 11 24z', bamboo) +
      shaded('M26-30L32-27V24L26 27z', bamboo, 0.3) +
      crease('M18-29V27M25-29V27M16-25Q22-28 28-25', bamboo) +
      each([-28, -18, -8, 2, 12], (x, i) =>
        move(
          x,
          i % 2,
          part('M-5-26H5V26H-5z', bamboo, 1.8) +
            wash(
              written(0, -18, saying[i * 3] ?? '', 9) +
                written(0, -0.5, saying[i * 3 + 1] ?? '', 9) +
                written(0, 17.5, saying[i * 3 + 2] ?? '', 9),
              color.ink,
            ),
        ),
      ) +
      cord('M-34-11H33M-34 10H33', color.vermilion, 2.4) +
      gleam('M-31-22V-15M-21-22V-15', 1.6, 0.9),
  )

const ivory: Stuff = { base: '#96692f', fill: down('#fffaea', '#f3dcaa', '#cd9c5c') }
const horn = () =>
  move(
    -1,
    6,
    brush('M13-27Q23-32 32-24M17-35Q27-36 34-29', color.cream, 2.8) +
      part('M-33-14L-27-19Q-20 5-3 4Q10 2 11-17L32-13Q32 23 0 25Q-27 24-33-14z', ivory) +
      shaded('M31-8Q30 22 0 24Q-18 23-27 5Q-16 18 0 17Q21 16 24-13z', ivory, 0.26) +
      part('M-33-14L-27-19L-24-9L-31-4z', { base: color.lacquerLight, fill: color.lacquerLight }, 1.9) +
      part('M-9 3L-1 4L1 25L-11 24z', gold, 1.9) +
      part('M9-19L34-14L32-4Q21-9 11-8z', gold, 2) +
      part('M9-19Q12-25 23-22.5T34-14Q30-9 21-11T9-19z', { base: '#5a3a2a', fill: '#4a2c22' }, 2) +
      cord('M-28-4Q-33 18-7 22', color.vermilion, 2.2) +
      tassel(-28, 2, 14, color.vermilion, 4) +
      gleam('M-22-2Q-18 8-13 9M5 10Q14 6 15-3', 2.4),
  )

const brick = (x: number, y: number) =>
  move(x, y, part('M-11-4H11V5H-11z', { ...stone, base: '#75808a' }, 1.8) + gleam('M-8-1.5H4', 1.4, 0.6))
/** The flag of a gang, for the material that builds it. */
const gangFlag = () =>
  rod('M-17-30V30', color.wood, 3.4) +
  part('M-17-34L-12-27H-22z', gold, 1.8) +
  part('M-15-26Q0-31 14-26T33-27L26-18L33-9L26-1L32 9Q20 13 8 9T-15 9z', silk(color.vermilion)) +
  shaded('M-14 3Q0 0 10 4T28 3L31 8Q20 12 8 8T-14 8z', silk(color.vermilion), 0.3) +
  ball(5, -8.5, 13.5, paper, 1.6) +
  wash(written(5, -8.5, '帮', 20), color.ink) +
  gleam('M-12-19V-4', 2.2, 0.6) +
  brick(-14, 28) +
  brick(9, 28) +
  brick(-3, 18.5)

const straw: Stuff = { base: '#9c7030', fill: down('#fff2c4', '#f1cb78', '#d19c4a') }
/** A hat and a sword, for chivalry. */
const wanderer = () =>
  move(
    2,
    0,
    turned(
      -45,
      part('M-40-3.5L22-4V4L-40 3.5L-45 0z', iron) +
        gleam('M-38-.8H20', 1.5) +
        part('M20-9H25V9H20z', gold, 1.9) +
        part('M25-3.5H38V3.5H25z', silk('#6b3a2c'), 1.9) +
        ball(40, 0, 4, gold, 1.8),
    ),
  ) +
  cord('M-17 15Q-12 27 0 30Q13 27 17 15', color.vermilion, 2.4) +
  part('M0-21Q7-21 11-14L33 10Q30 19 0 20T-33 10L-11-14Q-7-21 0-21z', straw) +
  shaded('M11-13L32 10Q29 18 0 19Q20 8 11-13z', straw, 0.28) +
  crease('M-10-14L-26 14M-5-16L-12 18M5-16L12 18M10-14L26 14M-22 0Q0 8 22 0M-15-8Q0-3 15-8', straw, 1.2) +
  ball(0, 3, 11, paper, 1.6) +
  wash(written(0, 3, '侠', 17), color.vermilion) +
  gleam('M-11-9L-24 5', 2.6, 0.7)

export const money: DrawnGoods = {
  140100: pearl,
  140201: () =>
    move(12, -11, turned(18, coin(bronze))) +
    cord('M-8 8Q2 2 11-10', color.vermilion, 2.4) +
    move(-10, 10, turned(-10, coin(bronze))) +
    cord('M-10 10Q4 4 18 12', color.vermilion, 2.4) +
    tassel(20, 13, 16, color.vermilion, -12),
  140401: () => move(0, 1, boundIngot()),
  140502: () => move(0, 3, ingot(gold)) + spark(17, -21, 8),
  140800: slips,
  141100: horn,
  141200: gangFlag,
  141201: wanderer,
}
