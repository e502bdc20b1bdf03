import { written } from '../../lettering'
import { color } from '../../palette'
import { across, brush, each, move, rod, times, turned, twice, wash } from '../../picture'
import { ball, crease, gleam, gold, iron, lacquer, part, type Stuff, shaded, silk, spark, wood } from '../goods/kit'

const red = silk(color.vermilion)
const ember: Stuff = { base: '#b3361a', fill: across('#ffe37a', '#ff9a3a', '#e8502a') }

/** Points up, its middle at (0, 0). */
export const sword = (blade = iron, hilt = gold, grip = red) =>
  part('M-5 13V-30L0-40L5-30V13z', blade) +
  shaded('M0-39L4.5-30V12H0z', blade, 0.25) +
  gleam('M-2-28V6', 1.8) +
  part('M-3.5 17H3.5V30H-3.5z', grip) +
  part('M-12 11Q0 15 12 11V17Q0 21-12 17z', hilt) +
  ball(0, 32, 4.6, hilt)
export const crossed = (blade = iron, hilt = gold, grip = red) =>
  each([45, -45], (turn) => turned(turn, move(0, 3, sword(blade, hilt, grip))))

const ice: Stuff = { base: '#2f7fb8', fill: across('#f4fdff', '#a8e2f8', '#4fa8dc') }
export const divineSword = () =>
  turned(
    40,
    part('M-8 12V-26L0-41L8-26V12z', ice) +
      shaded('M0-40L7.5-26V11H0z', ice, 0.22) +
      gleam('M-4-24V4', 2.2) +
      part('M-4 18H4V32H-4z', lacquer) +
      part('M-19 6Q-14 13 0 11Q14 13 19 6Q20 19 8 19H-8Q-20 19-19 6z', gold) +
      ball(0, 14, 4, { base: '#8f1c1c', fill: '#e8413a' }, 1.7) +
      ball(0, 35, 5, gold),
  ) +
  spark(18, -8, 8) +
  spark(-8, -20, 6)

const anvilBody = silk('#5f6f7a')
export const forge = () =>
  part('M-33 3Q-27 1-19 1H25V9Q15 12 11 18H16L20 32H-16L-12 18H-7Q-9 13-19 13Q-30 11-33 3z', anvilBody) +
  shaded('M24 2V9Q14 12 10 18H15L19 31H4Q6 10 24 2z', anvilBody) +
  gleam('M-26 5H-4', 2.4) +
  part('M-17-6H15L19 1H-19z', ember, 1.9) +
  move(4, -19, turned(-24, part('M-3-3.5H30V3.5H-3z', wood) + part('M-14-9H4V10H-14z', iron) + gleam('M-10-5V3', 2.2)))
export const hammer = () =>
  turned(
    -42,
    part('M-4-12H4V38H-4z', wood) +
      part('M-4 24H4V34H-4z', red, 1.8) +
      part('M-21-31H21L24-27V-13L21-9H-21L-24-13V-27z', iron) +
      part('M-7-32H7V-8H-7z', gold) +
      shaded('M8-14H23L20-10H8z', iron, 0.4) +
      gleam('M-18-26H-10', 2.6),
  )

/** A general's, with a plume. */
export const helmet = () =>
  brush('M0-27V-20', '#5a3416', 6) +
  part('M0-25Q-3-37 9-37Q25-35 27-17Q19-26 11-24Q4-24 0-25z', red) +
  part('M-17 0H17V24Q0 31-17 24z', { base: '#3a211c', fill: '#5a342c' }) +
  part('M-24 2Q-32 18-24 31L-11 25V4zM24 2Q32 18 24 31L11 25V4z', lacquer) +
  crease('M-27 12L-12 10M-28 20L-12 18M27 12L12 10M28 20L12 18', lacquer, 2) +
  part('M-25 4Q-25-23 0-25Q25-23 25 4Q0-4-25 4z', iron) +
  shaded('M6-24Q24-21 24 3Q17 0 12 0Q16-14 6-24z', iron) +
  part('M-28 3Q0-10 28 3V11Q0-1-28 11z', gold) +
  part('M0-16L7-7L0 5L-7-7z', gold) +
  ball(0, -6, 3.4, { base: '#8f1c1c', fill: '#e8413a' }, 1.6) +
  gleam('M-19-5Q-17-15-8-19', 2.8)

const plum = silk('#7a4f94')
const drawn =
  part('M-4-14H4V10H-4z', iron) +
  gleam('M-1-9V6', 1.8) +
  part('M-9-17H9V-11H-9z', gold) +
  part('M-3.8-31H3.8V-17H-3.8z', red) +
  ball(0, -32, 4.8, gold)
/** Three swords to choose from. */
export const swordCase = () =>
  each([-15, 15, 0], (turn) => move(turn, 4, turned(turn, drawn))) +
  part('M-25 8H25L22 35H-22z', plum) +
  shaded('M24 9L21 34H-6Q14 30 15 9z', plum) +
  part('M-27 5H27V13H-27z', gold) +
  ball(0, 23, 6.5, gold) +
  gleam('M-19 17L-18 27', 2.4)

export const cape = () =>
  part('M-14-26Q0-18 14-26Q21-8 33 17Q24 18 21 27Q11 22 5 32Q-3 24-12 31Q-17 23-29 27Q-20-4-14-26z', red) +
  shaded('M13-24Q20-8 32 16Q24 17 21 26Q13 22 9 26Q15 2 13-24z', red) +
  crease('M-9-16Q-13 6-17 22M0-15Q0 8-4 24M8-16Q11 2 10 20', red, 2) +
  part('M-18-29Q-9-35 0-28Q9-35 18-29Q19-19 9-18Q4-17 0-20Q-4-17-9-18Q-19-19-18-29z', {
    base: '#8a7a6a',
    fill: '#fffaf0',
  }) +
  ball(0, -22, 5, gold) +
  gleam('M-15-7Q-18 6-21 16', 2.4, 0.7)

const skin: Stuff = { base: '#a8814a', fill: '#fff3d8' }
export const drum = () =>
  part('M-27-12Q-35 8-26 25Q0 37 26 25Q35 8 27-12z', red) +
  shaded('M26-8Q34 8 25 24Q12 31-4 31Q22 22 18-4z', red) +
  part('M-28-12Q-28-23 0-23T28-12T0-1T-28-12z', skin) +
  times(7, (i) => ball(-24 + i * 8, 1 + 4.5 * Math.sin(((i + 0.5) / 7) * Math.PI), 2.2, gold, 1.4)) +
  part('M-9 14H9V20Q0 27-9 20z', gold, 1.9) +
  twice(rod('M3-15L25-33', color.wood, 3) + ball(2, -14, 4.4, red)) +
  gleam('M-25 6Q-26 14-22 20', 2.4)

const bone: Stuff = { base: '#8f7a5a', fill: '#fdf3dc' }
export const skull = () =>
  part('M-14 10H14V27Q14 31 0 31T-14 27z', bone) +
  part('M0-32Q30-31 30-4Q30 13 17 17H-17Q-30 13-30-4Q-30-31 0-32z', bone) +
  shaded('M29-5Q29 12 17 16H3Q24 8 18-24Q29-18 29-5z', bone, 0.18) +
  twice(wash('M5-4Q14-11 22-4Q22 9 12 9Q4 7 5-4z', '#4a2a2c')) +
  wash('M0 6L4 13H-4z', '#4a2a2c') +
  brush('M-6 20V27M0 20V28M6 20V27', '#4a2a2c', 2.4) +
  gleam('M-22-9Q-20-22-8-25', 3)

/** A demon of brass, as lords wear it. */
export const demon = (of = red) =>
  twice(part('M12-17Q15-31 31-35Q35-18 22-7z', { base: '#8f7a5a', fill: '#fdf0cc' })) +
  part('M0-23Q27-25 29-3Q31 9 22 17Q14 33 0 33T-22 17Q-31 9-29-3Q-27-25 0-23z', of) +
  shaded('M28-4Q30 9 21 16Q13 32 0 32Q18 20 18-19Q28-14 28-4z', of) +
  twice(
    part('M4 2Q12-8 24-5Q22 8 10 8z', { base: '#7a1c14', fill: '#ffe37a' }, 1.9) +
      brush('M14 1v.1', '#4a1512', 5) +
      brush('M3-3Q13-14 27-11', '#5a1512', 4.4),
  ) +
  part('M-14 17Q0 11 14 17Q11 27 0 27T-14 17z', { base: '#4a1512', fill: '#5a1512' }, 1.8) +
  twice(wash('M4 15L7.5 23L11 16z', '#fffaf0')) +
  ball(0, -14, 4.4, gold, 1.8) +
  gleam('M-22-8Q-20-16-11-18', 2.6)

export const banner = (paint: string) =>
  rod('M-22-30V33', color.wood, 4.4) +
  part('M-22-37L-16-29H-28z', gold, 1.9) +
  part('M-20-27Q-3-33 12-27T33-28L26-10L33 8Q20 17 5 12T-20 13z', silk(paint)) +
  shaded('M-19 5Q-4 2 8 6T30 2L32 8Q20 16 5 11T-19 12z', silk(paint)) +
  gleam('M-16-20V-3', 2.4, 0.7)
/** The flag of a gang. */
export const flag = () =>
  banner(color.vermilion) +
  ball(3, -8, 15, { base: '#a8814a', fill: '#fffaf0' }, 1.9) +
  wash(written(3, -8, '帮', 23), color.ink)
