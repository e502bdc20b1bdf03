import { TeamAnswer, TeamTip } from '../../src/net/team/teamMessages'
import { inform } from '../chat/notices'
import { isPresent, neighbourOf } from '../neighbours/neighbours'
import { keepForRoles, type Role } from '../Role'
import { sendCamps } from '../scene/pkModes'
import { sceneRoleOf } from '../scene/SceneRole'
import { askMember, leaveGathering } from './gatherTeam'
import { type Aim, Team, teamOf, teamsOf } from './Team'

/** The dungeon for which a role without a team is looking for one. */
export const searchOf = keepForRoles(() => ({ aim: undefined as Aim | undefined }))

/** Whether the role may join a team. Neighbours leave a team of neighbours for a player. */
export function isFree(role: Role) {
  const members = [...(teamOf(role)?.members.keys() ?? [])]
  return neighbourOf(role) ? members.every(neighbourOf) : members.length === 0
}

export function createTeam(leader: Role, aim: Aim) {
  const team = new Team(leader)
  teamsOf(leader.realm).set(team.teamId, team)
  team.aimAt(aim)
  addMember(team, leader)
  return team
}

/** Returns a tip if the role cannot join. */
export function join(team: Team, role: Role) {
  if (!team.members.size) return TeamTip.noTeam
  if (!isFree(role) || teamOf(role) === team) return undefined
  if (team.isFull) return TeamTip.full
  leave(role)
  addMember(team, role)
  if (role.player) inform(role.player, `你已加入${team.leader.roleName}的队伍`)
  team.informOthers(role, `${role.roleName}加入了队伍`)
  return undefined
}

function addMember(team: Team, role: Role) {
  const { realm } = role
  team.members.set(role, realm.seconds)
  for (const other of teamsOf(realm).values()) {
    other.invited.delete(role)
    if (other.applicants.delete(role)) other.sendApplicants()
  }
  team.isMatched ||= team.isMating && team.isFull
  team.isMating &&= !team.isFull
  searchOf(role).aim = undefined
  role.teamId = team.teamId
  sendCamps(sceneRoleOf(role))
  team.send()
  askMember(team, role)
}

/** Takes the role out of its team. If it was the leader, another member takes over, if possible a player. */
export function leave(role: Role) {
  const team = teamOf(role)
  if (!team) return
  team.members.delete(role)
  leaveGathering(team, role)
  role.teamId = 0
  sendCamps(sceneRoleOf(role))
  role.player?.send(TeamAnswer, noTeam)
  team.informOthers(role, `${role.roleName}离开了队伍`)
  const members = [...team.members.keys()]
  const next = members.find(({ player }) => player) ?? members.find(isPresent) ?? members[0]
  if (!next) disband(team)
  else if (team.leader === role) appoint(team, next)
  team.send()
}

export function appoint(team: Team, leader: Role) {
  team.followLeader(leader)
  if (leader.player) inform(leader.player, '你已成为队长')
  team.informOthers(leader, `${leader.roleName}成为队长`)
}

function disband(team: Team) {
  teamsOf(team.leader.realm).delete(team.teamId)
  team.applicants.clear()
  team.sendApplicants()
}

const noTeam = new TeamAnswer({
  teamId: 0,
  leaderId: 0,
  aimCopyId: 0,
  missionId: 0,
  lowLevel: 0,
  highLevel: 0,
  isAutoAgree: false,
  isMating: false,
  members: [],
  unusedIds: [],
})
