import { afterEach, expect, test } from 'vitest'
import { openGame, takeFaults } from './browser'

/** Milliseconds; a machine without a graphics card draws slowly. */
const PATIENCE = 120_000

let game: Awaited<ReturnType<typeof openGame>>
afterEach(() => game.close())
const seeLoginView = () => game.page.waitForSelector('#start', { state: 'detached', timeout: PATIENCE })

test('a page that may neither keep nor play anything leads to the login view', { timeout: PATIENCE }, async () => {
  game = await openGame({
    before: async (page) => {
      await page.addInitScript(() => {
        for (const name of ['localStorage', 'indexedDB', 'AudioContext']) {
          const get = () => {
            throw new DOMException(`${name} is forbidden`, 'SecurityError')
          }
          Object.defineProperty(window, name, { get })
        }
      })
    },
  })
  await seeLoginView()
  expect(game.errors.filter((error) => !/not kept|no sound/.test(error))).toEqual([])
})

test('a client that arrives damaged offers a new start', { timeout: PATIENCE }, async () => {
  game = await openGame({
    before: async (page) => {
      const damaged = { contentType: 'text/javascript', body: '}' }
      await page.route('**/main.ts', (route) => route.fulfill(damaged), { times: 1 })
    },
  })
  await game.page.getByRole('button', { name: '重 试' }).click()
  await seeLoginView()
  expect(takeFaults()).toEqual([expect.stringContaining('SyntaxError')])
})

test('a browser without means to draw is not blamed on the network', { timeout: PATIENCE }, async () => {
  game = await openGame({
    before: async (page) => {
      await page.addInitScript(() => {
        HTMLCanvasElement.prototype.getContext = () => null
      })
    },
  })
  await game.page.getByText('请开启硬件加速').waitFor()
  await expect.poll(takeFaults).toEqual([expect.stringContaining('NoGraphics')])
})
