import { platform } from '../platform/Platform'
import { app } from './app'
import { MS } from './utils/times'

/** Counts whole seconds down: in real time, however slowly the game runs and however long its page was hidden. */
export class SecondCounter {
  private end = 0
  private left = 0

  constructor(private readonly onSecond: (left: number) => void) {}

  /** Also anew. Calls back at once and with each second that has passed, for the last time with 0. */
  start(seconds: number) {
    this.left = Math.max(0, Math.ceil(seconds))
    this.end = platform.clock.elapsed() + this.left * MS.second
    if (this.left) app.ticker.addFrameCallback(this.count, this)
    else this.dispose()
    this.onSecond(this.left)
  }

  private count() {
    const left = Math.max(0, Math.ceil((this.end - platform.clock.elapsed()) / MS.second))
    if (left === this.left) return
    this.left = left
    if (!left) this.dispose()
    this.onSecond(left)
  }

  /** Ends it without another call. */
  dispose() {
    app.ticker.removeFrameCallback(this.count, this)
  }
}
