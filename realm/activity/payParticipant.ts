import { keepForToday } from '../daily/days'
import { payWhenBack } from '../player/payWhenBack'
import { reward, toReward } from '../player/rewards'
import type { Role } from '../Role'

/** The types of activities for which the role has earned a reward today. */
const earnedOf = keepForToday(() => new Set<number>())

/**
 * Pays the reward that the schedule promises to participants, once a day. Call this as soon as it is earned: a player
 * who is offline receives it later, but it counts for today.
 */
export function payParticipant(role: Role, activityType: number) {
  const earned = earnedOf(role)
  if (earned.has(activityType)) return
  earned.add(activityType)
  const { awardItems = [] } = role.realm.templates.activityTimeTemplateList.getInfo(activityType) ?? {}
  const rewards = awardItems.map((row) => toReward(row.map(Number)))
  payWhenBack(role, (player) => reward(player, rewards))
}
