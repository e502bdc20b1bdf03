import { gameData } from '../../core/app'
import { OrderedTemplateList } from './OrderedTemplateList'
import { WeeklyEventTemplateInfo } from './WeeklyEventTemplateInfo'

export class WeeklyEventTemplateList extends OrderedTemplateList<typeof WeeklyEventTemplateInfo> {
  constructor() {
    super(WeeklyEventTemplateInfo)
  }

  // Part of the agreed interface, not called yet

  getCurrentEvent() {
    const day = gameData.serverTime.getOpenServerDay()
    const weekDay = gameData.serverTime.getWeekDay()
    return this.recordsInOrder.find((event) => event.startDay <= day && day < event.endDay && event.weekDay === weekDay)
  }
}
