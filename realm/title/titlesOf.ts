import { keepForRoles } from '../Role'

export const titlesOf = keepForRoles(() => ({
  wornId: 0,
  /** When each title ends, in seconds. 0 = never. */
  endTimes: new Map<number, number>(),
}))
