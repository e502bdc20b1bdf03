import type { Spot } from '../picture'
import { grounds } from './grounds'
import { outlines } from './outlines'
import { soils } from './soils'
import { type Land, sign, signAt } from './terrain'

/** Steps up to this height are no hindrance. */
const STEP = 30
/** How closely the sides of heights are looked at. */
const CLOSE = 15

/** What lies within outlines. Many places are asked for row by row. */
class Shape {
  private readonly rows = new Map<number, readonly number[]>()
  constructor(private readonly loops: readonly (readonly Spot[])[]) {}

  has(x: number, y: number) {
    let crossings = this.rows.get(y)
    if (!crossings) {
      crossings = this.cross(y)
      this.rows.set(y, crossings)
    }
    let isInside = false
    for (const at of crossings) if (at < x) isInside = !isInside
    return isInside
  }
  private cross(y: number) {
    return this.loops.flatMap((loop) =>
      loop.flatMap((from, i) => {
        const to = loop[(i + 1) % loop.length] as Spot
        return from.y > y === to.y > y ? [] : from.x + ((y - from.y) / (to.y - from.y)) * (to.x - from.x)
      }),
    )
  }
}

interface Layer {
  kind: string
  shape: Shape
  high: number
}
const reliefs = new WeakMap<Land, Layer[]>()
/** The grounds of a land from the topmost down. */
function reliefOf(land: Land) {
  const known = reliefs.get(land)
  if (known) return known
  const { ground, soil } = land
  const layers = Object.entries(grounds).flatMap(([kind, { under = '', style, high }]): Layer[] => {
    if (!ground.some((row) => row.includes(kind))) return []
    const isInside = (row: number, column: number) => {
      const cell = sign(land, row, column)
      return cell === kind || under.includes(cell)
    }
    const shape = new Shape(outlines(ground.length, ground[0]?.length ?? 0, style, isInside))
    return [{ kind, shape, high: high?.(soils[soil]) ?? 0 }]
  })
  reliefs.set(land, layers.reverse())
  return layers
}

/** The sign of the ground that one sees at a place; none where that is the side of a height. */
export function groundAt(land: Land, x: number, y: number) {
  for (const { kind, shape, high } of reliefOf(land)) {
    if (shape.has(x, y)) return kind
    if (high > STEP) for (let up = CLOSE; up <= high; up += CLOSE) if (shape.has(x, y - up)) return undefined
  }
  const cell = signAt(land, x, y)
  return cell in grounds ? '.' : cell
}
