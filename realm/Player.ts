import type { WebSocket } from 'ws'
import type { MessageClass } from '../src/core/message'
import { writeFrame } from '../src/core/net/frames'
import { MS } from '../src/core/utils/times'
import { LogoutAnswer } from '../src/net/common/commonMessages'
import type { HostileLink } from './HostileLink'
import type { Role } from './Role'

/** Bytes that a client may leave unread. */
const MOST_UNREAD = 2 ** 22
const MOST_FAULTS = 20
/**
 * Requests that may come at once, and for how many each second makes room. A client that enters the game, or opens one
 * window after the other, sends some fifty, and a busy fighter twenty a second.
 */
const MOST_REQUESTS = 500
const PACE = 50
/** Bytes of a request that count as another one: what is long takes long. */
const LENGTH = 200

/** Somebody who is connected, at first without an account and a role. */
export class Player {
  account = ''
  serverId = 0
  private enteredRole: Role | undefined
  private faults = 0
  /** Those that are not forgotten yet, at a time in milliseconds. */
  private requests = { time: 0, count: 0 }
  private readonly farewells: (() => void)[] = []

  constructor(
    private readonly socket: WebSocket,
    private readonly link: HostileLink | undefined,
  ) {}

  /** Only in the game; whoever asks for it before has sent a message too early. */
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
  /** One that goes to many players is only written once. */
  sendFrame(frame: Uint8Array) {
    if (this.socket.bufferedAmount > MOST_UNREAD) return this.socket.terminate()
    for (const packet of this.link?.pass(frame) ?? [frame]) this.socket.send(packet)
  }

  close() {
    this.socket.close()
  }
  /** The client shows the reason. */
  dismiss(reason: number) {
    this.send(LogoutAnswer, { reason })
    this.close()
  }

  /** Counts one more request of so many bytes, at that time in milliseconds. */
  isFlooding(now: number, bytes: number) {
    const { time, count } = this.requests
    const forgotten = ((now - time) / MS.second) * PACE
    this.requests = { time: now, count: Math.max(0, count - forgotten) + 1 + bytes / LENGTH }
    return this.requests.count > MOST_REQUESTS
  }
  /** Counts messages that cannot be read, and ends the connection after too many. */
  blame(error: unknown) {
    if (++this.faults === 1) console.warn('A client sent what cannot be read:', error)
    if (this.faults === MOST_FAULTS) this.close()
  }

  /** To be done when the connection ends: `player.onLeave(realm.every(MS.second, …))`. */
  onLeave(farewell: () => void) {
    this.farewells.push(farewell)
  }
  takeFarewells() {
    return this.farewells.splice(0)
  }
}
