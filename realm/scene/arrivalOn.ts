import type { Arrivals } from '../../content/tables/arrivals'
import type { Point } from '../../src/platform/engine/EngineNode'
import { readArrivals } from '../readArrivals'

let arrivals: Arrivals | undefined
function find(mapId: number) {
  arrivals ??= readArrivals()
  return arrivals[mapId]
}

/** Returns where roles appear on a map: in the middle, or at the gate from another map. */
export function arrivalOn(mapId: number, fromMapId = 0): Point {
  const arrival = find(mapId)
  const { x, y } = arrival?.from[fromMapId] ?? arrival ?? { x: 0, y: 0 }
  return { x, y }
}
/** Returns where the sides of a battle start. */
export const campsOn = (mapId: number): readonly Point[] => find(mapId)?.camps ?? []
