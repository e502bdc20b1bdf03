import type { Realm } from './Realm'

/**
 * Returns the role with this name. An account may have roles of the same name on several servers, so prefer the given
 * server. Clients often send the player's own one instead, so accept any other.
 */
export function findRole({ roles }: Realm, { serverId, name }: { serverId: number; name: string }) {
  const named = [...roles.values()].filter(({ roleName }) => roleName === name)
  return named.find((role) => role.serverId === serverId) ?? named[0]
}
