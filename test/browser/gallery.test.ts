import { afterAll, beforeAll, expect, test } from 'vitest'
import { openGame } from './browser'

/** Milliseconds; a machine without a graphics card draws slowly. */
const PATIENCE = 120_000

let game: Awaited<ReturnType<typeof openGame>>
beforeAll(async () => {
  // Small pages are drawn fast.
  game = await openGame({ address: 'gallery.html', width: 320, height: 180 })
}, PATIENCE)
afterAll(() => game.close())

test('every widget and dialog can be shown', { timeout: PATIENCE }, async () => {
  const { page, errors } = game
  await page.waitForSelector('body[data-shown]', { state: 'attached', timeout: PATIENCE })
  const addresses = await page.$$eval('nav a', (links) => links.map((link) => link.getAttribute('href') ?? ''))
  expect(addresses).not.toEqual([])
  expect(errors).toEqual([])
  for (const address of addresses) {
    await page.evaluate(async (hash) => {
      location.hash = hash
      // It is shown with the first frame, and drawn with the second.
      for (let i = 0; i < 2; i++) await new Promise(requestAnimationFrame)
    }, address)
    expect(errors, decodeURI(address)).toEqual([])
  }
})
