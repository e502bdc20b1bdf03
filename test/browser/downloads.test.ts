import { strToU8, zipSync } from 'fflate'
import { afterAll, beforeAll, expect, test } from 'vitest'
import { type BrowserGame, openGame } from './browser'

let game: BrowserGame
const packs: string[] = []

/** Simulates a build without the layouts and pictures of the windows. */
beforeAll(async () => {
  game = await openGame({
    before: async (page) => {
      await page.route('**/config.json', (route) => route.fulfill({ json: { isDownload: true } }))
      await page.route('**/files.json', async (route) => {
        const files = await (await route.fetch()).json()
        const shipped = Object.entries(files).filter(([path]) => !/^res\/GameUI\/(ui|outPic\/luaGameUI0)/.test(path))
        await route.fulfill({ json: Object.fromEntries(shipped) })
      })
      // No file is outdated, even if the content is rebuilt meanwhile.
      const versions = Buffer.from(zipSync({ 'version.txt': strToU8('{"vs": []}') }))
      await page.route('**/version.zip?*', (route) => route.fulfill({ body: versions }))
      page.on('request', (request) => {
        const [, pack] = /\/(\w+)\.zip/.exec(request.url()) ?? []
        if (pack) packs.push(pack)
      })
    },
  })
})
afterAll(() => game.close())

test('files that are not part of a build are downloaded once and survive a reload', async () => {
  await game.seeLoginView()
  expect(packs).toEqual(expect.arrayContaining(['version', 'ui', 'luaGameUI0']))
  packs.length = 0
  await game.page.reload()
  await game.seeLoginView()
  expect(packs).toContain('version')
  expect(packs).not.toContain('ui')
  expect(packs).not.toContain('luaGameUI0')
})

test('files can be read after the browser has ended its connection to them', async () => {
  await game.page.addInitScript(() => {
    if (window !== top) return
    const { getAllKeys } = IDBObjectStore.prototype
    IDBObjectStore.prototype.getAllKeys = function () {
      const keys = getAllKeys.call(this)
      this.transaction.db.close()
      // Safari gives a document no other connection.
      IDBFactory.prototype.open = () => {
        throw new Error('Connection lost')
      }
      return keys
    }
  })
  await game.page.reload()
  await game.seeLoginView()
})
