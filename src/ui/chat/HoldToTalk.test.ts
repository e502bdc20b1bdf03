import { beforeEach, expect, it } from 'vitest'
import { TestClient } from '../../../test/client'
import { gameData } from '../../core/app'
import { CHANNELTYPE } from '../../data/types/ChannelType'
import { ChatRequest } from '../../net/chat/chatMessages'
import type { VoiceBox } from '../../platform/VoiceBox'
import { NxNode } from '../display/NxNode'
import { HoldToTalk } from './HoldToTalk'

const voice: Partial<VoiceBox> = {
  stop: (callback) => callback?.('你好'),
  upload: (_url, _file, _fields, ended) => ended(true, ''),
}

const target = { channel: CHANNELTYPE.world, targetId: 7, targetName: '慕白' }
const inPanel = { shortest: 1 }
const BESIDE = { x: 100, y: 100 }
const ON = { x: 420, y: 420 }

let client: TestClient
beforeEach(async () => {
  client = await TestClient.inGame()
  Object.assign(client.platform.shell.voice, voice)
})

function hold(options = {}) {
  const button = new NxNode()
  button.setContentSize(60, 60)
  client.show(button)
  const talk = new HoldToTalk(button, { findTarget: () => target, ...options })
  button.atEnd(() => talk.dispose())
  client.press(ON.x, ON.y)
  return button
}
const lengths = () => client.sent(ChatRequest).map(({ text }) => Number(text.split('|')[2]))
const isShown = () => client.nodes.some(({ name }) => name === 'viewBg')

it.each([
  ['in the panel, on the button', inPanel, 1.1, ON, [1], 0],
  ['in the panel, too early', inPanel, 0.9, ON, [], 1],
  ['in the panel, beside the button', inPanel, 3, BESIDE, [], 0],
  ['in the panel, when the system takes the finger', inPanel, 3, undefined, [], 0],
  ['to a friend, at once', {}, 0.1, ON, [1], 0],
  ['to a friend, beside the button', {}, 3.1, BESIDE, [], 0],
])('sends or drops the recording when the player lets go %s', (_where, options, seconds, place, sent, refusals) => {
  hold(options)
  client.seconds(seconds)
  expect(isShown()).toBe(true)
  client.lift(place)
  client.tick()
  expect([lengths(), client.sees('说话时间太短！').length, isShown()]).toEqual([sent, refusals, false])
  expect(gameData.chatInfo.isVioceOver()).toBe(true)
})

it.each([
  ['sent from the button', ON, [10]],
  ['dropped beside it', BESIDE, []],
])('after ten seconds the recording is %s, and letting go later does nothing', (_end, place, sent) => {
  hold()
  client.move(BESIDE)
  client.move(place)
  client.seconds(10.1)
  expect([isShown(), lengths()]).toEqual([false, sent])
  client.lift(ON)
  expect(lengths()).toEqual(sent)
})

it.each([
  ['closes', (button: NxNode) => button.dispose()],
  ['hides', (button: NxNode) => button.setVisible(false)],
])('a window that %s drops its recording and turns the music on again', (_how, leave) => {
  const { audio } = client.platform
  const volume = audio.musicVolume
  const button = hold()
  client.seconds(2)
  expect(audio.musicVolume).toBe(0)
  leave(button)
  client.tick()
  client.lift(ON)
  expect([audio.musicVolume, isShown(), lengths()]).toEqual([volume, false, []])
})

it('waits between two recordings and records nothing without a listener', () => {
  hold()
  client.lift(ON)
  client.press(ON.x, ON.y)
  client.lift(ON)
  client.seconds(2)
  client.press(ON.x, ON.y)
  client.lift(ON)
  hold({ findTarget: () => undefined })
  client.lift(ON)
  expect(lengths()).toEqual([1, 1])
})
