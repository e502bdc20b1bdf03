import { beforeEach, expect, test, vi } from 'vitest'
import { takeFaults } from '../../../test/tripwires'
import type { AppContext } from '../../app/AppContext'
import type { GameData } from '../../app/GameData'
import { createHeadlessPlatform, type HeadlessPlatform } from '../../platform/headless/createHeadlessPlatform'
import { setPlatform } from '../../platform/Platform'
import { setApp, setGameData } from '../app'
import { FrameTicker } from '../FrameTicker'
import { int, text } from '../kinds'
import { clearReports } from '../log'
import { message } from '../message'
import { ServerTimeInfo } from '../ServerTimeInfo'
import { readFrames, writeFrame } from './frames'
import { MessageManager } from './MessageManager'

class ChatAnswer extends message(77, { line: text }) {}
class ChatRequest extends message(78, { channel: int, line: text }) {}

let platform: HeadlessPlatform
let ticker: FrameTicker
let manager: MessageManager
let calls: string[]
const socket = () => platform.sockets.at(-1)

beforeEach(() => {
  clearReports()
  const silenced = [vi.spyOn(console, 'warn'), vi.spyOn(console, 'info')].map((spy) => spy.mockReturnValue())
  platform = createHeadlessPlatform()
  setPlatform(platform)
  ticker = new FrameTicker()
  manager = new MessageManager()
  setGameData({ serverTime: new ServerTimeInfo() } as GameData)
  setApp({ ticker } as AppContext)
  calls = []
  const record = (what: string) => () => calls.push(what)
  manager.setCallbacks(record('connected'), record('closed'), record('failed'), calls)
  manager.start()
  return () => {
    for (const spy of silenced) spy.mockRestore()
  }
})

test('reports one outcome per attempt to connect and ignores connections that were replaced', () => {
  manager.connectServer('a', 1)
  socket()?.close()
  manager.connectServer('a', 1)
  const old = socket()
  old?.open()
  manager.connectServer('b', 1)
  old?.receive(writeFrame(ChatAnswer, { line: 'old' }))
  socket()?.open()
  manager.setIgnoreClose(true)
  manager.close()
  manager.connectServer('b', 1)
  socket()?.open()
  manager.setIgnoreClose(false)
  manager.close()
  expect(calls).toEqual(['failed', 'connected', 'connected', 'connected', 'closed'])
})

test('handles messages that came before the server closed, but none after the client has closed', () => {
  const goodbye = writeFrame(ChatAnswer, { line: 'goodbye' })
  manager.handle(ChatAnswer, ({ line }) => calls.push(line))
  for (const end of [() => socket()?.close(), () => manager.close()]) {
    manager.connectServer('a', 1)
    socket()?.open()
    socket()?.receive(goodbye)
    end()
  }
  expect(calls).toEqual(['connected', 'goodbye', 'closed', 'connected', 'closed'])
})

test('drops the rest of a packet once a handler has closed the connection', () => {
  manager.handle(ChatAnswer, ({ line }) => {
    calls.push(line)
    manager.close()
  })
  manager.connectServer('a', 1)
  socket()?.open()
  socket()?.receive(Buffer.concat(['last', 'late'].map((line) => writeFrame(ChatAnswer, { line }))))
  ticker.tick(1 / 60)
  expect(calls).toEqual(['connected', 'last', 'closed'])
})

test('a hidden page, which draws no frames, handles messages as they arrive', () => {
  manager.handle(ChatAnswer, ({ line }) => calls.push(line))
  manager.connectServer('a', 1)
  socket()?.open()
  const receive = (line: string) => socket()?.receive(writeFrame(ChatAnswer, { line }))
  ticker.tick(1 / 60)
  receive('shown')
  expect(calls).toEqual(['connected'])
  platform.clock.advance(1100)
  receive('hidden')
  expect(calls).toEqual(['connected', 'shown', 'hidden'])
})

test('handles all messages of a packet, even after one that is unknown, damaged or makes its handler throw', () => {
  manager.handle(ChatAnswer, ({ line }) => {
    if (line === 'fault') throw new RangeError('own fault')
    calls.push(line)
  })
  manager.connectServer('a', 1)
  socket()?.open()
  const chat = (line: string) => writeFrame(ChatAnswer, { line })
  const damaged = chat('damaged')
  damaged[5] = 99
  const strange = writeFrame(ChatRequest, { channel: 1, line: '' })
  socket()?.receive(
    Buffer.concat([chat('one'), strange, damaged, chat('fault'), chat('two'), chat('cut').subarray(0, 6)]),
  )
  socket()?.receive(chat('three'))
  expect(calls).toEqual(['connected'])
  ticker.tick(1 / 60)
  expect(calls).toEqual(['connected', 'one', 'two', 'three'])
  expect(takeFaults()).toEqual([expect.stringContaining('own fault')])
})

test('a request that cannot be written does not block the next one', () => {
  manager.request(ChatRequest, { channel: 1, line: 'too early' })
  manager.connectServer('a', 1)
  socket()?.open()
  expect(() => manager.request(ChatRequest, { channel: 1, line: '长'.repeat(20_000) })).toThrow('too long')
  manager.request(ChatRequest, { channel: 2, line: '你好' })
  const held = manager.getMessageOut(78)
  manager.request(ChatRequest, { channel: 3, line: 'lost' })
  if (held) manager.send(held)
  const sent = socket()?.sent.flatMap((packet) => [...readFrames(packet)]) ?? []
  expect(sent.map(({ code, payload }) => [code, payload.length])).toEqual([
    [78, 12],
    [78, 0],
  ])
  expect(sent[0] && ChatRequest.read(sent[0].payload)).toEqual({ channel: 2, line: '你好' })
})
