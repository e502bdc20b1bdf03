import { MoneyAnswer } from '../../src/net/player/playerMessages'
import { EarnedPacket, earnHongbao } from '../club/hongbaos'
import { dayOf, keepForToday, tellEveryDay } from '../daily/days'
import type { Player } from '../Player'
import { countsOf, tellCounts } from '../player/counts'
import type { Realm } from '../Realm'
import { keepForRoles, type Role } from '../Role'

/** Ingots a day from which the day counts as a recharge day. */
const ENOUGH = 60
/** Days for which totals are sent. */
const REMEMBERED = 30

/** The total recharge before a day, by day. */
const totalsOf = keepForRoles(() => new Map<number, number>())
const todayOf = keepForToday(() => ({ ingots: 0 }))

export const rechargedToday = (role: Role) => todayOf(role).ingots

/** Call this before adding the ingots, because the message about the new balance includes the total. */
export function countRecharge(player: Player, ingots: number) {
  const { role } = player
  const today = todayOf(role)
  const isFirst = today.ingots < ENOUGH && today.ingots + ingots >= ENOUGH
  today.ingots += ingots
  role.money.totalRecharge += ingots
  if (!isFirst) return
  countsOf(role).lcDay++
  earnHongbao(role, EarnedPacket.recharge)
  tellCounts(player)
}

/** Keeps the recharges of each day for activities that reward them. */
export function recharges(realm: Realm) {
  tellEveryDay(realm, (player) => {
    const { money } = player.role
    if (!money.totalRecharge) return
    const today = dayOf(realm)
    const totals = totalsOf(player.role)
    if (!totals.has(today)) totals.set(today, money.totalRecharge - rechargedToday(player.role))
    money.rechargeByDay = [...totals]
      .map(([day, total]) => ({ day: today - day + 1, total }))
      .filter(({ day }) => day <= REMEMBERED)
    player.send(MoneyAnswer, money)
  })
}
