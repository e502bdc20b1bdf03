import { createServer, type IncomingMessage, type Server } from 'node:http'
import type { Duplex } from 'node:stream'
import { type WebSocket, WebSocketServer } from 'ws'
import type { ByteArray } from '../src/core/ByteArray'
import { errorText } from '../src/core/log'
import type { MessageClass } from '../src/core/message'
import { readFrames } from '../src/core/net/frames'
import { MS, SECONDS } from '../src/core/utils/times'
import type { TemplateRegistry } from '../src/data/tables/TemplateRegistry'
import { MESSAGETYPE } from '../src/data/types/MessageType'
import { endSlowest } from './endSlowest'
import { HostileLink, seededChance } from './HostileLink'
import { Player } from './Player'
import type { Role } from './Role'
import { readTemplates } from './readTemplates'
import { WebRequests } from './WebRequests'

export interface RealmOptions {
  /** Milliseconds since 1970. */
  now?: () => number
  /** The server's day at the start, and the age in days of each new role. 1 if left out. */
  day?: number
  /** If true, new roles are far advanced and carry something for every window. */
  isGrown?: boolean
  /** If true, players log in on a page of the operator, where they can also pay. */
  hasOperatorLogin?: boolean
  /** Returns random numbers from 0 up to, but not including, 1. */
  random?: () => number
  /** If set, frames to clients are damaged at random. The same seed does the same damage. */
  hostileSeed?: number
  /** The practice tables. Without them, those of the built content are used. */
  templates?: TemplateRegistry
}

interface Timer {
  at: number
  /** 0 = runs only once. */
  interval: number
  run: () => void
}

/** Milliseconds between two checks of the timers. */
const TICK = 50
/** Warnings about clients that are printed in a minute. A flood of them would fill the disk. */
const MAX_WARNINGS = 30
/** The most connections that have not logged in. On a slow network, clients load files for minutes before that. */
const MAX_WAITING = 500
/** The longest frame, including its length field. */
const LONGEST_PACKET = 0xffff + 2
/**
 * Whether the request comes from a page of another site, which could play in the visitor's name. Only browsers send an
 * origin.
 */
const isForeign = ({ headers: { origin, host } }: IncomingMessage) =>
  origin !== undefined && (!URL.canParse(origin) || new URL(origin).host !== host)
const knownCodes = new Set<number>(Object.values(MESSAGETYPE))

/** Returns a clock that runs on when the computer's clock is set back, so that the game does not stand still. */
function steady(now: () => number) {
  let ahead = 0
  let last = now()
  return () => {
    const time = now()
    ahead = Math.max(ahead, last - time)
    last = time + ahead
    return last
  }
}

/**
 * The practice server: a small operator and a game server in one process, with everything in memory. Features register
 * the answers to their messages.
 */
export class Realm {
  /** Milliseconds since 1970. Never goes back. */
  readonly now: () => number
  /** Seconds. The age of the server at its start, and of each new role. */
  readonly initialAge: number
  /** In seconds since 1970. */
  readonly openedAt: number
  readonly isGrown: boolean
  readonly hasOperatorLogin: boolean
  readonly random: () => number
  readonly templates: TemplateRegistry
  readonly players = new Set<Player>()
  /** The roles of all accounts, by id. */
  readonly roles = new Map<number, Role>()
  readonly web = new WebRequests((what, run) => this.guard(what, run))

  /**
   * By message code. Each function reads a request and returns a function that answers it, because only errors while
   * reading are the client's fault.
   */
  private readonly answers = new Map<number, (player: Player, payload: ByteArray) => () => void>()
  private readonly costs = new Map<number, number>()
  private readonly conditions = new Map<number, (player: Player) => boolean>()
  private readonly earlyCodes = new Set<number>()
  private readonly enterCallbacks: ((player: Player) => void)[] = []
  private readonly timers = new Set<Timer>()
  private readonly reported = new Set<string>()
  /** Warnings about clients in this minute. */
  private warnings = 0
  private readonly sockets = new WebSocketServer({ noServer: true, maxPayload: LONGEST_PACKET, autoPong: false })
  private readonly hostileChance: (() => number) | undefined
  private ticks: NodeJS.Timeout | undefined

  constructor(options: RealmOptions = {}) {
    const {
      now = Date.now,
      day = 1,
      isGrown = false,
      hasOperatorLogin = false,
      random = Math.random,
      hostileSeed,
    } = options
    this.now = steady(now)
    this.initialAge = (day - 1) * SECONDS.day
    this.openedAt = this.seconds - this.initialAge
    this.random = random
    this.isGrown = isGrown
    this.hasOperatorLogin = hasOperatorLogin
    this.templates = options.templates ?? readTemplates()
    if (hostileSeed !== undefined) this.hostileChance = seededChance(hostileSeed)
    this.every(MS.minute, () => {
      this.warnings = 0
    })
  }

  /** Whole seconds since 1970, the unit of most messages. */
  get seconds() {
    return Math.floor(this.now() / MS.second)
  }
  get playersInGame() {
    return [...this.players].filter((player) => player.isInGame)
  }

  // For features

  /** Returns a random item, or `undefined` if the list is empty. */
  pick<T>(list: readonly T[]) {
    return list[Math.floor(this.random() * list.length)]
  }
  /** Picks `count` random items. The same one may come more than once. */
  draw<T>(list: readonly T[], count: number) {
    return Array.from({ length: count }, () => this.pick(list)).flatMap((item) => (item === undefined ? [] : [item]))
  }
  shuffle<T>(list: readonly T[]) {
    const drawn = list.map((item) => ({ item, order: this.random() }))
    return drawn.sort((a, b) => a.order - b.order).map(({ item }) => item)
  }

  /**
   * Registers the only handler of a message. It is called with the decoded request. If answering takes much longer than
   * usual, `cost` is the number of requests that it counts as.
   */
  on<T>(message: MessageClass<T>, answer: (player: Player, request: T) => void, { cost = 1 } = {}) {
    this.costs.set(message.code, cost)
    this.answers.set(message.code, (player, payload) => {
      const request = message.read(payload)
      return () => {
        if (!player.isInGame && !this.earlyCodes.has(message.code)) return
        if (this.conditions.get(message.code)?.(player) ?? true) answer(player, request)
      }
    })
  }
  /** Answers these messages also before the player has entered the game. All others are ignored until then. */
  answerEarly(...messages: MessageClass[]) {
    for (const { code } of messages) this.earlyCodes.add(code)
  }
  /** Ignores these messages from players who do not meet the condition. */
  restrict(isAllowed: (player: Player) => boolean, ...messages: MessageClass[]) {
    for (const { code } of messages) this.conditions.set(code, isAllowed)
  }
  /** Registers a callback for every player who enters the game. */
  onEnter(callback: (player: Player) => void) {
    this.enterCallbacks.push(callback)
  }
  enter(player: Player, role: Role) {
    player.enter(role)
    role.player = player
    for (const callback of this.enterCallbacks) this.guard('Callback for a new player', () => callback(player))
  }

  /** Called when the connection ends, or earlier when the same account logs in again. */
  leave(player: Player) {
    if (!this.players.delete(player)) return
    if (player.isInGame) player.role.player = undefined
    for (const callback of player.takeLeaveCallbacks()) this.guard('Callback for a leaving player', callback)
  }

  /** `after` and `every` return a function that stops the timer. */
  after(milliseconds: number, run: () => void) {
    return this.addTimer({ at: this.now() + milliseconds, interval: 0, run })
  }
  every(milliseconds: number, run: () => void) {
    return this.addTimer({ at: this.now() + milliseconds, interval: milliseconds, run })
  }
  /** Calls back for each player who has entered the game, one after the other, so that no tick has to handle all. */
  everyPlayer(milliseconds: number, look: (player: Player) => void) {
    this.onEnter((player) => player.onLeave(this.every(milliseconds, () => look(player))))
  }
  private addTimer(timer: Timer) {
    this.timers.add(timer)
    return () => {
      this.timers.delete(timer)
    }
  }

  /** Prints an error that a client has caused or reported. */
  warnAboutClient(...text: string[]) {
    if (this.warnings++ < MAX_WARNINGS) console.warn(...text)
  }

  // For the code that runs the server

  /** Runs the timers that are due, and sends players what has happened since. */
  tick() {
    const now = this.now()
    for (const timer of [...this.timers]) {
      if (timer.at > now || !this.timers.has(timer)) continue
      const { at, interval } = timer
      // Count from the time when it was due. Otherwise the delays of the ticks would add up.
      if (interval) timer.at += interval * (1 + Math.floor((now - at) / interval))
      else this.timers.delete(timer)
      this.guard('Timer', timer.run)
    }
    for (const player of this.players) player.flush()
    endSlowest(
      this.players,
      ({ unreadBytes }) => unreadBytes,
      (player) => this.disconnect(player),
    )
    this.web.endSlowest()
  }

  /** Answers all requests in a packet of the player. */
  receive(player: Player, packet: Uint8Array) {
    if (!this.players.has(player)) return
    try {
      if (!packet.length) throw new RangeError('It is empty')
      for (const { code, payload } of readFrames(packet)) {
        player.countRequest(this.now(), this.costs.get(code) ?? 1)
        if (player.hasTooManyRequests || player.queue.isFull) return this.disconnect(player)
        player.queue.add(() => this.answer(player, code, payload))
      }
    } catch (error) {
      this.countFault(player, 'A packet', error)
    }
  }

  /**
   * Answers the operator's addresses and the game's connections on this web server. Everything else is passed on to
   * `others`, which need not listen itself.
   */
  attach(server: Server, others = createServer((_request, response) => response.writeHead(404).end())) {
    server.on('request', (request, response) => this.web.receive(request, response, others))
    server.on('upgrade', (request, socket, head) => {
      // Without a listener, a reset connection would end the process.
      socket.on('error', () => socket.destroy())
      // Connections that name a protocol are Vite's. They reload pages when a source changes.
      const { 'sec-websocket-protocol': protocol } = request.headers
      if (!protocol) {
        if (isForeign(request)) return void socket.destroy()
        return this.sockets.handleUpgrade(request, socket, head, (connection) => this.welcome(connection, socket))
      }
      // Vite ignores connections that are not its own, but does not close them when their clients leave.
      socket.on('end', () => socket.destroy())
      let isHandled = false
      this.guard('Upgrade', () => {
        isHandled = others.emit('upgrade', request, socket, head)
      })
      if (!isHandled) socket.destroy()
    })
  }

  /** Runs the timers until `close` is called. */
  run() {
    this.ticks = setInterval(() => this.tick(), TICK)
  }

  /** Prints each throwing line of code only once, however often clients reach it. */
  report(what: string, error: unknown) {
    const place = what + (error instanceof Error ? error.stack?.match(/^ +at .*$/m) : '')
    if (this.reported.has(place)) return
    this.reported.add(place)
    console.warn(`${what}:`, error)
  }

  /** Ends all connections. The caller has to close the web server. */
  close() {
    clearInterval(this.ticks)
    this.timers.clear()
    for (const connection of this.sockets.clients) connection.terminate()
  }

  // Game

  private welcome(connection: WebSocket, socket: Duplex) {
    const player = new Player(connection, this.hostileChance && new HostileLink(this.hostileChance))
    this.players.add(player)
    // Idle connections must not take the place of players.
    const waiting = [...this.players].filter(({ account }) => !account)
    if (waiting.length > MAX_WAITING && waiting[0]) this.disconnect(waiting[0])
    connection.on('message', (packet: Buffer) => this.receive(player, packet))
    connection.on('ping', (ping) => player.queue.add(() => player.answerPing(ping)))
    // Called before the bytes are read.
    socket.prependListener('data', ({ length }: Buffer) => {
      player.countBytes(this.now(), length)
      if (player.hasTooManyRequests) this.disconnect(player)
    })
    // Nothing to do here: a close event always follows.
    connection.on('error', () => {})
    connection.on('close', () => this.leave(player))
  }

  /** Removes the player first, so that requests which have already arrived are ignored. */
  private disconnect(player: Player) {
    this.leave(player)
    player.disconnect()
  }

  private answer(player: Player, code: number, payload: ByteArray) {
    if (!this.players.has(player)) return
    const answer = this.answers.get(code)
    try {
      if (answer) this.guard(`Message ${code}`, answer(player, payload))
      else if (knownCodes.has(code)) this.report(`Message ${code}`, 'no feature answers it yet')
      else throw new RangeError('No message has this code')
    } catch (error) {
      this.countFault(player, `Message ${code}`, error)
    }
    player.flush()
  }
  private countFault(player: Player, what: string, error: unknown) {
    this.warnAboutClient(`${what} from a client is unreadable:`, errorText(error))
    player.countFault()
    if (player.hasTooManyFaults) this.disconnect(player)
  }

  /** Keeps an error in one feature from harming other features and players. */
  private guard(what: string, run: () => void) {
    try {
      run()
    } catch (error) {
      this.report(what, error)
    }
  }
}
