import { list, long, mapped, short, ubyte } from '../../core/kinds'
import { record } from '../../core/record'

/** The server sends speeds in twentieths of a pixel. */
const SPEED_DIVISOR = 20

/** In pixels per frame. */
export const speed = mapped(
  ubyte,
  (value) => value / SPEED_DIVISOR,
  (pixels: number) => Math.round(pixels * SPEED_DIVISOR),
)

/**
 * The first value is the war mode: 0 = peace, −1 = protected, −2 = against everybody, otherwise a camp. Roles that
 * share a value are on the same side.
 */
export const warStates = list(ubyte, long)

export class ScenePoint extends record({ x: short, y: short }) {}

/** A path and the progress on it. */
export class WalkRecord extends record({
  /** Index of the last point that was passed. −1 = none. */
  walkedIndex: short,
  points: list(short, ScenePoint),
}) {
  get pointsAhead() {
    return this.points.slice(Math.max(0, this.walkedIndex + 1))
  }
}
