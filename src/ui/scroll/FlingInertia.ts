import type { ScrollContainer } from './ScrollContainer'
import { ScrollInertia } from './ScrollInertia'

/** Seconds after which about a third of the speed is left. */
const FRICTION_TIME = 0.325
const MIN_SPEED = 15

/** The list rolls on at the finger's speed until friction or its end stops it. */
export class FlingInertia extends ScrollInertia {
  private speed = 0

  release(speed: number) {
    this.speed = speed
    if (Math.abs(speed) > MIN_SPEED) this.run()
  }

  protected step(list: ScrollContainer, seconds: number) {
    const kept = Math.exp(-seconds / FRICTION_TIME)
    const way = this.speed * FRICTION_TIME * (1 - kept)
    this.speed *= kept
    return list.scrollBy(way) && Math.abs(this.speed) > MIN_SPEED
  }
}
