import { WebSocket } from 'ws'
import type { Platform } from '../../src/platform/Platform'

/** The real connection of a client without a browser. */
export const openSocket: Platform['openSocket'] = (ip, port, listener) => {
  const socket = new WebSocket(`ws://${ip}:${port}`)
  socket.on('open', () => listener.opened())
  socket.on('message', (packet: Buffer) => listener.received(packet))
  socket.on('close', () => listener.closed())
  return { send: (bytes) => socket.send(bytes), close: () => socket.close() }
}
