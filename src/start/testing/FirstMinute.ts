import { newPlayer } from '../../../realm/player/newPlayer'
import { TestClient, type TestClientOptions } from '../../../test/client'
import { visibleNodes } from '../../../test/visibleNodes'
import { app, gameData } from '../../core/app'
import { descriptionFile } from '../../core/DescriptionTable'
import { bytesOf } from '../../core/kinds'
import { RANDOM_NAMES, WORD_FILTER } from '../../data/tables/TemplateRegistry'
import { tableOf, templateFile } from '../../data/tables/templateFile'
import { MODULETYPE } from '../../data/types/ModuleType'
import { RandomNameTable } from '../../data/words/RandomNameInfo'
import { SensitiveWordTable } from '../../data/words/SensitiveWordFilter'
import { EnterGameAnswer, RoleCreateAnswer, RoleListAnswer } from '../../net/common/commonMessages'
import { RoleBriefInfo } from '../../net/common/RoleBriefInfo'
import { EnterMapRequest } from '../../net/scene/mapMessages'
import type { FakeRequest } from '../../platform/headless/FakeRequest'
import { AlertPanel } from '../../ui/dialogs/AlertPanel'
import { RichLabel } from '../../ui/text/RichLabel'

const words = bytesOf(SensitiveWordTable, {
  unused: undefined,
  nameWords: ['掌门'],
  chatWords: [[], [], [], [], []],
  codeRanges: [],
  strictWords: [],
  blockedWords: [],
})
const names = bytesOf(RandomNameTable, {
  unused: undefined,
  surnames: [['慕容'], ['雷'], ['燕']],
  givenNames: [['白'], ['破天'], ['归来']],
})
const texts = bytesOf(descriptionFile, [{ key: 'gonggao01', text: '今日开服' }])

/** Creates a list of servers with addresses. The test can override their values. */
export const servers = (...list: object[]) => ({
  1: {
    ai: { st: 4, pre: '/address/', suf: '', name: '江湖', p: '1' },
    sl: list.map((server, i) => ({ sid: i + 1, tt: `${i + 1}`, ip: `10.0.0.${i + 1}:99`, ...server })),
  },
})

/** A client between the first file and the game. The test acts as its player, operator and game server. */
export class FirstMinute {
  private constructor(readonly client: TestClient) {}

  static async begin(options: TestClientOptions = {}) {
    const minute = new FirstMinute(await TestClient.start(options))
    const { files } = minute.client.platform
    files.put('res/data/nxvd.txt', templateFile([tableOf(WORD_FILTER, words), tableOf(RANDOM_NAMES, names)]))
    files.put('res/data/descriptC.txt', texts)
    app.moduleManager.openModule(MODULETYPE.startModule)
    return minute
  }
  /** Starts with an open login view and a loaded server list. */
  static async atLogin(list = servers({}), options?: TestClientOptions) {
    const minute = await FirstMinute.begin(options)
    await minute.see('enterBtn')
    await minute.answer('get_server', { rs: 1, data: { asl: list } })
    return minute
  }
  /** Starts with a connection to the game server, which has not sent anything yet. */
  static async atServer() {
    const minute = await FirstMinute.atLogin()
    await minute.enter()
    minute.client.socket.open()
    await minute.pass(0.5)
    return minute
  }
  static async inGame() {
    const minute = await FirstMinute.atServer()
    await minute.enterGame()
    return minute
  }

  /** Lets time pass and loads what arrives meanwhile. */
  async pass(seconds: number) {
    await this.client.load(Math.round(seconds * 60))
  }

  // The player

  /**
   * Finds a widget on the screen by its name in the layout. Ignores pictures that are still loading, which have no
   * size.
   */
  find(name: string) {
    return this.client.nodes.findLast((node) => node.name === name && node.width > 0)
  }
  async see(name: string) {
    for (let tenth = 0; tenth < 100; tenth++) {
      const node = this.find(name)
      if (node) return node
      await this.pass(0.1)
    }
    throw new Error(`"${name}" did not appear; there is ${this.client.texts.join(' | ')}`)
  }
  async tap(name: string) {
    const node = await this.see(name)
    this.client.tap(node)
    await this.pass(0.1)
  }
  async enter() {
    await this.tap('enterBtn')
  }
  async logOut() {
    app.sdk.logout()
    await this.pass(0.1)
  }
  /** Whether the role has entered and requested its map. */
  get isInGame() {
    return this.client.sent(EnterMapRequest).length > 0
  }
  /** The text of the topmost dialog. */
  get alert() {
    const dialog = this.client.nodes.findLast((node) => node instanceof AlertPanel)
    const text = dialog && [...visibleNodes(dialog)].findLast((node) => node instanceof RichLabel)
    return text?.getString()
  }

  // The operator

  /** Returns the newest request with this text in its address. */
  request(part: string): FakeRequest | undefined {
    return this.client.platform.requests.findLast(({ url }) => url.includes(part))
  }
  async answer(part: string, body: unknown) {
    this.request(part)?.answer(typeof body === 'string' ? body : JSON.stringify(body))
    await this.pass(0.1)
  }

  // The game server

  async sendRoles(...roleIds: number[]) {
    const { client } = this
    const roles = roleIds.map(
      (roleId) =>
        new RoleBriefInfo({ roleId, level: 1, account: '', nickName: '', serverId: 1, careerSex: 1, immortalRank: 0 }),
    )
    client.receive(RoleListAnswer, { weekVersion: gameData.weekVersion, roles })
    await this.pass(0.3)
  }
  async enterGame(roleId = 7) {
    await this.sendRoles(roleId)
    this.client.receive(EnterGameAnswer, {
      weekVersion: gameData.weekVersion,
      serverOpenTime: 0,
      timeZone: 8,
      unusedIds: [],
      roleId,
      player: newPlayer('mu', 1, '慕白', 1),
      mapId: 1,
      createTime: 0,
      levelUpTime: 0,
      unusedTime: 0,
    })
    await this.pass(0.1)
  }
  async refuseRole(text: string) {
    this.client.receive(RoleCreateAnswer, { success: false, text, roleId: 0 })
    await this.pass(0.1)
  }
  /** Closes the connection. */
  async lose() {
    this.client.socket.close()
    await this.pass(0.1)
  }

  end() {
    this.client.dispose()
  }
}
