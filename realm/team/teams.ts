import { getPointDistance } from '../../src/core/utils/points'
import { MS } from '../../src/core/utils/times'
import { commonLink } from '../../src/data/chat/links'
import type { TeamTarget } from '../../src/data/team/TeamInfo'
import { CHANNELTYPE } from '../../src/data/types/ChannelType'
import { TRIGGEREVENTTYPE } from '../../src/data/types/TriggerEventType'
import {
  NearbyPlayersAnswer,
  NearbyPlayersRequest,
  TeamAnswer,
  TeamApplyReplyRequest,
  TeamApplyRequest,
  TeamAutoAgreeRequest,
  TeamCallRequest,
  TeamCreateRequest,
  TeamExitRequest,
  TeamInvitationAnswer,
  TeamInviteReplyRequest,
  TeamInviteRequest,
  TeamKickOutRequest,
  TeamLeaderRequest,
  TeamLevelsRequest,
  TeamListAnswer,
  TeamListRequest,
  TeamStatusAnswer,
  TeamStatusRequest,
  TeamTargetRequest,
  TeamTip,
  TeamTipAnswer,
} from '../../src/net/team/teamMessages'
import { speak } from '../chat/chat'
import { inform, refuse } from '../chat/notices'
import { visitOf } from '../copy/Visit'
import { isBlocked } from '../friend/friends'
import { isPestering, TOO_SOON } from '../friend/pestering'
import { anyNeighbour, isPresent, neighbourOf, neighboursOf, THINKING } from '../neighbours/neighbours'
import type { Player } from '../Player'
import type { Realm } from '../Realm'
import { keepForRoles, type Role } from '../Role'
import { onArrive } from '../scene/onArrive'
import { placeOf } from '../scene/placeOf'
import { askAlong, dropOut, gatheringReplies } from './gatherTeam'
import { brief, Team } from './Team'

/** Milliseconds between two steps of matching, and until an offline member is removed. */
const MATCHING = 4000
const ABSENCE = 5 * MS.minute
/** Steps of matching for which neighbours leave places free for players. */
const COURTESY = 8
/** Milliseconds between two updates of the members' positions and data. */
const WALK = 2000
const MOST_NEARBY = 20
/** Milliseconds between two public calls for members. The client waits even longer. */
const CALLING = 15_000
/** Milliseconds after which neighbours form new teams. */
const BOREDOM = MS.minute
/** Milliseconds after a login until a neighbour invites the player. */
const KINDNESS = 45_000

type Aim = Omit<TeamTarget, 'minLevel'>

const membershipOf = keepForRoles(() => ({
  team: undefined as Team | undefined,
  /** The dungeon for which the role is looking for a team. */
  aim: undefined as Aim | undefined,
}))
export const teamOf = (role: Role) => membershipOf(role).team
/** When a role last called for members, for any team. */
const calledBy = keepForRoles(() => ({ time: Number.NEGATIVE_INFINITY }))

/** Ask again after a reconnect or on a new map, because both close the question. */
onArrive(({ role, player }) => {
  const team = teamOf(role)
  if (player && team) askAlong(team, role)
})

/** Players and neighbours form teams. */
export function teams(realm: Realm) {
  const all = () => [...new Set([...realm.roles.values()].flatMap((role) => teamOf(role) ?? []))]
  /** Neighbours leave a team of neighbours for a player. */
  const isFree = (role: Role) => {
    const members = [...(teamOf(role)?.members.keys() ?? [])]
    return neighbourOf(role) ? members.every(neighbourOf) : members.length === 0
  }
  gatheringReplies(realm, teamOf)

  realm.onEnter((player) => {
    const { role } = player
    const team = teamOf(role)
    team?.tell()
    if (team?.leader === role) team.tellApplicants()
    for (const { invited, invitation } of all())
      if (invited.has(role)) player.send(TeamInvitationAnswer, { invitation })
    player.onLeave(realm.after(KINDNESS, () => beInvited(role)))
    player.onLeave(() => {
      const team = teamOf(role)
      membershipOf(role).aim = undefined
      team?.tell()
      if (team) dropOut(team, role)
    })
    player.onLeave(() => realm.after(ABSENCE, () => !role.player && leave(role)))
  })

  // The own team

  realm.on(TeamCreateRequest, ({ role }, aim) => {
    if (!teamOf(role)) found(role, aim)
  })
  realm.on(TeamExitRequest, ({ role }) => leave(role))

  /** Runs a change only for the leader of a team, and sends the result. */
  const lead = (role: Role, change: (team: Team) => void) => {
    const team = teamOf(role)
    if (team?.leader !== role) return
    change(team)
    team.tell()
  }
  const memberOf = ({ members }: Team, roleId: number) => [...members.keys()].find((role) => role.roleId === roleId)

  realm.on(TeamKickOutRequest, ({ role }, { roleId }) => {
    lead(role, (team) => {
      const member = memberOf(team, roleId)
      if (member && member !== role) leave(member)
    })
  })
  realm.on(TeamLeaderRequest, ({ role }, { roleId }) => {
    lead(role, (team) => {
      team.followLeader(memberOf(team, roleId) ?? role)
    })
  })
  realm.on(TeamTargetRequest, ({ role }, aim) => lead(role, (team) => team.aimAt(aim)))
  realm.on(TeamLevelsRequest, ({ role }, { lowLevel, highLevel }) => {
    if (lowLevel <= highLevel) lead(role, (team) => Object.assign(team, { lowLevel, highLevel }))
  })
  realm.on(TeamAutoAgreeRequest, ({ role }, { isAutoAgree }) => {
    lead(role, (team) => {
      team.isAutoAgree = isAutoAgree
    })
  })

  // Looking for each other

  realm.on(TeamStatusRequest, (player, { isMating, ...aim }) => {
    const { role } = player
    if (teamOf(role)) {
      return lead(role, (team) => {
        team.aimAt(aim)
        team.isMating = isMating && !team.isFull
        team.isMatched = false
      })
    }
    membershipOf(role).aim = isMating ? aim : undefined
    player.send(TeamStatusAnswer, { isMating, ...aim })
  })
  realm.every(MATCHING, () => {
    for (const player of realm.playersInGame) seekTeam(player.role)
    for (const team of all()) {
      team.vainLooks = team.isMating ? team.vainLooks + 1 : 0
      const mayCome = ({ role }: Player) => !teamOf(role) && team.fits(role)
      if (team.isMating && (team.vainLooks > COURTESY || !realm.playersInGame.some(mayCome))) seekMember(team)
    }
  })
  realm.every(WALK, () => {
    for (const team of all()) {
      team.tellNews()
      team.tellPositions()
    }
  })
  function seekTeam(role: Role) {
    const { aim } = membershipOf(role)
    if (!aim) return
    const isWanted = (one: Team) => one.aimCopyId === aim.aimCopyId && one.missionId === aim.missionId && one.fits(role)
    // Neighbours who filled a place make room for players.
    const spareIn = ({ members, leader }: Team) =>
      [...members.keys()].find((one) => one !== leader && neighbourOf(one) && !visitOf(one))
    const hasPlace = (one: Team) => (one.isFull ? one.isMatched && spareIn(one) : one.isMating)
    const team = all().find((one) => isWanted(one) && hasPlace(one))
    const spare = team?.isFull && spareIn(team)
    if (spare) leave(spare)
    if (team) return join(team, role)
    const own = found(role, aim)
    own.isMating = true
    own.tell()
  }
  function seekMember(team: Team) {
    const fit = neighboursOf(realm).filter(({ role }) => teamOf(role) !== team && isFree(role) && team.fits(role))
    const neighbour = realm.pick(fit)
    if (neighbour) join(team, neighbour.role)
  }
  realm.on(TeamCallRequest, ({ role }) => {
    lead(role, (team) => {
      const called = calledBy(role)
      if (realm.now() - called.time < CALLING) return
      called.time = realm.now()
      const dungeon = realm.templates.copyTemplateList.getItem(team.aimCopyId)
      const link = commonLink(TRIGGEREVENTTYPE.teamCommonTigger, '申请入队', team.teamId)
      speak(role, { channel: CHANNELTYPE.organizeTeam, text: `${dungeon?.name ?? '当前地图'}，缺人！${link}` })
      const neighbour = anyNeighbour(realm)
      if (neighbour) realm.after(THINKING, () => apply(neighbour.role, team))
    })
  })

  // Joining

  realm.on(TeamListRequest, (player) => player.send(TeamListAnswer, { teams: all().map((team) => team.listItem) }))
  realm.on(TeamApplyRequest, (player, { teamId }) => {
    const team = all().find((one) => one.teamId === teamId)
    say(player, apply(player.role, team))
  })
  realm.on(TeamApplyReplyRequest, ({ role }, { isAccepted, roleId }) => {
    const team = teamOf(role)
    const applicant = realm.roles.get(roleId)
    if (team?.leader !== role || !applicant || !team.applicants.delete(applicant)) return
    if (isAccepted) say(role.player, isPresent(applicant) ? join(team, applicant) : TeamTip.offline)
    else say(applicant.player, TeamTip.refused, role)
    team.tellApplicants()
  })

  realm.on(NearbyPlayersRequest, (player) => {
    const others = [...realm.roles.values()].filter((role) => role !== player.role && isPresent(role))
    const own = placeOf(player.role)
    const distanceTo = (role: Role) =>
      placeOf(role).mapId === own.mapId ? getPointDistance(placeOf(role), own) : Number.MAX_VALUE
    const nearest = others.toSorted((a, b) => distanceTo(a) - distanceTo(b))
    player.send(NearbyPlayersAnswer, {
      players: nearest.slice(0, MOST_NEARBY).map((role) => ({ ...brief(role), clubName: role.club.clubName })),
    })
  })
  realm.on(TeamInviteRequest, (player, { serverId, nickName }) => {
    const team = teamOf(player.role)
    const guest = [...realm.roles.values()].find((one) => one.roleName === nickName && one.serverId === serverId)
    if (!team) return say(player, TeamTip.noTeam)
    if (!guest || !isPresent(guest)) return say(player, TeamTip.offline)
    if (teamOf(guest) === team) return refuse(player, '对方已在你的队伍中')
    if (team.isFull) return say(player, TeamTip.full)
    if (isPestering(player.role, guest, 'team')) return refuse(player, TOO_SOON)
    if (isBlocked(guest, player.role)) return
    invite(guest, team)
    if (neighbourOf(guest)) realm.after(THINKING, () => answer(guest, team, true))
  })
  function invite(guest: Role, team: Team) {
    team.invited.add(guest)
    guest.player?.send(TeamInvitationAnswer, { invitation: team.invitation })
  }
  /** A neighbour invites the player, unless somebody else has. */
  function beInvited(role: Role) {
    if (all().some(({ invited }) => invited.has(role))) return
    const isFit = (team: Team) => team.aimCopyId > 0 && !team.isFull && team.fits(role)
    const team = teamOf(role) ? undefined : all().find((one) => neighbourOf(one.leader) && isFit(one))
    if (team) invite(role, team)
  }
  realm.on(TeamInviteReplyRequest, (player, { isAccepted, leaderId }) => {
    const leader = realm.roles.get(leaderId)
    say(player, answer(player.role, leader && teamOf(leader), isAccepted))
  })

  // These return a tip if it fails

  function apply(role: Role, team: Team | undefined) {
    if (!team?.members.size) return TeamTip.noTeam
    if (!isFree(role)) return undefined
    if (team.isFull) return TeamTip.full
    if (!team.fits(role)) return TeamTip.unfit
    if (team.isAutoAgree || neighbourOf(team.leader)) return join(team, role)
    const isTooSoon = isPestering(role, team.leader, 'join')
    if (!isTooSoon && !isBlocked(team.leader, role)) {
      team.applicants.add(role)
      team.tellApplicants()
    }
    // The client removes the team from its list at once, so tell the player what happens.
    if (role.player) inform(role.player, isTooSoon ? TOO_SOON : '已申请入队，请等待队长同意')
    return undefined
  }
  function answer(role: Role, team: Team | undefined, isAccepted: boolean) {
    if (!team?.invited.delete(role)) return TeamTip.noTeam
    if (isAccepted) return join(team, role)
    say(team.leader.player, TeamTip.refused, role)
    return undefined
  }
  function join(team: Team, role: Role) {
    if (!team.members.size) return TeamTip.noTeam
    if (!isFree(role) || teamOf(role) === team) return undefined
    if (team.isFull) return TeamTip.full
    leave(role)
    enrol(team, role)
    return undefined
  }

  // Founding, joining and leaving

  function found(role: Role, aim: Aim) {
    const team = new Team(role)
    team.aimAt(aim)
    enrol(team, role)
    return team
  }
  function enrol(team: Team, role: Role) {
    team.members.set(role, realm.seconds)
    team.applicants.delete(role)
    for (const { invited } of all()) invited.delete(role)
    team.isMatched ||= team.isMating && team.isFull
    team.isMating &&= !team.isFull
    Object.assign(membershipOf(role), { team, aim: undefined })
    role.teamId = team.teamId
    team.tell()
    askAlong(team, role)
  }
  function leave(role: Role) {
    const team = teamOf(role)
    if (!team) return
    team.members.delete(role)
    dropOut(team, role)
    membershipOf(role).team = undefined
    role.teamId = 0
    role.player?.send(TeamAnswer, noTeam)
    const [next] = [...team.members.keys()].sort((a, b) => Number(isPresent(b)) - Number(isPresent(a)))
    if (!next) team.applicants.clear()
    if (team.leader === role) team.followLeader(next ?? role)
    team.tell()
  }

  // Neighbours always lead one team for their map and one for a dungeon
  const [dungeon] = realm.templates.copyTemplateList.teamCopyList
  const plans = [
    { aimCopyId: 0, missionId: 0 },
    ...(dungeon ? [{ aimCopyId: dungeon.id, missionId: dungeon.missionIds[0] ?? 0 }] : []),
  ]
  const goOut = () => {
    for (const plan of plans) {
      if (all().some(({ leader, aimCopyId }) => neighbourOf(leader) && aimCopyId === plan.aimCopyId)) continue
      const idler = neighboursOf(realm).find(({ role }) => !teamOf(role))
      if (idler) found(idler.role, plan).isAutoAgree = true
    }
  }
  goOut()
  realm.every(BOREDOM, goOut)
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

function say(player: Player | undefined, type: number | undefined, by?: Role) {
  if (type !== undefined) player?.send(TeamTipAnswer, { tip: { type, nickName: by?.roleName ?? '' } })
}
