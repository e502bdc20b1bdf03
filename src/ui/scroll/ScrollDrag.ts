import type { TouchListener } from '../../platform/engine/TouchDispatcher'
import { platform } from '../../platform/Platform'
import { DRAG_DISTANCE } from '../display/TouchClickHelper'
import { SHORTEST_DRAG } from './PageScrollInertia'
import type { ScrollContainer } from './ScrollContainer'

/** In points. Shorter movements are no drag. */
const SLOP = 6
/** Milliseconds. Only the last movements determine the speed of a finger, so one that rests does not throw the list. */
const LAST_MOMENTS = 100

/**
 * Scrolls a list with a finger, the mouse or its wheel. It shares touches with the nodes in the list: a short one is a
 * click on them, but once the finger has really moved, only the list reacts.
 */
export class ScrollDrag implements TouchListener {
  readonly receivesTakenTouches = true
  claims = false
  private pressedAt = 0
  private lastAt = 0
  private following = false
  private track: { time: number; at: number }[] = []

  constructor(private readonly list: ScrollContainer) {}

  /** Also true beside short content. Touches outside the list do not arrive here, because it clips its content. */
  contains() {
    return true
  }

  began(x: number, y: number) {
    if (!this.list.touchEnabled) return false
    // A touch that stops a rolling list is no click.
    this.claims = this.list.stopRolling()
    this.following = this.claims
    this.pressedAt = this.list.along(x, y)
    this.lastAt = this.pressedAt
    this.track = [{ time: platform.clock.elapsed(), at: this.pressedAt }]
    return true
  }

  moved(x: number, y: number) {
    const at = this.list.along(x, y)
    this.track.push({ time: platform.clock.elapsed(), at })
    const distance = Math.abs(at - this.pressedAt)
    if (!this.list.canScroll() || (!this.following && distance < SLOP)) return
    this.following = true
    if (distance > DRAG_DISTANCE) this.claims = true
    this.list.scrollBy(at - this.lastAt)
    this.lastAt = at
  }

  ended() {
    this.list.endDrag(this.claims ? this.speed() : 0, this.distance)
  }
  cancelled() {
    this.list.endDrag(0, this.distance)
  }

  /** Lists that are at their end leave the wheel to the list around them. */
  wheeled(way: number) {
    if (!this.list.touchEnabled) return false
    this.list.stopRolling()
    const hasScrolled = this.list.scrollBy(way)
    // Pages also turn by a small movement of the wheel. They would spring back after a drag of this length.
    if (hasScrolled) this.list.endDrag(0, Math.sign(way) * Math.max(Math.abs(way), SHORTEST_DRAG))
    return hasScrolled
  }

  private get distance() {
    return this.following ? this.lastAt - this.pressedAt : 0
  }

  /** In points per second. */
  private speed() {
    const now = platform.clock.elapsed()
    const [first] = this.track.filter(({ time }) => now - time <= LAST_MOMENTS)
    return first && first.time < now ? ((this.lastAt - first.at) * 1000) / (now - first.time) : 0
  }
}
