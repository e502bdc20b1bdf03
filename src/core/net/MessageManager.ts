import { platform, type SocketConnection } from '../../platform/Platform'
import { app } from '../app'
import { ByteArray } from '../ByteArray'
import { print, reportFault, reportOnce } from '../log'
import type { MessageClass } from '../message'
import { type Frame, readFrames } from './frames'

type SocketHandler = (payload: ByteArray) => void

const LENGTH_BYTES = 2
/** Milliseconds. A page that has drawn no frame for longer counts as hidden. */
const HIDDEN_AFTER = 1000

/**
 * The connection to the game server. A message consists of a 16-bit length, a 16-bit code and the payload; one packet
 * can contain several. Messages wait for the next frame of the game, and an error in one does not affect the others. A
 * hidden page draws no frames and handles messages as they arrive. Otherwise it would freeze on its return.
 */
export class MessageManager {
  private readonly handlers = new Map<number, SocketHandler>()
  /** All message types that have a handler. */
  readonly handledMessages: MessageClass[] = []
  /** Received packets, as iterators over the messages that are not handled yet. */
  private readonly arrivals: Iterator<Frame, void>[] = []
  private lastFrameTime = 0
  /** When messages from the server were last handled. */
  lastMessageAt = Number.NEGATIVE_INFINITY
  /** When this connection was opened. Requests from before that get no answer any more. */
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

  /** While true, a closed connection is not reported. */
  setIgnoreClose(ignore: boolean) {
    this.ignoreClose = ignore
  }

  /** Replaces any earlier connection. Reports either success or failure, never both. */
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
        // The last message often says why the server closes. Its handler may open a new connection.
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

  /**
   * Closes the connection, if there is one, and drops messages that are not handled yet. Reported like any other close.
   */
  close() {
    this.arrivals.length = 0
    this.socket?.close()
  }

  /** Gives up the connection. Anything that it still receives is ignored. */
  private drop() {
    const old = this.socket
    this.socket = undefined
    this.connected = false
    this.arrivals.length = 0
    old?.close()
  }

  // Requests

  /**
   * The shared output buffer, positioned at the payload. Returns `undefined` while another message is being written:
   * the new one is lost then.
   */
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

  /** Sends the message, or drops it if there is no connection. Either way, the buffer is free again. */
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

  /** Each code has one handler. A new one replaces it. */
  addSocketHandler(code: number, handler: SocketHandler) {
    this.handlers.set(code, handler)
  }

  /**
   * Handles a type of message. Each one is read completely before it is applied, so a damaged one changes nothing.
   * Messages for which `isReadable` returns false are skipped.
   */
  handle<T>(message: MessageClass<T>, apply: (answer: T) => void, isReadable = (_: ByteArray) => true) {
    const read = (payload: ByteArray) => {
      if (!isReadable(payload)) return undefined
      payload.setPosition(0)
      return message.read(payload)
    }
    this.addSocketHandler(message.code, (payload) => {
      const answer = unlessDamaged(`Message ${message.code}`, () => read(payload))
      if (answer !== undefined) apply(answer)
    })
    this.handledMessages.push(message)
  }

  private dispatchArrivals() {
    if (!this.arrivals.length) return
    // A handler may close the connection, which empties the queue.
    while (this.arrivals[0]) {
      const [packet] = this.arrivals
      const frame = unlessDamaged('Frame', () => packet?.next().value)
      if (frame) this.dispatchFrame(frame)
      else this.arrivals.shift()
    }
    this.lastMessageAt = platform.clock.elapsed()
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

  // Part of the agreed interface, not called yet

  sendEmptyMessage(code: number) {
    const buffer = this.getMessageOut(code)
    if (buffer) this.send(buffer)
  }
}

/**
 * Returns `undefined` if the data is damaged, which is the sender's fault. Other errors are our own and are rethrown.
 */
function unlessDamaged<T>(what: string, read: () => T) {
  try {
    return read()
  } catch (error) {
    if (!(error instanceof RangeError)) throw error
    reportOnce(what, error)
    return undefined
  }
}
