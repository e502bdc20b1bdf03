import { getPointDistance } from '../../src/core/utils/points'
import { MS } from '../../src/core/utils/times'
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
import { FRAME, TimedWalk } from './TimedWalk'

/** No path on any map has more points. */
const MAX_POINTS = 200
/** Milliseconds that a role may be behind its walk on the screens of others. */
const MAX_LAG = 400

/**
 * Clients report how their roles move. The server rejects moves through walls and moves that are too fast. Others see a
 * role walk as soon as it sets out. If it does not follow its way, they are told where it really is.
 */
export function walks(realm: Realm) {
  realm.everyPlayer(MS.second / 4, ({ role }) => {
    const sceneRole = sceneRoleOf(role)
    if (sceneRole.isThere && !sceneRole.isDead && isShownElsewhere(sceneRole)) showPlace(sceneRole)
  })
  realm.on(MovePathRequest, ({ role }, { points }) => {
    const sceneRole = sceneRoleOf(role)
    const { scene } = sceneRole
    const [begin, ...way] = points
    if (!sceneRole.isThere || sceneRole.isDead || !begin || points.length > MAX_POINTS) return
    // Clients cut corners, so a way may begin inside a wall. Check it from where the role really stands, because it
    // could also begin on the other side.
    const start = scene.ground.canStand(begin) ? begin : { x: sceneRole.x, y: sceneRole.y }
    const isOpen = way.every((point, i) => scene.ground.isWalkable(way[i - 1] ?? start, point))
    if (!isOpen || !tryToMove(scene, sceneRole, start)) return putBack(sceneRole)
    sceneRole.walk = { walkedIndex: way.length ? 0 : -1, points: [start, ...way] }
    showWalk(sceneRole)
  })
  realm.on(MovePositionRequest, (player, { x, y, step }) => {
    const sceneRole = sceneRoleOf(player.role)
    const { scene } = sceneRole
    if (!sceneRole.isThere || sceneRole.isDead) return
    if (!tryToMove(scene, sceneRole, { x, y })) return putBack(sceneRole)
    sceneRole.walk = { ...sceneRole.walk, walkedIndex: Math.max(0, step) }
    const isShownStanding = sceneRole.shownWalk.points.length === 1
    if (isShownStanding || isShownElsewhere(sceneRole)) showWalk(sceneRole)
    pickUpUnderfoot(player, sceneRole)
  })
  // Always answer, because the client's role cannot walk before that.
  realm.on(PositionFixRequest, ({ role }, wish) => {
    const sceneRole = sceneRoleOf(role)
    if (!sceneRole.isThere) return
    if (!sceneRole.isDead) tryToMove(sceneRole.scene, sceneRole, wish)
    putOnGround(sceneRole)
  })
}

/** Whether others see the role too far from where it is. */
function isShownElsewhere(sceneRole: SceneRole) {
  const { shownWalk, role, speed } = sceneRole
  const now = role.realm.now()
  // They have already been told of a new speed, for example after mounting.
  if (speed !== shownWalk.speed) sceneRole.shownWalk = shownWalk.continueAt(speed, now)
  return getPointDistance(sceneRole.shownWalk.at(now), sceneRole) > (MAX_LAG / FRAME) * speed
}

/** Shows others the rest of the role's walk. */
function showWalk(sceneRole: SceneRole) {
  if (isShownElsewhere(sceneRole)) showPlace(sceneRole)
  const { scene, id: roleId, role, speed, walk, shownWalk } = sceneRole
  const now = role.realm.now()
  // On their screens, it continues from where they see it.
  sceneRole.shownWalk = new TimedWalk([shownWalk.at(now), ...walk.points.slice(walk.walkedIndex + 1)], speed, now)
  scene.send(sceneRole, RoleMoveAnswer, { roleId, walk }, sceneRole)
}
/** Shows others where the role really is. Its client may be slow, or only pretend that it walks. */
function showPlace(sceneRole: SceneRole) {
  const { scene, id: roleId, x, y } = sceneRole
  sceneRole.shownWalk = new TimedWalk([{ x, y }], sceneRole.speed, 0)
  scene.send(sceneRole, PositionSyncAnswer, { unused: undefined, roleId, x, y }, sceneRole)
  scene.send(sceneRole, RoleMoveAnswer, { roleId, walk: { walkedIndex: -1, points: [{ x, y }] } }, sceneRole)
}

/** Moves the role to the nearest walkable ground. */
export function putOnGround(sceneRole: SceneRole) {
  sceneRole.standAt(sceneRole.scene.ground.nearest(sceneRole))
  const { id: roleId, x, y } = sceneRole
  sceneRole.send(PositionFixAnswer, { roleId, x, y })
}

/** Moves the role there and returns true, unless it cannot have got there. */
function tryToMove(scene: Scene, sceneRole: SceneRole, to: Readonly<Point>) {
  // Paths may touch the edge of a wall. Only the places behind it are checked.
  if (!scene.ground.canStand(to)) return true
  // The path itself was checked when the walk began.
  if (!isOnWay(sceneRole.walk.points, to) && !scene.ground.isWalkable(sceneRole, to)) return false
  if (!sceneRole.speedCheck.take(getPointDistance(sceneRole, to), sceneRole.speed)) return false
  scene.move(sceneRole, to)
  return true
}

/** Sends the role's real position to its client. */
export function putBack(sceneRole: SceneRole) {
  const { x, y } = sceneRole
  sceneRole.player?.send(PositionSyncAnswer, { unused: undefined, roleId: sceneRole.role.roleId, x, y })
}
