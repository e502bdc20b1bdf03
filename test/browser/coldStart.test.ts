import { afterAll, beforeAll, expect, test } from 'vitest'
import { openGame } from './browser'

let game: Awaited<ReturnType<typeof openGame>>
beforeAll(async () => {
  game = await openGame()
})
afterAll(() => game.close())

const write = async (field: string, text: string) => {
  await game.tap(field)
  await game.page.keyboard.press('ControlOrMeta+a')
  await game.page.keyboard.type(text)
  await game.page.keyboard.press('Enter')
}

test('from an empty page into the game, and back after a lost connection', async () => {
  await game.screenshot('start-1-page')
  await game.see('enterBtn')
  await game.see('武林1服')
  await game.screenshot('start-2-login')

  await game.tap('serverLabelBg')
  await game.tap('江湖')
  await game.see('江湖1服')
  await game.screenshot('start-3-servers')
  await game.tap('江湖1服')
  await write('请输入账号', 'aqing')
  await game.screenshot('start-4-chosen')
  await game.tap('enterBtn')

  await game.tap('roleHead3')
  await write('nameLabelBg', '鹤12345')
  await game.tap('创建角色')
  await game.see('名称含有非法字符')
  await game.screenshot('start-5-refused')
  await write('nameLabelBg', '云中鹤')
  await game.tap('创建角色')

  await game.see('退出登录')
  await game.see('云中鹤')
  await game.screenshot('start-6-game')

  const { players } = game.server.realm
  expect(players.size).toBe(1)
  for (const player of players) player.close()
  await game.see('提 示')
  await game.screenshot('start-7-lost')
  await game.tap('btn1')
  await game.see('退出登录')
  expect([...players].map((player) => player.role.roleName)).toEqual(['云中鹤'])
  await game.screenshot('start-8-back')
  expect(game.errors.filter((error) => !error.includes('404'))).toEqual([])
})
