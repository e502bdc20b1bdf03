import { beforeEach, expect, test, vi } from 'vitest'
import type { AppContext } from '../../app/AppContext'
import type { GameData } from '../../app/GameData'
import { SelfPlayerInfo } from '../../data/player/SelfPlayerInfo'
import type { PayTemplateInfo } from '../../data/tables/PayTemplateInfo'
import { EVENTTYPE } from '../../data/types/EventType'
import { createHeadlessPlatform, type HeadlessPlatform } from '../../platform/headless/createHeadlessPlatform'
import { type GameSettings, makeGameConfig } from '../../platform/host/GameConfig'
import { setPlatform } from '../../platform/Platform'
import { PageResult } from '../../platform/Shell'
import { gameData, setApp, setGameData } from '../app'
import { EventDispatcher } from '../EventDispatcher'
import { md5 } from '../utils/bytes'
import { makeOrderText } from './payment'
import { RestartChecker } from './RestartChecker'
import { SdkBridge } from './SdkBridge'

const NOW = 1_700_000_000_123
const product = { payType: 30, price: 6, unit: '元', count: 60, desc: '60元宝' } as PayTemplateInfo

let platform: HeadlessPlatform
let sdk: SdkBridge
let restartChecker: RestartChecker
let calls: string[]

function start(settings: GameSettings, isConnected = true) {
  platform = createHeadlessPlatform()
  setPlatform(platform)
  calls = []
  const selfPlayerInfo = Object.assign(new SelfPlayerInfo(), {
    serverId: 12,
    roleId: 77,
    shortAccount: 'mu$&bai',
    roleName: '慕白',
    level: 45,
  })
  setGameData({
    eventTypes: EVENTTYPE,
    gameConfig: makeGameConfig({ hasOperatorLogin: true, host: 'https://op.example', ...settings }),
    loginInfo: { orderMode: 0, agentId: 5, account: 'op_mu', serverName: '一服' },
    serverTime: { getServerTime: () => NOW + 0.5 },
    selfPlayerInfo,
    templates: { payTemplateList: { getProductId: () => 'gold6' } },
  } as unknown as GameData)
  sdk = new SdkBridge()
  restartChecker = new RestartChecker()
  const eventBus = new EventDispatcher()
  eventBus.addEventListener(EVENTTYPE.login_restart, () => calls.push('login restarts'), {})
  setApp({
    eventBus,
    sdk,
    messageManager: { isConnected, close: () => calls.push('close') },
    resetGameState: () => calls.push('reset'),
    teardown: () => calls.push('teardown'),
  } as unknown as AppContext)
}
beforeEach(() => start({}))

test.each([
  [0, undefined, '1700000000123_5_12_30_mu$&bai'],
  [1, undefined, md5('1700000000123_5_12_30_mu$&bai')],
  [2, 'x-aid-sid-aid', 'x-5-12-aid'],
  [2, '', '1700000000123_5_12_30_mu$&bai'],
])('makes the order text for mode %s with the pattern %s', (orderMode, orderTemplate, expected) => {
  Object.assign(gameData.loginInfo, { orderMode, orderTemplate })
  expect(makeOrderText(product.payType, NOW)).toBe(expected)
})

test('a payment opens the payment page, reports its outcome and informs the statistics', () => {
  platform.shell.payAnswer = [PageResult.cancelled, 'why=none']
  const answered = vi.fn()
  sdk.pay(product, answered)
  expect(answered).toHaveBeenCalledExactlyOnceWith(2, 'why=none')
  expect(platform.shell.payOrders).toMatchObject([
    {
      serverId: 12,
      roleId: 77,
      price: 6,
      count: 60,
      productId: 'gold6',
      payUrl: 'https://op.example/game/api/pay_page.php',
    },
  ])
  const bill = new URL(platform.requests[0]?.url ?? '')
  expect(bill.pathname).toBe('/game/api/o.php')
  expect(Object.fromEntries(bill.searchParams)).toMatchObject({
    s: '12',
    u: 'mu$&bai',
    t: String(NOW),
    m: '6',
    un: 'op_mu',
    tp: '30',
  })
})

test('nothing can be bought without an operator', () => {
  start({ hasOperatorLogin: false })
  sdk.pay(product, () => {})
  expect(platform.shell.payOrders).toEqual([])
  expect(platform.requests).toEqual([])
})

test.each([
  [true, ['reset', 'close']],
  [false, ['login restarts']],
])('logs out with isConnected = %s', (isConnected, expected) => {
  start({}, isConnected)
  sdk.logout()
  expect(calls).toEqual(expected)
})

test.each([
  ['13', 200, 'restart'],
  ['12\n', 200, 'log out'],
  ['<!doctype html>', 200, 'log out'],
  ['13', 404, 'log out'],
  [undefined, 0, 'log out'],
])('a version file with the text %j and status %s makes the client %s', async (text, status, outcome) => {
  start({ resVersion: 12 })
  const checked = restartChecker.startRestartCheck()
  if (text === undefined) platform.requests[0]?.fail()
  else platform.requests[0]?.answer(text, status)
  await checked
  expect(platform.shell.restarts).toBe(outcome === 'restart' ? 1 : 0)
  expect(calls).toEqual(outcome === 'restart' ? ['teardown'] : ['reset', 'close'])
})

test('checks for a newer version only after a long stay in the background', () => {
  restartChecker.start()
  // The page was opened in the background.
  platform.shell.setHidden(false)
  for (const away of [3_600_000, 3_600_001]) {
    platform.shell.setHidden(true)
    platform.clock.advance(away)
    platform.shell.setHidden(false)
    expect(platform.requests.length).toBe(away > 3_600_000 ? 1 : 0)
  }
})
