import { afterEach, describe, expect, it, vi } from 'vitest'
import { app, gameData } from '../core/app'
import {
  HeartbeatAnswer,
  HeartbeatRequest,
  LoginRequest,
  LogoutAnswer,
  LogoutReason,
  RoleListAnswer,
  RoleSelectRequest,
  ServerTimeAnswer,
} from '../net/common/commonMessages'
import { FirstMinute } from './testing/FirstMinute'

const UNSTABLE = '您的网络不稳定，请重新连接服务器'

let minute: FirstMinute
afterEach(() => minute.end())

/** Returns how many connections were attempted so far. At most one of them can be open. */
const tries = () => minute.client.platform.sockets.length
const confirmTexts = () => minute.client.texts.filter((text) => text.startsWith('确 认'))

describe('entering', () => {
  it('enters once with the first role of the account, even if answers arrive twice', async () => {
    minute = await FirstMinute.atServer()
    await minute.sendRoles(7, 8)
    await minute.sendRoles(7, 8)
    expect(minute.client.sent(LoginRequest)).toHaveLength(1)
    expect(minute.client.sent(RoleSelectRequest)).toEqual([{ roleId: 7 }])
    await minute.enterGame()
    expect(minute.isInGame).toBe(true)
    expect(minute.find('enterBtn')).toBeUndefined()
  })

  it.each([
    ['the connection', 0],
    ['the roles', 1],
    ['the game', 2],
  ])('shows that it waits for %s, but not forever', async (_, steps) => {
    minute = await FirstMinute.atLogin()
    await minute.enter()
    if (steps > 0) minute.client.socket.open()
    if (steps > 1) {
      await minute.pass(0.5)
      await minute.sendRoles(7)
    }
    await minute.pass(9)
    expect([minute.alert, minute.client.texts.includes('登录中...')]).toEqual([undefined, true])
    await minute.pass(1.5)
    expect(minute.alert).toBe(UNSTABLE)
  })

  it('shows new players what is loaded instead of a black screen', async () => {
    minute = await FirstMinute.atServer()
    const { files } = minute.client.platform
    const read = files.read.bind(files)
    files.read = (path) => (path.includes('scrollBg') ? new Promise(() => {}) : read(path))
    await minute.sendRoles()
    await minute.pass(9.2)
    expect([minute.client.texts.includes('创建角色'), app.layerManager.awaited.size]).toEqual([true, 0])
  })

  it('keeps the connection if pictures load slowly', async () => {
    minute = await FirstMinute.atServer()
    const { files } = minute.client.platform
    const read = files.read.bind(files)
    files.read = (path) => (path.includes('roleSelectBg') ? new Promise(() => {}) : read(path))
    await minute.sendRoles(7)
    await minute.pass(9.5)
    expect(minute.client.sent(RoleSelectRequest)).toEqual([{ roleId: 7 }])
    await minute.enterGame()
    expect(app.layerManager.backgroundLayer.children).toEqual([])
  })

  it('offers only a restart if the server expects another version of the client', async () => {
    minute = await FirstMinute.atServer()
    minute.client.receive(RoleListAnswer, { weekVersion: 11, roles: [] })
    await minute.lose()
    await minute.pass(30)
    expect(minute.alert).toBe('游戏版本有更新，请重启游戏(C:10-S:11)')
    expect(tries()).toBe(1)
    await minute.tap('btn1')
    expect(minute.client.platform.shell.restarts).toBe(1)
  })

  it('stops if a later answer expects another version of the client', async () => {
    minute = await FirstMinute.atServer()
    minute.client.receive(RoleListAnswer, { weekVersion: 10, roles: [] })
    minute.client.receive(RoleListAnswer, { weekVersion: 11, roles: [] })
    minute.client.receive(RoleListAnswer, { weekVersion: 11, roles: [] })
    await minute.pass(30)
    expect(minute.find('roleHead1')).toBeUndefined()
    await minute.tap('btn1')
    expect(minute.client.platform.shell.restarts).toBe(1)
  })
})

describe('a lost connection', () => {
  /** Lets a player lose the connection while the page is hidden for more than an hour. */
  async function returnAfterAnHour() {
    minute = await FirstMinute.inGame()
    const { shell, clock } = minute.client.platform
    shell.setHidden(true)
    clock.advance(3_700_000)
    await minute.lose()
    shell.setHidden(false)
  }

  it('is restored after ten seconds and leads back into the game', async () => {
    minute = await FirstMinute.inGame()
    const stopped = vi.fn()
    app.eventBus.addEventListener(gameData.eventTypes.global_socketClosed, stopped, {})
    await minute.lose()
    expect([minute.alert, stopped.mock.calls.length, confirmTexts()]).toEqual([UNSTABLE, 1, ['确 认 10']])
    await minute.pass(9.5)
    expect(tries()).toBe(1)
    await minute.pass(1)
    expect(tries()).toBe(2)
    minute.client.socket.open()
    await minute.pass(0.5)
    expect(minute.client.sent(LoginRequest)).toHaveLength(1)
    await minute.enterGame(8)
    expect(minute.client.sent(RoleSelectRequest)).toEqual([{ roleId: 8 }])
    expect(minute.isInGame).toBe(true)
  })

  it('is left to the player after three automatic attempts in a row', async () => {
    minute = await FirstMinute.inGame()
    await minute.lose()
    for (let time = 2; time <= 4; time++) {
      await minute.pass(10.2)
      expect(tries()).toBe(time)
      await minute.lose()
    }
    await minute.pass(60)
    expect([tries(), confirmTexts()]).toEqual([4, ['确 认']])
    // A server that accepts the connection but refuses the login does not count as a success.
    await minute.tap('btn1')
    minute.client.socket.open()
    await minute.pass(0.5)
    await minute.lose()
    expect([tries(), confirmTexts()]).toEqual([5, ['确 认']])
    await minute.tap('btn1')
    minute.client.socket.open()
    await minute.pass(0.5)
    await minute.enterGame()
    await minute.lose()
    expect([tries(), confirmTexts()]).toEqual([6, ['确 认 10']])
  })

  it.each([
    ['您的账号已在其他地方登录！', LogoutReason.elsewhere],
    ['服务器连接断开，请重新连接(2)', LogoutReason.maintenance],
    ['您的账号存在异常，请联系客服！', LogoutReason.suspicious],
    ['服务器连接断开，请重新连接(6)', 6],
  ])('by the server shows its reason: %s', async (text, reason) => {
    minute = await FirstMinute.inGame()
    minute.client.receive(LogoutAnswer, { reason })
    await minute.lose()
    expect(minute.alert).toBe(text)
    await minute.pass(20)
    expect(tries()).toBe(reason === LogoutReason.maintenance ? 2 : 1)
    if (reason === 2) return
    await minute.tap('btn1')
    // For reason 6, the client looks for a newer version first.
    expect([tries(), minute.request('version') !== undefined]).toEqual(reason === 6 ? [1, true] : [2, false])
    if (reason === 6) return
    minute.client.socket.open()
    await minute.lose()
    expect(minute.alert).toBe(UNSTABLE)
  })

  it('leads to the new client if the host has one', async () => {
    minute = await FirstMinute.inGame()
    const { shell } = minute.client.platform
    shell.hasNewerClient = true
    await minute.lose()
    expect(shell.restarts).toBe(0)
    await minute.pass(10.2)
    expect(shell.restarts).toBe(1)
  })

  it('causes a version check if a day has passed', async () => {
    minute = await FirstMinute.inGame()
    minute.client.platform.clock.advance(86_400_000)
    await minute.lose()
    await minute.tap('btn1')
    await minute.answer('version', '1')
    await minute.see('enterBtn')
    expect(tries()).toBe(1)
  })

  it('is no longer reported when the client returns after a long time in the background', async () => {
    await returnAfterAnHour()
    await minute.answer('version', '1')
    await minute.see('enterBtn')
    expect(minute.alert).toBeUndefined()
    await minute.pass(11)
    expect(tries()).toBe(1)
  })

  it('stays restored if the version check after a long time in the background ends late', async () => {
    await returnAfterAnHour()
    await minute.tap('btn1')
    minute.client.socket.open()
    await minute.pass(0.5)
    await minute.enterGame()
    await minute.answer('version', '1')
    expect(app.messageManager.isConnected).toBe(true)
  })

  it('lets the player return to the login view', async () => {
    minute = await FirstMinute.inGame()
    minute.client.receive(LogoutAnswer, { reason: LogoutReason.elsewhere })
    await minute.lose()
    const left = vi.fn()
    app.eventBus.addEventListener(gameData.eventTypes.common_resetGame, left, {})
    await minute.tap('btn2')
    await minute.see('enterBtn')
    expect([tries(), left.mock.calls.length]).toEqual([1, 1])
  })
})

it.each([
  ['after a change of the network, a dead connection is replaced without a question', 'changeNetwork', false, 2],
  ['after a stay in the background, a dead connection is replaced without a question', 'return', false, 2],
  ['after a change of the network, a connection on which the server answers is kept', 'changeNetwork', true, 1],
] as const)('%s', async (_, event, isAlive, connections) => {
  minute = await FirstMinute.inGame()
  await minute.pass(2)
  const heartbeats = minute.client.sent(HeartbeatRequest).length
  const { shell } = minute.client.platform
  shell.network = 3
  if (event === 'return') shell.setHidden(false)
  else shell.changeNetwork()
  expect(minute.client.sent(HeartbeatRequest)).toHaveLength(heartbeats + 1)
  if (isAlive) minute.client.receive(HeartbeatAnswer, {})
  await minute.pass(4.5)
  expect(tries()).toBe(1)
  await minute.pass(1)
  expect([tries(), minute.alert]).toEqual([connections, undefined])
  if (isAlive) return
  minute.client.socket.open()
  await minute.pass(0.5)
  await minute.enterGame()
  expect(minute.isInGame).toBe(true)
})

it('a connection that is closed when the player returns from the background is replaced without a question', async () => {
  minute = await FirstMinute.inGame()
  const { shell } = minute.client.platform
  shell.network = 3
  shell.setHidden(false)
  await minute.lose()
  expect([tries(), minute.alert]).toEqual([2, undefined])
})

it('a device that goes offline is reported after a few seconds, and the game continues as soon as it is back', async () => {
  minute = await FirstMinute.inGame()
  const { shell } = minute.client.platform
  shell.changeNetwork(0)
  // This message was on its way already.
  minute.client.receive(ServerTimeAnswer, { time: gameData.serverTime.getServerTimeSec(), timeZone: 8 })
  await minute.pass(5.5)
  expect([tries(), minute.alert]).toEqual([1, UNSTABLE])
  shell.changeNetwork()
  expect([tries(), minute.alert]).toEqual([2, undefined])
})

it('logging out leads to the login view, where the player can use another account', async () => {
  minute = await FirstMinute.inGame()
  await minute.logOut()
  await minute.see('enterBtn')
  expect(minute.alert).toBeUndefined()
  await minute.answer('get_server', { rs: 1, data: {} })
  await minute.enter()
  minute.client.socket.open()
  await minute.pass(0.5)
  expect([tries(), minute.client.sent(LoginRequest).length]).toEqual([2, 1])
})
