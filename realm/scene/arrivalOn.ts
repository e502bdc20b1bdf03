import type { Arrivals } from '../../content/tables/arrivals'
import type { Point } from '../../src/platform/engine/EngineNode'
import { readArrivals } from '../readArrivals'

let arrivals: Arrivals | undefined
function find(mapId: number) {
  arrivals ??= readArrivals()
  return arrivals[mapId]
}

/** Where roles appear on a map: in its middle, unless they come through a gate from another one. */
export function arrivalOn(mapId: number, fromMapId = 0): Point {
  const arrival = find(mapId)
  const { x, y } = arrival?.from[fromMapId] ?? arrival ?? { x: 0, y: 0 }
  return { x, y }
}
/** Where the sides of a battle gather. */
export const campsOn = (mapId: number): readonly Point[] => find(mapId)?.camps ?? []
