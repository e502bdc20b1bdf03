import type { Spot } from '../picture'
import { grounds } from './grounds'
import { soils } from './soils'
import { type Land, outlinesOf, signAt } from './terrain'

/** In pixels. Lower steps don't block the way. */
const STEP = 30
/** Pixels between two checks on the side of a height. */
const CLOSE = 15

/** An area within outlines. Stores the crossings of each row, because many places in a row are tested. */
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
const known = new WeakMap<Land, Layer[]>()
/** Returns the grounds of a land, the topmost first. */
function reliefOf(land: Land) {
  const kinds = Object.entries(grounds).filter(([kind]) => land.ground.some((row) => row.includes(kind)))
  const layersOf = () =>
    kinds.map(([kind, { high }]): Layer => {
      return { kind, shape: new Shape(outlinesOf(land, kind)), high: high?.(soils[land.soil]) ?? 0 }
    })
  const layers = known.get(land) ?? layersOf().reverse()
  known.set(land, layers)
  return layers
}

/** Returns the sign of the visible ground at a place, or `undefined` on the side of a height. */
export function groundAt(land: Land, x: number, y: number) {
  for (const { kind, shape, high } of reliefOf(land)) {
    if (shape.has(x, y)) return kind
    if (high > STEP) for (let up = CLOSE; up <= high; up += CLOSE) if (shape.has(x, y - up)) return undefined
  }
  const cell = signAt(land, x, y)
  return cell in grounds ? '.' : cell
}
