import { platform, type SocketConnection } from '../../platform/Platform'
import { app } from '../app'
import { ByteArray } from '../ByteArray'
import { print, reportFault, reportOnce } from '../log'
import type { MessageClass } from '../message'
import { type Frame, readFrames } from './frames'

type SocketHandler = (payload: ByteArray) => void

const LENGTH_BYTES = 2
/** Milliseconds. A page that has drawn nothing for longer is hidden. */
const HIDDEN_AFTER = 1000

/**
 * The socket to the game server. A frame is the 16-bit length of what follows, a 16-bit code and the payload; one
 * packet may hold several. Arrivals wait for the next frame of the game, and nothing that they hold can stop it. A hidden
 * page, which has no such frames, hears them as they come: it would freeze on its return over all that had piled up.
 */
export class MessageManager {
  private readonly handlers = new Map<number, SocketHandler>()
  /** What the client understands. */
  readonly handledMessages: MessageClass[] = []
  /** Each packet with what is left of it. */
  private readonly arrivals: Iterator<Frame, void>[] = []
  private lastFrameTime = 0
  /** When the server was last heard, and all that it had said by then was applied. */
  heardAt = Number.NEGATIVE_INFINITY
  /** When this connection was made. What was asked before is not answered any more. */
  connectedAt = Number.NEGATIVE_INFINITY
  private readonly out = new ByteArray(1024)
  private outCode: number | undefined
  private socket: SocketConnection | undefined
  private connected = false
  private ignoreClose = false
  private onConnected: (() => void) | undefined
  private onClosed: (() => void) | undefined
  private onConnectFailed: (() => void) | undefined

  start() {
    app.ticker.addFrameCallback(this.onFrame, this)
  }
  private onFrame() {
    this.lastFrameTime = platform.clock.elapsed()
    this.dispatchArrivals()
  }

  get isConnected() {
    return this.connected
  }

  setCallbacks(onConnected: () => void, onClosed: () => void, onConnectFailed: () => void, target: object) {
    this.onConnected = onConnected.bind(target)
    this.onClosed = onClosed.bind(target)
    this.onConnectFailed = onConnectFailed.bind(target)
  }

  /** Closes are not reported while set. */
  setIgnoreClose(ignore: boolean) {
    this.ignoreClose = ignore
  }

  /** One of connected and failed is reported, never both. An earlier connection is given up. */
  connectServer(ip: string, port: number) {
    this.drop()
    const socket = platform.openSocket(ip, port, {
      opened: () => {
        if (socket !== this.socket) return
        this.connected = true
        this.connectedAt = platform.clock.elapsed()
        this.onConnected?.()
      },
      received: (bytes) => {
        if (socket !== this.socket) return
        this.arrivals.push(readFrames(bytes))
        if (platform.clock.elapsed() - this.lastFrameTime > HIDDEN_AFTER) this.dispatchArrivals()
      },
      closed: () => {
        if (socket !== this.socket) return
        // The last message often tells why. Whoever hears it may connect anew.
        this.dispatchArrivals()
        if (socket !== this.socket) return
        const wasConnected = this.connected
        this.drop()
        if (!wasConnected) this.onConnectFailed?.()
        else if (!this.ignoreClose) this.onClosed?.()
      },
    })
    this.socket = socket
  }

  /** Reported like any other close. What is not read by now is not read any more. Harmless without a connection. */
  close() {
    this.arrivals.length = 0
    this.socket?.close()
  }

  /** What an old connection still says is not heard. */
  private drop() {
    const old = this.socket
    this.socket = undefined
    this.connected = false
    this.arrivals.length = 0
    old?.close()
  }

  // Requests

  /** The shared outgoing buffer at its payload; none while an unsent message holds it, and that request is lost. */
  getMessageOut(code: number): ByteArray | undefined {
    if (this.outCode !== undefined) {
      print(`Message ${code} is lost: ${this.outCode} was never sent`)
      return undefined
    }
    this.outCode = code
    this.out.clear()
    this.out.writeShort(0)
    this.out.writeShort(code)
    return this.out
  }

  /** Dropped without a connection; the buffer is free again in any case. */
  send(buffer: ByteArray) {
    this.outCode = undefined
    if (!this.connected) return
    buffer.setPosition(0)
    buffer.writeShort(buffer.length - LENGTH_BYTES)
    this.socket?.send(buffer.toBytes())
  }

  request<W>(message: MessageClass<unknown, W>, values: NoInfer<W>) {
    const buffer = this.getMessageOut(message.code)
    if (!buffer) return
    try {
      message.write(buffer, values)
    } catch (error) {
      this.outCode = undefined
      throw error
    }
    this.send(buffer)
  }

  // Answers

  /** One handler a code; the last one wins. */
  addSocketHandler(code: number, handler: SocketHandler) {
    this.handlers.set(code, handler)
  }

  /**
   * Reads the whole message before it is applied, so that a damaged one changes nothing. What `isReadable` refuses by its
   * first bytes is not read.
   */
  handle<T>(message: MessageClass<T>, apply: (answer: T) => void, isReadable = (_: ByteArray) => true) {
    const read = (payload: ByteArray) => {
      if (!isReadable(payload)) return undefined
      payload.setPosition(0)
      return message.read(payload)
    }
    this.addSocketHandler(message.code, (payload) => {
      const answer = unlessCutOff(`Message ${message.code}`, () => read(payload))
      if (answer !== undefined) apply(answer)
    })
    this.handledMessages.push(message)
  }

  private dispatchArrivals() {
    if (!this.arrivals.length) return
    // A handler may close the connection, which empties the queue.
    while (this.arrivals[0]) {
      const [packet] = this.arrivals
      const frame = unlessCutOff('Frame', () => packet?.next().value)
      if (frame) this.dispatchFrame(frame)
      else this.arrivals.shift()
    }
    this.heardAt = platform.clock.elapsed()
  }

  private dispatchFrame({ code, payload }: Frame) {
    const handler = this.handlers.get(code)
    if (!handler) return print('未处理协议', code)
    try {
      handler(payload)
    } catch (error) {
      reportFault(`Message ${code}`, error)
    }
  }

  // Agreed on, not used yet

  sendEmptyMessage(code: number) {
    const buffer = this.getMessageOut(code)
    if (buffer) this.send(buffer)
  }
}

/** What is too short to be read is the sender's fault; everything else that throws is ours. */
function unlessCutOff<T>(what: string, read: () => T) {
  try {
    return read()
  } catch (error) {
    if (!(error instanceof RangeError)) throw error
    reportOnce(what, error)
    return undefined
  }
}
