import { expect, it, vi } from 'vitest'
import { app } from '../src/core/app'
import type { MessageClass } from '../src/core/message'
import { HeartbeatRequest } from '../src/net/common/commonMessages'
import { MovePathRequest, MovePositionRequest } from '../src/net/scene/walkMessages'
import type { EngineNode } from '../src/platform/engine/EngineNode'
import { UITabButtonII } from '../src/ui/display/UITabButtonII'
import type { TestClient } from '../test/client'
import { openAt, pathsOf, windows } from '../test/openAt'
import { visibleNodes } from '../test/visibleNodes'
import { holdingsOf } from './testing/holdingsOf'
import { TestRealm } from './testing/TestRealm'
import { WholeClient } from './testing/WholeClient'

/** Milliseconds between two targets: the next tap is a new one, and old requests are given up. */
const PAUSE = 4000

const goesByItself: readonly unknown[] = [HeartbeatRequest, MovePathRequest, MovePositionRequest]

type Asked = [message: MessageClass<unknown, object>, values: object]
interface Finding {
  where: string
  first: Asked[]
  second: Asked[]
}

/** Each cell, row and button that shows there. */
const targetsIn = (view: EngineNode) =>
  [...visibleNodes(view)].filter((node) => node.touch && !(node instanceof UITabButtonII))

/** What two hasty taps ask the server for, wherever the second one asks for anything. */
function* tapEverything(client: TestClient, asked: Asked[]): Generator<Finding> {
  for (const [name, id] of windows) {
    for (const path of [...pathsOf(id)]) {
      let view = openAt(id, path)
      client.tick(3)
      for (let i = 0; view; i++) {
        const target = targetsIn(view)[i]
        if (!target) break
        const where = `${name} ${path} ${target.getParent()?.constructor.name} ${target.name}`
        const window = app.layerManager.topPanel
        const { x, y } = target.toWorld(target.width / 2, target.height / 2)
        const [first, second] = [1, 2].map(() => {
          asked.length = 0
          client.press(x, y)
          client.lift({ x, y })
          client.tick(6)
          return [...asked]
        })
        if (first && second?.length) yield { where, first, second }
        client.platform.clock.advance(PAUSE)
        app.messageManager.heardAt = client.platform.clock.elapsed()
        app.tipManager.hide()
        if (view.released || app.layerManager.topPanel !== window) {
          view = openAt(id, path)
          client.tick(6)
        }
      }
    }
  }
  app.layerManager.closeAllPanels()
}

// What opens under a finger depends on how wide the screen is: here that of a desk, and that of a phone.
it.each([1280, 1558])('two hasty taps anywhere spend no more than one, on a screen %i wide', async (width) => {
  const host = await TestRealm.open({ isGrown: true })
  const player = await WholeClient.inGame(host, '云中鹤', 1, { width })
  const asked: Asked[] = []
  const found = player.act((client) => {
    const request = vi.spyOn(app.messageManager, 'request').mockImplementation((message, values) => {
      if (!goesByItself.includes(message)) asked.push([message as Asked[0], values as object])
    })
    vi.spyOn(app.sdk, 'logout').mockReturnValue()
    const found = [...tapEverything(client, asked)]
    request.mockRestore()
    return found
  })

  // What the server makes of it shows whether that was a question or a purchase.
  const role = host.newestRole
  const visitor = await host.enterAgain(role)
  const ask = async (requests: Asked[]) => {
    for (const [message, values] of requests) visitor.send(message, values)
    await visitor.heard()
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
})
