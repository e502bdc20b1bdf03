import { gameData } from '../core/app'
import { SECONDS } from '../core/utils/times'

/** Sets the day of the server, which starts at 1. The server opens at midnight, as real ones do. */
export function beginServerDay(day: number) {
  const { serverTime } = gameData
  gameData.serverOpenTime = serverTime.getServerTimeSec() - serverTime.getSecondsOfDay() - (day - 1) * SECONDS.day
}
