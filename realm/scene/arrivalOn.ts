import type { Arrivals } from '../../content/tables/arrivals'
import type { Point } from '../../src/platform/engine/EngineNode'
import { readArrivals } from '../readArrivals'

let arrivals: Arrivals | undefined

/** Where roles appear on a map: in its middle, unless they come through a gate from another one. */
export function arrivalOn(mapId: number, fromMapId = 0): Point {
  arrivals ??= readArrivals()
  const arrival = arrivals[mapId]
  const { x, y } = arrival?.from[fromMapId] ?? arrival ?? { x: 0, y: 0 }
  return { x, y }
}
