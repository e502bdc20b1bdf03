import { MS } from '../../src/core/utils/times'
import { COPYTYPE } from '../../src/data/types/CopyType'
import {
  PairAgreeRequest,
  PairInvitationAnswer,
  PairInviteRequest,
  PairMatchAnswer,
  PairMatchResult,
  PairQuitRequest,
} from '../../src/net/war/warMessages'
import { refuse } from '../chat/notices'
import { isBlocked } from '../friend/friends'
import { TOO_SOON, tryToAsk } from '../friend/pestering'
import { isPresent, NEIGHBOUR_ANSWER_DELAY, neighbourOf } from '../neighbours/neighbours'
import type { Player } from '../Player'
import type { Realm } from '../Realm'
import type { Role } from '../Role'
import { mayFight, pairOf, sendPair } from './pairOf'
import { rivalsOf } from './rivals'

/** Milliseconds after a login until a neighbour invites the player to a pair. */
const NEIGHBOUR_INVITATION_DELAY = 20 * MS.minute
/** Milliseconds between two invitations of different players to the same one, because each opens a window. */
const PAUSE = MS.minute

/** Players find a partner for battles of two against two. */
export function pairing(realm: Realm) {
  realm.onEnter((player) => {
    sendPair(player.role)
    player.onLeave(realm.after(NEIGHBOUR_INVITATION_DELAY, () => inviteByNeighbour(player)))
  })
  realm.on(PairInviteRequest, (player, { roleId }) => {
    const obstacle = invite(player.role, realm.roles.get(roleId))
    if (obstacle) refuse(player, obstacle)
  })
  realm.on(PairAgreeRequest, (player, { roleId }) => {
    const obstacle = agree(player.role, realm.roles.get(roleId))
    if (obstacle) refuse(player, obstacle)
  })
  realm.on(PairQuitRequest, ({ role }) => endPair(role))
}

const openingLevel = ({ templates }: Realm) => templates.copyTemplateList.getItem(COPYTYPE.WAR2v2_ID)?.minLevel ?? 0

/** Asks after a long time, because the question covers whatever is open. */
function inviteByNeighbour({ role }: Player) {
  if (role.level >= openingLevel(role.realm) && mayFight(role)) invite(rivalsOf(role)[0], role)
}

/** Like `agree`, returns a message if it fails. */
export function invite(role: Role | undefined, guest: Role | undefined) {
  if (!role || !guest || guest === role) return undefined
  const obstacle = findObstacle(role, guest)
  if (obstacle) return obstacle
  if (guest.level < openingLevel(role.realm)) return '对方等级不足'
  if (!tryToAsk(role, guest, 'pair')) return TOO_SOON
  // Do nothing, so that nobody learns of being blocked.
  if (isBlocked(guest, role)) return undefined
  const pair = pairOf(guest)
  const now = role.realm.now()
  if (role.player && guest.player) {
    // After an invitation, other players who have tried go first. Otherwise one player could always be faster.
    const pause = pair.isWanted && pair.askedBy === role ? 2 * PAUSE : PAUSE
    if (now - pair.askedAt < pause) {
      if (pair.askedBy === role) return TOO_SOON
      pair.isWanted = true
      return '对方刚刚收到别人的邀请，请稍后再问'
    }
    Object.assign(pair, { askedBy: role, askedAt: now, isWanted: false })
  }
  pair.invitedBy.add(role)
  const { roleId: userID, roleName: name, level: lv, club, fightValue } = role
  guest.player?.send(PairInvitationAnswer, { invitation: { userID, name, lv, clubName: club.clubName, fightValue } })
  if (neighbourOf(guest)) role.realm.after(NEIGHBOUR_ANSWER_DELAY, () => agree(guest, role))
  return undefined
}
export function agree(guest: Role, leader: Role | undefined) {
  const obstacle = leader && findObstacle(guest, leader)
  if (obstacle) return obstacle
  if (!leader || !pairOf(guest).invitedBy.delete(leader)) return '邀请已失效'
  Object.assign(pairOf(leader), { mate: guest, isLeader: true })
  Object.assign(pairOf(guest), { mate: leader, isLeader: false })
  for (const role of [leader, guest]) sendPair(role)
  return undefined
}
function findObstacle(role: Role, other: Role) {
  if (pairOf(role).mate) return '你已有队友'
  if (pairOf(other).mate) return '对方已有队友'
  return isPresent(other) ? undefined : '该玩家已下线'
}

/** Ends a pair, and its search for opponents. */
function endPair(role: Role) {
  const { mate } = pairOf(role)
  for (const player of mate ? [role, mate] : [role]) {
    const pair = pairOf(player)
    if (pair.stopSearch) player.player?.send(PairMatchAnswer, { success: PairMatchResult.stopped })
    pair.stopSearch?.()
    pair.mate = undefined
    sendPair(player)
  }
}
