import { beforeEach, expect, it } from 'vitest'
import { app, gameData } from '../../src/core/app'
import { FriendInfo } from '../../src/data/friend/FriendInfo'
import { LEVEL_LIMIT } from '../../src/data/friend/friendRules'
import { Relation } from '../../src/data/friend/Relation'
import { TemplateRegistry } from '../../src/data/tables/TemplateRegistry'
import { CHANNELTYPE } from '../../src/data/types/ChannelType'
import { ChatAnswer, ChatRequest, RecentChatsAnswer, SystemMessageAnswer } from '../../src/net/chat/chatMessages'
import { HeartbeatRequest, RoleSelectRequest } from '../../src/net/common/commonMessages'
import {
  BlackListRequest,
  FriendAddAnswer,
  FriendAddRequest,
  FriendApplyAnswer,
  FriendListAnswer,
  FriendRecommendAnswer,
  FriendRecommendRequest,
  FriendRemoveRequest,
  FriendReplyRequest,
} from '../../src/net/friend/friendMessages'
import { MailUpdateAnswer } from '../../src/net/mail/mailMessages'
import { boxOf } from '../mail/sendMail'
import { TestRealm } from '../testing/TestRealm'
import type { Visitor } from '../testing/Visitor'
import { WholeClient } from '../testing/WholeClient'
import { friendsOf } from './friends'

const { world, privateChat } = CHANNELTYPE
const FRIENDS = 1

let host: TestRealm
beforeEach(async () => {
  host = await TestRealm.open({ templates: new TemplateRegistry() })
})

it('two players chat, become friends and get letters from each other', async () => {
  const lin = await WholeClient.inGame(host, '林小雨', 3)
  const mu = await WholeClient.inGame(host, '慕容白')
  const players = [lin, mu]

  lin.act(() => app.commonMessageSender.sendChatMessage('有人吗？', { channel: world, targetId: 0, targetName: '' }))
  await mu.until(() => gameData.chatInfo.getChannelList(world).length)
  const lines = mu.act(() => gameData.chatInfo.getChannelList(world))
  expect(lines).toMatchObject([{ message: '有人吗？', sender: { roleName: '林小雨', career: 3 } }])

  mu.act(() => app.selfDataMessageSender.sendAddFriend(1, '林小雨'))
  await lin.until(() => gameData.friendInfo.applyList.length)
  const [applicant] = lin.act(() => gameData.friendInfo.applyList)
  lin.act(() => app.selfDataMessageSender.sendFriendApplyReply(applicant?.roleId ?? 0, true))
  for (const player of players) await player.until(() => gameData.friendInfo.getTypeOnLineCount(FRIENDS))

  const copper = () => gameData.selfPlayerInfo.moneyInfo.tb ?? 0
  for (const player of players) {
    await player.until(() => gameData.mailInfo.mails.length)
    const [letter] = player.act(() => gameData.mailInfo.mails)
    const before = player.act(copper)
    player.act(() => app.selfDataMessageSender.sendTakeMailAttachments([letter?.id ?? 0]))
    await player.until(() => letter?.attachState)
    expect(player.act(copper)).toBe(before + 1000)
  }
})

it('a friend request is settled when the other player has accepted one, or blocks its sender', async () => {
  const [lin, mu, su] = [
    await WholeClient.inGame(host, '林小雨'),
    await WholeClient.inGame(host, '慕容白'),
    await WholeClient.inGame(host, '苏晚晴'),
  ]
  const [linId, , suId] = [...host.realm.roles.values()].filter(({ player }) => player).map(({ roleId }) => roleId)
  const ask = (player: WholeClient, name: string) => player.act(() => app.selfDataMessageSender.sendAddFriend(1, name))
  ask(mu, '林小雨')
  ask(su, '林小雨')
  ask(lin, '慕容白')
  await lin.until(() => gameData.friendInfo.applyList.length === 2)
  await mu.until(() => gameData.friendInfo.applyList.length === 1)
  mu.act(() => app.selfDataMessageSender.sendFriendApplyReply(linId ?? 0, true))
  await lin.until(() => gameData.friendInfo.applyList.length === 1)
  lin.act(() => app.selfDataMessageSender.sendAddBlackList(suId ?? 0))
  for (const player of [lin, mu]) await player.until(() => !gameData.friendInfo.applyList.length)
})

it('a player who cannot accept a friend request reads whose list is full', async () => {
  const popular = await host.enter('popular', '林小雨')
  const { roleId: popularId } = host.newestRole
  const befriend = async (visitor: Visitor) => {
    visitor.send(FriendAddRequest, { serverId: 1, name: '林小雨' })
    const { roleId } = await popular.next(FriendApplyAnswer)
    popular.send(FriendReplyRequest, { roleId, accept: true })
  }
  const { maxCount } = new FriendInfo()
  for (let i = 0; i < maxCount; i++) await befriend(await host.enter(`${i}`, `江湖客${i}`))
  const loner = await host.enter('loner', '慕容白')
  await befriend(loner)
  expect(await popular.latest(SystemMessageAnswer)).toMatchObject({ text: '好友已满' })
  popular.send(FriendAddRequest, { serverId: 1, name: '慕容白' })
  await loner.next(FriendApplyAnswer)
  loner.send(FriendReplyRequest, { roleId: popularId, accept: true })
  expect(await loner.latest(SystemMessageAnswer)).toMatchObject({ text: '对方好友已满' })
})

it('recommends players who can receive friend requests, and neighbours after them', async () => {
  host = await TestRealm.open()
  const visitor = await host.enter('one', '林小雨')
  await host.enter('two', '慕容白')
  const find = async () => {
    visitor.send(FriendRecommendRequest, {})
    return (await visitor.next(FriendRecommendAnswer)).players.map(({ name }) => name)
  }
  const newcomer = host.newestRole
  const minLevel = host.realm.templates.costTemplateList.getValue(LEVEL_LIMIT)
  for (const role of host.realm.roles.values()) role.level = minLevel - 1
  expect(await find()).toEqual([])
  newcomer.level = minLevel
  expect(await find()).toEqual(['慕容白'])
  for (const role of host.realm.roles.values()) role.level = minLevel
  const found = await find()
  expect([found.length, found[0]]).toEqual([6, '慕容白'])
})

it('neighbours answer, accept friend requests and send letters', async () => {
  const visitor = await host.enter('one', '林小雨')
  await visitor.next(FriendListAnswer)
  visitor.send(FriendAddRequest, { serverId: 1, name: '阿丘' })
  expect(await visitor.next(FriendAddAnswer)).toEqual({ result: 2 })
  host.pass(3000)
  const { lists } = await visitor.next(FriendListAnswer)
  expect(lists[FRIENDS]).toMatchObject([{ name: '阿丘', online: true }])
  await visitor.next(MailUpdateAnswer)
  expect((await visitor.next(MailUpdateAnswer)).mails).toMatchObject([{ mail: { title: '阿丘的来信' } }])

  const targetId = lists[FRIENDS]?.[0]?.roleId ?? 0
  // Becoming friends again brings no second gift.
  visitor.send(FriendRemoveRequest, { roleId: targetId, relation: Relation.friend })
  visitor.send(FriendAddRequest, { serverId: 1, name: '阿丘' })
  await visitor.settled()
  host.pass(3000)
  expect([friendsOf(host.newestRole).size, boxOf(host.newestRole).size]).toEqual([1, 1])
  for (const _ of [1, 2]) await visitor.next(FriendListAnswer)

  visitor.send(ChatRequest, { channel: privateChat, targetName: '', targetId, text: '哪里有好装备？', itemIds: [] })
  await visitor.next(FriendListAnswer)
  host.pass(3000)
  const text = expect.stringContaining('装备')
  expect(await visitor.next(ChatAnswer)).toMatchObject({ channel: privateChat, roleName: '阿丘', text })
})

it("friends see each other's new level and power", async () => {
  const visitor = await host.enter('one', '林小雨')
  visitor.send(FriendAddRequest, { serverId: 1, name: '阿丘' })
  await visitor.settled()
  host.pass(3000)
  const [friend] = friendsOf(host.newestRole)
  Object.assign(friend ?? {}, { level: 299, fightValue: 123_456 })
  host.pass(10_000)
  for (const _ of [1, 2]) await visitor.next(FriendListAnswer)
  expect((await visitor.next(FriendListAnswer)).lists[FRIENDS]).toMatchObject([{ level: 299, fightValue: 123_456 }])
})

it("a blocked player's friend request is removed", async () => {
  const lin = await host.enter('one', '林小雨')
  const mu = await host.enter('other', '慕容白')
  await lin.next(FriendListAnswer)
  mu.send(FriendAddRequest, { serverId: 1, name: '林小雨' })
  const { roleId } = await lin.next(FriendApplyAnswer)
  lin.send(BlackListRequest, { roleId })
  lin.send(FriendReplyRequest, { roleId, accept: true })
  lin.send(FriendRemoveRequest, { roleId, relation: 4 })
  const names = async () => (await lin.next(FriendListAnswer)).lists.map((list) => list.map(({ name }) => name))
  expect([await names(), await names()]).toEqual([
    [[], [], [], ['慕容白']],
    [[], [], [], []],
  ])
})

it.each([
  ['are sent to an offline player arrive after the next login', (lin: Visitor) => lin.close(), ['记得吃饭']],
  ['are lost with the connection arrive after the next login', (lin: Visitor) => lin.stopReading(), ['记得吃饭']],
  ['have arrived are not repeated after the next login', () => {}, []],
])('private messages that %s', async (_, act, texts) => {
  const lin = await host.enter('one', '林小雨')
  const { roleId } = host.newestRole
  act(lin)
  const mu = await host.enter('other', '慕容白')
  mu.send(ChatRequest, { channel: privateChat, targetName: '', targetId: roleId, text: '记得吃饭', itemIds: [] })
  await mu.settled()
  // Requests can arrive late, when the client has given up the connection.
  lin.send(HeartbeatRequest, {})

  const again = await host.enterAgain({ account: 'one', roleId })
  expect((await again.next(FriendListAnswer)).lists[0]).toMatchObject([{ name: '慕容白' }])
  expect((await again.next(RecentChatsAnswer)).chats.map(({ text }) => text)).toEqual(texts)
})

it('private messages that are lost at the login arrive after the next one', async () => {
  const lin = await host.enter('one', '林小雨')
  const role = host.newestRole
  lin.close()
  await expect.poll(() => role.player).toBeUndefined()
  const mu = await host.enter('other', '慕容白')
  const { roleId: targetId } = role
  mu.send(ChatRequest, { channel: privateChat, targetName: '', targetId, text: '记得吃饭', itemIds: [] })
  await mu.settled()
  const lost = await host.connect()
  await lost.login(role.account)
  lost.stopReading()
  lost.send(RoleSelectRequest, { roleId: targetId })
  await expect.poll(() => role.player).toBeDefined()
  const again = await host.enterAgain(role)
  expect((await again.next(RecentChatsAnswer)).chats).toMatchObject([{ text: '记得吃饭' }])
})
