import { WebSocket } from 'ws'
import type { SocketListener } from '../../src/platform/Platform'

/** The real connection of a client without a browser. */
export function openSocket(ip: string, port: number, listener: SocketListener) {
  const socket = new WebSocket(`ws://${ip}:${port}`)
  socket.on('open', () => listener.opened())
  socket.on('message', (packet: Buffer) => listener.received(packet))
  // A close always follows.
  socket.on('error', () => {})
  socket.on('close', () => listener.closed())
  return {
    send: (bytes: Uint8Array) => socket.send(bytes),
    close: () => socket.close(),
    /** All that has been sent is there, and so is what it was answered with at once. Until it opens, or has ended. */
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
