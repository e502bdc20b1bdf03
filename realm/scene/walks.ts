import { getPointDistance } from '../../src/core/utils/points'
import {
  MovePathRequest,
  MovePositionRequest,
  PositionFixAnswer,
  PositionFixRequest,
  PositionSyncAnswer,
  RoleMoveAnswer,
} from '../../src/net/scene/walkMessages'
import type { Point } from '../../src/platform/engine/EngineNode'
import type { Realm } from '../Realm'
import { pickUpUnderfoot } from './drops'
import { isOnWay } from './Ground'
import type { Scene } from './Scene'
import { type SceneRole, sceneRoleOf } from './SceneRole'

type Place = Readonly<Point>

/** No path on any map has more points. */
const MAX_POINTS = 200

/** Clients report how their roles move. The server rejects moves through walls and moves that are too fast. */
export function walks(realm: Realm) {
  realm.on(MovePathRequest, ({ role }, { points }) => {
    const one = sceneRoleOf(role)
    const { scene } = one
    const [begin, ...way] = points
    if (!one.isThere || one.isDead || !begin || points.length > MAX_POINTS) return
    // Clients cut corners, so a way may begin inside a wall. Check it from where the role really stands, because it
    // could also begin on the other side.
    const start = scene.ground.canStand(begin) ? begin : { x: one.x, y: one.y }
    const isOpen = way.every((point, i) => scene.ground.isWalkable(way[i - 1] ?? start, point))
    if (!isOpen || !tryToMove(scene, one, start)) return putBack(one)
    one.walk = { walkedIndex: way.length ? 0 : -1, points: [start, ...way] }
    scene.tell(one, RoleMoveAnswer, { roleId: role.roleId, walk: one.walk }, one)
  })
  realm.on(MovePositionRequest, (player, { x, y, step }) => {
    const one = sceneRoleOf(player.role)
    const { scene } = one
    if (!one.isThere || one.isDead) return
    if (!tryToMove(scene, one, { x, y })) return putBack(one)
    one.walk = { ...one.walk, walkedIndex: Math.max(0, step) }
    pickUpUnderfoot(player, one)
  })
  // Always answer, because the client's role cannot walk before that.
  realm.on(PositionFixRequest, ({ role }, wish) => {
    const one = sceneRoleOf(role)
    if (!one.isThere) return
    if (!one.isDead) tryToMove(one.scene, one, wish)
    putOnGround(one)
  })
}

/** Moves the role to the nearest walkable ground. */
export function putOnGround(one: SceneRole) {
  one.standAt(one.scene.ground.nearest(one))
  const { id: roleId, x, y } = one
  one.tell(PositionFixAnswer, { roleId, x, y })
}

/** Moves the role there and returns true, unless it cannot have got there. */
function tryToMove(scene: Scene, one: SceneRole, to: Place) {
  // Paths may touch the edge of a wall. Only the places behind it are checked.
  if (!scene.ground.canStand(to)) return true
  // The path itself was checked when the walk began.
  if (!isOnWay(one.walk.points, to) && !scene.ground.isWalkable(one, to)) return false
  if (!one.speedCheck.take(getPointDistance(one, to), one.speed)) return false
  scene.move(one, to)
  return true
}

/** Sends the role's real position to its client. */
export function putBack(one: SceneRole) {
  const { x, y } = one
  one.player?.send(PositionSyncAnswer, { unused: undefined, roleId: one.role.roleId, x, y })
}
