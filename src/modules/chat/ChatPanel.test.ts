import { beforeEach, expect, it } from 'vitest'
import { places } from '../../../content/tables/places'
import { TestClient } from '../../../test/client'
import { app, gameData } from '../../core/app'
import { ChatRecord } from '../../data/chat/ChatRecord'
import { CHANNELTYPE } from '../../data/types/ChannelType'
import { EVENTTYPE } from '../../data/types/EventType'
import { MODULETYPE } from '../../data/types/ModuleType'
import { ChatAnswer, ChatRequest } from '../../net/chat/chatMessages'
import { ClubGuessRequest } from '../../net/club/clubGoodsMessages'
import type { VoiceBox } from '../../platform/VoiceBox'
import { ChatLineList } from '../../ui/chat/ChatLineList'
import { BuyNumberPanel } from '../../ui/dialogs/BuyNumberPanel'
import { ItemGrid } from '../../ui/grids/ItemGrid'

const { world, channel5, club, team, laba, system, organizeTeam, privateChat } = CHANNELTYPE
const { systemQuiet, clubNotice, clubActivityNotice } = CHANNELTYPE
const WINE = 200_201
const HORN = 186_002

let client: TestClient
beforeEach(async () => {
  client = await TestClient.onMap(places.town, { level: 300 })
  app.eventBus.announce(EVENTTYPE.playerInfo_selfInfoUpdate)
})

const open = (channel: number = world) => {
  app.eventBus.announce(EVENTTYPE.common_showChatPanel, channel)
  client.tick(30)
}
const receive = (channel: number, message: string) => {
  gameData.chatInfo.addChatRecord(new ChatRecord({ channel, message, isShowChannelIcon: false, textType: 1 }))
  client.tick(4)
}
const write = (text: string) => client.type('chatTexBg', text)
const say = (text: string) => {
  write(text)
  client.tapNamed('sendBtn')
}
/** Adds the first emoticon. */
function addFace() {
  client.tapNamed('faceBtn')
  client.tapAt({ x: 274 + 15 + 28, y: 78 + 250 + 28 })
}
const sent = () => client.sent(ChatRequest).map(({ text }) => text)
const shown = (...names: string[]) => names.filter((name) => client.nodes.some((node) => node.name === name))

/** Messages on the open tab. */
const lines = () => client.nodes.filter((node) => node instanceof ChatLineList).flatMap((list) => list.children)
const tabs = ['系 统', '世 界', '公 共', '招 募', '队 伍', '喇 叭', '帮 派']

it.each([
  ['the system', system, '系 统'],
  ['the system, for the chat only', systemQuiet, '系 统'],
  ['a team that looks for members', organizeTeam, '招 募'],
  ['the guild', clubNotice, '帮 派'],
  ['a guild activity', clubActivityNotice, '帮 派'],
  ['a friend', privateChat, undefined],
])('shows a message of %s under the right tab', (_, channel, tab) => {
  receive(channel, '来了')
  open()
  const holding = tabs.filter((name) => {
    client.tapText(name)
    return lines().length > 0
  })
  expect(holding).toEqual(tab ? [tab] : [])
})

it('sends the message on Enter, also one that came too early', () => {
  open()
  const { textInput } = client.platform
  for (const text of ['各位好', '有人吗']) {
    client.tapNamed('chatTexBg')
    textInput.type(text)
    textInput.pressEnter()
  }
  expect(sent()).toEqual(['各位好'])
  client.seconds(30)
  for (const _ of [1, 2]) textInput.pressEnter()
  expect(sent()).toEqual(['各位好', '有人吗'])
})

it.each([
  ['系 统', 0, 0, ['vioceIcon', 'tipsImg']],
  ['世 界', 0, 0, ['bagBtn', 'vioceBtn', 'faceBtn', 'sendBtn']],
  ['招 募', 0, 0, ['vioceIcon', 'tipsImg']],
  ['队 伍', 0, 0, ['joinBtn']],
  ['队 伍', 0, 7, ['bagBtn', 'vioceBtn', 'faceBtn', 'sendBtn']],
  ['喇 叭', 0, 0, ['bagBtn', 'vioceIcon', 'faceBtn', 'sendBtn']],
  ['帮 派', 0, 0, ['joinBtn']],
  ['帮 派', 5, 0, ['bagBtn', 'vioceBtn', 'faceBtn', 'sendBtn']],
])('shows the right controls under %s, in guild %i and team %i', (tab, clubId, teamId, controls) => {
  open()
  client.tapText(tab)
  const { selfPlayerInfo, teamInfo } = gameData
  Object.assign(selfPlayerInfo, { clubId })
  Object.assign(teamInfo, { teamId })
  // The guild changes while the chat is open.
  selfPlayerInfo.announce(EVENTTYPE.playerInfo_clubUpdate)
  teamInfo.announce(EVENTTYPE.team_infoUpdate)
  const all = ['bagBtn', 'vioceBtn', 'vioceIcon', 'faceBtn', 'sendBtn', 'tipsImg', 'joinBtn']
  expect(new Set(shown(...all))).toEqual(new Set(controls))
})

it('marks messages as read when the chat opens, also on the same tab', () => {
  gameData.teamInfo.teamId = 7
  for (let i = 0; i < 2; i++) {
    receive(team, '来了')
    expect(gameData.chatInfo.teamNoReadCount).toBe(1)
    open(team)
    expect(gameData.chatInfo.teamNoReadCount).toBe(0)
    client.tapNamed('closeBtn')
    client.tick(30)
  }
})

it('opens over another window', () => {
  client.open(MODULETYPE.bag)
  open()
  say('大家好')
  expect(sent()).toEqual(['大家好'])
})

it.each([
  ['a tap on the count', () => client.tapText('未读消息1条'), 26],
  ['a message of his own', () => say('大家好'), 27],
])('counts unread messages while the player reads older ones, until %s', (_, act, count) => {
  open()
  for (let i = 0; i < 25; i++) receive(world, `第${i}句`)
  client.drag(client.named('chatView1'), 0, -150)
  client.seconds(2)
  receive(world, '新的')
  expect(client.sees('未读消息1条')).toHaveLength(1)
  act()
  client.tick(8)
  expect([client.sees('未读消息1条').length, lines().length]).toEqual([0, count])
})

it.each([
  ['', '输入内容为空'],
  ['   ', '输入内容为空'],
  ['~\u0007', '输入内容含有非法字符'],
])('refuses to send %j: %s', (text, refusal) => {
  open()
  say(text)
  expect([client.sees(refusal).length, lines().length, sent()]).toEqual([1, 0, []])
})

it('refuses a message that emoticons made too long, but keeps it for editing', () => {
  open()
  write('长'.repeat(49))
  addFace()
  client.tapNamed('sendBtn')
  expect([client.sees('输入内容过多，请重新输入').length, sent()]).toEqual([1, []])
  client.tapNamed('chatTexBg')
  client.platform.textInput.erase(4)
  client.platform.textInput.close()
  client.tapNamed('sendBtn')
  expect(sent()).toEqual(['长'.repeat(48)])
})

it.each([
  ['大家好', 1, 1],
  ['一二三四五', 1, 0],
])('shows %s to the player %i time and to others %i times', (text, own, others) => {
  open(channel5)
  say(text)
  client.tick(4)
  expect([lines().length, sent().length]).toEqual([own, others])
  say('')
  expect([client.sees('输入内容为空').length, lines().length]).toEqual([1, own])
  say('再来')
  client.tick(4)
  const rests = [4, 5].flatMap((seconds) => client.sees(`发言间隔为${seconds}秒，请休息一下`))
  expect([rests.length, sent().length]).toEqual([1, others])
})

it('shows messages of beginners only to themselves', () => {
  const levels = gameData.templates.costTemplateList.getCostInfo(351)
  if (levels) levels.value = 301
  open()
  say('大家好')
  client.tick(4)
  expect([lines().length, sent()]).toEqual([1, []])
})

it('sends items along if their names are still in the message', () => {
  const wine = client.give(WINE)
  const horn = client.give(HORN)
  open()
  client.tapNamed('bagBtn')
  client.tick(5)
  const cells = client.nodes.filter((node) => node instanceof ItemGrid)
  for (const cell of [cells[0], cells[1], cells[0], cells[2]]) if (cell) client.tap(cell)
  client.tapAt({ x: 1200, y: 300 })
  client.tapNamed('chatTexBg')
  const { textInput } = client.platform
  expect(textInput.text).toBe(`[${wine.template?.name}][${horn.template?.name}]`)
  textInput.erase(1)
  textInput.close()
  client.tapNamed('sendBtn')
  expect(client.sent(ChatRequest)).toMatchObject([{ itemIds: [wine.id] }])
})

it('lets the player pick an item again whose name was deleted', () => {
  const wine = client.give(WINE)
  open()
  const pick = () => {
    client.tapNamed('bagBtn')
    client.tick(5)
    const [cell] = client.nodes.filter((node) => node instanceof ItemGrid)
    if (cell) client.tap(cell)
    client.tapAt({ x: 1200, y: 300 })
  }
  pick()
  client.tapNamed('chatTexBg')
  client.platform.textInput.erase(1)
  client.platform.textInput.close()
  pick()
  client.tapNamed('sendBtn')
  const name = wine.template?.name
  expect(client.sent(ChatRequest)).toMatchObject([{ text: `[${name}[${name}]`, itemIds: [wine.id] }])
})

it('shows the tip of an item that somebody posted', () => {
  const { name } = gameData.templates.itemTemplateList.getItem(WINE) ?? {}
  const item = { id: 5, templateId: WINE, bagType: 1, isBound: false, rollProperties: [] }
  const sender = { serverId: 1, level: 9, vipLevel: 0, gm: 0, roleName: '小乙', career: 1, careerLevel: 0, roleId: 9 }
  client.receive(ChatAnswer, { ...sender, channel: world, clubJob: 0, targetId: 9, text: `[${name}]`, items: [item] })
  open()
  client.tapText(`[${name}]`)
  expect(client.sees(name ?? '')).toHaveLength(1)
})

it('offers to buy a missing loudspeaker and keeps the message', () => {
  open(laba)
  say('大家好')
  expect(client.nodes.some((node) => node instanceof BuyNumberPanel)).toBe(true)
  expect(sent()).toEqual([])
  app.panelManager.hidePanel('BuyNumberPanel')
  client.give(HORN)
  client.tapNamed('sendBtn')
  expect(sent()).toEqual(['大家好'])
})

it('sends voice messages to the open tab, unless the written text is too long', () => {
  const voice: Partial<VoiceBox> = {
    stop: (callback) => callback?.('你好'),
    upload: (_url, _file, _fields, ended) => ended(true, ''),
  }
  Object.assign(client.platform.shell.voice, voice)
  const hold = () => {
    const button = client.named('vioceBtn')
    const place = button.toWorld(button.width / 2, button.height / 2)
    client.press(place.x, place.y)
    client.seconds(3)
    client.lift(place)
  }
  open(channel5)
  hold()
  expect(client.sent(ChatRequest)).toMatchObject([{ channel: channel5, text: expect.stringMatching(/^ voice.*你好$/) }])
  client.seconds(5)
  write('长'.repeat(49))
  addFace()
  hold()
  expect([client.sees('输入内容过多，请重新输入').length, sent().length]).toEqual([1, 1])
})

it('during the guild quiz, sends guesses to the judge and hides the numbers from the guild', () => {
  gameData.clubInfo.isClubQuestionAct = true
  gameData.selfPlayerInfo.clubId = 5
  open(club)
  say('一二三 四五')
  expect([sent(), client.sent(ClubGuessRequest)]).toEqual([[], [{ guess: '一二三 四五' }]])
})

it.each([
  ['packat', '当前游标位置[当前包未下载]：0,map9005'],
  ['seekpack,nothing', 'false'],
  ['packsonhand,5,2', undefined],
])('handles the debug word %s', (word, answer) => {
  open()
  say(word)
  client.tick(4)
  expect([answer ? client.sees(answer) : [], lines().length]).toEqual([answer ? [answer] : [], 0])
})

it('shows a hint on a channel without messages', () => {
  const silence = '这里静悄悄的，还没有人说话'
  open(team)
  expect(client.sees(silence)).toHaveLength(1)
  receive(team, '来了来了')
  expect(client.sees(silence)).toHaveLength(0)
})
