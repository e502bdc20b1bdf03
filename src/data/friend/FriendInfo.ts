import { gameData } from '../../core/app'
import { EventDispatcher } from '../../core/EventDispatcher'
import { FriendGroup } from './FriendGroup'
import type { FriendItemInfo } from './FriendItemInfo'
import { LEVEL_LIMIT } from './friendRules'
import type { PlayerBrief, RecommendedPlayer } from './PlayerBrief'

/** By group. */
const titles = ['最近联系人', '我的好友', '仇人', '黑名单']

/** The players that the own player knows, and those who want to become friends. */
export class FriendInfo extends EventDispatcher {
  /** Maximum number of friends. The server enforces it. */
  readonly maxCount = 35
  /** By group. */
  friendLists: readonly (readonly FriendItemInfo[])[] = titles.map(() => [])
  /** Players who wait for an answer to their friend request, oldest request first. */
  applyList: readonly PlayerBrief[] = []
  recommendList: readonly RecommendedPlayer[] = []
  /** Whether recommendations have arrived. */
  hastjList = false
  /** How many times the player has requested new recommendations. */
  refreshCount = 0
  readonly maxRefreshCount = 3

  /** Sorts online players to the top. */
  updateFriendList(lists: readonly (readonly FriendItemInfo[])[]) {
    this.friendLists = lists.map((list) => list.toSorted((one, other) => Number(other.online) - Number(one.online)))
    this.announce(gameData.eventTypes.common_friendListUpdate)
    this.dropSettledRequests()
    this.ignoreHidden()
  }
  /** Marks messages as read that the window does not show: from blocked players, and from former contacts. */
  private ignoreHidden() {
    for (const [roleId, lines] of gameData.chatInfo.privateLists) {
      if (this.getFriendItemById(roleId) && !this.isInBlackList(roleId)) continue
      for (const line of lines) line.setUnread(false)
    }
  }

  getTitleName(type: number) {
    return titles[type] ?? ''
  }
  getTypeCount(type: number) {
    return this.friendLists[type]?.length ?? 0
  }
  getTypeOnLineCount(type: number) {
    return this.friendLists[type]?.filter(({ online }) => online).length ?? 0
  }
  getFriendItemById(roleId: number) {
    for (const list of this.friendLists) {
      const item = list.find((friend) => friend.roleId === roleId)
      if (item) return item
    }
    return undefined
  }
  /** Returns the role's entries in all lists. */
  getFriendList(roleId: number) {
    return this.friendLists.flat().filter((item) => item.roleId === roleId)
  }
  /** Returns all online friends, or only those of one career. */
  getOnlineFriends(career?: number) {
    const friends = this.friendLists[FriendGroup.friends] ?? []
    return friends.filter((friend) => friend.online && (career === undefined || friend.career === career))
  }
  isMyFriend(roleId: number) {
    return this.isListed(FriendGroup.friends, roleId)
  }
  isInBlackList(roleId: number) {
    return this.isListed(FriendGroup.blocked, roleId)
  }
  private isListed(type: number, roleId: number) {
    return this.friendLists[type]?.some((item) => item.roleId === roleId) ?? false
  }

  // Friend requests

  /** Replaces an older request of the same role. */
  addApplyInfo(player: PlayerBrief) {
    const isKnown = this.applyList.some(({ roleId }) => roleId === player.roleId)
    this.applyList = isKnown
      ? this.applyList.map((applicant) => (applicant.roleId === player.roleId ? player : applicant))
      : [...this.applyList, player]
    this.announce(gameData.eventTypes.common_friendApplyUpdate)
  }
  removeResponseInfo(roleId: number) {
    this.applyList = this.applyList.filter((applicant) => applicant.roleId !== roleId)
    this.announce(gameData.eventTypes.common_friendApplyUpdate)
  }
  clearAllResponseInfo() {
    this.applyList = []
    this.announce(gameData.eventTypes.common_friendApplyUpdate)
  }
  /** Removes requests of players who are friends by now, because both have asked, or who were blocked. */
  private dropSettledRequests() {
    const open = this.applyList.filter(({ roleId }) => !this.isMyFriend(roleId) && !this.isInBlackList(roleId))
    if (open.length === this.applyList.length) return
    this.applyList = open
    this.announce(gameData.eventTypes.common_friendApplyUpdate)
  }

  // Recommendations

  updateTuiJianList(players: readonly PlayerBrief[]) {
    this.recommendList = players.map((player) => ({ ...player, applied: false }))
    this.hastjList = true
    this.announce(gameData.eventTypes.common_friendRecommendUpdate)
  }
  setRefreshCount(count: number) {
    this.refreshCount = count
    this.announce(gameData.eventTypes.common_friendRefreshCount)
  }
  /** Returns the minimum level of players who can get a friend request. */
  getLimitLevel() {
    return gameData.templates.costTemplateList.getValue(LEVEL_LIMIT)
  }

  resetData() {
    this.resetTo(new FriendInfo())
  }
}
