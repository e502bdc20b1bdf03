import { SelfCountsAnswer } from '../../src/net/player/playerMessages'
import { keepForToday } from '../daily/days'
import type { Player } from '../Player'
import { keepForRoles } from '../Role'
import { onGain } from './rewards'

const FREE_ROLLS = 3
const keptOf = keepForRoles(() => ({ yueliNum: 10_000, freeNum: 0, unlockedIds: [] as number[], lcDay: 0 }))
/** Counters of several features that are sent in one message. Free rolls are renewed every day. */
export const countsOf = keepForToday((role) => Object.assign(keptOf(role), { freeNum: FREE_ROLLS }))

/** Adds insight, which players spend on manuals. */
export function gainInsight(player: Player, amount: number) {
  countsOf(player.role).yueliNum += amount
  sendCounts(player)
}
onGain('阅历', gainInsight)

export function sendCounts(player: Player) {
  player.send(SelfCountsAnswer, countsOf(player.role))
}
