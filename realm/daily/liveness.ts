import { sumOf } from '../../src/core/utils/lists'
import { livenessRewards } from '../../src/data/daily/livenessRewards'
import { DoCountsAnswer, LivenessAnswer, LivenessAwardRequest } from '../../src/net/daily/dailyMessages'
import { activityIn } from '../activity/hours'
import type { Player } from '../Player'
import { reward, toReward } from '../player/rewards'
import type { Realm } from '../Realm'
import type { Role } from '../Role'
import { keepForToday, tellEveryDay } from './days'

const todayOf = keepForToday(() => ({ doneCounts: new Map<number, number>(), claimedPoints: [] as number[] }))

/** To be called by whatever the player does. Further times count for nothing. */
export function countForToday(player: Player, dailyId: number, times = 1) {
  const { role } = player
  const { doneCounts } = todayOf(role)
  const { count = 0 } = role.realm.templates.dailyTemplateList.records.get(dailyId) ?? {}
  doneCounts.set(dailyId, Math.min(count, (doneCounts.get(dailyId) ?? 0) + times))
  tellLiveness(player)
}
/** The same for a dungeon, which has its own number in the table, or that of the activity that takes place there. */
export function countDungeonForToday(player: Player, copyId: number) {
  const dailies = player.role.realm.templates.dailyTemplateList.records.values()
  const dailyId = activityIn[copyId] ?? [...dailies].find(({ dup_id }) => dup_id === copyId)?.dailyId
  if (dailyId) countForToday(player, dailyId)
}

/** What is done every day brings points, and points bring awards. */
export function liveness(realm: Realm) {
  tellEveryDay(realm, tellLiveness)

  realm.on(LivenessAwardRequest, (player, { points }) => {
    const { role } = player
    const { claimedPoints } = todayOf(role)
    const award = livenessRewards(realm.templates, role.level).find(({ needPoints }) => needPoints === points)
    if (!award || points > livenessOf(role) || claimedPoints.includes(points)) return
    claimedPoints.push(points)
    reward(player, award.awards.map(toReward))
    tellLiveness(player)
  })
}

function livenessOf(role: Role) {
  const { doneCounts } = todayOf(role)
  const dailies = [...role.realm.templates.dailyTemplateList.records.values()]
  return sumOf(dailies, ({ dailyId, livenessPerTime }) => livenessPerTime * (doneCounts.get(dailyId) ?? 0))
}

/** Also of what was not done, since the client remembers yesterday. */
function tellLiveness(player: Player) {
  const { role } = player
  const { doneCounts, claimedPoints } = todayOf(role)
  const ids = role.realm.templates.dailyTemplateList.records.keys()
  player.send(DoCountsAnswer, { counts: new Map([...ids].map((id) => [id, doneCounts.get(id) ?? 0])) })
  player.send(LivenessAnswer, { claimedPoints, activity: livenessOf(role) })
}
