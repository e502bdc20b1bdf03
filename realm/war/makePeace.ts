import { MS } from '../../src/core/utils/times'
import type { Role } from '../Role'
import { relive } from '../scene/deaths'
import { sendCamps } from '../scene/pkModes'
import { sceneRoleOf } from '../scene/SceneRole'

/** Ends a battle whose players stay to see the result: all join one side, and the dead rise. */
export function makePeace(roles: Iterable<Role>) {
  for (const role of roles) {
    const sceneRole = sceneRoleOf(role)
    sceneRole.sides = [1]
    sendCamps(sceneRole)
    // Wait until clients have shown the last blows. Otherwise they would take the role for dead again.
    role.realm.after(MS.second, () => {
      if (sceneRole.isThere && sceneRole.isDead) relive(sceneRole, sceneRole)
    })
  }
}
