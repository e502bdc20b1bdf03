import { TeamCopyAnswer, TeamCopyRequest } from '../../src/net/team/teamMessages'
import { isPresent, neighbourOf } from '../neighbours/neighbours'
import type { Realm } from '../Realm'
import type { Role } from '../Role'
import type { Team } from './Team'

/** Milliseconds until a neighbour is ready. */
const PACKING = 1500
const REFUSED = 0

interface Gathering {
  readonly ready: Set<Role>
  readonly start: () => void
}
const gatherings = new WeakMap<Team, Gathering>()

/** Before a team enters a dungeon, its members are asked; `start` runs once all are ready. */
export function gatherTeam(team: Team, start: () => void) {
  gatherings.set(team, { ready: new Set(), start })
  getReady(team, team.leader)
  for (const role of team.members.keys()) {
    if (neighbourOf(role)) role.realm.after(PACKING, () => getReady(team, role))
  }
}

function getReady(team: Team, role: Role) {
  const gathering = gatherings.get(team)
  if (!gathering) return
  if (!gathering.ready.has(role)) tell(team, role, true)
  gathering.ready.add(role)
  // Nobody waits for whoever is away.
  if (![...team.members.keys()].every((member) => gathering.ready.has(member) || !isPresent(member))) return
  gatherings.delete(team)
  gathering.start()
}

/** The others have gone in. */
export const stayBehind = ({ player, roleId }: Role) => player?.send(TeamCopyAnswer, { success: false, roleId })

const tell = (team: Team, { roleId }: Role, success: boolean) => {
  for (const member of team.members.keys()) member.player?.send(TeamCopyAnswer, { success, roleId })
}

export function gathering(realm: Realm, teamOf: (role: Role) => Team | undefined) {
  realm.on(TeamCopyRequest, ({ role }, { reply }) => {
    const team = teamOf(role)
    if (!team) return
    if (reply !== REFUSED) return getReady(team, role)
    if (gatherings.delete(team)) tell(team, role, false)
  })
}
