import { gameData } from '../../core/app'
import { int, text, ubyte, ushort } from '../../core/kinds'
import { record } from '../../core/record'
import { triggerList } from '../triggers/TriggerInfo'
import { COPYTYPE } from '../types/CopyType'
import { DAILYTYPE } from '../types/DailyType'

/** How activities rank in the must-do list. */
export const DailyRank = {
  done: 1,
  canHelp: 2,
  /** More entries come with the VIP level. */
  canBuy: 3,
  toDo: 4,
} as const

/** Something to do every day. */
export class DailyTemplateInfo extends record({
  /** For an activity with fixed hours, its type in the schedule. */
  dailyId: ubyte,
  /** 1 must be done. */
  type: ubyte,
  name: text,
  /** Times a day; 0 and 999 are no limit. */
  count: int,
  level: ushort,
  /** For each time. */
  livenessPerTime: ubyte,
  triggers: triggerList,
  /** The dungeon that it is about; 0 for none. */
  dup_id: int,
}) {
  /** How often it was done today. */
  doneCount = 0
  // Set by the must-do list, which is sorted by them
  flag = 0
  openFlag = 0

  setDoCount(count: number) {
    this.doneCount = count
  }

  getSortNum() {
    const { done, toDo } = DailyRank
    if (this.dup_id) return this.doneCount < this.count ? toDo : this.rankDungeon()
    if (this.dailyId === DAILYTYPE.arena) return gameData.manArenaInfo.restJoinNum === 0 ? done : toDo
    return this.doneCount < this.count || this.count === 0 ? toDo : done
  }
  /** By the entries that are left. */
  rankDungeon() {
    const { done, canHelp, canBuy, toDo } = DailyRank
    const copy = COPYTYPE.getCopyTemplate(this.dup_id)
    const { enterCount, userItemAddCount, currentVipBuyCount } = gameData.vipInfo.getCopyInfo(this.dup_id)
    const free = copy?.freeCount ?? 0
    const vipLevel = gameData.selfPlayerInfo.vipLevel
    const bonus = gameData.templates.vipTemplateList.getPrivilegeValue(vipLevel, this.dup_id)
    if (free + bonus + userItemAddCount <= enterCount) return (copy?.helpFightScore ?? 0) > 0 ? canHelp : done
    return currentVipBuyCount < bonus && free + currentVipBuyCount === enterCount ? canBuy : toDo
  }

  /** 2 from the player's own level on, else 1. */
  getSortLevelNum() {
    return this.level >= gameData.selfPlayerInfo.level ? 2 : 1
  }
}
