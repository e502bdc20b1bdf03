import { MS } from '../../src/core/utils/times'
import { COPYTYPE } from '../../src/data/types/CopyType'
import { PAIR_BATTLES_A_DAY } from '../../src/data/war/warRules'
import {
  PairAgreeRequest,
  PairAnswer,
  PairAwardRequest,
  PairAwardsAnswer,
  PairInvitationAnswer,
  PairInviteRequest,
  PairMatch,
  PairMatchAnswer,
  PairMatchRequest,
  PairQuitRequest,
} from '../../src/net/war/warMessages'
import { refuse } from '../chat/notices'
import { isIdle } from '../copy/isIdle'
import { keepForToday, tellEveryDay } from '../daily/days'
import { isEscorting } from '../escort/escort'
import { isBlocked } from '../friend/friends'
import { isPestering, TOO_SOON } from '../friend/pestering'
import { isPresent, neighbourOf, THINKING } from '../neighbours/neighbours'
import type { Player } from '../Player'
import { rewardFromDropBag } from '../player/rewards'
import type { Realm } from '../Realm'
import { keepForRoles, type Role } from '../Role'
import { PAIRS, type Pair, PairVisit } from './PairVisit'
import { bring, rivalsOf } from './rivals'

/** Milliseconds until the battle begins. */
const MATCHING = 3000
/** Milliseconds after a login until a neighbour invites the player to a pair. */
const SHYNESS = 20 * MS.minute

const pairOf = keepForRoles(() => ({
  mate: undefined as Role | undefined,
  isLeader: false,
  invitedBy: new Set<Role>(),
  stopMatching: () => {},
}))
const todayOf = keepForToday(() => ({ battles: 0, claimed: [] as number[] }))

/** Players fight in pairs. */
export function pairs(realm: Realm) {
  const { copyTemplateList, activityRankAwardTemplateList } = realm.templates
  /** Pairs that are waiting for opponents. */
  const waiting = new Set<Pair>()

  const tellPair = (role: Role) => {
    const { mate, isLeader } = pairOf(role)
    role.player?.send(PairAnswer, {
      mate: mate && {
        isLeader: !isLeader,
        roleId: mate.roleId,
        serverId: mate.serverId,
        name: mate.roleName,
        career: mate.career,
      },
    })
  }
  const tellToday = (player: Player) => player.send(PairAwardsAnswer, todayOf(player.role))
  realm.onEnter(({ role }) => tellPair(role))
  tellEveryDay(realm, tellToday)

  // Finding a partner: these return a message if it fails

  const findObstacle = (role: Role, other: Role) => {
    if (pairOf(role).mate) return '你已有队友'
    if (pairOf(other).mate) return '对方已有队友'
    return isPresent(other) ? undefined : '该玩家已下线'
  }
  realm.on(PairInviteRequest, (player, { roleId }) => {
    const obstacle = invite(player.role, realm.roles.get(roleId))
    if (obstacle) refuse(player, obstacle)
  })
  function invite(role: Role | undefined, guest: Role | undefined) {
    if (!role || !guest || guest === role) return undefined
    const obstacle = findObstacle(role, guest)
    if (obstacle) return obstacle
    if (isPestering(role, guest, 'pair')) return TOO_SOON
    // Do nothing, so that nobody learns of being blocked.
    if (isBlocked(guest, role)) return undefined
    pairOf(guest).invitedBy.add(role)
    const { roleName: name, level: lv, club, fightValue } = role
    const invitation = { userID: role.roleId, name, lv, clubName: club.clubName, fightValue }
    guest.player?.send(PairInvitationAnswer, { invitation })
    if (neighbourOf(guest)) realm.after(THINKING, () => agree(guest, role))
    return undefined
  }
  /** After a long time, a neighbour invites the player. Not earlier, because the question covers whatever is open. */
  realm.onEnter((player) => {
    const { role } = player
    const ask = () => {
      const minLevel = copyTemplateList.getItem(COPYTYPE.WAR2v2_ID)?.minLevel ?? 0
      if (role.level >= minLevel && mayFight(role)) invite(rivalsOf(role)[0], role)
    }
    player.onLeave(realm.after(SHYNESS, ask))
  })
  realm.on(PairAgreeRequest, (player, { roleId }) => {
    const obstacle = agree(player.role, realm.roles.get(roleId))
    if (obstacle) refuse(player, obstacle)
  })
  function agree(guest: Role, leader: Role | undefined) {
    const obstacle = leader && findObstacle(guest, leader)
    if (obstacle) return obstacle
    if (!leader || !pairOf(guest).invitedBy.delete(leader)) return '邀请已失效'
    Object.assign(pairOf(leader), { mate: guest, isLeader: true })
    Object.assign(pairOf(guest), { mate: leader, isLeader: false })
    for (const role of [leader, guest]) tellPair(role)
    return undefined
  }
  realm.on(PairQuitRequest, ({ role }) => {
    const { mate } = pairOf(role)
    for (const one of [role, ...(mate ? [mate] : [])]) {
      if ([...waiting].some(([seeker]) => seeker === one)) one.player?.send(PairMatchAnswer, { success: 0 })
      pairOf(one).stopMatching()
      pairOf(one).mate = undefined
      tellPair(one)
    }
  })

  // The battle

  /** Players without a partner get a neighbour for this battle. */
  realm.on(PairMatchRequest, (player, { type }) => {
    const { role } = player
    const own = pairOf(role)
    own.stopMatching()
    if (type !== PairMatch.start) return
    const mate = own.mate ?? rivalsOf(role).find((one) => ![...waiting].flat().includes(one))
    if (isEscorting(role)) refuse(player, '护送中')
    if (!mate || ![role, mate].every(mayFight)) return player.send(PairMatchAnswer, { success: 0 })
    const pair: Pair = [role, mate]
    waiting.add(pair)
    const stop = realm.after(MATCHING, () => begin([...waiting].slice(0, PAIRS)))
    own.stopMatching = () => {
      stop()
      waiting.delete(pair)
    }
  })
  const mayFight = (role: Role) => isIdle(role) && todayOf(role).battles < PAIR_BATTLES_A_DAY

  /**
   * Starts the battle. Neighbours fill the remaining places. If one of a pair has left, the other does not fight
   * either.
   */
  function begin(ready: readonly Pair[]) {
    for (const [role] of ready) pairOf(role).stopMatching()
    const pairs: Pair[] = []
    const isFree = (role: Role) => mayFight(role) && !pairs.flat().includes(role)
    for (const pair of ready) if (pair.every(isFree)) pairs.push(pair)
    for (const [role] of ready) if (!pairs.flat().includes(role)) role.player?.send(PairMatchAnswer, { success: 0 })
    const [[leader] = []] = pairs
    const copy = copyTemplateList.getItem(COPYTYPE.WAR2v2_ID)
    const [mission] = copy?.missions ?? []
    if (!leader || !copy || !mission) return
    const rivals = rivalsOf(leader).filter(isFree)
    while (pairs.length < PAIRS) {
      const [one, other] = rivals.splice(0, 2)
      if (!one || !other) break
      pairs.push([one, other])
    }
    const visit = new PairVisit(realm, copy, mission, pairs)
    for (const [i, pair] of pairs.entries()) for (const role of pair) enter(visit, role, i + 1, leader)
  }
  function enter(visit: PairVisit, role: Role, side: number, leader: Role) {
    const { player } = role
    if (!player) return bring(visit, role, leader, side)
    todayOf(role).battles++
    player.send(PairMatchAnswer, { success: 1 })
    tellToday(player)
    visit.enter(role, { side })
  }

  realm.on(PairAwardRequest, (player, { battles }) => {
    const today = todayOf(player.role)
    const awards = activityRankAwardTemplateList.getEntriesByType(COPYTYPE.WAR2v2_ID)
    const award = awards?.find(({ condition }) => condition === battles)
    if (!award || battles > today.battles || today.claimed.includes(battles)) return
    today.claimed.push(battles)
    rewardFromDropBag(player, award.dropBagId)
    tellToday(player)
  })
}
