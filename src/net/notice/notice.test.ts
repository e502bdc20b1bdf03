import { beforeEach, expect, it, vi } from 'vitest'
import { TestClient } from '../../../test/client'
import { app, gameData } from '../../core/app'
import { fill } from '../../data/tables/templateFile'
import { CHANNELTYPE } from '../../data/types/ChannelType'
import { PlayerNoticeAnswer } from './playerNoticeMessages'

type Param = Parameters<typeof PlayerNoticeAnswer.write>[1]['params'][number]

const IN_CHAT = 1
const HINT = 2
const ROLLING = 3
const { world } = CHANNELTYPE

let client: TestClient

beforeEach(async () => {
  client = await TestClient.inGame()
  fill(gameData.templates.itemTemplateList, [{ templateId: 5, name: '屠龙', quality: 5 }])
  fill(gameData.templates.playerNoticeTemplateList, [
    { id: IN_CHAT, msg: '{0}，{1}', channel: world },
    { id: HINT, msg: '起风了', channel: 999 },
    { id: ROLLING, msg: '山雨欲来', channel: world, type1: 2 },
  ])
})

const announce = (id: number, ...params: Param[]) =>
  client.receive(PlayerNoticeAnswer, { params: [{ type: 2, value: id }, ...params] })
const lines = () => gameData.chatInfo.getChannelList(world)

it.each<[Param, string]>([
  [{ type: 4, value: 2 ** 40 }, '1099511627776'],
  [{ type: 5, value: '来{4$1$0$0$1$1$1$0}' }, '来{\u20604$1$0$0$1$1$1$0}'],
  [{ type: 7, value: { roleId: 7, serverId: 1, roleName: '[-]慕{1$白}' } }, '{9$904$0$-]慕1白$7$1$0$0}'],
  [{ type: 8, value: { roleId: 7, serverId: 1, itemName: '', itemId: 3, templateId: 5 } }, '{9$905$0$0$7$1$3$5}'],
  [{ type: 9, value: { touxian: 2, name: '慕白' } }, '[0x04c416]慕白[-]'],
  [{ type: 11, value: { quality: 3, name: '青锋' } }, '[0x245ebd]青锋[-]'],
  [{ type: 12, value: 370 }, '370'],
  [{ type: 12, value: 371 }, '巅峰1'],
])('shows the notice value %o', (param, text) => {
  announce(IN_CHAT, param)
  expect(lines()).toMatchObject([{ message: `${text}，{1}` }])
})

it('links the items of a notice', () => {
  const item: Param = { type: 6, value: { templateId: 5, count: 1, isBound: false, rollProperties: [] } }
  announce(IN_CHAT, item, item)
  const [line] = lines()
  const [first = 0, second = 0] = line?.indexList ?? []
  expect(second).toBe(first + 1)
  expect(line?.message).toBe(`{9$902$0$[屠龙]$${first}$0$0$0}，{9$902$0$[屠龙]$${second}$0$0$0}`)
  expect(gameData.clickInfo.getInfo(second)).toMatchObject({ templateId: 5 })
})

it.each([HINT, 99])('notice %s, which is not in the chat, drops its items when the next notice arrives', (id) => {
  const entered = vi.spyOn(gameData.clickInfo, 'addEntry')
  const item: Param = { type: 6, value: { templateId: 5, count: 1, isBound: false, rollProperties: [] } }
  announce(id, item)
  announce(HINT)
  expect(entered.mock.results.map(({ value }) => gameData.clickInfo.getInfo(value))).toEqual([undefined])
})

it('shows notices in the chat, at the bottom and across the screen', () => {
  const { floatMessages } = app.tipManager
  const hint = vi.spyOn(floatMessages, 'showBottomHint')
  const roll = vi.spyOn(floatMessages, 'showNotice')
  announce(HINT)
  expect([lines(), hint.mock.calls]).toEqual([[], [['起风了']]])
  announce(ROLLING)
  expect(lines()).toMatchObject([{ message: '山雨欲来' }])
  expect(roll.mock.calls).toEqual([[{ message: '山雨欲来' }]])
})

it('restarts falling flowers only if the new ones last longer', () => {
  const play = vi.fn()
  class Effect {
    play = play
  }
  const effectInfos = new Map([10001, 10002, 10003].map((id) => [id, { cls: Effect }]))
  Object.assign(gameData, { particleEffectList: { effectInfos } })
  for (const kind of [1, 2, 3, 1]) app.noticeManager.playFlowerEffect(kind)
  expect(play).toHaveBeenCalledTimes(2)
})
