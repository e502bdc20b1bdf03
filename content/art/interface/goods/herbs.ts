import { color, darker, lighter } from '../../palette'
import { brush, cos, d, dot, down, each, move, oval, rod, sin, times, turned, wash } from '../../picture'
import { ball, cord, crease, type DrawnGoods, gem, gleam, gold, paper, part, type Stuff, silk, spark } from './kit'

const green = silk('#4f9a4a')
const deepGreen = silk('#2f7f5c')

/** A leaf that grows from (x, y), upwards by default. */
export function leaf(x: number, y: number, long: number, wide: number, turn: number, of: Stuff = green) {
  const half = (side: number) =>
    d`C${side * wide * 0.72} ${-long * 0.25} ${side * wide * 0.8} ${-long * 0.7} 0 ${-long}`
  const whole = d`M0 0${half(-1)}C${wide * 0.8} ${-long * 0.7} ${wide * 0.72} ${-long * 0.25} 0 0z`
  return move(
    x,
    y,
    turned(
      turn,
      part(whole, of, 1.9) +
        wash(`M0 0${half(1)}z`, darker(of.base, 0.45), 'fill-opacity=".28"') +
        crease(d`M0 ${-long * 0.1}V${-long * 0.8}`, of, 1.4),
    ),
  )
}

/** Round lobes around (0, 0). */
export function lobes(count: number, r: number, start = 0) {
  const at = (i: number) => ({
    x: r * 0.86 * sin(start + (360 * i) / count),
    y: -r * 0.86 * cos(start + (360 * i) / count),
  })
  const round = r * 0.86 * sin(180 / count) * 1.12
  return `${d`M${at(0)}`}${times(count, (i) => d`A${round} ${round} 0 0 1 ${at(i + 1)}`)}z`
}
/** A peony, seen from the front. */
const bloom = (x: number, y: number, r: number, paint: string, width = 2) =>
  move(
    x,
    y,
    part(lobes(7, r), silk(paint), width) +
      part(lobes(6, r * 0.7, 20), silk(lighter(paint, 0.22)), width * 0.62) +
      part(lobes(4, r * 0.4, 10), silk(lighter(paint, 0.45)), width * 0.55) +
      (r > 12 ? dot(0, 0, r * 0.13, '#ffd65a') : ''),
  )

/** A small flower for bunches. */
const posy = (x: number, y: number, r: number, kind: number) => {
  const paint = ['#ee3f63', '#ff93ad', '#ffe3d0'][kind % 3] ?? ''
  return move(
    x,
    y,
    part(lobes(5, r, kind * 25), silk(paint), 1.8) +
      wash(lobes(5, r * 0.55, kind * 25 + 36), kind % 3 ? '#f0607f' : '#ff9db0') +
      dot(0, 0, r * 0.2, '#ffe27a'),
  )
}

const petal = (long: number, wide: number, turn: number, paint: string) =>
  turned(
    turn,
    part(
      d`M0 0Q${-wide} ${-long * 0.3} ${-wide * 0.75} ${-long * 0.62}Q${-wide * 0.4} ${-long * 0.9} 0 ${-long}Q${wide * 0.4} ${-long * 0.9} ${wide * 0.75} ${-long * 0.62}Q${wide} ${-long * 0.3} 0 0z`,
      { base: darker(paint, 0.15), fill: silk(paint).fill },
      1.9,
    ) + brush(d`M0 ${-long * 0.3}V${-long * 0.7}`, lighter(paint, 0.5), 1.4, 0.7),
  )

const husk: Stuff = { base: '#9a6436', fill: down('#9cc650', '#c9924e', '#a06a3a') }
const shoot =
  part('M-9 4Q-6-18 0-33Q7-18 9 4z', husk) +
  part('M14 18Q15-6 13-20Q1-12-9 6L-8 20z', husk) +
  part('M-15 26Q-18 4-16-11Q-3-4 7 13L10 28z', husk) +
  part('M-14 32Q-10 22 0 14Q10 6 18 4Q19 18 14 31Q0 35-14 32z', husk) +
  crease('M-12-2Q-11 10-7 22M13 11Q10 20 4 28M9-10Q5-4 3 3', husk, 1.4)
const halfShoot =
  part('M-14 24Q-18 2-9-14Q-3-24 0-30Q4-24 9-14Q18 2 14 24Q0 29-14 24z', husk) +
  part('M-9.5 21Q-12 3-6-10L0-20L6-10Q12 3 9.5 21Q0 24-9.5 21z', silk('#fbeec2'), 1.6) +
  brush('M-6 16H6M-6.5 9H6.5M-5.5 2H5.5M-4-5H4', '#c9ac62', 2)

/** The pale underside of a leaf. */
const downy = silk('#8fc4a4')

export const herbs: DrawnGoods = {
  // A red spider lily with jewels in its heart
  142105: () =>
    rod('M0 8Q3 20-1 32', '#5f8f4a', 3.4) +
    each([-78, -46, -16, 16, 46, 78], (angle) =>
      move(
        0,
        2,
        turned(
          angle,
          brush('M0 0Q-3-22 5-33', darker('#d92b3a', 0.55), 3.6) +
            brush('M0 0Q-3-22 5-33', '#ffb3a0', 1.6) +
            dot(5, -33, 2.4, '#ffd86b'),
        ),
      ),
    ) +
    each([-100, 100, -64, 64, -30, 30, 0], (angle) =>
      move(0, 4, turned(angle, part('M-3 0Q-7-14-4-22Q-2-30 6-29Q9-25 5-23Q3-12 3 0z', silk('#d92b3a'), 1.9))),
    ) +
    ball(-6, 4, 5, gem('#3fae7a'), 1.7) +
    ball(6, 4, 5, gem('#8f4fc4'), 1.7) +
    ball(0, -3, 5.5, gem('#3f8fd9'), 1.7) +
    gleam('M-2-5h.1M-8 2h.1M4 2h.1', 2.4),
  // With a bandage around its stem
  220200: () =>
    rod('M0 22Q-9 25-12 32M0 22Q1 27-1 33M0 22Q9 24 12 31', '#b58a5a', 2.2) +
    rod('M0 24V-14', '#5f9a4a', 3.4) +
    each([-78, 78], (angle) => leaf(0, 13, 33, 20, angle, downy)) +
    each([-52, 52], (angle) => leaf(0, 4, 37, 21, angle, deepGreen)) +
    each(
      [
        [-6, -11],
        [6, -13],
        [0, -17],
        [-4, -23],
        [4, -25],
        [0, -30],
      ] as const,
      ([x, y], i) => ball(x, y, 5.2 - i * 0.35, silk('#ffd23f'), 1.7),
    ) +
    part('M-8 8Q0 11 8 8L9 22Q0 26-9 22z', silk('#fbf3e6'), 1.9) +
    wash('M0 9Q5 15 4 18Q0 23-4 18Q-5 15 0 9z', color.vermilion),
  220202: () =>
    part('M-33 21Q-26 11 0 12T33 21Q22 33 0 33T-33 21z', deepGreen) +
    crease('M-24 23L-8 27M24 23L8 27', deepGreen) +
    move(
      0,
      23,
      each([-54, 54, -28, 28, 0], (angle) => petal(angle ? 50 - Math.abs(angle) * 0.2 : 55, 15, angle, '#ee7f9f')) +
        each([-68, 68, -40, 40], (angle) => petal(33, 12, angle, '#f7a5bc')) +
        each([-19, 19, 0], (angle) => petal(angle ? 34 : 29, 12, angle, '#fcd0da')),
    ),
  220203: () =>
    part('M-8 0H8L11 27Q0 35-11 27z', silk('#f3ead2')) +
    part('M-11 25Q0 19 11 25Q14 33 0 33T-11 25z', silk('#a07850'), 1.9) +
    part('M-8-20Q-27-8-29 11Q-24 18-19 13Q-14 20-8 15Q0 22 8 15Q14 20 19 13Q24 18 29 11Q27-8 8-20z', silk('#fff8e6')) +
    each(
      [
        [3, -9.5, 9, 2.8],
        [5, -1, 8.2, 3.3],
        [6, 8, 8.6, 3.6],
      ] as const,
      ([count, y, apart, r]) =>
        times(count, (i) => {
          const x = (i - (count - 1) / 2) * apart
          return oval(x, y - Math.abs(x) * 0.04, r, r * 1.15, Math.abs(x) < 9 ? '#c4b384' : '#75834c')
        }),
    ) +
    part('M-13-18Q-13-33 0-33T13-18Q0-11-13-18z', silk('#6f6a3a')) +
    gleam('M-8-22Q-7-28-2-29', 2.4),
  220211: () =>
    rod('M2 4Q4 20-3 32', '#4f8a42', 3.4) +
    leaf(2, 24, 27, 13, -64) +
    leaf(2, 20, 27, 13, 66) +
    bloom(0, -10, 22, '#e0476a') +
    gleam('M-14-18Q-11-24-5-26', 2.4),
  220213: () => move(-11, 0, shoot) + move(17, 8, turned(9, halfShoot), 0.9),
  220214: () =>
    each([-34, 34, -20, 20, 0], (angle, i) =>
      move(
        0,
        18,
        turned(
          angle,
          brush('M0 0V-30', darker('#8f9a3a', 0.5), 4.6) +
            brush('M0 0V-30', '#b5bf52', 2.2) +
            each([0, 1, 2], (row) =>
              each([-1, 1], (side) =>
                move(
                  side * 3.4,
                  -26 - row * 7,
                  turned(side * 24, part('M0 4Q-5-2 0-8Q5-2 0 4z', silk('#e0b04a'), 1.5)),
                ),
              ),
            ) +
            part('M0-42Q-4-47 0-52Q4-47 0-42z', silk('#e0b04a'), 1.5),
        ),
        i < 2 ? 0.9 : 0.95,
      ),
    ) +
    leaf(0, 18, 34, 8, -58) +
    leaf(0, 18, 34, 8, 58) +
    part('M-6 12Q-4 20-14 32Q0 28 14 32Q4 20 6 12z', green) +
    part('M-9 11H9V20H-9z', silk('#9c4f2a')) +
    ball(0, 15.5, 3, gold, 1.4),
  220217: () =>
    part('M-29-3L-7 33H7L29-3Q0 12-29-3z', paper) +
    crease('M-15 6L-4 30M15 6L4 30', paper) +
    leaf(-16, -4, 17, 10, -66) +
    leaf(16, -4, 17, 10, 66) +
    each(
      [
        [0, -24],
        [-13, -20],
        [13, -20],
        [-21, -8],
        [21, -8],
        [-12, 2],
        [12, 2],
        [0, 3],
        [0, -10],
      ] as const,
      ([x, y], i) => posy(x, y, 9.8, i * 2),
    ) +
    cord('M-9 20Q0 24 9 20', color.vermilion, 3.4) +
    part('M0 21L-13 15V29zM0 21L13 15V29z', silk(color.vermilion), 1.8),
  220220: () =>
    part('M-27 4H27L20 31Q0 36-20 31z', silk('#d19a52')) +
    brush('M-25 17H25M-23 25H23M-13 12L-10 32M13 12L10 32', darker('#c48a45', 0.45), 1.8, 0.7) +
    each(
      [
        [-25, 1],
        [-19, 2],
        [-12, 3],
        [-4, 4],
        [5, 5],
      ] as const,
      ([y, count], row) =>
        times(count, (i) =>
          posy((i - (count - 1) / 2) * 12.5, y + Math.abs(i - (count - 1) / 2) * 2, 8.5, i + row * 2),
        ),
    ) +
    part('M0 22L-13 16V30zM0 22L13 16V30z', silk(color.vermilion), 1.8) +
    ball(0, 22, 3.5, gold, 1.6) +
    spark(24, -25, 8),
}
