import { gameData } from '../../core/app'
import { EventDispatcher } from '../../core/EventDispatcher'
import { reportOnce } from '../../core/log'
import { OneRequest } from '../../core/OneRequest'
import { say } from '../../core/say'
import { MS } from '../../core/utils/times'
import { platform } from '../../platform/Platform'
import { boardSquares } from './boardSquares'
import { LevelGift } from './LevelGift'

// Kinds of prayer
export const COIN_PRAYER = 17
export const EXP_PRAYER = 18

interface Board {
  grid: number
  diceNums: number
  restNums: number
  diceValue: number
  goods: readonly { grid: number; templateId: number; count: number }[]
}

/** By the result of a gift code. */
const codeTexts: Record<number, string> = {
  0: '兑换成功',
  1: '请输入正常的序列号',
  2: '此序列号作废',
  3: '请输入正常的序列号',
  4: '已经领取过此类奖励，无法再次领取',
}

/** Free gifts for signing in, for levels, prayers and codes; and what was bought for money. */
export class WelfareInfo extends EventDispatcher {
  /** Days that were signed this week, 1 for Monday to 7; 8 for the gift of the full week. */
  weekSignList: readonly number[] = []

  /** Copies of a level's gift that are left on the server. */
  readonly levelGiftLeftMap = new Map<number, number>()
  /** Rows of the cost table: the gifts in the order of their levels. */
  readonly welfareLevelTempIds: readonly number[] = [182, 183, 184, 185, 186, 187, 188, 189, 190, 191, 192, 193]

  readonly prayerRequest = new OneRequest()
  /** The server has told of them since the login. Until then nobody knows what the next one costs. */
  knowsPrayers = false
  // Prayers that were made today
  coinAmounted = 0
  expAmounted = 0
  /** Seconds from the last message to the next free prayer for copper; 0 or less when it is free. */
  coinQiYuanTime = 0
  /** The platform's time of that prayer. */
  private freePrayerAt = 0

  /** How often an exchange can still be made, as the server counts it; −1 for no limit. */
  readonly exchangeCountMap = new Map<number, number>()
  readonly exchangeRequest = new OneRequest()
  /** Of scrolls, which only the bag answers. */
  readonly scrollExchange = new OneRequest()

  /** How often each product was bought. */
  readonly payCountMap = new Map<number, number>()
  // The bought gift of bound ingots: today's share waits, and the days that are left
  bindYuanBaoGiftIsCan = false
  bindYuanBaoGiftDay = 0

  // The board game of the secret realm

  /** For a throw, or a board begun anew. */
  readonly boardRequest = new OneRequest()
  /** The square of the figure, from 1 to 26. */
  miJingGrid = 1
  /** Throws on this board. */
  miJingDiceNums = 0
  /** Boards that were begun anew today. */
  miJingRestNums = 0
  /** The last throw. */
  miJingDiceValue = 1
  /** By square. */
  miJingGoodsList: ReadonlyMap<number, { templateId: number; count: number }> = new Map()

  // The investment that comes back within seven days

  /** Days since then, the first being 1; 0 before. */
  sevenInvestDay = 0
  // Days that were claimed: what everybody gets, and what VIP players get besides
  sevenInvestGot: readonly number[] = []
  sevenInvestVipGot: readonly number[] = []

  updateWeekSignInfo(days: readonly number[]) {
    this.weekSignList = days
    this.announce(gameData.eventTypes.welfare_weekSignUpdate)
  }
  updateDailySignInfo() {
    this.announce(gameData.eventTypes.welfare_dailySignUpdate)
  }

  get levelGifts() {
    const { costTemplateList } = gameData.templates
    const rows = this.welfareLevelTempIds.flatMap((id) => costTemplateList.getCostInfo(id) ?? [])
    return rows.map((row) => new LevelGift(row))
  }
  updateWlefareLevelInfo(copiesLeft: ReadonlyMap<number, number>) {
    for (const [level, copies] of copiesLeft) this.levelGiftLeftMap.set(level, copies)
    this.announce(gameData.eventTypes.welfare_levelGiftUpdate)
  }

  /** The prayers made, by kind. */
  updateWlefareQiYuanInfo(prayers: ReadonlyMap<number, number>, secondsToFree: number) {
    const { coinAmounted, expAmounted } = this
    this.coinAmounted = prayers.get(COIN_PRAYER) ?? coinAmounted
    this.expAmounted = prayers.get(EXP_PRAYER) ?? expAmounted
    // Who only asks for them hears the same.
    const isPaid = this.coinAmounted !== coinAmounted || this.expAmounted !== expAmounted
    if (isPaid || (this.isCoinPrayerFree() && secondsToFree > 0)) this.prayerRequest.answered()
    this.knowsPrayers = true
    this.coinQiYuanTime = secondsToFree
    this.freePrayerAt = platform.clock.elapsed() + secondsToFree * MS.second
    this.announce(gameData.eventTypes.welfare_qiyuan_update)
  }
  getSecondsToFreePrayer() {
    return Math.max(0, Math.ceil((this.freePrayerAt - platform.clock.elapsed()) / MS.second))
  }
  isCoinPrayerFree() {
    return this.knowsPrayers && !this.getSecondsToFreePrayer()
  }

  updateActiveCodeInfo(result: number) {
    const text = codeTexts[result]
    if (text) say(text)
  }

  updateExchangeCounts(counts: ReadonlyMap<number, number>) {
    for (const [id, count] of counts) this.exchangeCountMap.set(id, count)
    this.announce(gameData.eventTypes.welfare_collectWordUpdate)
  }

  payInfoUpdate(purchases: readonly { productId: number; count: number }[]) {
    for (const { productId, count } of purchases) this.payCountMap.set(productId, count)
    this.announce(gameData.eventTypes.welfare_payInfo)
  }
  bindYuanBaoGiftInfoUpdate(isClaimable: number, daysLeft: number) {
    if (isClaimable !== 0 && isClaimable !== 1) reportOnce('Bound-ingot gift with the state', isClaimable)
    if (daysLeft < 0) reportOnce('Bound-ingot gift with the days', daysLeft)
    this.bindYuanBaoGiftIsCan = isClaimable === 1
    this.bindYuanBaoGiftDay = Math.max(0, daysLeft)
    this.announce(gameData.eventTypes.welfare_bindYuanBaoGiftInfoUpdate)
  }

  updateMiJingInfo({ grid, diceNums, restNums, diceValue, goods }: Board) {
    this.boardRequest.answered()
    this.miJingGrid = Math.min(boardSquares.length, Math.max(1, grid))
    this.miJingDiceNums = diceNums
    this.miJingRestNums = restNums
    this.miJingDiceValue = diceValue
    this.miJingGoodsList = new Map(goods.map(({ grid, ...item }) => [grid, item]))
    this.announce(gameData.eventTypes.welfare_miJingUpdate)
  }
  updateSevenInvestInfo(day: number, gotDays: readonly number[], vipGotDays: readonly number[]) {
    this.sevenInvestDay = day
    this.sevenInvestGot = gotDays
    this.sevenInvestVipGot = vipGotDays
    this.announce(gameData.eventTypes.welfare_sevenInvestUpdate)
  }

  /** Keeps the gift of bound ingots until the server sends it again. */
  resetData() {
    const { bindYuanBaoGiftIsCan, bindYuanBaoGiftDay } = this
    this.startAnew(new WelfareInfo())
    Object.assign(this, { bindYuanBaoGiftIsCan, bindYuanBaoGiftDay })
  }
}
