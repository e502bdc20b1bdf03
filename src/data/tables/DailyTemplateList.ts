import { gameData } from '../../core/app'
import { DAILYTYPE } from '../types/DailyType'
import { addToGroup } from './addToGroup'
import { DailyTemplateInfo } from './DailyTemplateInfo'
import { KeyedTemplateList } from './KeyedTemplateList'

const MUST_DO = 1

export class DailyTemplateList extends KeyedTemplateList<typeof DailyTemplateInfo> {
  private readonly byType = new Map<number, DailyTemplateInfo[]>()

  constructor() {
    super(DailyTemplateInfo, ({ dailyId }) => dailyId)
  }

  protected override add(daily: DailyTemplateInfo) {
    super.add(daily)
    addToGroup(this.byType, daily.type, daily)
  }

  getInfo(dailyId: number) {
    return this.records.get(dailyId)
  }
  getActivityList(type: number) {
    return this.byType.get(type)
  }

  /** Returns the must-do activities that the player's level has unlocked. */
  getOpenBiZuoList() {
    const level = gameData.selfPlayerInfo.level
    return (this.getActivityList(MUST_DO) ?? []).filter((daily) => daily.level <= level)
  }
  /** Returns the must-do list, unfinished activities first. */
  getBiZuoList() {
    const dailies = this.getActivityList(MUST_DO) ?? []
    for (const daily of dailies) {
      if (daily.dailyId === DAILYTYPE.clubTasks) [daily.doneCount, daily.count] = gameData.taskInfo.getClubTaskNums()
      daily.flag = daily.getSortNum()
      daily.openFlag = daily.getSortLevelNum()
    }
    return [...dailies].sort((a, b) => b.flag - a.flag || a.openFlag - b.openFlag || a.dailyId - b.dailyId)
  }
}
