import { RolesEnterAnswer, RolesLeaveAnswer } from '../../src/net/scene/roleMessages'
import { titlesOf } from '../title/titlesOf'
import type { Kind } from './Crowd'
import { placeOf } from './placeOf'
import type { SceneRole } from './SceneRole'

export const roleKind: Kind<SceneRole> = {
  show: (player, roles) => player.send(RolesEnterAnswer, { roles: roles.map(describe) }),
  hide: (player, roles) =>
    player.send(RolesLeaveAnswer, { mapId: placeOf(player.role).mapId, roleIds: roles.map(({ id }) => id) }),
}

export function describe(one: SceneRole) {
  const { role, id, x, y, warStates, pkValue, maxHp, hp, speed, stateFlags, buffStates, walk } = one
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
    walk,
  }
}
