import { app, gameData } from '../../core/app'
import {
  ActivityProgressAnswer,
  ActivityProgressRequest,
  RecentChatsAnswer,
  SelfCountsAnswer,
  WelcomeGiftAnswer,
  WelcomeGiftRequest,
} from './selfMessages'

export const selfRequests = {
  sendOpenDayTarget(id: number) {
    app.messageManager.request(ActivityProgressRequest, { id })
  },
  sendGetWelcomeGift() {
    app.messageManager.request(WelcomeGiftRequest, {})
  },
}

export function handleSelfAnswers() {
  const { messageManager } = app
  messageManager.handle(ActivityProgressAnswer, ({ targets }) =>
    gameData.openActivityInfo.updateActivityProgress(targets),
  )
  messageManager.handle(RecentChatsAnswer, ({ chats }) => gameData.chatInfo.loadRecentChats(chats))
  messageManager.handle(WelcomeGiftAnswer, () => {})
  messageManager.handle(SelfCountsAnswer, (counts) => gameData.selfPlayerInfo.updateXiLianFreeNum(counts))
}
