import { app, gameData } from '../../core/app'
import {
  DoCountsAnswer,
  EnterOfflineRequest,
  LilianUpRequest,
  LivenessAnswer,
  LivenessAwardRequest,
  OfflineRateAnswer,
  OfflineReportAnswer,
  OfflineTimeAnswer,
  RecoverAnswer,
  RecoverOffersAnswer,
  RecoverRequest,
  SixSlotAnswer,
  Vip15042Request,
} from './dailyMessages'

export const dailyRequests = {
  /** Claims the liveness award that requires this number of points. */
  sendGetActivityReward(points: number) {
    app.messageManager.request(LivenessAwardRequest, { points })
  },
  sendResRecover(purchases: RecoverRequest['purchases']) {
    app.messageManager.request(RecoverRequest, { purchases })
  },
  /** Moves the role to the best place to fight for its level. */
  enterOffline() {
    app.messageManager.request(EnterOfflineRequest, {})
  },
  sendLlLevelUp(type: number) {
    app.messageManager.request(LilianUpRequest, { type })
  },
  sendRequest15042() {
    app.messageManager.request(Vip15042Request, {})
  },
}

export function handleDailyAnswers() {
  const { messageManager } = app
  const { dailyActivityInfo } = gameData
  messageManager.handle(DoCountsAnswer, ({ counts }) => dailyActivityInfo.updateActivityDoCounts(counts))
  messageManager.handle(LivenessAnswer, ({ claimedPoints, activity }) =>
    dailyActivityInfo.updateActivityRewardState(claimedPoints, activity),
  )
  messageManager.handle(SixSlotAnswer, ({ value, level }) => dailyActivityInfo.updateSixSlotInfo(value, level))
  messageManager.handle(OfflineTimeAnswer, ({ minutes }) => dailyActivityInfo.updateOfflineTime(minutes))
  messageManager.handle(OfflineReportAnswer, (report) => dailyActivityInfo.parseOfflineReport(report))
  messageManager.handle(RecoverOffersAnswer, ({ offers }) => dailyActivityInfo.updateResBackInfo(offers))
  messageManager.handle(RecoverAnswer, ({ counts }) => dailyActivityInfo.resRecoverReturn(counts))
  messageManager.handle(OfflineRateAnswer, ({ offlinePer }) => {
    gameData.selfPlayerInfo.offlinePer = offlinePer
  })
}
