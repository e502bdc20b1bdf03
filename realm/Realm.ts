import { createServer, type IncomingMessage, type Server, type ServerResponse } from 'node:http'
import { type WebSocket, WebSocketServer } from 'ws'
import type { ByteArray } from '../src/core/ByteArray'
import type { MessageClass } from '../src/core/message'
import { readFrames } from '../src/core/net/frames'
import { MS, SECONDS } from '../src/core/utils/times'
import type { TemplateRegistry } from '../src/data/tables/TemplateRegistry'
import { MESSAGETYPE } from '../src/data/types/MessageType'
import { HostileLink, seededChance } from './HostileLink'
import { Player } from './Player'
import type { Role } from './Role'
import { readTemplates } from './readTemplates'

export interface RealmOptions {
  /** Milliseconds since 1970. */
  now?: () => number
  /** The day of the server on which it starts, and of each new role; the first one without any. */
  day?: number
  /** New roles have seen much already, and carry something for every window. */
  isGrown?: boolean
  /** Players log in on a page of the operator, where they can also pay. */
  hasOperatorLogin?: boolean
  /** From 0 up to, but not including, 1. */
  random?: () => number
  /** Lets harm come to what clients are sent; the same seed does the same harm. */
  hostileSeed?: number
  /** The practice tables; those of the built content without any. */
  templates?: TemplateRegistry
}

/** Returns a text for a page, any other value for JSON, or nothing when there is no such thing. */
type OperatorAnswer = (query: URLSearchParams, host: string) => unknown
/** Returns whether the request was for it. */
type RequestTaker = (request: IncomingMessage, response: ServerResponse) => boolean

interface Timer {
  at: number
  /** 0 for once. */
  interval: number
  run: () => void
}

/** Milliseconds. */
const TICK = 50
/** The longest frame, with its length. */
const LONGEST_PACKET = 0xffff + 2
/** From a page of somebody else, which would play in the name of whoever looks at it. Only browsers tell an origin. */
const isForeign = ({ headers: { origin, host } }: IncomingMessage) =>
  origin !== undefined && (!URL.canParse(origin) || new URL(origin).host !== host)
const knownCodes = new Set<number>(Object.values(MESSAGETYPE))

/**
 * The practice server: a small operator and a game server in one process, with everything in memory. It knows no feature;
 * each one adds its answers.
 */
export class Realm {
  readonly now: () => number
  /** Seconds that it had behind it when it started, and that each new role has behind it. */
  readonly past: number
  readonly isGrown: boolean
  readonly hasOperatorLogin: boolean
  readonly random: () => number
  readonly templates: TemplateRegistry
  readonly players = new Set<Player>()
  /** The roles of all accounts, by id. */
  readonly roles = new Map<number, Role>()

  private readonly answers = new Map<number, (player: Player, payload: ByteArray) => () => void>()
  private readonly conditions = new Map<number, (player: Player) => boolean>()
  private readonly addresses = new Map<string, OperatorAnswer>()
  private readonly takers: RequestTaker[] = []
  private readonly greetings: ((player: Player) => void)[] = []
  private readonly timers = new Set<Timer>()
  private readonly reported = new Set<string>()
  private readonly sockets = new WebSocketServer({ noServer: true, maxPayload: LONGEST_PACKET })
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
    this.now = now
    this.past = (day - 1) * SECONDS.day
    this.random = random
    this.isGrown = isGrown
    this.hasOperatorLogin = hasOperatorLogin
    this.templates = options.templates ?? readTemplates()
    if (hostileSeed !== undefined) this.hostileChance = seededChance(hostileSeed)
  }

  /** Whole seconds since 1970, as most messages tell them. */
  get seconds() {
    return Math.floor(this.now() / MS.second)
  }
  get playersInGame() {
    return [...this.players].filter((player) => player.isInGame)
  }

  // For features

  /** One of the list, by chance. */
  pick<T>(list: readonly T[]) {
    return list[Math.floor(this.random() * list.length)]
  }
  /** So many, each by chance: the same one may come again. */
  draw<T>(list: readonly T[], count: number) {
    return Array.from({ length: count }, () => this.pick(list)).flatMap((item) => (item === undefined ? [] : [item]))
  }
  shuffle<T>(list: readonly T[]) {
    const drawn = list.map((item) => ({ item, order: this.random() }))
    return drawn.sort((a, b) => a.order - b.order).map(({ item }) => item)
  }

  /** One answer a message. It gets what the client sent, read whole. */
  on<T>(message: MessageClass<T>, answer: (player: Player, request: T) => void) {
    this.answers.set(message.code, (player, payload) => {
      const request = message.read(payload)
      return () => {
        if (this.conditions.get(message.code)?.(player) ?? true) answer(player, request)
      }
    })
  }
  /** Whoever does not meet it gets no answer. */
  onlyIf(isMet: (player: Player) => boolean, ...messages: MessageClass[]) {
    for (const { code } of messages) this.conditions.set(code, isMet)
  }
  /** Called for everybody who has entered the game. */
  onEnter(greet: (player: Player) => void) {
    this.greetings.push(greet)
  }
  enter(player: Player, role: Role) {
    player.enter(role)
    for (const greet of this.greetings) this.guard('Greeting', () => greet(player))
  }

  /** Happens when the connection ends, or before that when the same account comes over another one. */
  leave(player: Player) {
    this.players.delete(player)
    for (const farewell of player.takeFarewells()) this.guard('Farewell', farewell)
  }

  /** An address of the operator. One that ends with "_" stands for all that go on from there. */
  serve(path: string, answer: OperatorAnswer) {
    this.addresses.set(path, answer)
  }
  /** For files, in either direction. */
  takeRequests(take: RequestTaker) {
    this.takers.push(take)
  }

  /** Both return a function that ends the timer early. */
  after(milliseconds: number, run: () => void) {
    return this.addTimer({ at: this.now() + milliseconds, interval: 0, run })
  }
  every(milliseconds: number, run: () => void) {
    return this.addTimer({ at: this.now() + milliseconds, interval: milliseconds, run })
  }
  private addTimer(timer: Timer) {
    this.timers.add(timer)
    return () => {
      this.timers.delete(timer)
    }
  }

  // For whoever runs it

  /** Runs what is due. */
  tick() {
    const now = this.now()
    for (const timer of [...this.timers]) {
      if (timer.at > now || !this.timers.has(timer)) continue
      if (timer.interval) timer.at = now + timer.interval
      else this.timers.delete(timer)
      this.guard('Timer', timer.run)
    }
  }

  /**
   * Takes the operator's addresses and the game's connections of a web server. The rest goes to another one, which need
   * not listen itself.
   */
  attach(server: Server, others = createServer((_request, response) => response.writeHead(404).end())) {
    server.on('request', (request, response) => {
      let isTaken = false
      this.guard('Request', () => {
        isTaken = this.takers.some((take) => take(request, response))
      })
      if (!isTaken && !this.answerRequest(request, response)) others.emit('request', request, response)
    })
    server.on('upgrade', (request, socket, head) => {
      // One that is reset would end the process if nobody listened.
      socket.on('error', () => socket.destroy())
      const { 'sec-websocket-protocol': protocol } = request.headers
      if (!protocol) {
        if (isForeign(request)) return void socket.destroy()
        return this.sockets.handleUpgrade(request, socket, head, (connection) => this.welcome(connection))
      }
      let isTaken = false
      this.guard('Upgrade', () => {
        isTaken = others.emit('upgrade', request, socket, head)
      })
      if (!isTaken) socket.destroy()
    })
  }

  /** Lets time pass by itself, until `close`. */
  run() {
    this.ticks = setInterval(() => this.tick(), TICK)
  }

  /** Ends all connections. The web server stays its owner's. */
  close() {
    clearInterval(this.ticks)
    this.timers.clear()
    for (const connection of this.sockets.clients) connection.terminate()
  }

  // Operator

  private answerRequest({ url = '/', headers: { host = 'localhost' } }: IncomingMessage, response: ServerResponse) {
    const [path = '', query] = url.split('?')
    const answer = this.addresses.get(path) ?? this.addresses.get(path.slice(0, path.lastIndexOf('_') + 1))
    if (!answer) return false
    let status = 500
    let body: unknown
    this.guard(path, () => {
      body = answer(new URLSearchParams(query), host)
      status = body === undefined ? 404 : 200
    })
    const isPage = typeof body === 'string'
    response.writeHead(status, { 'content-type': isPage ? 'text/html; charset=utf-8' : 'application/json' })
    response.end(isPage ? body : JSON.stringify(body))
    return true
  }

  // Game

  private welcome(connection: WebSocket) {
    const player = new Player(connection, this.hostileChance && new HostileLink(this.hostileChance))
    this.players.add(player)
    connection.on('message', (packet: Buffer) => this.receive(player, packet))
    // A close always follows.
    connection.on('error', () => {})
    connection.on('close', () => this.leave(player))
  }

  private receive(player: Player, packet: Uint8Array) {
    if (!this.players.has(player)) return
    try {
      for (const { code, payload } of readFrames(packet)) {
        if (player.isFlooding(this.now(), payload.length)) return this.hangUp(player)
        this.answer(player, code, payload)
      }
    } catch (error) {
      player.blame(error)
    }
  }

  /** Nothing that has arrived already is read any more. */
  private hangUp(player: Player) {
    this.leave(player)
    player.close()
  }

  private answer(player: Player, code: number, payload: ByteArray) {
    const answer = this.answers.get(code)
    if (answer) return this.guard(`Message ${code}`, answer(player, payload))
    if (!knownCodes.has(code)) throw new RangeError(`There is no message ${code}`)
    this.report(`Message ${code}`, 'no feature answers it yet')
  }

  /** A fault of one feature harms no other, and no other player. */
  private guard(what: string, run: () => void) {
    try {
      run()
    } catch (error) {
      this.report(what, error)
    }
  }

  /** Once for each line of code that throws, however often clients lead it there. */
  private report(what: string, error: unknown) {
    const place = what + (error instanceof Error ? error.stack?.match(/^ +at .*$/m) : '')
    if (this.reported.has(place)) return
    this.reported.add(place)
    console.warn(`${what}:`, error)
  }
}
