import { dailyRechargePair } from '../../src/data/activity/dailyRecharges'
import { FESTIVE_END, isDaily, WEEK } from '../../src/data/activity/OpenActivityInfo'
import { SevenDayLoginItemInfo } from '../../src/data/activity/SevenDayLoginItemInfo'
import type { OpenActivityTemplateInfo } from '../../src/data/tables/OpenActivityTemplateInfo'
import { ActivityKind } from '../../src/data/tables/OpenActivityTemplateList'
import { ITEMGETTYPE } from '../../src/data/types/ItemGetType'
import { MONEYTYPE } from '../../src/data/types/MoneyType'
import { ActivityAwardRequest, ActivityRecordsAnswer } from '../../src/net/activity/activityMessages'
import { ageOf, dayAt, dayOf, everyDay, sendEveryDay, serverDayOf } from '../daily/days'
import { sendMail } from '../mail/sendMail'
import type { Player } from '../Player'
import { countsOf } from '../player/counts'
import { reward, rewardFromDropBag, toReward } from '../player/rewards'
import { pay } from '../purse'
import type { Realm } from '../Realm'
import { keepForRoles, type Role } from '../Role'
import { races, wonBy } from './races'
import { rechargedToday, takeEarlierRecharges } from './recharges'

const { hundredfoldReturn, rechargeSum, dailyRecharge, rechargeDays } = ActivityKind

/** Days after which recurring activities start again. */
const FORTNIGHT = 14

const claimsOf = keepForRoles(() => new Map<number, SevenDayLoginItemInfo>())

/** Rewards for a new server's first days and for recharges. */
export function activityAwards(realm: Realm) {
  sendEveryDay(realm, (player) => {
    endEarlierDays(player.role)
    endFirstDays(player.role)
    player.send(ActivityRecordsAnswer, { records: [...claimsOf(player.role).values()] })
  })
  everyDay(realm, () => realm.roles.forEach(endEarlierDays))
  races(realm)
  realm.on(ActivityAwardRequest, (player, { id }) => {
    const activity = realm.templates.openActivityTemplateList.getId(id)
    if (activity) claim(player, activity)
  })
}

function claim(player: Player, activity: OpenActivityTemplateInfo) {
  const { role } = player
  const before = claimsOf(role).get(activity.id)?.count ?? 0
  const isOffered = isRunning(role.realm, activity) && !endedOf(role).has(activity)
  if (before >= activity.count || !isOffered || !isReached(role, activity)) return
  const [[price = 0] = []] = activity.conditions
  if (activity.kind === hundredfoldReturn && !pay(player, MONEYTYPE.yb, price)) return
  const records = sameAs(role.realm, activity).map(
    ({ id }) => new SevenDayLoginItemInfo({ id, time: role.realm.seconds, count: before + 1 }),
  )
  for (const record of records) claimsOf(role).set(record.id, record)
  const [[bagId = 0, ...more] = []] = activity.awards
  if (more.length) reward(player, activity.awards.map(toReward), ITEMGETTYPE.ACTIVITY)
  else rewardFromDropBag(player, bagId)
  player.send(ActivityRecordsAnswer, { records })
}

function isRunning(realm: Realm, activity: OpenActivityTemplateInfo, seconds = realm.seconds) {
  const { startDay, endDay, startTime, endTime, cycleDay } = activity
  const day = serverDayOf(realm, seconds)
  if (cycleDay && cycleDay !== (day % FORTNIGHT || FORTNIGHT)) return false
  return startDay <= day && day < endDay && startTime <= seconds && seconds < endTime
}
function isReached(role: Role, activity: OpenActivityTemplateInfo) {
  const { id, kind, conditions } = activity
  const [[need = 0] = []] = conditions
  // Holiday gifts have no conditions. They are claimed by signing in.
  if (!conditions.length) return false
  if (isRace(role.realm, kind)) return wonBy(role, kind)?.id === id
  if (kind === dailyRecharge) {
    return rechargeAwards(role).includes(activity) && rechargedToday(role) >= ingotsFor(activity)
  }
  if (kind === rechargeDays) return countsOf(role).lcDay >= need
  return kind === hundredfoldReturn || role.money.totalRecharge >= need
}

const isRace = ({ templates }: Realm, kind: number) =>
  templates.openActivityTemplateList.openChongBangShowTypeList.includes(kind)

/** Mails a reward that the role can no longer claim. */
function mailAward(role: Role, { awards }: OpenActivityTemplateInfo, title: string) {
  const items = role.realm.templates.dropBagTemplateList.getLstBySex(awards[0]?.[0] ?? 0, role.career)
  sendMail(role, { title, content: '活动的奖励还没领，给少侠送来了。', items })
}

// Rewards of the first days

/** The activities whose windows have closed for the role. */
const endedOf = keepForRoles(() => new Set<OpenActivityTemplateInfo>())

/** Mails rewards for races and total recharges that the role has not claimed before their windows closed. */
function endFirstDays(role: Role) {
  const { realm } = role
  const hasEnded = ({ kind, cycleDay }: OpenActivityTemplateInfo) =>
    isRace(realm, kind) ? serverDayOf(realm) >= FESTIVE_END : kind === rechargeSum && !cycleDay && ageOf(role) > WEEK
  for (const activity of realm.templates.openActivityTemplateList.recordsInOrder) {
    if (endedOf(role).has(activity) || !hasEnded(activity)) continue
    endedOf(role).add(activity)
    if (!claimsOf(role).has(activity.id) && isReached(role, activity)) mailAward(role, activity, activity.title)
  }
}

// Rewards for the recharges of a day

/** Returns the ingots that have to be recharged in a day. */
const ingotsFor = ({ conditions }: OpenActivityTemplateInfo) => conditions[0]?.[2] ?? 0

/** Returns the recharge rewards for the role's level. `seconds` is a time of the day that they are for. */
function rechargeAwards({ realm, level }: Role, seconds = realm.seconds) {
  const running = realm.templates.openActivityTemplateList.recordsInOrder.filter(
    (activity) => activity.kind === dailyRecharge && isRunning(realm, activity, seconds),
  )
  return dailyRechargePair(running, level, serverDayOf(realm, seconds))
}

/**
 * Returns the activity and its counterparts for other level ranges, so that a player who levels up cannot claim the
 * same recharge reward twice.
 */
function sameAs({ templates }: Realm, activity: OpenActivityTemplateInfo) {
  if (activity.kind !== dailyRecharge) return [activity]
  return templates.openActivityTemplateList.recordsInOrder.filter(
    (other) => other.kind === dailyRecharge && ingotsFor(other) === ingotsFor(activity),
  )
}

/** Mails recharge rewards that the role has not claimed in time, and deletes the claims of earlier days. */
function endEarlierDays(role: Role) {
  const { realm } = role
  const claims = claimsOf(role)
  for (const { ingots, time } of takeEarlierRecharges(role)) {
    for (const activity of rechargeAwards(role, time)) {
      const isClaimed = dayAt(claims.get(activity.id)?.time ?? 0) === dayAt(time)
      if (isClaimed || ingots < ingotsFor(activity)) continue
      mailAward(role, activity, '每日充值')
    }
  }
  for (const { id, time } of claims.values()) if (isDaily(id) && dayAt(time) !== dayOf(realm)) claims.delete(id)
}
