import { gameData } from '../../core/app'
import { EventDispatcher } from '../../core/EventDispatcher'
import { FriendGroup } from './FriendGroup'
import type { FriendItemInfo } from './FriendItemInfo'
import { LEVEL_LIMIT } from './friendRules'
import type { PlayerBrief, RecommendedPlayer } from './PlayerBrief'

/** By group. */
const titles = ['最近联系人', '我的好友', '仇人', '黑名单']

/** Whom the player knows, and who would like to be known. */
export class FriendInfo extends EventDispatcher {
  /** Friends that a player can have; the server enforces it. */
  readonly maxCount = 35
  /** By group. */
  friendLists: readonly (readonly FriendItemInfo[])[] = titles.map(() => [])
  /** Players who wait for an answer to their request, the oldest request first. */
  applyList: readonly PlayerBrief[] = []
  recommendList: readonly RecommendedPlayer[] = []
  /** Recommendations have come. */
  hastjList = false
  /** How often the player has asked for others. */
  refreshCount = 0
  readonly maxRefreshCount = 3

  /** Those who are online come first. */
  updateFriendList(lists: readonly (readonly FriendItemInfo[])[]) {
    this.friendLists = lists.map((list) => list.toSorted((one, other) => Number(other.online) - Number(one.online)))
    this.announce(gameData.eventTypes.common_friendListUpdate)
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
      const item = list.find((one) => one.roleId === roleId)
      if (item) return item
    }
    return undefined
  }
  /** Every record of the role. */
  getFriendList(roleId: number) {
    return this.friendLists.flat().filter((item) => item.roleId === roleId)
  }
  /** All of them, or those of one career. */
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

  // Requests for friendship

  /** A new request of the same role takes the place of the old one. */
  addApplyInfo(player: PlayerBrief) {
    const isKnown = this.applyList.some(({ roleId }) => roleId === player.roleId)
    this.applyList = isKnown
      ? this.applyList.map((one) => (one.roleId === player.roleId ? player : one))
      : [...this.applyList, player]
    this.announce(gameData.eventTypes.common_friendApplyUpdate)
  }
  removeResponseInfo(roleId: number) {
    this.applyList = this.applyList.filter((one) => one.roleId !== roleId)
    this.announce(gameData.eventTypes.common_friendApplyUpdate)
  }
  clearAllResponseInfo() {
    this.applyList = []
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
  /** The lowest level of somebody who may be asked. */
  getLimitLevel() {
    return gameData.templates.costTemplateList.getValue(LEVEL_LIMIT)
  }

  resetData() {
    this.startAnew(new FriendInfo())
  }
}
