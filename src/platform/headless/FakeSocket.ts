import type { SocketConnection, SocketListener } from '../Platform'

/** A connection whose server is the test. */
export class FakeSocket implements SocketConnection {
  /** What the client sent, a frame each. */
  readonly sent: Uint8Array[] = []
  private isOpen = false
  private isClosed = false

  constructor(
    readonly ip: string,
    readonly port: number,
    private readonly listener: SocketListener,
  ) {}

  /** The server takes the connection. */
  open() {
    if (this.isOpen || this.isClosed) return
    this.isOpen = true
    this.listener.opened()
  }
  /** The server sends. */
  receive(bytes: Uint8Array) {
    if (this.isOpen) this.listener.received(bytes)
  }
  /** Either side ends the connection, or the server never took it. */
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
