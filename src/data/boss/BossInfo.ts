import { app, gameData } from '../../core/app'
import { EventDispatcher } from '../../core/EventDispatcher'
import { sayText } from '../../core/say'
import { findIn } from '../../core/utils/lists'
import type { BossDrop, BossKill, BossOwnersAnswer, BossStatusAnswer } from '../../net/boss/bossMessages'
import { ItemInfo } from '../items/ItemInfo'
import { COPYTYPE } from '../types/CopyType'
import { MOST_TIRE, voidRealmCost } from './bossRules'

export interface DropRecord extends BossDrop {
  itemInfo: ItemInfo
}
/** Who may take what a boss leaves behind. */
interface Owners {
  leaderName: string
  memberIds: readonly number[]
}

/** When the bosses come, who has killed them and what they have left behind. */
export class BossInfo extends EventDispatcher {
  /** Bosses of which the player wants to be reminded. */
  attentArr: readonly number[] = []
  readonly killRecordDic = new Map<number, readonly BossKill[]>()
  /** Seconds of the server's clock. */
  private readonly refreshDateDic = new Map<number, number>()
  dropRecordArr: readonly DropRecord[] = []
  /** World bosses killed today; −1 before the server has said it. */
  tireCount = -1
  private readonly ownerDic = new Map<number, Owners>()
  // The anger of the void realm now and before; −1 for none
  xwjdAngerValue = -1
  oldXwjdAngerValue = -1

  // From the server; bosses that are not named stay as they are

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
    if (this.isTireFull()) sayText('boss.text10')
  }

  // Bosses

  /** 0 for one of which nothing is known. */
  getBossRefreshDate(bossId: number) {
    return this.refreshDateDic.get(bossId) ?? 0
  }
  getBossIsAttented(bossId: number) {
    return this.attentArr.includes(bossId)
  }
  isTireFull() {
    return this.tireCount >= MOST_TIRE
  }
  /** Whether the player has had all his fights of the day with bosses of its kind. */
  isTiredOf(bossId: number) {
    return this.isTireFull() && gameData.templates.bossTemplateList.tireIDArr.includes(bossId)
  }
  /** The first of the owners, and the name of their leader. */
  getOwnerData(bossId: number) {
    const { leaderName = '', memberIds: [roleId] = [] } = this.ownerDic.get(bossId) ?? {}
    return roleId === undefined ? undefined : { roleId, leaderName }
  }
  getIsBossOwner(roleId: number) {
    return findIn(this.ownerDic.values(), ({ memberIds }) => memberIds.includes(roleId)) !== undefined
  }

  // Fights in the void realm

  /** How often the player has fought there today. */
  getXWJDChallengeCount() {
    return gameData.vipInfo.getCopyInfo(COPYTYPE.COPY_XWJD).enterCount
  }
  getXWJDChallengeLeftCount() {
    const { templates, selfPlayerInfo } = gameData
    const free = COPYTYPE.getCopyTemplate(COPYTYPE.COPY_XWJD)?.freeCount ?? 0
    const more = templates.vipTemplateList.getPrivilegeValue(selfPlayerInfo.vipLevel, COPYTYPE.COPY_XWJD)
    return Math.max(0, free + more - this.getXWJDChallengeCount())
  }
  /** What a fight costs, the next one by default: `value` tickets of the item `value2`. */
  getXWJDTicketCost(fight = this.getXWJDChallengeCount() + 1) {
    return gameData.templates.costTemplateList.getCostInfo(voidRealmCost(fight))
  }

  /** The own role has left the map of a boss. */
  clearSceneData() {
    this.xwjdAngerValue = -1
    this.ownerDic.clear()
  }
  /** Keeps the drops until the server is asked for them again. */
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
