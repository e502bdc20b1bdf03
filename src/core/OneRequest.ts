import { platform } from '../platform/Platform'
import { after } from './after'
import { app } from './app'

/** Milliseconds after which a request without an answer may have been refused. */
const ANSWER_TIMEOUT = 3000
/** Milliseconds after which the answer to a heartbeat counts as lost. */
const HEARTBEAT_TIMEOUT = 30_000

/**
 * Guards a request that spends something: until it is answered, further taps do nothing. If the server could take a
 * repeated request for the next step, keep this object in the data model, so that it survives closing the window.
 */
export class OneRequest {
  private sentAt: number | undefined
  private cancelCheck = () => {}

  /**
   * The request counts as refused if the server has answered a later heartbeat instead. Other messages prove nothing: on
   * a slow network, they may have been on their way before the request arrived.
   */
  get isPending() {
    const { connectedAt, lastMessageAt } = app.messageManager
    if (this.sentAt === undefined || this.sentAt < connectedAt) return false
    const isHandled = app.commonMessageSender.handledUntil >= this.sentAt
    return lastMessageAt - this.sentAt < (isHandled ? ANSWER_TIMEOUT : HEARTBEAT_TIMEOUT)
  }
  send(request: () => void) {
    if (this.isPending) return
    this.sentAt = platform.clock.elapsed()
    this.cancelCheck()
    this.cancelCheck = after(ANSWER_TIMEOUT, () => app.commonMessageSender.askWhenHandled())
    request()
  }
  /** Call this when a message answers the request, but not for unrelated changes. */
  answered() {
    this.sentAt = undefined
    this.cancelCheck()
  }
}
