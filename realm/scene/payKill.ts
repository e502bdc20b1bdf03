import type { MonsterTemplateInfo } from '../../src/data/tables/MonsterTemplateInfo'
import { gainExp } from '../player/experience'
import { countForTasks } from '../task/tasks'
import type { SceneRole } from './SceneRole'
import { gainAnger } from './temper'

/** What every monster brings to whoever has killed it. */
export function payKill({ role, player }: SceneRole, { id, addAngerValue }: MonsterTemplateInfo, exp = 0) {
  gainAnger(role, addAngerValue)
  if (!player) return
  gainExp(player, exp, true)
  countForTasks(player, id)
}
