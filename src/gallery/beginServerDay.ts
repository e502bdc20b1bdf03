import { gameData } from '../core/app'
import { SECONDS } from '../core/utils/times'

/** As if the server had opened so long ago that one of its days has just begun, of which the first is 1. */
export function beginServerDay(day: number) {
  gameData.serverOpenTime = gameData.serverTime.getServerTimeSec() - (day - 1) * SECONDS.day - 1
}
