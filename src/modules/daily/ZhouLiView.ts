import { app, gameData } from '../../core/app'
import { RowList } from '../../ui/lists/RowList'
import { BasePanel } from '../../ui/panels/BasePanel'
import { ZhouLiItem } from './ZhouLiItem'
import type { zhaoLiView } from './ZhouLiView.layout'

const MONDAY = 1
/** From one day's column to the next, and where the first would follow. */
const [WIDTH, START] = [101, 182]

/** The calendar of the week's activities. */
export class ZhouLiView extends BasePanel<typeof zhaoLiView> {
  constructor() {
    super('zhaoLiView.ExportJson')
    // Each day has all times, also those at which it has nothing.
    const week = gameData.templates.activityTimeTemplateList.getZhouLiList()
    const times = [...(week.get(MONDAY)?.keys() ?? [])]
    const newItem = (time: number, index: number) => new ZhouLiItem(week, time, index)
    new RowList(this.getChildByName('itemLayer__1'), newItem).show(times)
    this.listen(app.eventBus, gameData.eventTypes.global_dayUpdate, this.markToday)
    this.markToday()
  }
  private markToday() {
    this.getChildByName('Image_28').setPositionX(START + WIDTH * gameData.serverTime.getWeekDay())
  }
}
