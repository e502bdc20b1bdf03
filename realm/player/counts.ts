import { SelfCountsAnswer } from '../../src/net/player/playerMessages'
import type { Player } from '../Player'
import { keepForRoles } from '../Role'

/** Counters that travel together though they belong to several features. */
export const countsOf = keepForRoles(() => ({
  yueliNum: 10_000,
  freeNum: 5,
  unlockedIds: [] as number[],
  lcDay: 0,
}))

export function tellCounts(player: Player) {
  player.send(SelfCountsAnswer, countsOf(player.role))
}
