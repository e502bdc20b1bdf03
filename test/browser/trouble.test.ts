import { afterEach, expect, test } from 'vitest'
import { openGame, takeFaults } from './browser'

let game: Awaited<ReturnType<typeof openGame>>
afterEach(() => game.close())

test('a page that may neither store data nor play sounds still shows the login view', async () => {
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
  await game.seeLoginView()
  expect(game.errors.filter((error) => !/not kept|no sound/.test(error))).toEqual([])
})

test('a page whose client arrives damaged offers a retry', async () => {
  game = await openGame({
    fromSources: true,
    before: async (page) => {
      const damaged = { contentType: 'text/javascript', body: '}' }
      await page.route('**/main.ts', (route) => route.fulfill(damaged), { times: 1 })
    },
  })
  await game.page.getByRole('button', { name: '重 试' }).click()
  await game.seeLoginView()
  expect(takeFaults()).toEqual([expect.stringContaining('SyntaxError')])
})

test('a browser that cannot draw shows how to fix that, and does not blame the network', async () => {
  game = await openGame({
    before: async (page) => {
      await page.addInitScript(() => {
        HTMLCanvasElement.prototype.getContext = () => null
      })
    },
  })
  await game.page.getByText('请开启硬件加速').waitFor()
  await expect.poll(takeFaults).toEqual([expect.stringContaining('There is no WebGL')])
})
