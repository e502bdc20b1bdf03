import { gameData } from '../../core/app'
import { EventDispatcher } from '../../core/EventDispatcher'
import { doubleTimes, ESCORTS_A_DAY, escortOffer, isDoubleAt } from './escortRules'

/** The player's escorts of today. Nothing is reset at login, because the server sends it again. */
export class HuSongInfo extends EventDispatcher {
  readonly totalHusongNums = ESCORTS_A_DAY
  completeNums = 0
  readonly TIME_STR1 = doubleTimes[0].text
  readonly TIME_STR2 = doubleTimes[1].text

  readHuSongCounts({ completeNums }: { completeNums: number }) {
    this.completeNums = completeNums
    this.announce(gameData.eventTypes.husong_countsUpdate)
  }
  readHuSongResult({ isDouble, copper, exp }: { isDouble: boolean; copper: number; exp: number }) {
    this.announce(gameData.eventTypes.husong_result, [isDouble, copper, exp])
  }

  get remainingCount() {
    return this.totalHusongNums - this.completeNums
  }
  /** Returns price and reward of an escort at the own level. Index 0 is the cheapest. */
  getOffer(index: number) {
    return escortOffer(gameData.templates, index, gameData.selfPlayerInfo.level)
  }
  isDoubleTime() {
    return isDoubleAt(gameData.serverTime.getSecondsOfDay())
  }
}
