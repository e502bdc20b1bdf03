import { RoleMoveAnswer } from '../../src/net/scene/walkMessages'
import type { Realm } from '../Realm'
import { keepForRoles } from '../Role'
import { arrivalOn } from '../scene/arrivalOn'
import { relive } from '../scene/deaths'
import { placeNear } from '../scene/placeNear'
import type { Scene } from '../scene/Scene'
import { type SceneRole, sceneRoleOf } from '../scene/SceneRole'
import { Way } from '../scene/Way'
import { placeOf } from '../team/placeOf'
import { neighboursOf } from './neighbours'

/** Milliseconds. */
const STEP = 250
/** At least and at most, between two walks. */
const [SHORT_PAUSE, LONG_PAUSE] = [3000, 15_000]
/** For whoever was killed. */
const RECOVERY = 10_000
/** Pixels. */
const FARTHEST = 500

const walkOf = keepForRoles(() => ({ way: undefined as Way | undefined, goesAt: 0 }))

/** Whoever lives on a map is there before the first player. */
export function settleNeighbours(scene: Scene) {
  for (const { role } of neighboursOf(scene.realm)) {
    if (placeOf(role).mapId !== scene.mapId) continue
    Object.assign(placeOf(role), placeNear(scene, placeOf(role), FARTHEST))
    scene.enter(sceneRoleOf(role))
  }
}

/** Neighbours walk about near their homes while somebody sees them. */
export function strolls(realm: Realm) {
  realm.every(STEP, () => {
    const now = realm.now()
    for (const { role } of neighboursOf(realm)) {
      const one = sceneRoleOf(role)
      if (!one.isThere || one.pilot || !one.scene.roles.isSeen(one)) continue
      if (one.isDead) recover(one, now)
      else walkOn(one, now)
    }
  })
}

function recover(one: SceneRole, now: number) {
  walkOf(one.role).way = undefined
  if (now >= one.diedAt + RECOVERY) relive(one, one)
}

function walkOn(one: SceneRole, now: number) {
  const walk = walkOf(one.role)
  const { realm } = one.role
  if (walk.way) {
    one.scene.move(one, walk.way.at(now))
    one.walk = { ...one.walk, walkedIndex: walk.way.passedAt(now) }
    if (!walk.way.isOverAt(now)) return
    walk.way = undefined
    walk.goesAt = now + SHORT_PAUSE + realm.random() * (LONG_PAUSE - SHORT_PAUSE)
  } else if (now >= walk.goesAt) setOut(one, now)
}

function setOut(one: SceneRole, now: number) {
  const { scene, speed } = one
  const points = scene.ground.findPath(one, placeNear(scene, arrivalOn(scene.mapId), FARTHEST)) ?? []
  if (points.length < 2) return
  walkOf(one.role).way = new Way(points, speed, now)
  one.walk = { walkedIndex: 0, points }
  one.tell(RoleMoveAnswer, { roleId: one.id, walk: one.walk })
}
