import { gameData } from '../../core/app'
import { RACEAWARD } from '../tables/OpenActivityTemplateList'
import { LEVELTYPE } from '../types/LevelType'
import { POPUPTYPE } from '../types/PopUpType'
import type { MainPopTester } from './MainPopTester'

/** The last day of a new server on which awards of its races are counted. */
const LAST_DAY = 8
/** The tabs of the window, in the order of the races. */
const tabKinds = [
  POPUPTYPE.OPEN_CB_DENGJI,
  POPUPTYPE.OPEN_CB_LIANSAI,
  POPUPTYPE.OPEN_CB_ZUOQI,
  POPUPTYPE.OPEN_CB_CHONGZHI,
  POPUPTYPE.OPEN_CB_BAOSHI,
  POPUPTYPE.OPEN_CB_ZHANLI,
]

/** Awards of the ranking races of a new server. */
export class RankingRaceTester {
  constructor(private readonly hub: MainPopTester) {}

  addListeners() {
    const { openActivityInfo, eventTypes } = gameData
    openActivityInfo.addEventListener(eventTypes.playerInfo_openActivityInfoUpdate, this.checkOpenActivity, this)
    openActivityInfo.addEventListener(eventTypes.openInfo_recordsUpdate, this.checkOpenActivity, this)
  }

  checkOpenActivity() {
    const { selfPlayerInfo, serverTime } = gameData
    if (selfPlayerInfo.level < LEVELTYPE.openChongBangLevel) return
    const day = serverTime.getOpenServerDay()
    const total = day <= LAST_DAY ? this.checkTabs(day) : 0
    this.hub.setPopCount(POPUPTYPE.OPEN_CHONGBANG, total)
  }
  private checkTabs(day: number) {
    const { openChongBangShowTypeList, openActivityLimitEndDay } = gameData.templates.openActivityTemplateList
    const awards = gameData.openActivityInfo.checkOpenActivityAwardInfo()
    const counts = openChongBangShowTypeList.map((race, i): number =>
      awards[race] === RACEAWARD.ready && day >= (openActivityLimitEndDay[i] ?? 0) ? 1 : 0,
    )
    for (const [i, kind] of tabKinds.entries()) this.hub.setPopCount(kind, counts[i] ?? 0)
    return counts.reduce((sum, count) => sum + count, 0)
  }
}
