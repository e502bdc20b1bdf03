import { written } from '../../lettering'
import { color, darker } from '../../palette'
import { brush, dot, down, each, move, rod, turned, twice, wash } from '../../picture'
import { herbs, leaf, lobes } from './herbs'
import {
  ball,
  bronze,
  cord,
  crease,
  type DrawnGoods,
  gem,
  gleam,
  gold,
  jade,
  paper,
  part,
  porcelain,
  type Stuff,
  shaded,
  silk,
  spark,
  tassel,
  wood,
} from './kit'
import { pill, pills } from './pills'

const gourdSkin: Stuff = { base: '#b56f2c', fill: silk('#e2a04a').fill }
const brown = silk('#a8502f')

/** A porcelain vial under a cloth that shows what is in it. */
const vial = (cloth: string, sign: string, rings: string = color.indigo) =>
  part('M-10-14Q-10-7-18-2Q-28 6-28 16Q-28 32-5 32T18 16Q18 6 8-2Q0-7 0-14z', porcelain) +
  shaded('M2-6Q15 6 14 16Q13 28-6 31Q18 33 17 16Q17 6 8-1z', porcelain, 0.28) +
  brush('M-26.5 11Q-5 18 16.5 11M-26 21.5Q-5 29 16 21.5', rings, 1.8, 0.9) +
  part('M-13 5.5L-5-1.5L3 5.5V22L-5 28L-13 22z', silk(cloth), 1.7) +
  wash(written(-5, 13, sign, 14), color.cream) +
  gleam('M-23 14Q-22 6-15 1', 3) +
  part('M-14-15Q-19-27-5-32Q9-27 4-15L9-9Q-5-5-19-9z', silk(cloth)) +
  crease('M-8-17Q-11-24-6-28M-1-17Q3-23 0-28', silk(cloth)) +
  cord('M-13.5-15.5Q-5-12 3.5-15.5', '#e8bd58', 2)

const ear = 'M15-19Q27-22 27-13T15-7'
/** A bottle whose label shows how it multiplies experience. */
const draught = (glaze: string, drip: string, sign: string, ears?: Stuff, foot = '') =>
  (ears ? twice(brush(ear, darker(ears.base, 0.62), 7) + brush(ear, ears.base, 2.8)) : '') +
  part('M-8-21Q-8-15-17-11Q-28-5-26 7Q-23 20-15 31Q0 35 15 31Q23 20 26 7Q28-5 17-11Q8-15 8-21z', silk(glaze)) +
  wash(
    'M-8-20Q-8-15-17-10Q-27-4-25 6Q-21 12-18 4Q-14-2-10 4Q-5 10 0 2Q5-4 10 3Q14 12 18 4Q22-1 25 5Q27-4 17-10Q8-15 8-20z',
    drip,
  ) +
  shaded('M14-11Q22-2 19 9Q16 22 6 32Q12 32 15 30Q23 19 25 7Q27-5 14-11z', silk(glaze), 0.3) +
  foot +
  ball(0, 9, 13, paper, 1.8) +
  wash(written(0, 9, sign, 21), color.vermilion) +
  gleam('M-21-1Q-20-6-14-8', 3) +
  part('M-11-24H11V-18H-11z', silk(glaze), 1.9) +
  part('M-8-24Q-12-33 0-33T8-24z', silk(color.vermilion), 1.9)

const clay = silk('#7a4430')
const bell = (of: Stuff) =>
  ball(0, 24, 4.5, gold, 1.8) +
  part('M-15 20Q-12 10-11 0Q-10-13 0-13T11 0Q12 10 15 20Q8 17 5 21Q0 17-5 21Q-8 17-15 20z', of) +
  shaded('M4-11Q7 4 6 18Q10 17 14 19Q11 8 10 0Q9-10 4-11z', of) +
  part('M-11.5 3Q0 7 11.5 3L12.5 9Q0 13-12.5 9z', gold, 1.6) +
  gleam('M-7-1Q-7-7-3-9', 2.2) +
  part('M-4-18H4V-12H-4z', gold, 1.7)

const bronzeGreen: Stuff = { base: '#3f7f70', fill: silk('#5fa590').fill }
const cauldron =
  twice(part('M18-12V-29H32V-12H27V-24H23V-12z', gold, 1.9) + part('M14 12L25 10L24 32H15L16 22z', bronzeGreen)) +
  part('M-28-8H28Q31 14 16 21H-16Q-31 14-28-8z', bronzeGreen) +
  shaded('M20-6Q20 12 4 20H16Q30 13 27-7z', bronzeGreen) +
  part('M-6 17H6L5 32H-5z', bronzeGreen) +
  part('M-32-15H32V-7H-32z', gold) +
  brush('M-16 12Q-20 1-12 0Q-5 1-8 7Q-11 8-12 5M16 12Q20 1 12 0Q5 1 8 7Q11 8 12 5', '#ffe9a8', 2.2) +
  ball(0, 5, 4, gem(color.vermilion), 1.6) +
  gleam('M-24-2Q-24 6-20 11M-28-12H-8', 2.2)

/** Steamed in the shape of a flower. */
const cake = (x: number, y: number) =>
  move(
    x,
    y,
    move(0, 7, part(lobes(6, 15), silk('#f0d6c0')), 1, 0.74) +
      move(0, 0, part(lobes(6, 15), { base: '#c9a083', fill: silk('#fff6ea').fill }, 1.6), 1, 0.74) +
      wash('M-5 0a5 3.8 0 1 0 10 0a5 3.8 0 1 0-10 0z', '#d93a3a') +
      gleam('M-10-2Q-9-5-6-6', 1.8),
  )

const smoke = 'M0-18Q-8-31 5-29Q14-26 20-22Q30-19 29-27Q25-33 19-28'
const basket = silk('#dba75c')

const paw = (x: number, y: number, size: number, paint: string) =>
  move(
    x,
    y,
    wash('M0-1Q6 0 7 6Q6 10 0 8Q-6 10-7 6Q-6 0 0-1z', paint) +
      each(
        [
          [-8, -2],
          [-3, -7],
          [3, -7],
          [8, -2],
        ] as const,
        ([dx, dy]) => dot(dx, dy, 2.5, paint),
      ),
    size,
  )

export const remedies: DrawnGoods = {
  ...pills,
  ...herbs,
  142306: () =>
    cord('M-12-12Q-14-29 0-30T12-12', '#e0608a', 3) +
    each([1, -1], (side) => move(side * 14, 1, turned(side * -16, bell(silk('#8a4fb0'))), 1.02)) +
    each([-60, -40, -20, 0, 20, 40, 60], (angle) =>
      move(0, -17, turned(angle, brush('M0 0V-13', darker('#f08ab0', 0.5), 4) + brush('M0 0V-13', '#ffb3cc', 2.2))),
    ) +
    ball(0, -17, 4.5, gold, 1.7),
  142309: () => pill(0, -24, 8, gold) + pill(-9, -16, 8, gold) + pill(9, -16, 8, gold) + cauldron,
  143603: () =>
    brush(smoke, '#5a4a6a', 6.8) +
    brush(smoke, '#f6f0fa', 3.6) +
    each(
      [-16, 16, 0],
      (x) =>
        rod(`M${x * 0.5} 10L${x} ${x ? -9 : -15}`, '#b5562f', 3.2) + ball(x, x ? -11 : -17, 3.4, gem('#ff8a2b'), 1.5),
    ) +
    part('M-28 8H28Q27 26 13 28L16 33H-16L-13 28Q-27 26-28 8z', jade) +
    part('M-31 4H31V12H-31z', jade) +
    wash(written(0, 20, '悟', 15), '#1f5a44') +
    gleam('M-23 16Q-22 21-17 24', 2.8),
  200000: () => vial(color.vermilion, '丹') + pill(23, 24, 8.5, brown),
  200001: () =>
    vial('#4a3a9c', '大', color.goldDeep) + pill(16, 25, 8, gold) + pill(27, 26, 7.5, gold) + pill(22, 14, 8, gold),
  200002: () => draught('#5fae8a', '#c4ecd2', '一'),
  200003: () => draught('#e0a02c', '#fff0b0', '二', bronze),
  200004: () =>
    draught('#2f5fae', '#8fc4f0', '三', gold, part('M-17 26Q0 31 17 26L15 33H-15z', gold, 1.8)) + spark(21, -22, 8),
  200005: () =>
    move(
      -4,
      0,
      part('M-15-13Q-30-7-29 8Q-28 25-16 32H16Q28 25 29 8Q30-7 15-13z', clay) +
        shaded('M14-10Q24 0 20 14Q16 27 4 31H16Q28 24 28 8Q29-6 14-10z', clay) +
        part('M0-9L18 9L0 27L-18 9z', silk(color.vermilion), 1.8) +
        wash(written(0, 9, '红', 19), '#ffe9b0') +
        gleam('M-25 6Q-25-2-19-6', 3) +
        part('M-17-15Q-17-32 0-32T17-15L22-7Q0-2-22-7z', silk(color.vermilion)) +
        crease('M-7-17Q-9-25-4-28M6-17Q8-23 5-28', silk(color.vermilion)) +
        cord('M-16.5-15Q0-10 16.5-15', '#e8bd58', 2.6),
    ) +
    part('M12 19H34Q33 32 23 32T12 19z', porcelain) +
    `<ellipse cx="23" cy="19" rx="11" ry="3.6" fill="#c4472c" stroke="#4a3a3a" stroke-width="1.8"/>`,
  // A bowl of hot soup
  200014: () =>
    each([-12, 1, 14] as const, (x, i) => {
      const steam = `M${x}-12Q${x - 8}-19 ${x}-25Q${x + 7}-31 ${x + 1}-${i === 1 ? 38 : 34}`
      return brush(steam, '#6a5a50', 5.6) + brush(steam, '#fbf5ea', 3)
    }) +
    part('M-12 23H12L15 33H-15z', porcelain) +
    part('M-32 0H32Q31 26 0 28Q-31 26-32 0z', porcelain) +
    shaded('M31 1Q30 25 0 27Q21 18 21 1z', porcelain, 0.28) +
    brush('M-28 11Q0 22 28 11', color.indigo, 2.2) +
    part('M-32 0a32 10 0 1 0 64 0a32 10 0 1 0-64 0z', porcelain) +
    part('M-26 .5a26 7 0 1 0 52 0a26 7 0 1 0-52 0z', silk('#d9903a'), 1.5) +
    leaf(-6, 0, 11, 5, -84) +
    leaf(6, 2, 10, 5, 80) +
    leaf(0, -2, 9, 4, 96) +
    gleam('M-26 9Q-22 18-14 21', 2.6),
  223600: () =>
    leaf(-4, 24, 32, 15, -78) +
    leaf(4, 24, 32, 15, 78) +
    part('M4-33Q7-24 17-18Q30-9 28 7Q24 27 0 28Q-25 27-28 7Q-29-10-14-19Q0-25 4-33z', {
      base: '#d9566a',
      fill: down('#f0657f', '#f7a08f', '#ffe0a8'),
    }) +
    shaded('M10-21Q24-8 18 9Q12 24-4 27Q23 27 27 7Q29-9 10-21z', silk('#d9566a'), 0.22) +
    crease('M4-31Q-6-14-1 4Q2 16 0 25', silk('#c9455a'), 2) +
    gleam('M-21 2Q-21-8-13-13', 3.4),
  223601: () =>
    part('M-33 7Q-30-5 0-5T33 7V21Q30 33 0 33T-33 21z', basket) +
    wash('M-29 7Q-26-1.5 0-1.5T29 7T0 15.5T-29 7z', '#5f8a3f') +
    cake(-14, 2) +
    cake(14, 2) +
    cake(0, -13) +
    part('M-33 7Q-28 17 0 17T33 7V21Q30 33 0 33T-33 21z', basket) +
    brush('M-31 17Q-26 25 0 25T31 17', darker(basket.base, 0.4), 1.8) +
    gleam('M-29 13Q-25 18-14 20', 2),
  223603: () =>
    ball(-18, -3, 12, silk('#f2994a')) +
    part('M14-25Q20-25 20-16Q32-8 29 3Q26 11 14 10Q3 9 3-3Q4-10 9-16Q9-25 14-25z', silk('#b9cc4a')) +
    part('M-3-31Q0-26 6-23Q12-16 8-9Q2-2-5-3Q-14-5-15-12Q-15-20-8-24Q-3-27-3-31z', silk('#f2879a')) +
    each(
      [
        [-8, -4],
        [0, -6],
        [8, -4],
        [-4, 3],
        [4, 3],
      ] as const,
      ([x, y]) => pill(x, y, 5.4, silk('#7a3f9c'), 1.7),
    ) +
    part('M-33 4Q0 12 33 4Q30 19 12 21L17 32H-17L-12 21Q-30 19-33 4z', porcelain) +
    brush('M-27 11Q0 18 27 11M-14 28H14', color.indigo, 2) +
    gleam('M-21 -6Q-20-10-16-11M-10-14Q-9-19-6-20M16-18V-15', 2.4),
  223604: () =>
    part('M-4-33H5L4-24H-3z', wood) +
    part('M-5-25Q-15-21-14-12Q-13-6-9-3Q-25 3-25 16Q-24 32 0 32T25 16Q25 3 9-3Q14-6 14-12Q15-21 6-25z', gourdSkin) +
    shaded('M8-22Q13-14 5-4Q23 6 20 18Q17 29 2 31Q24 31 24 16Q24 4 8-3Q16-12 8-22z', gourdSkin, 0.28) +
    gleam('M-9-12Q-9-18-5-20', 2.6) +
    gleam('M-19 15Q-18 7-12 3', 3.2) +
    part('M0 3L13 16L0 29L-13 16z', silk(color.vermilion), 1.7) +
    wash(written(0, 16, '酒', 15), color.cream) +
    cord('M-9.5-3Q0 1 9.5-3', color.vermilion, 3) +
    cord('M9-3Q19-9 22-1', color.vermilion, 2) +
    tassel(23, 1, 17, color.vermilion, -8),
  223605: () =>
    turned(-24, part('M-9-2V-20Q-17-27-10-32Q-5-35-2-30Q3-36 7-31Q11-25 4-20V-2z', silk('#fff3dc'))) +
    turned(
      22,
      part('M0-2Q-8-12 0-24L-6-34Q1-31 3-28Q6-32 12-33L7-24Q14-12 6-2z', silk('#7fa8bd')) + dot(3, -9, 1.6, color.ink),
    ) +
    part('M-20-6Q-33 10-27 25Q-20 33 0 33T27 25Q33 10 20-6z', silk('#e8b04a')) +
    part('M-24-11Q-12-6 0-10T24-11L20-2Q0 4-20-2z', silk('#f2cd7a')) +
    cord('M-19-2Q0 4 19-2', color.vermilion, 2.6) +
    paw(0, 17, 1.45, '#7a3a24') +
    gleam('M-23 15Q-23 8-19 4', 3),
}
