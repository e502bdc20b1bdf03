import { beforeEach, expect, it } from 'vitest'
import { writeVoiceLine } from '../../src/data/chat/voiceLine'
import { TemplateRegistry } from '../../src/data/tables/TemplateRegistry'
import { CHANNELTYPE } from '../../src/data/types/ChannelType'
import { ChatAnswer, ChatRequest } from '../../src/net/chat/chatMessages'
import { FriendRecommendAnswer, FriendRecommendRequest } from '../../src/net/friend/friendMessages'
import { TestRealm } from '../testing/TestRealm'

const { world, system, organizeTeam } = CHANNELTYPE

let host: TestRealm
beforeEach(async () => {
  host = await TestRealm.open({ templates: new TemplateRegistry() })
})

it('rejects floods of messages, forbidden words, and messages in the name of the game', async () => {
  const lin = await host.enter('one', '林小雨')
  const mu = await host.enter('other', '慕容白')
  const say = (text: string, channel: number = world) =>
    mu.send(ChatRequest, { channel, targetName: '', targetId: 0, text, itemIds: [] })
  for (const channel of [system, organizeTeam]) say('领奖', channel)
  const foreign = writeVoiceLine({ isUploaded: true, seconds: 3, file: '1_1772856000', text: '是我' })
  const disguised = foreign.replace(' ', '\n')
  for (const text of ['加我微信', '长'.repeat(51), ' ', foreign, disguised, '一', '二', '三']) say(text)
  // This answer means that all earlier requests were handled.
  mu.send(FriendRecommendRequest, {})
  await mu.next(FriendRecommendAnswer)
  host.pass(1000)
  say('四')
  const received = [await lin.next(ChatAnswer), await lin.next(ChatAnswer)]
  expect(received.map(({ text, roleName }) => [text, roleName])).toEqual([
    ['一', '慕容白'],
    ['四', '慕容白'],
  ])
})

it('many accounts cannot push the lines of others out of the list', async () => {
  const reader = await host.enter('reader', '林小雨')
  const crowd = await Promise.all([...'甲乙丙丁戊己庚辛壬癸'].map((letter) => host.enter(letter, `${letter}大侠`)))
  for (let second = 0; second < 60; second++) {
    for (const visitor of crowd) {
      visitor.send(ChatRequest, { channel: world, targetName: '', targetId: 0, text: '来', itemIds: [] })
      await visitor.settled()
    }
    host.pass(1000)
  }
  await reader.settled()
  // Neighbours answer each line.
  expect(reader.count(ChatAnswer)).toBeLessThan(400)
})

it('neighbours do not repeat remarks that are still visible', async () => {
  const lin = await host.enter('one', '林小雨')
  for (let i = 0; i < 40; i++) host.pass(45_000)
  const received: string[] = []
  while (received.length < 20) received.push((await lin.next(ChatAnswer)).text)
  for (const [i, text] of received.entries()) expect(received.slice(i + 1, i + 4)).not.toContain(text)
})
