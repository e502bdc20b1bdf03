import type { MonsterTemplateInfo } from '../../src/data/tables/MonsterTemplateInfo'
import { practise } from '../juexue/juexue'
import { gainExp } from '../player/experience'
import { RoleAttribute, WHOLE } from '../player/growth'
import { potionGain } from '../player/medicines'
import { countForTasks } from '../task/tasks'
import type { SceneRole } from './SceneRole'
import { gainAnger } from './temper'

/** Anger that any kill brings; some monsters bring more. */
const LEAST_ANGER = 2

/** What every monster brings to whoever has killed it. */
export function payKill({ role, player }: SceneRole, { id, addAngerValue }: MonsterTemplateInfo, exp = 0) {
  gainAnger(role, Math.max(addAngerValue, LEAST_ANGER))
  if (!player) return
  const bonus = role.attributes[RoleAttribute.monsterExp] ?? 0
  gainExp(player, Math.floor(exp * (1 + bonus / WHOLE + potionGain(role))), true)
  practise(player)
  countForTasks(player, id)
}
