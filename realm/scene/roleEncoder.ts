import { writeFrame } from '../../src/core/net/frames'
import { RolesEnterAnswer, RolesLeaveAnswer } from '../../src/net/scene/roleMessages'
import { titlesOf } from '../title/titlesOf'
import type { Encoder } from './Crowd'
import type { SceneRole } from './SceneRole'

export const roleEncoder: Encoder<SceneRole> = {
  show: (roles) => [writeFrame(RolesEnterAnswer, { roles: roles.map(describe) })],
  hide: (roles) => [
    writeFrame(RolesLeaveAnswer, { mapId: roles[0]?.scene.mapId ?? 0, roleIds: roles.map(({ id }) => id) }),
  ],
}

export function describe(sceneRole: SceneRole) {
  const { role, id, x, y, warStates, pkValue, maxHp, hp, speed, stateFlags, buffStates } = sceneRole
  const { walkedIndex, points } = sceneRole.walk
  return {
    roleId: id,
    warStates: [...warStates],
    pkValue,
    isOffLine: false,
    maxHp,
    hp,
    role,
    speed,
    x,
    y,
    spouseId: 0,
    marryType: 0,
    unused: undefined,
    titleId: titlesOf(role).wornId,
    stateFlags,
    buffStates: [...buffStates],
    // Only the rest of the path, because a crowd on long paths would not fit into a message.
    walk: { walkedIndex: Math.min(0, walkedIndex), points: points.slice(Math.max(0, walkedIndex)) },
  }
}
