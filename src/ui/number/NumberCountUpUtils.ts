import { app } from '../../core/app'
import type { NxLabel } from '../display/NxLabel'

/** Seconds until a number reaches its new value. */
const DURATION = 0.6

/** Makes the number on a label count up to its new value. */
export class NumberCountUpUtils {
  private target: number
  private step = 0

  /** `done` is called when a value is reached, and when the number gets longer and may have to move. */
  constructor(
    private readonly label: Pick<NxLabel, 'setString'>,
    private shown = 0,
    private readonly done?: () => void,
  ) {
    this.target = shown
    label.setString(shown)
  }

  get isCounting() {
    return this.shown < this.target
  }
  setValue(value: number, animate = true) {
    if (value === this.shown && value === this.target) return
    this.target = value
    if (!animate || value <= this.shown) return this.finish()
    this.step = Math.ceil((value - this.shown) / Math.floor(DURATION * app.ticker.framesPerSecond))
    app.ticker.addFrameCallback(this.countUp, this)
  }

  private countUp() {
    const next = this.shown + this.step
    if (next >= this.target) return this.finish()
    const isLonger = String(next).length > String(this.shown).length
    this.show(next)
    if (isLonger) this.done?.()
  }

  private finish() {
    this.dispose()
    this.show(this.target)
    this.done?.()
  }
  private show(value: number) {
    this.shown = value
    this.label.setString(value)
  }

  dispose() {
    app.ticker.removeFrameCallback(this.countUp, this)
  }
}
