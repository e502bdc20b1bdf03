import type { SocketConnection, SocketListener } from '../Platform'

/**
 * Milliseconds. Some browsers close the connection as soon as the player reloads the page, but show the old page until
 * the new one arrives. The game must not report a lost connection meanwhile.
 */
const LONGEST_RELOAD = 5000

/** A binary WebSocket, encrypted if the page is. */
export class BrowserSocket implements SocketConnection {
  private socket: WebSocket | undefined
  private isClosed = false

  constructor(
    host: string,
    port: number,
    private readonly listener: SocketListener,
  ) {
    try {
      this.socket = new WebSocket(`${location.protocol === 'https:' ? 'wss' : 'ws'}://${host}:${port}`)
    } catch {
      // The browser rejects this address, so treat the server as unreachable.
      this.close()
      return
    }
    this.socket.binaryType = 'arraybuffer'
    this.socket.onopen = () => listener.opened()
    this.socket.onmessage = ({ data }) => {
      if (data instanceof ArrayBuffer) listener.received(new Uint8Array(data))
    }
    this.socket.onclose = () => this.closed()
    addEventListener('beforeunload', () => {
      if (this.socket) this.socket.onclose = () => setTimeout(() => this.closed(), LONGEST_RELOAD)
    })
  }

  send(bytes: Uint8Array) {
    if (this.socket?.readyState === WebSocket.OPEN) this.socket.send(bytes as Uint8Array<ArrayBuffer>)
  }

  /** Reports the close right away, without waiting for the server to confirm it. */
  close() {
    this.socket?.close()
    queueMicrotask(() => this.closed())
  }

  private closed() {
    if (this.isClosed) return
    this.isClosed = true
    if (this.socket) this.socket.onopen = this.socket.onmessage = this.socket.onclose = null
    this.listener.closed()
  }
}
