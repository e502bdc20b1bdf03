import { beforeEach, expect, test } from 'vitest'
import type { AppContext } from '../app/AppContext'
import type { GameData } from '../app/GameData'
import { LanguagePack } from '../data/language/LanguagePack'
import { EVENTTYPE } from '../data/types/EventType'
import { createHeadlessPlatform, type HeadlessPlatform } from '../platform/headless/createHeadlessPlatform'
import { setPlatform } from '../platform/Platform'
import { gameData, setApp, setGameData } from './app'
import { EventDispatcher } from './EventDispatcher'
import { FrameTicker } from './FrameTicker'
import { ServerTimeInfo } from './ServerTimeInfo'
import { MS, SECONDS } from './utils/times'

/** Midnight in the server's time zone. */
const MIDNIGHT = Date.UTC(2026, 2, 7, 16) / MS.second

let platform: HeadlessPlatform
let serverTime: ServerTimeInfo
let ticker: FrameTicker
let announced: string[]

beforeEach(() => {
  platform = createHeadlessPlatform()
  setPlatform(platform)
  ticker = new FrameTicker()
  serverTime = new ServerTimeInfo()
  announced = []
  setGameData({
    eventTypes: EVENTTYPE,
    serverTime,
    clearDataWhenCrossDays: () => announced.push('clear'),
  } as unknown as GameData)
  const eventBus = new EventDispatcher()
  eventBus.addEventListener(EVENTTYPE.global_hourUpdate, ({ data }) => announced.push(`hour ${data}`), {})
  eventBus.addEventListener(EVENTTYPE.global_dayUpdate, () => announced.push('day'), {})
  setApp({ ticker, eventBus, languagePack: new LanguagePack() } as AppContext)
  serverTime.start()
  serverTime.setTimeZone(8)
})

function pass(seconds: number) {
  platform.clock.advance(seconds * MS.second)
  ticker.tick(1 / 60)
}

test('the clock does not jump back by less than a second when a message arrives', () => {
  serverTime.setServerTime(MIDNIGHT)
  pass(5.9)
  serverTime.setServerTime(MIDNIGHT + 5)
  expect(serverTime.getServerTime()).toBe((MIDNIGHT + 5.9) * MS.second)
  serverTime.setServerTime(MIDNIGHT - 5)
  expect(serverTime.getServerTime()).toBe((MIDNIGHT - 5) * MS.second)
})

test('the clock runs on between messages and announces each hour and day once', () => {
  serverTime.setServerTime(MIDNIGHT - 10)
  const hour = MIDNIGHT / SECONDS.hour
  expect(announced.splice(0)).toEqual([`hour ${hour - 1}`])
  pass(11)
  expect(serverTime.getServerTimeSec()).toBe(MIDNIGHT + 1)
  expect(announced).toEqual([])
  // A message that arrives right after midnight must not suppress the day change.
  serverTime.setServerTime(MIDNIGHT + 1)
  pass(1)
  pass(1)
  serverTime.setServerTime(MIDNIGHT + 3)
  expect(announced.splice(0)).toEqual([`hour ${hour}`, 'clear', 'day'])
  pass(SECONDS.day)
  expect(announced).toEqual(['clear', 'day'])
})

test('a hidden page, which draws no frames, knows the time when it handles a message', () => {
  serverTime.setServerTime(MIDNIGHT)
  platform.clock.advance(50 * MS.second)
  expect(serverTime.getServerTimeSec()).toBe(MIDNIGHT + 50)
})

test('the next day of the server has already begun in the first second after midnight', () => {
  Object.assign(gameData, { serverOpenTime: MIDNIGHT - SECONDS.day })
  const at = (time: number) => {
    serverTime.setServerTime(time)
    return [serverTime.getOpenServerDay(), serverTime.getSecondsToOpenDay(2)]
  }
  expect([at(MIDNIGHT - 1), at(MIDNIGHT)]).toEqual([
    [1, 1],
    [2, 0],
  ])
})

test('days change at midnight in the server time zone, but the first day of a server lasts 24 hours', () => {
  serverTime.setServerTime(MIDNIGHT + SECONDS.hour)
  Object.assign(gameData, {
    serverOpenTime: MIDNIGHT - SECONDS.hour,
    selfPlayerInfo: { createTime: (MIDNIGHT - 1) * MS.second },
  })
  expect(serverTime.getOpenServerDay()).toBe(1)
  expect(serverTime.getCreateAccountDay()).toBe(2)
  expect(serverTime.getSecondsOfDay()).toBe(SECONDS.hour)
  expect(serverTime.getSecondsOfDay(MIDNIGHT - 1)).toBe(SECONDS.day - 1)
  expect(serverTime.getDaysBetween(MIDNIGHT, MIDNIGHT - 1)).toBe(-1)
  for (const opened of [0, 9, 23]) {
    Object.assign(gameData, { serverOpenTime: MIDNIGHT + opened * SECONDS.hour })
    expect(serverTime.getServerDayStartTime(3)).toBe(MIDNIGHT + 2 * SECONDS.day)
  }
})

const DAY_AND_ALL = SECONDS.day + SECONDS.hour + SECONDS.minute + 1

test.each([
  ['1天01时01分', () => serverTime.secondsToDateString11(DAY_AND_ALL)],
  ['1天01时01分01秒', () => serverTime.secondsToDateString11(DAY_AND_ALL, false, true)],
  ['08时', () => serverTime.secondsToDateString11(0, true)],
  ['01时00秒', () => serverTime.secondsToDateString11(SECONDS.hour, false, true)],
  ['25时1分', () => serverTime.secondsToDateString9(DAY_AND_ALL)],
  ['01天01时', () => serverTime.secondsToString(DAY_AND_ALL, '天', '时')],
  ['61分01秒', () => serverTime.secondsToMinSecStr(SECONDS.hour + 61)],
  ['25:01', () => serverTime.secondsToHourMinStr(DAY_AND_ALL)],
  ['25:01:01', () => serverTime.formatTimeHMS(DAY_AND_ALL)],
  ['02:05', () => serverTime.minutesToHourMinStr(125)],
  ['2026-03-07', () => serverTime.formateDateString(MIDNIGHT - 1, 'yyyy-M-d')],
  ['[03-08 09:05]  ', () => serverTime.secondsToDateString7(MIDNIGHT + 9 * SECONDS.hour + 5 * SECONDS.minute)],
])('formats %s', (text, write) => expect(write()).toBe(text))
