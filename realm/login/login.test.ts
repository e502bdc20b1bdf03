import { get, type IncomingMessage } from 'node:http'
import { json } from 'node:stream/consumers'
import { beforeEach, describe, expect, it, vi } from 'vitest'
import { MS } from '../../src/core/utils/times'
import { BAGTYPE } from '../../src/data/bag/BagType'
import { TASKTYPE } from '../../src/data/types/TaskType'
import {
  ClientErrorRequest,
  HeartbeatAnswer,
  HeartbeatRequest,
  LogoutAnswer,
  ServerTimeAnswer,
} from '../../src/net/common/commonMessages'
import { MarketNewSellRequest } from '../../src/net/market/marketMessages'
import { LoginDaysAnswer } from '../../src/net/player/playerMessages'
import { TaskAcceptRequest, TaskListAnswer } from '../../src/net/task/taskMessages'
import { bagOf } from '../bag/bagOf'
import { dayAt, dayOf } from '../daily/days'
import { boxOf } from '../mail/sendMail'
import { gainExp } from '../player/experience'
import { TestRealm } from '../testing/TestRealm'

const EXP_TO_FIRST_LETTER = 2200

let host: TestRealm
beforeEach(async () => {
  host = await TestRealm.open()
})

it('tells the client whether the operator has a login page', async () => {
  expect(await host.ask('/config.json')).toBe(404)
  const other = await TestRealm.open({ hasOperatorLogin: true })
  expect(await other.ask('/config.json')).toEqual({ hasOperatorLogin: true })
})

describe('login', () => {
  it('leads from the server list into the game with a new role', async () => {
    const { rs, data } = await host.ask('/game/api/get_server.php?agent_id=0&user_name=阿青')
    expect([rs, data.ls]).toEqual([1, []])
    const { ai, sl } = data.asl[1]
    const address = await host.ask(ai.pre + sl[0].sid + ai.suf)
    expect(address).toMatchObject({ ip: '127.0.0.1', port: host.port, position: 0 })

    const visitor = await host.connect()
    expect(await visitor.login('阿青', sl[0].sid)).toEqual({ weekVersion: 10, roles: [] })
    const { success, roleId } = await visitor.createRole('林小雨', 3)
    expect(success).toBe(true)
    const { player, createTime } = await visitor.selectRole(roleId)
    expect(player).toMatchObject({ roleName: '林小雨', career: 3, level: 1, account: '阿青', serverId: 1 })
    expect(player.attributes).toHaveLength(21)
    expect(createTime).toBe((await visitor.next(ServerTimeAnswer)).time)

    visitor.send(HeartbeatRequest, {})
    await visitor.next(HeartbeatAnswer)
    host.pass(MS.minute)
    expect((await visitor.next(ServerTimeAnswer)).time).toBe(createTime + 60)
  })

  it('can start on a later day, for the server and for new roles', async () => {
    const later = await TestRealm.open({ day: 4 })
    const visitor = await later.connect()
    const { serverOpenTime, createTime } = await visitor.enter('one', '云中鹤')
    const today = dayOf(later.realm)
    expect([dayAt(serverOpenTime), dayAt(createTime)]).toEqual([today - 3, today - 3])
    expect((await visitor.next(LoginDaysAnswer)).days).toBe(4)
  })

  it('can make new roles far advanced, with items for every window', async () => {
    const grown = await TestRealm.open({ isGrown: true })
    const visitor = await grown.connect()
    const { player } = await visitor.enter('one', '云中鹤')
    expect([player.level, player.careerLevel]).toEqual([300, 1])
    const bag = bagOf(grown.newestRole)
    expect([100_101, 141_601, 360_111].map((templateId) => bag.count(templateId))).toEqual([20, 20, 20])
    const stars = bag.in(BAGTYPE.main).map(({ rollProperties }) => rollProperties.length)
    expect(Math.max(...stars)).toBe(3)
    expect(bag.room(BAGTYPE.main)).toBeGreaterThan(20)

    // The tasks for the first career level are finished, and the next one can start.
    await visitor.next(TaskListAnswer)
    const { records } = grown.realm.templates.taskTemplateList
    const next = [...records.values()].find(({ type, minLevel }) => type === TASKTYPE.CAREERTASK && minLevel >= 200)
    visitor.send(TaskAcceptRequest, { taskId: next?.id ?? 0 })
    expect((await visitor.next(TaskListAnswer)).tasks).toMatchObject([{ taskId: next?.id }])
  })

  it.each([
    [false, /升到6级后，在福利/],
    [true, /。在福利/],
  ])('the first letter explains where and when its code can be used: grown %s', async (isGrown, hint) => {
    const realm = await TestRealm.open({ isGrown })
    await realm.enter()
    const role = realm.newestRole
    if (role.player && !isGrown) gainExp(role.player, EXP_TO_FIRST_LETTER)
    const [letter] = boxOf(role).values()
    expect(letter?.content).toMatch(hint)
  })

  it.each([
    ['林', '角色名称长度为2-5个字'],
    ['林小雨林小雨', '角色名称长度为2-5个字'],
    ['林{1$2', '名称含有非法字符'],
    ['云 中鹤', '名称含有非法字符'],
    ['\u3164\u3164', '名称含有非法字符'],
    ['\uf934算盘', '名称含有非法字符'],
    ['叶惊鸿\uffa0', '名称含有非法字符'],
    ['管理员', '名称含有非法字符'],
    ['管·理员', '名称含有非法字符'],
    ['Admin江湖', '名称含有非法字符'],
    ['g·m大侠', '名称含有非法字符'],
    // A radical that looks like 龙.
    ['小⻰女', '名称含有非法字符'],
    ['云中鹤', '该名称已被使用'],
    ['云·中鹤', '该名称已被使用'],
    // Names are unique across servers.
    ['云中鹤', '该名称已被使用', 3],
  ])('rejects the name %s', async (name, text, serverId = 1) => {
    await host.enter()
    const second = await host.connect()
    await second.login('other', serverId)
    expect(await second.createRole(name)).toEqual({ success: false, text, roleId: 0 })
    expect(await second.createRole('雪里红')).toMatchObject({ success: true })
  })

  it('creates no more roles than fit into the memory', async () => {
    await host.enter()
    const role = host.newestRole
    for (let id = 0; id < 10_000; id++) host.realm.roles.set(id, role)
    const visitor = await host.connect()
    await visitor.login('two')
    expect(await visitor.createRole('雪里红')).toMatchObject({ success: false })
  })

  it('answers a repeated request with the same role', async () => {
    const visitor = await host.connect()
    await visitor.login('one')
    const { roleId } = await visitor.createRole('云中鹤')
    expect(await visitor.createRole('云中鹤')).toMatchObject({ success: true, roleId })
    await visitor.selectRole(roleId)
    expect((await visitor.selectRole(roleId)).roleId).toBe(roleId)
    expect([...host.realm.roles.values()].filter(({ account }) => account === 'one')).toHaveLength(1)
  })

  it('rejects a role of another account', async () => {
    const owner = await host.connect()
    const { roleId } = await owner.enter('one', '云中鹤')
    const thief = await host.connect()
    await thief.login('other')
    thief.selectRole(roleId).catch(() => {})
    thief.send(HeartbeatRequest, {})
    await thief.next(HeartbeatAnswer)
    expect([...host.realm.players].filter((player) => player.isInGame)).toHaveLength(1)
  })

  it('nobody can log in as a neighbour', async () => {
    const thief = await host.connect()
    expect((await thief.login('neighbour')).roles).toEqual([])
  })

  it('tells the first connection that the account has logged in elsewhere', async () => {
    const first = await host.enter()
    const second = await host.connect()
    expect((await second.login('one')).roles).toMatchObject([{ nickName: '云中鹤', level: 1 }])
    expect(await first.next(LogoutAnswer)).toEqual({ reason: 1 })
    await first.closed()
  })

  it('accepts an account of the operator only with its signature', async () => {
    const { data } = await host.ask('/game/login_web.php?user_name=阿青')
    const { un: account, time, sign } = data
    for (const proof of [
      { time, sign: '' },
      { time: time + 1, sign },
    ]) {
      const forger = await host.connect()
      forger.login(account, 1, proof).catch(() => {})
      expect(await forger.next(LogoutAnswer)).toEqual({ reason: 3 })
    }
    const owner = await host.connect()
    expect((await owner.login(account, 1, { time, sign })).roles).toEqual([])
  })

  it('refuses a login without an account, because strangers would share its roles', async () => {
    const visitor = await host.connect()
    visitor.login('').catch(() => {})
    expect(await visitor.next(LogoutAnswer)).toEqual({ reason: 3 })
  })

  it('opens a server when its maintenance is over', async () => {
    const state = () => host.ask('/game/api/check_server.php?user_name=a&server_id=4&area_id=2&agent_id=0')
    expect(await state()).toEqual({ sid: 4, st: 5 })
    const early = await host.connect()
    early.login('one', 4).catch(() => {})
    expect(await early.next(LogoutAnswer)).toEqual({ reason: 2 })

    host.pass(3 * MS.minute)
    expect(await state()).toEqual({ sid: 4, st: 4 })
    const late = await host.connect()
    expect((await late.login('one', 4)).roles).toEqual([])
  })

  it('lists the roles of an account, last played first', async () => {
    for (const [serverId, name] of [
      [1, '云中鹤'],
      [3, '雪里红'],
    ] as const) {
      const visitor = await host.connect()
      // Each server has its own roles.
      expect((await visitor.login('one', serverId)).roles).toEqual([])
      await visitor.createRole(name)
      host.pass(1000)
    }
    const names = async () => {
      const { data } = await host.ask('/game/api/get_server.php?agent_id=0&user_name=one')
      return data.ls.map((role: { nick_name: string }) => role.nick_name)
    }
    expect(await names()).toEqual(['雪里红', '云中鹤'])
    await host.ask('/game/api/last_login_server.php?user_name=one&server_id=1&area_id=1')
    expect(await names()).toEqual(['云中鹤', '雪里红'])
  })

  it('sends players to the usual port of a proxy with encryption', async () => {
    const headers = { host: 'game.example', 'x-forwarded-proto': 'https' }
    const path = '/game/api/get_address.php?server_id=1'
    const answer = await new Promise<IncomingMessage>((done) => get({ port: host.port, path, headers }, done))
    expect(await json(answer)).toMatchObject({ ip: 'game.example', port: 443 })
  })

  it('answers nothing about the game before a role has entered it', async () => {
    const stranger = await host.connect()
    stranger.send(MarketNewSellRequest, { templateId: 1, stage: 0, quality: 0 })
    expect(await stranger.codes()).toEqual([])
  })

  it('nobody can fill the log with strange addresses or reports of errors', async () => {
    const warn = vi.spyOn(console, 'warn').mockImplementation(() => {})
    const headers = { host: 'x:99999' }
    for (let i = 0; i < 40; i++) {
      const path = `/game/login_${i}`
      const answer = await new Promise<IncomingMessage>((done) => get({ port: host.port, path, headers }, done))
      expect(answer.statusCode).toBe(400)
    }
    expect(warn).not.toHaveBeenCalled()
    const report = async (count: number) => {
      const visitor = await host.connect()
      for (let i = 0; i < count; i++) visitor.send(ClientErrorRequest, { error: 'x' })
      await visitor.settled()
      return warn.mock.calls.length
    }
    let printed = 0
    for (let i = 0; i < 10; i++) printed = await report(10)
    expect(printed).toBeLessThan(50)
    host.pass(MS.minute)
    expect(await report(1)).toBe(printed + 1)
    warn.mockRestore()
  })

  it('answers unknown addresses with 404', async () => {
    expect(await host.ask('/game/api/get_address.php?server_id=99')).toBe(404)
    expect(await host.ask('/elsewhere')).toBe(404)
  })
})
