import { keepForRoles, type Role } from '../Role'
import { offlineRateOf } from '../rank/ranks'

/** Minutes of offline training that a role has lost because somebody killed it. The player can recover them once. */
export const lostTimeOf = keepForRoles(() => ({ minutes: 0 }))

/** Returns the experience from offline training. */
export const offlineExp = (role: Role, minutes: number) => offlineRateOf(role) * minutes
