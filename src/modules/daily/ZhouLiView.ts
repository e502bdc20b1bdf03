import { app, gameData } from '../../core/app'
import { RowList } from '../../ui/lists/RowList'
import { BasePanel } from '../../ui/panels/BasePanel'
import { ZhouLiItem } from './ZhouLiItem'
import type { zhaoLiView } from './ZhouLiView.layout'

const MONDAY = 1
const titles = ['dayTitle1', 'dayTitle2', 'dayTitle3', 'dayTitle4', 'dayTitle5', 'dayTitle6', 'dayTitle7'] as const

/** The calendar of weekly activities. */
export class ZhouLiView extends BasePanel<typeof zhaoLiView> {
  constructor() {
    super('zhaoLiView.ExportJson')
    // Every day lists all times, including those without an activity.
    const week = gameData.templates.activityTimeTemplateList.getZhouLiList()
    const times = [...(week.get(MONDAY)?.keys() ?? [])]
    const newItem = (time: number, index: number) => new ZhouLiItem(week, time, index)
    new RowList(this.getChildByName('itemLayer__1'), newItem).show(times)
    this.listen(app.eventBus, gameData.eventTypes.global_dayUpdate, this.markToday)
    this.markToday()
  }
  private markToday() {
    const today = titles[gameData.serverTime.getWeekDay() - 1]
    if (today) this.getChildByName('Image_28').setPositionX(this.getChildByName(today).x)
  }
}
