import { onTestFinished, vi } from 'vitest'
import { app, gameData, setApp, setGameData } from '../../src/core/app'
import { MS } from '../../src/core/utils/times'
import { MODULETYPE } from '../../src/data/types/ModuleType'
import { type HttpAnswer, type HttpOptions, setPlatform } from '../../src/platform/Platform'
import { TestClient, type TestClientOptions } from '../../test/client'
import { openSocket } from './openSocket'
import { practiceTables } from './practiceTables'
import type { TestRealm } from './TestRealm'

/** Milliseconds. Busy machines need a long timeout. */
const WAIT = { interval: 5, timeout: 50_000 }
/** Milliseconds of game time. The client draws three frames in it. */
const STEP = 50
/** Killing ten monsters of one kind can take minutes. */
const LONGEST_PLAY = 10 * MS.minute
/** Resolves when the files that the client has begun to load have arrived. Wait for this before another client acts. */
export const loaded = () => new Promise(setImmediate)

/**
 * A complete client, connected to a practice server. A test may use several, since each has its own managers and data
 * while it acts. It closes when the test ends.
 */
export class WholeClient {
  private readonly app = app
  private readonly gameData = gameData
  /** Including those that are opening or closing. */
  private readonly sockets = new Set<ReturnType<typeof openSocket>>()
  private readonly requests = new Set<Promise<HttpAnswer>>()
  private isGone = false

  private constructor(
    private readonly host: TestRealm,
    private readonly client: TestClient,
  ) {
    onTestFinished(() => this.dispose())
    client.platform.openSocket = (ip, port, { opened, received, closed }) => {
      // Messages may arrive while another client acts.
      const socket = openSocket(ip, port, {
        opened: () => this.handle(opened),
        received: (bytes) => this.handle(() => received(bytes)),
        closed: () => {
          this.sockets.delete(socket)
          this.handle(closed)
        },
      })
      this.sockets.add(socket)
      return socket
    }
  }

  /** Opens the game like a new page, on its way to the login view. */
  static async open(host: TestRealm, seed: number) {
    const client = await TestClient.start({ settings: { host: `http://127.0.0.1:${host.port}` }, seed })
    const opened = new WholeClient(host, client)
    client.platform.request = (url, options) => {
      const answer = opened.ask(url, options)
      opened.requests.add(answer)
      return answer
    }
    opened.act(() => app.moduleManager.openModule(MODULETYPE.startModule))
    return opened
  }
  private async ask(url: string, options?: HttpOptions): Promise<HttpAnswer> {
    const answer = await fetch(url, options)
    const text = await answer.text()
    // The caller continues right after this, so let this client act.
    return this.act(() => ({ status: answer.status, text }))
  }

  /** Enters the game with a new role, which has arrived on its first map. */
  static async inGame(host: TestRealm, name = '云中鹤', career = 1, options?: TestClientOptions) {
    const client = await TestClient.start(options)
    const entered = new WholeClient(host, client)
    entered.act(() => {
      Object.assign(gameData, { templates: practiceTables() })
      gameData.onTemplatesParsed()
      Object.assign(gameData.loginInfo, { account: name, serverId: 1 })
      app.messageManager.connectServer('127.0.0.1', host.port)
    })
    await entered.until(() => app.messageManager.isConnected)
    entered.act(() => {
      app.commonMessageSender.sendLogin()
      app.commonMessageSender.sendCreateRole(1, name, career)
    })
    let hasArrived = false
    const arrive = () => {
      hasArrived = true
    }
    entered.act(() => app.eventBus.addEventListener(gameData.eventTypes.common_mapArrived, arrive, entered))
    // The map appears when the loading bar is full.
    await entered.until(() => {
      client.tick(10)
      return hasArrived
    })
    entered.act(() => {
      app.eventBus.removeEventListener(gameData.eventTypes.common_mapArrived, arrive, entered)
      // The login view usually does this. Until then the player cannot touch anything.
      app.statusOverlays.endLoginWaiting('loginServer')
    })
    await entered.settled()
    entered.tick()
    return entered
  }

  act<T>(run: (client: TestClient) => T) {
    setPlatform(this.client.platform)
    setGameData(this.gameData)
    setApp(this.app)
    return run(this.client)
  }

  /** Ignores events that arrive after the test has ended. */
  private handle(event: () => void) {
    if (!this.isGone) this.act(event)
  }

  // The same as in `TestClient`, which explains more.

  open(moduleId: number, ...tabs: number[]) {
    this.act((client) => client.open(moduleId, ...tabs))
  }
  tapText(...texts: string[]) {
    this.act((client) => client.tapText(...texts))
  }
  tapNamed(...names: string[]) {
    this.act((client) => client.tapNamed(...names))
  }
  sees(...texts: string[]) {
    return this.act((client) => client.sees(...texts))
  }
  textOf(name: string) {
    return this.act((client) => client.textOf(name))
  }
  textsAfter(act: () => void, ...texts: string[]) {
    return this.act((client) => client.textsAfter(act, ...texts))
  }
  type(field: string, text: string) {
    this.act((client) => client.type(field, text))
  }
  tick(frames = 1) {
    this.act((client) => client.tick(frames))
  }
  /** Taps the same place three times, faster than any answer arrives. */
  tapFast(text: string) {
    this.act((client) => {
      const label = client.findText(text)
      if (!label) throw new Error(`No visible text is "${text}"`)
      const place = label.toWorld(label.width / 2, label.height / 2)
      for (let taps = 0; taps < 3; taps++) client.tapAt(place)
    })
  }
  /** Whether any visible text contains this part. */
  reads(part: string) {
    return this.act(({ texts }) => texts.some((text) => text.includes(part)))
  }

  // Waiting for answers

  /** Lets the client run until a condition is true. */
  async until(isTrue: (client: TestClient) => unknown, what = `${isTrue}`) {
    await loaded()
    return vi.waitFor(() => {
      const reached = this.act((client) => {
        client.tick()
        return isTrue(client)
      })
      if (!reached) throw new Error(`Timeout while waiting for ${what}`)
    }, WAIT)
  }
  /** Waits until all these texts are visible at the same time. */
  untilSees(...texts: string[]) {
    return this.until((client) => client.sees(...texts).length === texts.length, `sees ${texts}`)
  }
  /** Waits until the player sees the server's answers to everything so far. */
  async answered() {
    await this.settled()
    this.tick(30)
  }
  /** Moves the clocks of both sides forward and lets both react. */
  async skip(seconds: number) {
    this.host.pass(seconds * MS.second)
    await this.settled()
    this.act(({ platform }) => platform.clock.advance(seconds * MS.second))
    this.tick(5)
    await this.answered()
  }

  // Connection

  /** The number of open connections. Call `settled` first. */
  get connections() {
    return this.sockets.size
  }

  /** Cuts the connection without notice. */
  disconnect() {
    for (const socket of this.sockets) socket.close()
  }

  /** Resolves when the server has answered everything that was sent. */
  async settled() {
    for (const socket of this.sockets) await socket.settled()
    await Promise.allSettled(this.requests)
    this.requests.clear()
  }

  // Playing on

  /** Runs client and server together until a condition is true. */
  playUntil(isTrue: (client: TestClient) => unknown) {
    return WholeClient.playTogether([this], isTrue)
  }
  /** Like `playUntil`, for several clients: until it is true for all of them. */
  static async playTogether(clients: readonly WholeClient[], isTrue: (client: TestClient) => unknown) {
    for (let passed = 0; passed < LONGEST_PLAY; passed += STEP) {
      if (clients.every((client) => client.act(isTrue))) return
      await WholeClient.pass(clients)
    }
    throw new Error(`Timeout while waiting for ${isTrue}`)
  }
  /** Runs all clients and the server for one step. */
  static async pass(clients: readonly WholeClient[]) {
    for (const client of clients) {
      client.act((client) => client.tick(3))
      await loaded()
    }
    clients[0]?.host.pass(STEP)
    for (const client of clients) await client.settled()
  }

  private dispose() {
    this.isGone = true
    this.act((client) => {
      app.messageManager.close()
      client.dispose()
    })
  }
}
