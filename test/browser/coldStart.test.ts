import { afterEach, expect, test } from 'vitest'
import { type BrowserGame, openGame } from './browser'

const MAX_BYTES = 1e6
/** From the login view until the player stands on the first map. */
const MAX_BYTES_TO_MAP = 5e6

let game: BrowserGame
afterEach(() => game.close())

/** Adds up the bytes that a page loads. */
const count = (loaded: { bytes: number }) => async (page: BrowserGame['page']) => {
  page.on('requestfinished', async (request) => {
    loaded.bytes += (await request.sizes()).responseBodySize
  })
}

test('a new player enters the game from an empty page, and returns after a lost connection', async () => {
  const loaded = { bytes: 0 }
  game = await openGame({ before: count(loaded) })
  await game.screenshot('start-1-page')
  await game.see('enterBtn')
  await game.see('武林1服')
  await game.screenshot('start-2-login')

  await game.tap('serverLabelBg')
  await game.tap('江 湖')
  await game.see('江湖1服')
  await game.screenshot('start-3-servers')
  await game.tap('江湖1服')
  await game.write('请输入账号', 'aqing')
  await game.screenshot('start-4-chosen')
  await game.tap('enterBtn')
  const before = loaded.bytes

  await game.tap('roleHead3')
  await game.write('nameLabelBg', '鹤12345')
  await game.tap('创建角色')
  await game.see('名称含有非法字符')
  await game.screenshot('start-5-refused')
  await game.write('nameLabelBg', '云中鹤')
  await game.tap('创建角色')

  // Somebody near the own role
  await game.see('老镖头')
  await game.see('云中鹤')
  await game.screenshot('start-6-game')
  expect(loaded.bytes - before).toBeLessThan(MAX_BYTES_TO_MAP)

  const { players } = game.server.realm
  const inGame = () => [...players].map(({ role }) => [role.roleName, role.career])
  expect(inGame()).toEqual([['云中鹤', 3]])
  for (const player of players) player.close()
  await game.see('提 示')
  await game.screenshot('start-7-lost')
  await game.tap('btn1')
  // The old map stays visible until the new one is loaded, so ask the server first.
  await expect.poll(inGame, { timeout: 60_000 }).toEqual([['云中鹤', 3]])
  await game.see('老镖头')
  await game.screenshot('start-8-back')
  expect(game.errors).toEqual([])
})

test('the login view needs only a small download, even with the larger pictures of a sharp screen', async () => {
  const loaded = { bytes: 0 }
  game = await openGame({ width: 844, height: 390, deviceScaleFactor: 3, before: count(loaded) })
  await game.seeLoginView()
  await game.page.waitForLoadState('networkidle')
  // The rest of the font loads during the screenshot.
  const { bytes } = loaded
  await game.screenshot('start-9-built')
  expect(bytes).toBeGreaterThan(0)
  expect(bytes).toBeLessThan(MAX_BYTES)
  // The client takes everything that the page requests early, and loads nothing twice.
  expect(await game.page.evaluate('Object.keys(early)')).toEqual([])
})
