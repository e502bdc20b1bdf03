import { getPointDistance } from '../../src/core/utils/points'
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
import { sceneRoleOf } from './SceneRole'
import { putBack, putOnGround } from './walks'

const { style_Horse, style_RideState } = COMMONSTATICTYPE
/** Pixels. One jumps from nearer to the point where the jump begins. */
const TAKE_OFF = 250
const LONGEST_RUSH = 700
/** Milliseconds of a rush, and a little more. */
const FLIGHT = 500

/** On mounts and through the air. */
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
    if (jump?.mapId !== one.scene.mapId || getPointDistance(one, jump.startPos) > TAKE_OFF) return putBack(one)
    // Whoever sees only one of the banks sees the role come or go.
    one.tell(JumpPointAnswer, { roleId: role.roleId, jumpPointId, jumpKind })
    one.standAt(jump.endPos)
  })

  realm.on(RushRequest, ({ role }, { x, y }) => {
    const one = sceneRoleOf(role)
    const distance = getPointDistance(one, { x, y })
    if (!one.isThere || one.isDead) return
    if (distance > LONGEST_RUSH || !one.stride.take(distance, one.speed)) return putBack(one)
    one.tell(RushAnswer, { roleId: role.roleId, x, y })
    const { ground } = one.scene
    const isOpen = ground.canStand({ x, y })
    one.standAt(isOpen ? { x, y } : ground.nearest({ x, y }))
    // The client looks at the ground below an enemy, and lands beside it.
    if (!isOpen) realm.after(FLIGHT, () => putOnGround(one))
  })
}
