import { FRAME } from './TimedWalk'

/** Milliseconds. Reports of a walk may be delayed and then arrive all at once. */
const MAX_DELAY = 5000

/** Checks that a role does not move faster than it can. */
export class SpeedCheck {
  private since = Number.NEGATIVE_INFINITY
  /** Pixels that the role could have walked since its last report. */
  private open = 0

  constructor(private readonly now: () => number) {}

  /** Returns whether the role can have moved this far. If not, nothing is counted. `speed` is in pixels per frame. */
  take(distance: number, speed: number) {
    const now = this.now()
    this.open = Math.min(this.open + ((now - this.since) / FRAME) * speed, (MAX_DELAY / FRAME) * speed)
    this.since = now
    if (distance > this.open) return false
    this.open -= distance
    return true
  }
}
