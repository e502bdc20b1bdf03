import type { Realm } from '../Realm'
import { keepForRoles } from '../Role'
import { arrivalOn } from '../scene/arrivalOn'
import { relive } from '../scene/deaths'
import { legsOf } from '../scene/Legs'
import { placeNear } from '../scene/placeNear'
import { placeOf } from '../scene/placeOf'
import type { Scene } from '../scene/Scene'
import { type SceneRole, sceneRoleOf } from '../scene/SceneRole'
import { neighboursOf } from './neighbours'

/** Milliseconds between two steps. */
const STEP = 250
/** Milliseconds. The shortest and longest pause between two walks. */
const [SHORT_PAUSE, LONG_PAUSE] = [3000, 15_000]
/** Milliseconds until a killed neighbour returns. */
const RECOVERY = 10_000
/** Pixels. The farthest walk from home. */
const FARTHEST = 500

const strollOf = keepForRoles((role) => ({ legs: legsOf(sceneRoleOf(role)), goesAt: 0 }))

/** Puts the neighbours who live on a map there before the first player arrives. */
export function settleNeighbours(scene: Scene) {
  for (const { role } of neighboursOf(scene.realm)) {
    if (placeOf(role).mapId !== scene.mapId) continue
    Object.assign(placeOf(role), placeNear(scene, placeOf(role), FARTHEST))
    scene.enter(sceneRoleOf(role))
  }
}

/** Neighbours walk around near their homes while a player can see them. */
export function strolls(realm: Realm) {
  realm.every(STEP, () => {
    const now = realm.now()
    for (const { role } of neighboursOf(realm)) {
      const one = sceneRoleOf(role)
      // In battles their pilot moves them.
      if (!one.isThere || one.pilot || !one.scene.roles.isSeen(one)) continue
      if (!one.isDead) stroll(one, now)
      else if (now >= one.diedAt + RECOVERY) relive(one, one)
    }
  })
}

function stroll(one: SceneRole, now: number) {
  const walk = strollOf(one.role)
  const { legs } = walk
  const { realm } = one.role
  legs.step(now)
  if (legs.isWalking) walk.goesAt = now + SHORT_PAUSE + realm.random() * (LONG_PAUSE - SHORT_PAUSE)
  else if (now >= walk.goesAt) legs.walkTo(placeNear(one.scene, arrivalOn(one.scene.mapId), FARTHEST), one.speed)
}
