import type { TextKey } from '../data/language/LanguagePack'
import { platform } from '../platform/Platform'
import { app, gameData } from './app'
import { MS, SECONDS } from './utils/times'

/** The day change is announced a little after midnight, when the server has surely passed it too. */
const AFTER_MIDNIGHT = 2

const two = (value: number) => String(value).padStart(2, '0')

/** The server's clock, moved on by the device's between two messages. Times are seconds unless they say otherwise. */
export class ServerTimeInfo {
  readonly secondsPerDay = SECONDS.day
  /** The server's own zone, in seconds east. */
  private zone = 8 * SECONDS.hour
  /** Milliseconds, as the server last said. */
  syncedServerTime = platform.clock.now()
  private syncedAt = platform.clock.elapsed()
  private time = this.syncedServerTime
  private announcedHour: number | undefined
  private nextDay: number | undefined

  /** Follows the clock from now on. */
  start() {
    app.ticker.addFrameCallback(this.refresh, this)
  }

  /** To be told before the time. */
  setTimeZone(hours: number) {
    this.zone = hours * SECONDS.hour
  }

  setServerTime(seconds: number) {
    this.syncedServerTime = seconds * MS.second + this.getPartOfSecond(seconds)
    this.syncedAt = platform.clock.elapsed()
    this.time = this.syncedServerTime
    // A midnight that has passed meanwhile is still to be announced.
    this.nextDay = Math.min(this.nextDay ?? Number.POSITIVE_INFINITY, this.midnightAfter(seconds))
    const hour = Math.floor(seconds / SECONDS.hour)
    if (hour === this.announcedHour) return
    this.announcedHour = hour
    app.eventBus.announce(gameData.eventTypes.global_hourUpdate, hour)
  }

  /** Milliseconds, which the server leaves out. Where the own clock may be right, it does not go back by them. */
  private getPartOfSecond(seconds: number) {
    const ahead = this.time - seconds * MS.second
    return ahead > 0 && ahead < 2000 ? Math.min(ahead, 999) : 0
  }

  private refresh() {
    this.time = this.syncedServerTime + platform.clock.elapsed() - this.syncedAt
    if (this.nextDay === undefined || this.time < (this.nextDay + AFTER_MIDNIGHT) * MS.second) return
    this.nextDay = this.midnightAfter(this.getServerTimeSec())
    gameData.clearDataWhenCrossDays()
    app.eventBus.announce(gameData.eventTypes.global_dayUpdate)
  }

  private midnightAfter(seconds: number) {
    return seconds - this.getSecondsOfDay(seconds) + SECONDS.day
  }

  /** Milliseconds. */
  getServerTime() {
    return this.time
  }
  getServerTimeSec() {
    return Math.floor(this.time / MS.second)
  }
  getServerDate() {
    return this.getDate(this.time)
  }
  /** The server's calendar: its days and hours are those that the date calls UTC. */
  getDate(milliseconds: number) {
    return new Date(milliseconds + this.zone * MS.second)
  }
  /** From 1 for Monday to 7. */
  getWeekDay() {
    return this.getServerDate().getUTCDay() || 7
  }
  /** The device's own clock, whatever the server says. */
  getDeviceTimeSec() {
    return Math.floor(platform.clock.now() / MS.second)
  }

  // Server days

  getSecondsOfDay(seconds = this.getServerTimeSec()) {
    return (((seconds + this.zone) % SECONDS.day) + SECONDS.day) % SECONDS.day
  }
  /** The first 24 hours are day 1. */
  getOpenServerDay() {
    return Math.ceil((this.getServerTimeSec() - gameData.serverOpenTime) / SECONDS.day)
  }
  /** The day on which the own role was made is day 1. */
  getCreateAccountDay() {
    const created = Math.floor((gameData.selfPlayerInfo.createTime || this.time) / MS.second)
    return this.getDaysBetween(created, this.getServerTimeSec()) + 1
  }
  /** To the midnight at which a day of the server begins; negative after it. */
  getSecondsToOpenDay(day: number) {
    return (day - this.getOpenServerDay()) * SECONDS.day - this.getSecondsOfDay()
  }
  /** A midnight; day 1 began with the one before the server opened. */
  getServerDayStartTime(day: number) {
    const { serverOpenTime } = gameData
    return serverOpenTime - this.getSecondsOfDay(serverOpenTime) + (day - 1) * SECONDS.day
  }
  /** Midnights between two times; negative when the second is the earlier. */
  getDaysBetween(from: number, to: number) {
    return Math.floor((to + this.zone) / SECONDS.day) - Math.floor((from + this.zone) / SECONDS.day)
  }

  // Texts of an instant, by the clock that everybody in the game goes by

  /** yyyy-MM-dd */
  getYearMonthDayByTime() {
    return this.formateDateString(this.getServerTimeSec(), 'yyyy-M-d')
  }
  /** The first yyyy, M, d, hh, mm and ss are filled; all but the year with two digits. */
  formateDateString(seconds: number, pattern: string) {
    const date = this.getDate(seconds * MS.second)
    return pattern
      .replace('yyyy', String(date.getUTCFullYear()))
      .replace('M', two(date.getUTCMonth() + 1))
      .replace('d', two(date.getUTCDate()))
      .replace('hh', two(date.getUTCHours()))
      .replace('mm', two(date.getUTCMinutes()))
      .replace('ss', two(date.getUTCSeconds()))
  }
  /** 2026.3.7 */
  secondsToDateString6(seconds: number) {
    const date = this.getDate(seconds * MS.second)
    return `${date.getUTCFullYear()}.${date.getUTCMonth() + 1}.${date.getUTCDate()}`
  }
  /** "[03-07 09:05]  " */
  secondsToDateString7(seconds: number) {
    return this.formateDateString(seconds, '[M-d hh:mm]  ')
  }
  /** 09:05:30 */
  secondsToDateString8(seconds: number) {
    return this.formateDateString(seconds, 'hh:mm:ss')
  }

  // Texts of a length of time

  /** 5时3分, without what is 0. */
  secondsToDateString9(seconds: number) {
    const { hours, minutes } = split(seconds, SECONDS.hour)
    return (hours > 0 ? inHours(hours) : '') + (minutes > 0 ? inMinutes(minutes) : '')
  }
  /** 1天01时01分, without what is 0; seconds that are asked for always show. */
  secondsToDateString11(seconds: number, addZone = false, withSeconds = false) {
    const parts = split(seconds + (addZone ? this.zone : 0))
    return [
      parts.days > 0 ? inDays(parts.days) : '',
      parts.hours > 0 ? inHours(two(parts.hours)) : '',
      parts.minutes > 0 ? inMinutes(two(parts.minutes)) : '',
      withSeconds ? inSeconds(two(parts.seconds)) : '',
    ].join('')
  }
  /** Each part that has a unit, with at least two digits. */
  secondsToString(seconds: number, day = '', hour = '', minute = '', second = '') {
    const parts = split(seconds)
    return [
      day && two(parts.days) + day,
      hour && two(parts.hours) + hour,
      minute && two(parts.minutes) + minute,
      second && two(parts.seconds) + second,
    ].join('')
  }
  /** 03分05秒 */
  secondsToMinSecStr(seconds: number) {
    return app.languagePack.getText(
      'common.timeTips2',
      two(Math.floor(seconds / SECONDS.minute)),
      two(Math.floor(seconds) % 60),
    )
  }
  /** 26:05, of hours and minutes. */
  secondsToHourMinStr(seconds: number) {
    return this.minutesToHourMinStr(Math.floor(seconds / SECONDS.minute))
  }
  /** Given seconds, minutes and seconds come out. */
  minutesToHourMinStr(minutes: number) {
    return `${two(Math.floor(minutes / 60))}:${two(Math.floor(minutes) % 60)}`
  }
  /** 26:05:30 */
  formatTimeHMS(seconds: number) {
    return `${this.secondsToHourMinStr(seconds)}:${two(Math.floor(seconds) % 60)}`
  }

  // Agreed on, not used yet

  getZeroTime() {
    return this.zone
  }
}

const writer = (key: TextKey) => (value: number | string) => app.languagePack.getText(key, value)
const inDays = writer('common.timeTips1')
const inHours = writer('common.timeTips6')
const inMinutes = writer('common.timeTips7')
const inSeconds = writer('common.timeTips3')

/** Days stay 0 when hours are the largest part. */
function split(seconds: number, largest: typeof SECONDS.hour | typeof SECONDS.day = SECONDS.day) {
  const whole = Math.max(0, Math.floor(seconds))
  const days = largest === SECONDS.day ? Math.floor(whole / SECONDS.day) : 0
  return {
    days,
    hours: Math.floor((whole - days * SECONDS.day) / SECONDS.hour),
    minutes: Math.floor(whole / SECONDS.minute) % 60,
    seconds: whole % 60,
  }
}
