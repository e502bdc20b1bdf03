const FIRST = 2000
const LONGEST = 10_000

/** Milliseconds until something that could not be had is asked for again: longer each time, for a server in trouble. */
export class RetryPause {
  private length = FIRST

  next() {
    const { length } = this
    this.length = Math.min(2 * length, LONGEST)
    return length
  }
}
