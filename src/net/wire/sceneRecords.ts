import { list, long, mapped, short, ubyte } from '../../core/kinds'
import { record } from '../../core/record'

/** The server tells speeds in twentieths. */
const SPEED_DIVISOR = 20

/** Pixels a frame. */
export const speed = mapped(
  ubyte,
  (value) => value / SPEED_DIVISOR,
  (pixels: number) => Math.round(pixels * SPEED_DIVISOR),
)

/** The first is the war mode: 0 peace, −1 protected, −2 everybody, else a camp. Who shares one is on the same side. */
export const warStates = list(ubyte, long)

export class ScenePoint extends record({ x: short, y: short }) {}

/** What is left of a walk. */
export class WalkRecord extends record({
  /** The last point that was passed; −1 before the first. */
  walkedIndex: short,
  points: list(short, ScenePoint),
}) {
  get pointsAhead() {
    return this.points.slice(Math.max(0, this.walkedIndex + 1))
  }
}
