import { type Visit, visitOf } from '../copy/Visit'
import { neighboursOf } from '../neighbours/neighbours'
import { RoleAttribute } from '../player/growth'
import type { Role } from '../Role'
import { sceneRoleOf } from '../scene/SceneRole'

/** Returns neighbours who are free for a battle, closest level first. */
export function rivalsOf({ realm, level }: Role): readonly Role[] {
  const free = neighboursOf(realm).flatMap(({ role }) => (visitOf(role) ? [] : role))
  return free.sort((a, b) => Math.abs(a.level - level) - Math.abs(b.level - level))
}

/** The strength of neighbours relative to the player, so that good players win. */
const RESTRAINT = 0.75

/** Brings a neighbour into a battle, weaker than the player. */
export function bring(visit: Visit, neighbour: Role, player: Role, side: number) {
  const attackOf = ({ attributes }: Role) => attributes[RoleAttribute.attack] ?? 1
  sceneRoleOf(neighbour).effort = Math.min(1, (RESTRAINT * attackOf(player)) / attackOf(neighbour))
  visit.enter(neighbour, { side })
}
