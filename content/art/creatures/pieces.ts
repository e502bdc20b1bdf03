import { darker, lighter } from '../palette'
import {
  across,
  type Ball,
  brush,
  contour,
  d,
  dot,
  each,
  lit,
  merged,
  move,
  oval,
  rimmed,
  shape,
  times,
  turned,
  wash,
} from '../picture'

// Parts that several creatures and things share

/** Balls with one common outline, for fur, leaves and clouds. */
export const tufts = (balls: readonly Ball[], paint: string, base: string) =>
  merged(
    each(balls, (ball) => contour(ball)),
    paint,
    rimmed(base, 3.4),
  )
/** A crystal that grows out of (x, y). */
export const crystal = (x: number, y: number, angle: number, high = 20, paint = '#8fc6e2') =>
  move(
    x,
    y,
    turned(
      angle,
      shape(
        d`M-6 2L-7 ${-high * 0.66}L0 ${-high}L7 ${-high * 0.7}L6 2z`,
        across(lighter(paint, 0.8), lighter(paint, 0.2), darker(paint, 0.12)),
        darker(paint, 0.2),
        1.6,
      ) + brush(d`M-1 ${-high + 4}V0`, '#ffffff', 1.3, 0.8),
    ),
  )
export const dust = (part: number) =>
  times(5, (i) =>
    dot(-i * 17 - 10, -4 - (i % 2) * 8, (5 + i * 2.4) * part, '#e9dcc0d0', rimmed(darker('#e9dcc0', 0.1), 1.4)),
  )
export const gleam = (x: number, y: number, size: number) =>
  move(x, y, wash('M0-9Q1-1 9 0 1 1 0 9-1 1-9 0-1-1 0-9z', '#fffef0', rimmed('#e0b84a', 1.2)), size)
export const ground = (wide: number) => oval(2, 1, wide, wide * 0.34, '#2c343030')
/** The remains of something made of stone. */
export const rubble = (paint: string) =>
  ground(34) +
  each(
    [
      [-22, -4, 9],
      [-8, -9, 11],
      [8, -6, 10],
      [22, -3, 8],
      [0, 0, 8],
    ],
    ([x, y, r]) =>
      move(
        x,
        y,
        turned(
          x * 4,
          shape(
            d`M${-r} ${r * 0.5}L${-r * 0.6} ${-r * 0.8}L${r * 0.5} ${-r * 0.7}L${r} ${r * 0.5}z`,
            lit(paint, 0.3),
            paint,
          ),
        ),
      ),
  )
