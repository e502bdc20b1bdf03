import { gameData } from '../../core/app'
import { EventDispatcher } from '../../core/EventDispatcher'
import { reportOnce } from '../../core/log'
import { OneRequest } from '../../core/OneRequest'
import { say } from '../../core/say'
import { secondsUntil } from '../../core/secondsUntil'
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

/** Texts by result of a gift code. */
const codeTexts: Record<number, string> = {
  0: '兑换成功',
  1: '请输入正常的序列号',
  2: '此序列号作废',
  3: '请输入正常的序列号',
  4: '已经领取过此类奖励，无法再次领取',
}

/** Gifts for signing in, for levels, prayers and codes. Also the purchases with real money. */
export class WelfareInfo extends EventDispatcher {
  /**
   * Days of this week on which the player signed in: 1 = Monday to 7 = Sunday. 8 = the gift for the full week was
   * claimed.
   */
  weekSignList: readonly number[] = []

  /** Remaining copies of each level's gift on the server. */
  readonly levelGiftLeftMap = new Map<number, number>()
  /** Ids in the cost table of the gifts, sorted by level. */
  readonly welfareLevelTempIds: readonly number[] = [182, 183, 184, 185, 186, 187, 188, 189, 190, 191, 192, 193]

  readonly prayerRequest = new OneRequest()
  /** Whether the server has sent the prayers since the login. Until then, the price of the next one is unknown. */
  knowsPrayers = false
  // Prayers made today
  coinAmounted = 0
  expAmounted = 0
  /** Seconds between the last message and the next free prayer for copper. 0 or less = free now. */
  coinQiYuanTime = 0
  /** Time of the next free prayer, by the platform's clock. */
  private freePrayerAt = 0

  /** Remaining exchanges, as counted by the server. −1 = no limit. */
  readonly exchangeCountMap = new Map<number, number>()
  readonly exchangeRequest = new OneRequest()
  /** Pending while the player exchanges scrolls. Only the bag confirms this. */
  readonly scrollExchange = new OneRequest()

  /** How many times each product was bought. */
  readonly payCountMap = new Map<number, number>()
  // The purchased gift of bound ingots: whether today's share can be claimed, and the remaining days
  bindYuanBaoGiftIsCan = false
  bindYuanBaoGiftDay = 0

  // The board game of the secret realm

  /** Pending while the player throws the dice or restarts the board. */
  readonly boardRequest = new OneRequest()
  /** The figure's square, 1 to 26. */
  miJingGrid = 1
  /** Number of throws on this board. */
  miJingDiceNums = 0
  /** How many times the player has restarted the board today. */
  miJingRestNums = 0
  /** The result of the last throw. */
  miJingDiceValue = 1
  /** Goods by square. */
  miJingGoodsList: ReadonlyMap<number, { templateId: number; count: number }> = new Map()

  // The investment that is paid back over seven days

  /** Day of the investment, starting at 1. 0 = not bought. */
  sevenInvestDay = 0
  // Claimed days: rewards for all players, and additional rewards for VIP players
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

  /** Takes the number of prayers by kind. */
  updateWlefareQiYuanInfo(prayers: ReadonlyMap<number, number>, secondsToFree: number) {
    const { coinAmounted, expAmounted } = this
    this.coinAmounted = prayers.get(COIN_PRAYER) ?? coinAmounted
    this.expAmounted = prayers.get(EXP_PRAYER) ?? expAmounted
    // An answer without changes may belong to another request, so the prayer is still pending.
    const isPaid = this.coinAmounted !== coinAmounted || this.expAmounted !== expAmounted
    if (isPaid || (this.isCoinPrayerFree() && secondsToFree > 0)) this.prayerRequest.answered()
    this.knowsPrayers = true
    this.coinQiYuanTime = secondsToFree
    this.freePrayerAt = platform.clock.elapsed() + secondsToFree * MS.second
    this.announce(gameData.eventTypes.welfare_qiyuan_update)
  }
  getSecondsToFreePrayer() {
    return Math.ceil(secondsUntil(this.freePrayerAt))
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
    this.resetTo(new WelfareInfo())
    Object.assign(this, { bindYuanBaoGiftIsCan, bindYuanBaoGiftDay })
  }
}
