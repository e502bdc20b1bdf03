import { EnterMapAnswer } from '../../src/net/scene/mapMessages'
import type { Point } from '../../src/platform/engine/EngineNode'
import { isPresent } from '../neighbours/neighbours'
import type { Role } from '../Role'
import { makeRoom } from './makeRoom'
import { placeOf } from './placeOf'
import type { Scene } from './Scene'
import { sceneRoleOf } from './SceneRole'

/** Moves a role to another map or another place. It appears there as soon as its client has loaded the map. */
export function travel(role: Role, scene: Scene, at?: Readonly<Point>) {
  const sceneRole = sceneRoleOf(role)
  const { x, y } = at ?? scene.arrivalFor(sceneRole)
  const { mapId } = scene
  sceneRole.scene.leave(sceneRole)
  sceneRole.scene = scene
  Object.assign(placeOf(role), { mapId, x, y })
  if (role.player) return role.player.send(EnterMapAnswer, { mapId, x, y })
  if (!isPresent(role)) return
  makeRoom(sceneRole)
  scene.enter(sceneRole)
}
