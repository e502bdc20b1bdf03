import type { Realm } from '../Realm'
import { keepForRoles } from '../Role'
import { arrivalOn } from '../scene/arrivalOn'
import { relive } from '../scene/deaths'
import { placeNear } from '../scene/placeNear'
import { placeOf } from '../scene/placeOf'
import type { Scene } from '../scene/Scene'
import { type SceneRole, sceneRoleOf } from '../scene/SceneRole'
import { walkerOf } from '../scene/Walker'
import { neighboursOf } from './neighbours'

/** Milliseconds between two steps. */
const STEP = 250
/** Milliseconds. The shortest pause between two walks. */
const SHORT_PAUSE = 3000
/** Milliseconds. The longest pause between two walks. */
const LONG_PAUSE = 15_000
/** Milliseconds until a killed neighbour returns. */
const RETURN_DELAY = 10_000
/** Pixels. The farthest walk from home. */
const MAX_DISTANCE = 500

const strollOf = keepForRoles((role) => ({ walker: walkerOf(sceneRoleOf(role)), goesAt: 0 }))

/** Puts the neighbours who live on a map there before the first player arrives. */
export function placeNeighbours(scene: Scene) {
  for (const { role } of neighboursOf(scene.realm)) {
    if (placeOf(role).mapId !== scene.mapId) continue
    Object.assign(placeOf(role), placeNear(scene, placeOf(role), MAX_DISTANCE))
    scene.enter(sceneRoleOf(role))
  }
}

/** Neighbours walk around near their homes while a player can see them. */
export function strolls(realm: Realm) {
  realm.every(STEP, () => {
    const now = realm.now()
    for (const { role } of neighboursOf(realm)) {
      const sceneRole = sceneRoleOf(role)
      // In battles their pilot moves them.
      if (!sceneRole.isThere || sceneRole.pilot || !sceneRole.scene.roles.isSeen(sceneRole)) continue
      if (!sceneRole.isDead) stroll(sceneRole, now)
      else if (now >= sceneRole.diedAt + RETURN_DELAY) relive(sceneRole, sceneRole)
    }
  })
}

function stroll(sceneRole: SceneRole, now: number) {
  const walk = strollOf(sceneRole.role)
  const { walker } = walk
  const { realm } = sceneRole.role
  walker.step(now)
  if (walker.isWalking) walk.goesAt = now + SHORT_PAUSE + realm.random() * (LONG_PAUSE - SHORT_PAUSE)
  else if (now >= walk.goesAt)
    walker.walkTo(placeNear(sceneRole.scene, arrivalOn(sceneRole.scene.mapId), MAX_DISTANCE), sceneRole.speed)
}
