import { platform } from '../platform/Platform'
import { app } from './app'

/** Milliseconds after which a server that is still heard has refused without a word. */
const PATIENCE = 3000

/**
 * A request that spends something: until it is answered, a second tap does nothing. Where the server cannot tell the
 * second from a next step, it stands in the model that the answer changes, and so outlives its window.
 */
export class OneRequest {
  private sentAt: number | undefined

  /** While nothing at all is heard, the answer is only late. */
  get isOnItsWay() {
    const { connectedAt, heardAt } = app.messageManager
    return this.sentAt !== undefined && this.sentAt >= connectedAt && heardAt - this.sentAt < PATIENCE
  }
  send(request: () => void) {
    if (this.isOnItsWay) return
    this.sentAt = platform.clock.elapsed()
    request()
  }
  /** Called with whatever tells the answer, and with nothing else. */
  answered() {
    this.sentAt = undefined
  }
}
