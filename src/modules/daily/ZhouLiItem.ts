import { gameData } from '../../core/app'
import { NxNode } from '../../ui/display/NxNode'
import type { zhaoLiItem } from './ZhouLiView.layout'

const days = [1, 2, 3, 4, 5, 6, 7] as const

/** The activities at one time of the day, from Monday to Sunday. */
export class ZhouLiItem extends NxNode<typeof zhaoLiItem> {
  constructor(week: ReadonlyMap<number, ReadonlyMap<number, readonly string[]>>, time: number, index: number) {
    super('zhaoLiItem.ExportJson')
    this.getChildByName('bg').setVisible(index % 2 === 1)
    this.getChildByName('timeLabel').setString(gameData.serverTime.secondsToHourMinStr(time))
    for (const day of days) this.getChildByName(`Label${day}`).setString(week.get(day)?.get(time)?.[0] ?? '')
  }
}
