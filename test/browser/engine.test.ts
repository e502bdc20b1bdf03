import { afterAll, beforeAll, expect, test } from 'vitest'
import { openGame } from './browser'

type Play = typeof import('./randomScene').playRandomScene
const FRAMES = 1000

let game: Awaited<ReturnType<typeof openGame>>
beforeAll(async () => {
  game = await openGame({ address: 'credits.html' })
})
afterAll(() => game.close())

test.each([1, 2, 3])('however a scene changes, it looks as if it were drawn anew (%i)', async (seed) => {
  const play = `import('/test/browser/randomScene.ts').then((it) => it.playRandomScene(${seed}, ${FRAMES}))`
  const { changes, pictures } = await game.page.evaluate<Awaited<ReturnType<Play>>>(play)
  expect(changes).toEqual([])
  expect(pictures).toBeGreaterThan(100)
})
