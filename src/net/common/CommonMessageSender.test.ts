import { beforeEach, describe, expect, it, vi } from 'vitest'
import { newPlayer } from '../../../realm/player/newPlayer'
import type { AppContext } from '../../app/AppContext'
import type { GameData } from '../../app/GameData'
import { app, gameData, setApp, setGameData } from '../../core/app'
import { EventDispatcher } from '../../core/EventDispatcher'
import { FrameTicker } from '../../core/FrameTicker'
import type { MessageClass } from '../../core/message'
import { readFrames, writeFrame } from '../../core/net/frames'
import { MessageManager } from '../../core/net/MessageManager'
import { ServerTimeInfo } from '../../core/ServerTimeInfo'
import { SECONDS } from '../../core/utils/times'
import { SelfPlayerInfo } from '../../data/player/SelfPlayerInfo'
import { EVENTTYPE } from '../../data/types/EventType'
import { createHeadlessPlatform, type HeadlessPlatform } from '../../platform/headless/createHeadlessPlatform'
import { setPlatform } from '../../platform/Platform'
import type { SelfPlayerRecord } from '../wire/roleRecords'
import { CommonMessageSender } from './CommonMessageSender'
import {
  ClientErrorRequest,
  EnterGameAnswer,
  HeartbeatAnswer,
  HeartbeatRequest,
  LoginRequest,
  LogoutAnswer,
  RoleCreateAnswer,
  RoleListAnswer,
  RoleSelectRequest,
  ServerTimeAnswer,
} from './commonMessages'

/** Bytes that the length and the code of a frame take. */
const HEAD = 4
const loginValues = { serverId: 7, time: 1234, isImei: 1, orderMode: 2, account: 'op_mu', sign: 'ab12', agentId: 5 }
const entering = {
  weekVersion: 10,
  serverOpenTime: 1000,
  timeZone: 9,
  unusedIds: [4, 5, 6],
  roleId: 2 ** 40,
  player: newPlayer('op_mu', 7, '慕白', 1),
  mapId: 1,
  createTime: 2000,
  levelUpTime: 3000,
  unusedTime: 0,
}

let platform: HeadlessPlatform
let sender: CommonMessageSender
/** Calls into the rest of the client, in order. */
let calls: string[]
let alert: { text: string; okHandler?: () => void } | undefined

/** An object whose methods only record their calls. */
const noting = (...names: string[]) =>
  Object.fromEntries(
    names.map((name) => [name, (...values: unknown[]) => void calls.push([name, ...values].join(' '))]),
  )

beforeEach(() => {
  platform = createHeadlessPlatform()
  setPlatform(platform)
  calls = []
  alert = undefined
  setGameData({
    eventTypes: EVENTTYPE,
    weekVersion: 10,
    serverTime: new ServerTimeInfo(),
    selfPlayerInfo: new SelfPlayerInfo(),
    loginInfo: {
      ...loginValues,
      getShortAccount: () => 'mu',
      ...noting('setRoleList', 'enterGame', 'reportLastServer'),
    },
    getAlert: () => ({
      show: (_type: number, text: string, options: object) => {
        alert = { text, ...options }
      },
    }),
    ...noting('setConnectTime', 'welcomeRole'),
  } as unknown as GameData)
  sender = new CommonMessageSender()
  setApp({
    eventBus: new EventDispatcher(),
    ticker: new FrameTicker(),
    messageManager: new MessageManager(),
    commonMessageSender: sender,
    dataParser: {
      parseSelfPlayer: (_player: object, { roleName }: SelfPlayerRecord) => void calls.push(`read ${roleName}`),
    },
    statusOverlays: noting('endLoginWaiting', 'showLoginWaiting'),
    tipManager: { floatMessages: noting('show') },
    moduleManager: noting('openModule'),
    selfDataMessageSender: noting('sendPlayerDataRequest'),
    sheetPreloader: noting('startPreload'),
    restartChecker: noting('restart'),
    sdk: noting('setPlayerInfo', 'enterGameServer', 'createRole'),
    scene: noting('stat'),
    ...noting('createMainPopTester'),
  } as unknown as AppContext)
  gameData.serverTime.start()
  app.messageManager.start()
  sender.add()
  connect()
})

function connect() {
  app.messageManager.connectServer('127.0.0.1', 1)
  platform.sockets.at(-1)?.open()
}
function tick(frames = 1) {
  for (let i = 0; i < frames; i++) {
    platform.clock.advance(1000 / 60)
    app.ticker.tick(1 / 60)
  }
}
function receive<W>(message: MessageClass<unknown, W>, values: NoInfer<W>) {
  platform.sockets.at(-1)?.receive(writeFrame(message, values))
  tick()
}
function sent<T>(message: MessageClass<T>) {
  const frames = (platform.sockets.at(-1)?.sent ?? []).flatMap((packet) => [...readFrames(packet)])
  return frames.filter(({ code }) => code === message.code).map(({ payload }) => message.read(payload))
}

describe('login', () => {
  it('sends the login data of the operator', () => {
    sender.sendLogin()
    expect(sent(LoginRequest)).toEqual([{ ...loginValues, cm: 0, roleId: 0 }])
  })

  it.each([
    ['role list', () => receive(RoleListAnswer, { weekVersion: 11, roles: [] })],
    ['game', () => receive(EnterGameAnswer, { ...entering, weekVersion: 11 })],
  ])('offers only a restart if the answer has another protocol version: %s', (_, answer) => {
    answer()
    expect(alert?.text).toBe('游戏版本有更新，请重启游戏(C:10-S:11)')
    expect(calls).toEqual(['endLoginWaiting loginServer'])
    alert?.okHandler?.()
    expect(calls.at(-1)).toBe('restart')
  })

  it.each([
    ['role list', writeFrame(RoleListAnswer, { weekVersion: 10, roles: [] })],
    ['game', writeFrame(EnterGameAnswer, entering)],
  ])('ignores a truncated answer: %s', (_, frame) => {
    const warn = vi.spyOn(console, 'warn').mockReturnValue()
    for (let length = frame.length - 1; length >= HEAD; length--) {
      const cut = frame.slice(0, length)
      new DataView(cut.buffer).setUint16(0, length - 2)
      platform.sockets.at(-1)?.receive(cut)
      tick()
    }
    warn.mockRestore()
    expect([calls, alert, gameData.selfPlayerInfo.roleId]).toEqual([[], undefined, 0])
  })

  it('enters the game with a newly created role and reports the role to the shell once', () => {
    receive(RoleCreateAnswer, { success: true, text: '', roleId: 2 ** 40 })
    expect(sent(RoleSelectRequest)).toEqual([{ roleId: 2 ** 40 }])
    receive(EnterGameAnswer, entering)
    receive(EnterGameAnswer, entering)
    expect(calls.filter((call) => call === 'createRole')).toHaveLength(1)
  })

  it('shows why the server refused a role', () => {
    receive(RoleCreateAnswer, { success: false, text: '该名称已被使用', roleId: 0 })
    expect(calls).toEqual(['endLoginWaiting createRole', 'show 该名称已被使用'])
    expect(sent(RoleSelectRequest)).toEqual([])
  })

  it('enters the game step by step', () => {
    const announced = vi.fn(() => calls.push('own player complete'))
    app.eventBus.addEventListener(EVENTTYPE.playerInfo_selfInfoUpdate, announced, {})
    receive(EnterGameAnswer, entering)
    expect(gameData.selfPlayerInfo).toMatchObject({ roleId: 2 ** 40, createTime: 2_000_000, levelUpTime: 3_000_000 })
    expect([gameData.serverOpenTime, gameData.serverTime.getZeroTime()]).toEqual([1000, 9 * SECONDS.hour])
    expect(calls).toEqual([
      `welcomeRole ${2 ** 40}`,
      'read 慕白',
      'createMainPopTester',
      'enterGame',
      'openModule 2',
      'own player complete',
      'sendPlayerDataRequest',
      'setPlayerInfo',
      'enterGameServer',
      'reportLastServer',
      'stat 6',
      'startPreload',
      'setConnectTime',
    ])
  })

  it('keeps the same player object after a reconnect', () => {
    receive(EnterGameAnswer, entering)
    const { selfPlayerInfo } = gameData
    const figure = selfPlayerInfo.figureStyle
    connect()
    receive(EnterGameAnswer, entering)
    expect(gameData.selfPlayerInfo).toBe(selfPlayerInfo)
    expect(selfPlayerInfo.figureStyle).not.toBe(figure)
  })
})

describe('heartbeat', () => {
  const heartbeats = () => sent(HeartbeatRequest).length

  it('is sent at once and then every ten seconds, even if the server time jumps', () => {
    sender.sendLogin()
    tick(11)
    expect(heartbeats()).toBe(1)
    receive(ServerTimeAnswer, { time: 1000, timeZone: 8 })
    tick(60 * 10)
    expect(heartbeats()).toBe(1)
    tick(20)
    expect(heartbeats()).toBe(2)
  })

  it('closes the connection at the fourth heartbeat in a row without an answer', () => {
    sender.sendLogin()
    tick(60 * 15)
    receive(HeartbeatAnswer, {})
    tick(60 * 32)
    expect([heartbeats(), app.messageManager.isConnected]).toEqual([5, true])
    tick(60 * 10)
    expect([heartbeats(), app.messageManager.isConnected]).toEqual([6, false])
  })

  it('does not count unanswered heartbeats of the previous connection', () => {
    sender.sendLogin()
    tick(60 * 32)
    app.messageManager.close()
    tick(60 * 60)
    connect()
    sender.sendLogin()
    tick(60 * 25)
    expect([heartbeats(), app.messageManager.isConnected]).toEqual([3, true])
  })
})

it('remembers the reason that the server gives before it closes the connection', () => {
  receive(LogoutAnswer, { reason: 200 })
  expect(gameData.logoutReason).toBe(200)
})

it('reports only the first error until the client restarts', () => {
  sender.sendError('first')
  sender.sendError('second')
  connect()
  sender.sendError('third')
  expect(sent(ClientErrorRequest)).toEqual([])
  const [first] = platform.sockets
  expect(first?.sent).toEqual([writeFrame(ClientErrorRequest, { error: 'first' })])
})
