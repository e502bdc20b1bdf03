import { app, gameData } from '../../core/app'
import { sayText } from '../../core/say'
import type { TextKey } from '../../data/language/LanguagePack'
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
} from './friendMessages'

/** Texts by the server's verdict on a friend request. */
const verdicts: Record<number, TextKey> = {
  [FriendVerdict.offline]: 'SelfDataMessageSender.text1',
  [FriendVerdict.asked]: 'SelfDataMessageSender.text2',
  [FriendVerdict.oneself]: 'SelfDataMessageSender.text3',
  [FriendVerdict.unknown]: 'SelfDataMessageSender.text4',
}

export const friendRequests = {
  sendAddFriend(serverId: number, name: string) {
    app.messageManager.request(FriendAddRequest, { serverId, name })
  },
  sendFriendFind(name: string, serverId: number) {
    app.messageManager.request(FriendFindRequest, { serverId, name })
  },
  sendGetRecommendFriends() {
    app.messageManager.request(FriendRecommendRequest, {})
  },
  /** Requests other recommendations. */
  sendReqFriendRecommend() {
    app.messageManager.request(FriendRefreshRequest, {})
  },
  sendFriendApplyReply(roleId: number, accept: boolean) {
    app.messageManager.request(FriendReplyRequest, { roleId, accept })
  },
  sendFriendApplyReplyAll(accept: boolean, roleIds: number[]) {
    app.messageManager.request(FriendReplyAllRequest, { accept, roleIds })
  },
  /** `relation` is one of `Relation`. */
  sendRemoveRelation(roleId: number, relation: number) {
    app.messageManager.request(FriendRemoveRequest, { roleId, relation })
  },
  /** Also removes the player's friend request. */
  sendAddBlackList(roleId: number) {
    app.messageManager.request(BlackListRequest, { roleId })
    gameData.friendInfo.removeResponseInfo(roleId)
  },
}

export function handleFriendAnswers() {
  const { messageManager } = app
  const { friendInfo, eventTypes } = gameData
  messageManager.handle(FriendListAnswer, ({ lists }) => friendInfo.updateFriendList(lists))
  messageManager.handle(FriendOnlineAnswer, ({ roleId, online }) => {
    for (const item of friendInfo.getFriendList(roleId)) item.setOnlineState(online)
  })
  messageManager.handle(FriendApplyAnswer, (player) => friendInfo.addApplyInfo(player))
  messageManager.handle(FriendRecommendAnswer, ({ players }) => friendInfo.updateTuiJianList(players))
  messageManager.handle(FriendRefreshAnswer, ({ count }) => friendInfo.setRefreshCount(count))
  messageManager.handle(FriendFindAnswer, (player) =>
    friendInfo.announce(eventTypes.common_friendRecommendUpdate, [player]),
  )
  messageManager.handle(FriendAddAnswer, ({ result }) => {
    sayText(verdicts[result])
  })
}
