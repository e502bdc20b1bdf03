import { written } from '../../lettering'
import { color } from '../../palette'
import { brush, each, move, rod, times, turned, wash } from '../../picture'
import { cloud } from '../goods/emblems'
import { ball, crease, cutGem, gleam, gold, lacquer, part, type Stuff, shaded, silk, silver, spark } from '../goods/kit'
import { purse } from '../goods/money'
import { sword } from './fighting'

const red = silk(color.vermilion)

const ingot = (x: number, y: number, size = 1) => move(x, y - 2 * size, purse.ingot(), size * 0.66)
export const recharge = () => move(0, 3, ingot(0, 4, 1.5)) + spark(17, -20, 9)
export const pile = () => ingot(0, -10) + ingot(-14, 16) + ingot(14, 16) + spark(17, -22, 8)
/** A gift that comes back with every sunrise. */
export const daily = () =>
  times(9, (i) => turned(i * 40, part('M-5-24L0-34L5-24z', { base: '#c8501c', fill: '#f2913a' }, 1.9))) +
  ball(0, 0, 23, red) +
  ingot(0, 13, 1.25)
const leaf = 'M0 0Q-4-19-27-20Q-28 0 0 2z'
export const investment = () =>
  brush('M0 12V-12', '#234018', 7) +
  brush('M0 12V-12', '#6fae4c', 3.4) +
  move(0, -9, part(leaf, silk('#5fae4a')) + crease('M-4-2Q-12-10-20-14', silk('#5fae4a'), 1.8)) +
  move(0, -5, part(leaf, silk('#5fae4a')) + crease('M-4-2Q-12-10-20-14', silk('#5fae4a'), 1.8), -1.05, 1.05) +
  ball(0, -22, 9, gold) +
  wash('M-2.6-24.6H2.6V-19.4H-2.6z', '#6b3a1a') +
  ingot(0, 18, 1.25)

export const coin = (x: number, y: number, radius: number, of: Stuff = gold) =>
  ball(x, y, radius, of) +
  move(
    x,
    y,
    part('M-5-5H5V5H-5z', { base: '#6b3a1a', fill: '#6b3a1a' }, 1) + gleam('M-10-4Q-8-9-3-11', 2.2),
    radius / 16,
  )
export const luckyCloud = () => coin(0, -9, 23) + cloud(-2, 23, 1.35)

export const chest = (of: Stuff, metal: Stuff) =>
  part('M-31-3V-11Q-30-27-15-27H15Q30-27 31-11V-3z', of) +
  part('M-31-3H31V27H-31z', of) +
  shaded('M30-2V26H-20Q20 22 22-2z', of, 0.3) +
  each([-22, 22], (x) => part(`M${x - 4.5}-26H${x + 4.5}V27H${x - 4.5}z`, metal, 1.9)) +
  part('M-33-6H33V1H-33z', metal, 1.9) +
  part('M-9-10H9V7Q9 13 0 13T-9 7z', metal) +
  brush('M0-1V5', '#4a2a1c', 4) +
  gleam('M-14-21H8M-27-13Q-27-20-23-22', 2.4)
export const treasure = () => chest(lacquer, gold) + spark(24, -24, 9)

/** A full chest with an open lid. */
export const openChest = () =>
  part('M-31-5L-27-26Q-24-36 0-36T27-26L31-5z', lacquer) +
  wash('M-26-6L-22-24Q-19-31 0-31T22-24L26-6z', '#5a1a14') +
  each([-20, 20], (x) => part(`M${x * 1.1 - 3.5}-6L${x - 3}-34L${x + 3}-34L${x * 1.1 + 3.5}-6z`, gold, 1.8)) +
  ingot(-13, -8, 0.78) +
  ingot(13, -8, 0.78) +
  move(-3, -20, cutGem('#3f9fd8', 6, 7)) +
  ingot(2, -9, 0.85) +
  part('M-31-4H31V30H-31z', lacquer) +
  shaded('M30-3V29H-20Q20 25 22-3z', lacquer, 0.3) +
  each([-22, 22], (x) => part(`M${x - 4.5}-4H${x + 4.5}V30H${x - 4.5}z`, gold, 1.9)) +
  part('M-33-7H33V1H-33z', gold, 1.9) +
  part('M-9-8H9V10Q9 16 0 16T-9 10z', gold) +
  brush('M0 1V7', '#4a2a1c', 4) +
  gleam('M-26 6V22M-28-4H-12', 2.4) +
  spark(22, -26, 8)

/** Loot of defeated monsters. */
export const loot = () => {
  const tail = (x: number, y: number, long: number) => rod(`M${x} ${y}v${-long}`, '#ffd95a', 3)
  return (
    tail(-24, -17, 9) +
    tail(-14, -19, 12) +
    tail(13, -22, 9) +
    tail(23, -20, 12) +
    move(-19, 1, cutGem('#d8353f', 6, 15)) +
    move(18, 0, turned(28, sword(silver)), 0.62) +
    ingot(0, 18, 1.05) +
    spark(-23, -4, 6)
  )
}

/** Balanced scales. */
export const scales = () => {
  const pan = (x: number, load: string) =>
    brush(`M${x * 1.05}-19L${x - 13} 7M${x * 1.05}-19L${x + 13} 7`, '#5a3416', 5) +
    brush(`M${x * 1.05}-19L${x - 13} 7M${x * 1.05}-19L${x + 13} 7`, '#f6cf6a', 2) +
    load +
    part(`M${x - 17} 6H${x + 17}Q${x + 14} 22 ${x} 22T${x - 17} 6z`, gold) +
    gleam(`M${x - 12} 11Q${x - 9} 16 ${x - 4} 17`, 2)
  return (
    part('M-5-24H5V26H-5z', lacquer) +
    part('M-17 35Q-16 24 0 24T17 35z', lacquer) +
    pan(-19, ingot(-19, 2, 0.72)) +
    pan(19, move(19, -1, cutGem('#3f86d5', 6, 11))) +
    part('M-31-22Q0-36 31-22V-13Q0-26-31-13z', gold) +
    ball(0, -27, 7.5, red) +
    gleam('M-25-20Q-14-25-9-25.5M-3-29Q-2-31 0-31', 2)
  )
}

/** Full of gold, with luck written on it. */
export const firstGift = () =>
  ingot(-13, -6, 1.1) +
  ingot(14, -6, 1.1) +
  ingot(0, -12, 1.15) +
  part('M-27 2H27L23 32H-23z', red) +
  shaded('M26 3L22 31H-8Q16 26 17 3z', red) +
  part('M-31-3H31V6H-31z', silk('#e2574a')) +
  ball(0, 13, 13, gold) +
  wash(written(0, 13, '福', 19), '#8f2a1c') +
  gleam('M-26 0H-8M-21 10L-19 24', 2.2) +
  spark(21, -25, 9)

/** Silk, as a reward for good work. */
export const honour = () => {
  const petals = (count: number, reach: number, wide: number, start: number) =>
    times(count, (i) =>
      turned(
        start + (i * 360) / count,
        part(
          `M0 0Q${-wide}-${reach * 0.5} ${-wide * 0.8}-${reach * 0.85}Q0-${reach * 1.14} ${wide * 0.8}-${reach * 0.85}Q${wide}-${reach * 0.5} 0 0z`,
          red,
          1.9,
        ),
      ),
    )
  return (
    part('M-4 8L-19 33L-11 31L-7 37L5 12zM4 8L19 33L11 31L7 37L-5 12z', red) +
    move(0, -6, petals(8, 27, 10, 0) + petals(6, 17, 8, 20) + ball(0, 0, 7.5, gold) + gleam('M-3-2Q-2-4 0-4', 2))
  )
}

/** The jewel above a VIP level. */
export const guestJewel = () =>
  part('M-30 24Q-36 6-22 4Q-20-14-6-8Q0-16 6-8Q20-14 22 4Q36 6 30 24z', gold) +
  crease('M-24 16Q-26 8-18 10M24 16Q26 8 18 10', gold, 2.6) +
  move(0, 2, cutGem('#dc3545', 8, 16))
