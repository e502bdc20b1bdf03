import { mkdirSync } from 'node:fs'
import chromium from '@sparticuz/chromium'
import { type Browser, type Page, chromium as playwright } from 'playwright-core'
import type { RealmOptions } from '../../realm/Realm'
import { serveBuiltGame, serveGame } from '../../tools/serveGame'
import { inSources, type PageModules, TESTED_CLIENT } from './testedClient'
import { drawFrame, leaveFramesUndrawn } from './undrawnFrames'
import { unpackBrowser } from './unpackBrowser'

const SCREENSHOTS = 'test/screenshots'
/** Milliseconds. Without a graphics card, and on a busy machine, pages are slow. */
const TIMEOUT = 120_000

/** Errors of our own code, in any page. */
const faults: string[] = []

/**
 * Returns the errors so far and clears them, for tests that cause some on purpose. All other tests fail if there are
 * any.
 */
export const takeFaults = () => faults.splice(0)

interface GameOptions {
  /** The size of the page, in points. */
  width?: number
  height?: number
  deviceScaleFactor?: number
  /** "gallery.html" for the widgets alone. */
  address?: string
  /** Called before the page loads anything. */
  before?: (page: Page) => Promise<void>
  /** If true, loads the sources one by one, as during development. Widgets cannot be found by name then. */
  fromSources?: boolean
  /** If true, also draws the frames that nobody looks at. For tests of drawing itself. */
  drawsAllFrames?: boolean
  realm?: RealmOptions
}

/**
 * Opens the game in its own browser, with its own server. Call `close` at the end. Needs the client that
 * `buildTestedClient` builds.
 */
export async function openGame(options: GameOptions = {}) {
  const realm = { port: 0, ...options.realm }
  const serve = options.fromSources ? serveGame(realm, false) : serveBuiltGame(realm, TESTED_CLIENT)
  const [server, browser] = await Promise.all([serve, launch()])
  const game = new BrowserGame(server, browser)
  await game.open(options)
  return game
}

export async function browserOptions() {
  const folder = await unpackBrowser()
  return {
    executablePath: `${folder}/chromium`,
    // Small systems have neither all libraries nor fonts.
    env: { ...process.env, LD_LIBRARY_PATH: `${folder}/al2023/lib`, FONTCONFIG_PATH: `${folder}/fonts` },
    args: [...chromium.args, '--enable-precise-memory-info'],
    headless: true,
  }
}
const launch = async () => playwright.launch(await browserOptions())

export class BrowserGame {
  /** Errors and warnings in the page's console. */
  readonly errors: string[] = []
  private opened: Page | undefined

  constructor(
    readonly server: Awaited<ReturnType<typeof serveGame>>,
    private readonly browser: Browser,
  ) {}

  get page() {
    if (!this.opened) throw new Error('The game has no page')
    return this.opened
  }

  async open({ width = 1280, height = 720, deviceScaleFactor = 1, address = '', before, drawsAllFrames }: GameOptions) {
    const page = await this.browser.newPage({ viewport: { width, height }, deviceScaleFactor })
    this.opened = page
    page.setDefaultTimeout(TIMEOUT)
    page.on('console', (message) => {
      if (!['error', 'warning'].includes(message.type())) return
      const trouble = inSources(message.text())
      this.errors.push(trouble)
      // Messages of the browser itself, for example about a missing file, have no arguments.
      if (message.type() === 'error' && message.args().length) faults.push(trouble)
    })
    page.on('pageerror', (error) => {
      const trouble = inSources(error.stack || String(error))
      this.errors.push(trouble)
      faults.push(trouble)
    })
    if (!drawsAllFrames) await page.addInitScript(leaveFramesUndrawn)
    await before?.(page)
    await page.goto(`http://localhost:${this.server.port}/${address}`)
  }

  /** Waits until the page removes its start screen, which is when the game is visible. */
  async seeLoginView() {
    await this.page.waitForSelector('#start', { state: 'detached' })
  }
  /** Calls a function of a module that runs in the page, and resolves to its result. */
  call<M extends keyof PageModules, N extends keyof PageModules[M]>(
    module: M,
    name: N,
    ...options: PageModules[M][N] extends (...options: infer O) => unknown ? O : never
  ) {
    type Result = PageModules[M][N] extends (...options: never[]) => infer R ? Awaited<R> : never
    const values = options.map((option) => JSON.stringify(option)).join()
    return this.page.evaluate<Result>(`import('/assets/${module}.js').then((it) => it.${String(name)}(${values}))`)
  }
  /** Waits until a widget appears. `placeOf` in `inPage.ts` explains how to name it. */
  see(text: string) {
    return this.until(() => this.call('inPage', 'placeOf', text), `"${text}"`)
  }
  private async until<T>(ask: () => Promise<T | undefined>, text: string) {
    for (const end = Date.now() + TIMEOUT; Date.now() < end; await this.page.waitForTimeout(50)) {
      const answer = await ask()
      if (answer) return answer
    }
    await this.screenshot('missing')
    throw new Error(`${text} did not appear; ${SCREENSHOTS}/missing.png shows what did`)
  }
  async tap(text: string) {
    const { x, y } = await this.see(text)
    await this.page.mouse.click(x, y)
  }

  async write(field: string, text: string) {
    await this.tap(field)
    await this.page.keyboard.press('ControlOrMeta+a')
    await this.page.keyboard.type(text)
    await this.page.keyboard.press('Enter')
  }
  /** Creates a new role and waits until it is on the first map. */
  async enterGame(account: string, roleName: string) {
    await this.write('nameLabelBg', account)
    await this.tap('enterBtn')
    await this.tap('roleHead1')
    await this.write('nameLabelBg', roleName)
    await this.tap('创建角色')
    // Don't wait for the role's name, which its text field shows too: a window that opens before the map arrives is
    // closed again.
    await this.until(() => this.call('inPage', 'isOnMap'), 'The first map')
  }
  /** Opens a page for another player. It closes together with this one. */
  async join(options: GameOptions = {}) {
    const other = new BrowserGame(this.server, this.browser)
    await other.open(options)
    return other
  }

  /** Saves a picture of the page, and resolves to it. */
  async screenshot(name: string) {
    mkdirSync(SCREENSHOTS, { recursive: true })
    await this.page.evaluate(drawFrame)
    return this.page.screenshot({ path: `${SCREENSHOTS}/${name}.png` })
  }

  /**
   * Resolves to the number of nodes in memory, which are held by the screen, a listener, a frame callback or the
   * renderer.
   */
  async countNodes() {
    await this.call('inPage', 'dropIdleWidgets')
    const debug = await this.page.context().newCDPSession(this.page)
    const expression = `import('/assets/inPage.js').then(({ anyNode }) => anyNode)`
    const { result: prototype } = await debug.send('Runtime.evaluate', { expression, awaitPromise: true })
    const { objects } = await debug.send('Runtime.queryObjects', { prototypeObjectId: prototype.objectId ?? '' })
    const functionDeclaration = 'function () { return this.length }'
    const { result } = await debug.send('Runtime.callFunctionOn', { ...objects, functionDeclaration })
    await debug.detach()
    return result.value as number
  }

  async close() {
    await this.browser.close()
    await this.server.close()
  }
}
