import type { MonsterTemplateInfo } from '../../src/data/tables/MonsterTemplateInfo'
import { practise } from '../juexue/juexue'
import { gainInsight } from '../player/counts'
import { expFromMonster, gainExp } from '../player/experience'
import { countForTasks } from '../task/tasks'
import { areTeammates } from '../team/areTeammates'
import type { SceneRole } from './SceneRole'
import { gainAnger } from './temper'

/** Anger that any kill brings; some monsters bring more. */
const LEAST_ANGER = 2
/** For the practice of manuals, by each level of the monster. */
const INSIGHT = 0.1

/** What every monster brings to whoever has killed it. For tasks, the whole team on the map has done so. */
export function payKill(killer: SceneRole, { id, level, addAngerValue }: MonsterTemplateInfo, exp = 0) {
  const { role, player, scene } = killer
  gainAnger(role, Math.max(addAngerValue, LEAST_ANGER))
  for (const one of scene.roles) {
    if (one.player && (one === killer || areTeammates(one.role, role))) countForTasks(one.player, id)
  }
  if (!player) return
  gainExp(player, expFromMonster(role, exp), true)
  gainInsight(player, Math.ceil(level * INSIGHT))
  practise(player)
}
