import { app, gameData } from '../../core/app'
import { EventDispatcher } from '../../core/EventDispatcher'
import { OneRequest } from '../../core/OneRequest'
import type { ArenaAnswer, ArenaMatchAnswer } from '../../net/arena/arenaMessages'
import type { CostTemplateInfo } from '../tables/CostTemplateInfo'
import { WarRankInfo } from '../war/WarRankInfo'

const divisions = ['初心段', '达人段', '高手段', '大师段', '宗师段']
export const TOP_DIVISION = divisions.length
/** Free challenges a day. */
export const FREE_CHALLENGES = 10
/** Ids in the cost table. */
export const ArenaCost = { divisionLimits: [44, 45, 46, 47, 347], mostBought: 48, price: 49, clearWait: 50 } as const

/** The arena, in which players fight each other for a place in their division. */
export class ManArenaInfo extends EventDispatcher {
  /** The own division, 1 to 5. */
  myDuanWei = 1
  /** −1 = not ranked. */
  myRank = 0
  /** Challenges left today. */
  restJoinNum = 0
  /** Challenges bought today. */
  addYBNum = 0
  /** Pending while the player buys challenges. */
  readonly buyRequest = new OneRequest()
  /** Seconds until the next challenge, counted from `coolTimeStamp` on the server's clock. */
  coolTime = 0
  coolTimeStamp = 0
  /** The best players of the own division. `undefined` until the server has answered. */
  rankLst: readonly WarRankInfo[] | undefined
  private raiseRankLst: readonly (CostTemplateInfo | undefined)[] = []
  /** `value` is the number of challenges that can be bought a day. */
  costMaxYBBuy: CostTemplateInfo | undefined
  /** `value` is the price of a challenge, in ingots. */
  costYBBuy: CostTemplateInfo | undefined
  /** `value` is the price for a minute less of waiting, in ingots. */
  costClearCD: CostTemplateInfo | undefined

  /** Call this once the tables are loaded. */
  initData() {
    const { costTemplateList } = gameData.templates
    this.raiseRankLst = ArenaCost.divisionLimits.map((id) => costTemplateList.getCostInfo(id))
    this.costMaxYBBuy = costTemplateList.getCostInfo(ArenaCost.mostBought)
    this.costYBBuy = costTemplateList.getCostInfo(ArenaCost.price)
    this.costClearCD = costTemplateList.getCostInfo(ArenaCost.clearWait)
  }

  applyUpdate({ players, restJoinNum, addYBNum, myDuanWei, myRank, coolTime }: ArenaAnswer) {
    // The same message reports fights and new ranks.
    if (addYBNum !== this.addYBNum) this.buyRequest.answered()
    Object.assign(this, { restJoinNum, addYBNum, myDuanWei, myRank, coolTime })
    this.rankLst = players.map((player) => new WarRankInfo(player)).reverse()
    this.coolTimeStamp = gameData.serverTime.getServerTimeSec()
    this.announce(gameData.eventTypes.man_arena_info_update)
  }
  JoinReturn({ name, career, division }: ArenaMatchAnswer) {
    const { roleName, career: ownCareer } = gameData.selfPlayerInfo
    const own = new WarRankInfo({ name: roleName, career: ownCareer })
    const opponent = new WarRankInfo({ name, career, index: division })
    app.eventBus.announce(gameData.eventTypes.man_arena_match, [own, opponent])
  }

  getDuanWeiStr(division: number) {
    return divisions[division - 1] ?? '错误的段位标号'
  }
  /** Returns the lowest place that allows a fight for the next division. */
  getRaiseRankNum(division: number) {
    return this.raiseRankLst[division - 1]?.value ?? 0
  }
  /** Returns the place that a player needs to challenge one of the first five. */
  getTopFiveFightNeedLv(division: number) {
    return this.raiseRankLst[division - 1]?.value2 ?? 0
  }
}
