import type { Page, Route } from 'playwright-core'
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
  expect(game.errors.filter((error) => !/not stored|not available/.test(error))).toEqual([])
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

test('players enter the game although its code is lost at first and then arrives after the login', async () => {
  let requests = 0
  const deliver = async (route: Route) => {
    if (++requests === 1) return route.abort()
    await game.see('登录中...')
    await route.continue()
  }
  game = await openGame({ before: async (page) => void (await page.route('**/registerGame.js', deliver)) })
  // The offer to retry loads the page again.
  await Promise.all([game.page.waitForEvent('load'), game.tap('btn1')])
  await game.enterGame('aqing', '云中鹤')
  expect(requests).toBe(2)
})

test.each([
  {
    trouble: 'a browser that cannot draw',
    before: (page: Page) =>
      page.addInitScript(() => {
        HTMLCanvasElement.prototype.getContext = () => null
      }),
    advice: '请开启硬件加速',
    fault: 'There is no WebGL',
  },
  {
    trouble: 'a damaged config.json',
    before: (page: Page) => page.route('**/config.json', (route) => route.fulfill({ body: '{ "host": ' })),
    advice: '游戏的设置有误',
    fault: 'config.json',
  },
])('players read that the game cannot start because of $trouble', async ({ before, advice, fault }) => {
  game = await openGame({ before: async (page) => void (await before(page)) })
  await game.page.getByText(advice).waitFor()
  await expect.poll(takeFaults).toEqual([expect.stringContaining(fault)])
})

test('a browser that shows no large pictures gets the plain ones, also on a sharp screen', async () => {
  const pictures: string[] = []
  game = await openGame({
    deviceScaleFactor: 2,
    before: async (page) => {
      page.on('request', (request) => {
        if (request.resourceType() === 'fetch' && /\.(png|jpg)$/.test(request.url())) pictures.push(request.url())
      })
      await page.addInitScript(() => {
        const { prototype } = WebGL2RenderingContext
        const { getParameter } = prototype
        prototype.getParameter = function (name) {
          return name === this.MAX_TEXTURE_SIZE ? 2048 : getParameter.call(this, name)
        }
      })
    },
  })
  await game.seeLoginView()
  expect(pictures).not.toEqual([])
  expect(pictures.filter((url) => url.includes('@2x'))).toEqual([])
})

test('a page offers a retry while the browser has taken its graphics away', async () => {
  game = await openGame()
  await game.seeLoginView()
  await game.call('inPage', 'loseGraphics')
  await game.page.getByRole('button', { name: '重 试' }).waitFor()
  await game.call('inPage', 'restoreGraphics')
  await game.seeLoginView()
})
