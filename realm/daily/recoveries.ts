import { DailyActivityInfo } from '../../src/data/daily/DailyActivityInfo'
import { COPYTYPE } from '../../src/data/types/CopyType'
import { DAILYTYPE } from '../../src/data/types/DailyType'
import { MONEYTYPE } from '../../src/data/types/MoneyType'
import { RecoverAnswer, RecoverOffersAnswer, RecoverRequest } from '../../src/net/daily/dailyMessages'
import { refuse } from '../chat/notices'
import type { Player } from '../Player'
import { onRise } from '../player/onRise'
import { reward } from '../player/rewards'
import { pay } from '../purse'
import type { Realm } from '../Realm'
import type { Role } from '../Role'
import { dayAt, dayOf, keepForToday, sendEveryDay } from './days'
import { lostTimeOf } from './lostTime'
import { missedGains } from './missedGains'

/** Times a day that each activity was missed. */
const MISSED_TIMES = 2
/** Places for items in the window. */
const ITEM_PLACES = 4

const { bindYb, tongBi, bybFirst } = MONEYTYPE
/** The recovered share of what was missed, by currency. */
const shares: Partial<Record<number, number>> = { [bindYb]: 0.9, [tongBi]: 0.5 }
const { copyExpBriskId, copyExpExTraBriskId, fightBriskId, fightExTraBriskId } = new DailyActivityInfo()
/** The additional times of two offers, which cost bound ingots, with the offer that they belong to. */
const extras = new Map([
  [copyExpExTraBriskId, copyExpBriskId],
  [fightExTraBriskId, fightBriskId],
])

/** How often each offer was taken today. */
const takenOf = keepForToday(() => new Map<number, number>())
/**
 * Returns how often the role can still take an offer today. In practice, every role has missed all activities except on
 * its first day.
 */
function timesLeft(role: Role, id: number) {
  const { realm, createTime, vipLevel } = role
  if (id === DAILYTYPE.offline) return Number(lostTimeOf(role).minutes > 0)
  if (dayAt(createTime) === dayOf(realm)) return 0
  // As many as the entries that the player could have bought.
  const extra = realm.templates.vipTemplateList.getPrivilegeValue(vipLevel, COPYTYPE.COPY_EXP)
  return (extras.has(id) ? extra : MISSED_TIMES) - (takenOf(role).get(id) ?? 0)
}
const offersLeft = (role: Role) =>
  [...role.realm.templates.resCoverTemplateList.getList().map(({ id }) => id), ...extras.keys()].map((id) => ({
    id,
    count: Math.max(0, timesLeft(role, id)),
  }))

/** Returns `undefined` if the offer is not sold for this currency. */
function priceOf({ templates }: Realm, id: number, moneyType: number) {
  const template = templates.resCoverTemplateList.getTabListInfo(extras.get(id) ?? id)
  if (moneyType === bindYb) return template?.boundIngotPrice
  return moneyType === tongBi && !extras.has(id) ? template?.copperPrice : undefined
}
/** Returns what the player gets back each time. Nobody can buy copper with copper. */
function itemsOf(role: Role, id: number, moneyType: number) {
  const { copperItemId } = role.realm.templates.itemTemplateList
  return missedGains(role, extras.get(id) ?? id)
    .filter(({ templateId }) => moneyType !== tongBi || templateId !== copperItemId)
    .map(({ templateId, count }) => ({ templateId, count: Math.ceil(count * (shares[moneyType] ?? 0)) }))
    .slice(0, ITEM_PLACES)
}

/** Call this when the offers have changed. */
export function sendRecoveries(player: Player) {
  const { role } = player
  const offers = offersLeft(role).map(({ id, count }) => ({
    id,
    count,
    prices: [bindYb, tongBi].map((moneyType) => ({
      moneyType,
      price: priceOf(role.realm, id, moneyType) ?? 0,
      items: itemsOf(role, id, moneyType),
    })),
  }))
  const isWorthwhile = ({ prices }: (typeof offers)[number]) => prices.some(({ items }) => items.length)
  player.send(RecoverOffersAnswer, { offers: offers.filter(isWorthwhile) })
}
/** The offers depend on the player's level. Each time they arrive, the daily window scrolls to the start of its list. */
onRise((player) => {
  if (offersLeft(player.role).some(({ count }) => count)) sendRecoveries(player)
})

/** Players can buy a part of the rewards for activities that they missed. */
export function recoveries(realm: Realm) {
  sendEveryDay(realm, sendRecoveries)
  realm.on(RecoverRequest, (player, { purchases }) => {
    recover(player, purchases)
    player.send(RecoverAnswer, { counts: offersLeft(player.role) })
  })
}

/** Buys all of these or nothing, because the window shows one sum in one currency. */
function recover(player: Player, purchases: RecoverRequest['purchases']) {
  const { role } = player
  const moneyType = purchases[0]?.moneyType ?? bindYb
  const counts = new Map<number, number>()
  let sum = 0
  for (const { id, count, ...purchase } of purchases) {
    const price = priceOf(role.realm, id, moneyType)
    if (price === undefined || count < 1 || purchase.moneyType !== moneyType) return
    counts.set(id, (counts.get(id) ?? 0) + count)
    sum += price * count
  }
  if ([...counts].some(([id, count]) => count > timesLeft(role, id))) return refuse(player, '找回次数不足')
  // The window has already asked whether ingots may replace missing bound ingots.
  if (!sum || !pay(player, moneyType === bindYb ? bybFirst : moneyType, sum)) return
  const items = [...counts].flatMap(([id, times]) =>
    itemsOf(role, id, moneyType).map(({ templateId, count }) => ({ templateId, count: count * times })),
  )
  const taken = takenOf(role)
  for (const [id, count] of counts) taken.set(id, (taken.get(id) ?? 0) + count)
  if (counts.has(DAILYTYPE.offline)) lostTimeOf(role).minutes = 0
  reward(player, items)
}
