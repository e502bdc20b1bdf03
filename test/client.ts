import { readFileSync } from 'node:fs'
import { onTestFinished } from 'vitest'
import { GameStart } from '../src/app/GameStart'
import { registerGame } from '../src/app/registerGame'
import { app, gameData } from '../src/core/app'
import { ByteArray } from '../src/core/ByteArray'
import { clearReports } from '../src/core/log'
import type { MessageClass } from '../src/core/message'
import { readFrames, writeFrame } from '../src/core/net/frames'
import type { ItemInfo } from '../src/data/items/ItemInfo'
import type { SelfPlayerInfo } from '../src/data/player/SelfPlayerInfo'
import { TemplateList } from '../src/data/tables/TemplateList'
import { RANDOM_NAMES, WORD_FILTER } from '../src/data/tables/TemplateRegistry'
import { row } from '../src/data/tables/templateFile'
import { MODULETYPE } from '../src/data/types/ModuleType'
import { give } from '../src/gallery/give'
import { EnterMapAnswer, MapLoadedRequest } from '../src/net/scene/mapMessages'
import { RolesEnterAnswer, SceneRoleRecord } from '../src/net/scene/roleMessages'
import { RoleBaseRecord } from '../src/net/wire/roleRecords'
import { engineLoader } from '../src/platform/engine/EngineLoader'
import type { EngineNode, Point } from '../src/platform/engine/EngineNode'
import { TouchDispatcher } from '../src/platform/engine/TouchDispatcher'
import { createHeadlessPlatform } from '../src/platform/headless/createHeadlessPlatform'
import { type GameSettings, makeGameConfig } from '../src/platform/host/GameConfig'
import { GameScene } from '../src/platform/host/GameScene'
import { setPlatform } from '../src/platform/Platform'
import type { SceneModule } from '../src/scene/SceneModule'
import { NxLabel } from '../src/ui/display/NxLabel'
import { RichLabel } from '../src/ui/text/RichLabel'
import { dataOf } from './events'
import { ALIVE } from './mapObjects'
import { visibleNodes } from './visibleNodes'

const FRAME = 1000 / 60
/** Milliseconds to wait for files. A busy machine takes some. */
const TIMEOUT = 20_000
const textIn = (node: EngineNode) =>
  node instanceof NxLabel || node instanceof RichLabel ? node.getString() : undefined
const CONTENT = 'dist/content'
const TABLES = 'res/data/nxvd.txt'
const LAYOUTS = 'res/GameUI/ui.data'
const sheets = ['luaGameUI0', 'luaGameUI1', 'mainScreen'].map((name) => `res/GameUI/outPic/${name}`)

/** Read once for all tests of a process. */
let layouts: Uint8Array | undefined
let tables: [type: number, body: Uint8Array][] | undefined

export interface TestClientOptions {
  settings?: GameSettings
  width?: number
  height?: number
  /** The space on either side that stays free for a phone's notch. */
  edge?: number
  seed?: number
}

/** The whole client without a screen. The test acts as its player, its game server and its clock. */
export class TestClient {
  readonly platform
  readonly scene
  private readonly touches

  private constructor({ settings, width = 1280, height = 720, edge = 0, seed }: TestClientOptions) {
    clearReports()
    this.platform = createHeadlessPlatform({ content: CONTENT, ...(seed ? { seed } : {}) })
    this.scene = new GameScene(makeGameConfig(settings), this.platform, width, height)
    this.scene.edge = edge
    this.touches = new TouchDispatcher(this.scene)
  }

  /** Starts a client with the layouts and the common pictures loaded. */
  static async start(options: TestClientOptions = {}) {
    const client = new TestClient(options)
    // Benchmarks use this class outside of tests.
    if (process.env.VITEST) onTestFinished(() => client.dispose())
    if (!layouts) {
      layouts = readFileSync(`${CONTENT}/${LAYOUTS}`)
      setPlatform(client.platform)
      for (const sheet of sheets) await engineLoader.loadSheet(`${sheet}.png`, `${sheet}.plist`)
    }
    new GameStart(client.scene)
    registerGame()
    gameData.uiLayoutList.loadData(layouts)
    client.tick()
    return client
  }
  /** Starts a client that is connected to the game server and has a player. */
  static async inGame(player: Partial<SelfPlayerInfo> = {}, options?: TestClientOptions) {
    const client = await TestClient.start(options)
    client.connect()
    Object.assign(gameData.selfPlayerInfo, player)
    return client
  }

  /** Starts a client on a map of the built content, where the own role has just arrived. */
  static async onMap(mapId: number, player: Partial<SelfPlayerInfo> = {}, place?: Point, options?: TestClientOptions) {
    const client = await TestClient.inGame({ roleId: 1, roleName: '侠客', level: 50, career: 1, ...player }, options)
    client.readTables()
    app.moduleManager.openModule(MODULETYPE.sceneModule)
    await client.enterMap(mapId, place)
    return client
  }
  /** Reads each table when the test first uses it, because most tests need only a few. */
  private readTables() {
    const { templates } = gameData
    tables ??= [...bodiesIn(readFileSync(`${CONTENT}/${TABLES}`))]
    for (const [name, list] of Object.entries(templates)) {
      if (!(list instanceof TemplateList)) continue
      const bodies = tables.filter(([type]) => templates.getList(type) === list)
      const get = () => {
        for (const [, body] of bodies.splice(0)) {
          list.init(new ByteArray().wrap(body))
          while (!list.isComplete) list.parse()
        }
        return list
      }
      Object.defineProperty(templates, name, { get, enumerable: true })
    }
    for (const [type, body] of tables) {
      if (type === WORD_FILTER) gameData.wordFilter.initData(new ByteArray().wrap(body))
      if (type === RANDOM_NAMES) gameData.randomNames.initData(new ByteArray().wrap(body))
    }
    gameData.onTemplatesParsed()
  }

  /** Releases everything on the screen, so that `tripwires.ts` notices what keeps running. */
  dispose() {
    if (this.scene.released) return
    app.layerManager.closeAllPanels()
    for (const layer of [...this.scene.children]) layer.dispose()
    this.scene.release()
  }

  // Time

  tick(frames = 1) {
    for (let i = 0; i < frames; i++) this.frame(FRAME)
  }
  /** Runs frames on a page that draws only 30 a second. */
  tickSlowly(pictures: number) {
    for (let i = 0; i < pictures; i++) this.frame(2 * FRAME)
  }
  private frame(length: number) {
    this.platform.clock.advance(length)
    this.scene.frame(length / 1000)
  }
  seconds(seconds: number) {
    this.tick(Math.round(seconds * 60))
  }

  /** Lets pending files arrive. Some time passes in the game, too. */
  async load(frames = 12) {
    for (let i = 0; i < frames; i++) {
      this.tick()
      await new Promise(setImmediate)
    }
  }

  // Game state

  /** Puts an item into one of the player's bags, without the event that a message from the server would cause. */
  give(templateId: number, values: Partial<ItemInfo> = {}) {
    return give(templateId, { id: 1000 + templateId, ...values })
  }
  /** Puts a widget on the screen, where it can be tapped. */
  show<T extends EngineNode>(node: T, x = 400, y = 400) {
    node.setPosition(x, y)
    app.layerManager.hudLayer.addChild(node)
    return node
  }

  /** The module of the map, with everything on it. */
  get sceneModule() {
    if (!app.sceneModule) throw new Error('The player has not entered the game')
    return app.sceneModule
  }

  // What the player sees

  /** All visible nodes, from back to front. */
  get nodes() {
    return [...visibleNodes(this.scene)]
  }
  get texts(): string[] {
    return this.nodes.flatMap((node) => textIn(node) ?? [])
  }
  /** Returns the topmost label with this text. */
  findText(text: string) {
    return this.nodes.findLast((node) => textIn(node) === text)
  }
  /** Returns the texts that are on the screen, out of these. */
  sees(...texts: string[]) {
    return texts.filter((text) => this.findText(text))
  }
  /** Does something, and returns which of these texts are on the screen half a second later. */
  textsAfter(act: () => void, ...texts: string[]) {
    act()
    this.tick(30)
    return this.sees(...texts)
  }
  /** Returns the topmost widget with this name in its layout. */
  named(name: string) {
    const node = this.nodes.findLast((node) => node.name === name)
    if (!node) throw new Error(`No visible node is called "${name}"`)
    return node
  }
  /** Returns the text of a label, by its name in the layout. */
  textOf(name: string) {
    return textIn(this.named(name))
  }

  // What the player does

  /** Opens a window, at a tab and its group if they are given, and waits until it is filled. */
  open(moduleId: number, ...tabs: number[]) {
    app.moduleManager.openModule(moduleId, tabs)
    this.tick(5)
  }
  /** Taps the middle of a node. The topmost node there takes the tap. */
  tap(node: EngineNode) {
    this.tapAt(node.toWorld(node.width / 2, node.height / 2))
  }
  /** Taps a point of the map, in its pixels. */
  tapMap({ x, y }: Readonly<Point>) {
    this.tapAt(app.layerManager.mapLayer.toWorld(x, -y))
  }
  /** Taps a point of the window. Never counts as the second half of a double tap. */
  tapAt({ x, y }: Readonly<Point>) {
    this.see()
    const hand = new TouchDispatcher(this.scene)
    hand.began(1, x, y)
    hand.ended(1, x, y)
    this.tick()
  }
  /** Taps twice, faster than a player can react to the first tap. `answer` is called between the taps. */
  doubleTap(node: EngineNode, answer = () => {}) {
    const { x, y } = node.toWorld(node.width / 2, node.height / 2)
    const tap = () => {
      this.press(x, y)
      this.lift({ x, y })
    }
    tap()
    answer()
    this.tick(6)
    tap()
    this.tick(6)
  }
  /** Shows panels that wait for their pictures, because players only touch what they see. */
  private see() {
    for (const panel of app.layerManager.awaited) panel.setCulled(false)
  }
  press(x: number, y: number, finger = 1, time?: number) {
    this.see()
    this.touches.began(finger, x, y, time)
  }
  move({ x, y }: Readonly<Point>, finger = 1) {
    this.touches.moved(finger, x, y)
  }
  /** Lifts a finger. Without a place, the touch is cancelled, as when the system interrupts it. */
  lift(place?: Readonly<Point>, finger = 1) {
    if (place) this.touches.ended(finger, place.x, place.y)
    else this.touches.cancelled(finger)
  }
  /** Drags from the middle of a node, one step per frame. */
  drag(node: EngineNode, dx: number, dy: number, frames = 10) {
    const { x, y } = node.toWorld(node.width / 2, node.height / 2)
    this.press(x, y)
    for (let step = 1; step <= frames; step++) {
      this.touches.moved(1, x + (dx * step) / frames, y + (dy * step) / frames)
      this.tick()
    }
    this.touches.ended(1, x + dx, y + dy)
    this.tick()
  }
  /** Taps these texts one after the other. */
  tapText(...texts: string[]) {
    for (const text of texts) {
      const label = this.findText(text)
      if (!label) throw new Error(`No visible text is "${text}"`)
      this.tap(label)
    }
  }

  tapNamed(...names: string[]) {
    for (const name of names) this.tap(this.named(name))
  }
  /** Taps a text field, and types after its current text. */
  type(field: string, text: string) {
    this.tapNamed(field)
    this.platform.textInput.type(text)
    this.platform.textInput.close()
  }

  // The game server

  /** Moves the own role to a map, by default near its middle, and waits until the player sees it. */
  async enterMap(mapId: number, place?: Point) {
    const loaded = () => this.sent(MapLoadedRequest).length
    const before = loaded()
    this.receive(EnterMapAnswer, { mapId, x: 0, y: 0 })
    await this.until('the map', () => loaded() > before)
    const { mapDataManager } = (app.sceneModule as SceneModule).sceneInfo
    const { width = 0, height = 0 } = mapDataManager.getMapTemplate(mapId) ?? {}
    const { x, y } = place ?? mapDataManager.pathFinder.nearestWalkablePoint(width / 2, height / 2) ?? { x: 0, y: 0 }
    const { roleId, roleName, level, career, careerLevel, vipLevel, hp, totalHp } = gameData.selfPlayerInfo
    const role = row(RoleBaseRecord, { roleName, level, career, careerLevel: Math.max(0, careerLevel), vipLevel })
    const life = { hp: hp || 1000, maxHp: totalHp || 1000 }
    this.receive(RolesEnterAnswer, {
      roles: [row(SceneRoleRecord, { roleId, role, x, y, ...life, speed: 6, stateFlags: ALIVE })],
    })
    const arrivals = dataOf(app.eventBus, gameData.eventTypes.enterMapComplate)
    await this.until('the arrival of the own role', () => arrivals.length > 0)
    app.eventBus.removeListenersOf(arrivals)
  }

  private async until(event: string, hasCome: () => boolean) {
    for (const end = Date.now() + TIMEOUT; !hasCome(); this.tick()) {
      if (Date.now() > end) throw new Error(`Timeout while waiting for ${event}`)
      await new Promise(setImmediate)
    }
  }

  /** Connects the client to the game server. */
  connect() {
    app.messageManager.connectServer('127.0.0.1', 1)
    this.socket.open()
  }
  get socket() {
    const socket = this.platform.sockets.at(-1)
    if (!socket) throw new Error('The client never connected')
    return socket
  }
  receive<W>(message: MessageClass<unknown, W>, values: NoInfer<W>) {
    this.socket.receive(writeFrame(message, values))
    this.tick()
  }
  /** Returns the messages of this type that the client has sent, oldest first. */
  sent<T>(message: MessageClass<T>): T[] {
    const frames = this.socket.sent.flatMap((packet) => [...readFrames(packet)])
    return frames.flatMap(({ code, payload }) => (code === message.code ? [message.read(payload) as T] : []))
  }
}

/** Yields the tables of a template file, each with its type. */
function* bodiesIn(bytes: Uint8Array): Generator<[type: number, body: Uint8Array]> {
  const file = new ByteArray().wrap(bytes)
  file.readInt()
  for (let left = file.readUByte(); left > 0; left--) yield [file.readUByte(), file.readBytes(file.readUInt())]
}
