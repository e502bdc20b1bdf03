import { sumOf } from '../../src/core/utils/lists'
import { livenessRewards } from '../../src/data/daily/livenessRewards'
import { DoCountsAnswer, LivenessAnswer, LivenessAwardRequest } from '../../src/net/daily/dailyMessages'
import { activityIn } from '../activity/hours'
import type { Player } from '../Player'
import { reward, toReward } from '../player/rewards'
import type { Realm } from '../Realm'
import type { Role } from '../Role'
import { keepForToday, sendEveryDay } from './days'

const todayOf = keepForToday(() => ({ doneCounts: new Map<number, number>(), claimedPoints: [] as number[] }))

/** Counts a daily task for the player. Times beyond the daily limit count for nothing. */
export function countForToday(player: Player, dailyId: number, times = 1) {
  const { role } = player
  const { doneCounts } = todayOf(role)
  const { count = 0 } = role.realm.templates.dailyTemplateList.records.get(dailyId) ?? {}
  doneCounts.set(dailyId, Math.min(count, (doneCounts.get(dailyId) ?? 0) + times))
  sendLiveness(player)
}
/** Like `countForToday`, for a dungeon: finds its daily task, or that of the activity that takes place there. */
export function countDungeonForToday(player: Player, copyId: number) {
  const dailies = player.role.realm.templates.dailyTemplateList.records.values()
  const dailyId = activityIn[copyId] ?? [...dailies].find(({ dup_id }) => dup_id === copyId)?.dailyId
  if (dailyId) countForToday(player, dailyId)
}

/** Daily tasks give points, and points give rewards. */
export function liveness(realm: Realm) {
  sendEveryDay(realm, sendLiveness)

  realm.on(LivenessAwardRequest, (player, { points }) => {
    const { role } = player
    const { claimedPoints } = todayOf(role)
    const award = livenessRewards(realm.templates, role.level).find(({ needPoints }) => needPoints === points)
    if (!award || points > livenessOf(role) || claimedPoints.includes(points)) return
    claimedPoints.push(points)
    reward(player, award.awards.map(toReward))
    sendLiveness(player)
  })
}

function livenessOf(role: Role) {
  const { doneCounts } = todayOf(role)
  const dailies = [...role.realm.templates.dailyTemplateList.records.values()]
  return sumOf(dailies, ({ dailyId, livenessPerTime }) => livenessPerTime * (doneCounts.get(dailyId) ?? 0))
}

/** Send tasks with a count of 0 too, because the client still has yesterday's counts. */
function sendLiveness(player: Player) {
  const { role } = player
  const { doneCounts, claimedPoints } = todayOf(role)
  const ids = role.realm.templates.dailyTemplateList.records.keys()
  player.send(DoCountsAnswer, { counts: new Map([...ids].map((id) => [id, doneCounts.get(id) ?? 0])) })
  player.send(LivenessAnswer, { claimedPoints, activity: livenessOf(role) })
}
