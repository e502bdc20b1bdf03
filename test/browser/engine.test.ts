import { afterAll, beforeAll, expect, test } from 'vitest'
import { type BrowserGame, openGame } from './browser'

const FRAMES = 1000

let game: BrowserGame
beforeAll(async () => {
  game = await openGame({ address: 'credits.html' })
})
afterAll(() => game.close())

/** What a function of a module of this folder gives in the page. */
const run = <F extends (...options: never[]) => unknown>(module: string, name: string, ...options: Parameters<F>) =>
  game.page.evaluate<Awaited<ReturnType<F>>>(
    `import('/test/browser/${module}.ts').then((it) => it.${name}(${options.join()}))`,
  )

test.each([1, 2, 3])('however a scene changes, it looks as if it were drawn anew (%i)', async (seed) => {
  type Play = typeof import('./randomScene').playRandomScene
  const { changes, pictures } = await run<Play>('randomScene', 'playRandomScene', seed, FRAMES)
  expect(changes).toEqual([])
  expect(pictures).toBeGreaterThan(100)
})

test.each([
  [1280, 720],
  [1001, 701],
  [700, 333],
])('in a window of %i by %i the scene lies in the middle, pixel on pixel, and feels fingers', async (width, height) => {
  type Place = typeof import('./touchedScreen').placeOfCanvas
  await run('touchedScreen', 'showTouchedScreen')
  await game.page.setViewportSize({ width, height })
  const touch = async () => {
    await game.page.mouse.click(width / 2, height / 2)
    return run<Place>('touchedScreen', 'placeOfCanvas')
  }
  const place = { isWithin: true, isInTheMiddle: true, pixelsPerPixel: [1, 1], touched: '640 360' }
  await expect.poll(touch).toEqual(place)
})

test('what no node shows any more leaves the memory', async () => {
  type Count = typeof import('./droppedPictures').picturesInMemory
  await run('droppedPictures', 'dropPictures')
  const devTools = await game.page.context().newCDPSession(game.page)
  const left = async () => {
    await devTools.send('HeapProfiler.collectGarbage')
    return run<Count>('droppedPictures', 'picturesInMemory')
  }
  await expect.poll(left, { timeout: 10_000 }).toBe(0)
})
