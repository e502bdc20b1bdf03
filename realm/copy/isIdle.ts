import { isEscorting } from '../escort/escort'
import { isPresent } from '../neighbours/neighbours'
import type { Role } from '../Role'
import { visitOf } from './Visit'

/** Whether somebody can be taken to a dungeon or a battle. */
export const isIdle = (role: Role) => isPresent(role) && !visitOf(role) && !isEscorting(role)
