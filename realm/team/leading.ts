import { commonLink } from '../../src/data/chat/links'
import { CHANNELTYPE } from '../../src/data/types/ChannelType'
import { TRIGGEREVENTTYPE } from '../../src/data/types/TriggerEventType'
import {
  TeamAutoAgreeRequest,
  TeamCallRequest,
  TeamKickOutRequest,
  TeamLeaderRequest,
  TeamLevelsRequest,
  TeamTargetRequest,
} from '../../src/net/team/teamMessages'
import { speak } from '../chat/chat'
import { inform } from '../chat/notices'
import { anyNeighbour, NEIGHBOUR_ANSWER_DELAY } from '../neighbours/neighbours'
import type { Realm } from '../Realm'
import { keepForRoles, type Role } from '../Role'
import { apply } from './applications'
import { appoint, leave } from './members'
import { type Team, teamOf } from './Team'

/** Milliseconds between two public calls for members. The client waits even longer. */
const CALL_INTERVAL = 15_000
/** When a role last called for members, for any team. */
const calledBy = keepForRoles(() => ({ time: Number.NEGATIVE_INFINITY }))

/** Runs a change only for the leader of a team, and sends the result. */
export function lead(role: Role, change: (team: Team) => void) {
  const team = teamOf(role)
  if (team?.leader !== role) return
  change(team)
  team.send()
}

/** Handles what only leaders may do. */
export function leading(realm: Realm) {
  realm.on(TeamKickOutRequest, ({ role }, { roleId }) => lead(role, (team) => kickOut(team, roleId)))
  realm.on(TeamLeaderRequest, ({ role }, { roleId }) => lead(role, (team) => handOver(team, roleId)))
  realm.on(TeamTargetRequest, ({ role }, aim) => lead(role, (team) => team.aimAt(aim)))
  realm.on(TeamLevelsRequest, ({ role }, { lowLevel, highLevel }) => {
    if (lowLevel <= highLevel) lead(role, (team) => Object.assign(team, { lowLevel, highLevel }))
  })
  realm.on(TeamAutoAgreeRequest, ({ role }, { isAutoAgree }) => {
    lead(role, (team) => {
      team.isAutoAgree = isAutoAgree
    })
  })
  realm.on(TeamCallRequest, ({ role }) => lead(role, callForMembers))
}

function kickOut(team: Team, roleId: number) {
  const member = team.memberWith(roleId)
  if (!member || member === team.leader) return
  leave(member)
  if (member.player) inform(member.player, '你已被请离队伍')
}
function handOver(team: Team, roleId: number) {
  const member = team.memberWith(roleId)
  if (member && member !== team.leader) appoint(team, member)
}

/** Announces in the chat that the team needs members. A neighbour applies, too. */
function callForMembers(team: Team) {
  const { leader, teamId, aimCopyId, missionId } = team
  const { realm } = leader
  const called = calledBy(leader)
  if (realm.now() - called.time < CALL_INTERVAL) return
  called.time = realm.now()
  const dungeon = realm.templates.copyTemplateList.getItem(aimCopyId)
  const target = dungeon?.getMissionTemplate(missionId)?.name ?? dungeon?.name ?? '当前地图'
  const link = commonLink(TRIGGEREVENTTYPE.teamCommonTigger, '申请入队', teamId)
  speak(leader, { channel: CHANNELTYPE.organizeTeam, text: `${target}，缺人！${link}` })
  const neighbour = anyNeighbour(realm)
  if (neighbour) realm.after(NEIGHBOUR_ANSWER_DELAY, () => apply(team, neighbour.role))
}
