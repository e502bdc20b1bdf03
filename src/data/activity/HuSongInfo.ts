import { gameData } from '../../core/app'
import { EventDispatcher } from '../../core/EventDispatcher'
import { HOUR } from '../../core/utils/times'
import { ESCORTS_A_DAY, escortOffer } from './escortOffer'

/** When escorts pay twice: seconds of the server's day, both ends included. */
const doubleTimes = [
  [16 * HOUR, 16.5 * HOUR],
  [21.5 * HOUR, 22 * HOUR],
] as const
export const isDoubleAt = (secondsOfDay: number) =>
  doubleTimes.some(([start, end]) => start <= secondsOfDay && secondsOfDay <= end)

/** The player's escorts of today. A new login does not reset them: the server sends them again. */
export class HuSongInfo extends EventDispatcher {
  readonly totalHusongNums = ESCORTS_A_DAY
  completeNums = 0
  readonly TIME_STR1 = '16:00-16:30'
  readonly TIME_STR2 = '21:30-22:00'

  readHuSongCounts({ completeNums }: { completeNums: number }) {
    this.completeNums = completeNums
    this.announce(gameData.eventTypes.husong_countsUpdate)
  }
  readHuSongResult({ isDouble, copper, exp }: { isDouble: boolean; copper: number; exp: number }) {
    this.announce(gameData.eventTypes.husong_result, [isDouble, copper, exp])
  }

  get leftNums() {
    return this.totalHusongNums - this.completeNums
  }
  /** What an escort takes and brings at the own level, from the cheapest on. */
  getOffer(index: number) {
    return escortOffer(gameData.templates, index, gameData.selfPlayerInfo.level)
  }
  isDoubleTime() {
    return isDoubleAt(gameData.serverTime.getSecondsOfDay())
  }
}
