import { gameData } from '../../core/app'
import { int, text, ubyte, ushort } from '../../core/kinds'
import { record } from '../../core/record'
import { triggerList } from '../triggers/TriggerInfo'
import { COPYTYPE } from '../types/CopyType'
import { DAILYTYPE } from '../types/DailyType'

/** The order of activities in the must-do list, the highest rank first. */
export const DailyRank = {
  done: 1,
  canHelp: 2,
  /** No entry is left, but the player's VIP level allows him to buy more. */
  canBuy: 3,
  toDo: 4,
} as const

/** A daily activity. */
export class DailyTemplateInfo extends record({
  /** For scheduled activities, this is also the type in the schedule. */
  dailyId: ubyte,
  /** 1 = in the must-do list. */
  type: ubyte,
  name: text,
  /** How often it can be done per day. 0 and 999 = no limit. */
  count: int,
  level: ushort,
  livenessPerTime: ubyte,
  triggers: triggerList,
  /** The dungeon of this activity. 0 = none. */
  dup_id: int,
}) {
  /** How often it was done today. */
  doneCount = 0
  // Sort keys, set by the must-do list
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
  /** Returns the rank of a dungeon, depending on the remaining entries. */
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

  /** Returns 2 if it requires at least the player's own level, otherwise 1. */
  getSortLevelNum() {
    return this.level >= gameData.selfPlayerInfo.level ? 2 : 1
  }
}
