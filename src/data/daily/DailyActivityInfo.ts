import { app, gameData } from '../../core/app'
import { EventDispatcher } from '../../core/EventDispatcher'
import { SECONDS } from '../../core/utils/times'
import { MONEYTYPE } from '../types/MoneyType'
import { livenessRewards } from './livenessRewards'
import { type RecoverPrice, ResCoverItemInfo } from './ResCoverItemInfo'

interface RecoverOffer {
  id: number
  count: number
  prices: readonly RecoverPrice[]
}
/** The result of the time offline, in which the role went on fighting. */
export interface OfflineReport {
  // Minutes
  reduceTime: number
  remainTime: number
  /** 0 = the level is still the same. */
  oldLevel: number
  level: number
  exp: number
  rExp: number
  /** In seconds. Only valid with a killer. */
  killedTime: number
  killerName: string
  /** Purple equipment, then orange equipment. */
  equips: readonly { equipId: number; count: number }[]
}
type OfflineTime = Omit<OfflineReport, 'equips'> & { purpleCount: number; orangeCount: number }

/** The player's activities of today, and the report of the time offline. */
export class DailyActivityInfo extends EventDispatcher {
  /** Today's liveness points. */
  activity = 0
  /** How many times each activity was done today. */
  doCounts: ReadonlyMap<number, number> = new Map()
  /** Claimed liveness awards, identified by the points that they require. */
  claimedRewards: ReadonlySet<number> = new Set()

  sixSlotValue = 0
  sixSlotLevel = 0
  /** The values of the slots at this level. */
  sixSlotValues: readonly number[] = [0, 0, 0, 0, 0, 0]

  /** How long the role can go on fighting while the player is offline. */
  offlineMinutes = 0
  readonly maxOffLineTime = 1200
  /** Who killed the role during the last time offline. "" = nobody. */
  killerName = ''
  /** When the role was killed during the last time offline. */
  killedTime = 0

  /** Missed activities whose rewards can be bought back. Extra times for two of them arrive as separate offers. */
  resBackList: ResCoverItemInfo[] = []
  readonly copyExpBriskId = 2
  readonly copyExpExTraBriskId = 98
  readonly fightBriskId = 3
  readonly fightExTraBriskId = 97
  copyExpItemInfo: ResCoverItemInfo | undefined
  fightItemInfo: ResCoverItemInfo | undefined
  // Kinds of money for buying back
  readonly resBackGoldType = MONEYTYPE.bindYb
  readonly resBackMoneyType = MONEYTYPE.tongBi

  // Liveness

  updateActivityDoCounts(counts: ReadonlyMap<number, number>) {
    this.doCounts = new Map([...this.doCounts, ...counts])
    for (const [id, count] of counts) gameData.templates.dailyTemplateList.getInfo(id)?.setDoCount(count)
    this.announce(gameData.eventTypes.daily_activityDoCountsUpdate)
  }
  updateActivityRewardState(claimedPoints: readonly number[], activity: number) {
    this.claimedRewards = new Set(claimedPoints)
    this.activity = activity
    this.announce(gameData.eventTypes.daily_activityRewardStateUpdate)
  }
  /** Returns the awards for the own level, sorted by points. */
  getLevelActivityRewards() {
    return livenessRewards(gameData.templates, gameData.selfPlayerInfo.level)
  }

  /** Level 0 leaves the slots' values as they are. */
  updateSixSlotInfo(value: number, level: number) {
    this.sixSlotValue = value
    if (level) this.sixSlotValues = gameData.templates.sixSlotPropertyTemplateList.getPropertiesByLevel(level)
    this.sixSlotLevel = level
    this.announce(gameData.eventTypes.daily_sixSlotUpdate)
  }

  // The time offline

  updateOfflineTime(minutes: number) {
    this.offlineMinutes = Math.min(minutes, this.maxOffLineTime)
    this.announce(gameData.eventTypes.daily_offlineTimeUpdate)
  }
  isOffLineTimeMax() {
    return this.offlineMinutes >= this.maxOffLineTime
  }
  offlineTimeToString() {
    return gameData.serverTime.secondsToDateString9(this.offlineMinutes * SECONDS.minute) || '已耗完'
  }
  parseOfflineReport({ purpleCount, orangeCount, ...report }: OfflineTime) {
    this.killerName = report.killerName
    this.killedTime = report.killedTime
    const oldLevel = report.oldLevel === report.level ? 0 : report.oldLevel
    const equips = [purpleCount, orangeCount].map((count) => ({ equipId: 0, count }))
    app.eventBus.announce(gameData.eventTypes.award_showOfflineAward, { ...report, oldLevel, equips })
  }

  // Buying back missed activities

  updateResBackInfo(offers: readonly RecoverOffer[]) {
    const infos = offers.map(({ id, count, prices }) => new ResCoverItemInfo(id, count, prices))
    const isExtra = ({ id }: ResCoverItemInfo) => id === this.copyExpExTraBriskId || id === this.fightExTraBriskId
    this.copyExpItemInfo = infos.findLast(({ id }) => id === this.copyExpExTraBriskId)
    this.fightItemInfo = infos.findLast(({ id }) => id === this.fightExTraBriskId)
    this.resBackList = infos.filter((info) => !isExtra(info))
    this.addOfferFor(this.copyExpItemInfo, this.copyExpBriskId)
    this.addOfferFor(this.fightItemInfo, this.fightBriskId)
    this.announce(gameData.eventTypes.welfare_resRecoverUpdate)
  }
  /** Extra times are shown together with the usual offer. Adds that offer if it has no times left and was not sent. */
  private addOfferFor(extra: ResCoverItemInfo | undefined, id: number) {
    if (!extra || this.getResCoverInfo(id)) return
    const { boundIngotPrice = 0, copperPrice = 0 } = gameData.templates.resCoverTemplateList.getTabListInfo(id) ?? {}
    const prices: RecoverPrice[] = [
      { moneyType: this.resBackGoldType, price: boundIngotPrice, items: extra.getItemListByType(this.resBackGoldType) },
      { moneyType: this.resBackMoneyType, price: copperPrice, items: extra.getItemListByType(this.resBackMoneyType) },
    ]
    this.resBackList.push(new ResCoverItemInfo(id, 0, prices))
  }
  resRecoverReturn(counts: readonly { id: number; count: number }[]) {
    for (const { id, count } of counts) {
      for (const info of [...this.resBackList, this.copyExpItemInfo, this.fightItemInfo]) {
        if (info?.id === id) info.count = count
      }
    }
    this.announce(gameData.eventTypes.welfare_resRecoverUpdate)
  }
  /** Offers with remaining times come first. */
  sortResBackInfo() {
    return this.resBackList.sort((a, b) => Number(b.count > 0) - Number(a.count > 0) || a.id - b.id)
  }
  getResCoverInfo(id: number) {
    return this.resBackList.find((info) => info.id === id)
  }

  resetData() {
    // The tables outlive the role.
    for (const daily of gameData.templates.dailyTemplateList.records.values()) daily.setDoCount(0)
    this.resetTo(new DailyActivityInfo())
  }
}
