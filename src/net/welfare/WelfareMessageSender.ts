import { app, gameData } from '../../core/app'
import {
  BoardAnswer,
  BoardResetRequest,
  BoardThrowRequest,
  DailySignAnswer,
  ExchangeCountsAnswer,
  ExchangeRequest,
  ExpansionGiftRequest,
  GiftCodeAnswer,
  GiftCodeRequest,
  IngotGiftAnswer,
  IngotGiftRequest,
  LevelGiftRequest,
  LevelGiftsAnswer,
  LevelGiftsRequest,
  PrayerRequest,
  PrayersAnswer,
  PrayersRequest,
  SevenInvestAnswer,
  SevenInvestAwardRequest,
  SevenInvestRequest,
  WeekSignAnswer,
  WeekSignRequest,
} from './welfareMessages'

/** Gifts for signing in, levels, prayers and codes, exchanges, the board game and the seven-day investment. */
export class WelfareMessageSender {
  add() {
    const { messageManager } = app
    const { welfareInfo } = gameData
    messageManager.handle(WeekSignAnswer, ({ days }) => welfareInfo.updateWeekSignInfo(days))
    messageManager.handle(DailySignAnswer, () => welfareInfo.updateDailySignInfo())
    messageManager.handle(LevelGiftsAnswer, ({ copiesLeft }) => welfareInfo.updateWlefareLevelInfo(copiesLeft))
    messageManager.handle(PrayersAnswer, ({ prayers, secondsToFree }) =>
      welfareInfo.updateWlefareQiYuanInfo(prayers, secondsToFree),
    )
    messageManager.handle(IngotGiftAnswer, ({ isClaimable, daysLeft }) =>
      welfareInfo.bindYuanBaoGiftInfoUpdate(isClaimable, daysLeft),
    )
    messageManager.handle(GiftCodeAnswer, ({ result }) => welfareInfo.updateActiveCodeInfo(result))
    messageManager.handle(ExchangeCountsAnswer, ({ counts }) => welfareInfo.updateExchangeCounts(counts))
    messageManager.handle(BoardAnswer, (board) => welfareInfo.updateMiJingInfo(board))
    messageManager.handle(SevenInvestAnswer, ({ day, gotDays, vipGotDays }) =>
      welfareInfo.updateSevenInvestInfo(day, gotDays, vipGotDays),
    )
  }

  /** Day: 1 = Monday, 7 = Sunday, 8 = gift of the full week. `isPaid` 1 signs a missed day for ingots. */
  sendWeekSignInfo(day: number, isPaid: number) {
    app.messageManager.request(WeekSignRequest, { day, isPaid })
  }
  sendGetLevelAward(level: number) {
    app.messageManager.request(LevelGiftRequest, { level })
  }
  sendReqLevelInfo() {
    app.messageManager.request(LevelGiftsRequest, {})
  }
  sendReqQiYuan(kind: number) {
    app.messageManager.request(PrayerRequest, { kind })
  }
  sendReqQiYuanInfo() {
    app.messageManager.request(PrayersRequest, {})
  }
  sendGetBindYuanBaoGift() {
    app.messageManager.request(IngotGiftRequest, {})
  }
  sendActiveCode(code: string) {
    app.messageManager.request(GiftCodeRequest, { code })
  }
  sendGetKuozhanGift(value: number) {
    app.messageManager.request(ExpansionGiftRequest, { value })
  }
  sendExchangeAward(id: number, count: number) {
    app.messageManager.request(ExchangeRequest, { id, count })
  }

  /** Type: 0 = free throw, 1 = paid throw. */
  sendReqMiJingDice(type: number) {
    app.messageManager.request(BoardThrowRequest, { type })
  }
  sendReqMiJingReset() {
    app.messageManager.request(BoardResetRequest, {})
  }
  sendSevenInvest(price: number) {
    app.messageManager.request(SevenInvestRequest, { price })
  }
  /** Kind: 0 = award for everybody, 1 = extra award for VIP players. */
  sendSevenInvestAward(day: number, kind: number) {
    app.messageManager.request(SevenInvestAwardRequest, { day, kind })
  }
}
