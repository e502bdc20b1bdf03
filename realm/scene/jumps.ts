import { getPointDistance } from '../../src/core/utils/points'
import { MS } from '../../src/core/utils/times'
import { COMMONSTATICTYPE } from '../../src/data/types/CommonStaticType'
import { COPYTYPE } from '../../src/data/types/CopyType'
import {
  JumpPointAnswer,
  JumpPointRequest,
  RideRequest,
  RushAnswer,
  RushRequest,
} from '../../src/net/scene/walkMessages'
import { visitOf } from '../copy/Visit'
import type { Realm } from '../Realm'
import { keepForRoles } from '../Role'
import { type SceneRole, sceneRoleOf } from './SceneRole'
import { putBack, putOnGround } from './walks'

/** Pixels. The role is at most this far from the start of the jump. */
const START_REACH = 250
const LONGEST_RUSH = 700
/** Milliseconds between two rushes over obstacles. In auto-fight, clients rush every 15 seconds. */
const RUSH_INTERVAL = 12 * MS.second
/** Milliseconds. The duration of a rush and a little more. */
const RUSH_TIME = 500

/** When each role can rush over an obstacle again, in milliseconds. */
const rushOf = keepForRoles(() => ({ readyAt: 0 }))

/** Handles riding, jumping and rushing. */
export function jumps(realm: Realm) {
  realm.on(RideRequest, ({ role }, { isRiding }) => {
    const sceneRole = sceneRoleOf(role)
    if (sceneRole.isThere && !sceneRole.isDead && (!isRiding || mayMount(sceneRole))) sceneRole.ride(isRiding)
  })

  realm.on(JumpPointRequest, ({ role }, { jumpPointId, jumpKind }) => {
    const sceneRole = sceneRoleOf(role)
    const jump = realm.templates.jumpPointTemplateList.getInfo(jumpPointId)
    if (!sceneRole.isThere || sceneRole.isDead) return
    if (jump?.mapId !== sceneRole.scene.mapId || getPointDistance(sceneRole, jump.startPos) > START_REACH)
      return putBack(sceneRole)
    // Send this before moving the role, so that players who see only one side see it leave or arrive.
    sceneRole.send(JumpPointAnswer, { roleId: role.roleId, jumpPointId, jumpKind })
    sceneRole.standAt(jump.endPos)
  })

  realm.on(RushRequest, ({ role }, { x, y }) => {
    const sceneRole = sceneRoleOf(role)
    const { scene } = sceneRole
    const distance = getPointDistance(sceneRole, { x, y })
    if (!sceneRole.isThere || sceneRole.isDead) return
    const isOverObstacle = !scene.ground.isWalkable(sceneRole, { x, y })
    const isTooEarly = isOverObstacle && realm.now() < rushOf(role).readyAt
    if (distance > LONGEST_RUSH || isTooEarly || !sceneRole.speedCheck.take(distance, sceneRole.speed))
      return putBack(sceneRole)
    if (isOverObstacle) rushOf(role).readyAt = realm.now() + RUSH_INTERVAL
    sceneRole.send(RushAnswer, { roleId: role.roleId, x, y })
    const { ground } = scene
    const isOpen = ground.canStand({ x, y })
    sceneRole.standAt(isOpen ? { x, y } : ground.nearest({ x, y }))
    // The client picks the ground below an enemy but lands beside it, so correct the position after the flight.
    if (isOpen) return
    realm.after(RUSH_TIME, () => {
      // Otherwise a role that has left the map would appear on it again without its player.
      if (sceneRole.isThere) putOnGround(sceneRole)
    })
  })
}

/** Whether the role can ride now. The client uses the same rules. */
function mayMount({ role, isFighting }: SceneRole) {
  const visit = visitOf(role)
  return !!role.styles.get(COMMONSTATICTYPE.style_Horse) && !isFighting && (!visit || COPYTYPE.canRide(visit.copy.id))
}
