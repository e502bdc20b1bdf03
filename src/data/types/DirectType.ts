import { getPointAngle } from '../../core/utils/points'
import type { Point } from '../../platform/engine/EngineNode'
import { platform } from '../../platform/Platform'

const DEGREES_PER_RADIAN = 180 / Math.PI

/**
 * The directions in which scene objects face, numbered row by row like the keys around the middle of a number pad.
 * Objects only face diagonally.
 */
export const DIRECTTYPE = {
  topLeft: 1,
  top: 2,
  topRight: 3,
  left: 4,
  right: 5,
  bottomLeft: 6,
  bottom: 7,
  bottomRight: 8,

  isLeftward(direction: number) {
    return direction === this.topLeft || direction === this.left || direction === this.bottomLeft
  },
  isUpward(direction: number) {
    return direction === this.topLeft || direction === this.top || direction === this.topRight
  },

  /** Returns a random diagonal direction. */
  getRandomDirection() {
    const diagonals = [this.topLeft, this.topRight, this.bottomLeft, this.bottomRight]
    return diagonals[Math.floor(platform.random() * 4)] ?? this.bottomRight
  },
  /** Returns the diagonal direction from one point of the scene to another. */
  getDirection(from: Point, to: Point) {
    const angle = this.getAngleDegrees(from, to)
    if (angle < 0) return angle < -90 ? this.topLeft : this.topRight
    return angle > 90 ? this.bottomLeft : this.bottomRight
  },

  /** Returns the angle on the screen, counterclockwise from the right, or 0 if the direction is not diagonal. */
  getDegreeByDir(direction: number) {
    switch (direction) {
      case this.topLeft:
        return 135
      case this.topRight:
        return 45
      case this.bottomLeft:
        return -135
      case this.bottomRight:
        return -45
      default:
        return 0
    }
  },
  getRadianByDir(direction: number) {
    return this.getDegreeByDir(direction) / DEGREES_PER_RADIAN
  },

  /** Returns the angle in radians. */
  getPointAngle,
  getAngleDegrees: (from: Point, to: Point) => getPointAngle(from, to) * DEGREES_PER_RADIAN,
  getPointAtAngle: ({ x, y }: Point, radians: number, distance: number): Point => ({
    x: x + Math.cos(radians) * distance,
    y: y + Math.sin(radians) * distance,
  }),
} as const
