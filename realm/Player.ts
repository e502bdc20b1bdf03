import type { WebSocket } from 'ws'
import type { MessageClass } from '../src/core/message'
import { writeFrame } from '../src/core/net/frames'
import { MS } from '../src/core/utils/times'
import { LogoutAnswer } from '../src/net/common/commonMessages'
import type { HostileLink } from './HostileLink'
import { RequestQueue } from './RequestQueue'
import type { Role } from './Role'

/** Bytes that may wait to be sent. A client that reads too slowly is disconnected. */
const MAX_UNREAD_BYTES = 2 ** 22
/** Unreadable messages until a client is disconnected. */
const MAX_FAULTS = 20
/** Requests that a client may send at once. Entering the game or opening all windows takes about fifty. */
const MAX_REQUESTS = 500
/** Requests that a client may send every second without end. A busy fight takes about twenty. */
const REQUESTS_PER_SECOND = 50
/** Every so many bytes count as another request, because long requests take longer to process. */
const BYTES_PER_REQUEST = 200

/** A connected client. At first it has no account and no role. */
export class Player {
  account = ''
  serverId = 0
  readonly queue = new RequestQueue()
  private enteredRole: Role | undefined
  private faults = 0
  /** The current count. It falls by REQUESTS_PER_SECOND each second; `time` is the last update in milliseconds. */
  private requests = { time: 0, count: 0 }
  /** Frames that were not sent yet. */
  private waiting: Uint8Array[] = []
  /** The latest ping that was not answered yet. */
  private ping: Buffer | undefined
  private lastReceipt = 0
  private confirmedReceipt = 0
  private readonly leaveCallbacks: (() => void)[] = []

  constructor(
    private readonly socket: WebSocket,
    private readonly link: HostileLink | undefined,
  ) {
    socket.on('pong', (receipt) => {
      this.confirmedReceipt = Number(receipt)
    })
  }

  /** Throws if the player has not entered the game yet. */
  get role(): Role {
    if (!this.enteredRole) throw new Error('This player has not entered the game')
    return this.enteredRole
  }
  get isInGame() {
    return this.enteredRole !== undefined
  }
  enter(role: Role) {
    this.enteredRole = role
  }

  send<W>(message: MessageClass<unknown, W>, values: NoInfer<W>) {
    this.sendFrame(writeFrame(message, values))
  }
  /** Sends a frame that is already encoded, so that a message to many players is encoded only once. */
  sendFrame(frame: Uint8Array) {
    if (this.link) this.waiting.push(...this.link.pass(frame))
    else this.waiting.push(frame)
  }
  /**
   * Sends everything since the last call in one packet. The server calls it after each request of the player and in
   * each tick, because in a crowd a packet for each frame would take most of its time.
   */
  flush() {
    const { waiting, socket } = this
    if (!waiting.length) return
    this.waiting = []
    if (this.unreadBytes > MAX_UNREAD_BYTES) return socket.terminate()
    // A damaged frame would make the rest of its packet unreadable.
    const packets = this.link || waiting.length === 1 ? waiting : [Buffer.concat(waiting)]
    for (const packet of packets) socket.send(packet)
  }

  /** Bytes that wait until the client has read others. */
  get unreadBytes() {
    return this.socket.bufferedAmount
  }

  /** Tells the client that it has received everything from before its ping. Many pings at once get one answer. */
  answerPing(ping: Buffer) {
    const isWaiting = this.ping !== undefined
    this.ping = ping
    if (isWaiting) return
    setImmediate(() => {
      this.flush()
      this.socket.pong(this.ping)
      this.ping = undefined
    })
  }

  /**
   * Makes the client confirm that it has received everything so far. Pass the result to `hasReceived`. Requests prove
   * nothing: after a lost connection, they can arrive long after the client has given it up.
   */
  requestReceipt() {
    const receipt = ++this.lastReceipt
    setImmediate(() => {
      this.flush()
      this.socket.ping(String(receipt))
    })
    return receipt
  }
  hasReceived(receipt: number) {
    return receipt <= this.confirmedReceipt
  }

  /** Ends the connection once everything was sent. Until the client agrees, it can go on sending. */
  close() {
    this.flush()
    this.socket.close()
  }
  /** Ends the connection at once. */
  disconnect() {
    this.socket.terminate()
  }
  /** Ends the connection. The client shows the reason. */
  logOut(reason: number) {
    this.send(LogoutAnswer, { reason })
    this.close()
  }

  /** `now` is in milliseconds. An expensive request counts as several: `cost`. */
  countRequest(now: number, cost: number) {
    const { time, count } = this.requests
    const forgotten = ((now - time) / MS.second) * REQUESTS_PER_SECOND
    this.requests = { time: now, count: Math.max(0, count - forgotten) + cost }
  }
  /** In milliseconds: when the client last sent anything. */
  get activeAt() {
    return this.requests.time
  }
  /** Counts everything that arrives, also what is no request. */
  countBytes(now: number, bytes: number) {
    this.countRequest(now, bytes / BYTES_PER_REQUEST)
  }
  get hasTooManyRequests() {
    return this.requests.count > MAX_REQUESTS
  }
  /** Counts an unreadable message. */
  countFault() {
    this.faults++
  }
  get hasTooManyFaults() {
    return this.faults >= MAX_FAULTS
  }

  /** Registers a callback for the end of the connection: `player.onLeave(realm.every(MS.second, …))`. */
  onLeave(callback: () => void) {
    this.leaveCallbacks.push(callback)
  }
  takeLeaveCallbacks() {
    return this.leaveCallbacks.splice(0)
  }
}
