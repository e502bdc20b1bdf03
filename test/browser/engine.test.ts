import { afterAll, beforeAll, expect, test } from 'vitest'
import { type BrowserGame, openGame } from './browser'

const FRAMES = 1000

let game: BrowserGame
beforeAll(async () => {
  game = await openGame({ address: 'credits.html', drawsAllFrames: true })
})
afterAll(() => game.close())

test.each([1, 2, 3])(
  'a scene that changes at random always looks as if it were drawn from scratch (%i)',
  async (seed) => {
    const { changes, pictures } = await game.call('randomScene', 'playRandomScene', seed, FRAMES)
    expect(changes).toEqual([])
    expect(pictures).toBeGreaterThan(100)
  },
)

test.each([
  [1280, 720],
  [1001, 701],
  [700, 333],
])('in a window of %i by %i the scene is centred, sharp, and receives touches', async (width, height) => {
  await game.call('touchedScreen', 'showTouchedScreen')
  await game.page.setViewportSize({ width, height })
  const touch = async () => {
    await game.page.mouse.click(width / 2, height / 2)
    return game.call('touchedScreen', 'placeOfCanvas')
  }
  const place = { isWithin: true, isInTheMiddle: true, pixelsPerPixel: [1, 1], touched: '640 360' }
  await expect.poll(touch).toEqual(place)
})

test('pictures that no node shows are removed from memory', async () => {
  await game.call('droppedPictures', 'dropPictures')
  const devTools = await game.page.context().newCDPSession(game.page)
  const left = async () => {
    await devTools.send('HeapProfiler.collectGarbage')
    return game.call('droppedPictures', 'picturesInMemory')
  }
  await expect.poll(left, { timeout: 10_000 }).toBe(0)
})
