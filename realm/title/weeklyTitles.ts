import { everyDay, weekDayOf } from '../daily/days'
import type { Realm } from '../Realm'
import type { Role } from '../Role'
import { mailHonour, RankedTitle, titleItem } from './rankedTitles'

const MONDAY = 1

/** Each week, the strongest player and the one with the highest recharge get titles. */
export function weeklyTitles(realm: Realm) {
  const best = (measure: (role: Role) => number) =>
    [...realm.roles.values()].filter((role) => measure(role) > 0).sort((a, b) => measure(b) - measure(a))[0]

  everyDay(realm, () => {
    if (weekDayOf(realm) !== MONDAY) return
    const strongest = best(({ fightValue }) => fightValue)
    if (strongest) mailHonour(strongest, '天下第一', '少侠战力冠绝全服，称号请收好。', [titleItem(RankedTitle.power)])
    const richest = best(({ money }) => money.totalRecharge)
    if (richest) mailHonour(richest, '富甲一方', '论出手阔绰，无人能及少侠。', [titleItem(RankedTitle.recharge)])
  })
}
