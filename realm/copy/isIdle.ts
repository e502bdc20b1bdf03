import { isEscorting } from '../escort/escort'
import { isPresent } from '../neighbours/neighbours'
import type { Role } from '../Role'
import { sceneRoleOf } from '../scene/SceneRole'
import { visitOf } from './Visit'

/** Whether somebody can be taken to a dungeon or a battle. The dead would come back from there alive. */
export const isIdle = (role: Role) =>
  isPresent(role) && !visitOf(role) && !isEscorting(role) && !sceneRoleOf(role).isDead
