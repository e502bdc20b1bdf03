/** Milliseconds. The last part of the timeout, in which a busy page can read data that has already arrived. */
const READING_TIME = 1000

/**
 * The timeouts of requests without a response. Browsers send only a few requests at a time, so on a slow network the
 * others wait until earlier files have arrived.
 */
const unanswered = new Set<IdleTimeout>()

/** Aborts a request when nothing has arrived for too long. Until the response begins, data of other files counts too. */
export class IdleTimeout {
  private readonly controller = new AbortController()
  private timer: ReturnType<typeof setTimeout> | undefined

  /** `timeout` is in milliseconds. */
  constructor(private readonly timeout: number) {
    unanswered.add(this)
    this.restart()
  }

  get signal() {
    return this.controller.signal
  }
  /** Call this when the response begins. */
  answered() {
    unanswered.delete(this)
    this.restart()
  }
  /** Call this when data has arrived. */
  received() {
    this.restart()
    for (const timeout of unanswered) timeout.restart()
  }
  private restart() {
    clearTimeout(this.timer)
    const abort = () => this.controller.abort(new Error('No more data is arriving'))
    this.timer = setTimeout(() => {
      this.timer = setTimeout(abort, READING_TIME)
    }, this.timeout - READING_TIME)
  }
  clear() {
    unanswered.delete(this)
    clearTimeout(this.timer)
  }
}
