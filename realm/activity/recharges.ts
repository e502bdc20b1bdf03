import { MoneyAnswer } from '../../src/net/player/playerMessages'
import { EarnedPacket, earnHongbao } from '../club/hongbaos'
import { dayOf, sendEveryDay } from '../daily/days'
import type { Player } from '../Player'
import { countsOf, sendCounts } from '../player/counts'
import type { Realm } from '../Realm'
import { keepForRoles, type Role } from '../Role'

/** Ingots a day from which the day counts as a recharge day. */
const RECHARGE_DAY_INGOTS = 60
/** Days for which totals are sent. */
const SENT_DAYS = 30

/** The total recharge before a day, by day. */
const totalsOf = keepForRoles(() => new Map<number, number>())
/** The ingots of a day and the time of its last recharge in seconds, by day. */
const rechargesOf = keepForRoles(() => new Map<number, { ingots: number; time: number }>())

export const rechargedToday = (role: Role) => rechargesOf(role).get(dayOf(role.realm))?.ingots ?? 0
/** Returns the recharges of earlier days, each only once. */
export function takeEarlierRecharges(role: Role) {
  const recharges = rechargesOf(role)
  const earlier = [...recharges].filter(([day]) => day < dayOf(role.realm))
  for (const [day] of earlier) recharges.delete(day)
  return earlier.map(([, recharge]) => recharge)
}

/** Call this before adding the ingots, because the message about the new balance includes the total. */
export function countRecharge(player: Player, ingots: number) {
  const { role } = player
  const before = rechargedToday(role)
  const isFirst = before < RECHARGE_DAY_INGOTS && before + ingots >= RECHARGE_DAY_INGOTS
  rechargesOf(role).set(dayOf(role.realm), { ingots: before + ingots, time: role.realm.seconds })
  role.money.totalRecharge += ingots
  if (!isFirst) return
  countsOf(role).lcDay++
  earnHongbao(role, EarnedPacket.recharge)
  sendCounts(player)
}

/** Keeps the recharges of each day for activities that reward them. */
export function recharges(realm: Realm) {
  sendEveryDay(realm, (player) => {
    const { money } = player.role
    if (!money.totalRecharge) return
    const today = dayOf(realm)
    const totals = totalsOf(player.role)
    if (!totals.has(today)) totals.set(today, money.totalRecharge - rechargedToday(player.role))
    money.rechargeByDay = [...totals]
      .map(([day, total]) => ({ day: today - day + 1, total }))
      .filter(({ day }) => day <= SENT_DAYS)
    player.send(MoneyAnswer, money)
  })
}
