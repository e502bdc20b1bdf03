import { WebSocket } from 'ws'
import type { SocketListener } from '../../src/platform/Platform'

/** Opens a real connection for a client without a browser. */
export function openSocket(ip: string, port: number, listener: SocketListener) {
  const socket = new WebSocket(`ws://${ip}:${port}`)
  socket.on('open', () => listener.opened())
  socket.on('message', (packet: Buffer) => {
    // Like a browser's socket, receive nothing after `close`.
    if (socket.readyState === WebSocket.OPEN) listener.received(packet)
  })
  // Nothing to do here: a close event always follows.
  socket.on('error', () => {})
  socket.on('close', () => listener.closed())
  return {
    send: (bytes: Uint8Array) => socket.send(bytes),
    close: () => socket.close(),
    /**
     * Resolves when everything that was sent has arrived and its immediate answers are here, or when the connection has
     * opened or ended.
     */
    settled: () =>
      new Promise<void>((done) => {
        if (socket.readyState === WebSocket.CLOSED) return done()
        const end = () => {
          socket.off('open', end).off('pong', end).off('close', end)
          done()
        }
        socket.on('open', end).on('pong', end).on('close', end)
        if (socket.readyState === WebSocket.OPEN) socket.ping()
      }),
  }
}
