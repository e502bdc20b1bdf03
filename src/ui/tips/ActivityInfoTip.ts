import { app, gameData } from '../../core/app'
import type { ActivityTimeTemplateInfo } from '../../data/tables/ActivityTimeTemplateInfo'
import { NAMETYPE } from '../../data/types/NameType'
import { existingAwards, newAwardCell } from '../dialogs/newAwardCell'
import { onPress } from '../display/onPress'
import type { activityCommonInfoTip } from './ActivityInfoTip.layout'
import { BaseTip } from './BaseTip'

const cells = ['cell1', 'cell2', 'cell3', 'cell4'] as const

/** The times, the level and the awards of an activity. */
export class ActivityInfoTip extends BaseTip<typeof activityCommonInfoTip> {
  constructor(activity: ActivityTimeTemplateInfo) {
    super('activityCommonInfoTip.ExportJson')
    const { serverTime } = gameData
    const [kind = '', description = ''] = activity.descriptions
    const hours = [activity.startTime, activity.endTime].map((time) => serverTime.secondsToHourMinStr(time))
    this.getChildByName('titleLabel').setString(activity.name)
    this.getChildByName('timeLabel').setString(`${activity.getDayNames()}  ${hours.join('-')}`)
    this.getChildByName('activeTypeLabel').setString(kind)
    this.getChildByName('levelLabel').setString(NAMETYPE.formatLevel(activity.level))
    this.getChildByName('activeDescLabel').setString(description)
    for (const [i, name] of cells.entries()) {
      const [templateId = 0, count = 1] = (activity.awardItems[i] ?? []).map(Number)
      const [award] = templateId ? existingAwards([{ templateId, count }]) : []
      if (award) this.getChildByName(name).addChild(newAwardCell(award, { cellBackground: false }))
    }
    this.removeBgClick(this.getChildByName('bg'))
    onPress(this.getChildByName('closeBtn'), () => app.tipManager.hide())
  }
}
