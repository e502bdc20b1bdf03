import { platform } from '../platform/Platform'
import { app } from './app'
import { MS } from './utils/times'

/** Counts down whole seconds in real time, even while the game runs slowly or its page is hidden. */
export class SecondCounter {
  private end = 0
  private seconds = 0
  private left = 0

  /** While `isHeld` returns true, the countdown is held at its full length. */
  constructor(
    private readonly onSecond: (left: number) => void,
    private readonly isHeld = () => false,
  ) {}

  /** Starts or restarts the countdown. Calls `onSecond` at once and then every second, the last time with 0. */
  start(seconds: number) {
    this.seconds = Math.max(0, Math.ceil(seconds))
    this.left = this.seconds
    this.end = platform.clock.elapsed() + this.seconds * MS.second
    if (this.left) app.ticker.addFrameCallback(this.count, this)
    else this.dispose()
    this.onSecond(this.left)
  }

  private count() {
    const now = platform.clock.elapsed()
    if (this.isHeld()) this.end = now + this.seconds * MS.second
    const left = Math.max(0, Math.ceil((this.end - now) / MS.second))
    if (left === this.left) return
    this.left = left
    if (!left) this.dispose()
    this.onSecond(left)
  }

  /** Stops the countdown without another call. */
  dispose() {
    app.ticker.removeFrameCallback(this.count, this)
  }
}
