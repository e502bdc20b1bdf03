const FIRST_PAUSE = 2000
const LONGEST_PAUSE = 10_000

/** The pauses between retries, in milliseconds. They get longer, to go easy on a server in trouble. */
export class RetryPause {
  private length = FIRST_PAUSE

  next() {
    const { length } = this
    this.length = Math.min(2 * length, LONGEST_PAUSE)
    return length
  }
}
