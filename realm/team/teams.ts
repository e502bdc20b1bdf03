import { MS } from '../../src/core/utils/times'
import { TeamCreateRequest, TeamExitRequest } from '../../src/net/team/teamMessages'
import type { Player } from '../Player'
import type { Realm } from '../Realm'
import type { Role } from '../Role'
import { onArrive } from '../scene/onArrive'
import { applications } from './applications'
import { askMember, gatheringReplies, leaveGathering } from './gatherTeam'
import { invitations } from './invitations'
import { leading } from './leading'
import { matching } from './matching'
import { createTeam, leave, searchOf } from './members'
import { neighbourTeams } from './neighbourTeams'
import { teamOf, teamsOf } from './Team'

/** Milliseconds until an offline member is removed. */
const MAX_ABSENCE = 5 * MS.minute
/** Milliseconds between two updates of the members' positions and data. */
const UPDATE_INTERVAL = 2000

/** Stops the removal of an offline member. */
const absences = new WeakMap<Role, () => void>()

/** Players and neighbours form teams. */
export function teams(realm: Realm) {
  realm.onEnter(onEnter)
  realm.on(TeamCreateRequest, ({ role }, aim) => {
    if (!teamOf(role)) createTeam(role, aim)
  })
  realm.on(TeamExitRequest, ({ role }) => leave(role))
  realm.every(UPDATE_INTERVAL, () => {
    for (const team of teamsOf(realm).values()) {
      team.sendNews()
      team.sendPositions()
    }
  })
  for (const part of [leading, applications, invitations, matching, gatheringReplies, neighbourTeams]) part(realm)
}

/** Sends the player's team. A player who loses the connection keeps the place in it for a while. */
function onEnter(player: Player) {
  const { role } = player
  const team = teamOf(role)
  absences.get(role)?.()
  team?.send()
  if (team?.leader === role) team.sendApplicants()
  // In dungeons, members do not see the list of the team.
  team?.informOthers(role, `队友${role.roleName}已上线`)
  player.onLeave(() => {
    const team = teamOf(role)
    searchOf(role).aim = undefined
    team?.send()
    team?.informOthers(role, `队友${role.roleName}已离线`)
    if (team) leaveGathering(team, role)
    absences.set(
      role,
      role.realm.after(MAX_ABSENCE, () => leave(role)),
    )
  })
}

/** Ask again after a reconnect or on a new map, because both close the question. */
onArrive(({ role, player }) => {
  const team = teamOf(role)
  if (player && team) askMember(team, role)
})
