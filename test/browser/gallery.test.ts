import { afterAll, beforeAll, expect, test } from 'vitest'
import { type BrowserGame, openGame } from './browser'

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
    await page.evaluate(async (hash) => {
      location.hash = hash
      // It is shown with the first frame, and drawn with the second.
      for (let i = 0; i < 2; i++) await new Promise(requestAnimationFrame)
    }, address)
    expect(errors, decodeURI(address)).toEqual([])
  }
}

/** How many nodes somebody still holds: the screen, a listener, a frame callback, the renderer. */
async function countNodes() {
  await game.page.evaluate<void>(`import('/test/browser/inPage.ts').then(({ dropIdleWidgets }) => dropIdleWidgets())`)
  const debug = await game.page.context().newCDPSession(game.page)
  const expression = `import('/src/platform/engine/EngineNode.ts').then(({ EngineNode }) => EngineNode.prototype)`
  const { result: prototype } = await debug.send('Runtime.evaluate', { expression, awaitPromise: true })
  const { objects } = await debug.send('Runtime.queryObjects', { prototypeObjectId: prototype.objectId ?? '' })
  const functionDeclaration = 'function () { return this.length }'
  const { result } = await debug.send('Runtime.callFunctionOn', { ...objects, functionDeclaration })
  await debug.detach()
  return result.value as number
}

test('every widget and dialog can be shown, again and again, and leaves nothing behind', async () => {
  await showAll()
  const nodes = await countNodes()
  await showAll()
  // Some effects take a moment to end.
  await expect.poll(countNodes, { timeout: 30_000, interval: 500 }).toBeLessThanOrEqual(nodes)
})
