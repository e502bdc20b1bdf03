import type { MonsterTemplateInfo } from '../../src/data/tables/MonsterTemplateInfo'
import { trainMove } from '../juexue/juexue'
import { gainInsight } from '../player/counts'
import { expFromMonster, gainExp } from '../player/experience'
import { countForTasks } from '../task/tasks'
import { areTeammates } from '../team/areTeammates'
import type { SceneRole } from './SceneRole'
import { gainAnger } from './skillStates'

/** The least anger from a kill. Some monsters give more. */
const MIN_ANGER = 2
/** Insight for each level of the monster. Players spend it on manuals. */
const INSIGHT_PER_LEVEL = 0.1

/** Pays the killer of a monster. For tasks, it counts for all teammates on the map. */
export function payKill(killer: SceneRole, { id, level, addAngerValue }: MonsterTemplateInfo, exp = 0) {
  const { role, player, scene } = killer
  gainAnger(role, Math.max(addAngerValue, MIN_ANGER))
  for (const witness of scene.roles) {
    if (witness.player && (witness === killer || areTeammates(witness.role, role))) countForTasks(witness.player, id)
  }
  if (!player) return
  gainExp(player, expFromMonster(role, exp), true)
  gainInsight(player, Math.ceil(level * INSIGHT_PER_LEVEL))
  trainMove(player)
}
