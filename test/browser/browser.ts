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
const PATIENCE = 120_000

/** What our own code did wrong, in any page. */
const faults: string[] = []

/** The faults so far, for a test that makes some on purpose; all others fail with the first. */
export const takeFaults = () => faults.splice(0)

interface GameOptions {
  /** How large the page is, in points. */
  width?: number
  height?: number
  deviceScaleFactor?: number
  /** "gallery.html" for the widgets alone. */
  address?: string
  /** Prepares the page before it loads anything. */
  before?: (page: Page) => Promise<void>
  /** Loads the sources one by one, as while somebody works on them; nothing can be looked for by name then. */
  fromSources?: boolean
  /** Also those that nobody looks at, for tests of drawing itself. */
  drawsAllFrames?: boolean
  realm?: RealmOptions
}

/**
 * The game in a browser of its own, with its own server: `const game = await openGame()`, and `game.close()` at the end.
 * Needs what `buildTestedClient` has built.
 */
export async function openGame(options: GameOptions = {}) {
  const realm = { port: 0, ...options.realm }
  const serve = options.fromSources ? serveGame(realm, false) : serveBuiltGame(realm, TESTED_CLIENT)
  const [server, browser] = await Promise.all([serve, launch()])
  const game = new BrowserGame(server, browser)
  await game.open(options)
  return game
}

async function launch() {
  return playwright.launch({
    executablePath: await unpackBrowser(),
    args: [...chromium.args, '--enable-precise-memory-info'],
    headless: true,
  })
}

export class BrowserGame {
  /** What the page's console said of trouble. */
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
    page.setDefaultTimeout(PATIENCE)
    page.on('console', (message) => {
      if (!['error', 'warning'].includes(message.type())) return
      const trouble = inSources(message.text())
      this.errors.push(trouble)
      // What the browser itself complains about, such as a missing file, has no arguments.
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

  /** The page's own first screen goes when there is something to see behind it. */
  async seeLoginView() {
    await this.page.waitForSelector('#start', { state: 'detached' })
  }
  /** What a function of a module that runs in the page gives. */
  call<M extends keyof PageModules, N extends keyof PageModules[M]>(
    module: M,
    name: N,
    ...options: PageModules[M][N] extends (...options: infer O) => unknown ? O : never
  ) {
    type Result = PageModules[M][N] extends (...options: never[]) => infer R ? Awaited<R> : never
    const values = options.map((option) => JSON.stringify(option)).join()
    return this.page.evaluate<Result>(`import('/assets/${module}.js').then((it) => it.${String(name)}(${values}))`)
  }
  /** Waits until a widget is there, which is named as in `placeOf` of `inPage.ts`. */
  see(what: string) {
    return this.until(() => this.call('inPage', 'placeOf', what), `"${what}"`)
  }
  private async until<T>(ask: () => Promise<T | undefined>, what: string) {
    for (const end = Date.now() + PATIENCE; Date.now() < end; await this.page.waitForTimeout(50)) {
      const answer = await ask()
      if (answer) return answer
    }
    await this.screenshot('missing')
    throw new Error(`${what} did not appear; ${SCREENSHOTS}/missing.png shows what did`)
  }
  async tap(what: string) {
    const { x, y } = await this.see(what)
    await this.page.mouse.click(x, y)
  }

  async write(field: string, text: string) {
    await this.tap(field)
    await this.page.keyboard.press('ControlOrMeta+a')
    await this.page.keyboard.type(text)
    await this.page.keyboard.press('Enter')
  }
  /** As a new player, up to the first map. */
  async enterGame(account: string, roleName: string) {
    await this.write('nameLabelBg', account)
    await this.tap('enterBtn')
    await this.tap('roleHead1')
    await this.write('nameLabelBg', roleName)
    await this.tap('创建角色')
    // Not the name, which also stands in its field: a window that opens before the map arrives is closed by it.
    await this.until(() => this.call('inPage', 'isOnMap'), 'The first map')
  }
  /** Another player with a page of its own, who goes when this one does. */
  async join(options: GameOptions = {}) {
    const other = new BrowserGame(this.server, this.browser)
    await other.open(options)
    return other
  }

  /** Saves what the page shows, to be looked at, and gives it back. */
  async screenshot(name: string) {
    mkdirSync(SCREENSHOTS, { recursive: true })
    await this.page.evaluate(drawFrame)
    return this.page.screenshot({ path: `${SCREENSHOTS}/${name}.png` })
  }

  /** How many nodes somebody still holds: the screen, a listener, a frame callback, the renderer. */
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
