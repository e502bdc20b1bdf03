import { app, gameData } from '../../core/app'
import type { NxLabel } from '../../ui/display/NxLabel'
import type { TextKey } from '../language/LanguagePack'
import { COLORTYPE } from '../types/ColorType'
import { getRemainTime } from './remainTime'
import { SecondCounter } from './SecondCounter'

type CountDownLabel = Pick<NxLabel, 'setString' | 'setColor' | 'color'>

/** Counts seconds down and writes them on a label. */
export class CountDownTimer {
  private label: CountDownLabel | undefined
  private usualColor = 0
  private format = 0
  private warning = 0
  private textKey: TextKey | undefined

  private readonly counter = new SecondCounter((left) => this.tell(left))
  private left = 0
  private onTick: (() => void) | undefined
  private onEnd: (() => void) | undefined

  /**
   * Writes on this label from now on; without one, on none. Formats: 0 days or hh:mm:ss, 2 seconds, 3 mm:ss, 4 as 0 for
   * picture digits, 5 as in "3时12分". Below `warning` seconds the text is red. `textKey` names the text around the time.
   */
  setLabel(label?: CountDownLabel, format = 0, warning = 0, textKey?: TextKey) {
    if (label && label !== this.label) this.usualColor = label.color
    this.label = label
    this.format = format
    this.warning = warning
    this.textKey = textKey
    this.refreshLabel()
  }

  /** Also restarts. 0 seconds end at once, inside this call. */
  start(seconds: number, onTick?: () => void, onEnd?: () => void) {
    this.onTick = onTick
    this.onEnd = onEnd
    this.counter.start(seconds)
  }
  private tell(left: number) {
    this.left = left
    this.refreshLabel()
    // A callback may start the next count-down.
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
    if (this.warning > 0) label.setColor(left < this.warning ? COLORTYPE.red : this.usualColor)
  }

  private getTimeText() {
    const { left } = this
    const { serverTime } = gameData
    const days = Math.floor(left / serverTime.secondsPerDay)
    switch (this.format) {
      case 2:
        return String(left)
      case 3:
        return serverTime.minutesToHourMinStr(left)
      case 5:
        return getRemainTime(serverTime.getServerTimeSec() + left, true) ?? ''
      default:
        if (left <= serverTime.secondsPerDay) return serverTime.formatTimeHMS(left)
        return this.format === 4 ? `${days}d` : app.languagePack.getText('common.timeTips1', days)
    }
  }

  /** Ends it without calling anybody. */
  dispose() {
    this.counter.dispose()
    this.label = undefined
    this.onTick = undefined
    this.onEnd = undefined
  }
}
