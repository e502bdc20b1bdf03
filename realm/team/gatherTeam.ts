import { TeamCopyAnswer, TeamCopyReply, TeamCopyRequest } from '../../src/net/team/teamMessages'
import { refuse } from '../chat/notices'
import { TOO_SOON } from '../friend/pestering'
import { isPresent, neighbourOf } from '../neighbours/neighbours'
import type { Realm } from '../Realm'
import type { Role } from '../Role'
import { type Team, teamOf } from './Team'

/** Milliseconds until a neighbour is ready. */
const NEIGHBOUR_ANSWER_DELAY = 1500
/** Milliseconds until the team sets out, even if somebody has not answered. Most clients answer earlier. */
const ANSWER_TIME = 35_000
/** Milliseconds. After a cancelled start, members have this long to leave the team before they can be asked again. */
const RETRY_PAUSE = 15_000

interface Gathering {
  readonly ready: Set<Role>
  readonly canGo: (role: Role) => boolean
  readonly start: () => void
}
const gatherings = new WeakMap<Team, Gathering>()
const cancelledAt = new WeakMap<Team, number>()

/** Asks all members who can enter a dungeon. Calls `start` once everyone is ready. */
export function gatherTeam(team: Team, start: () => void, canGo: Gathering['canGo'] = isPresent) {
  const { player, realm } = team.leader
  if (gatherings.has(team)) return
  if (realm.now() - (cancelledAt.get(team) ?? Number.NEGATIVE_INFINITY) < RETRY_PAUSE) {
    return void (player && refuse(player, TOO_SOON))
  }
  const gathering = { ready: new Set([team.leader]), start, canGo }
  gatherings.set(team, gathering)
  for (const role of team.members.keys()) askMember(team, role)
  realm.after(ANSWER_TIME, () => gatherings.get(team) === gathering && setOut(team))
  setOutIfReady(team)
}
/** Also asks members who join later. The client shows the question when it learns that the leader is ready. */
export function askMember(team: Team, role: Role) {
  if (!gatherings.get(team)?.canGo(role)) return
  role.player?.send(TeamCopyAnswer, { success: true, roleId: team.leader.roleId })
  if (neighbourOf(role)) role.realm.after(NEIGHBOUR_ANSWER_DELAY, () => getReady(team, role))
}
/**
 * Call this when a role has left the team or the game. The team does not start without its leader, nor with the leader
 * alone.
 */
export function leaveGathering(team: Team, role: Role) {
  if (!gatherings.has(team)) return
  closeQuestion(role)
  const present = [...team.members.keys()].filter(isPresent)
  if (role === team.leader || present.length < 2) cancelStart(team, role, '已离开')
  else setOutIfReady(team)
}

function getReady(team: Team, role: Role) {
  const gathering = gatherings.get(team)
  if (!gathering || !team.members.has(role)) return
  if (!gathering.ready.has(role)) send(team, role, true)
  gathering.ready.add(role)
  setOutIfReady(team)
}
function setOutIfReady(team: Team) {
  const gathering = gatherings.get(team)
  const isReady = (role: Role) => gathering?.ready.has(role) || !gathering?.canGo(role)
  if ([...team.members.keys()].every(isReady)) setOut(team)
}
function setOut(team: Team) {
  const gathering = gatherings.get(team)
  gatherings.delete(team)
  gathering?.start()
}
/** Cancels the start and tells the other members why. */
function cancelStart(team: Team, role: Role, reason: string) {
  if (!gatherings.delete(team)) return
  cancelledAt.set(team, role.realm.now())
  send(team, role, false)
  team.informOthers(role, `${role.roleName}${reason}，队伍没有出发`)
}

/** Closes the question for a member who cannot come along. */
export function closeQuestion({ player, roleId }: Role, reason = '') {
  player?.send(TeamCopyAnswer, { success: false, roleId })
  if (player && reason) refuse(player, reason)
}

const send = (team: Team, { roleId }: Role, success: boolean) => {
  for (const member of team.members.keys()) member.player?.send(TeamCopyAnswer, { success, roleId })
}

/** Handles the members' answers. */
export function gatheringReplies(realm: Realm) {
  realm.on(TeamCopyRequest, ({ role }, { reply }) => {
    const team = teamOf(role)
    if (!team) return
    if (reply === TeamCopyReply.refuse) cancelStart(team, role, '拒绝进入副本')
    else getReady(team, role)
  })
}
