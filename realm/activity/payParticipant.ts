import { keepForToday } from '../daily/days'
import type { Player } from '../Player'
import { reward, toReward } from '../player/rewards'

/** Types of the activities for which a role has been paid. */
const paidOf = keepForToday(() => new Set<number>())

/** What the schedule promises to whoever takes part, once a day. */
export function payParticipant(player: Player, activityType: number) {
  const { role } = player
  const paid = paidOf(role)
  if (paid.has(activityType)) return
  paid.add(activityType)
  const { awardItems = [] } = role.realm.templates.activityTimeTemplateList.getInfo(activityType) ?? {}
  reward(
    player,
    awardItems.map((row) => toReward(row.map(Number))),
  )
}
