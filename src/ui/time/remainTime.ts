import { app, gameData } from '../../core/app'
import { SECONDS } from '../../core/utils/times'
import { COLORTYPE } from '../../data/types/ColorType'

/**
 * Returns the time until a second of the server's clock: 05分, 3时12分 or 2天. Its numbers are green unless `plain` is
 * true. Returns `undefined` if the time has passed.
 */
export function getRemainTime(end: number, plain = false) {
  const left = end - gameData.serverTime.getServerTimeSec()
  if (left <= 0) return undefined
  const number = (value: number | string) => (plain ? value : COLORTYPE.greenText(value))
  const minutes = Math.floor(left / SECONDS.minute) % 60
  if (left < SECONDS.hour) return app.languagePack.getText('common.timeTips7', number(String(minutes).padStart(2, '0')))
  const { secondsPerDay } = gameData.serverTime
  if (left >= secondsPerDay)
    return app.languagePack.getText('common.timeTips1', number(Math.ceil(left / secondsPerDay)))
  const hours = app.languagePack.getText('common.timeTips6', number(Math.floor(left / SECONDS.hour)))
  return minutes ? hours + app.languagePack.getText('common.timeTips7', number(minutes)) : hours
}
