import { afterEach, expect, test } from 'vitest'
import { type BrowserGame, openGame } from './browser'

/** Small, because two pages that draw at the same time are slow. */
const size = { width: 640, height: 360 }

let game: BrowserGame
afterEach(() => game.close())

test('two players on one map see each other walk', async () => {
  game = await openGame(size)
  await game.enterGame('aqing', '云中鹤')
  const other = await game.join(size)
  await other.enterGame('bai', '雁南飞')
  const { x } = await game.see('雁南飞')
  // Tap the road ahead until the loading panel is gone and the player walks.
  const walk = async () => {
    await other.page.mouse.click(560, 200)
    return (await game.see('雁南飞')).x - x
  }
  await expect.poll(walk, { timeout: 100_000 }).toBeGreaterThan(50)
  await game.screenshot('map-1-one')
  await other.screenshot('map-2-other')
  expect(game.errors).toEqual([])
})
