import { platform } from '../platform/Platform'
import { app, gameData } from './app'
import { MS } from './utils/times'

/** Milliseconds. A page that has drawn no frame for longer was hidden. */
const HIDDEN_AFTER = 1000

const ownTime = () => platform.clock.elapsed()
const serverTime = () => gameData.serverTime.getServerTime()

/** Counts down whole seconds in real time, even while the game runs slowly or its page is hidden. */
export class SecondCounter {
  private end = 0
  private left = 0
  private countedAt = 0
  private getTime = ownTime

  /**
   * With `isSeen`, only seconds in which it returns true and the page is visible count. After a pause, the countdown
   * continues with the whole second that it shows.
   */
  constructor(
    private readonly onSecond: (left: number) => void,
    private readonly isSeen?: () => boolean,
  ) {}

  /** Starts or restarts the countdown. Calls `onSecond` at once and then every second, the last time with 0. */
  start(seconds: number) {
    this.begin(seconds, ownTime)
  }
  /**
   * Like `start`, for the time until a date of the server. Follows the server's clock, because the computer's own one
   * stands still while the computer sleeps.
   */
  startToDate(seconds: number) {
    this.begin(seconds, serverTime)
  }
  private begin(seconds: number, getTime: () => number) {
    this.getTime = getTime
    this.left = Math.max(0, Math.ceil(seconds))
    this.countedAt = getTime()
    this.end = this.countedAt + this.left * MS.second
    if (this.left) app.ticker.addFrameCallback(this.count, this)
    else this.dispose()
    this.onSecond(this.left)
  }

  private count() {
    const now = this.getTime()
    const wasHidden = now - this.countedAt > HIDDEN_AFTER
    this.countedAt = now
    if (this.isSeen && (wasHidden || !this.isSeen())) {
      this.end = now + this.left * MS.second
      return
    }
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
