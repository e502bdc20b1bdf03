import { expect, it, vi } from 'vitest'
import { app } from '../src/core/app'
import type { MessageClass } from '../src/core/message'
import { HeartbeatRequest } from '../src/net/common/commonMessages'
import { MovePathRequest, MovePositionRequest } from '../src/net/scene/walkMessages'
import type { EngineNode, Point } from '../src/platform/engine/EngineNode'
import { UITabButtonII } from '../src/ui/display/UITabButtonII'
import type { BasePanel } from '../src/ui/panels/BasePanel'
import type { TestClient } from '../test/client'
import { openAt, pathsOf, windows } from '../test/openAt'
import { visibleNodes } from '../test/visibleNodes'
import { holdingsOf } from './testing/holdingsOf'
import { TestRealm } from './testing/TestRealm'
import { WholeClient } from './testing/WholeClient'

/** Milliseconds between two taps on one target. */
const BETWEEN = 70
/** Milliseconds between two targets. */
const PAUSE = 4000
/** Milliseconds that a slow page needs to react to a tap. It receives the next one only then. */
const REACTION = 500

const goesByItself: readonly unknown[] = [HeartbeatRequest, MovePathRequest, MovePositionRequest]

type Asked = [message: MessageClass<unknown, object>, values: object]
interface Finding {
  where: string
  first: Asked[]
  second: Asked[]
}

/** Returns all visible cells, rows and buttons. */
const targetsIn = (view: EngineNode) =>
  [...visibleNodes(view)].filter((node) => node.touch && !(node instanceof UITabButtonII))

function closeAbove(window: BasePanel) {
  const { layerManager } = app
  while (layerManager.topPanel && layerManager.topPanel !== window) layerManager.topPanel.dispose()
}

/** Taps everything in all windows twice, and everything in the popups that open. */
class HastyPlayer {
  /** Requests since the last tap. */
  readonly asked: Asked[] = []
  readonly found: Finding[] = []
  private readonly knownPopups = new Set<string>()

  constructor(private readonly client: TestClient) {}

  tapWindows(tapped: typeof windows) {
    for (const [name, id] of tapped) {
      for (const path of [...pathsOf(id)]) this.tapAll(`${name} ${path}`, () => openAt(id, path))
    }
    app.layerManager.closeAllPanels()
  }

  private tapAll(page: string, open: () => EngineNode | undefined, way = page) {
    const { client } = this
    const reopen = () => {
      // Some taps have sent the player to a character.
      app.sceneModule?.panelController?.hideNpcPanel()
      const view = open()
      client.tick()
      return view
    }
    let view = reopen()
    for (let i = 0; view; i++) {
      const target = targetsIn(view)[i]
      if (!target) break
      const where = `${way} ${target.getParent()?.constructor.name} ${target.name}`
      const window = app.layerManager.topPanel
      const spot = target.toWorld(target.width / 2, target.height / 2)
      const touchedAt = client.platform.clock.elapsed()
      const first = this.tap(spot, touchedAt)
      const popup = app.layerManager.topPanel
      const second = this.tap(spot, touchedAt + BETWEEN)
      if (second.length) this.found.push({ where, first, second })
      this.pause()
      if (popup && popup !== window && this.isNew(popup, page)) {
        const openPopup = () => {
          reopen()
          this.tap(spot)
          this.pause()
          return app.layerManager.topPanel
        }
        this.tapAll(page, openPopup, where)
      }
      if (window && !window.released) closeAbove(window)
      if (view.released || app.layerManager.topPanel !== window) view = reopen()
    }
  }
  private tap(spot: Point, touchedAt?: number) {
    const { asked, client } = this
    asked.length = 0
    client.press(spot.x, spot.y, 1, touchedAt)
    client.lift(spot)
    client.platform.clock.advance(REACTION)
    client.tick(2)
    return [...asked]
  }
  /** Waits until the next tap counts as a new one and old requests have expired. */
  private pause() {
    const { clock } = this.client.platform
    clock.advance(PAUSE)
    app.messageManager.lastMessageAt = clock.elapsed()
  }
  /** The same popup may send different requests on another page. Windows are tested separately. */
  private isNew(popup: BasePanel, page: string) {
    const key = `${page} ${popup.constructor.name}`
    return popup.getModulePanelID() < 0 && !this.knownPopups.has(key) && this.knownPopups.add(key)
  }
}

// Screen width decides what opens under the finger: a desktop and a phone. All windows at once would take too long on a
// busy machine.
const half = Math.ceil(windows.length / 2)
const cases = [1280, 1558].flatMap((width) => [
  { width, part: 'the first', tapped: windows.slice(0, half) },
  { width, part: 'the second', tapped: windows.slice(half) },
])
it.each(cases)(
  'two quick taps in $part half of the windows cost no more than one, on a screen $width wide',
  async ({ width, tapped }) => {
    const host = await TestRealm.open({ isGrown: true })
    const player = await WholeClient.inGame(host, '云中鹤', 1, { width })
    const found = player.act((client) => {
      const hasty = new HastyPlayer(client)
      const request = vi.spyOn(app.messageManager, 'request').mockImplementation((message, values) => {
        if (!goesByItself.includes(message)) hasty.asked.push([message as Asked[0], values as object])
      })
      vi.spyOn(app.sdk, 'logout').mockReturnValue()
      hasty.tapWindows(tapped)
      request.mockRestore()
      return hasty.found
    })

    // The server shows whether the second tap was a purchase or only a question.
    const role = host.newestRole
    const visitor = await host.enterAgain(role)
    const ask = async (requests: Asked[]) => {
      for (const [message, values] of requests) visitor.send(message, values)
      await visitor.settled()
    }
    const spent: string[] = []
    for (const { where, first, second } of found) {
      await ask(first)
      const before = holdingsOf(role)
      await ask(second)
      const after = holdingsOf(role)
      const lost = [...before].filter(([what, count]) => (after.get(what) ?? 0) < count)
      if (lost.length) spent.push(`${where}: ${lost.map(([what]) => what)}`)
    }
    expect(spent).toEqual([])
  },
)
