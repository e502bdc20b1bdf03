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

/** Replaces the time of the next online reward after the last one was claimed. */
export const ALL_CLAIMED = -1
/** Whether the offer exchanges one thing for another. */
const isExchange = (shopItemId: number) => shopItemId >= 60001 && shopItemId <= 60007

/** The server's counters for the own player: dungeon entries, purchases, time online and spins of the wheel. */
export class CountersInfo extends EventDispatcher {
  /** By dungeon. Entries are created on first use. Updates change them in place, so they can be kept until a reset. */
  readonly copyCounts: Record<number, CopyCountInfo> = {}
  /** Pending while the player skips the wait for a dungeon. */
  readonly waitRequest = new OneRequest()
  /** Pending while the player buys an entry. */
  readonly entryRequest = new OneRequest()
  /** Pending while a dungeon is swept. */
  readonly sweepRequest = new OneRequest()
  /** Missions by dungeon, as sent by the server. */
  private readonly copyMissionSets = new Map<number, ReadonlySet<number>>()
  /** Pending while the player buys something in any shop. */
  readonly buyRequest = new OneRequest()
  /** By offer. */
  readonly buyCounts: Record<number, BuyCountInfo> = {}
  /**
   * When the next online reward can be claimed, in seconds by the server's clock. `ALL_CLAIMED` after the last one, 0 =
   * none.
   */
  timedRewardTime = 0
  timedRewardItems: readonly { templateId: number; count: number }[] = []
  // The lucky wheel. The id of a box is the number of draws that opens it
  drawCount = 0
  /** 0 to 100. */
  luckValue = 0
  claimedBoxIds: ReadonlySet<number> = new Set()

  // Dungeons

  /** Creates the counters on first use. */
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
    // The same message answers both requests, and reports visits.
    if (lastEnterTime !== known.lastEnterTime) this.waitRequest.answered()
    if (currentVipBuyCount !== known.currentVipBuyCount) this.entryRequest.answered()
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
  /** Returns whether this is the first count of the offer. */
  setBuyCount(shopItemId: number, count: number) {
    const known = this.getBuyCount(shopItemId)
    const counter = known ?? new BuyCountInfo(shopItemId)
    this.buyCounts[shopItemId] = counter
    counter.init(count)
    return !known
  }
  /** Call this after offers were counted for the first time. */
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

  // Part of the agreed interface, not called yet

  getCopyMissionSet(copyId: number): ReadonlySet<number> {
    return this.copyMissionSets.get(copyId) ?? new Set()
  }
  setCopyMissionSet(copyId: number, missionIds: readonly number[]) {
    this.copyMissionSets.set(copyId, new Set(missionIds))
    this.announce(gameData.eventTypes.copy_countsUpdate, copyId)
  }
}
