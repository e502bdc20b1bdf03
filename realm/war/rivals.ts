import { type Club, clubOf, clubsByPower } from '../club/Club'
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

/**
 * Returns the strongest guild of these neighbours, except the own one. Guilds without neighbours are left out, because
 * their players may be absent.
 */
export function strongestOf(neighbours: readonly Role[], own: Club | undefined) {
  const clubs = new Set(neighbours.map(clubOf))
  const [first] = neighbours
  return first && clubsByPower(first.realm).find((club) => club !== own && clubs.has(club))
}

/**
 * Takes neighbours for one side of a battle between guilds out of `free`: members of this guild first, members of the
 * opposing one last.
 */
export function recruit(free: Role[], count: number, own: Club | undefined, opposing: Club | undefined) {
  const distance = (role: Role) => {
    const club = clubOf(role)
    if (!club) return 1
    return club === own ? 0 : club === opposing ? 3 : 2
  }
  free.sort((a, b) => distance(a) - distance(b))
  return free.splice(0, count)
}

/** The strength of neighbours relative to the player, so that good players win. */
const RELATIVE_STRENGTH = 0.75

/** Brings a neighbour into a battle, weaker than the player. */
export function addNeighbour(visit: Visit, neighbour: Role, player: Role, side: number) {
  const attackOf = ({ attributes }: Role) => attributes[RoleAttribute.attack] ?? 1
  sceneRoleOf(neighbour).attributeShare = Math.min(1, (RELATIVE_STRENGTH * attackOf(player)) / attackOf(neighbour))
  visit.enter(neighbour, { side })
}
