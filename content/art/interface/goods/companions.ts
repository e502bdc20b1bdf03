import { lettering, written } from '../../lettering'
import { darker } from '../../palette'
import { across, brush, d, down, each, move, rimmed, times, turned, twice, wash } from '../../picture'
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
  leather,
  part,
  type Stuff,
  shaded,
  silk,
  silver,
  spark,
  tassel,
} from './kit'

/** One of six steps, named after the color of the pattern on it. */
interface Grade {
  step: number
  metal: Stuff
  /** In the color of the pattern. */
  tint: string
  cloth: Stuff
}
const rainbow: Stuff = {
  base: '#a8487e',
  fill: across('#f2586a', '#f7a94a', '#f4dc62', '#6cc87a', '#4fa6e8', '#a46ae6'),
}
const whiteGold: Stuff = { base: '#b98a3a', fill: down('#ffffff', '#fff3cf', '#f0cd7c') }
/** The first is pale on its green ground. */
const cloths: Record<number, Stuff> = { 0: silk('#b4e6d0'), 3: whiteGold, 5: rainbow }
const grades = (
  [
    [iron, '#3d8f74'],
    [bronze, '#2f8cc4'],
    [silver, '#9250c8'],
    [gold, '#f0962a'],
    [gold, '#d8352b'],
    [gold, '#e0489c'],
  ] as const
).map(([metal, tint], step): Grade => ({ step, metal, tint, cloth: cloths[step] ?? silk(tint) }))
const ivory: Stuff = { base: '#a8814a', fill: silk('#f3e2bb').fill }
/** A stud, and a jewel from the third step on. */
const jewel = (x: number, y: number, radius: number, { step, tint, metal }: Grade) =>
  step < 2
    ? ball(x, y, radius * 0.7, metal, 1.7)
    : ball(x, y, radius, metal, 1.8) +
      ball(x, y, radius * 0.62, gem(tint), 1.2) +
      gleam(d`M${x - radius * 0.25} ${y - radius * 0.25}h.1`, 1.8)

const claws = (grade: Grade) => {
  const claw = (x: number, y: number, size: number) =>
    move(
      x,
      y,
      part('M-8-6Q-10 6-4 14Q2 24 13 29Q9 18 9 8Q10 0 8-7z', grade.metal) +
        shaded('M3-5Q4 12 12 27Q7 16 8 6L7-6z', grade.metal, 0.3) +
        gleam('M-4 0Q-4 8 1 14', 2),
      size,
    )
  const socket = (x: number, y: number) =>
    move(x, y, part('M-10-9Q0-13 10-9L10 1L0 9L-10 1z', grade.cloth, 1.9) + gleam('M-6-7Q-3-8.5 0-8.5', 1.6))
  return (
    part('M-31-14Q-34-30-18-31Q0-37 17-30Q31-28 29-10Q22 6 0 7Q-24 6-31-14z', leather) +
    shaded('M24-23Q29-14 26-8Q18 5 0 5Q18-4 24-23z', leather, 0.3) +
    claw(-21, 0, 0.94) +
    claw(18, 0, 0.94) +
    claw(-2, 4, 1.04) +
    socket(-21, -4) +
    socket(18, -4) +
    socket(-2, -1) +
    (grade.step ? part('M-25-28Q0-36 24-27L25-20Q0-28-26-21z', grade.metal, 1.8) : '') +
    (grade.step > 2 ? each([-21, 18], (x) => part(`M${x - 4}-11L${x}-23L${x + 4}-11z`, grade.metal, 1.7)) : '') +
    jewel(-2, -16, 7, grade) +
    gleam('M-27-9Q-26-11-23-11.5', 2)
  )
}

const tusks = (grade: Grade) =>
  twice(
    (grade.step > 2 ? part('M2 26Q18 32 25 20Q30 12 28 4Q20 14 4 12z', ivory, 1.9) : '') +
      part('M0 20Q33 18 33-10Q32-24 21-34Q22-18 15-8Q9 1 0 3z', ivory) +
      shaded('M0 20Q33 18 33-10Q32-24 21-34Q30-16 22-2Q15 10 0 12z', ivory, 0.22) +
      part('M12-4L24 10L18 15L8 1z', grade.step ? grade.metal : leather, 1.8),
  ) +
  gleam('M-23-25Q-22-14-17-7', 2.4) +
  part('M-10 2Q0-4 10 2L12 20Q0 30-12 20z', grade.cloth) +
  jewel(0, 11, 7.5, grade)

const barding = (grade: Grade) => {
  const row = (size: number, of: Stuff) =>
    move(
      0,
      -18 + 18 * size,
      part('M-32-12Q-38 18 0 33Q38 18 32-12Q14 4 0 4T-32-12z', of, 2 / size) +
        crease('M0 10V31M-9 10L-10 26M9 10L10 26M-17 4L-19 20M17 4L19 20M-25-2L-27 11M25-2L27 11', of, 1.5 / size),
      size,
    )
  return (
    row(1, grade.metal) +
    row(0.84, grade.cloth) +
    row(0.75, grade.metal) +
    row(0.58, grade.cloth) +
    part('M-33-18L-15-32Q-12-9 0-9T15-32L33-18L31-6Q21-8 15-1Q8 8 0 8T-15-1Q-21-8-31-6z', grade.metal) +
    (grade.step ? brush('M-27-14Q-17-14-11-6Q-6 2 0 2T11-6Q17-14 27-14', grade.cloth.fill, 3) : '') +
    (grade.step > 2 ? twice(part('M14-9Q26-8 37-20Q36-4 24 4Q16 4 14-9z', ivory, 1.8)) : '') +
    gleam('M-28-18L-18-26', 2.2) +
    jewel(0, 1, 8, grade)
  )
}

const helmet = (grade: Grade) =>
  (grade.step > 3 ? twice(part('M2-22Q6-36 20-35Q14-31 15-28Q24-30 27-24Q18-22 12-14z', grade.cloth, 1.9)) : '') +
  part(
    'M-17-14Q-26-26-19-33Q-12-29-8-21Q0-24 8-21Q12-29 19-33Q26-26 17-14Q22-4 16 8L11 28Q0 37-11 28L-16 8Q-22-4-17-14z',
    grade.metal,
  ) +
  shaded('M12-18Q20-4 13 8L9 28Q5 33 0 33Q6 18 6 0z', grade.metal, 0.25) +
  part('M0-21L7-8L5 20L0 27L-5 20L-7-8z', grade.cloth, 1.8) +
  twice(wash('M8-3Q15-8 17-3Q15 4 9 3z', '#2a1c1a') + brush('M5 28h.1', '#2a1c1a', 3.4)) +
  gleam('M-15-25Q-13-21-11-18M-14 9L-11 21', 2.2) +
  (grade.step > 2 ? part('M-5-15Q-3-28 1-37Q4-26 5-15Q0-11-5-15z', ivory, 1.9) : '') +
  jewel(0, -10, 6.5, grade)

const saddle = (grade: Grade) =>
  part('M-27-6H27L31 21Q0 31-31 21z', grade.cloth) +
  brush('M-27 17Q0 26 27 17', grade.metal.fill, 3) +
  (grade.step > 1 ? each([-26, 26], (x) => tassel(x, 18, 14, grade.step > 3 ? '#f2b53a' : '#c63a2c')) : '') +
  part('M-33-22Q-29-31-22-25Q-15-9 0-9Q15-10 18-28Q24-36 32-29Q34-10 22 4Q0 12-22 4Q-34-6-33-22z', leather) +
  shaded('M29-27Q31-10 21 2Q0 10-18 4Q14 4 22-12z', leather, 0.3) +
  part('M-33-22Q-29-31-22-25L-20-20Q-26-19-32-14zM18-28Q24-36 32-29L32-20Q25-21 17-20z', grade.metal, 1.8) +
  gleam('M-19-14Q-12-4 1-4', 2.2) +
  brush('M2 4V15', '#4a2a1c', 4.4) +
  part('M-8 30Q-8 14 2 14T12 30zM-3 26H7Q6 19 2 19T-3 26z', grade.metal, 1.8) +
  (grade.step ? jewel(25, -25, 5.5, grade) : '')

const horseshoe = (grade: Grade) =>
  (grade.step > 2 ? move(0, -14, twice(part('M18 14Q32 14 37 2L31 3L37-8L30-6L34-18Q20-15 16 0z', ivory, 1.9))) : '') +
  part(
    'M-13 32H-25Q-31 16-29-2Q-25-30 0-30T29-2Q31 16 25 32H13Q18 14 15-1Q12-14 0-14T-15-1Q-18 14-13 32z',
    grade.metal,
  ) +
  shaded('M25-8Q29 14 24 30H15Q20 14 19 0z', grade.metal, 0.3) +
  brush('M-20 26Q-25 8-21-5Q-16-22 0-22T21-5Q25 8 20 26', grade.cloth.fill, 4.6) +
  brush('M-20.5 22h.1M-22.5 10h.1M-20.5-3h.1M20.5 22h.1M22.5 10h.1M20.5-3h.1', '#2f211e', 3.4) +
  gleam('M-27-4Q-24-22-10-27', 2.4) +
  jewel(0, -22, 7, grade)

const ofMounts = [claws, tusks, barding, helmet, saddle, horseshoe]

const blossom = (grade: Grade) => {
  const petal = (turn: number, long: number) =>
    turned(
      turn,
      part(
        `M0 14Q-19-2-9-${long - 13}Q-6-${long - 6} 0-${long}Q6-${long - 6} 9-${long - 13}Q19-2 0 14z`,
        grade.cloth,
        1.9,
      ) +
        wash(`M0 6Q-8-6 0-${long - 8}Q8-6 0 6z`, '#ffffff50') +
        gleam(`M-8-7Q-9-14-5-${long - 12}`, 1.8, 0.7),
    )
  return move(
    0,
    5,
    (grade.step > 2 ? petal(-88, 32) + petal(88, 32) : '') +
      (grade.step ? petal(-64, 35) + petal(64, 35) : '') +
      petal(-34, 36) +
      petal(34, 36) +
      petal(0, 38) +
      part('M-21 5Q-12 8-9-1Q-4 7 0-4Q4 7 9-1Q12 8 21 5Q19 20 5 21L3 29H-3L-5 21Q-19 20-21 5z', grade.metal) +
      jewel(0, 10, 7, grade),
  )
}

/** Its loops show their inner side, and its ends fly. */
const bow = (grade: Grade) => {
  const inner: Stuff = { base: grade.tint, fill: darker(grade.tint, 0.35) }
  const hem = grade.step > 2 ? gold.fill : '#fff6dc'
  return (
    twice(
      part('M1 1Q10 9 8 19Q7 28 14 36L20 27L31 31Q21 21 21 12Q19 1 8-5z', grade.cloth) +
        brush('M12.5 31L19.5 23L26 26', hem, 2.4) +
        crease('M8 4Q15 11 14 22', grade.cloth, 1.6) +
        part('M6-8Q15-23 29-21Q34-10 27-2Q16 2 6-4z', inner, 2) +
        part('M0-5Q8-33 27-32Q37-29 35-15Q34 5 20 9Q8 9 0 0Q12 1 21-5Q29-12 26-20Q15-21 7-8z', grade.cloth) +
        brush('M9-17Q16-28 26-28Q32-26 31-15Q30 1 20 5', hem, 2.4),
    ) +
    (grade.step > 2 ? tassel(0, 8, 22, '#f2b53a') : '') +
    part('M-8-13Q0-16 8-13Q11-5 8 5Q0 8-8 5Q-11-5-8-13z', grade.metal) +
    jewel(0, -4, 6.5, grade)
  )
}

const beads = (grade: Grade) => {
  const row = (count: number, wide: number, deep: number, radius: number, of: Stuff) =>
    times(count, (i) => {
      const part = (2 * i) / (count - 1) - 1
      return ball(wide * Math.sin(part * 1.75), -24 + deep * Math.cos(part * 1.5), radius, of, 1.6)
    })
  return (
    row(13, 29, 38, 5, grade.step > 1 ? grade.metal : ivory) +
    (grade.step ? row(9, 18, 24, 3.6, grade.cloth) : '') +
    each([-18, 18], (x) => tassel(x, 10, 16, grade.tint)) +
    part('M0 4L12 12L8 26L0 33L-8 26L-12 12z', grade.metal) +
    jewel(0, 17, 8, grade)
  )
}

const knot = (grade: Grade) => {
  const loops =
    'M0-22Q-7-33 0-34T0-22M-15-7Q-31-6-31-14T-15-7M15-7Q31-6 31-14T15-7' +
    (grade.step > 1 ? 'M-10-16Q-25-21-20-27T-10-16M10-16Q25-21 20-27T10-16' : '') +
    (grade.step > 3 ? 'M-12 4Q-28 11-24 17T-12 4M12 4Q28 11 24 17T12 4' : '')
  return (
    cord(loops, grade.tint, 3.4) +
    part('M0-25L20-5L0 15L-20-5z', grade.cloth) +
    crease('M-5-20L15 0M-10-15L10 5M-15-10L5 10M5-20L-15 0M10-15L-10 5M15-10L-5 10', grade.cloth, 1.8) +
    gleam('M-15-6L-2-19', 2) +
    tassel(-7, 14, 20, grade.tint, 6) +
    tassel(7, 14, 20, grade.tint, -6) +
    jewel(0, -5, 8, grade)
  )
}

/** A charm of paper, folded to a triangle and framed in brocade. */
const amulet = (grade: Grade) =>
  cord('M0-24Q-10-35 0-35T0-24', '#c63a2c', 3) +
  (grade.step > 1 ? tassel(0, 17, 17, '#c63a2c') : '') +
  (grade.step > 2 ? each([-23, 23], (x) => tassel(x, 16, 16, '#c63a2c')) : '') +
  part('M-4-27Q0-30 4-27L33 17Q34 23 28 23H-28Q-34 23-33 17z', grade.cloth) +
  (grade.step
    ? part('M-4-27Q0-30 4-27L13-13Q0-6-13-13z', grade.metal, 1.8) +
      twice(part('M25 5L33 17Q34 23 28 23H14Q15 12 25 5z', grade.metal, 1.8))
    : '') +
  part('M0-13L20 17H-20z', ivory, 1.8) +
  wash(written(0, 7.5, '护', 19), '#b02a20') +
  gleam('M-25 8L-15-7', 2.2) +
  jewel(0, -17, 5.5, grade)

const lock = (grade: Grade) =>
  twice(times(5, (i) => ball(31 - i * 3, -33 + i * 6, 3.6, i === 2 ? silk(grade.tint) : grade.metal, 1.7))) +
  each([-15, 0, 15], (x, i) => brush(`M${x} 16v8`, grade.tint, 2) + ball(x, i === 1 ? 30 : 27, 4.6, grade.metal, 1.7)) +
  part(
    'M0-12Q8-18 15-12Q24-15 28-6Q36 4 27 12Q24 22 12 20Q6 25 0 22Q-6 25-12 20Q-24 22-27 12Q-36 4-28-6Q-24-15-15-12Q-8-18 0-12z',
    grade.metal,
  ) +
  twice(crease('M19-8Q27-6 26 1Q23 6 19 2M19 15Q24 14 25 9', grade.metal, 1.8)) +
  gleam('M-27-3Q-25-10-18-11', 2.2) +
  part('M-14-6H14Q20 4 14 14H-14Q-20 4-14-6z', grade.cloth, 1.8) +
  lettering(0, 4, '灵', 17, '#fff6dc', '#5a2a20')

const ofPartners = [blossom, bow, beads, knot, amulet, lock]

/** The fire around the best pieces of mounts, and the light around those of partners. */
const BLAZE =
  'M0 36Q22 38 31 22Q38 12 33 1Q37-8 34-20Q31-14 27-12Q30-25 20-34Q20-24 13-20Q12-29 2-34Q2-27-4-24Q-8-22-11-20Q-20-24-20-34Q-30-25-27-12Q-31-14-34-20Q-37-8-33 1Q-38 12-31 22Q-22 38 0 36z'
export const fire = (isRainbow = false) =>
  wash(
    BLAZE,
    isRainbow ? down('#8f7af0', '#e85ab0', '#f2784a') : down('#ff9a2a', '#f25a1c', '#d8321c'),
    rimmed('#c8401c', 2),
  ) +
  move(
    0,
    3,
    wash(BLAZE, isRainbow ? down('#f4fbff', '#fff0fb', '#ffe9c8') : down('#fffdf0', '#fff6d8', '#ffe3a8')),
    0.87,
  )
const glory = (isRainbow = false) => {
  const petals = (long: number, paint: string, more = '') =>
    times(12, (i) =>
      turned(i * 30, wash(`M0 0L-9-${long - 10}Q-7-${long - 2} 0-${long}Q7-${long - 2} 9-${long - 10}z`, paint, more)),
    )
  return (
    petals(35, '#fff', rimmed(isRainbow ? '#c85aa8' : '#d8603a', 3.6)) +
    petals(35, isRainbow ? '#f9b8e6' : '#ffb08a') +
    petals(30, '#fff4dc')
  )
}

const worn = (first: number, pieces: ((grade: Grade) => string)[], shine: (isRainbow: boolean) => string) =>
  pieces.flatMap((piece, slot) =>
    grades.map((grade) => [
      (first + slot) * 100 + grade.step,
      () =>
        grade.step < 4
          ? piece(grade)
          : shine(grade.step > 4) +
            move(0, 0, piece(grade), 0.9) +
            spark(-27, -24, 7) +
            (grade.step > 4 ? spark(27, 23, 7) : ''),
    ]),
  )
export const companions: DrawnGoods = Object.fromEntries([
  ...worn(1041, ofMounts, fire),
  ...worn(1051, ofPartners, glory),
])
