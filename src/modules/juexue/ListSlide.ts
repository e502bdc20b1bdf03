import { app } from '../../core/app'
import { Ties } from '../../core/Ties'
import type { NxNode } from '../../ui/display/NxNode'
import type { ScrollContainer } from '../../ui/scroll/ScrollContainer'

/** Seconds. */
const DURATION = 0.2

/** Scrolls a list when one of its arrows is tapped. The arrows ignore taps meanwhile. */
export class ListSlide {
  private readonly ties = new Ties(this)
  private goal = 0
  private secondsLeft = 0

  constructor(
    private readonly list: ScrollContainer,
    private readonly arrows: readonly NxNode[],
  ) {}

  to(offset: number) {
    this.list.stopRolling()
    this.goal = offset
    this.secondsLeft = DURATION
    this.setArrowsEnabled(false)
    this.ties.everyFrame(this.slide)
  }
  private slide(seconds: number) {
    const share = Math.min(1, seconds / this.secondsLeft)
    this.secondsLeft -= seconds
    this.list.scrollBy((this.goal - this.list.getOffset()) * share)
    if (share === 1) this.stop()
  }
  /** Leaves the list where it is. */
  stop() {
    app.ticker.removeFrameCallback(this.slide, this)
    this.setArrowsEnabled(true)
  }
  private setArrowsEnabled(enabled: boolean) {
    for (const arrow of this.arrows) arrow.setTouchEnabled(enabled)
  }

  dispose() {
    this.ties.cut()
  }
}
