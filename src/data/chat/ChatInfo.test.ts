import { beforeEach, describe, expect, it, vi } from 'vitest'
import { TestClient } from '../../../test/client'
import { app, gameData } from '../../core/app'
import { ChatAnswer, ChatRequest, RecentChatsAnswer, SystemMessageAnswer } from '../../net/chat/chatMessages'
import { parseMarkup } from '../../ui/text/markup'
import { FriendItemInfo } from '../friend/FriendItemInfo'
import { fill, row } from '../tables/templateFile'
import { CHANNELTYPE } from '../types/ChannelType'
import { ChatRecord } from './ChatRecord'

const { world, club, team, laba, system, systemQuiet, clubNotice, privateChat } = CHANNELTYPE
const OWN = 7
const OTHER = 8
const FRIEND = 9

let client: TestClient

beforeEach(async () => {
  client = await TestClient.inGame({ roleId: OWN, roleName: '慕白', level: 4 })
  gameData.friendInfo.updateFriendList([[row(FriendItemInfo, { roleId: FRIEND, name: '阿青' })].map(asFriend)])
})

const asFriend = (values: Partial<FriendItemInfo>) => new FriendItemInfo(values)
const receive = (values: Partial<ChatAnswer>) =>
  client.receive(
    ChatAnswer,
    row(ChatAnswer, { roleId: OTHER, targetId: OTHER, text: '你好', channel: world, ...values }),
  )
const messages = (channel: number) => gameData.chatInfo.getChannelList(channel).map(({ message }) => message)

describe('chat lines', () => {
  it.each([
    [world, world],
    [team, team],
    [systemQuiet, system],
    [clubNotice, club],
  ])('of channel %s appear in the tab %s', (channel, tab) => {
    gameData.chatInfo.addChatRecord(new ChatRecord({ channel, message: '一' }))
    for (const other of CHANNELTYPE.tabChannelList) expect(messages(other)).toEqual(other === tab ? ['一'] : [])
  })

  it.each([world, 77])('keep their items until forty newer lines have arrived, on channel %s', (channel) => {
    const added = vi.spyOn(gameData.chatInfo, 'announce')
    receive({ channel, items: [{ id: 5, templateId: 1, bagType: 1, isBound: true, rollProperties: [] }] })
    const line = added.mock.lastCall?.[1] as ChatRecord | undefined
    const [index = 0] = line?.indexList ?? []
    expect(gameData.clickInfo.getInfo(index)).toMatchObject({ id: 5, isBound: true })
    for (let i = 0; i < 40; i++) receive({ channel, text: String(i) })
    expect(gameData.clickInfo.getInfo(index)).toBeUndefined()
    expect(line).toMatchObject({ message: '你好', itemList: [] })
  })

  it("from the own player are not repeated by the server's answer, and empty ones are ignored", () => {
    receive({ roleId: OWN })
    receive({ text: '' })
    expect(messages(world)).toEqual([])
  })

  it("are cut to a limited length, and so are the speakers' names", () => {
    receive({ text: '#aa'.repeat(9999), roleName: '慕\n白'.repeat(99) })
    const [line] = gameData.chatInfo.getChannelList(world)
    expect(line?.message.length).toBeLessThan(1000)
    expect(line?.sender.roleName).toMatch(/^慕 白[^\n]{9,40}$/)
  })

  it('contain no rows of blanks, below which players could imitate other lines', () => {
    receive({ text: '好\n　　 \u3164系统：领奖' })
    expect(messages(world)).toEqual(['好 系统：领奖'])
  })

  it('survive a reconnect of the same role and are deleted for another one', () => {
    const { chatInfo } = gameData
    const state = () => [messages(club), chatInfo.clubNoReadCount, chatInfo.getTotalUnreadCount()]
    gameData.welcomeRole(OWN)
    receive({ channel: club })
    receive({ channel: privateChat, targetId: OWN })
    chatInfo.clubNoReadCount = 1
    for (const [roleId, left] of [
      [OWN, [['你好'], 1, 1]],
      [OTHER, [[], 0, 0]],
    ] as const) {
      gameData.resetData()
      gameData.welcomeRole(roleId)
      expect(state()).toEqual(left)
    }
  })

  it('between two players are kept per partner and count as unread until seen', () => {
    const { chatInfo, friendInfo, eventTypes } = gameData
    const seen = vi.fn()
    friendInfo.addEventListener(eventTypes.friendPrivateChatUpdate, seen, {})
    receive({ channel: privateChat, targetId: OWN })
    chatInfo.addChatRecord(ChatRecord.own({ channel: privateChat, targetId: OTHER, message: '在' }))
    expect(chatInfo.getPrivateChatList(OTHER)).toMatchObject([
      { message: '你好', unread: true },
      { message: '在', unread: false, sender: { roleName: '慕白', careerLevel: 0 } },
    ])
    expect(chatInfo.getTotalUnreadCount()).toBe(1)
    for (const line of chatInfo.getPrivateChatList(OTHER) ?? []) line.setUnread(false)
    expect([chatInfo.getTotalUnreadCount(), seen.mock.calls.length]).toEqual([0, 1])
  })

  it('that friends sent while the player was away are sorted by time', () => {
    const said = (roleId: number, time: number) => ({ roleId, time, text: `${time}` })
    client.receive(RecentChatsAnswer, { chats: [said(FRIEND, 7200), said(OTHER, 1), said(FRIEND, 3600)] })
    expect([...gameData.chatInfo.privateLists.keys()]).toEqual([FRIEND])
    expect(gameData.chatInfo.getPrivateChatList(FRIEND)).toMatchObject([
      { time: '09:00:00', unread: true, sender: { roleName: '阿青', careerLevel: 0 } },
      { time: '10:00:00' },
    ])
  })
})

it.each([
  ['an item', '看{9$902$0$0$1001$0$0$0}', true],
  ['a player', '{9$904$0$慕白$7$1$0$0}', true],
  ['a team', '{9$202$0$来{9$1$5$0$0$0}', false],
  ['a lock of the screen', '{1$1019$0$0$1$-1$0$0}', false],
  ['a walk within colors', '[0xff0000]{3$105$0$去$1$2$3$0}[-]', false],
  ['a picture', '{9$901$0$boardNew/ui_blackBoard.png$0$0$0$0}', false],
  ['too few values', '{9$904$0$慕白$7}', false],
])('a player may send a link to %s: %#', (_, text, isLink) => {
  receive({ text })
  const marks = parseMarkup(messages(world)[0] ?? '')
  expect(marks.some((mark) => 'trigger' in mark)).toBe(isLink)
})

it('system messages float over the scene or appear in the chat, depending on their type', () => {
  for (const type of [3, 7, 4]) client.receive(SystemMessageAnswer, { type, code: 0, color: 0, text: `第${type}种` })
  client.tick()
  expect(client.texts).toContain('第3种')
  expect(messages(system)).toEqual(['第7种'])
})

it('after a lost connection, a warning follows own lines that may not have arrived', () => {
  const { chatInfo } = gameData
  const say = (channel: number, targetId: number) => {
    client.tick()
    chatInfo.addChatRecord(ChatRecord.own({ channel, targetId, message: '来了' }))
  }
  say(privateChat, OTHER)
  client.tick()
  receive({ channel: team })
  say(privateChat, FRIEND)
  say(world, OWN)
  for (let login = 0; login < 2; login++) app.resetGameState()
  const warning = '连接中断，刚才的发言可能没有送达'
  expect(messages(world)).toEqual(['来了', warning])
  const talks = [OTHER, FRIEND].map((id) => chatInfo.getPrivateChatList(id)?.map(({ message }) => message))
  expect(talks).toEqual([['来了'], ['来了', warning]])
})

describe('sending', () => {
  it('requires a level and a pause between lines', () => {
    const { chatInfo, serverTime, templates } = gameData
    fill(templates.costTemplateList, [
      { id: 350, value: 5 },
      { id: 351, value: 5, value2: 10 },
    ])
    expect(chatInfo.checkCanSendChat(world)).toBe(false)
    Object.assign(gameData.selfPlayerInfo ?? {}, { level: 5 })
    expect(chatInfo.checkCanSendChat(world)).toBe(true)
    chatInfo.lastSendTimes.set(world, serverTime.getServerTimeSec() - 3)
    expect(chatInfo.checkCanSendChat(world)).toBe(false)
    expect(messages(world)).toEqual(['发言需要达到5级，请加油升级', '发言间隔为7秒，请休息一下'])
  })

  it('shows no refusal as a message of the loudspeaker', () => {
    fill(gameData.templates.costTemplateList, [{ id: 354, value: 5 }])
    const showHornTip = vi.spyOn(app.tipManager.floatMessages, 'showHornTip')
    expect(gameData.chatInfo.checkCanSendChat(laba)).toBe(false)
    expect(showHornTip).not.toHaveBeenCalled()
  })

  it('attaches the linked items to the next public line only', () => {
    const send = (channel: number) =>
      app.commonMessageSender.sendChatMessage('看', { channel, targetId: OTHER, targetName: '' })
    gameData.chatInfo.inputItemList = [3, 4]
    for (const channel of [privateChat, world, world]) send(channel)
    expect(client.sent(ChatRequest).map(({ itemIds }) => itemIds)).toEqual([[], [3, 4], []])
  })
})
