import { afterAll, beforeAll, expect, test } from 'vitest'
import { type BrowserGame, openGame } from './browser'
import { drawFrame } from './undrawnFrames'

let game: BrowserGame
beforeAll(async () => {
  // Small pages are drawn fast.
  game = await openGame({ address: 'gallery.html', width: 320, height: 180 })
})
afterAll(() => game.close())

/** One after the other, each in place of the one before; nothing at the end. */
async function showAll() {
  const { page, errors } = game
  await page.waitForSelector('body[data-shown]', { state: 'attached' })
  const addresses = await page.$$eval('nav a', (links) => links.map((link) => link.getAttribute('href') ?? ''))
  expect(addresses).not.toEqual([])
  expect(errors).toEqual([])
  for (const address of [...addresses, '#']) {
    // It is shown with the first frame, and drawn with the second.
    await page.evaluate(async (hash) => {
      location.hash = hash
      await new Promise(requestAnimationFrame)
    }, address)
    await page.evaluate(drawFrame)
    expect(errors, decodeURI(address)).toEqual([])
  }
}

test('every widget and dialog can be shown, again and again, and leaves nothing behind', async () => {
  await showAll()
  const nodes = await game.countNodes()
  await showAll()
  // Some effects take a moment to end.
  await expect.poll(() => game.countNodes(), { timeout: 30_000, interval: 500 }).toBeLessThanOrEqual(nodes)
})
