import { getPointDistance } from '../../src/core/utils/points'
import type { Point } from '../../src/platform/engine/EngineNode'

/** Returns the nearest object that fits, or `undefined`. */
export function nearestTo<T extends Readonly<Point>>(
  place: Readonly<Point>,
  others: Iterable<T>,
  fits: (other: T) => boolean,
) {
  let nearest: T | undefined
  for (const other of others) {
    const isNearer = !nearest || getPointDistance(place, other) < getPointDistance(place, nearest)
    if (isNearer && fits(other)) nearest = other
  }
  return nearest
}
