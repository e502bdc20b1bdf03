import { gameData } from '../../core/app'
import { TIMINGACTIVITYTPYE } from '../types/TimingActivityType'
import { ActivityTimeTemplateInfo } from './ActivityTimeTemplateInfo'
import { OrderedTemplateList } from './OrderedTemplateList'

const WEEK = [1, 2, 3, 4, 5, 6, 7]
const { HUSONG, HUSONG2 } = TIMINGACTIVITYTPYE

const isToday = ({ day }: ActivityTimeTemplateInfo) => day.includes(gameData.serverTime.getWeekDay())
const isEscort = ({ activityType }: ActivityTimeTemplateInfo) => activityType === HUSONG || activityType === HUSONG2

/** Ordered by the time of the day at which they begin. */
export class ActivityTimeTemplateList extends OrderedTemplateList<typeof ActivityTimeTemplateInfo> {
  /** What the daily window shows, in the order of the file. */
  readonly dailylist: ActivityTimeTemplateInfo[] = []
  private readonly byType = new Map<number, ActivityTimeTemplateInfo>()

  constructor() {
    super(ActivityTimeTemplateInfo)
  }

  protected override add(activity: ActivityTimeTemplateInfo) {
    super.add(activity)
    this.byType.set(activity.activityType, activity)
    if (activity.showInDaily) this.dailylist.push(activity)
  }
  override complete() {
    this.recordsInOrder.sort((a, b) => a.startTime - b.startTime)
    super.complete()
  }

  getInfo(activityType: number) {
    return this.byType.get(activityType)
  }
  /** Those of today that the daily window shows. */
  getActivityList() {
    return this.recordsInOrder.filter((activity) => activity.showInDaily && isToday(activity))
  }
  /** Those of today first. Of the two escorts, the one that is on or comes next. */
  getDaliyList() {
    const [first, second] = this.dailylist.filter(isEscort)
    const isFirstOver = !!first && gameData.serverTime.getSecondsOfDay() > first.endTime
    const dropped = second && (isFirstOver ? first : second)
    const shown = this.dailylist.filter((activity) => activity !== dropped)
    return [...shown.filter(isToday), ...shown.filter((activity) => !isToday(activity))]
  }
  /** Names by day of the week and time of the day. */
  getZhouLiList() {
    const starts = new Set(this.recordsInOrder.map(({ startTime }) => startTime).filter(Boolean))
    const namesAt = (day: number, start: number) =>
      this.recordsInOrder
        .filter((activity) => activity.startTime === start && activity.day.includes(day))
        .map(({ name }) => name)
    return new Map(WEEK.map((day) => [day, new Map([...starts].map((start) => [start, namesAt(day, start)]))]))
  }

  /** 周一、三、日开启 */
  getTimeStr(activityType: number) {
    const days = this.getInfo(activityType)?.getDayNames()
    return `${days && days !== '每天' ? '周' : ''}${days ?? ''}开启`
  }
  checkActivityIntime(activity: ActivityTimeTemplateInfo) {
    const now = gameData.serverTime.getSecondsOfDay()
    return isToday(activity) && activity.startTime <= now && now <= activity.endTime
  }
}
