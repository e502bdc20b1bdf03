/** Milliseconds for what came while the page was too busy to read it. */
const READING = 1000

/** Breaks a connection off when it says nothing for too long. */
export class Silence {
  private readonly breaking = new AbortController()
  private timer: ReturnType<typeof setTimeout> | undefined

  /** In milliseconds. */
  constructor(private readonly longest: number) {
    this.interrupt()
  }

  get signal() {
    return this.breaking.signal
  }
  interrupt() {
    this.end()
    const breakOff = () => this.breaking.abort(new Error('Nothing arrives any more'))
    this.timer = setTimeout(() => {
      this.timer = setTimeout(breakOff, READING)
    }, this.longest - READING)
  }
  end() {
    clearTimeout(this.timer)
  }
}
