import { type Visit, visitOf } from '../copy/Visit'
import { neighboursOf } from '../neighbours/neighbours'
import { RoleAttribute } from '../player/growth'
import type { Role } from '../Role'
import { sceneRoleOf } from '../scene/SceneRole'

/** Neighbours who have time for a battle, those of about the same level first. */
export function rivalsOf({ realm, level }: Role): readonly Role[] {
  const free = neighboursOf(realm).flatMap(({ role }) => (visitOf(role) ? [] : role))
  return free.sort((a, b) => Math.abs(a.level - level) - Math.abs(b.level - level))
}

/** Neighbours leave the victory to whoever fights well. */
const RESTRAINT = 0.75

/** Brings a neighbour into a battle. It is less strong there than the player for whom it comes. */
export function bring(visit: Visit, neighbour: Role, player: Role, side: number) {
  const attackOf = ({ attributes }: Role) => attributes[RoleAttribute.attack] ?? 1
  sceneRoleOf(neighbour).effort = Math.min(1, (RESTRAINT * attackOf(player)) / attackOf(neighbour))
  visit.enter(neighbour, { side })
}
