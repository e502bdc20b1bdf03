import { vi } from 'vitest'
import { app, gameData, setApp, setGameData } from '../../src/core/app'
import { setPlatform } from '../../src/platform/Platform'
import { TestClient } from '../../test/client'
import { openSocket } from './openSocket'
import { practiceTables } from './practiceTables'
import type { TestRealm } from './TestRealm'

/** Milliseconds. A busy machine needs more of them than the answer. */
const WAIT = { interval: 5, timeout: 10_000 }
/** Of the game's own time, in which the client sees three frames. */
const STEP = 50
/** Ten beasts of one kind among others can take minutes. */
const LONGEST_PLAY = 600_000
/** What the client that acts has begun to load arrives before another one takes its place. */
const loaded = () => new Promise(setImmediate)

/**
 * The client as it runs, in the game of a practice server. Several may be in one test, since each has its own managers
 * and data while it acts.
 */
export class WholeClient {
  private readonly app = app
  private readonly gameData = gameData
  private socket: ReturnType<typeof openSocket> | undefined
  private isGone = false

  private constructor(private readonly client: TestClient) {}

  static async enter(port: number, account: string, name: string, career = 1) {
    const client = await TestClient.start()
    const entered = new WholeClient(client)
    client.platform.openSocket = (ip, port, { opened, received, closed }) => {
      // Also what is heard while another client acts.
      entered.socket = openSocket(ip, port, {
        opened: () => entered.hear(opened),
        received: (bytes) => entered.hear(() => received(bytes)),
        closed: () => entered.hear(closed),
      })
      return entered.socket
    }
    entered.act(() => {
      Object.assign(gameData, { templates: practiceTables() })
      gameData.onTemplatesParsed()
      Object.assign(gameData.loginInfo, { account, serverId: 1 })
      app.messageManager.connectServer('127.0.0.1', port)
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

  /** Lets it run until the server's answer has made something true. */
  async until(isTrue: () => unknown) {
    await loaded()
    return vi.waitFor(() => {
      const reached = this.act((client) => {
        client.tick()
        return isTrue()
      })
      if (!reached) throw new Error(`Never came true: ${isTrue}`)
    }, WAIT)
  }

  /** Until the server has heard all that was said before. */
  heard() {
    return this.socket?.settled()
  }

  /** Lets it run side by side with the server, until something has come true. */
  play(host: TestRealm, isTrue: () => unknown) {
    return WholeClient.playTogether(host, [this], isTrue)
  }
  /** The same for several, until it is true for all of them. */
  static async playTogether(host: TestRealm, clients: readonly WholeClient[], isTrue: () => unknown) {
    for (let passed = 0; passed < LONGEST_PLAY; passed += STEP) {
      if (clients.every((client) => client.act(isTrue))) return
      for (const client of clients) {
        client.act((one) => one.tick(3))
        await loaded()
      }
      host.pass(STEP)
      for (const client of clients) await client.heard()
    }
    throw new Error(`Never came true: ${isTrue}`)
  }

  dispose() {
    this.isGone = true
    this.act((client) => {
      app.messageManager.close()
      client.dispose()
    })
  }
}
