import { getPointDistance } from '../../src/core/utils/points'
import { MS } from '../../src/core/utils/times'
import { COMMONSTATICTYPE } from '../../src/data/types/CommonStaticType'
import {
  JumpPointAnswer,
  JumpPointRequest,
  RideAnswer,
  RideRequest,
  RushAnswer,
  RushRequest,
} from '../../src/net/scene/walkMessages'
import type { Realm } from '../Realm'
import { keepForRoles } from '../Role'
import { sceneRoleOf } from './SceneRole'
import { putBack, putOnGround } from './walks'

const { style_Horse, style_RideState } = COMMONSTATICTYPE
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
    const one = sceneRoleOf(role)
    const hasMount = !!role.styles.get(style_Horse)
    if (!one.isThere || one.isDead || (isRiding && (!hasMount || one.isFighting))) return
    role.styles.set(style_RideState, Number(isRiding))
    one.tell(RideAnswer, { roleId: role.roleId, isRiding, speed: one.speed })
  })

  realm.on(JumpPointRequest, ({ role }, { jumpPointId, jumpKind }) => {
    const one = sceneRoleOf(role)
    const jump = realm.templates.jumpPointTemplateList.getInfo(jumpPointId)
    if (!one.isThere || one.isDead) return
    if (jump?.mapId !== one.scene.mapId || getPointDistance(one, jump.startPos) > START_REACH) return putBack(one)
    // Send this before moving the role, so that players who see only one side see it leave or arrive.
    one.tell(JumpPointAnswer, { roleId: role.roleId, jumpPointId, jumpKind })
    one.standAt(jump.endPos)
  })

  realm.on(RushRequest, ({ role }, { x, y }) => {
    const one = sceneRoleOf(role)
    const { scene } = one
    const distance = getPointDistance(one, { x, y })
    if (!one.isThere || one.isDead) return
    const isOverObstacle = !scene.ground.isWalkable(one, { x, y })
    const isTooEarly = isOverObstacle && realm.now() < rushOf(role).readyAt
    if (distance > LONGEST_RUSH || isTooEarly || !one.speedCheck.take(distance, one.speed)) return putBack(one)
    if (isOverObstacle) rushOf(role).readyAt = realm.now() + RUSH_INTERVAL
    one.tell(RushAnswer, { roleId: role.roleId, x, y })
    const { ground } = scene
    const isOpen = ground.canStand({ x, y })
    one.standAt(isOpen ? { x, y } : ground.nearest({ x, y }))
    // The client picks the ground below an enemy but lands beside it, so correct the position after the flight.
    if (!isOpen) realm.after(RUSH_TIME, () => putOnGround(one))
  })
}
