import type { Point } from '../../platform/engine/EngineNode'

export function getPointDistance(a: Point, b: Point) {
  // Several times as fast as `Math.hypot`. Crowds need millions of distances.
  return Math.sqrt((b.x - a.x) ** 2 + (b.y - a.y) ** 2)
}

/** The direction from the first point to the second, in radians. */
export function getPointAngle(from: Point, to: Point) {
  return Math.atan2(to.y - from.y, to.x - from.x)
}

/** `undefined` equals no point, not even `undefined`. */
export function isPointEqual(a: Point | undefined, b: Point | undefined) {
  return !!a && !!b && a.x === b.x && a.y === b.y
}

/** Compares the points after rounding them to whole pixels. */
export function isPointEqualRound(a: Point | undefined, b: Point | undefined) {
  return !!a && !!b && Math.round(a.x) === Math.round(b.x) && Math.round(a.y) === Math.round(b.y)
}

/** Subtracts b from a. Part of the agreed interface, not called yet. */
export function getPointSubstract(a: Point, b: Point): Point {
  return { x: a.x - b.x, y: a.y - b.y }
}
