import { afterAll, beforeEach, describe, expect, it, vi } from 'vitest'
import { app, gameData } from '../../src/core/app'
import { ByteArray } from '../../src/core/ByteArray'
import { EventDispatcher } from '../../src/core/EventDispatcher'
import type { MessageClass } from '../../src/core/message'
import { MODULETYPE } from '../../src/data/types/ModuleType'
import { WEEK_VERSION } from '../../src/net/common/commonMessages'
import { MonstersEnterAnswer } from '../../src/net/scene/monsterMessages'
import { RolesEnterAnswer } from '../../src/net/scene/roleMessages'
import { DropsEnterAnswer } from '../../src/net/scene/thingMessages'
import { TestClient } from '../client'
import { fieldsOf, outlasting, stateOf } from './stateOf'

/** Messages that only store data for later, or that the client does not need. */
const forLater =
  'ClientSettings ClubWelfare CollectStates DayLimit DropOwner FilterWords Heartbeat ItemGain Logout OfflineRate PatternsAdd PatternsDelete SelfState ServerSettings Task24041 VipHongbaoCount WelcomeGift'
/**
 * Messages that change nothing here: they are about something that a new player does not have or that has no entry 1 or
 * 2 in its table, or they repeat the current state.
 */
const aboutNothing =
  'EnterMap JumpPoint KillStreak PkValue PositionFix Ride RoleCareer RoleMove RoleTitle RolesLeave Rush ' +
  'TimedEffect ActivityIcon CopyCollect CopyColors CopyDrops CopyExp CopyHorse CopyInspire CopyMonsters FashionWear FashionsExpired FriendOnline MailTake PlayerNotice ShopBuy TeamPositions'

/** All messages that the server can send, by name. */
const messageFiles = import.meta.glob('../../src/net/*/*Messages.ts', { eager: true })
const answers = Object.values(messageFiles)
  .flatMap((module) => Object.entries(module as object) as [string, MessageClass][])
  .filter(([name, { code }]) => name.endsWith('Answer') && code !== undefined)

/** Sends every message that the client knows: complete, cut off, damaged, and at the wrong time. */
describe('messages from the server', () => {
  let client: TestClient
  // Thousands of warnings are expected.
  const warn = vi.spyOn(console, 'warn').mockReturnValue()
  beforeEach(async () => {
    client = await TestClient.start()
    client.connect()
    app.moduleManager.openModule(MODULETYPE.sceneModule)
  })
  afterAll(() => warn.mockRestore())

  const send = (message: MessageClass, payload: Uint8Array) => {
    client.socket.receive(frameOf(message, payload))
    client.tick()
  }

  it('have one handler each', () => {
    const handlers: Map<number, unknown> = Reflect.get(app.messageManager, 'handlers')
    const unhandled = answers.filter(([, { code }]) => !handlers.has(code))
    expect(unhandled.map(([name]) => name)).toEqual([])
    const codes = app.messageManager.handledMessages.map(({ code }) => code)
    expect(codes.filter((code, i) => codes.indexOf(code) < i)).toEqual([])
  })

  it('change nothing when they are cut off', () => {
    const before = JSON.stringify(stateOf(gameData))
    for (const message of app.messageManager.handledMessages) {
      const whole = shortestPayload(message)
      for (let length = 0; length < whole; length++) send(message, new Uint8Array(length))
      if (JSON.stringify(stateOf(gameData)) === before) continue
      expect(stateOf(gameData), `after message ${message.code}`).toEqual(JSON.parse(before))
    }
  })

  /** Receives every message twice, with different values. */
  const receiveAll = (received = (_: MessageClass) => {}) => {
    // Without a frame, in which other things would happen as well.
    const arrive = Reflect.get(app.messageManager, 'dispatchArrivals').bind(app.messageManager)
    const receive = (message: MessageClass, value: number) => {
      Object.assign(gameData.selfPlayerInfo, { roleId: 1, level: 50 })
      client.socket.receive(frameOf(message, payloadOf(message, value)))
      arrive()
    }
    // The other messages refer to these objects.
    for (const message of [RolesEnterAnswer, MonstersEnterAnswer, DropsEnterAnswer]) receive(message, 1)
    for (const value of [1, 2]) {
      // Backwards, because many of the first messages end something that later ones change.
      for (const message of app.messageManager.handledMessages.toReversed()) {
        receive(message, value)
        received(message)
      }
    }
  }

  it('raise an event or show a text, except for those listed above', () => {
    const ways = [vi.spyOn(EventDispatcher.prototype, 'dispatchEvent'), vi.spyOn(app.tipManager.floatMessages, 'show')]
    const unheard = new Set(app.messageManager.handledMessages.map(({ name }) => name))
    receiveAll(({ name }) => {
      if (ways.some((way) => way.mock.calls.length)) unheard.delete(name)
      for (const way of ways) way.mockClear()
    })
    for (const way of ways) way.mockRestore()
    const expected = `${forLater} ${aboutNothing}`.split(' ').map((name) => `${name}Answer`)
    expect([...unheard].sort()).toEqual(expected.sort())
  })

  it('leave no data of one role to the next, except for the listed fields', () => {
    app.resetGameState()
    const fresh = fieldsOf(gameData)
    receiveAll()
    app.resetGameState()
    gameData.welcomeRole(3)
    const left: Record<string, string> = {}
    for (const [name, value] of fieldsOf(gameData)) {
      const [part = '', field = ''] = name.split('.')
      if (value !== fresh.get(name)) left[part] = part in left ? `${left[part]} ${field}` : field
    }
    expect(left).toEqual(outlasting)
  })

  it('never stop the client', () => {
    let ticks = 0
    const count = () => ticks++
    app.ticker.addFrameCallback(count, client)
    const random = () => client.platform.random() * 256
    const messages = app.messageManager.handledMessages
    for (const message of messages) {
      send(message, new Uint8Array(600))
      send(message, Uint8Array.from({ length: 600 }, random))
    }
    expect(ticks).toBe(messages.length * 2)
  })
})

/** Returns the length of the message if all its bytes are zero, so that all its lists are empty. */
function shortestPayload(message: MessageClass) {
  for (let length = 0; ; length++) {
    try {
      message.read(new ByteArray().wrap(new Uint8Array(length)))
      return length
    } catch (error) {
      if (!(error instanceof RangeError)) throw error
    }
  }
}

/** Some answers are only read if they begin with the client's own version. */
function frameOf(message: MessageClass, payload: Uint8Array) {
  if ('weekVersion' in Reflect.get(message, 'fields')) payload.set([0, WEEK_VERSION].slice(0, payload.length))
  const frame = new ByteArray()
  frame.writeShort(payload.length + 2)
  frame.writeShort(message.code)
  frame.writeBytes(payload)
  return frame.toBytes()
}

/** Returns a message in which every number is this value, and every text and list has this length. */
function payloadOf(message: MessageClass, value: number) {
  const bytes = new Uint8Array(10_000)
  const buffer = new ByteArray().wrap(bytes)
  const take = Reflect.get(buffer, 'take').bind(buffer)
  const fill = (count: number) => {
    const at = take(count)
    bytes[at + count - 1] = value
    return at
  }
  Object.assign(buffer, { take: fill })
  message.read(buffer)
  return bytes.slice(0, buffer.getPosition())
}
