import type { Point } from '../../platform/engine/EngineNode'

/**
 * Whether a straight line between two cell centres touches a cell that passes the test. A line along an edge or through
 * a corner touches the cells on both sides.
 */
export function lineTouches(a: Point, b: Point, test: (x: number, y: number) => boolean) {
  const { x, y } = a.x < b.x ? a : b
  const width = Math.abs(a.x - b.x)
  const height = Math.abs(a.y - b.y)
  const down = a.x < b.x === a.y < b.y ? 1 : -1
  if (test(x, y)) return true

  if (width === height) {
    for (let k = 1; k <= width; k++) {
      if (test(x + k, y + k * down) || test(x + k - 1, y + k * down) || test(x + k, y + (k - 1) * down)) return true
    }
    return false
  }

  const isSteep = height > width
  const length = isSteep ? height : width
  const slope = (isSteep ? width : height) / length
  let aside = 0
  for (let k = 1; k <= length; k++) {
    if (isSteep ? test(x + aside, y + k * down) : test(x + k, y + aside * down)) return true
    if ((k + 0.5) * slope < aside + 0.5) continue
    aside++
    if (isSteep ? test(x + aside, y + k * down) : test(x + k, y + aside * down)) return true
  }
  return false
}
