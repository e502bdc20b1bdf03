import { beforeEach, describe, expect, it, test } from 'vitest'
import { TestClient } from '../../../test/client'
import { app, gameData } from '../../core/app'
import type { LoginInfo } from './LoginInfo'

/** Areas by id, each with the states of its servers by id. */
type Areas = Record<number, Record<number, number | string | undefined>>
const listOf = (areas: Areas, ls: object[] = []) => ({
  asl: Object.fromEntries(
    Object.entries(areas).map(([id, servers]) => [
      id,
      {
        ai: { st: 4, pre: `/area${id}/`, suf: '.php', name: `区${id}-`, msg: '维护', p: '1' },
        sl: Object.entries(servers).map(([sid, st]) => ({ sid: Number(sid), tt: sid, st })),
      },
    ]),
  ),
  ls,
})

let client: TestClient
let info: LoginInfo
let changes: number
beforeEach(async () => {
  client = await TestClient.start({ settings: { hasOperatorLogin: true, host: 'https://op.example' } })
  info = gameData.loginInfo
  changes = 0
  app.eventBus.addEventListener(gameData.eventTypes.login_serverUpdate, () => changes++, client)
})

const ids = (servers: readonly { id: number }[]) => servers.map(({ id }) => id)

describe('server list', () => {
  it.each<[string, Areas, number, number[]]>([
    [
      'servers by state, then the newest areas and servers first',
      { 1: { 1: 3, 2: 1, 3: 3 }, 2: { 4: 3, 5: 2 } },
      9,
      [2, 4, 3, 1, 5],
    ],
    ['no more servers than requested', { 1: { 1: 3, 2: 1 }, 2: { 4: 3, 5: 3 } }, 2, [2, 5]],
    ['servers under maintenance last, and those in other states never', { 1: { 1: 5, 2: 4, 3: 6, 4: 10 } }, 9, [2, 1]],
  ])('recommends %s', (_, areas, count, expected) => {
    info.parseServerList(listOf(areas), true)
    expect(ids(info.getRecommendServers(count))).toEqual(expected)
  })

  it('uses the values of the area for missing values of a server', () => {
    const sl = { sid: 7, tt: '七', st: '0', ip: 'no.port' }
    info.parseServerList({ asl: { 3: { ai: { st: '2', name: '江湖', msg: '停服', p: '1' }, sl } } }, true)
    const [server] = info.areaList[0]?.serverList ?? []
    expect(server).toMatchObject({ id: 7, name: '江湖七服', state: 2, msg: '停服', payOpen: true, ip: '', port: 0 })
    info.parseServerList({ asl: { 3: { ai: {}, sl: [{ sid: 8 }, { ...sl, p: '0', ip: '10.0.0.1:99' }] } } }, false)
    expect(ids(info.areaList[0]?.serverList ?? [])).toEqual([8, 7])
    expect(server).toMatchObject({ payOpen: false, ip: '10.0.0.1', port: 99 })
    expect(info.isServerListLoaded()).toBe(true)
  })

  it('preselects the server that the account played on last', () => {
    const areas = { 1: { 1: 1, 2: 4 } }
    const played = (sid: number) => [{ aid: 1, sid, nick_name: '慕白', lv: 12 }]
    info.parseServerList(listOf(areas), true)
    expect(info.getDefaultServer()?.id).toBe(1)
    info.parseServerList(listOf(areas, played(2)), true)
    expect(info.getDefaultServer()?.id).toBe(2)
    info.parseServerList(listOf(areas, played(9)), true)
    expect(info.getDefaultServer()).toBeUndefined()
    expect(info.getInfo(1, 9)?.id).toBe(1)
    expect(info.getSelectedServer()?.id).toBe(1)
  })

  it('updates the state of the selected server only', () => {
    info.parseServerList(listOf({ 1: { 1: 5, 2: 4 } }), true)
    info.setSelectedServer(info.getInfo(1, 1))
    info.updateServerState({ sid: 2, st: 5 })
    expect([info.selectedServer?.state, changes]).toEqual([5, 1])
    info.updateServerState({ sid: '1', st: '4' })
    expect([info.selectedServer?.state, changes]).toEqual([4, 2])
  })

  it.each(['nothing', [], { asl: { 1: 5, 2: { sl: [null, 'x'] } }, ls: [7] }])(
    'survives the malformed list %j',
    (answer) => {
      info.parseServerList(answer as never, false)
      expect([info.getRecommendServers(1), info.getSelectedServer()]).toEqual([[], undefined])
    },
  )
})

describe('address of a server', () => {
  const ask = async (answer: (request: (typeof client.platform.requests)[number]) => void) => {
    let outcome: unknown = 'nothing'
    info.getSelectedServer()?.getIPPort(
      (...address) => (outcome = address),
      () => (outcome = 'failure'),
    )
    const request = client.platform.requests.at(-1)
    expect(request?.url).toBe('https://op.example/area1/1.php')
    if (request) answer(request)
    await new Promise(setImmediate)
    return outcome
  }
  beforeEach(() => info.parseServerList(listOf({ 1: { 1: 1 } }), true))

  it('is requested each time, because the answer contains the queue', async () => {
    for (const position of [5, 0]) {
      const answer = { ip: '10.0.0.1', port: '99', position, wait: 7, low: 2 }
      expect(await ask((request) => request.answer(JSON.stringify(answer)))).toEqual(['10.0.0.1', 99])
      expect(info.getSelectedServer()).toMatchObject({ queuePosition: position, queueWaiting: 7, queueRate: 2 })
    }
  })

  it.each(['', '{}', 'null', '<html>', '[1]'])('cannot be read from the answer %j', async (text) => {
    expect(await ask((request) => request.answer(text))).toBe('failure')
  })
  it('fails without a connection, and after ten seconds without an answer', async () => {
    expect(await ask((request) => request.fail())).toBe('failure')
    expect(await ask(() => client.seconds(9.9))).toBe('nothing')
    expect(await ask(() => client.seconds(10.1))).toBe('failure')
  })
})

describe('operator', () => {
  it("takes over the operator's answer to a login", () => {
    const answer = { time: 77, sign: 'ab', un: 'op_mu_bai', aid: 5, im: '1', md: '2', ostr: 'x-aid', token: 't' }
    info.parseLoginData({ ...answer, ...listOf({ 1: { 1: 4, 2: 1 } }) })
    expect(info).toMatchObject({
      time: 77,
      sign: 'ab',
      account: 'op_mu_bai',
      agentId: 5,
      isImei: 1,
      orderMode: 2,
      orderTemplate: 'x-aid',
      accessToken: 't',
      accountLoggedIn: true,
      selectedServer: { id: 2 },
    })
    expect([info.isServerListLoaded(), changes, gameData.gameConfig.agentId]).toEqual([false, 1, 5])
    info.resetData()
    expect([info.account, info.areaList, info.accountLoggedIn]).toEqual(['', [], false])
  })

  it.each([
    ['op_mu_bai', 'mu_bai'],
    ['mubai', ''],
    ['', ''],
  ])('shortens the account %j to %j', (account, short) => {
    info.account = account
    expect(info.getShortAccount()).toBe(short)
  })

  it('reports the server that the player entered', () => {
    info.parseServerList(listOf({ 3: { 8: 1 } }), true)
    info.setSelectedServer(info.getInfo(3, 8))
    info.account = 'a&b=c'
    info.reportLastServer()
    expect(client.platform.requests.at(-1)?.url).toBe(
      'https://op.example/game/api/last_login_server.php?user_name=a%26b%3Dc&server_id=8&area_id=3',
    )
  })
})

test.each([
  ['game_id=5&flag&x==1', { game_id: '5', flag: undefined, x: '=1' }],
  ['name=%E6%85%95%u767D%21&text=a%26b%0A%09', { name: '慕白!', text: 'a&b\\n\\t' }],
  ['', {}],
])("parses the shell's text %s", (text, expected) => {
  info.setChanelInfo(text)
  expect(Object.fromEntries(info.chanelInfo)).toEqual(expected)
})
