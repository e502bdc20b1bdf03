import { getPointDistance } from '../../src/core/utils/points'
import {
  NearbyPlayersAnswer,
  NearbyPlayersRequest,
  TeamInvitationAnswer,
  TeamInviteReplyRequest,
  TeamInviteRequest,
  TeamTip,
} from '../../src/net/team/teamMessages'
import { inform, refuse } from '../chat/notices'
import { findRole } from '../findRole'
import { isBlocked } from '../friend/friends'
import { invitationSentTo, TOO_SOON, tryToAsk } from '../friend/pestering'
import { isPresent, NEIGHBOUR_ANSWER_DELAY, neighbourOf } from '../neighbours/neighbours'
import type { Player } from '../Player'
import type { Realm } from '../Realm'
import type { Role } from '../Role'
import { placeOf } from '../scene/placeOf'
import { isFree, join } from './members'
import { sendTip } from './sendTip'
import { brief, type Team, teamOf, teamsOf } from './Team'

const MAX_NEARBY = 20

/** Lets members invite players, for example those nearby. */
export function invitations(realm: Realm) {
  realm.onEnter(({ role }) => {
    for (const team of teamsOf(realm).values()) if (team.invited.has(role)) invite(team, role)
  })
  realm.on(NearbyPlayersRequest, sendNearby)
  realm.on(TeamInviteRequest, (player, { serverId, nickName: name }) => {
    sendTip(player.role, inviteBy(player, findRole(realm, { serverId, name })))
  })
  realm.on(TeamInviteReplyRequest, ({ role }, { isAccepted, leaderId }) => {
    const leader = realm.roles.get(leaderId)
    sendTip(role, answer(leader && teamOf(leader), role, isAccepted))
  })
}

export function invite(team: Team, guest: Role) {
  team.invited.add(guest)
  guest.player?.send(TeamInvitationAnswer, { invitation: team.invitation })
}

/** Returns a tip if it fails. */
function inviteBy(player: Player, guest: Role | undefined) {
  const { role } = player
  const team = teamOf(role)
  if (!team) return TeamTip.noTeam
  if (!guest || !isPresent(guest)) return TeamTip.offline
  if (teamOf(guest) === team) return void refuse(player, '对方已在你的队伍中')
  if (!isFree(guest)) return void refuse(player, '对方已有队伍')
  if (team.isFull) return TeamTip.full
  if (!tryToAsk(role, guest, 'team')) return void refuse(player, TOO_SOON)
  inform(player, invitationSentTo(guest))
  if (isBlocked(guest, role)) return undefined
  invite(team, guest)
  if (neighbourOf(guest)) role.realm.after(NEIGHBOUR_ANSWER_DELAY, () => answer(team, guest, true))
  return undefined
}

/** Returns a tip for the guest if it fails. */
function answer(team: Team | undefined, guest: Role, isAccepted: boolean) {
  if (!team?.invited.delete(guest)) return TeamTip.noTeam
  if (isAccepted) return join(team, guest)
  sendTip(team.leader, TeamTip.refused, guest)
  return undefined
}

function sendNearby(player: Player) {
  const { role } = player
  const own = placeOf(role)
  const distanceTo = (other: Role) =>
    placeOf(other).mapId === own.mapId ? getPointDistance(placeOf(other), own) : Number.MAX_VALUE
  const others = [...role.realm.roles.values()].filter((other) => other !== role && isPresent(other))
  const nearest = others.sort((a, b) => distanceTo(a) - distanceTo(b)).slice(0, MAX_NEARBY)
  player.send(NearbyPlayersAnswer, {
    players: nearest.map((other) => ({ ...brief(other), clubName: other.club.clubName })),
  })
}
