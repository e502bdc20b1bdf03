import { color } from '../../palette'
import { around, brush, d, dot, each, oval, times, wash } from '../../picture'
import { ball, crease, gem, gleam, gold, lacquer, paper, part, shaded, silk, spark, stone, wood } from '../goods/kit'

const red = silk(color.vermilion)
const tiles = silk('#3f8a80')

const eaves = (y: number, wide: number, high = 10) =>
  part(
    d`M${-wide} ${y - 4}Q${-wide * 0.62} ${y - 3} ${-wide * 0.46} ${y - high}H${wide * 0.46}Q${wide * 0.62} ${y - 3} ${wide} ${y - 4}Q${wide - 2} ${y + 3} ${wide - 7} ${y + 3}H${7 - wide}Q${2 - wide} ${y + 3} ${-wide} ${y - 4}z`,
    tiles,
  ) + gleam(d`M${-wide * 0.42} ${y - high + 3}L${-wide * 0.56} ${y - 2}`, 2, 0.7)
export const pagoda = () =>
  part('M0-37L4-27H-4z', gold) +
  part('M-16 13H16V31H-16z', red) +
  part('M-6 31V22Q-6 17 0 17T6 22V31z', { base: '#7a3a1c', fill: '#ffd768' }, 1.7) +
  part('M-13-6H13V6H-13z', red) +
  part('M-10-22H10V-12H-10z', red) +
  brush('M-6 0H6M-4-15H4', '#ffd768', 4) +
  eaves(-19, 20, 9) +
  eaves(-4, 26) +
  eaves(13, 32) +
  part('M-23 29H23V34H-23z', stone, 1.9)

/** A cave in which somebody waits. */
export const cave = () =>
  part('M-32 31V-4Q-31-33 0-33T32-4V31z', stone) +
  shaded('M31-4V30H20V-4Q19-22 2-32Q30-32 31-4z', stone) +
  crease('M-31 2H-20M-29-13L-18-8M-16-28L-11-17M31 2H20M29-13L18-8M16-28L11-17M-31 16H-20M31 16H20', stone, 1.9) +
  part('M-19 31V-2Q-19-20 0-20T19-2V31z', { base: '#2c1f3d', fill: around('#6a4a94', '#37264f', '#1f1630') }) +
  each([-8, 8], (x) => oval(x, 4, 5, 4, '#ffd24a') + dot(x * 0.9, 4, 1.8, '#7a1c14')) +
  brush('M-13-3L-5 0M13-3L5 0', '#1f1630', 3) +
  part('M-7-37H7L5-24L0-20L-5-24z', red, 1.9) +
  gleam('M-28-3Q-27-18-17-25', 2.6)

export const shop = () =>
  part('M-25-8H25V31H-25z', paper) +
  part('M-29 15H29V32H-29z', wood) +
  shaded('M18 16H28V31H18z', wood) +
  times(5, (i) =>
    part(
      d`M${-21 + i * 8.4}-31H${-12.6 + i * 8.4}L${-19.8 + i * 13.2}-4Q${-26.4 + i * 13.2} 5 ${-33 + i * 13.2}-4z`,
      i % 2 ? paper : red,
      1.9,
    ),
  ) +
  gleam('M-18-26L-26-8', 2.2) +
  ball(0, 16, 10, gold) +
  wash('M-3 13H3V19H-3z', '#6b3a1a')

export const exit = () =>
  part('M-29-32H13V32H-29z', wood) +
  wash('M-23-26H7V31H-23z', '#fff0b4') +
  part('M-23-26L-5-20V33L-23 31z', lacquer, 1.9) +
  ball(-10, 6, 2.6, gold, 1.5) +
  gleam('M-19-20V4', 2, 0.6) +
  part('M2-1H14V-12L33 6L14 24V13H2z', silk('#5fae4a')) +
  gleam('M5 2.5H17V-5', 2)

const whirl = gem('#3f86d5')
/** A platform that takes people elsewhere. */
export const portal = () =>
  part('M-31 24Q-31 16 0 16T31 24T0 33T-31 24z', stone) +
  part('M0-34Q25-30 25-5Q25 22 0 25Q-25 22-25-5Q-25-30 0-34z', whirl) +
  brush('M2-6Q5-10 9-5Q11 5 0 7Q-13 6-13-7Q-11-21 3-22Q17-20 18-4Q17 12 6 17', '#e4f6ff', 3.6) +
  spark(-14, -22, 7) +
  spark(15, 14, 5)
