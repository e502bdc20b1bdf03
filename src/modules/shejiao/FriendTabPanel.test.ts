import { beforeEach, expect, it } from 'vitest'
import { places } from '../../../content/tables/places'
import { TestClient } from '../../../test/client'
import { app, gameData } from '../../core/app'
import { ChatRecord } from '../../data/chat/ChatRecord'
import { FriendItemInfo } from '../../data/friend/FriendItemInfo'
import { row } from '../../data/tables/templateFile'
import { CHANNELTYPE } from '../../data/types/ChannelType'
import { EVENTTYPE } from '../../data/types/EventType'
import { FUNCTIONTIPTYPE } from '../../data/types/FunctionTipType'
import { MODULETYPE } from '../../data/types/ModuleType'
import { PANELTABTYPE } from '../../data/types/PanelTabType'
import { ChatAnswer, ChatRequest } from '../../net/chat/chatMessages'
import { FriendListAnswer, FriendOnlineAnswer } from '../../net/friend/friendMessages'
import type { VoiceBox } from '../../platform/VoiceBox'
import { ChatItemView } from '../../ui/chat/ChatItemView'
import { FriendListItem } from './FriendListItem'

const OWN = 1
const { privateChat } = CHANNELTYPE

let client: TestClient
beforeEach(async () => {
  client = await TestClient.onMap(places.town, { level: 300, roleId: OWN })
})

const nameOf = (roleId: number) => `侠${roleId}`
const people = (...ids: number[]) =>
  ids.map((roleId) => row(FriendItemInfo, { roleId, name: nameOf(roleId), level: 365 + roleId, online: roleId !== 9 }))
const know = (...lists: number[][]) => {
  client.receive(FriendListAnswer, { lists: lists.map((ids) => people(...ids)) })
  client.tick(5)
}
const open = () => {
  client.open(MODULETYPE.shejiao)
  client.tick(5)
}
const receive = (roleId: number, text: string) => {
  const line = { channel: privateChat, roleId, roleName: nameOf(roleId), targetId: OWN, text }
  client.receive(ChatAnswer, row(ChatAnswer, line))
  client.tick(8)
}
const write = (text: string) => client.type('labelLayer', text)
const sent = () => client.sent(ChatRequest).map(({ targetId, text }) => [targetId, text])
const spoken = () => client.nodes.filter((node) => node instanceof ChatItemView).map(({ chatItem }) => chatItem.message)
const rows = () => client.nodes.filter((node) => node instanceof FriendListItem)
const partner = () => client.sees('选一位好友，说说江湖事').length === 0 && client.textOf('partnerLabel')

it('reports that no friend is selected', () => {
  open()
  for (const button of ['sendBtn', 'faceBtn', 'vioceBtn']) client.tapNamed(button)
  expect([client.texts.filter((text) => text === '请先选择一个好友').length, partner()]).toEqual([3, false])
})

it('shows the conversation with the selected friend and sends messages without spaces', () => {
  know([], [2, 3], [], [])
  receive(2, '在吗')
  receive(3, '来了')
  open()
  expect([partner(), spoken()]).toEqual(['侠2', ['在吗']])
  client.tapNamed('sendBtn')
  write('  ')
  client.tapNamed('sendBtn')
  expect([client.texts.filter((text) => text === '输入内容为空').length, sent()]).toEqual([2, []])
  write('我 在')
  client.tapNamed('labelLayer')
  client.platform.textInput.pressEnter()
  client.tick(8)
  expect([spoken(), sent()]).toEqual([['在吗', '我在'], [[2, '我在']]])
  receive(3, '人呢')
  expect([spoken().length, gameData.chatInfo.getPrivateUnreadCount(3)]).toEqual([2, 2])
  client.tapText('侠3')
  client.tick(8)
  expect([spoken(), gameData.chatInfo.getTotalUnreadCount()]).toEqual([['来了', '人呢'], 0])
})

it('sends voice messages to the selected friend', () => {
  const voice: Partial<VoiceBox> = {
    stop: (callback) => callback?.('你好'),
    upload: (_url, _file, _fields, ended) => ended(true, ''),
  }
  Object.assign(client.platform.shell.voice, voice)
  know([], [2, 3], [], [])
  open()
  client.tapNamed('vioceBtn')
  client.tick(8)
  expect([sent(), spoken().length]).toEqual([[[2, expect.stringMatching(/^ voice\|1\|1\|.*你好$/)]], 1])
})

it('sends a voice message again only once, even if the player reopens the window during the upload', () => {
  const uploads: (() => void)[] = []
  const voice: Partial<VoiceBox> = {
    upload: (_url, _file, _fields, ended) => void uploads.push(() => ended(true, '')),
  }
  Object.assign(client.platform.shell.voice, voice)
  know([], [2], [], [])
  const message = ` voice|0|3|${OWN}_1|`
  gameData.chatInfo.addChatRecord(ChatRecord.own({ channel: privateChat, targetId: 2, message }))
  for (const _ of [1, 2]) {
    open()
    client.tapText('3秒')
    app.layerManager.closeAllPanels()
  }
  for (const upload of uploads) upload()
  expect(sent()).toEqual([[2, ` voice|1|3|${OWN}_1|`]])
})

it('adds emoticons to the text while there is room', () => {
  know([], [2], [], [])
  open()
  write('长'.repeat(29))
  client.tapNamed('faceBtn')
  for (const _ of [1, 2]) client.tapAt({ x: 1280 - 485 + 15 + 28, y: 130 + 250 + 28 })
  expect(client.texts.filter((text) => text.includes('#'))).toEqual([])
  client.tapNamed('sendBtn')
  expect(sent()).toEqual([[2, `${'长'.repeat(29)}#aa`]])
})

it('sends an emoticon when Enter is pressed, but not behind another window', () => {
  know([], [2], [], [])
  open()
  client.tapNamed('faceBtn')
  client.tapAt({ x: 1280 - 485 + 15 + 28, y: 130 + 250 + 28 })
  const { textInput } = client.platform
  gameData.ask('？', () => {})
  textInput.pressEnter()
  expect(sent()).toEqual([])
  client.tapText('确 认')
  for (const _ of [1, 2]) textInput.pressEnter()
  expect(sent()).toEqual([[2, '#aa']])
})

it('marks messages that arrive behind the other tab as read when the player returns', () => {
  know([], [2], [], [])
  open()
  client.tapText('邮件')
  receive(2, '在吗')
  expect(gameData.chatInfo.getTotalUnreadCount()).toBe(1)
  client.tapText('好友')
  expect([gameData.chatInfo.getTotalUnreadCount(), spoken()]).toEqual([0, ['在吗']])
})

it('the button for new messages opens their sender, not the first friend', () => {
  know([], [2, 3], [], [])
  receive(3, '来了')
  client.tapAt({ x: 364, y: 255 })
  client.tick(8)
  expect([partner(), spoken(), gameData.chatInfo.getTotalUnreadCount()]).toEqual(['侠3', ['来了'], 0])
})

it('opens with a friend who has written, and marks all others and their groups', () => {
  know([4], [2, 3], [], [])
  for (const id of [3, 4]) receive(id, '在吗')
  open()
  const dots = () => client.nodes.filter(({ name }) => name === 'redDotIcon').length
  expect([partner(), dots()], 'only the folded group').toEqual(['侠3', 1])
  receive(2, '人呢')
  expect(dots(), 'also a friend and the open group').toBe(3)
})

it.each([
  ['who was blocked', [4]],
  ['whom newer contacts have pushed out of the list', []],
])('messages of a player %s are no longer unread', (_, blocked) => {
  know([4], [2], [], [])
  receive(4, '在吗')
  know([], [2], [], blocked)
  expect(gameData.chatInfo.getTotalUnreadCount()).toBe(0)
})

it('the button for new messages also opens a sender who is no friend, and keeps other messages unread', () => {
  know([4], [2, 3], [], [])
  receive(2, '在吗')
  receive(4, '幸会')
  app.moduleManager.openModule(MODULETYPE.shejiao)
  gameData.friendInfo.announce(EVENTTYPE.common_friendSelect, 4)
  client.tick(8)
  expect([partner(), spoken(), gameData.chatInfo.getPrivateUnreadCount(2)]).toEqual(['侠4', ['幸会'], 1])
})

it('a heading folds and unfolds its group', () => {
  know([2], [3, 4], [], [])
  open()
  const shown = () => client.sees('侠2', '侠4')
  const seen = [shown()]
  for (const heading of ['我的好友', '我的好友', '最近联系人', '仇人']) {
    client.tapText(heading)
    client.tick(5)
    seen.push(shown())
  }
  expect(seen).toEqual([['侠4'], [], ['侠4'], ['侠2'], ['侠2']])
})

it('keeps the selected player when the lists change, and removes him when he is blocked', () => {
  know([2], [3, 2], [], [])
  open()
  client.tapText('侠2')
  know([2, 4], [3], [2], [])
  expect([partner(), client.sees('侠3')]).toEqual(['侠2', []])
  know([], [3], [], [])
  expect([partner(), rows().length]).toEqual(['侠2', 0])
  know([2], [3], [], [2])
  expect(partner()).toBe(false)
})

it('the black list stays open when somebody leaves it or a friend sends news', () => {
  know([], [2], [], [3, 4, 5])
  open()
  client.tapText('黑名单')
  const seen = [[4, 5], [5], []].map((blocked) => {
    know([], [2], [], blocked)
    client.tick(5)
    return client.sees('侠2', '侠4', '侠5')
  })
  expect(seen).toEqual([['侠4', '侠5'], ['侠5'], []])
})

it('allows no messages while the black list is open', () => {
  know([], [2], [], [])
  open()
  client.tapText('黑名单')
  write('在吗')
  client.tapNamed('sendBtn')
  expect([client.sees('加入黑名单，不能进行聊天').length, sent()]).toEqual([1, []])
})

it('finds a friend among hundreds without creating all rows', () => {
  const ids = Array.from({ length: 500 }, (_, i) => i + 10)
  know([7], ids, [], [])
  open()
  for (const id of [10, 200, 509, 7]) {
    gameData.friendInfo.announce(EVENTTYPE.common_friendSelect, id)
    client.tick(5)
    expect(partner()).toBe(nameOf(id))
    expect(rows().length).toBeLessThan(6)
    expect(client.nodes.filter((node) => node.name === 'selectIcon')).toHaveLength(1)
  }
})

it('shows who is online, and their levels', () => {
  know([], [5, 6, 9], [], [])
  open()
  expect(client.sees('2/3', '370', '1')).toEqual(['2/3', '370', '1'])
  client.receive(FriendOnlineAnswer, { roleId: 9, online: true })
  expect(client.sees('3/3')).toEqual(['3/3'])
})

it.each([
  ['最近联系人', ['查看信息', '添加好友', '加黑名单']],
  ['我的好友', ['查看信息', '删除好友', '加黑名单']],
  ['黑名单', ['查看信息', '添加好友', '移除黑名单']],
])('offers the right actions for a head under %s', (heading, actions) => {
  know([2], [3], [], [4])
  open()
  if (heading !== '我的好友') client.tapText(heading)
  client.tick(5)
  client.tapNamed('headIcon')
  expect(client.texts.slice(client.texts.indexOf('查看信息'), -2)).toEqual(actions)
})

it('starts a conversation from any other window, also over the mails', () => {
  know([], [2, 3], [], [])
  client.open(MODULETYPE.shejiao, PANELTABTYPE.mail)
  const id = 3
  const pos = { x: 600, y: 600 }
  app.tipManager.showFunctionTip(FUNCTIONTIPTYPE.chatView_3, { id, serverId: 1, name: nameOf(id), level: 300, pos })
  client.tapText('私 聊')
  expect(partner()).toBe('侠3')
})

it('opens with the friends, even if there are new mails', () => {
  open()
  expect(client.sees('我的好友')).toHaveLength(1)
  client.open(MODULETYPE.shejiao, PANELTABTYPE.mail)
  client.open(MODULETYPE.shejiao)
  expect(client.sees('我的好友')).toEqual([])
})

it('updates keep a group folded and its heading up to date', () => {
  know([], [3, 4], [], [])
  open()
  client.tapText('我的好友')
  client.tick(5)
  know([], [3, 4, 5], [], [])
  expect([rows().length, client.sees('3/3').length]).toEqual([0, 1])
})
