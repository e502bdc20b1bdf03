import { written } from '../../lettering'
import { color, darker } from '../../palette'
import { brush, cos, d, down, each, move, sin, times, turned, twice, wash } from '../../picture'
import {
  ball,
  crease,
  type DrawnGoods,
  gem,
  gleam,
  gold,
  iron,
  jade,
  lacquer,
  paper,
  part,
  porcelain,
  type Stuff,
  shaded,
  silk,
  spark,
} from './kit'

/** A pill with its dark side and its gleam. */
export function pill(x: number, y: number, r: number, of: Stuff, width = 2.2) {
  const at = (angle: number, reach: number) => ({ x: x + r * reach * cos(angle), y: y + r * reach * sin(angle) })
  return (
    ball(x, y, r, of, width) +
    shaded(
      d`M${at(-50, 0.9)}A${r} ${r} 0 0 1 ${at(140, 0.9)}A${r * 1.25} ${r * 1.25} 0 0 0 ${at(-50, 0.9)}z`,
      of,
      0.3,
    ) +
    gleam(d`M${at(185, 0.62)}A${r * 0.62} ${r * 0.62} 0 0 1 ${at(250, 0.62)}`, Math.max(1.8, r * 0.17))
  )
}

const flame =
  'M-23 19Q-34 5-24-11Q-22-3-16 0Q-19-18-3-33Q-2-20 8-13Q11-19 9-27Q25-13 23 1Q27-2 27-8Q34 8 23 20Q12 31 0 31Q-14 31-23 19z'
const ember: Stuff = { base: '#4a2f2c', fill: silk('#6a4640').fill }
/** In a little furnace: one more pill with each step, in a purer fire. */
const smelting = (fire: string, core: string, oven: Stuff, places: [x: number, y: number, r: number][]) =>
  part(flame, { base: fire, fill: silk(fire).fill }) +
  wash('M-17 20Q-23 8-15-1Q-8 4-8-4Q-8-14-2-22Q2-10 10-7Q15-4 15-10Q25 8 17 20z', core) +
  each(places, ([x, y, r]) =>
    move(x, y, pill(0, 0, r, ember) + brush('M-6 4L-2 0L3 3L8-2M-2 0L-1-6M3 3L2 8', core, 1.8)),
  ) +
  part('M-27 14H27L22 33H-22z', oven) +
  shaded('M17 15H26L21 32H4Q15 28 17 15z', oven) +
  part('M-31 9H31V16H-31z', oven) +
  part('M-9 33V27Q-9 20 0 20T9 27V33z', { base: oven.base, fill: down(core, fire) }, 1.8) +
  gleam('M-27 12H-10M-22 20L-20 27', 2, 0.7)

const blood = gem('#c4202c')
const steel: Stuff = { base: '#5f7d96', fill: silk('#7fa0b8').fill }
const wind = '#d9f4ec'
const snow: Stuff = { base: '#7f9fbd', fill: silk('#e6f1f8').fill }
const horn: Stuff = { base: '#6a5148', fill: silk('#8d6f5f').fill }

/** One end of a thunderbolt sceptre, to the right. */
const prongs =
  part('M10-5Q18-18 31-11Q38-7 43 0Q38 7 31 11Q18 18 10 5zM19-3.5H34Q26-11 19-3.5zM19 3.5Q26 11 34 3.5z', gold, 1.9) +
  gleam('M17-8Q22-12 28-10', 1.6)

export const pills: DrawnGoods = {
  142100: () => smelting('#e8672c', '#ffc85a', silk('#a5654a'), [[0, -1, 13]]),
  142103: () =>
    smelting('#f0a528', '#fff0a8', silk('#5f7f86'), [
      [-11, 0, 11],
      [11, 0, 11],
    ]),
  142106: () =>
    smelting('#2f86c9', '#c9f4ff', gold, [
      [0, -11, 10],
      [-11, 2, 10],
      [11, 2, 10],
    ]) + spark(23, -23, 8),
  // In its lacquer box
  142101: () =>
    move(0, -12, ball(0, 0, 21, lacquer) + brush('M-16 0A16 16 0 0 1 16 0', color.gold, 1.8)) +
    part('M-30 4V19Q-28 32 0 32T30 19V4z', lacquer) +
    part('M-30 4Q-29-6 0-6T30 4T0 14T-30 4z', gold, 1.8) +
    wash('M-25 4Q-24-2.5 0-2.5T25 4T0 10.5T-25 4z', '#7a1d1d') +
    pill(0, -6, 16, jade) +
    part('M-17 14Q0 18 17 14V28Q0 32-17 28z', paper, 1.6) +
    wash(written(0, 22.5, '六十', 14), color.vermilion) +
    gleam('M-26.5 12V19', 2.4) +
    spark(13, -20, 8),
  // On the clouds
  142102: () =>
    twice(
      part('M8 26Q34 30 33 16Q32 7 23 9Q25-4 15-6Q6-5 4 10z', silk('#bfe0ee')) +
        brush('M27 20Q30 13 24 14Q19 16 23 20', '#5f93b0', 1.8),
    ) +
    pill(0, -8, 22, gold) +
    crease('M0-8Q4-12 7-7Q8 1 0 2Q-11 1-11-9Q-9-20 2-20Q15-19 16-6', gold, 2.2) +
    part('M-24 30Q-31 21-21 18Q-19 9-9 12Q0 4 9 12Q19 9 21 18Q31 21 24 30Q0 34-24 30z', silk('#eef7fa')) +
    brush('M-13 24Q-6 25-6 19Q-10 15-13 19M13 24Q6 25 6 19Q10 15 13 19', '#7fb0c9', 2) +
    spark(19, -25, 9),

  // For mounts
  200006: () =>
    part('M-32 17H32Q29 33 0 33T-32 17z', porcelain) +
    part('M-32 17Q-30 9 0 9T32 17T0 25T-32 17z', porcelain, 1.8) +
    brush('M-23 27Q0 33 23 27', color.indigo, 1.8) +
    move(
      -6,
      0,
      part('M0-33Q5-20 13-10Q20 0 18 7Q14 19 0 19T-18 7Q-20 0-13-10Q-5-20 0-33z', blood) +
        shaded('M2-26Q6-14 10-5Q14 8-6 17Q16 19 17 5Q18 0 12-10z', blood, 0.3) +
        gleam('M-12 4Q-12-3-7-10', 3.4),
    ) +
    pill(17, 11, 10.5, silk('#a8242c')),
  200007: () =>
    turned(-42, twice(prongs)) +
    pill(0, 0, 17, steel) +
    turned(
      -42,
      part('M-5-16.5Q0-18 5-16.5Q10 0 5 16.5Q0 18-5 16.5Q0 0-5-16.5z', gold, 1.7) +
        each([-9, 0, 9], (y) => ball(y ? 4 : 5, y, 2, gem(color.vermilion), 1.1)),
    ) +
    gleam('M-11-4Q-10-9-5-11', 2.8),
  200010: () =>
    each(
      ['M-32-14H6Q17-15 16-24Q13-32 5-28Q2-24 6-21', 'M-33 4H-6', 'M-28 20H2Q10 21 9 28Q5 33 0 29'],
      (path) => brush(path, darker('#3f8f86', 0.5), 7.6) + brush(path, wind, 4),
    ) +
    pill(13, 4, 18, silk('#37a394')) +
    brush('M4 8Q10 14 17 10Q22 5 17 1Q12-1 11 4', wind, 2.6),
  // In a horseshoe, in the snow
  200011: () =>
    part('M-28-27Q-36 3-24 18Q-12 31 0 31T24 18Q36 3 28-27L15-30Q20-8 13 4Q7 12 0 12T-13 4Q-20-8-15-30z', iron) +
    shaded('M24-26Q30 2 18 16Q10 26-4 30Q14 32 24 18Q35 3 27-27z', iron, 0.3) +
    brush('M-22-19L-23-12M-22-2L-19 5M22-19L23-12M22-2L19 5', '#4a5a64', 3.4) +
    gleam('M-28-20Q-30-8-27 3', 2.2) +
    pill(0, -8, 16.5, silk('#3f8fdc')) +
    brush('M0-16V0M-7-12L7-4M7-12L-7-4', '#eaf6ff', 2.2) +
    part('M-32 28Q-34 18-24 18Q-17 10-9 17Q0 10 8 18Q17 11 24 18Q33 18 33 27Q32 33 24 33H-24Q-31 33-32 28z', snow) +
    brush('M-22 25Q-18 21-13 24M6 26Q10 21 15 24', '#a9c4da', 1.8),

  // For partners
  200009: () =>
    part('M-25 22Q-31-2-14-18Q0-31 22-33Q10-18 10-2Q10 14 3 28Q-14 32-25 22z', horn) +
    shaded('M16-30Q4-16 3 0Q3 16-6 29Q2 29 4 26Q10 12 10-2Q10-16 20-32z', horn) +
    brush('M-10 22Q-16-4 12-27', '#fff6df', 3) +
    gleam('M-21 8Q-20-4-12-13', 2.4, 0.6) +
    part('M-27 17Q-12 27 7 18L5 29Q-12 36-26 28z', gold) +
    pill(19, 16, 13, silk('#e06fa4')),
  200012: () =>
    times(5, (i) => turned(i * 30 - 60, part('M-3-29L0-35L3-29z', gold, 1.8))) +
    pill(0, 4, 28.5, silk('#2f8fb8')) +
    part('M-22 5Q-11-10 0-10T22 5Q11 19 0 19T-22 5z', porcelain, 1.9) +
    ball(0, 4.5, 9.5, silk('#5a3416'), 1.8) +
    spark(0, 4.5, 7),
  200013: () =>
    twice(
      part('M4 30Q20 32 32 14Q20 12 12 18z', silk('#f08fa8'), 1.9) +
        part('M0 31Q14 30 22 10Q10 10 2 18z', silk('#f7b3c2'), 1.9),
    ) +
    part('M0 32Q-13 24 0 8Q13 24 0 32z', silk('#fbd0d8'), 1.9) +
    pill(0, -9, 22, silk('#5b3f8f')) +
    wash('M0-29A20 20 0 0 0 0 11A10 10 0 0 0 0-9A10 10 0 0 1 0-29z', '#f7efe0') +
    wash('M-3.4 1a3.4 3.4 0 1 0 6.8 0a3.4 3.4 0 1 0-6.8 0z', '#5b3f8f') +
    wash('M-3.4-19a3.4 3.4 0 1 0 6.8 0a3.4 3.4 0 1 0-6.8 0z', '#f7efe0'),
  200008: () =>
    each(
      [
        [-14, -18, 7],
        [4, -25, 5.5],
        [17, -15, 8],
      ] as const,
      ([x, y, r]) => pill(x, y, r, blood, 1.9),
    ) +
    part('M-31 0Q-26-11-16-8Q-10-15-2-9Q6-15 13-8Q26-12 31 0Q20 12 0 12T-31 0z', blood) +
    part('M-33-1Q0 14 33-1Q33 20 19 27L21 33H13L11 30H-11L-13 33H-21L-19 27Q-33 20-33-1z', {
      ...iron,
      fill: silk('#55606a').fill,
    }) +
    gleam('M-27 7Q-25 16-18 21', 2.8, 0.6) +
    brush('M-20 12Q0 21 20 12', color.gold, 2),
}
