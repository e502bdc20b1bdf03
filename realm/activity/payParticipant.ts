import { keepForToday } from '../daily/days'
import type { Player } from '../Player'
import { reward, toReward } from '../player/rewards'

/** The types of activities for which the role was already paid today. */
const paidOf = keepForToday(() => new Set<number>())

/** Pays the reward that the schedule promises to participants, once a day. */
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
