import { SelfCountsAnswer } from '../../src/net/player/playerMessages'
import { keepForToday } from '../daily/days'
import type { Player } from '../Player'
import { keepForRoles } from '../Role'
import { onGain } from './rewards'

const FREE_ROLLS = 3
/** As an item. */
const INSIGHT = 100_005
const keptOf = keepForRoles(() => ({ yueliNum: 10_000, freeNum: 0, unlockedIds: [] as number[], lcDay: 0 }))
/** Counters that travel together though they belong to several features. Every day some lines can be rolled for free. */
export const countsOf = keepForToday((role) => Object.assign(keptOf(role), { freeNum: FREE_ROLLS }))

/** What has been lived through, with which manuals are practised. */
export function gainInsight(player: Player, amount: number) {
  countsOf(player.role).yueliNum += amount
  tellCounts(player)
}
onGain(INSIGHT, gainInsight)

export function tellCounts(player: Player) {
  player.send(SelfCountsAnswer, countsOf(player.role))
}
