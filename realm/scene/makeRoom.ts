import { getPointDistance } from '../../src/core/utils/points'
import type { Point } from '../../src/platform/engine/EngineNode'
import { placeNear } from './placeNear'
import { placeOf } from './placeOf'
import type { SceneRole } from './SceneRole'

/** Pixels between two roles that arrive at the same place. */
const ROLE_DISTANCE = 60

/** Moves an arriving role aside if others stand there. */
export function makeRoom(sceneRole: SceneRole) {
  const place = placeOf(sceneRole.role)
  Object.assign(place, findRoom(sceneRole, { x: place.x, y: place.y }))
}

/** Returns this place, or one beside it if others stand there, because one role would hide the other. */
export function findRoom({ id, scene }: SceneRole, place: Readonly<Point>) {
  const others = scene.roles.near(place).filter((other) => other.id !== id)
  const isFree = (point: Readonly<Point>) => others.every((other) => getPointDistance(other, point) >= ROLE_DISTANCE)
  return isFree(place) ? place : placeNear(scene, place, 3 * ROLE_DISTANCE, isFree)
}
