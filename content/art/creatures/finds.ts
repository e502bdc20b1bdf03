import type { Movement } from '../figures/pose'
import { gilt } from '../figures/weapons'
import { lettering } from '../lettering'
import { color, darker } from '../palette'
import { brush, d, dot, down, each, lit, move, oval, rimmed, rod, shape, sin, times, turned } from '../picture'
import { alive, type Creature, solid } from './living'
import { crystal, gleam, ground, rubble } from './pieces'

const { gold, cream, lacquer } = color

/** A shine that makes finds visible from afar. */
const shine = (movement: Movement, shift = 0) => Math.max(0.2, sin(360 * movement.breath + shift))
const leaf = (x: number, y: number, angle: number, long: number, paint: string) =>
  move(
    x,
    y,
    turned(
      angle,
      shape(
        d`M0 0Q${long * 0.4} ${-long * 0.34} ${long} 0Q${long * 0.4} ${long * 0.34} 0 0z`,
        lit(paint, 0.3),
        paint,
        1.5,
      ) + brush(d`M2 0H${long - 4}`, darker(paint, 0.25), 1.1),
    ),
  )
const shoot = (x: number, y: number, high: number) =>
  move(
    x,
    y,
    shape(
      d`M-9 2Q-10 ${-high * 0.6} 0 ${-high}Q10 ${-high * 0.6} 9 2Q0 6-9 2z`,
      down('#a9c066', '#c9a862', '#a5854a'),
      '#7a6a3c',
    ) +
      brush(
        d`M-9-3Q0 4 9-3M-8 ${-high * 0.36}Q0 ${-high * 0.2} 8 ${-high * 0.36}M-5 ${-high * 0.66}Q0 ${-high * 0.5} 5 ${-high * 0.66}`,
        '#7a6a3c',
        1.5,
      ),
  )
const fungus = (x: number, y: number, size: number) =>
  move(
    x,
    y,
    shape('M-3.6 2V-26H3.6V2z', cream, '#b9a98f', 1.5) +
      shape('M-4-27Q-20-12-17-2L-11-5-6-1 0-4 6-1 11-5 17-2Q20-12 4-27z', '#fffaf0e0', '#c9bfae', 1.5) +
      brush('M-8-18l-4 12m8-14-2 13m8-13 2 13m2-14 5 12', '#c9bfae', 1.2) +
      shape('M-9-26Q-8-38 0-38 8-38 9-26 0-23-9-26z', lit('#8f7a4a', 0.3), '#6b5a34'),
    size,
  )

/** Things that can be gathered, and what remains of them. */
export const finds: Record<string, Creature> = {
  ore: alive(
    solid(
      (movement) =>
        ground(32) +
        crystal(-14, -6, -26, 26, '#7fb4d9') +
        shape('M-30 0Q-32-18-16-22L-4-32 12-28 28-16 32 0Q0 10-30 0z', lit('#8f959c', 0.3, 0.2), '#5a6068', 2) +
        brush('M-16-20l6 10-4 8M12-26l-4 12 10 8', '#5a6068', 1.6) +
        crystal(2, -6, -6, 34, '#8fc6e8') +
        crystal(16, -6, 22, 26, '#7fb4d9') +
        crystal(-6, -6, -30, 20, '#b5dcf0') +
        gleam(8, -34, shine(movement)) +
        gleam(-18, -22, shine(movement, 180)),
      rubble('#8f959c'),
    ),
  ),
  herb: alive(
    solid(
      (movement) =>
        ground(24) +
        each([-160, -130, -50, -20, -108, -72], (angle, i) => leaf(0, -4, angle, 28 + (i % 2) * 6, '#6f9f58')) +
        each(
          [
            [-12, -30],
            [2, -38],
            [15, -29],
          ],
          ([x, y]) =>
            brush(d`M0-6Q${x * 0.4} ${y * 0.6} ${x} ${y}`, '#4f7a44', 2.6) +
            times(5, (i) => dot(x + 5 * sin(i * 72), y + 5 * sin(i * 72 + 90), 4, '#e8604f', rimmed('#a5392f', 1.3))) +
            dot(x, y, 2.8, '#ffe08a'),
        ) +
        gleam(16, -44, shine(movement)),
      ground(18) + leaf(0, 0, -170, 18, '#8a9a5a') + leaf(0, 0, -10, 18, '#8a9a5a'),
    ),
  ),
  chest: alive(
    solid(
      (movement) =>
        ground(32) +
        shape('M-28 2V-24H28V2Q0 8-28 2z', lit('#a5683c', 0.2, 0.2), '#5a3520', 2) +
        shape('M-29-22Q-28-42 0-42 28-42 29-22 0-16-29-22z', lit('#c08450', 0.3), '#5a3520', 2) +
        rod('M-17-39V4M17-39V4', gold, 3.4) +
        shape('M-6-26H6V-13Q0-10-6-13z', gilt, gold) +
        dot(0, -19, 2, lacquer) +
        gleam(20, -40, shine(movement)),
      ground(32) +
        shape('M-28-22L-32-48Q-4-58 24-48L28-24z', lit('#8a5632'), '#5a3520', 2) +
        shape('M-28 2V-24H28V2Q0 8-28 2z', lit('#a5683c', 0.2, 0.2), '#5a3520', 2) +
        oval(0, -24, 27, 7, '#3b2418', rimmed('#5a3520')),
    ),
  ),
  lotus: alive(
    solid(
      (movement) =>
        oval(0, 0, 38, 13, '#a5d0d490') +
        shape('M-34-1Q-30-11-6-10 18-12 34-2 20 9-4 8-30 9-34-1z', lit('#7fb06a', 0.3), '#4f7f4a') +
        brush('M0-2L-26 0M0-2L-12 7M0-2L16 7M0-2L28-1M0-2L14-9', '#4f7f4a', 1.3) +
        move(
          0,
          -6,
          each([-72, 72, -44, 44, -18, 18, 0], (angle, i) =>
            turned(
              angle,
              shape('M0 2Q-11-12 0-30 11-12 0 2z', down('#f28fae', '#ffd3e0', '#fff2f5'), '#c9587f', i > 4 ? 1.8 : 1.5),
            ),
          ) + oval(0, -6, 6, 4, '#f6d86b', rimmed('#b5942f', 1.3)),
        ) +
        gleam(14, -36, shine(movement)),
      oval(0, 0, 38, 13, '#a5d0d490') +
        shape('M-34-1Q-30-11-6-10 18-12 34-2 20 9-4 8-30 9-34-1z', lit('#7fb06a', 0.3), '#4f7f4a'),
    ),
  ),
  bambooShoot: alive(
    solid(
      (movement) =>
        ground(30) +
        shoot(-13, -2, 26) +
        shoot(12, -3, 32) +
        shoot(0, 2, 42) +
        shape('M-26 2Q-16-7-2-3 14-8 27 2 0 12-26 2z', lit('#a58a5a'), '#7a6238') +
        gleam(16, -38, shine(movement)),
      ground(24) + shape('M-22 2Q-10-5 0-3 12-6 22 2 0 9-22 2z', lit('#a58a5a'), '#7a6238'),
    ),
  ),
  wineJar: alive(
    solid(
      (movement) =>
        ground(28) +
        shape('M-17 2Q-34-14-13-35H13Q34-14 17 2 0 9-17 2z', lit('#a5683c', 0.25, 0.25), '#5a3520', 2) +
        shape('M-17-31Q-14-43 0-45 14-43 17-31L21-24Q0-17-21-24z', lit('#cf3a2c', 0.2, 0.2), '#7a1f18', 2) +
        rod('M-16-31Q0-25 16-31', gold, 2.6) +
        shape('M0-22L11-11 0 0-11-11z', '#f2dfae', '#8a6a3c', 1.4) +
        lettering(0, -11, '酒', 13, '#5a1f14') +
        gleam(18, -42, shine(movement)),
      ground(28) +
        shape('M-28-2Q-22-24-2-22L14-19V3L-4 6Q-24 10-28-2z', lit('#a5683c', 0.25, 0.25), '#5a3520', 2) +
        oval(14, -8, 5, 11, '#3b2418', rimmed('#5a3520')),
    ),
  ),
  veilMushroom: alive(
    solid(
      (movement) =>
        ground(26) + fungus(-14, -2, 0.72) + fungus(14, 0, 0.8) + fungus(0, 3, 1.1) + gleam(17, -38, shine(movement)),
      ground(18) + shape('M-4 2v-8h8v8z', cream, '#b9a98f', 1.5),
    ),
  ),
}
