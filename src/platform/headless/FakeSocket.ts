import type { SocketConnection, SocketListener } from '../Platform'

/** A connection in which the test plays the server. */
export class FakeSocket implements SocketConnection {
  /** Everything that the client has sent, one frame per entry. */
  readonly sent: Uint8Array[] = []
  private isOpen = false
  private isClosed = false

  constructor(
    readonly ip: string,
    readonly port: number,
    private readonly listener: SocketListener,
  ) {}

  /** The server accepts the connection. */
  open() {
    if (this.isOpen || this.isClosed) return
    this.isOpen = true
    this.listener.opened()
  }
  /** The server sends these bytes. */
  receive(bytes: Uint8Array) {
    if (this.isOpen) this.listener.received(bytes)
  }
  /** Either side closes the connection, or the server never accepted it. */
  close() {
    if (this.isClosed) return
    this.isOpen = false
    this.isClosed = true
    this.listener.closed()
  }

  send(bytes: Uint8Array) {
    if (this.isOpen) this.sent.push(bytes)
  }
}
