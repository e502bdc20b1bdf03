import { CopyCountInfo } from '../../src/data/counters/CopyCountInfo'
import type { CopyTemplateInfo } from '../../src/data/tables/CopyTemplateInfo'
import { COPYTYPE } from '../../src/data/types/CopyType'
import { MONEYTYPE } from '../../src/data/types/MoneyType'
import {
  CopyBuyCountRequest,
  CopyClearWaitRequest,
  CopyEnterCountAnswer,
  CopyStatsAnswer,
  CopyStatsRequest,
} from '../../src/net/copy/copyMessages'
import { refuse } from '../chat/notices'
import { keepForToday, sendEveryDay } from '../daily/days'
import type { Player } from '../Player'
import { pay } from '../purse'
import type { Realm } from '../Realm'
import { keepForRoles, type Role } from '../Role'

const recordsOf = keepForRoles(() => new Map<number, CopyCountInfo>())
/** Resets the entries of the day. Bought entries that were not used are kept. */
const copyCountsOf = keepForToday((role) => {
  const counts = recordsOf(role)
  for (const count of counts.values()) {
    const { freeCount = 0 } = role.realm.templates.copyTemplateList.getItem(count.copyId) ?? {}
    const extra = count.currentVipBuyCount + count.userItemAddCount
    const userItemAddCount = Math.max(0, extra - Math.max(0, count.enterCount - freeCount))
    Object.assign(count, { enterCount: 0, currentVipBuyCount: 0, userItemAddCount })
  }
  return counts
})

/** Returns the role's counters for a dungeon. */
export function copyCountOf(role: Role, copyId: number) {
  const count = copyCountsOf(role).get(copyId) ?? new CopyCountInfo(copyId)
  copyCountsOf(role).set(copyId, count)
  return count
}
export function entriesLeft(role: Role, { id, freeCount }: CopyTemplateInfo) {
  const { currentVipBuyCount, userItemAddCount, enterCount } = copyCountOf(role, id)
  return freeCount + currentVipBuyCount + userItemAddCount - enterCount
}
/** Returns how many storeys of the tower the role has cleared. */
export function storeysOf(role: Role) {
  const { maxMissionId } = copyCountOf(role, COPYTYPE.COPY_LONG_WEN)
  return maxMissionId && maxMissionId - COPYTYPE.COPY_LONG_WEN_FIRST_MISSION_ID + 1
}
export function sendCopyCount(player: Player, copyId: number) {
  player.send(CopyEnterCountAnswer, copyCountOf(player.role, copyId))
}

/** Players can buy entries, as many as their VIP level allows, and skip the wait between two entries. */
export function copyCounts(realm: Realm) {
  const { copyTemplateList, vipTemplateList } = realm.templates
  const sendAll = (player: Player) => player.send(CopyStatsAnswer, { counts: [...copyCountsOf(player.role).values()] })

  sendEveryDay(realm, sendAll)
  realm.on(CopyStatsRequest, sendAll)

  realm.on(CopyBuyCountRequest, (player, { copyId }) => {
    const { role } = player
    const copy = copyTemplateList.getItem(copyId)
    if (!copy) return
    const count = copyCountOf(role, copyId)
    const allowed = vipTemplateList.getPrivilegeValue(role.vipLevel, copyId)
    if (count.currentVipBuyCount >= allowed) return refuse(player, '今日购买次数已用完')
    if (!pay(player, MONEYTYPE.bybFirst, copy.buyCountNeedYB)) return
    count.currentVipBuyCount++
    sendCopyCount(player, copyId)
  })
  realm.on(CopyClearWaitRequest, (player, { copyId }) => {
    const copy = copyTemplateList.getItem(copyId)
    if (!copy || !pay(player, MONEYTYPE.bybFirst, copy.cdRestMoney)) return
    copyCountOf(player.role, copyId).lastEnterTime = 0
    sendCopyCount(player, copyId)
  })
}
