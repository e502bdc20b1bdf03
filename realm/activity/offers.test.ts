import { beforeEach, expect, it } from 'vitest'
import type { PopupKey } from '../../src/app/popups'
import { app, gameData } from '../../src/core/app'
import { MS, SECONDS } from '../../src/core/utils/times'
import { NxImageButton } from '../../src/ui/display/NxImageButton'
import { bagOf } from '../bag/bagOf'
import type { Role } from '../Role'
import { holdIngots } from '../testing/gifts'
import { TestRealm } from '../testing/TestRealm'
import { WholeClient } from '../testing/WholeClient'

let host: TestRealm
let player: WholeClient
let role: Role
beforeEach(async () => {
  host = await TestRealm.open({ isGrown: true })
  player = await WholeClient.inGame(host)
  role = host.newestRole
})

const isOpen = (key: PopupKey) => player.act(() => app.panelManager.getPanelByType(key) !== undefined)
const captionOf = (name: string) =>
  player.act((client) => {
    const button = client.named(name)
    return button instanceof NxImageButton && button.getCaption()
  })

/** Panels that open in between: achievements, and invitations from neighbours. */
const interruptions = ['ChengJiuSuccessPanel', 'War2v2AgreePanel', 'War2v2InvitePanel'] as const
async function answered() {
  await player.answered()
  player.act((client) => {
    for (const key of interruptions) {
      for (; app.panelManager.getPanelByType(key); client.tick()) app.panelManager.hidePanel(key)
    }
  })
}
async function open(key: PopupKey) {
  player.act((client) => {
    app.panelManager.showPanel(key)
    client.tick(5)
  })
  await answered()
}
async function hold(ingots: number) {
  holdIngots(role, ingots)
  await answered()
}
const confirm = () => player.tapText('确 认')

/** Moves client and server forward. */
async function pass(seconds: number) {
  for (let passed = 0; passed < seconds; passed++) {
    host.pass(1000)
    player.tick(60)
    await player.settled()
  }
  await answered()
}

it('a player who stays online gets each reward once, even after several taps', async () => {
  await open('OnlineAwardPanel')
  expect(captionOf('getBtn')).toMatch(/^00:0[01]:\d\d$/)
  await pass(61)
  expect(captionOf('getBtn')).toBe('领 取')
  const { flyShose } = host.realm.templates.itemTemplateList
  const before = bagOf(role).count(flyShose)
  player.tapNamed('getBtn', 'getBtn')
  await answered()
  expect([bagOf(role).count(flyShose) - before, captionOf('getBtn')]).toEqual([5, expect.stringMatching(/^00:0[45]:/)])
})

it('a draw is charged once, and its prize arrives when the ring stops', async () => {
  await open('XydbPanel')
  await hold(29)
  player.tapNamed('btn1')
  expect(player.textsAfter(confirm, '元宝不足')).toHaveLength(1)
  await hold(330)
  const isAsked = () => player.sees('是否花费30钻石抽奖？').length > 0
  player.tapNamed('btn1')
  confirm()
  player.tapNamed('btn1')
  await answered()
  expect([role.money.yb, isAsked()]).toEqual([300, false])
  await pass(6)
  player.tapNamed('btn2')
  confirm()
  await pass(6)
  expect([role.money.yb, player.textOf('timesnumlabel'), player.textOf('numlabel')]).toEqual([30, '11', '11/100'])
  const boxes = () => player.act(() => [...gameData.vipInfo.claimedBoxIds])
  expect(boxes()).toEqual([])
  player.tapText('10次')
  await answered()
  expect(boxes()).toEqual([10])
  player.tapNamed('btn1')
  expect(isAsked()).toBe(true)
})

it('an investment is charged once and paid back day by day', async () => {
  await hold(299)
  await open('SevenInvestMentPanel')
  expect(player.textsAfter(() => player.tapNamed('touZiLabel'), '元宝不足')).toHaveLength(1)
  expect(player.textsAfter(() => player.tapNamed('btn1'), '您还未投资')).toHaveLength(1)
  await hold(700)
  player.tapNamed('touZiLabel')
  confirm()
  player.tapNamed('touZiLabel')
  await answered()
  expect(role.money.yb).toBe(400)

  const { bindYb } = role.money
  player.tapNamed('btn1', 'btn1')
  await answered()
  expect(role.money.bindYb - bindYb).toBe(100)
  expect(player.textsAfter(() => player.tapNamed('btn2'), '您的贵族等级不足')).toHaveLength(1)
  player.tapNamed('dayBtn2')
  expect(player.textsAfter(() => player.tapNamed('btn1'), '未到达可领取的天数')).toHaveLength(1)

  host.pass(MS.day)
  await answered()
  player.tapNamed('btn1')
  await answered()
  expect(role.money.bindYb - bindYb).toBe(300)
})

it('the hundredfold return is sold once, only in the first week', async () => {
  await hold(99)
  await open('HundredTimesReturnPanel')
  expect(player.textsAfter(() => player.tapNamed('getBtn'), '元宝不足')).toHaveLength(1)
  await hold(250)
  player.tapNamed('getBtn')
  confirm()
  await answered()
  expect([role.money.yb, isOpen('HundredTimesReturnPanel')]).toEqual([150, false])
  await open('HundredTimesReturnPanel')
  expect(captionOf('getBtn')).toBe('已领取')
  player.tapNamed('closeBtn')

  player.act(() => gameData.serverTime.setServerTime(gameData.serverOpenTime + 7 * SECONDS.day + 1))
  await open('HundredTimesReturnPanel')
  expect(isOpen('HundredTimesReturnPanel')).toBe(false)
})

it('each look of the month is sold once', async () => {
  // From the third day on, other looks are offered as well.
  player.act(() => gameData.serverTime.setServerTime(gameData.serverOpenTime + 2 * SECONDS.day + 1))
  await hold(67)
  await open('XuanZhuangShopPanel')
  expect(player.textsAfter(() => player.tapNamed('buyBtn'), '元宝不足')).toHaveLength(1)
  await hold(200)
  const offers = () => player.act((client) => client.nodes.filter(({ name }) => name === 'buyBtn').length)
  expect(offers()).toBe(3)
  player.tapNamed('buyBtn')
  confirm()
  await answered()
  expect([role.money.yb, offers()]).toEqual([132, 2])
})
