import { beforeEach, expect, test, vi } from 'vitest'
import type { AppContext } from '../../app/AppContext'
import type { GameData } from '../../app/GameData'
import { setApp, setGameData } from '../../core/app'
import { EventDispatcher } from '../../core/EventDispatcher'
import { FrameTicker } from '../../core/FrameTicker'
import { ServerTimeInfo } from '../../core/ServerTimeInfo'
import { SECONDS } from '../../core/utils/times'
import { LanguagePack } from '../../data/language/LanguagePack'
import { COLORTYPE } from '../../data/types/ColorType'
import { EVENTTYPE } from '../../data/types/EventType'
import { createHeadlessPlatform, type HeadlessPlatform } from '../../platform/headless/createHeadlessPlatform'
import { setPlatform } from '../../platform/Platform'
import { CountDownTimer } from './CountDownTimer'
import { EventCountDown } from './EventCountDown'
import { getRemainTime } from './remainTime'

class Label {
  text = ''
  color: number = COLORTYPE.white
  setString(text: string | number) {
    this.text = String(text)
  }
  setColor(color: number) {
    this.color = color
  }
}

let platform: HeadlessPlatform
let ticker: FrameTicker
let serverTime: ServerTimeInfo
let label: Label

beforeEach(() => {
  platform = createHeadlessPlatform()
  setPlatform(platform)
  ticker = new FrameTicker()
  serverTime = new ServerTimeInfo()
  setGameData({ serverTime, eventTypes: EVENTTYPE } as unknown as GameData)
  setApp({ ticker, eventBus: new EventDispatcher(), languagePack: new LanguagePack() } as AppContext)
  serverTime.start()
  label = new Label()
})

function pass(milliseconds: number) {
  platform.clock.advance(milliseconds)
  // The server's clock is updated once per frame, after callbacks that were added later. So the first frame does not
  // show the new time.
  ticker.tick(1 / 60)
  ticker.tick(1 / 60)
}

test.each([
  [0, 86400, '24:00:00'],
  [0, 86401, '1天'],
  [0, 3725, '01:02:05'],
  [2, 3725, '3725'],
  [3, 125, '02:05'],
  [4, 172801, '2d'],
  [4, 59, '00:00:59'],
  [5, 7320, '2时2分'],
])('a countdown in format %s with %s seconds shows %s', (format, seconds, text) => {
  const timer = new CountDownTimer()
  timer.setLabel(label, format)
  timer.start(seconds)
  expect(label.text).toBe(text)
})

test.each([
  [0, undefined],
  [59, '00分'],
  [3599, '59分'],
  [3600, '1时'],
  [86399, '23时59分'],
  [86401, '2天'],
])('shows %s remaining seconds as %s', (seconds, text) => {
  expect(getRemainTime(serverTime.getServerTimeSec() + seconds, true)).toBe(text)
})

test('numbers of a remaining time are green', () => {
  expect(getRemainTime(serverTime.getServerTimeSec() + 3720)).toBe('[0x04c416]1[-]时[0x04c416]2[-]分')
})

test('a countdown follows the clock, warns in red and ends once', () => {
  const calls: string[] = []
  const timer = new CountDownTimer()
  timer.setLabel(label, 2, 3, 'NpcPanel.text4')
  timer.start(
    4.2,
    () => calls.push(String(timer.getRemainSeconds())),
    () => calls.push('end'),
  )
  expect(label).toMatchObject({ text: '5秒后自动继续任务', color: COLORTYPE.white })
  pass(999)
  pass(2001)
  expect(label).toMatchObject({ text: '2秒后自动继续任务', color: COLORTYPE.red })
  pass(9000)
  pass(9000)
  expect(calls).toEqual(['5', '2', '0', 'end'])
  timer.start(10)
  expect(label.color).toBe(COLORTYPE.white)
})

test('a countdown without time ends at once, and a disposed one does not call back', () => {
  const ended = vi.fn()
  const timer = new CountDownTimer()
  timer.start(-3, undefined, ended)
  expect(ended).toHaveBeenCalledOnce()
  timer.start(1, undefined, ended)
  timer.dispose()
  pass(5000)
  expect(ended).toHaveBeenCalledOnce()
})

test('shows the remaining time of an event, and finally that it is over', () => {
  const ended = vi.fn()
  const timer = new EventCountDown(label, ended)
  timer.start(SECONDS.day + 309)
  expect(label.text).toBe('1天05分09秒')
  pass(499)
  expect(label.text).toBe('1天05分09秒')
  pass(1)
  expect(label.text).toBe('1天05分08秒')
  pass(1000)
  expect(label.text).toBe('1天05分07秒')
  timer.start(0)
  expect(ended).not.toHaveBeenCalled()
  pass(1)
  pass(5000)
  expect([label.text, ended.mock.calls.length]).toEqual(['活动已结束', 1])
})

test('countdowns to a date are right again when the server sends its time after the computer has slept', () => {
  const now = serverTime.getServerTimeSec()
  serverTime.setServerTime(now)
  const timer = new CountDownTimer()
  timer.setLabel(label)
  timer.startToDate(2 * SECONDS.hour)
  const event = new Label()
  new EventCountDown(event).start(2 * SECONDS.hour)
  pass(1000)
  serverTime.setServerTime(now + SECONDS.hour)
  pass(0)
  expect([label.text, event.text]).toEqual(['01:00:00', '01时00秒'])
})
