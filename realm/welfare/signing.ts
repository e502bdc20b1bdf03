import { MONEYTYPE } from '../../src/data/types/MoneyType'
import { FULL_WEEK, MISSED_DAY, WEEK } from '../../src/data/welfare/signRules'
import { DailySignAnswer, WeekSignAnswer, WeekSignRequest } from '../../src/net/welfare/welfareMessages'
import { keepForWeek, sendEveryDay, weekDayOf } from '../daily/days'
import type { Player } from '../Player'
import { rewardFromDropBag } from '../player/rewards'
import { pay } from '../purse'
import type { Realm } from '../Realm'
import { keepForRoles } from '../Role'

const signedOf = keepForWeek(() => [] as number[])
/** The number of days on which a role has signed in. */
export const signedDaysOf = keepForRoles(() => ({ total: 0 }))

/** Players get a gift for each day on which they sign in, and one for a full week. */
export function signing(realm: Realm) {
  const { sevenDayTemplateList, activityRankAwardTemplateList, costTemplateList, openActivityTemplateList } =
    realm.templates

  const sendSigned = (player: Player) => player.send(WeekSignAnswer, { days: signedOf(player.role) })
  sendEveryDay(realm, sendSigned)
  realm.on(WeekSignRequest, (player, { day, isPaid }) => {
    const signed = signedOf(player.role)
    const gift = signGift(player, day)
    if (gift === undefined || signed.includes(day) || !isDue(player, day, isPaid !== 0)) return
    signed.push(day)
    if (day !== FULL_WEEK) signedDaysOf(player.role).total++
    rewardFromDropBag(player, gift)
    sendSigned(player)
    if (day === weekDayOf(realm)) celebrate(player)
  })
  /** On a holiday, also gives its gift. The page then shows the next holiday. */
  function celebrate(player: Player) {
    const isNow = (holiday: { startTime: number; endTime: number }) =>
      holiday.startTime <= realm.seconds && realm.seconds < holiday.endTime
    const gift = openActivityTemplateList.holidayList.find(isNow)?.awards[0]?.[0]
    if (!gift) return
    rewardFromDropBag(player, gift)
    player.send(DailySignAnswer, {})
  }
  function isDue(player: Player, day: number, isPaid: boolean) {
    if (day === FULL_WEEK) return signedOf(player.role).length === WEEK
    if (!isPaid) return day === weekDayOf(realm)
    return day < weekDayOf(realm) && pay(player, MONEYTYPE.yb, costTemplateList.getValue(MISSED_DAY))
  }
  /** Returns the drop bag for the player's level. */
  function signGift({ role }: Player, day: number) {
    const type = sevenDayTemplateList.getList().get(day)?.awards[0]?.[0] ?? 0
    const gifts = activityRankAwardTemplateList.getEntriesByType(type) ?? []
    return (gifts.findLast(({ condition }) => condition <= role.level) ?? gifts[0])?.dropBagId
  }
}
