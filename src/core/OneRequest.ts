import { platform } from '../platform/Platform'
import { app } from './app'

/** Milliseconds. If the server sends other messages for this long but no answer, the request counts as refused. */
const ANSWER_TIMEOUT = 3000

/**
 * Guards a request that spends something: until it is answered, further taps do nothing. If the server could take a
 * repeated request for the next step, keep this object in the data model, so that it survives closing the window.
 */
export class OneRequest {
  private sentAt: number | undefined

  /** As long as the server is silent altogether, the answer counts as late, not lost. */
  get isPending() {
    const { connectedAt, lastMessageAt } = app.messageManager
    return this.sentAt !== undefined && this.sentAt >= connectedAt && lastMessageAt - this.sentAt < ANSWER_TIMEOUT
  }
  send(request: () => void) {
    if (this.isPending) return
    this.sentAt = platform.clock.elapsed()
    request()
  }
  /** Call this when a message answers the request, but not for unrelated changes. */
  answered() {
    this.sentAt = undefined
  }
}
