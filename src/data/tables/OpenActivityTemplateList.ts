import { gameData } from '../../core/app'
import { OpenActivityTemplateInfo } from './OpenActivityTemplateInfo'
import { OrderedTemplateList } from './OrderedTemplateList'

// Types
const HOLIDAY = 5
const LEI_CHONG = 6

/** Kinds of activities that are no races. */
export const ActivityKind = { hundredfoldReturn: 1, rechargeSum: 2, dailyRecharge: 55, rechargeDays: 56 } as const
const FORTNIGHT_KINDS: readonly number[] = [ActivityKind.rechargeSum, 3]
const MOUNT_RACE = 50
const isWeekly = (kind: number) => kind >= 31 && kind <= 37

/** The value of a mount is its stage times this number plus its star. */
const STAGE = 10000

/** The state of a race's award. `missed` = not reached yet; this can change until the race ends. */
export const RaceAward = { none: 0, claimed: 1, missed: 2, ready: 3 } as const

export class OpenActivityTemplateList extends OrderedTemplateList<typeof OpenActivityTemplateInfo> {
  /** The activity behind the recharge icon. */
  readonly reChargeTempId = 2

  // The ranking races: level, mount, attendant, recharge, gems, battle power

  /** The kinds of the races. */
  readonly openChongBangShowTypeList: readonly number[] = [48, 50, 49, 51, 52, 53]
  /** The first day of each race. */
  readonly openActivityLimitDay: readonly number[] = [1, 3, 4, 5, 6, 7]
  /** The first day after each race. */
  readonly openActivityLimitEndDay: readonly number[] = [3, 4, 5, 6, 7, 8]
  /** The keys of the races' help texts in the description table. */
  readonly openActivityDesIdList: readonly string[] = [1, 3, 2, 4, 5, 6].map((number) => `chongbang0${number}`)

  /**
   * The activities that are running, as of the last `rebuildList`. If a kind is running but has nothing today, its list
   * is empty.
   */
  readonly runningByKind = new Map<number, OpenActivityTemplateInfo[]>()

  constructor() {
    super(OpenActivityTemplateInfo)
  }

  getId(id: number) {
    return this.recordsInOrder.findLast((activity) => activity.id === id)
  }
  getType(type: number) {
    return this.recordsInOrder.findLast((activity) => activity.type === type)
  }
  /** All holidays of the year, the earliest first. */
  get holidayList() {
    return this.recordsInOrder.filter(({ type }) => type === HOLIDAY).sort((a, b) => a.startTime - b.startTime)
  }
  /** Returns the current rewards for the sum of all recharges. */
  getLeiChongList() {
    return (this.runningByKind.get(ActivityKind.rechargeSum) ?? []).filter(({ type }) => type === LEI_CHONG)
  }

  /** Call this when the day changes. */
  rebuildList() {
    const cycleDay = gameData.serverTime.getOpenServerDay() % 14 || 14
    this.runningByKind.clear()
    for (const activity of this.recordsInOrder.filter(isRunning)) {
      const running = this.runningByKind.get(activity.kind) ?? []
      this.runningByKind.set(activity.kind, running)
      const isOtherDay =
        FORTNIGHT_KINDS.includes(activity.kind) && activity.cycleDay !== 0 && activity.cycleDay !== cycleDay
      if (!isOtherDay && !isWeekly(activity.kind)) running.push(activity)
    }
  }

  /**
   * Returns the state of a race's award, one of `RaceAward`. Also stores the id of the award that can be or was claimed
   * in `openActivityAwardIdList`.
   */
  checkOpenActivityAward(kind: number) {
    const { openActivityAwardIdList } = gameData.openActivityInfo
    openActivityAwardIdList[kind] = 0
    let result: number = RaceAward.missed
    for (const { id } of this.runningByKind.get(kind) ?? []) {
      result = this.checkItemResult(id)
      if (result === RaceAward.claimed || result === RaceAward.ready) {
        openActivityAwardIdList[kind] = id
        break
      }
    }
    return result
  }
  /** Returns the state of a single award, or `none` if it does not belong to a race. */
  checkItemResult(id: number) {
    const activity = this.getId(id)
    const race = activity ? this.openChongBangShowTypeList.indexOf(activity.kind) : -1
    if (!activity || race < 0) return RaceAward.none
    if (gameData.openActivityInfo.getActivityRecord(id)) return RaceAward.claimed
    const hasBegun = gameData.serverTime.getOpenServerDay() >= (this.openActivityLimitDay[race] ?? 0)
    return hasBegun && isWon(activity) ? RaceAward.ready : RaceAward.missed
  }
}

function isRunning({ startDay, endDay, startTime, endTime }: OpenActivityTemplateInfo) {
  const { serverTime } = gameData
  const now = serverTime.getServerTimeSec()
  const isDay = serverTime.getServerDayStartTime(startDay) <= now && now < serverTime.getServerDayStartTime(endDay)
  return isDay && startTime <= now && now < endTime
}

/** Whether the own rank and value are good enough for the award. Some awards require no rank. */
function isWon({ type, kind, conditions: [condition = []] }: OpenActivityTemplateInfo) {
  const standing = gameData.openActivityInfo.openActivityRankInfoList[type]
  const [need, best, worst = best] = condition
  if (!standing || need === undefined) return false
  const [rank, value] = standing
  const reached = kind === MOUNT_RACE && value >= STAGE ? Math.floor(value / STAGE) : value
  return reached >= need && (best === undefined || worst === undefined || (best <= rank && rank <= worst))
}
