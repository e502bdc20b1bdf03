import type { TextKey } from '../data/language/LanguagePack'
import { platform } from '../platform/Platform'
import { app, gameData } from './app'
import { MS, SECONDS } from './utils/times'

/** Seconds. The day change is announced a little late, to be sure that the server has passed midnight too. */
const AFTER_MIDNIGHT = 2

const twoDigits = (value: number) => String(value).padStart(2, '0')

/** The server's clock. It runs on between the server's messages. Times are in seconds unless stated otherwise. */
export class ServerTimeInfo {
  readonly secondsPerDay = SECONDS.day
  /** The server's time zone, in seconds ahead of UTC. */
  private zone = 8 * SECONDS.hour
  /** The time of the last synchronization with the server, in milliseconds. */
  syncedServerTime = platform.clock.now()
  private syncedAt = platform.clock.elapsed()
  private announcedHour: number | undefined
  private nextDay: number | undefined

  /** Announces new days from now on. */
  start() {
    app.ticker.addFrameCallback(this.checkDay, this)
  }

  /** Call this before `setServerTime`. */
  setTimeZone(hours: number) {
    this.zone = hours * SECONDS.hour
  }

  setServerTime(seconds: number) {
    this.syncedServerTime = seconds * MS.second + this.getPartOfSecond(seconds)
    this.syncedAt = platform.clock.elapsed()
    // Do not skip a midnight that has passed but is not announced yet.
    this.nextDay = Math.min(this.nextDay ?? Number.POSITIVE_INFINITY, this.midnightAfter(seconds))
    const hour = Math.floor(seconds / SECONDS.hour)
    if (hour === this.announcedHour) return
    this.announcedHour = hour
    app.eventBus.announce(gameData.eventTypes.global_hourUpdate, hour)
  }

  /**
   * The server sends only whole seconds. Returns the milliseconds to add so that the clock does not jump back by up to
   * a second.
   */
  private getPartOfSecond(seconds: number) {
    const ahead = this.getServerTime() - seconds * MS.second
    return ahead > 0 && ahead < 2000 ? Math.min(ahead, 999) : 0
  }

  private checkDay() {
    if (this.nextDay === undefined || this.getServerTime() < (this.nextDay + AFTER_MIDNIGHT) * MS.second) return
    this.nextDay = this.midnightAfter(this.getServerTimeSec())
    gameData.clearDataWhenCrossDays()
    app.eventBus.announce(gameData.eventTypes.global_dayUpdate)
  }

  private midnightAfter(seconds: number) {
    return seconds - this.getSecondsOfDay(seconds) + SECONDS.day
  }

  /** In milliseconds. Calculated on each call, because a hidden page handles messages without drawing frames. */
  getServerTime() {
    return this.syncedServerTime + platform.clock.elapsed() - this.syncedAt
  }
  getServerTimeSec() {
    return Math.floor(this.getServerTime() / MS.second)
  }
  getServerDate() {
    return this.getDate(this.getServerTime())
  }
  /** Returns a date whose UTC fields are the server's local time. */
  getDate(milliseconds: number) {
    return new Date(milliseconds + this.zone * MS.second)
  }
  /** 1 = Monday, 7 = Sunday. */
  getWeekDay() {
    return this.getServerDate().getUTCDay() || 7
  }
  /** The time of the device's own clock. */
  getDeviceTimeSec() {
    return Math.floor(platform.clock.now() / MS.second)
  }

  // Server days

  getSecondsOfDay(seconds = this.getServerTimeSec()) {
    return (((seconds + this.zone) % SECONDS.day) + SECONDS.day) % SECONDS.day
  }
  /** The current day of the server. Day 1 is the first 24 hours after it opened. */
  getOpenServerDay() {
    return Math.floor((this.getServerTimeSec() - gameData.serverOpenTime) / SECONDS.day) + 1
  }
  /** The current day of the player's role. Day 1 is the calendar day on which it was created. */
  getCreateAccountDay() {
    const created = Math.floor((gameData.selfPlayerInfo.createTime || this.getServerTime()) / MS.second)
    return this.getDaysBetween(created, this.getServerTimeSec()) + 1
  }
  /** Seconds until the midnight at which this day of the server begins. Negative once it has begun. */
  getSecondsToOpenDay(day: number) {
    return (day - this.getOpenServerDay()) * SECONDS.day - this.getSecondsOfDay()
  }
  /** The midnight at which this day of the server begins. For day 1, the midnight before the server opened. */
  getServerDayStartTime(day: number) {
    const { serverOpenTime } = gameData
    return serverOpenTime - this.getSecondsOfDay(serverOpenTime) + (day - 1) * SECONDS.day
  }
  /** The number of midnights between two times. Negative if `to` is earlier than `from`. */
  getDaysBetween(from: number, to: number) {
    return Math.floor((to + this.zone) / SECONDS.day) - Math.floor((from + this.zone) / SECONDS.day)
  }

  // Points in time as text, in the server's time zone

  /** yyyy-MM-dd */
  getYearMonthDayByTime() {
    return this.formateDateString(this.getServerTimeSec(), 'yyyy-M-d')
  }
  /** Fills in the first yyyy, M, d, hh, mm and ss of the pattern. All but the year get two digits. */
  formateDateString(seconds: number, pattern: string) {
    const date = this.getDate(seconds * MS.second)
    return pattern
      .replace('yyyy', String(date.getUTCFullYear()))
      .replace('M', twoDigits(date.getUTCMonth() + 1))
      .replace('d', twoDigits(date.getUTCDate()))
      .replace('hh', twoDigits(date.getUTCHours()))
      .replace('mm', twoDigits(date.getUTCMinutes()))
      .replace('ss', twoDigits(date.getUTCSeconds()))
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

  // Durations as text

  /** 5时3分. Leaves out parts that are 0. */
  secondsToDateString9(seconds: number) {
    const { hours, minutes } = split(seconds, SECONDS.hour)
    return (hours > 0 ? inHours(hours) : '') + (minutes > 0 ? inMinutes(minutes) : '')
  }
  /** 1天01时01分. Leaves out parts that are 0, except for requested seconds. */
  secondsToDateString11(seconds: number, addZone = false, withSeconds = false) {
    const parts = split(seconds + (addZone ? this.zone : 0))
    return [
      parts.days > 0 ? inDays(parts.days) : '',
      parts.hours > 0 ? inHours(twoDigits(parts.hours)) : '',
      parts.minutes > 0 ? inMinutes(twoDigits(parts.minutes)) : '',
      withSeconds ? inSeconds(twoDigits(parts.seconds)) : '',
    ].join('')
  }
  /** Shows the parts for which a unit is given, each with at least two digits. */
  secondsToString(seconds: number, day = '', hour = '', minute = '', second = '') {
    const parts = split(seconds)
    return [
      day && twoDigits(parts.days) + day,
      hour && twoDigits(parts.hours) + hour,
      minute && twoDigits(parts.minutes) + minute,
      second && twoDigits(parts.seconds) + second,
    ].join('')
  }
  /** 03分05秒 */
  secondsToMinSecStr(seconds: number) {
    return app.languagePack.getText(
      'common.timeTips2',
      twoDigits(Math.floor(seconds / SECONDS.minute)),
      twoDigits(Math.floor(seconds) % 60),
    )
  }
  /** 26:05, in hours and minutes. */
  secondsToHourMinStr(seconds: number) {
    return this.minutesToHourMinStr(Math.floor(seconds / SECONDS.minute))
  }
  /** 26:05, in hours and minutes. Seconds as input give minutes and seconds. */
  minutesToHourMinStr(minutes: number) {
    return `${twoDigits(Math.floor(minutes / 60))}:${twoDigits(Math.floor(minutes) % 60)}`
  }
  /** 26:05:30 */
  formatTimeHMS(seconds: number) {
    return `${this.secondsToHourMinStr(seconds)}:${twoDigits(Math.floor(seconds) % 60)}`
  }

  // Part of the agreed interface, not called yet

  getZeroTime() {
    return this.zone
  }
}

const writer = (key: TextKey) => (value: number | string) => app.languagePack.getText(key, value)
const inDays = writer('common.timeTips1')
const inHours = writer('common.timeTips6')
const inMinutes = writer('common.timeTips7')
const inSeconds = writer('common.timeTips3')

/** With hours as the largest unit, `days` stays 0 and `hours` can exceed 23. */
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
