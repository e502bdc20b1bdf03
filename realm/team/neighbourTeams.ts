import { MS } from '../../src/core/utils/times'
import { neighbourOf, neighboursOf } from '../neighbours/neighbours'
import type { Realm } from '../Realm'
import type { Role } from '../Role'
import { invite } from './invitations'
import { createTeam } from './members'
import { type Team, teamOf, teamsOf } from './Team'

/** Milliseconds after which neighbours form new teams. */
const TEAM_INTERVAL = MS.minute
/** Milliseconds after a login until a neighbour invites the player. */
const INVITATION_DELAY = 45_000

/** Neighbours always lead one team for their map and one for a dungeon, and invite players to the latter. */
export function neighbourTeams(realm: Realm) {
  formTeams(realm)
  realm.every(TEAM_INTERVAL, () => formTeams(realm))
  realm.onEnter((player) => player.onLeave(realm.after(INVITATION_DELAY, () => inviteByNeighbour(player.role))))
}

function formTeams(realm: Realm) {
  const [dungeon] = realm.templates.copyTemplateList.teamCopyList
  const aims = [
    { aimCopyId: 0, missionId: 0 },
    ...(dungeon ? [{ aimCopyId: dungeon.id, missionId: dungeon.missionIds[0] ?? 0 }] : []),
  ]
  for (const aim of aims) {
    const isLed = ({ leader, aimCopyId }: Team) => neighbourOf(leader) && aimCopyId === aim.aimCopyId
    if ([...teamsOf(realm).values()].some(isLed)) continue
    const neighbour = neighboursOf(realm).find(({ role }) => !teamOf(role))
    if (neighbour) createTeam(neighbour.role, aim).isAutoAgree = true
  }
}

/** A neighbour invites a player without a team, unless somebody else has. */
function inviteByNeighbour(role: Role) {
  const teams = [...teamsOf(role.realm).values()]
  if (teamOf(role) || teams.some(({ invited }) => invited.has(role))) return
  const isOpen = (team: Team) => neighbourOf(team.leader) && team.aimCopyId > 0 && !team.isFull && team.fits(role)
  const team = teams.find(isOpen)
  if (team) invite(team, role)
}
