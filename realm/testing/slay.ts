import { MS } from '../../src/core/utils/times'
import { visitOf } from '../copy/Visit'
import type { Role } from '../Role'
import type { Fighter } from '../scene/Fighter'
import { sceneRoleOf } from '../scene/SceneRole'
import { strike } from '../scene/strike'
import type { TestRealm } from './TestRealm'

/** Kills these fighters: by default, all monsters on the role's map. */
export function slay(role: Role, targets: Iterable<Fighter> = sceneRoleOf(role).scene.monsters) {
  for (const target of [...targets]) {
    while (!target.isDead) strike(sceneRoleOf(role), [target], { skillId: 0, skillLevel: 1, share: 1e6 })
  }
}

/** Seconds. */
const LONGEST_FIGHT = 30

/** Wins the role's dungeon by killing every monster within a second. */
export function winDungeon(host: TestRealm, role: Role) {
  const visit = visitOf(role)
  visit?.onArrival()
  for (let seconds = 0; visit && visit.finishedAt === undefined; seconds++) {
    if (seconds > LONGEST_FIGHT) throw new Error('The fight takes too long')
    host.pass(MS.second)
    slay(role)
  }
}
