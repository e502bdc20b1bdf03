import { written } from '../../lettering'
import { color } from '../../palette'
import { brush, dot, down, each, move, rod, times, turned, twice, wash } from '../../picture'
import {
  ball,
  bronze,
  cord,
  crease,
  crystal,
  gem,
  gleam,
  gold,
  jade,
  part,
  type Stuff,
  shaded,
  silk,
  spark,
} from '../goods/kit'
import { pill } from '../goods/pills'
import { flame } from '../goods/tiers'
import { dragonFace } from '../goods/tokens'

const red = silk(color.vermilion)
const teal = silk('#3f8f86')
const indigo = silk('#4a6fa0')

const patina = silk('#4f8f6a')
/** A bronze tripod, the sign of power. */
export const tripod = () =>
  part('M-22 10H-10L-13 33H-21zM22 10H10L13 33H21z', patina) +
  twice(part('M12-18V-34H27V-18H21V-28H18V-18z', gold)) +
  part('M-27-12H27Q28 17 0 18Q-28 17-27-12z', patina) +
  shaded('M26-11Q27 16 0 17Q18 10 18-11z', patina) +
  part('M-31-20H31V-10H-31z', gold) +
  twice(crease('M5-1Q14-7 18 0Q18 8 10 7Q8 3 12 2', patina, 3)) +
  ball(0, 3, 5, { base: '#8f1c1c', fill: '#e8413a' }, 1.8) +
  gleam('M-27-14H-8M-22-4Q-22 6-16 11', 2.4)

/** A furnace with a lid, which makes one thing of many. */
export const furnace = () =>
  part('M0 36Q-22 37-28 26Q-36 12-28 0Q-26 9-21 10Q-19 4-16 2H16Q19 4 21 10Q26 9 28 0Q36 12 28 26Q22 37 0 36z', flame) +
  wash('M0 33Q-18 33-20 24Q-12 27-8 20Q-3 25 0 18Q3 25 8 20Q12 27 20 24Q18 33 0 33z', '#fff0a0') +
  part('M-24-6Q-24 17 0 17T24-6Q23-17 14-19H-14Q-23-17-24-6z', indigo) +
  shaded('M23-6Q23 16 0 16Q16 10 15-18Q22-17 23-6z', indigo) +
  part('M-18-18Q-14-29 0-29T18-18z', indigo) +
  part('M-23-21H23V-14H-23z', gold) +
  ball(0, -31, 5, gold) +
  ball(0, 0, 8, gold) +
  brush('M0-5Q-5 0 0 0T0 5', '#8a4a1c', 2.4) +
  gleam('M-18-8Q-18 1-13 6M-11-24Q-8-26.5-4-26.5', 2.4)

export const bell = () =>
  cord('M0-24Q-10-35 0-35T0-24', color.vermilion, 3.4) +
  ball(0, 25, 6, bronze) +
  part('M0-27Q18-26 19-8Q20 9 30 18Q30 24 0 24T-30 18Q-20 9-19-8Q-18-26 0-27z', gold) +
  shaded('M6-26Q18-22 18-8Q19 9 29 18Q24 23 0 23Q14 16 6-26z', gold) +
  part('M-20-1Q0 5 20-1L21 6Q0 12-21 6z', red, 1.9) +
  crease('M-26 16Q0 22 26 16', gold, 2) +
  gleam('M-13-8Q-13-18-6-21', 3)

export const lantern = () =>
  cord('M0-35V-26', '#8f6530', 3) +
  brush('M0 26V36M-5 26L-6 34M5 26L6 34', '#5a3416', 5) +
  brush('M0 26V36M-5 26L-6 34M5 26L6 34', '#ffd24a', 2.4) +
  part('M0-25Q32-23 32 0T0 25T-32 0T0-25z', red) +
  wash('M0-23Q13-18 13 0T0 23T-13 0T0-23z', '#ff8a4a', 'fill-opacity=".75"') +
  crease('M-8-24Q-24-12-24 0T-8 24M8-24Q24-12 24 0T8 24M0-24V24', red, 2) +
  part('M-13-29H13V-21H-13zM-13 21H13V29H-13z', gold) +
  gleam('M-27-4Q-26-14-18-18', 3)

const water: Stuff = { base: '#2f78b0', fill: down('#d8f4ff', '#7cc6ee', '#3f8fd0') }
export const drops = () =>
  part('M-5-35Q2-20 12-8Q22 6 18 18Q12 32-5 32T-28 18Q-32 6-22-8Q-12-20-5-35z', water) +
  shaded('M-4-32Q3-18 12-6Q20 8 16 18Q10 30-6 31Q8 20 5 3Q2-14-4-32z', water, 0.25) +
  part('M22-30Q32-16 31-10Q28-3 22-3T13-10Q12-16 22-30z', water) +
  gleam('M-21 8Q-21-2-14-10', 4) +
  spark(-3, 14, 8)

/** The seal of an office, with its red paste. */
export const office = () =>
  cord('M-8-21Q-27-19-24-2', color.vermilion, 3.4) +
  part('M-10-5Q-3-11-9-19Q-11-33 0-33T9-19Q3-11 10-5z', jade) +
  part('M-23 3L-17-6H17L23 3V25H-23z', jade) +
  crease('M-22 3H22', jade, 2) +
  shaded('M22 4V24H-22V19Q14 19 14 4z', jade) +
  part('M-25 24H25V33H-25z', red) +
  wash(written(0, 14, '转', 21), '#1f5a46') +
  gleam('M-19 8V17M-5-23Q-5-29 0-29.5', 2.6)

const black: Stuff = { base: '#2f2833', fill: down('#6a6070', '#443c4c', '#2c2633') }
/** The hat of an official. */
export const officialHat = () =>
  twice(part('M14 6Q22-4 33 0Q37 8 31 14Q22 17 14 12z', black) + gleam('M20 4Q25 1 29 3', 1.8, 0.6)) +
  part('M-15-6Q-16-30 3-30Q18-29 16-6z', black) +
  part('M-21 22Q-24-9 0-10T21 22Q0 14-21 22z', black) +
  part('M-21 15Q0 7 21 15V23Q0 15-21 23z', gold, 1.9) +
  part('M0-8L7 0L0 9L-7 0z', { base: '#2f6a58', fill: '#7fd0a8' }, 1.9) +
  gleam('M-10-12Q-10-23-1-25M-16 8Q-16-1-10-4', 2.6, 0.7)

/** A five-pointed star. */
export const star = () => {
  const spot = (i: number) => {
    const reach = i % 2 ? 16 : 35
    return `${(reach * Math.sin((i * Math.PI) / 5)).toFixed(1)} ${(2 - reach * Math.cos((i * Math.PI) / 5)).toFixed(1)}`
  }
  return (
    part(`M${times(10, (i) => `${i ? 'L' : ''}${spot(i)}`)}z`, gold) +
    times(5, (i) => shaded(`M0 2L${spot(2 * i)}L${spot(2 * i + 1)}z`, gold, 0.2)) +
    gleam('M-4-19L-8-8L-20-6', 2.4)
  )
}
const exchangeArrow = (paint: string) => part('M-32 4Q-34-26-4-32V-38L14-26L-4-15V-21Q-20-17-20 4z', silk(paint), 2)
export const dragonExchange = () =>
  exchangeArrow('#3f86b5') + turned(180, exchangeArrow('#5fae4a')) + move(0, 1, dragonFace(color.vermilion), 0.95)
/** Condensed force, which burns within. */
export const core = (paint: string) => () =>
  pill(0, 0, 29, silk(paint)) +
  brush('M1 1Q4-5 10-1Q13 9 2 13Q-13 13-15-2Q-13-17 3-18Q20-16 20 1', color.cream, 4.4, 0.9)

const shard = (x: number, turn: number, long: number) => crystal(x, 16, long, 8, '#4fa8e0', turn)
export const breakthrough = () =>
  shard(-7, -24, 34) +
  shard(7, 24, 34) +
  crystal(0, 18, 52, 10, '#7fd0f4') +
  part('M-33 32L-28 13L-17 9L-9 18L0 13L9 19L18 8L28 14L33 32z', silk('#8d8078')) +
  crease('M-17 9L-14 20L-20 30M18 8L15 21L21 30M0 13V23', silk('#8d8078'), 2)

export const microphone = () =>
  brush('M-17-4Q-17 14 0 14T17-4M0 14V27M-12 28H12', '#4a2a1c', 7.6) +
  brush('M-17-4Q-17 14 0 14T17-4M0 14V27M-12 28H12', '#f0bf4d', 3.6) +
  part('M-11-20Q-11-32 0-32T11-20V-4Q11 7 0 7T-11-4z', teal) +
  crease('M-10-14H10M-10-6H10', teal, 2) +
  gleam('M-6-13V-20Q-5-26-1-27', 2.4)

const ivory: Stuff = { base: '#96805f', fill: '#fffaf0' }
export const die = () =>
  part('M0-33L29-18V15L0 32L-29 15V-18z', ivory) +
  shaded('M0-2L28-17V14L0 31z', ivory, 0.28) +
  crease('M-28-17L0-2L28-17M0-2V31', ivory, 2) +
  dot(0, -18, 6, color.vermilion) +
  each(
    [
      [-20, -1],
      [-9, 17],
      [-14.5, 8],
    ] as const,
    ([x, y]) => dot(x, y, 3.6, '#3a4a7a'),
  ) +
  each(
    [
      [9, 5],
      [20, -1],
      [9, 18],
      [20, 12],
    ] as const,
    ([x, y]) => dot(x, y, 3.4, color.vermilion),
  )

export const heart = (paint: string, mark: string) => () =>
  part('M0 30Q-33 9-32-10Q-30-27-15-27Q-4-26 0-15Q4-26 15-27Q30-27 32-10Q33 9 0 30z', silk(paint)) +
  shaded('M31-9Q31 9 0 28Q18 8 25-21Q31-16 31-9z', silk(paint), 0.28) +
  mark +
  gleam('M-26-9Q-25-20-15-21', 3)
export const plus = brush('M0-9V13M-11 2H11', color.cream, 6.4)
export const crack = brush('M0-15L-6-5L5 3L-3 12L0 28', '#4a3a38', 4)

export const magnifier = () =>
  rod('M11 11L27 27', color.wood, 7) +
  ball(-5, -5, 24, gold) +
  ball(-5, -5, 17, gem('#7cc6ee'), 2) +
  gleam('M-17-4Q-16-14-7-17', 3.4)
export const eye = () =>
  part('M-33 3Q-15-20 0-20T33 3Q15 23 0 23T-33 3z', ivory) +
  ball(0, 2, 13.5, gem('#3f86a8')) +
  dot(0, 2, 5.5, color.ink) +
  dot(-4, -3, 3, '#ffffff') +
  brush('M-33 1Q-15-22 0-22T33 1', color.ink, 5)
export const boot = () =>
  part('M-17-32H9L10 3Q28 5 32 17V25H-19z', silk('#5a4a6a')) +
  shaded('M3-31H8L9 4Q26 6 31 17V20H4Q6-6 3-31z', silk('#5a4a6a')) +
  part('M-20 22H33V31H-20z', { base: '#8f7a5a', fill: '#fff6e0' }) +
  part('M-19-33H11V-23H-19z', red) +
  gleam('M-12-17V7', 2.6, 0.6)
const step = (of: Stuff) => part('M-24 4L0-18L24 4V20L0-2L-24 20z', of) + gleam('M-18 5L-2-10', 2.6)
export const rise = () => move(0, 10, step(silk('#5fae4a'))) + move(0, -12, step(silk('#5fae4a')))
export const fall = () => turned(180, move(0, 10, step(silk('#b0443a'))) + move(0, -12, step(silk('#b0443a'))))

/** The crown of a leader, which holds up his hair. */
export const crown = () =>
  part('M-27 22L-33-10Q-22-8-17-1Q-14-21 0-33Q14-21 17-1Q22-8 33-10L27 22Q0 30-27 22z', gold) +
  shaded('M32-8L26 21Q12 26 0 26Q20 16 18 0Q23-6 32-8z', gold) +
  part('M0-17L9-3L0 11L-9-3z', { base: '#8f1c1c', fill: '#e8413a' }, 1.9) +
  crease('M-27 15Q0 23 27 15', gold, 2.4) +
  gleam('M-24 6L-27-4M-8-15L-4-21', 2.6)

const glass: Stuff = { base: '#6f8fa0', fill: '#eef8fbd8' }
const heaps = ['', 'M-12 26Q0 14 12 26z', 'M-13 26Q-13 15 0 10T13 26z', 'M-13.5 26Q-14 10-4 2H4Q14 10 13.5 26z']
/** `fallen` is how much sand has fallen, from 0 to 3. */
export const hourglass = (paint: string, fallen: number) => () =>
  brush('M-20-28V28M20-28V28', '#4a2a1c', 8) +
  brush('M-20-28V28M20-28V28', fallen ? '#f0bf4d' : '#b5aca0', 4) +
  part('M-15-28H15Q15-9 4 0Q15 9 15 28H-15Q-15 9-4 0Q-15-9-15-28z', glass, 2.4) +
  wash(heaps[3 - fallen] ? 'M-10-17H10Q8-8 0-2Q-8-8-10-17z' : '', paint) +
  wash(heaps[fallen] ?? '', paint) +
  each([-31, 31], (y) => part(`M-26 ${y - 4.5}H26V${y + 4.5}H-26z`, fallen ? gold : silk('#a39b90'))) +
  gleam('M-10-22Q-10-13-6-8M-11 22Q-11 14-8 10', 2.2)

/** A waste bin. */
export const bin = () =>
  part('M-22-14H22L17 33H-17z', red) +
  shaded('M21-13L16 32H-2Q12 20 13-13z', red, 0.3) +
  crease('M-10-7L-8 26M0-7V26M10-7L8 26', red, 3) +
  turned(-9, part('M-7-30Q-7-36 0-36T7-30V-24H-7z', gold) + part('M-27-25H27V-15H-27z', gold) + gleam('M-22-22H-4', 2))
