import { MS } from '../../src/core/utils/times'
import { ClubInviteReplyRequest, ClubInviteRequest } from '../../src/net/club/clubMessages'
import { ClubResult } from '../../src/net/club/clubResults'
import { inform, refuse } from '../chat/notices'
import { isBlocked } from '../friend/friends'
import { invitationSentTo, TOO_SOON, tryToAsk } from '../friend/pestering'
import { isPresent, NEIGHBOUR_ANSWER_DELAY, neighbourOf } from '../neighbours/neighbours'
import type { Player } from '../Player'
import type { Realm } from '../Realm'
import type { Role } from '../Role'
import { type Club, clubOf, clubsByPower, clubsOf, FOUNDING_LEVEL, sendResult } from './Club'
import { addMember } from './members'
import { sendInvitations } from './openRequests'

/** Milliseconds after a login until a neighbour's guild invites the player. */
const NEIGHBOUR_INVITATION_DELAY = MS.minute

/** Lets officers invite players. Neighbours do so too. */
export function invitations(realm: Realm) {
  realm.onEnter((player) => {
    sendInvitations(player.role)
    player.onLeave(realm.after(NEIGHBOUR_INVITATION_DELAY, () => inviteByNeighbour(player.role)))
  })
  realm.on(ClubInviteRequest, (player, { roleId }) => inviteBy(player, realm.roles.get(roleId)))
  realm.on(ClubInviteReplyRequest, ({ role }, { isAccepted, clubId }) => {
    const club = clubsOf(realm).get(clubId)
    if (club) answer(club, role, isAccepted)
    else if (isAccepted) sendResult(role, ClubResult.applyGone)
    sendInvitations(role)
  })
}

function inviteBy(player: Player, guest: Role | undefined) {
  const { role } = player
  const club = clubOf(role)
  if (!club?.officers.includes(role) || !guest || !isPresent(guest)) return
  if (guest.club.clubId) return sendResult(role, ClubResult.inOtherClub)
  if (club.isFull) return sendResult(role, ClubResult.full)
  if (!tryToAsk(role, guest, 'club')) return void refuse(player, TOO_SOON)
  inform(player, invitationSentTo(guest))
  if (isBlocked(guest, role)) return
  invite(club, guest, role)
  if (neighbourOf(guest)) role.realm.after(NEIGHBOUR_ANSWER_DELAY, () => answer(club, guest, true))
}
/** Neighbours withdraw their invitations, because the client shows the first one and the guest may expect another. */
function invite(club: Club, guest: Role, host: Role) {
  for (const { invited } of clubsOf(guest.realm).values()) {
    const other = invited.get(guest)
    if (other && neighbourOf(other)) invited.delete(guest)
  }
  club.invited.set(guest, host)
  sendInvitations(guest)
}

/** The strongest guild of neighbours that has room invites a player without a guild, unless another guild has. */
function inviteByNeighbour(role: Role) {
  const { realm } = role
  if (role.club.clubId || role.level < realm.templates.costTemplateList.getValue(FOUNDING_LEVEL)) return
  if ([...clubsOf(realm).values()].some(({ invited }) => invited.has(role))) return
  const club = clubsByPower(realm).find((club) => club.leader && neighbourOf(club.leader) && !club.isFull)
  if (club?.leader) invite(club, role, club.leader)
}

function answer(club: Club, guest: Role, isAccepted: boolean) {
  const host = club.invited.get(guest)
  if (!club.invited.delete(guest)) return sendResult(guest, ClubResult.applyGone)
  if (!isAccepted) {
    // The result of the client does not name the guest.
    if (host?.player) inform(host.player, `${guest.roleName}拒绝加入帮派`)
    return
  }
  if (club.isFull) return sendResult(guest, ClubResult.full)
  if (!guest.club.clubId) addMember(club, guest)
}
