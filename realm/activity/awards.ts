import { dailyRechargePair } from '../../src/data/activity/dailyRecharges'
import { isDaily } from '../../src/data/activity/OpenActivityInfo'
import { SevenDayLoginItemInfo } from '../../src/data/activity/SevenDayLoginItemInfo'
import type { OpenActivityTemplateInfo } from '../../src/data/tables/OpenActivityTemplateInfo'
import { ActivityKind } from '../../src/data/tables/OpenActivityTemplateList'
import { ITEMGETTYPE } from '../../src/data/types/ItemGetType'
import { MONEYTYPE } from '../../src/data/types/MoneyType'
import { ActivityAwardRequest, ActivityRecordsAnswer } from '../../src/net/activity/activityMessages'
import { countServerDays, dayAt, dayOf, everyDay, tellEveryDay } from '../daily/days'
import { sendMail } from '../mail/sendMail'
import { countsOf } from '../player/counts'
import { reward, rewardFromDropBag, toReward } from '../player/rewards'
import { pay } from '../purse'
import type { Realm } from '../Realm'
import { keepForRoles, type Role } from '../Role'
import { races } from './races'
import { rechargedToday, takeEarlierRecharges } from './recharges'

const { hundredfoldReturn, dailyRecharge, rechargeDays } = ActivityKind

/** Days after which recurring activities start again. */
const FORTNIGHT = 14

const claimsOf = keepForRoles(() => new Map<number, SevenDayLoginItemInfo>())

/** Rewards for a new server's first days and for recharges. */
export function activityAwards(realm: Realm) {
  const { openActivityTemplateList, dropBagTemplateList } = realm.templates
  const { openChongBangShowTypeList } = openActivityTemplateList
  const serverDay = countServerDays(realm)

  tellEveryDay(realm, (player) => {
    endEarlierDays(player.role)
    player.send(ActivityRecordsAnswer, { records: [...claimsOf(player.role).values()] })
  })
  everyDay(realm, () => realm.roles.forEach(endEarlierDays))

  const { wonBy } = races(realm)

  const note = (role: Role, activity: OpenActivityTemplateInfo) => {
    const claims = claimsOf(role)
    const count = (claims.get(activity.id)?.count ?? 0) + 1
    const records = sameAs(activity).map(({ id }) => new SevenDayLoginItemInfo({ id, time: realm.seconds, count }))
    for (const record of records) claims.set(record.id, record)
    return records
  }
  /** Returns the recharge rewards for the role's level. `seconds` is a time of the day that they are for. */
  const rechargeAwards = ({ level }: Role, seconds = realm.seconds) => {
    const running = openActivityTemplateList.recordsInOrder.filter(
      (one) => one.kind === dailyRecharge && isRunning(one, seconds),
    )
    return dailyRechargePair(running, level, serverDay(seconds))
  }
  /** Mails recharge rewards that the role has not claimed in time, and deletes the claims of earlier days. */
  function endEarlierDays(role: Role) {
    const claims = claimsOf(role)
    for (const { ingots, time } of takeEarlierRecharges(role)) {
      for (const { id, conditions, awards } of rechargeAwards(role, time)) {
        const isClaimed = dayAt(claims.get(id)?.time ?? 0) === dayAt(time)
        if (isClaimed || ingots < (conditions[0]?.[2] ?? 0)) continue
        const items = dropBagTemplateList.getLstBySex(awards[0]?.[0] ?? 0, role.career)
        sendMail(role, { title: '每日充值', content: '充值的奖励还没领，给少侠送来了。', items })
      }
    }
    for (const { id, time } of claims.values()) if (isDaily(id) && dayAt(time) !== dayOf(realm)) claims.delete(id)
  }

  realm.on(ActivityAwardRequest, (player, { id }) => {
    const activity = openActivityTemplateList.getId(id)
    const before = claimsOf(player.role).get(id)?.count ?? 0
    if (!activity || before >= activity.count || !isRunning(activity) || !isReached(player.role, activity)) return
    const [[price = 0] = []] = activity.conditions
    if (activity.kind === hundredfoldReturn && !pay(player, MONEYTYPE.yb, price)) return
    const records = note(player.role, activity)
    const [[bagId = 0, ...more] = []] = activity.awards
    if (more.length) reward(player, activity.awards.map(toReward), ITEMGETTYPE.ACTIVITY)
    else rewardFromDropBag(player, bagId)
    player.send(ActivityRecordsAnswer, { records })
  })

  /**
   * Returns the activity and its counterparts for other level ranges, so that a player who levels up cannot claim the
   * same recharge reward twice.
   */
  function sameAs(activity: OpenActivityTemplateInfo) {
    if (activity.kind !== dailyRecharge) return [activity]
    const ingots = activity.conditions[0]?.[2]
    return openActivityTemplateList.recordsInOrder.filter(
      (o) => o.kind === dailyRecharge && o.conditions[0]?.[2] === ingots,
    )
  }

  function isRunning(activity: OpenActivityTemplateInfo, seconds = realm.seconds) {
    const { startDay, endDay, startTime, endTime, cycleDay } = activity
    const day = serverDay(seconds)
    if (cycleDay && cycleDay !== (day % FORTNIGHT || FORTNIGHT)) return false
    return startDay <= day && day < endDay && startTime <= seconds && seconds < endTime
  }
  function isReached(role: Role, activity: OpenActivityTemplateInfo) {
    const { id, kind, conditions } = activity
    const [[need = 0, , ingots = 0] = []] = conditions
    // Holiday gifts have no conditions. They are claimed by signing in.
    if (!conditions.length) return false
    if (openChongBangShowTypeList.includes(kind)) return wonBy(role, kind)?.id === id
    if (kind === dailyRecharge) return rechargeAwards(role).includes(activity) && rechargedToday(role) >= ingots
    if (kind === rechargeDays) return countsOf(role).lcDay >= need
    return kind === hundredfoldReturn || role.money.totalRecharge >= need
  }
}
