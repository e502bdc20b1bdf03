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
/** What the role did while the player was away. */
export interface OfflineReport {
  // Minutes
  reduceTime: number
  remainTime: number
  /** 0 when it is still the level. */
  oldLevel: number
  level: number
  exp: number
  rExp: number
  /** Seconds; means something with a killer. */
  killedTime: number
  killerName: string
  /** Purple ones, then orange ones. */
  equips: readonly { equipId: number; count: number }[]
}
type OfflineTime = Omit<OfflineReport, 'equips'> & { purpleCount: number; orangeCount: number }

/** What the player did today, and what happened while it was away. */
export class DailyActivityInfo extends EventDispatcher {
  /** Liveness of today. */
  activity = 0
  /** How often each activity was done today. */
  doCounts: ReadonlyMap<number, number> = new Map()
  /** The liveness awards that were claimed, each named by the points that it takes. */
  claimedRewards: ReadonlySet<number> = new Set()

  sixSlotValue = 0
  sixSlotLevel = 0
  /** What the slots bring at that level. */
  sixSlotValues: readonly number[] = [0, 0, 0, 0, 0, 0]

  /** How long the role can still fight on while the player is away. */
  offlineMinutes = 0
  readonly maxOffLineTime = 1200
  // Who killed the role during the last time offline, and when; "" for nobody
  killerName = ''
  killedTime = 0

  /** What was missed and can be made up for. Extra times for two of the offers come as offers of their own. */
  resBackList: ResCoverItemInfo[] = []
  readonly copyExpBriskId = 2
  readonly copyExpExTraBriskId = 98
  readonly fightBriskId = 3
  readonly fightExTraBriskId = 97
  copyExpItemInfo: ResCoverItemInfo | undefined
  fightItemInfo: ResCoverItemInfo | undefined
  // Kinds of money that pay for it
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
  /** The awards for players of the own level, the easiest first. */
  getLevelActivityRewards() {
    return livenessRewards(gameData.templates, gameData.selfPlayerInfo.level)
  }

  /** The slots bring what belongs to their level; level 0 changes nothing of that. */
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

  // What can be made up for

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
  /** Extra times are shown with the usual offer, also when that has none left and was not sent. */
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
  /** What is left comes first. */
  sortResBackInfo() {
    return this.resBackList.sort((a, b) => Number(b.count > 0) - Number(a.count > 0) || a.id - b.id)
  }
  getResCoverInfo(id: number) {
    return this.resBackList.find((info) => info.id === id)
  }

  resetData() {
    // The tables outlive the role.
    for (const daily of gameData.templates.dailyTemplateList.records.values()) daily.setDoCount(0)
    this.startAnew(new DailyActivityInfo())
  }
}
