import { app, gameData } from '../../core/app'
import {
  ContestAwardsAnswer,
  ContestAwardsRequest,
  ContestDailyAwardAnswer,
  ContestDailyAwardRequest,
  ContestFlagsAnswer,
  ContestPointAnswer,
  ContestRankingAnswer,
  ContestRankingRequest,
  ContestResultAnswer,
  ContestScoreAnswer,
  ContestSidesAnswer,
  ContestSidesRequest,
  ContestTimerAnswer,
} from './clubActivityMessages'

/** The guild contest. */
export class ClubActivityMessageSender {
  add() {
    const { messageManager } = app
    const { clubActivityInfo } = gameData
    messageManager.handle(ContestFlagsAnswer, ({ camps }) => clubActivityInfo.updateFlagState(camps))
    messageManager.handle(ContestTimerAnswer, ({ begin, finish }) => clubActivityInfo.updateTimer(begin, finish))
    messageManager.handle(ContestSidesAnswer, ({ sides }) => clubActivityInfo.initWarcraftInfo(sides))
    messageManager.handle(ContestResultAnswer, ({ isWin, rows }) => clubActivityInfo.updateResultRankInfo(isWin, rows))
    messageManager.handle(ContestPointAnswer, ({ pointId, value }) => {
      clubActivityInfo.updateWarcraftPointInfo(pointId, value)
    })
    messageManager.handle(ContestRankingAnswer, ({ ranking }) => {
      clubActivityInfo.updateTotalRankInfo(ranking.rows, ranking.leader)
    })
    messageManager.handle(ContestAwardsAnswer, ({ places, shutDownTimes }) => {
      clubActivityInfo.updateRewardInfo(places, shutDownTimes)
    })
    messageManager.handle(ContestDailyAwardAnswer, ({ canGet }) => clubActivityInfo.updateWinDailyAward(canGet))
    messageManager.handle(ContestScoreAnswer, ({ score }) => clubActivityInfo.updateSelfScore(score))
  }

  enterClubWarcraft() {
    app.messageManager.request(ContestSidesRequest, {})
  }
  sendGetTotalRankInfo() {
    app.messageManager.request(ContestRankingRequest, {})
  }
  /** Place 0 = common award, 1 = special award. */
  sendAllotReward(roleId: number, place: number) {
    app.messageManager.request(ContestAwardsRequest, { roleId, place })
  }
  sendGetRewardInfo() {
    app.messageManager.request(ContestAwardsRequest, { roleId: 0, place: 0 })
  }
  sendGetWinDailyAdward() {
    app.messageManager.request(ContestDailyAwardRequest, {})
  }
}
