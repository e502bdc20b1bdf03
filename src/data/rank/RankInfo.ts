import { gameData } from '../../core/app'
import { EventDispatcher } from '../../core/EventDispatcher'
import type { CopyRankAnswer, RankListAnswer } from '../../net/rank/rankMessages'
import type { RankBriefRecord } from './RankBriefRecord'
import type { RankItemInfo } from './RankItemInfo'
import { RankType } from './RankType'

/** A ranking in the window. */
export interface RankTabInfo {
  type: number
  tabName: string
  /** Titles of the five columns. */
  tabTitles: readonly string[]
}

const { zhanli, dengji, zhuoqi, shicong, shenbing, pifeng, wanxiangta, tuoji, chengjiu } = RankType
const tab = (type: number, tabName: string, value = tabName, group = '帮派名称'): RankTabInfo => ({
  type,
  tabName,
  tabTitles: ['排行', '角色名称', '职业', group, value],
})

/** The rankings of players that the window has requested so far. */
export class RankInfo extends EventDispatcher {
  readonly tabInfos = [
    tab(zhanli, '战力'),
    tab(dengji, '等级'),
    tab(zhuoqi, '坐骑', '坐骑品阶', '坐骑'),
    tab(shicong, '侍从', '侍从等级'),
    tab(shenbing, '神兵', '神兵阶数'),
    tab(pifeng, '披风', '披风阶数'),
    tab(wanxiangta, '万象塔', '通关章回'),
    tab(tuoji, '脱机效率'),
    tab(chengjiu, '成就点数'),
  ] as const
  /** By type of ranking, then by rank. */
  readonly rankItemMap = new Map<number, ReadonlyMap<number, RankItemInfo>>()
  /** The own ranks by type. 0 = too low to be listed. */
  readonly selfRankMap = new Map<number, number>()
  /** The best players by dungeon. */
  readonly copyRankMap = new Map<number, readonly RankBriefRecord[]>()
  /** The own ranks by dungeon. */
  readonly copySelfRankMap = new Map<number, number>()

  updateRankList({ type, ownRank, rows }: RankListAnswer) {
    for (const row of rows) row.type = type
    this.rankItemMap.set(type, new Map(rows.map((row) => [row.rank, row])))
    this.selfRankMap.set(type, ownRank)
    this.announce(gameData.eventTypes.common_rankListUpdate, type)
  }
  parseRankList({ copyId, ownRank, rows }: CopyRankAnswer) {
    for (const [i, row] of rows.entries()) row.rank = i + 1
    this.copyRankMap.set(copyId, rows)
    this.copySelfRankMap.set(copyId, ownRank)
    this.announce(gameData.eventTypes.common_rankListParsed, copyId)
  }

  /** Clears all rankings, so that open windows request them again. */
  onRankRefreshNotice() {
    this.resetData()
    this.announce(gameData.eventTypes.common_rankInfoClear)
  }
  resetData() {
    this.resetTo(new RankInfo())
  }
}
