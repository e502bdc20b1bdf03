import { afterAll, beforeAll, expect, test } from 'vitest'
import { type BrowserGame, openGame } from './browser'
import { drawFrame } from './undrawnFrames'

let game: BrowserGame
beforeAll(async () => {
  // Small pages draw faster.
  game = await openGame({ address: 'gallery.html', width: 320, height: 180 })
})
afterAll(() => game.close())

/** Shows all widgets one after the other, and an empty page at the end. */
async function showAll() {
  const { page, errors } = game
  await page.waitForSelector('body[data-shown]', { state: 'attached' })
  const addresses = await page.$$eval('nav a', (links) => links.map((link) => link.getAttribute('href') ?? ''))
  expect(addresses).not.toEqual([])
  expect(errors).toEqual([])
  for (const address of [...addresses, '#']) {
    // The widget is added in the first frame and drawn in the second.
    await page.evaluate(async (hash) => {
      location.hash = hash
      await new Promise(requestAnimationFrame)
    }, address)
    await page.evaluate(drawFrame)
    expect(errors, decodeURI(address)).toEqual([])
  }
}

test('a window looks the same after the browser has taken the graphics away for a moment', async () => {
  const { page } = game
  await page.waitForSelector('body[data-shown]', { state: 'attached' })
  // Has more texts than the renderer can draw at once.
  await page.evaluate(() => (location.hash = '#RankPanel/power'))
  await expect.poll(() => game.call('inPage', 'isLoading'), { timeout: 60_000 }).toBe(false)
  const before = await game.screenshot('graphics-1')
  await game.call('inPage', 'loseGraphics')
  await page.waitForTimeout(100)
  await game.call('inPage', 'restoreGraphics')
  await expect.poll(async () => before.equals(await game.screenshot('graphics-2'))).toBe(true)
})

test('every widget and dialog can be shown repeatedly and leaves no nodes behind', async () => {
  await showAll()
  const nodes = await game.countNodes()
  await showAll()
  // Some effects take a moment to end.
  await expect.poll(() => game.countNodes(), { timeout: 30_000, interval: 500 }).toBeLessThanOrEqual(nodes)
})
