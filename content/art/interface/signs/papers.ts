import { written } from '../../lettering'
import { color } from '../../palette'
import { brush, dot, each, move, turned, wash } from '../../picture'
import { ball, bronze, crease, gleam, gold, paper, part, type Stuff, seal, shaded, silk, wood } from '../goods/kit'

const { ink, vermilion, indigo, jade, cream } = color
const red = silk(vermilion)

export const map = () =>
  part('M-33-18L-12-27L11-18L33-27V19L11 28L-12 19L-33 28z', paper) +
  wash('M-12-25.5L11-17V26.5L-12 18z', '#8a5a2a', 'fill-opacity=".16"') +
  wash('M-31 6L-22-8L-16 1L-10-6L-2 9L-12 14L-31 20z', '#5f9b6a') +
  brush('M31-14Q16-14 17-3Q18 7 6 11T-3 20', '#4f96bd', 4.4) +
  brush('M15 10L25 19M25 10L15 19', vermilion, 5) +
  brush('M-12-24V17M11-16V25', '#b08a55', 1.7) +
  gleam('M-29-15L-16-21', 2.2)

/** Paper between two rods, hanging. */
const hanging = (ground: Stuff, sign: string, paint: string) =>
  part('M-23-25H23V25H-23z', ground) +
  part('M-17-19H17V19H-17z', paper, 1.8) +
  wash(written(0, 0, sign, 35), paint) +
  each(
    [-27, 27],
    (y) =>
      part(`M-31 ${y - 3}H31V${y + 3}H-31z`, gold, 1.9) +
      part(`M-25 ${y - 5}H25V${y + 5}H-25z`, wood) +
      gleam(`M-21 ${y - 2}H4`, 1.8, 0.7),
  )
/** A list of people who have passed an exam. */
export const ranking = () => hanging(red, '榜', ink)
export const explanation = () =>
  hanging(silk(indigo), '', ink) + brush('M-8-8Q-8-16 1-16T9-7Q8-1 1 2V5M1 14v.1', vermilion, 5.6)
/** The list of dragon patterns. */
export const dragonList = () => hanging(silk(jade), '龙', '#1f5a46')
export const properties = () =>
  part('M-23-25H23V25H-23z', paper) +
  brush('M-15-13H-9M-15-2H-9M-15 9H-9', vermilion, 5) +
  brush('M-2-13H15M-2-2H15M-2 9H10', ink, 4) +
  each([-25, 25], (y) => part(`M-30 ${y - 5}H30V${y + 5}H-30z`, wood) + gleam(`M-24 ${y - 2}H4`, 1.8, 0.7))
export const notice = () =>
  part('M-25-21H25V21H-25z', silk('#f0c04a')) +
  wash(written(-1, 0, '告', 35), ink) +
  seal(16, 13, 12) +
  each([-27, 27], (x) => part(`M${x - 5}-28H${x + 5}V28H${x - 5}z`, red) + gleam(`M${x - 2}-23V2`, 1.8, 0.7))

export const calendar = (sign: string) =>
  part('M-28-22H28V31H-28z', paper) +
  part('M-28-24H28V-7H-28z', red) +
  shaded('M23-6H27V30H-27V26H23z', paper, 0.3) +
  wash(written(-1, 10, sign, 35), ink) +
  each([-14, 14], (x) => brush(`M${x}-31V-17`, '#5a3416', 7) + brush(`M${x}-31V-17`, '#f6cf6a', 3)) +
  gleam('M-24-19H-19M-8-19H8', 2.4)

export const secretBook = () =>
  turned(
    -8,
    part('M-20-27H28V33H-20z', paper) +
      crease('M26-22V31M-14 30H26', paper, 1.7) +
      part('M-26-33H23V27H-26z', silk('#3f6aa0')) +
      shaded('M17-32H22V26H-25V21H17z', silk('#3f6aa0')) +
      brush('M-18-33V27M-26-21H-18M-26-8H-18M-26 5H-18M-26 18H-18', cream, 2) +
      part('M-10-26H15V18H-10z', paper, 1.8) +
      wash(written(2.5, -12.5, '绝', 20) + written(2.5, 7, '学', 20), ink),
  )

export const letter = () =>
  turned(
    -5,
    part('M-31-21H31V23H-31z', paper) +
      shaded('M30-18V22H-30L-8 2L0 8L8 2z', paper, 0.16) +
      crease('M-30 22L-9 2M30 22L9 2', paper, 2) +
      part('M-31-21H31L3 7Q0 9-3 7z', paper, 2) +
      ball(0, 4, 8.5, red) +
      gleam('M-4 2Q-3-1 0-1M-24-17.5H-4', 2),
  )
const worn = silk('#b5aca0')
/** A letter that was read, so it has no color. */
export const openLetter = () =>
  part('M-31-7L-3-32Q0-34 3-32L31-7V27H-31z', worn) +
  part('M-22-20H22V12H-22z', paper, 1.9) +
  brush('M-14-11H14M-14-3H14', '#8f867a', 3) +
  part('M-31-7L0 13L31-7V27H-31z', worn) +
  crease('M-30 26L-8 8M30 26L8 8', worn, 2)

const bubble = (of: Stuff) => part('M0-24Q32-24 32-2Q32 19 3 19Q-6 30-20 30Q-12 24-13 17Q-32 13-32-2Q-32-24 0-24z', of)
export const talk = (paint: string) => () =>
  bubble(silk(paint)) +
  shaded('M31-2Q31 18 3 18Q-4 26-14 29Q-8 20-8 13Q26 14 27-13Q31-9 31-2z', silk(paint), 0.25) +
  each([-14, 0, 14], (x) => dot(x, -2, 4.4, cream)) +
  gleam('M-26-6Q-24-16-12-18', 2.8)

export const pen = () =>
  part('M-23-30H13V30H-23z', paper) +
  brush('M-15-20H5M-15-10H5M-15 0H-3', ink, 3.4, 0.8) +
  move(
    10,
    8,
    turned(
      -48,
      part('M-6-4.6H26V4.6H-6z', bronze) +
        part('M-6-5Q-18-7-27 1Q-17 7-6 5z', { base: '#7a6a5a', fill: '#fffaf0' }) +
        wash('M-15-3Q-22-2-26 1Q-20 4-14 4z', ink),
    ),
  )
