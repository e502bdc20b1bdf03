import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest'
import { gameData } from '../core/app'
import { RoleCreateAnswer, RoleCreateRequest } from '../net/common/commonMessages'
import { FirstMinute } from './testing/FirstMinute'

let minute: FirstMinute
beforeEach(async () => {
  minute = await FirstMinute.atServer()
  await minute.sendRoles()
  await minute.see('roleHead1')
})
afterEach(() => minute.end())

const randomNames = ['慕容白', '雷破天', '燕归来']
const shownName = () => minute.client.texts.find((text) => randomNames.includes(text))
const typeName = async (name: string, { overProposal = false } = {}) => {
  const { textInput } = minute.client.platform
  minute.client.tap(await minute.see('nameLabelBg'))
  if (!overProposal) textInput.erase(20)
  textInput.type(name)
  textInput.close()
  await minute.pass(0.1)
}

describe('a new role', () => {
  it('gets a random name for its career until the player types one', async () => {
    for (const [i, name] of randomNames.entries()) {
      await minute.tap(`roleHead${i + 1}`)
      expect(shownName()).toBe(name)
    }
    await typeName('云中鹤', { overProposal: true })
    await minute.tap('roleHead1')
    expect(minute.client.texts).toContain('云中鹤')
  })

  it.each([
    ['', '角色名称长度为2-5个字'],
    ['abc', '角色名称长度为2-5个字'],
    ['一鹤二鹤三鹤', '角色名称长度为2-5个字'],
    ['大掌门', '名称含有非法字符'],
    ['鹤1234', '名称含有非法字符'],
  ])('is not requested with the name %j', async (name, text) => {
    await typeName(name)
    await minute.tap('enterBtn')
    expect(minute.client.texts).toContain(text)
    expect(minute.client.sent(RoleCreateRequest)).toEqual([])
  })

  it('can be requested again after the server has refused it', async () => {
    await minute.tap('roleHead3')
    for (const name of ['一鹤二鹤三', '^abc']) {
      await typeName(name)
      await minute.tap('enterBtn')
      expect(minute.client.sent(RoleCreateRequest).at(-1)).toMatchObject({ career: 3, serverId: 1, nickName: name })
      await minute.refuseRole('该名称已被使用')
      expect(minute.client.texts).toContain('该名称已被使用')
    }
    expect(minute.client.sent(RoleCreateRequest)).toHaveLength(2)
  })

  it('is not reported if another account enters instead', async () => {
    const report = vi.spyOn(minute.client.platform.shell, 'createRole')
    minute.client.receive(RoleCreateAnswer, { success: true, text: '', roleId: 7 })
    await minute.logOut()
    await minute.enter()
    minute.client.socket.open()
    await minute.pass(0.5)
    await minute.enterGame(8)
    expect([minute.isInGame, report.mock.calls.length]).toEqual([true, 0])
  })

  it('is requested only once, however often the player taps', async () => {
    await minute.tap('enterBtn')
    await minute.tap('enterBtn')
    minute.client.receive(RoleCreateAnswer, { success: true, text: '', roleId: 7 })
    await minute.tap('enterBtn')
    expect(minute.client.sent(RoleCreateRequest)).toHaveLength(1)
  })

  it('does not block reconnecting when the answer is lost', async () => {
    await minute.tap('enterBtn')
    await minute.lose()
    await minute.tap('btn1')
    expect(minute.client.platform.sockets).toHaveLength(2)
  })

  describe('after a lost connection', () => {
    const reconnect = async () => {
      await minute.lose()
      await minute.tap('btn1')
      minute.client.socket.open()
      await minute.pass(0.5)
      await minute.sendRoles()
    }

    it('keeps its career and name', async () => {
      await minute.tap('roleHead3')
      await typeName('云中鹤')
      await reconnect()
      await minute.tap('enterBtn')
      expect(minute.client.sent(RoleCreateRequest)).toMatchObject([{ career: 3, nickName: '云中鹤' }])
    })

    it('keeps its random name until the player changes the career', async () => {
      vi.spyOn(gameData.randomNames, 'getName').mockReturnValueOnce('燕南飞')
      await minute.tap('randomBtn')
      await reconnect()
      expect(minute.client.texts).toContain('燕南飞')
      await minute.tap('roleHead2')
      await minute.tap('roleHead3')
      expect(shownName()).toBe('燕归来')
    })

    it('is forgotten at the login view, where another account may log in', async () => {
      await typeName('云中鹤')
      await reconnect()
      await minute.tap('backBtn')
      await minute.answer('get_server', { rs: 1, data: {} })
      await minute.enter()
      minute.client.socket.open()
      await minute.pass(0.5)
      await minute.sendRoles()
      await minute.see('roleHead1')
      expect(randomNames).toContain(shownName())
    })
  })

  it('can be cancelled: the arrow leads back to the login view, where the old connection does not matter', async () => {
    await minute.tap('backBtn')
    await minute.answer('get_server', { rs: 1, data: {} })
    expect(minute.find('roleHead1')).toBeUndefined()
    await minute.lose()
    await minute.pass(20)
    expect([minute.alert, minute.client.platform.sockets.length]).toEqual([undefined, 1])
    await minute.enter()
    expect(minute.client.platform.sockets).toHaveLength(2)
  })
})
