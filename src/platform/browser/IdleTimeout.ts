/** Milliseconds. The last part of the timeout, in which a busy page can read data that has already arrived. */
const READING_TIME = 1000

/** Aborts a request when nothing has arrived for too long. */
export class IdleTimeout {
  private readonly controller = new AbortController()
  private timer: ReturnType<typeof setTimeout> | undefined

  /** `timeout` is in milliseconds. */
  constructor(private readonly timeout: number) {
    this.restart()
  }

  get signal() {
    return this.controller.signal
  }
  restart() {
    this.clear()
    const abort = () => this.controller.abort(new Error('No more data is arriving'))
    this.timer = setTimeout(() => {
      this.timer = setTimeout(abort, READING_TIME)
    }, this.timeout - READING_TIME)
  }
  clear() {
    clearTimeout(this.timer)
  }
}
