import {
  TeamApplyReplyRequest,
  TeamApplyRequest,
  TeamListAnswer,
  TeamListRequest,
  TeamTip,
} from '../../src/net/team/teamMessages'
import { inform } from '../chat/notices'
import { forgetOldest } from '../forgetOldest'
import { isBlocked } from '../friend/friends'
import { TOO_SOON, tryToAsk } from '../friend/pestering'
import { isPresent, neighbourOf } from '../neighbours/neighbours'
import type { Realm } from '../Realm'
import type { Role } from '../Role'
import { isFree, join } from './members'
import { sendTip } from './sendTip'
import { type Team, teamOf, teamsOf } from './Team'

/** The longest list that a message holds. */
const MAX_TEAMS = 200
/** Applicants of a team. Only the latest are kept, so that nobody can fill the list for good. */
const MAX_APPLICANTS = 100

/** Lists all teams and handles applications to them. */
export function applications(realm: Realm) {
  realm.on(TeamListRequest, (player) => {
    const openFirst = [...teamsOf(realm).values()].sort((a, b) => Number(a.isFull) - Number(b.isFull))
    player.send(TeamListAnswer, { teams: openFirst.slice(0, MAX_TEAMS).map((team) => team.listItem) })
  })
  realm.on(TeamApplyRequest, ({ role }, { teamId }) => sendTip(role, apply(teamsOf(realm).get(teamId), role)))
  realm.on(TeamApplyReplyRequest, ({ role }, { isAccepted, roleId }) => {
    const team = teamOf(role)
    const applicant = realm.roles.get(roleId)
    if (team?.leader === role && applicant) sendTip(role, decide(team, applicant, isAccepted))
  })
}

/** Joins an open team at once and asks the leader of any other. Returns a tip if it fails. */
export function apply(team: Team | undefined, role: Role) {
  if (!team?.members.size) return TeamTip.noTeam
  if (!isFree(role)) return undefined
  if (team.isFull) return TeamTip.full
  if (!team.fits(role)) return TeamTip.unfit
  if (team.isAutoAgree || neighbourOf(team.leader)) return join(team, role)
  // The client removes the team from its list at once, so tell the player what happens.
  const answer = askLeader(team, role)
  if (role.player) inform(role.player, answer)
  return undefined
}

/** Returns the answer for the applicant. */
function askLeader(team: Team, role: Role) {
  if (!tryToAsk(role, team.leader, 'join')) return TOO_SOON
  if (!isBlocked(team.leader, role)) {
    team.applicants.add(role)
    const forgotten = forgetOldest(team.applicants, MAX_APPLICANTS)
    team.sendApplicants()
    // The client shows only a red dot. Leaders with a full list need nothing more.
    if (team.leader.player && !forgotten) inform(team.leader.player, `${role.roleName}申请加入队伍`)
  }
  return '已申请入队，请等待队长同意'
}

/** Carries out the leader's decision. Returns a tip for the leader if it fails. */
function decide(team: Team, applicant: Role, isAccepted: boolean) {
  if (!team.applicants.delete(applicant)) return undefined
  team.sendApplicants()
  if (isAccepted) return isPresent(applicant) ? join(team, applicant) : TeamTip.offline
  sendTip(applicant, TeamTip.refused, team.leader)
  return undefined
}
