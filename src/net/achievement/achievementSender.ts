import { app, gameData } from '../../core/app'
import {
  AchievementAwardRequest,
  AchievementCountsAnswer,
  AchievementCountsRequest,
  AchievementRankAnswer,
  AchievementReachedAnswer,
  AchievementsAnswer,
} from './achievementMessages'

export const achievementRequests = {
  /** Also for the steps of a skill's quest. */
  sendChengJiuReward(id: number) {
    app.messageManager.request(AchievementAwardRequest, { id })
  },
  /** Asks how far the player has come. */
  sendChengJiuInfo() {
    app.messageManager.request(AchievementCountsRequest, {})
  },
}

export function handleAchievementAnswers() {
  const { messageManager } = app
  const { achievementInfo } = gameData
  messageManager.handle(AchievementsAnswer, (answer) => achievementInfo.setAchievementInfoUpdate(answer))
  messageManager.handle(AchievementRankAnswer, ({ share }) => achievementInfo.setAchievementRank(share))
  messageManager.handle(AchievementCountsAnswer, ({ counts }) => achievementInfo.setAccInfoUpdate(counts))
  messageManager.handle(AchievementReachedAnswer, ({ id }) => achievementInfo.setSuccessOpenPanelReturn(id))
}
