import { onTestFinished, vi } from 'vitest'
import { app, gameData, setApp, setGameData } from '../../src/core/app'
import { MS } from '../../src/core/utils/times'
import { MODULETYPE } from '../../src/data/types/ModuleType'
import { type HttpAnswer, type HttpOptions, setPlatform } from '../../src/platform/Platform'
import { TestClient, type TestClientOptions } from '../../test/client'
import { openSocket } from './openSocket'
import { practiceTables } from './practiceTables'
import type { TestRealm } from './TestRealm'

/** Milliseconds. A busy machine needs more of them than the answer. */
const WAIT = { interval: 5, timeout: 10_000 }
/** Of the game's own time, in which the client sees three frames. */
const STEP = 50
/** Ten beasts of one kind among others can take minutes. */
const LONGEST_PLAY = 10 * MS.minute
/** What the client that acts has begun to load arrives before another one takes its place. */
export const loaded = () => new Promise(setImmediate)

/**
 * The client as it runs, in the game of a practice server. Several may be in one test, since each has its own managers
 * and data while it acts. Each leaves when the test ends.
 */
export class WholeClient {
  private readonly app = app
  private readonly gameData = gameData
  /** With those that are still opening or closing. */
  private readonly sockets = new Set<ReturnType<typeof openSocket>>()
  private readonly requests = new Set<Promise<HttpAnswer>>()
  private isGone = false

  private constructor(
    private readonly host: TestRealm,
    private readonly client: TestClient,
  ) {
    onTestFinished(() => this.dispose())
    client.platform.openSocket = (ip, port, { opened, received, closed }) => {
      // Also what is heard while another client acts.
      const socket = openSocket(ip, port, {
        opened: () => this.hear(opened),
        received: (bytes) => this.hear(() => received(bytes)),
        closed: () => {
          this.sockets.delete(socket)
          this.hear(closed)
        },
      })
      this.sockets.add(socket)
      return socket
    }
  }

  /** As a page that has just opened, on its way to the login view. */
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
    // Whoever asked goes on with it at once.
    return this.act(() => ({ status: answer.status, text }))
  }

  /** With a new role, which has arrived on its first map. */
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
    // The map comes into view while a bar fills.
    await entered.until(() => {
      client.tick(10)
      return hasArrived
    })
    entered.act(() => {
      app.eventBus.removeEventListener(gameData.eventTypes.common_mapArrived, arrive, entered)
      // Otherwise the login view does it, and until then the player can touch nothing.
      app.statusOverlays.endLoginWaiting('loginServer')
    })
    await entered.heard()
    entered.tick()
    return entered
  }

  act<T>(run: (client: TestClient) => T) {
    setPlatform(this.client.platform)
    setGameData(this.gameData)
    setApp(this.app)
    return run(this.client)
  }

  /** Nobody is there any more for what comes after the end. */
  private hear(told: () => void) {
    if (!this.isGone) this.act(told)
  }

  // What the player does and sees. `TestClient` says more of what it has as well.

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
  told(act: () => void, ...texts: string[]) {
    return this.act((client) => client.told(act, ...texts))
  }
  type(field: string, text: string) {
    this.act((client) => client.type(field, text))
  }
  tick(frames = 1) {
    this.act((client) => client.tick(frames))
  }
  /** Three times in one place, whatever shows there then: faster than any answer. */
  tapFast(text: string) {
    this.act((client) => {
      const label = client.findText(text)
      if (!label) throw new Error(`Nothing reads "${text}"`)
      const place = label.toWorld(label.width / 2, label.height / 2)
      for (let taps = 0; taps < 3; taps++) client.tapAt(place)
    })
  }
  /** Whether any text has this in it. */
  reads(part: string) {
    return this.act(({ texts }) => texts.some((text) => text.includes(part)))
  }

  // What comes of it

  /** Lets it run until the server's answer has made something true. */
  async until(isTrue: (client: TestClient) => unknown, what = `${isTrue}`) {
    await loaded()
    return vi.waitFor(() => {
      const reached = this.act((client) => {
        client.tick()
        return isTrue(client)
      })
      if (!reached) throw new Error(`Never came true: ${what}`)
    }, WAIT)
  }
  /** All of these texts at once. */
  untilSees(...texts: string[]) {
    return this.until((client) => client.sees(...texts).length === texts.length, `sees ${texts}`)
  }
  /** Until the player sees what the server has said to all that was done. */
  async answered() {
    await this.heard()
    this.tick(30)
  }
  /** Moves the clocks of both sides on, and lets both notice. */
  async skip(seconds: number) {
    this.host.pass(seconds * MS.second)
    await this.heard()
    this.act(({ platform }) => platform.clock.advance(seconds * MS.second))
    this.tick(5)
    await this.answered()
  }

  // The connection

  /** Those that are alive, once all was heard. */
  get connections() {
    return this.sockets.size
  }

  /** Somewhere on the way, without a word. */
  disconnect() {
    for (const socket of this.sockets) socket.close()
  }

  /** Until the server has heard and answered all that was said before. */
  async heard() {
    for (const socket of this.sockets) await socket.settled()
    await Promise.allSettled(this.requests)
    this.requests.clear()
  }

  // The game goes on

  /** Lets it run side by side with the server, until something has come true. */
  playUntil(isTrue: (client: TestClient) => unknown) {
    return WholeClient.playTogether([this], isTrue)
  }
  /** The same for several, until it is true for all of them. */
  static async playTogether(clients: readonly WholeClient[], isTrue: (client: TestClient) => unknown) {
    for (let passed = 0; passed < LONGEST_PLAY; passed += STEP) {
      if (clients.every((client) => client.act(isTrue))) return
      await WholeClient.pass(clients)
    }
    throw new Error(`Never came true: ${isTrue}`)
  }
  /** A moment for everybody. */
  static async pass(clients: readonly WholeClient[]) {
    for (const client of clients) {
      client.act((one) => one.tick(3))
      await loaded()
    }
    clients[0]?.host.pass(STEP)
    for (const client of clients) await client.heard()
  }

  private dispose() {
    this.isGone = true
    this.act((client) => {
      app.messageManager.close()
      client.dispose()
    })
  }
}
