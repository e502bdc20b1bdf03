import { FRAME } from './Way'

/** Milliseconds. News of a walk may come late, and then all at once. */
const DELAY = 5000

/** Watches that nobody is faster than their feet. */
export class Stride {
  private since = Number.NEGATIVE_INFINITY
  /** Pixels that the role could have gone, and of which nothing was heard. */
  private open = 0

  constructor(private readonly now: () => number) {}

  /** At so many pixels a frame. Returns whether that can be; if not, nothing counts. */
  take(distance: number, speed: number) {
    const now = this.now()
    this.open = Math.min(this.open + ((now - this.since) / FRAME) * speed, (DELAY / FRAME) * speed)
    this.since = now
    if (distance > this.open) return false
    this.open -= distance
    return true
  }
}
