/** Milliseconds that the requests of a player may take before the others have their turn. */
const TURN = 1
/** A client that sends faster than it can be answered is disconnected. */
const MAX_WAITING = 1000

/**
 * Answers the requests of one player in their order. Usually this happens at once. If they take long, other players are
 * served in between, so that nobody can keep them waiting.
 */
export class RequestQueue {
  private readonly waiting: (() => void)[] = []
  /** Milliseconds since the last pause. */
  private used = 0

  get isFull() {
    return this.waiting.length > MAX_WAITING
  }
  add(answer: () => void) {
    this.waiting.push(answer)
    if (this.waiting.length === 1 && this.used < TURN) this.work()
  }
  resume() {
    this.used = 0
    this.work()
  }
  private work() {
    while (this.waiting.length && this.used < TURN) {
      const start = performance.now()
      this.waiting[0]?.()
      this.waiting.shift()
      this.used += performance.now() - start
    }
    if (this.used < TURN) return
    paused.push(this)
    schedule()
  }
}

/** Queues that continue one after the other, as soon as new requests of other players have been answered. */
const paused: RequestQueue[] = []
let isScheduled = false
function schedule() {
  if (isScheduled || !paused.length) return
  isScheduled = true
  setImmediate(() => {
    isScheduled = false
    paused.shift()?.resume()
    schedule()
  })
}
