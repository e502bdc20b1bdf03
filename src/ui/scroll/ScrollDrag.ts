import type { TouchListener } from '../../platform/engine/TouchDispatcher'
import { platform } from '../../platform/Platform'
import { DRAG_DISTANCE } from '../display/TouchClickHelper'
import type { ScrollContainer } from './ScrollContainer'

/** Less is a finger that trembles. */
const SLOP = 6
/** Milliseconds. The speed of a finger is that of its last moments; one that rests throws nothing. */
const LAST_MOMENTS = 100

/**
 * Moves a list with a finger or the mouse. It shares the touch with what lies in the list: a short one is theirs, from
 * a real drag on it is the list's alone.
 */
export class ScrollDrag implements TouchListener {
  readonly overhears = true
  claims = false
  private pressedAt = 0
  private lastAt = 0
  private following = false
  private track: { time: number; at: number }[] = []

  constructor(private readonly list: ScrollContainer) {}

  /** Also beside short content; what lies outside the list is clipped. */
  contains() {
    return true
  }

  began(x: number, y: number) {
    if (!this.list.touchEnabled) return false
    // Who stops a rolling list wants nothing else of it.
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
    this.list.letGo(this.claims ? this.speed() : 0, this.distance)
  }
  cancelled() {
    this.list.letGo(0, this.distance)
  }

  private get distance() {
    return this.following ? this.lastAt - this.pressedAt : 0
  }

  /** Points a second. */
  private speed() {
    const now = platform.clock.elapsed()
    const [first] = this.track.filter(({ time }) => now - time <= LAST_MOMENTS)
    return first && first.time < now ? ((this.lastAt - first.at) * 1000) / (now - first.time) : 0
  }
}
