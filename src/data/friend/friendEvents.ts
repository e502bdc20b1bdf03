import type { PlayerBrief } from './PlayerBrief'

declare module '../types/EventType' {
  interface EventData {
    common_friendListUpdate: undefined
    common_friendOnlineUpdate: readonly [roleId: number, isOnline: boolean]
    common_friendRefreshCount: undefined
    /** The player that was found, or `undefined` for new recommendations. */
    common_friendRecommendUpdate: readonly [PlayerBrief] | undefined
    /** 0 = the player has seen the requests. `undefined` = they have changed. */
    common_friendApplyUpdate: 0 | undefined
    /** The role to chat with. */
    common_friendSelect: number
    /** `undefined` when lines were read. */
    friendPrivateChatUpdate: readonly [unread: number, senderId: number] | undefined
    showFriendApplyListPanel: undefined
    hideFriendApplyListPanel: undefined
  }
}
