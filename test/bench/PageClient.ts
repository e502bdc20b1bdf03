import { Container, type TextureSource, WebGLRenderer } from 'pixi.js'
import { GameStart } from '../../src/app/GameStart'
import { app, gameData } from '../../src/core/app'
import type { MessageClass } from '../../src/core/message'
import { writeFrame } from '../../src/core/net/frames'
import { row } from '../../src/data/tables/templateFile'
import { MODULETYPE } from '../../src/data/types/ModuleType'
import { EnterMapAnswer } from '../../src/net/scene/mapMessages'
import { RolesEnterAnswer, SceneRoleRecord } from '../../src/net/scene/roleMessages'
import { createBrowserPlatform } from '../../src/platform/browser/createBrowserPlatform'
import { installColorModes } from '../../src/platform/engine/colorModes'
import { textureCache } from '../../src/platform/engine/TextureCache'
import { makeGameConfig } from '../../src/platform/host/GameConfig'
import { GameScene } from '../../src/platform/host/GameScene'
import type { SocketListener } from '../../src/platform/Platform'
import type { SceneModule } from '../../src/scene/SceneModule'
import { GameFiles } from '../../src/start/GameFiles'
import { StartFiles } from '../../src/start/StartFiles'

const FRAME = 1000 / 60
const SIZE = { width: 1280, height: 720 }
/** Frames. */
const REST = 700
/** Real milliseconds. */
const RENDERER_REST = 1000
const BYTES_PER_PIXEL = 4

/** A client that draws in a real page. The benchmark controls its clock and plays its server. */
export class PageClient {
  readonly stage = new Container({ y: SIZE.height })
  private readonly renderer = new WebGLRenderer()
  private readonly scene
  private time = 0
  private server: SocketListener | undefined

  private constructor(platform: Awaited<ReturnType<typeof createBrowserPlatform>>) {
    const openSocket = (_ip: string, _port: number, server: SocketListener) => {
      this.server = server
      return { send() {}, close() {} }
    }
    const clock = { elapsed: () => this.time, now: () => this.time }
    this.scene = new GameScene(makeGameConfig(), { ...platform, clock, openSocket }, SIZE.width, SIZE.height)
  }

  /** Starts a client and loads all files that a player needs to enter the game. */
  static async start() {
    const client = new PageClient(await createBrowserPlatform('/'))
    await client.renderer.init({ width: 64, height: 36, antialias: false, skipExtensionImports: true })
    // Skip the drawing itself, so that only the client's own work is measured.
    client.renderer.gl.drawElements = () => {}
    installColorModes(client.renderer)
    client.scene.attachTo(client.stage)
    new GameStart(client.scene)
    let isStarted = false
    new StartFiles().load(() => {
      isStarted = true
    })
    await client.passUntil(() => isStarted)
    const files = new GameFiles(() => {})
    files.loadAll()
    await client.passUntil(() => files.areLoaded)
    app.messageManager.connectServer('', 0)
    client.server?.opened()
    gameData.selfPlayerInfo.roleId = 1
    app.moduleManager.openModule(MODULETYPE.sceneModule)
    return client
  }

  frame() {
    this.tick()
    this.renderer.render(this.stage)
  }
  private tick() {
    this.time += FRAME
    this.scene.frame(FRAME / 1000)
  }
  /** Waits until the client and the renderer have released everything that is no longer shown. */
  async rest() {
    for (let i = 0; i < REST; i++) this.tick()
    const end = performance.now() + RENDERER_REST
    await this.passUntil(() => performance.now() > end)
    const { gc } = this.renderer
    const { maxUnusedTime } = gc
    gc.maxUnusedTime = RENDERER_REST / 2
    gc.run()
    gc.maxUnusedTime = maxUnusedTime
  }
  /** Runs frames until the condition is met. Files can load in between. */
  async passUntil(isDone: () => boolean) {
    while (!isDone()) {
      this.frame()
      await new Promise((done) => setTimeout(done))
    }
  }
  async pass(frames: number) {
    let left = frames
    await this.passUntil(() => --left < 0)
  }

  receive<W>(message: MessageClass<unknown, W>, values: NoInfer<W>) {
    this.server?.received(writeFrame(message, values))
  }
  /** Enters a map with the own role in its middle, and waits until it is shown. */
  async enterMap(mapId: number) {
    let isThere = false
    const arrive = () => {
      isThere = true
    }
    app.eventBus.addEventListener(gameData.eventTypes.enterMapComplate, arrive, this)
    this.receive(EnterMapAnswer, { mapId, x: 0, y: 0 })
    const { mapDataManager } = (app.sceneModule as SceneModule).sceneInfo
    await this.passUntil(() => gameData.currentMapId === mapId && !!mapDataManager.getMapTemplate(mapId))
    const { width, height } = mapDataManager.getMapTemplate(mapId) ?? SIZE
    const role = row(SceneRoleRecord, { roleId: 1, x: width / 2, y: height / 2, hp: 9, maxHp: 9, speed: 4 })
    this.receive(RolesEnterAnswer, { roles: [role] })
    await this.passUntil(() => isThere)
  }

  /** The memory of all pictures that the client keeps or draws. */
  get pictureBytes() {
    const kept = [...(Reflect.get(textureCache, 'textures') as Map<string, { source: TextureSource }>).values()]
    const sources = new Set([
      ...kept.map(({ source }) => source),
      ...this.renderer.texture.managedTextures.filter(Boolean),
    ])
    return [...sources].reduce(
      (sum, { pixelWidth, pixelHeight }) => sum + pixelWidth * pixelHeight * BYTES_PER_PIXEL,
      0,
    )
  }
}
