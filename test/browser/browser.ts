import { mkdirSync } from 'node:fs'
import chromium from '@sparticuz/chromium'
import { type Browser, type Page, chromium as playwright } from 'playwright-core'
import type { RealmOptions } from '../../realm/Realm'
import { serveBuiltGame, serveGame } from '../../tools/serveGame'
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
  /** As players get it; nothing can be looked for in it by name then. */
  isBuilt?: boolean
  realm?: RealmOptions
}

/** The game in a browser of its own, with its own server: `const game = await openGame()`, and `game.close()` at the end. */
export async function openGame(options: GameOptions = {}) {
  const { isBuilt, realm } = options
  const serve = isBuilt ? serveBuiltGame({ port: 0, ...realm }, 'dist/tested') : serveGame({ port: 0, ...realm }, false)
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

  async open({ width = 1280, height = 720, deviceScaleFactor = 1, address = '', before }: GameOptions) {
    const page = await this.browser.newPage({ viewport: { width, height }, deviceScaleFactor })
    this.opened = page
    page.setDefaultTimeout(PATIENCE)
    page.on('console', (message) => {
      if (['error', 'warning'].includes(message.type())) this.errors.push(message.text())
      // What the browser itself complains about, such as a missing file, has no arguments.
      if (message.type() === 'error' && message.args().length) faults.push(message.text())
    })
    page.on('pageerror', (error) => {
      this.errors.push(String(error))
      faults.push(String(error))
    })
    await before?.(page)
    await page.goto(`http://localhost:${this.server.port}/${address}`)
  }

  /** The page's own first screen goes when there is something to see behind it. */
  async seeLoginView() {
    await this.page.waitForSelector('#start', { state: 'detached' })
  }
  /** Waits until a widget is there, which is named as in `placeOf` of `inPage.ts`. */
  async see(what: string) {
    const place = `import('/test/browser/inPage.ts').then(({ placeOf }) => placeOf(${JSON.stringify(what)}))`
    for (const end = Date.now() + PATIENCE; Date.now() < end; await this.page.waitForTimeout(50)) {
      const found = await this.page.evaluate<{ x: number; y: number } | undefined>(place)
      if (found) return found
    }
    throw new Error(`"${what}" did not appear`)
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
    await this.see(roleName)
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
    return this.page.screenshot({ path: `${SCREENSHOTS}/${name}.png` })
  }

  /** How many nodes somebody still holds: the screen, a listener, a frame callback, the renderer. */
  async countNodes() {
    await this.page.evaluate<void>(`import('/test/browser/inPage.ts').then(({ dropIdleWidgets }) => dropIdleWidgets())`)
    const debug = await this.page.context().newCDPSession(this.page)
    const expression = `import('/src/platform/engine/EngineNode.ts').then(({ EngineNode }) => EngineNode.prototype)`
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
