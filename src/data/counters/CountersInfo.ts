import { gameData } from '../../core/app'
import { EventDispatcher } from '../../core/EventDispatcher'
import { OneRequest } from '../../core/OneRequest'
import { say } from '../../core/say'
import type { CopyEnterCountAnswer } from '../../net/copy/copyMessages'
import { BuyCountInfo } from './BuyCountInfo'
import { CopyCountInfo } from './CopyCountInfo'

interface Purchase {
  shopItemId: number
  count: number
}
interface Draws {
  drawCount: number
  luckValue: number
  claimedBoxIds: readonly number[]
}

/** In place of the second from which the next reward for staying online can be claimed. */
export const ALL_CLAIMED = -1
/** Offers that exchange one thing for another. */
const isExchange = (shopItemId: number) => shopItemId >= 60001 && shopItemId <= 60007

/** What the server counts for the own player: dungeon entries, purchases, time in the game and turns of the wheel. */
export class CountersInfo extends EventDispatcher {
  /** By dungeon, as far as anybody has asked for it. Updates change the records, which stay in place until a reset. */
  readonly copyCounts: Record<number, CopyCountInfo> = {}
  /** To enter a dungeon without waiting. */
  readonly waitRequest = new OneRequest()
  /** By dungeon, the missions that the server has named. */
  private readonly copyMissionSets = new Map<number, ReadonlySet<number>>()
  /** To buy something in any of the shops. */
  readonly buyRequest = new OneRequest()
  /** By offer. */
  readonly buyCounts: Record<number, BuyCountInfo> = {}
  /** The server's second from which a reward for staying online can be claimed; `ALL_CLAIMED` after the last, 0 for none. */
  timedRewardTime = 0
  timedRewardItems: readonly { templateId: number; count: number }[] = []
  // The lucky wheel. Its boxes are named by the number of draws that opens them
  drawCount = 0
  /** 0 to 100. */
  luckValue = 0
  claimedBoxIds: ReadonlySet<number> = new Set()

  // Dungeons

  /** Made when it is first asked for. */
  getCopyInfo(copyId: number) {
    this.copyCounts[copyId] ??= new CopyCountInfo(copyId)
    return this.copyCounts[copyId]
  }
  updateCopyStats(counts: readonly CopyCountInfo[]) {
    for (const count of counts) Object.assign(this.getCopyInfo(count.copyId), count)
    this.announce(gameData.eventTypes.stat_copyStatsUpdate)
  }
  setCopyEnterCount(counts: CopyEnterCountAnswer) {
    const { copyId, enterCount, lastEnterTime, currentVipBuyCount, userItemAddCount } = counts
    const known = this.getCopyInfo(copyId)
    // Entries that were bought are told in the same way.
    if (lastEnterTime !== known.lastEnterTime) this.waitRequest.answered()
    Object.assign(known, { enterCount, lastEnterTime, currentVipBuyCount, userItemAddCount })
    this.announce(gameData.eventTypes.stat_copyEnterCountUpdate, copyId)
  }
  addCopyEnterCount(copyId: number, entries: number) {
    this.getCopyInfo(copyId).enterCount += entries
    this.announce(gameData.eventTypes.stat_copyEnterCountUpdate, copyId)
  }
  setCopyMaxStage(copyId: number, maxMissionId: number, maxMissionDay: number) {
    Object.assign(this.getCopyInfo(copyId), { maxMissionId, maxMissionDay })
    this.announce(gameData.eventTypes.stat_copyMaxStageUpdate, copyId)
  }

  // Purchases

  getBuyCount(shopItemId: number): BuyCountInfo | undefined {
    return this.buyCounts[shopItemId]
  }
  /** Answers whether it is the first count of this offer. */
  setBuyCount(shopItemId: number, count: number) {
    const known = this.getBuyCount(shopItemId)
    const counter = known ?? new BuyCountInfo(shopItemId)
    this.buyCounts[shopItemId] = counter
    counter.init(count)
    return !known
  }
  /** To be called when offers were counted for the first time. */
  shopItemInitListUpdate() {
    this.announce(gameData.eventTypes.stat_shopLimitListUpdate)
  }
  shopBuyResult({ shopItemId }: Purchase) {
    if (isExchange(shopItemId)) return say('兑换成功！')
    const offer = gameData.templates.shopTemplateList.getShopItem(shopItemId)
    if (offer) this.announce(gameData.eventTypes.stat_shopBuy_update, offer.templateId)
  }

  // Rewards

  updateTimedReward({ time, items }: { time: number; items: CountersInfo['timedRewardItems'] }) {
    this.timedRewardTime = time
    this.timedRewardItems = items
    this.announce(gameData.eventTypes.stat_timedRewardUpdate)
  }
  updateScoreInfo({ drawCount, luckValue, claimedBoxIds }: Draws) {
    Object.assign(this, { drawCount, luckValue, claimedBoxIds: new Set(claimedBoxIds) })
    this.announce(gameData.eventTypes.activity_xydbScoreUpdate)
  }

  // Agreed on, not used yet

  getCopyMissionSet(copyId: number): ReadonlySet<number> {
    return this.copyMissionSets.get(copyId) ?? new Set()
  }
  setCopyMissionSet(copyId: number, missionIds: readonly number[]) {
    this.copyMissionSets.set(copyId, new Set(missionIds))
    this.announce(gameData.eventTypes.copy_countsUpdate, copyId)
  }
}
