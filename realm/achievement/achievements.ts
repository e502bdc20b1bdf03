import { sumOf } from '../../src/core/utils/lists'
import { SKILL_QUEST } from '../../src/data/tables/AchieveTemplateInfo'
import {
  AchievementAwardRequest,
  AchievementCountsAnswer,
  AchievementCountsRequest,
  AchievementRankAnswer,
  AchievementReachedAnswer,
  AchievementsAnswer,
} from '../../src/net/achievement/achievementMessages'
import type { Player } from '../Player'
import { reward, toReward } from '../player/rewards'
import type { Realm } from '../Realm'
import { keepForRoles } from '../Role'
import { meritsOf } from '../rank/ranks'
import { sceneRoleOf } from '../scene/SceneRole'
import { conditionCounts, isReached } from './conditions'
import { skillQuest } from './skillQuest'

/** Milliseconds between two checks for new achievements. */
const CHECK_INTERVAL = 3000

const doneOf = keepForRoles(() => ({ claimedIds: [] as number[], claimableIds: [] as number[] }))

/** Checks regularly which achievements roles have reached, and hands out the rewards. */
export function achievements(realm: Realm) {
  const { achieveTemplateList } = realm.templates
  const quest = skillQuest(realm)

  const send = (player: Player) => {
    const { achievementPoints: points } = meritsOf(player.role)
    player.send(AchievementsAnswer, { points, ...doneOf(player.role) })
    const all = [...realm.roles.values()]
    const behind = all.filter((role) => meritsOf(role).achievementPoints < points)
    player.send(AchievementRankAnswer, { share: Math.floor((behind.length * 1000) / all.length) })
  }
  realm.onEnter(send)
  realm.on(AchievementCountsRequest, (player) => {
    player.send(AchievementCountsAnswer, { counts: conditionCounts(player.role) })
  })

  realm.everyPlayer(CHECK_INTERVAL, (player) => {
    // Wait until the player is on a map: on the way there, the client closes windows that have just opened.
    if (sceneRoleOf(player.role).isThere) check(player)
    quest.check(player)
  })
  function check(player: Player) {
    const { claimedIds, claimableIds } = doneOf(player.role)
    const known = new Set([...claimedIds, ...claimableIds])
    const reached = [...achieveTemplateList.byId.values()].filter(
      (achievement) =>
        achievement.bigtype < SKILL_QUEST && !known.has(achievement.id) && isReached(player.role, achievement),
    )
    if (!reached.length) return
    claimableIds.push(...reached.map(({ id }) => id))
    // Points count at once, only items have to be claimed.
    meritsOf(player.role).achievementPoints += sumOf(reached, ({ success_award }) => success_award)
    send(player)
    for (const { id } of reached) player.send(AchievementReachedAnswer, { id })
  }

  realm.on(AchievementAwardRequest, (player, { id }) => {
    const achievement = achieveTemplateList.getInfo(id)
    const done = doneOf(player.role)
    const at = done.claimableIds.indexOf(id)
    if (!achievement || (at < 0 && !quest.claim(player, achievement))) return
    if (at >= 0) {
      done.claimableIds.splice(at, 1)
      done.claimedIds.push(id)
      send(player)
    }
    reward(player, achievement.item_list.map(toReward))
  })
}
