import { app, gameData } from '../../core/app'
import { EventDispatcher } from '../../core/EventDispatcher'
import { ActivityKind } from '../tables/OpenActivityTemplateList'
import { ICONTYPE } from '../types/IconType'
import { LEVELTYPE } from '../types/LevelType'
import { dailyRechargePair } from './dailyRecharges'
import { OpenCloudBuyInfo } from './OpenCloudBuyInfo'
import { OpenMonthInvestInfo } from './OpenMonthInvestInfo'
import { OpenYBInvestInfo } from './OpenYBInvestInfo'
import type { SevenDayLoginItemInfo } from './SevenDayLoginItemInfo'

/** Whether the awards of this activity can be claimed every day. */
export const isDaily = (id: number) => id >= 65 && id <= 70
/** Days in which a new role gets gifts for each login and rewards for total recharges. */
export const WEEK = 7
const SEVEN_DAY_LEVEL = 50
/** From this day of the server on, there are no races and no words to collect. */
export const FESTIVE_END = 9
// The skill quest: its minimum player level and its stages
const QUEST_LEVEL = 60
const FIRST_STAGE = 2
const LAST_STAGE = 5

/** A player in the ranking of an activity. */
interface RankedPlayer {
  roleId: number
  stage: number
  fightValue: number
  name: string
}
interface Standing {
  type: number
  value: number
  rank: number
  name: string
}
interface TargetProgress {
  type: number
  value: number
  reachedIds: readonly number[]
}

/** The player's progress and claims in the activities of a new server, and in recharge rewards. */
export class OpenActivityInfo extends EventDispatcher {
  /** Claims by activity. */
  private readonly activityRecordMap = new Map<number, SevenDayLoginItemInfo>()

  // Ranking races

  /** The own standing by type of race. Rank 0 = not ranked. */
  openActivityRankInfoList: Record<number, [rank: number, value: number, name: string] | undefined> = {}
  /** The best players of the race that was requested last. */
  openActivityTotalRankInfoList: readonly Omit<Standing, 'type'>[] = []
  /** State of each race's award, by kind: one of `RaceAward`. */
  openActivityAwardInfoList: Record<number, number> = {}
  /** Id of the activity with that award, by kind of race. 0 = none. */
  openActivityAwardIdList: Record<number, number> = {}
  private readonly activityRankMap = new Map<number, readonly RankedPlayer[]>()

  // Targets of the first days

  private readonly reachedTargetIds = new Set<number>()
  private readonly targetProgressMap = new Map<number, number>()

  /** An entry for each of the first seven logins: its number once its gift was claimed, otherwise 0. */
  sevenDayLoginList: readonly number[] = Array<number>(WEEK).fill(0)

  readonly openCloudBuyInfo = new OpenCloudBuyInfo()
  readonly openYBInvestInfo = new OpenYBInvestInfo()
  readonly openMonthInvestInfo = new OpenMonthInvestInfo()

  addListeners() {
    app.eventBus.addEventListener(gameData.eventTypes.global_dayUpdate, this.refreshOpenActivityState, this)
    this.openCloudBuyInfo.addListeners()
  }

  // Claims

  updateActivityRecords(records: readonly SevenDayLoginItemInfo[]) {
    for (const record of records) this.storeActivityRecord(record)
    this.announce(gameData.eventTypes.openInfo_recordsUpdate)
  }
  private storeActivityRecord(record: SevenDayLoginItemInfo) {
    this.activityRecordMap.set(record.id, record)
    this.announce(gameData.eventTypes.openInfo_recordsUpdate, record.id)
  }
  getActivityRecord(id: number) {
    return this.activityRecordMap.get(id)
  }
  /** Returns −1 if nothing was ever claimed. */
  getSelfCountById(id: number) {
    return this.getActivityRecord(id)?.count ?? -1
  }
  checkTypeCanGetById(id: number) {
    return this.getSelfCountById(id) < 1
  }
  isGotFirstChargeAward() {
    const { openActivityTemplateList } = gameData.templates
    const reward = openActivityTemplateList.getId(openActivityTemplateList.reChargeTempId)
    return !!reward && this.getSelfCountById(reward.id) >= reward.count
  }

  // Running activities

  getCurrentActivities(kind: number) {
    return gameData.templates.openActivityTemplateList.runningByKind.get(kind) ?? []
  }
  /** Returns today's two recharge rewards. */
  getDailyRechargePair() {
    const rewards = this.getCurrentActivities(ActivityKind.dailyRecharge)
    return dailyRechargePair(rewards, gameData.selfPlayerInfo.level, gameData.serverTime.getOpenServerDay())
  }
  refreshOpenActivityState() {
    gameData.templates.openActivityTemplateList.rebuildList()
    this.checkOpenActivityAwardInfo()
    this.announce(gameData.eventTypes.openInfo_stateRefresh)
  }
  checkOpenActivityAwardInfo() {
    const races = gameData.templates.openActivityTemplateList
    for (const kind of races.openChongBangShowTypeList) {
      this.openActivityAwardInfoList[kind] = races.checkOpenActivityAward(kind)
    }
    return this.openActivityAwardInfoList
  }

  // Rankings

  setOpenActivityRankInfo(standings: readonly Standing[]) {
    for (const { type, rank, value, name } of standings) this.openActivityRankInfoList[type] = [rank, value, name]
    this.announce(gameData.eventTypes.playerInfo_openActivityInfoUpdate)
  }
  setOpenActivityTotalRankInfo(standings: OpenActivityInfo['openActivityTotalRankInfoList']) {
    this.openActivityTotalRankInfoList = standings
    this.announce(gameData.eventTypes.playerInfo_openActivityTotalRankInfoUpdate)
  }
  updateActivityRank(type: number, players: readonly RankedPlayer[]) {
    this.activityRankMap.set(type, players)
    this.announce(gameData.eventTypes.openInfo_rankUpdate, type)
  }

  // Targets

  updateActivityProgress(targets: readonly TargetProgress[]) {
    for (const { type, value, reachedIds } of targets) {
      this.targetProgressMap.set(type, value)
      for (const id of reachedIds) this.reachedTargetIds.add(id)
    }
    const { activity_progressUpdate, activity_progressAllUpdate } = gameData.eventTypes
    const [target] = targets
    if (targets.length === 1 && target && target.type > 0) this.announce(activity_progressUpdate, target.type)
    this.announce(activity_progressAllUpdate)
  }

  // Login gifts of the first week

  sevenDayLoginReturn(claimedDays: readonly number[]) {
    this.sevenDayLoginList = this.sevenDayLoginList.map((_, i) => (claimedDays.includes(i + 1) ? i + 1 : 0))
    this.announce(gameData.eventTypes.welfare_sevenDayLoginUpdate)
    gameData.iconInfo.updateItem(ICONTYPE.openActivity)
  }
  /** Days start at 1. */
  isLoginGiftClaimed(day: number) {
    return (this.sevenDayLoginList[day - 1] ?? 0) > 0
  }
  /** Returns how many gifts can be claimed. */
  getSevenDayIsRedDotNum() {
    const today = gameData.serverTime.getCreateAccountDay()
    return this.sevenDayLoginList.filter((claimed, i) => !claimed && i < today).length
  }

  // Whether to show the icons of the activities

  getIsShowSevenDayIcon() {
    return this.sevenDayLoginList.includes(0) && gameData.selfPlayerInfo.level >= SEVEN_DAY_LEVEL
  }
  getIsShowChongBangIcon() {
    return this.isFestive()
  }
  getIsShowOpenKuangHuanIcon() {
    return this.isFestive() && gameData.selfPlayerInfo.level >= LEVELTYPE.tabCollectWordLevel
  }
  /** Whether the server is so new that there are races and words to collect. */
  isFestive() {
    return gameData.serverTime.getOpenServerDay() < FESTIVE_END
  }
  /** Whether total recharges are rewarded, which is so in a role's first week. */
  isLeiChongOffered() {
    return (
      gameData.selfPlayerInfo.level >= LEVELTYPE.tabOpenLeiChongLevel &&
      gameData.serverTime.getCreateAccountDay() <= WEEK
    )
  }
  getIsShowOpenQYSG() {
    const stage = gameData.jysgInfo._curSkillId
    return gameData.selfPlayerInfo.level >= QUEST_LEVEL && FIRST_STAGE <= stage && stage <= LAST_STAGE
  }

  // Lottery and investments

  activeCloudBuyInfoUpdate(draw: Parameters<OpenCloudBuyInfo['init']>[0]) {
    this.openCloudBuyInfo.init(draw)
    this.announce(gameData.eventTypes.openInfo_cloudBuy_Update)
  }
  activeCloudBuyLogUpdate(awards: Parameters<OpenCloudBuyInfo['initAwardInfo']>[0]) {
    this.openCloudBuyInfo.initAwardInfo(awards)
    this.announce(gameData.eventTypes.openInfo_cloudBuyLog_Update)
  }
  ybInvestInfoUpdate(plans: Parameters<OpenYBInvestInfo['init']>[0]) {
    this.openYBInvestInfo.init(plans)
    this.announce(gameData.eventTypes.openInfo_ybInvestInfoUpdate)
  }
  monthInvestInfoUpdate(cards: Parameters<OpenMonthInvestInfo['init']>[0]) {
    this.openMonthInvestInfo.init(cards)
    this.announce(gameData.eventTypes.openInfo_monthInvestInfoUpdate)
  }

  clearDataWhenCrossDays() {
    for (const id of [...this.activityRecordMap.keys()].filter(isDaily)) this.activityRecordMap.delete(id)
  }
  /** Keeps the login gifts, because the server sends them again. */
  resetData() {
    this.activityRecordMap.clear()
    this.reachedTargetIds.clear()
    this.targetProgressMap.clear()
    this.activityRankMap.clear()
    this.openActivityRankInfoList = {}
    this.openActivityAwardInfoList = {}
    this.openActivityAwardIdList = {}
    this.openCloudBuyInfo.resetData()
    this.openYBInvestInfo.resetData()
    this.openMonthInvestInfo.resetData()
  }

  // Part of the agreed interface, not called yet

  hasFirstActivityRecord() {
    const [first] = this.getCurrentActivities(ActivityKind.hundredfoldReturn)
    return !!first && this.getActivityRecord(first.id) !== undefined
  }
  getActivityRank(type: number) {
    return this.activityRankMap.get(type) ?? []
  }
  getTargetProgress(type: number) {
    return this.targetProgressMap.get(type) ?? 0
  }
  isAllTargetsReached() {
    return gameData.templates.openDayTargetTemplateList.recordsInOrder.every(({ id }) => this.reachedTargetIds.has(id))
  }
}
