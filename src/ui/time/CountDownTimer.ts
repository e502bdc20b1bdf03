import { app, gameData } from '../../core/app'
import { SecondCounter } from '../../core/SecondCounter'
import type { TextKey } from '../../data/language/LanguagePack'
import { COLORTYPE } from '../../data/types/ColorType'
import type { NxLabel } from '../display/NxLabel'
import { getRemainTime } from './remainTime'

type CountDownLabel = Pick<NxLabel, 'setString' | 'setColor' | 'color'>

/** Formats of the remaining time. Icons refer to them by number. */
export const TimeFormat = {
  /** 01:02:05, or 2天 if it is more than a day */
  clock: 0,
  seconds: 2,
  /** 02:05 */
  minutes: 3,
  /** Like `clock`, for digits that are pictures: 2d */
  pictures: 4,
  /** 3时12分 */
  words: 5,
} as const

/** 01:02:05, or 2天 if it is more than a day */
export function clockText(seconds: number) {
  const { serverTime } = gameData
  if (seconds <= serverTime.secondsPerDay) return serverTime.formatTimeHMS(seconds)
  return app.languagePack.getText('common.timeTips1', Math.floor(seconds / serverTime.secondsPerDay))
}

/** Counts seconds down and shows them on a label. */
export class CountDownTimer {
  private label: CountDownLabel | undefined
  private defaultColor = 0
  private format: number = TimeFormat.clock
  private warning = 0
  private textKey: TextKey | undefined

  private readonly counter = new SecondCounter((left) => this.setLeft(left))
  private left = 0
  private onTick: (() => void) | undefined
  private onEnd: (() => void) | undefined

  /**
   * Sets the label, or removes it. Below `warning` seconds the text is red. `textKey` is the key of the text around the
   * time.
   */
  setLabel(label?: CountDownLabel, format: number = TimeFormat.clock, warning = 0, textKey?: TextKey) {
    if (label && label !== this.label) this.defaultColor = label.color
    this.label = label
    this.format = format
    this.warning = warning
    this.textKey = textKey
    this.refreshLabel()
  }

  /** Starts or restarts the countdown. With 0 seconds, it ends during this call. */
  start(seconds: number, onTick?: () => void, onEnd?: () => void) {
    this.onTick = onTick
    this.onEnd = onEnd
    this.counter.start(seconds)
  }
  /** Like `start`, for the time until a date of the server, even if the computer sleeps meanwhile. */
  startToDate(seconds: number, onTick?: () => void, onEnd?: () => void) {
    this.onTick = onTick
    this.onEnd = onEnd
    this.counter.startToDate(seconds)
  }
  private setLeft(left: number) {
    this.left = left
    this.refreshLabel()
    // A callback may start the next countdown.
    const { onTick, onEnd } = this
    onTick?.()
    if (!left) onEnd?.()
  }

  stop(callbacks = true) {
    this.counter.dispose()
    this.refreshLabel()
    if (!callbacks) return
    const { onTick, onEnd } = this
    onTick?.()
    onEnd?.()
  }

  getRemainSeconds() {
    return this.left
  }

  refreshLabel() {
    const { label, left, textKey } = this
    if (!label) return
    const time = this.getTimeText()
    label.setString(textKey ? app.languagePack.getText(textKey, time) : time)
    if (this.warning > 0) label.setColor(left < this.warning ? COLORTYPE.red : this.defaultColor)
  }

  private getTimeText() {
    const { left } = this
    const { serverTime } = gameData
    switch (this.format) {
      case TimeFormat.seconds:
        return String(left)
      case TimeFormat.minutes:
        return serverTime.minutesToHourMinStr(left)
      case TimeFormat.words:
        return getRemainTime(serverTime.getServerTimeSec() + left, true) ?? ''
      case TimeFormat.pictures:
        return left > serverTime.secondsPerDay ? `${Math.floor(left / serverTime.secondsPerDay)}d` : clockText(left)
      default:
        return clockText(left)
    }
  }

  /** Stops the countdown without calling back. */
  dispose() {
    this.counter.dispose()
    this.label = undefined
    this.onTick = undefined
    this.onEnd = undefined
  }
}
