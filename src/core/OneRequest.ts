import { platform } from '../platform/Platform'

/** After so many milliseconds the answer counts as lost. */
const PATIENCE = 3000

/** A request that spends something: until it is answered, a second tap does nothing. */
export class OneRequest {
  private sentAt: number | undefined

  get isOnItsWay() {
    return this.sentAt !== undefined && platform.clock.elapsed() - this.sentAt < PATIENCE
  }
  send(request: () => void) {
    if (this.isOnItsWay) return
    this.sentAt = platform.clock.elapsed()
    request()
  }
  /** Called with whatever tells the answer, and when another thing is chosen. */
  answered() {
    this.sentAt = undefined
  }
}
