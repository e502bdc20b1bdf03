import { written } from '../../lettering'
import { colour } from '../../palette'
import { brush, each, move, times, turned, wash } from '../../picture'
import { cloud } from '../goods/emblems'
import { ball, bronze, crease, cutGem, gleam, gold, lacquer, part, type Stuff, shaded, silk, spark } from '../goods/kit'

const red = silk(colour.vermilion)

const ingot = (x: number, y: number, size = 1) =>
  move(
    x,
    y,
    part('M-10-5Q-10-17 0-17T10-5z', gold) +
      part('M-21-13Q-14-10-11-5Q0-1 11-5Q14-10 21-13Q23 11 0 12T-21-13z', gold) +
      shaded('M20-10Q21 10 2 11Q15 6 20-10z', gold, 0.3) +
      gleam('M-17-7Q-16 2-9 6M-5-11Q-4-13-1-14', 2.4),
    size,
  )
export const recharge = () => move(0, 3, ingot(0, 4, 1.5)) + spark(17, -20, 9)
export const pile = () => ingot(0, -10) + ingot(-14, 16) + ingot(14, 16) + spark(17, -22, 8)
/** The sun rises, and there is one again. */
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
  wash('M-2.600-24.600H2.600V-19.400H-2.600z', '#6b3a1a') +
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

export const scales = () => {
  const pan = (x: number, load: string) =>
    brush(`M${x}-19L${x - 11} 8M${x}-19L${x + 11} 8`, '#5a3416', 2.2) +
    load +
    part(`M${x - 15} 7H${x + 15}Q${x + 12} 18 ${x} 18T${x - 15} 7z`, bronze)
  return (
    part('M-3.500-24H3.500V27H-3.500z', bronze) +
    part('M-15 32Q-14 24 0 24T15 32z', bronze) +
    pan(-19, move(-19, 3, ingot(0, 0, 0.55))) +
    pan(19, move(19, 1, cutGem('#3f86d5', 6, 7))) +
    part('M-26-22Q0-28 26-22V-17Q0-22-26-17z', gold) +
    ball(0, -26, 5.5, red) +
    gleam('M-20-20.500Q-12-22.500-6-23', 1.8)
  )
}

export const redPacket = () =>
  turned(
    -8,
    part('M-22-32H22V32H-22z', red) +
      part('M-22-32H22V-14Q0 4-22-14z', silk('#e2574a')) +
      ball(0, -5, 11, gold) +
      wash(written(0, -5, '福', 16), '#8f2a1c') +
      gleam('M-17-27H2', 2.2),
  )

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

/** Silk, as it is given to those who have done well. */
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

/** Above the level of an honoured guest. */
export const guestJewel = () =>
  part('M-30 24Q-36 6-22 4Q-20-14-6-8Q0-16 6-8Q20-14 22 4Q36 6 30 24z', gold) +
  crease('M-24 16Q-26 8-18 10M24 16Q26 8 18 10', gold, 2.6) +
  move(0, 2, cutGem('#dc3545', 8, 16))
