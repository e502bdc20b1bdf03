import { after } from '../../core/after'
import { gameData } from '../../core/app'
import { SecondCounter } from '../../core/SecondCounter'
import type { NxLabel } from '../display/NxLabel'

/** Milliseconds after which the first second counts as over. */
const HALF_SECOND = 500

/** Shows the remaining time of an event on a label, and finally that it is over. */
export class EventCountDown {
  private readonly counter = new SecondCounter((left) => this.tell(left))
  private cancelStart = () => {}

  constructor(
    private readonly label: Pick<NxLabel, 'setString'>,
    private readonly onEnd?: () => void,
  ) {}

  /**
   * Starts or restarts the countdown. If the event is over already, `onEnd` is called in the next frame, when the
   * caller is fully constructed.
   */
  start(seconds: number) {
    this.dispose()
    if (seconds > 0) this.write(seconds)
    this.cancelStart = after(seconds > 0 ? HALF_SECOND : 0, () => this.counter.startToDate(seconds - 1))
  }

  private tell(left: number) {
    if (left) return this.write(left)
    this.label.setString('活动已结束')
    this.onEnd?.()
  }
  private write(seconds: number) {
    this.label.setString(gameData.serverTime.secondsToDateString11(seconds, false, true))
  }

  /** Stops the countdown without calling back. */
  dispose() {
    this.cancelStart()
    this.counter.dispose()
  }
}
