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
  /** Claims the award of an achievement or of a step in a skill's quest. */
  sendChengJiuReward(id: number) {
    app.messageManager.request(AchievementAwardRequest, { id })
  },
  /** Requests the player's progress. */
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
