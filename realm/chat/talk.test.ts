import { beforeEach, expect, it } from 'vitest'
import { app, gameData } from '../../src/core/app'
import { BAGTYPE } from '../../src/data/bag/BagType'
import { Relation } from '../../src/data/friend/Relation'
import { CHANNELTYPE } from '../../src/data/types/ChannelType'
import { bagOf } from '../bag/bagOf'
import type { Role } from '../Role'
import { TestRealm } from '../testing/TestRealm'
import { WholeClient } from '../testing/WholeClient'

const { world, channel5, laba, team, club, privateChat } = CHANNELTYPE

let host: TestRealm
let lin: WholeClient
let mu: WholeClient
let speaker: Role
let listener: Role
beforeEach(async () => {
  host = await TestRealm.open({ isGrown: true })
  lin = await WholeClient.inGame(host, '林小雨', 3)
  speaker = host.newestRole
  mu = await WholeClient.inGame(host, '慕容白')
  listener = host.newestRole
})

const say = async (message: string, channel: number, targetId = speaker.roleId) => {
  host.pass(1000)
  lin.act(() => app.commonMessageSender.sendChatMessage(message, { channel, targetId, targetName: '' }))
  await lin.settled()
}
const linesOn = (channel: number) =>
  gameData.chatInfo.getChannelList(channel).filter(({ sender }) => sender.roleName === '林小雨')

it('each channel reaches the right players, with emojis and items', async () => {
  const [thing] = bagOf(speaker).in(BAGTYPE.main)
  // Nobody shares a team or a guild with the speaker yet.
  for (const channel of [team, club]) await say('有人吗？', channel)
  for (const channel of [world, channel5]) {
    lin.act(() => gameData.chatInfo.inputItemList.push(thing?.id ?? 0))
    await say('看看这个#ab', channel)
    await mu.until(() => linesOn(channel).length)
    const [line] = mu.act(() => linesOn(channel))
    expect(line).toMatchObject({ message: '看看这个#ab', itemList: [{ templateId: thing?.templateId }] })
  }
  await say('都听好了', laba)
  await mu.until(() => linesOn(laba).length)
  expect(mu.act(() => [team, club].flatMap(linesOn))).toEqual([])

  lin.act(() => app.teamMessageSender.sendCreateTeam(0, 0))
  lin.act(() => app.teamMessageSender.sendTeamInvite(1, '慕容白'))
  await mu.until(() => gameData.teamInfo.inviteList.length)
  mu.act(() => app.teamMessageSender.sendAgreeInvite(true, speaker.roleId))
  await mu.until(() => gameData.teamInfo.teamMembers.length === 2)
  await say('走！', team)
  await mu.until(() => linesOn(team).length)
})

it('messages from a blocked player no longer arrive, neither private nor public', async () => {
  const whispers = () => gameData.chatInfo.getPrivateChatList(speaker.roleId)?.map(({ message }) => message)
  await say('在吗？', privateChat, listener.roleId)
  await mu.until(whispers)
  mu.act(() => app.selfDataMessageSender.sendAddBlackList(speaker.roleId))
  await mu.until(() => gameData.friendInfo.isInBlackList(speaker.roleId))
  await say('在吗？！', privateChat, listener.roleId)
  await say('他不理我', world)
  lin.act(() => app.selfDataMessageSender.sendAddFriend(1, '慕容白'))
  mu.act(() => app.selfDataMessageSender.sendRemoveRelation(speaker.roleId, Relation.blocked))
  await mu.until(() => !gameData.friendInfo.isInBlackList(speaker.roleId))
  expect(mu.act(() => [whispers(), linesOn(world), gameData.friendInfo.applyList])).toEqual([['在吗？'], [], []])
})
