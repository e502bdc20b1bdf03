import { getPointDistance } from '../../src/core/utils/points'
import type { Point } from '../../src/platform/engine/EngineNode'
import { placeNear } from './placeNear'
import { placeOf } from './placeOf'
import type { SceneRole } from './SceneRole'

/** Pixels between two roles that arrive at the same place. */
const ROLE_DISTANCE = 60

/** Moves an arriving role aside if others stand there, because one would hide the other. */
export function makeRoom({ id, scene, role }: SceneRole) {
  const place = placeOf(role)
  const others = scene.roles.near(place).filter((other) => other.id !== id)
  const isFree = (point: Readonly<Point>) => others.every((other) => getPointDistance(other, point) >= ROLE_DISTANCE)
  if (!isFree(place)) Object.assign(place, placeNear(scene, { x: place.x, y: place.y }, 3 * ROLE_DISTANCE, isFree))
}
