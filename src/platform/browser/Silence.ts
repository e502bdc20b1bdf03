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
    this.timer = setTimeout(() => this.breaking.abort(new Error('Nothing arrives any more')), this.longest)
  }
  end() {
    clearTimeout(this.timer)
  }
}
