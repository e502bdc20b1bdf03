import { HostileLink } from '../../realm/HostileLink'
import { arrivalOn } from '../../realm/scene/arrivalOn'
import type { TestRealm } from '../../realm/testing/TestRealm'
import { WholeClient } from '../../realm/testing/WholeClient'
import { app, gameData } from '../../src/core/app'
import { MODULETYPE } from '../../src/data/types/ModuleType'
import type { TestClient } from '../client'
import { visibleNodes } from '../visibleNodes'

/** Only a few, so that players push each other out of their accounts. */
const accounts = ['zhao', 'qian', 'sun', 'li']
const words = ['慕白', '一起去打狼吗？', '88', '1', '<b>$&{0}', '😀'.repeat(9), ' ']
const windows = Object.values(MODULETYPE).filter((id) => id > MODULETYPE.sceneModule)

/** A player who acts at random, over a connection that damages messages in both directions. */
export class RandomPlayer {
  /** The last action. */
  latest = ''

  private constructor(
    readonly client: WholeClient,
    private readonly chance: () => number,
  ) {}

  /** Starts a client that shows the login view. */
  static async begin(host: TestRealm, chance: () => number) {
    const player = new RandomPlayer(await WholeClient.open(host, 1 + chance() * 1e9), chance)
    player.client.act((client) => player.spoilConnections(client))
    return player
  }
  private spoilConnections({ platform }: TestClient) {
    const openSocket = platform.openSocket.bind(platform)
    platform.openSocket = (ip, port, { received, ...listener }) => {
      const socket = openSocket(ip, port, { ...listener, received: this.overBadLink(received) })
      return { send: this.overBadLink((bytes) => socket.send(bytes)), close: () => socket.close() }
    }
  }
  private overBadLink(arrive: (bytes: Uint8Array) => void) {
    const link = new HostileLink(this.chance)
    return (bytes: Uint8Array) => {
      for (const packet of link.pass(bytes)) arrive(packet)
    }
  }

  /** How often each action is chosen, compared with the others. */
  private readonly habits: readonly [number, string, (client: TestClient) => void][] = [
    [100, 'taps', (client) => this.tapSomething(client)],
    [20, 'taps the screen', (client) => client.tapAt(this.anyPoint())],
    [10, 'drags', (client) => this.dragSomething(client)],
    [10, 'opens window', () => this.openWindow()],
    [5, 'fights', () => isOnMap() && app.sceneModule?.attackController.startAutoFight()],
    [3, 'travels', () => this.travel()],
    [1, 'loses the connection', () => this.client.disconnect()],
    [1, 'leaves', () => app.sdk.logout()],
  ]

  /** Does one random thing, whatever the screen shows. */
  act() {
    this.client.act((client) => {
      // Don't stay at the login view for long.
      if (isThere(client, 'enterBtn') && this.chance() < 0.8) return this.enter(client)
      let left = this.chance() * this.habits.reduce((sum, [weight]) => sum + weight, 0)
      for (const [weight, name, follow] of this.habits) {
        left -= weight
        if (left >= 0) continue
        this.latest = name
        return follow(client)
      }
    })
  }

  /** Enters from the login view, or creates a role with the suggested name. */
  private enter(client: TestClient) {
    const account = this.pick(accounts) ?? ''
    this.latest = `enters as ${account}`
    if (isThere(client, 'serverLabelBg')) {
      client.tapNamed('nameLabelBg')
      this.write(client, account)
    }
    client.tapNamed('enterBtn')
  }
  private write({ platform: { textInput } }: TestClient, text: string) {
    if (!textInput.entry) return
    textInput.erase(textInput.text.length)
    textInput.type(text)
    textInput.close()
  }

  private tapSomething(client: TestClient) {
    const node = this.pickTouchable(client)
    client.tap(node)
    this.write(client, this.pick(words) ?? '')
  }
  private dragSomething(client: TestClient) {
    client.drag(this.pickTouchable(client), 300 * (this.chance() - 0.5), 300 * (this.chance() - 0.5))
  }
  /** Returns a random node that can be touched, mostly from an open window. */
  private pickTouchable({ nodes, scene }: TestClient) {
    const touchable = nodes.filter(({ touch }) => touch)
    const inWindow = [...visibleNodes(app.layerManager.panelLayer)].filter(({ touch }) => touch)
    const node = this.pick(inWindow.length && this.chance() < 0.9 ? inWindow : touchable) ?? scene
    this.latest += ` ${node.name || node.constructor.name}`
    return node
  }
  private anyPoint() {
    return { x: this.chance() * gameData.screenWidth, y: this.chance() * gameData.screenHeight }
  }
  private openWindow() {
    const id = this.pick(windows) ?? 0
    this.latest += ` ${id}`
    if (isOnMap()) app.moduleManager.openModule(id)
  }
  private travel() {
    const mapId = this.pick([...gameData.templates.mapTemplateList.records.keys()]) ?? 0
    this.latest += ` to ${mapId}`
    if (isOnMap()) app.sceneModule?.walkController.walkTo(mapId, arrivalOn(mapId))
  }

  private pick<T>(list: readonly T[]) {
    return list[Math.floor(this.chance() * list.length)]
  }
}

const isOnMap = () => app.sceneModule?.sceneInfo.roleList.selfRole !== undefined
const isThere = ({ nodes }: TestClient, name: string) => nodes.some((node) => node.name === name)
