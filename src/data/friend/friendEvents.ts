import type { PlayerBrief } from './PlayerBrief'

declare module '../types/EventType' {
  interface EventData {
    common_friendListUpdate: undefined
    common_friendOnlineUpdate: readonly [roleId: number, isOnline: boolean]
    common_friendRefreshCount: undefined
    /** The player that was found; none for new recommendations. */
    common_friendRecommendUpdate: readonly [PlayerBrief] | undefined
    /** 0 when the player has seen the applications; none when they have changed. */
    common_friendApplyUpdate: 0 | undefined
    /** The role with which the player wants to talk. */
    common_friendSelect: number
    /** None when lines were read. */
    friendPrivateChatUpdate: readonly [unread: number, senderId: number] | undefined
    showFriendApplyListPanel: undefined
    hideFriendApplyListPanel: undefined
  }
}
