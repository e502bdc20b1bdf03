import { app, gameData } from '../../core/app'
import { say } from '../../core/say'
import {
  ActivityAwardRequest,
  ActivityProgressAnswer,
  ActivityProgressRequest,
  ActivityRankAnswer,
  ActivityRankRequest,
  ActivityRecordsAnswer,
  CloudBuyAnswer,
  CloudBuyKind,
  CloudBuyLogAnswer,
  CloudBuyLogRequest,
  CloudBuyRequest,
  IngotPlanAnswer,
  IngotPlanAwardRequest,
  IngotPlanRequest,
  MonthCardAnswer,
  MonthCardAwardRequest,
  MonthCardRequest,
  RaceRankingAnswer,
  RaceRankingRequest,
  RaceStandingAnswer,
  RaceStandingRequest,
  RenameAnswer,
  RenameRequest,
  SevenDayGetAnswer,
  SevenDayGetRequest,
  WelcomeGiftAnswer,
  WelcomeGiftRequest,
} from './activityMessages'

export const activityRequests = {
  sendSevenDayGet(day: number) {
    app.messageManager.request(SevenDayGetRequest, { day })
  },
  /** Claims the award of any activity. */
  sendGetLeiChongAward(id: number) {
    app.messageManager.request(ActivityAwardRequest, { id })
  },
  sendGetActivityRank(type: number) {
    app.messageManager.request(ActivityRankRequest, { type })
  },
  sendGetOpenActivityInfo(type: number) {
    app.messageManager.request(RaceStandingRequest, { type })
  },
  sendGetRankOpenActicityInfo(type: number) {
    app.messageManager.request(RaceRankingRequest, { type })
  },
  /** Buys a share in the cloud-buy lottery. */
  sendActiveCloudBuy() {
    app.messageManager.request(CloudBuyRequest, { kind: CloudBuyKind.buyShare })
  },
  sendActiveCloudBuyGetParticipants() {
    app.messageManager.request(CloudBuyRequest, { kind: CloudBuyKind.ask })
  },
  sendActiveCloudBuyLog() {
    app.messageManager.request(CloudBuyLogRequest, {})
  },
  /** Buys a plan. Plan level 0 only requests the current state. */
  sendYuanBaoPlan(planLevel: number) {
    app.messageManager.request(IngotPlanRequest, { planLevel })
  },
  sendYuanBaoGetAward(id: number) {
    app.messageManager.request(IngotPlanAwardRequest, { id })
  },
  /** `kind` is one of `MonthCardOrder`. */
  sendMonthPlan(kind: number) {
    app.messageManager.request(MonthCardRequest, { kind })
  },
  sendMonthGetAward(id: number) {
    app.messageManager.request(MonthCardAwardRequest, { id })
  },
  sendOpenDayTarget(id: number) {
    app.messageManager.request(ActivityProgressRequest, { id })
  },
  sendGetWelcomeGift() {
    app.messageManager.request(WelcomeGiftRequest, {})
  },
  /** `way` is one of `RenamePayment`. */
  sendRename(way: number, name: string) {
    app.messageManager.request(RenameRequest, { way, name })
  },
}

export function handleActivityAnswers() {
  const { messageManager } = app
  const { openActivityInfo } = gameData
  messageManager.handle(SevenDayGetAnswer, ({ claimedDays }) => openActivityInfo.sevenDayLoginReturn(claimedDays))
  messageManager.handle(ActivityRecordsAnswer, ({ records }) => openActivityInfo.updateActivityRecords(records))
  messageManager.handle(ActivityRankAnswer, ({ type, players }) => openActivityInfo.updateActivityRank(type, players))
  messageManager.handle(RaceStandingAnswer, ({ standings }) => openActivityInfo.setOpenActivityRankInfo(standings))
  messageManager.handle(RaceRankingAnswer, ({ standings }) => openActivityInfo.setOpenActivityTotalRankInfo(standings))
  messageManager.handle(CloudBuyAnswer, (draw) => openActivityInfo.activeCloudBuyInfoUpdate(draw))
  messageManager.handle(CloudBuyLogAnswer, ({ awards }) => openActivityInfo.activeCloudBuyLogUpdate(awards))
  messageManager.handle(IngotPlanAnswer, ({ plans }) => openActivityInfo.ybInvestInfoUpdate(plans))
  messageManager.handle(MonthCardAnswer, ({ cards }) => openActivityInfo.monthInvestInfoUpdate(cards))
  messageManager.handle(ActivityProgressAnswer, ({ targets }) => openActivityInfo.updateActivityProgress(targets))
  // The gift arrives with the bag's own update.
  messageManager.handle(WelcomeGiftAnswer, () => {})
  messageManager.handle(RenameAnswer, ({ text }) => say(text))
}
