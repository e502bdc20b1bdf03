import { playerText } from '../../src/data/chat/links'
import { FriendInfo } from '../../src/data/friend/FriendInfo'
import { FriendItemInfo } from '../../src/data/friend/FriendItemInfo'
import { LEVEL_LIMIT } from '../../src/data/friend/friendRules'
import type { PlayerBrief } from '../../src/data/friend/PlayerBrief'
import { Relation } from '../../src/data/friend/Relation'
import {
  BlackListRequest,
  FriendAddAnswer,
  FriendAddRequest,
  FriendApplyAnswer,
  FriendFindAnswer,
  FriendFindRequest,
  FriendListAnswer,
  FriendOnlineAnswer,
  FriendRecommendAnswer,
  FriendRecommendRequest,
  FriendRefreshAnswer,
  FriendRefreshRequest,
  FriendRemoveRequest,
  FriendReplyAllRequest,
  FriendReplyRequest,
  FriendVerdict,
} from '../../src/net/friend/friendMessages'
import { refuse } from '../chat/notices'
import { findRole } from '../findRole'
import { forgetOldest } from '../forgetOldest'
import { sendMail } from '../mail/sendMail'
import { anyNeighbour, isPresent, NEIGHBOUR_ANSWER_DELAY, neighbourOf } from '../neighbours/neighbours'
import type { Player } from '../Player'
import type { Realm } from '../Realm'
import { keepForRoles, type Role } from '../Role'
import { tryToAsk } from './pestering'

const { maxCount: MAX_FRIENDS, maxRefreshCount } = new FriendInfo()
/** The longest list of recent contacts, and also of enemies. */
const MAX_RECENT = 20
/** The longest black list. A message could not hold thousands of players. */
const MAX_BLOCKED = 500
/** Friend requests that wait for an answer. */
const MAX_APPLICANTS = 100
const MAX_RECOMMENDATIONS = 6
/** Milliseconds after a login until a neighbour sends a friend request. */
const NEIGHBOUR_REQUEST_DELAY = 30_000
/** Milliseconds between two checks for changed lists. */
const UPDATE_INTERVAL = 10_000
/** Copper in the letter from a new friend. */
const GIFT_COPPER = 1000

const relationsOf = keepForRoles(() => ({
  /** Recent contacts with the time of the last contact, in seconds. */
  recent: new Map<Role, number>(),
  friends: new Set<Role>(),
  /** Roles that have killed this one, and when. */
  enemies: new Map<Role, number>(),
  blocked: new Set<Role>(),
  /** Roles that have sent a friend request. */
  applicants: new Set<Role>(),
  /** Friends who have already received a letter. */
  welcomed: new Set<Role>(),
  refreshes: 0,
  /** The lists that were last sent to the player. */
  sentLists: '',
}))

export const friendsOf = (role: Role): ReadonlySet<Role> => relationsOf(role).friends
/** Whether `by` has blocked `role`. */
export const isBlocked = (by: Role, role: Role) => relationsOf(by).blocked.has(role)

/** Adds each role to the recent contacts of the other. */
export function addRecentContacts(one: Role, other: Role) {
  for (const [role, partner] of bothWays(one, other)) if (remember(relationsOf(role).recent, partner)) sendLists(role)
}
/** Adds the killer to the role's enemies. */
export function addEnemy(role: Role, killer: Role) {
  remember(relationsOf(role).enemies, killer)
  sendLists(role)
}
/** Puts the role at the end, as the latest. Returns whether it is new. */
function remember(contacts: Map<Role, number>, role: Role) {
  const isNew = !contacts.delete(role)
  contacts.set(role, role.realm.seconds)
  forgetOldest(contacts, MAX_RECENT)
  return isNew
}

const bothWays = (one: Role, other: Role) => [[one, other] as const, [other, one] as const]

function sendLists(role: Role) {
  const lists = listsOf(role)
  relationsOf(role).sentLists = JSON.stringify(lists)
  role.player?.send(FriendListAnswer, { lists })
}
function listsOf(role: Role) {
  const { recent, friends, enemies, blocked } = relationsOf(role)
  const list = (others: Iterable<Role>) =>
    [...others].map((other) => {
      return describe(other, { contactTime: recent.get(other) ?? 0, enemyTime: enemies.get(other) ?? 0 })
    })
  const latest = (contacts: Map<Role, number>) => list([...contacts.keys()].reverse())
  return [latest(recent), list(friends), latest(enemies), list(blocked)]
}

const describe = (role: Role, times: Pick<FriendItemInfo, 'contactTime' | 'enemyTime'>) =>
  new FriendItemInfo({
    ...brief(role),
    vipId: role.vipLevel,
    online: isPresent(role),
    ...times,
    clubName: role.club.clubName,
  })
const brief = (role: Role): PlayerBrief => ({
  serverId: role.serverId,
  roleId: role.roleId,
  name: role.roleName,
  level: role.level,
  career: role.career,
  careerLv: role.careerLevel,
  touxian: role.touXian,
  fightValue: role.fightValue,
})

/** Handles friend lists: players find each other, become friends and block each other. */
export function friends(realm: Realm) {
  realm.onEnter((player) => {
    const { role } = player
    const relations = relationsOf(role)
    relations.refreshes = 0
    sendLists(role)
    for (const applicant of relations.applicants) player.send(FriendApplyAnswer, brief(applicant))
    sendPresence(role, true)
    player.onLeave(() => sendPresence(role, false))
    player.onLeave(realm.after(NEIGHBOUR_REQUEST_DELAY, () => sendNeighbourRequest(role)))
  })

  realm.everyPlayer(UPDATE_INTERVAL, ({ role }) => {
    if (JSON.stringify(listsOf(role)) !== relationsOf(role).sentLists) sendLists(role)
  })

  realm.on(FriendRecommendRequest, recommend)
  realm.on(FriendRefreshRequest, (player) => {
    const relations = relationsOf(player.role)
    if (relations.refreshes >= maxRefreshCount) return
    relations.refreshes++
    recommend(player)
    player.send(FriendRefreshAnswer, { count: relations.refreshes })
  })

  realm.on(FriendFindRequest, (player, request) => {
    const found = findRole(realm, request)
    if (found) player.send(FriendFindAnswer, brief(found))
    else player.send(FriendAddAnswer, { result: FriendVerdict.unknown })
  })
  realm.on(FriendAddRequest, (player, request) => {
    player.send(FriendAddAnswer, { result: ask(player.role, findRole(realm, request)) })
  })

  realm.on(FriendReplyRequest, ({ role }, { roleId, accept }) => reply(role, roleId, accept))
  realm.on(FriendReplyAllRequest, ({ role }, { roleIds, accept }) => {
    for (const roleId of roleIds) reply(role, roleId, accept)
  })

  realm.on(FriendRemoveRequest, ({ role }, { roleId, relation }) => {
    const other = realm.roles.get(roleId)
    if (!other) return
    if (relation === Relation.friend) endFriendship(role, other)
    if (relation !== Relation.blocked) return
    relationsOf(role).blocked.delete(other)
    sendLists(role)
  })
  realm.on(BlackListRequest, ({ role }, { roleId }) => {
    const other = realm.roles.get(roleId)
    if (!other || other === role) return
    const { blocked } = relationsOf(role)
    blocked.add(other)
    forgetOldest(blocked, MAX_BLOCKED)
    endFriendship(role, other)
  })
}

function sendPresence(role: Role, online: boolean) {
  for (const player of role.realm.playersInGame) {
    if (player.role === role) continue
    const { recent, friends, enemies, blocked } = relationsOf(player.role)
    if ([recent, friends, enemies, blocked].some((known) => known.has(role))) {
      player.send(FriendOnlineAnswer, { roleId: role.roleId, online })
    }
  }
}

/** Sends random players who can become friends. Neighbours only fill up the list. */
function recommend(player: Player) {
  const { realm } = player.role
  const minLevel = realm.templates.costTemplateList.getValue(LEVEL_LIMIT)
  const isFree = (role: Role) => role !== player.role && role.level >= minLevel && isPresent(role) && !isTied(role)
  const strangers = realm.shuffle([...realm.roles.values()].filter(isFree))
  strangers.sort((a, b) => Number(!a.player) - Number(!b.player))
  player.send(FriendRecommendAnswer, { players: strangers.slice(0, MAX_RECOMMENDATIONS).map(brief) })

  function isTied(role: Role) {
    const { friends, blocked } = relationsOf(player.role)
    return friends.has(role) || blocked.has(role)
  }
}

// Friend requests

function ask(role: Role, other: Role | undefined) {
  if (!other) return FriendVerdict.unknown
  if (other === role) return FriendVerdict.oneself
  if (!isPresent(other)) return FriendVerdict.offline
  // Answer as usual, so that nobody learns of being blocked.
  if (isBlocked(other, role) || relationsOf(role).friends.has(other)) return FriendVerdict.asked
  const { applicants } = relationsOf(other)
  if (applicants.has(role) || !tryToAsk(role, other, 'friend')) return FriendVerdict.asked
  applicants.add(role)
  forgetOldest(applicants, MAX_APPLICANTS)
  other.player?.send(FriendApplyAnswer, brief(role))
  if (neighbourOf(other)) role.realm.after(NEIGHBOUR_ANSWER_DELAY, () => reply(other, role.roleId, true))
  return FriendVerdict.asked
}

/** If the player has no friends yet, a neighbour sends a request. */
function sendNeighbourRequest(role: Role) {
  const neighbour = relationsOf(role).friends.size ? undefined : anyNeighbour(role.realm)
  if (neighbour) ask(neighbour.role, role)
}

function reply(role: Role, roleId: number, accept: boolean) {
  const applicant = role.realm.roles.get(roleId)
  if (!applicant || !relationsOf(role).applicants.delete(applicant) || !accept) return
  const pairs = bothWays(role, applicant)
  const [full] = pairs.find(([one]) => relationsOf(one).friends.size >= MAX_FRIENDS) ?? []
  if (full) return role.player && refuse(role.player, full === role ? '好友已满' : '对方好友已满')
  for (const [one, other] of pairs) {
    const { friends, blocked, applicants } = relationsOf(one)
    friends.add(other)
    blocked.delete(other)
    // Both may have asked.
    applicants.delete(other)
  }
  for (const [one, other] of pairs) {
    sendLists(one)
    sendWelcomeLetter(one, other)
  }
}

/** Sends a letter with a small gift for a new friend, only once per friend. Neighbours write a letter of their own. */
function sendWelcomeLetter(role: Role, friend: Role) {
  const { welcomed } = relationsOf(friend)
  if (welcomed.has(role)) return
  welcomed.add(role)
  const { letter } = neighbourOf(friend)?.person ?? {}
  const name = playerText(friend.roleName)
  const words = letter
    ? { from: friend, title: `${friend.roleName}的来信`, content: letter }
    : { title: '江湖添新友', content: `你与${name}结为好友。山高水长，薄礼一份，路上买碗茶喝。` }
  sendMail(role, { ...words, coins: GIFT_COPPER })
}

function endFriendship(one: Role, other: Role) {
  for (const [role, friend] of bothWays(one, other)) {
    const { friends, applicants } = relationsOf(role)
    friends.delete(friend)
    applicants.delete(friend)
    sendLists(role)
  }
}
