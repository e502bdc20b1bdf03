import { gameData } from '../core/app'
import { SECONDS } from '../core/utils/times'

/** As if the server had opened at the midnight before one of its days, as servers do; the first is 1. */
export function beginServerDay(day: number) {
  const { serverTime } = gameData
  gameData.serverOpenTime = serverTime.getServerTimeSec() - serverTime.getSecondsOfDay() - (day - 1) * SECONDS.day
}
