import { gameData } from '../../core/app'
import { TIMINGACTIVITYTPYE } from '../types/TimingActivityType'
import { ActivityTimeTemplateInfo } from './ActivityTimeTemplateInfo'
import { OrderedTemplateList } from './OrderedTemplateList'

const WEEK = [1, 2, 3, 4, 5, 6, 7]
const { HUSONG, HUSONG2 } = TIMINGACTIVITYTPYE

const isToday = ({ day }: ActivityTimeTemplateInfo) => day.includes(gameData.serverTime.getWeekDay())
const isEscort = ({ activityType }: ActivityTimeTemplateInfo) => activityType === HUSONG || activityType === HUSONG2

/** All scheduled activities, ordered by start time. */
export class ActivityTimeTemplateList extends OrderedTemplateList<typeof ActivityTimeTemplateInfo> {
  /** The activities that the daily window shows, in the order of the file. */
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
  /** Returns today's activities for the daily window. */
  getActivityList() {
    return this.recordsInOrder.filter((activity) => activity.showInDaily && isToday(activity))
  }
  /**
   * Returns all activities for the daily window, today's first. Of the two escorts it contains only the current or next
   * one.
   */
  getDaliyList() {
    const [first, second] = this.dailylist.filter(isEscort)
    const isFirstOver = !!first && gameData.serverTime.getSecondsOfDay() > first.endTime
    const dropped = second && (isFirstOver ? first : second)
    const shown = this.dailylist.filter((activity) => activity !== dropped)
    return [...shown.filter(isToday), ...shown.filter((activity) => !isToday(activity))]
  }
  /** Returns the names of activities by day of the week and start time. */
  getZhouLiList() {
    const starts = new Set(this.recordsInOrder.map(({ startTime }) => startTime).filter(Boolean))
    const namesAt = (day: number, start: number) =>
      this.recordsInOrder
        .filter((activity) => activity.startTime === start && activity.day.includes(day))
        .map(({ name }) => name)
    return new Map(WEEK.map((day) => [day, new Map([...starts].map((start) => [start, namesAt(day, start)]))]))
  }

  /** Returns a text such as "周一、三、日开启". */
  getTimeStr(activityType: number) {
    const days = this.getInfo(activityType)?.getDayNames()
    return `${days && days !== '每天' ? '周' : ''}${days ?? ''}开启`
  }
  checkActivityIntime(activity: ActivityTimeTemplateInfo) {
    const now = gameData.serverTime.getSecondsOfDay()
    return isToday(activity) && activity.startTime <= now && now <= activity.endTime
  }
}
