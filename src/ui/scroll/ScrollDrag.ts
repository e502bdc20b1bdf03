import type { TouchListener } from '../../platform/engine/TouchDispatcher'
import { platform } from '../../platform/Platform'
import { DRAG_DISTANCE } from '../display/TouchClickHelper'
import type { ScrollContainer } from './ScrollContainer'

/** Less is a finger that trembles. */
const SLOP = 6
/** Milliseconds. The speed of a finger is that of its last moments. */
const LAST_MOMENTS = 100
/** After resting this long, the finger throws nothing. */
const REST = 50

/**
 * Moves a list with a finger or the mouse. It shares the touch with what lies in the list: a short one is theirs, from
 * a real drag on it is the list's alone.
 */
export class ScrollDrag implements TouchListener {
  readonly everywhere = true
  readonly overhears = true
  claims = false
  private pressedAt = 0
  private lastAt = 0
  private following = false
  private track: { time: number; at: number }[] = []

  constructor(private readonly list: ScrollContainer) {}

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
    const time = platform.clock.elapsed()
    this.track = this.track.filter((point) => time - point.time <= LAST_MOMENTS)
    this.track.push({ time, at })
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

  private speed() {
    const now = platform.clock.elapsed()
    const [first] = this.track
    const last = this.track.at(-1)
    if (!first || !last || now - last.time > REST || last.time === first.time) return 0
    return ((last.at - first.at) * 1000) / (now - first.time)
  }
}
