import { app, gameData } from '../../core/app'
import { EventDispatcher } from '../../core/EventDispatcher'
import { sayText } from '../../core/say'
import { findIn } from '../../core/utils/lists'
import type { BossDrop, BossKill, BossOwnersAnswer, BossStatusAnswer } from '../../net/boss/bossMessages'
import { ItemInfo } from '../items/ItemInfo'
import { COPYTYPE } from '../types/CopyType'
import { MAX_TIRE, voidRealmCost } from './bossRules'

export interface DropRecord extends BossDrop {
  itemInfo: ItemInfo
}
/** The players who may take a boss's loot. */
interface Owners {
  leaderName: string
  memberIds: readonly number[]
}

/** When bosses appear, who killed them, and what they dropped. */
export class BossInfo extends EventDispatcher {
  /** Bosses that the player follows and is reminded of. */
  attentArr: readonly number[] = []
  readonly killRecordDic = new Map<number, readonly BossKill[]>()
  /** In seconds, by the server's clock. */
  private readonly refreshDateDic = new Map<number, number>()
  dropRecordArr: readonly DropRecord[] = []
  /** World bosses that the player has killed today. −1 until the server sends it. */
  tireCount = -1
  private readonly ownerDic = new Map<number, Owners>()
  /** Anger of the void realm. −1 = none. */
  xwjdAngerValue = -1
  /** Anger of the void realm before the last change. −1 = none. */
  oldXwjdAngerValue = -1

  // From the server. Bosses that are not in a message keep their state

  initAttentArr(bossIds: readonly number[]) {
    this.attentArr = bossIds
    this.announce(gameData.eventTypes.worldBoss_attentState)
  }
  parseBossStatus({ bosses }: BossStatusAnswer) {
    for (const { bossId, refreshTime, kills } of bosses) {
      this.refreshDateDic.set(bossId, refreshTime)
      this.killRecordDic.set(bossId, kills)
    }
    this.announce(gameData.eventTypes.worldBoss_statusUpdate)
  }
  parseOwner({ bosses }: BossOwnersAnswer) {
    for (const { bossId, ...owners } of bosses) this.ownerDic.set(bossId, owners)
    this.announce(gameData.eventTypes.worldBoss_owner)
  }
  parseDropRecord(drops: readonly BossDrop[]) {
    this.dropRecordArr = drops.map((drop) => ({ ...drop, itemInfo: toItem(drop) }))
    this.announce(gameData.eventTypes.worldBoss_dropRecord)
  }
  parseAngerValue(value: number) {
    this.oldXwjdAngerValue = this.xwjdAngerValue
    this.xwjdAngerValue = value
    this.announce(gameData.eventTypes.bossXWJD_angerValue)
  }
  updateTire(count: number) {
    const isKill = this.tireCount !== -1 && count > this.tireCount
    this.tireCount = count
    this.announce(gameData.eventTypes.worldBoss_tire_value)
    if (!isKill) return
    sayText('boss.text1')
  }

  // Bosses

  /** Returns 0 for unknown bosses. */
  getBossRefreshDate(bossId: number) {
    return this.refreshDateDic.get(bossId) ?? 0
  }
  getBossIsAttented(bossId: number) {
    return this.attentArr.includes(bossId)
  }
  isTireFull() {
    return this.tireCount >= MAX_TIRE
  }
  /** Whether the player has used up today's fights against bosses of this kind. */
  isTiredOf(bossId: number) {
    return this.isTireFull() && gameData.templates.bossTemplateList.tireIDArr.includes(bossId)
  }
  /** Returns the first of the owners and the name of their leader. */
  getOwnerData(bossId: number) {
    const { leaderName = '', memberIds: [roleId] = [] } = this.ownerDic.get(bossId) ?? {}
    return roleId === undefined ? undefined : { roleId, leaderName }
  }
  getIsBossOwner(roleId: number) {
    return findIn(this.ownerDic.values(), ({ memberIds }) => memberIds.includes(roleId)) !== undefined
  }

  // Fights in the void realm

  /** Returns how often the player has fought there today. */
  getXWJDChallengeCount() {
    return gameData.vipInfo.getCopyInfo(COPYTYPE.COPY_XWJD).enterCount
  }
  /** Does not include fights that the player could still buy. */
  getXWJDChallengeLeftCount() {
    return Math.max(0, app.copyTester.getCopyResCount(COPYTYPE.COPY_XWJD))
  }
  /** Returns the price of a fight, by default of the next one: `value` tickets with the item id `value2`. */
  getXWJDTicketCost(fight = this.getXWJDChallengeCount() + 1) {
    return gameData.templates.costTemplateList.getCostInfo(voidRealmCost(fight))
  }

  /** Call this when the own role leaves the map of a boss. */
  clearSceneData() {
    this.xwjdAngerValue = -1
    this.ownerDic.clear()
  }
  /** Keeps the drops until they are requested again. */
  resetData() {
    this.clearSceneData()
    this.attentArr = []
    this.killRecordDic.clear()
    this.refreshDateDic.clear()
    this.tireCount = -1
  }
}

function toItem({ templateId, rollProperties }: BossDrop) {
  return app.dataParser.setItemRollProperty(ItemInfo.of(templateId), rollProperties)
}
