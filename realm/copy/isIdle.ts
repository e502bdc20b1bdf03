import { isEscorting } from '../escort/escort'
import { isPresent } from '../neighbours/neighbours'
import type { Role } from '../Role'
import { sceneRoleOf } from '../scene/SceneRole'
import { visitOf } from './Visit'

/** Whether the role can be taken to a dungeon or battle. Dead roles cannot, because they would return alive. */
export const isIdle = (role: Role) =>
  isPresent(role) && !visitOf(role) && !isEscorting(role) && !sceneRoleOf(role).isDead
