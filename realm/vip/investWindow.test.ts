import { beforeEach, expect, it } from 'vitest'
import { app, gameData } from '../../src/core/app'
import { MS, SECONDS } from '../../src/core/utils/times'
import { MODULETYPE } from '../../src/data/types/ModuleType'
import { MONEYTYPE } from '../../src/data/types/MoneyType'
import { PANELTABTYPE } from '../../src/data/types/PanelTabType'
import { POPUPTYPE } from '../../src/data/types/PopUpType'
import { NxLabel } from '../../src/ui/display/NxLabel'
import { countRecharge } from '../activity/recharges'
import { secondsOfDay } from '../daily/days'
import { gainExp } from '../player/experience'
import { earn } from '../purse'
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

const count = (text: string) => player.act((client) => client.texts.filter((shown) => shown === text).length)
/** Taps the first button that claims a reward. */
const claim = () =>
  player.act((client) => {
    const caption = client.nodes.find((node) => node instanceof NxLabel && node.getString() === '领 取')
    if (caption) client.tap(caption)
  })
async function open(tab: number) {
  player.open(MODULETYPE.vip, tab)
  await player.answered()
}
async function recharge(ingots: number) {
  if (!role.player) return
  countRecharge(role.player, ingots)
  earn(role.player, MONEYTYPE.yb, ingots)
  await player.answered()
}
async function hold(ingots: number) {
  role.money.bindYb = 0
  holdIngots(role, ingots)
  await player.answered()
}

it('a recharge unlocks rewards in the first week, each of which is paid once', async () => {
  await recharge(60)
  await open(PANELTABTYPE.openLeiChong)
  player.tick(60)
  expect([player.sees('60/60', '60/300'), count('领 取')]).toEqual([['60/60', '60/300'], 1])
  await recharge(240)
  expect([player.sees('300/60', '300/300'), count('领 取')]).toEqual([['300/60', '300/300'], 2])

  role.money.bindYb = 0
  claim()
  claim()
  await player.answered()
  expect([role.money.bindYb, count('领 取')]).toEqual([30, 1])
  claim()
  await player.answered()
  expect([role.money.bindYb, count('领 取')]).toEqual([180, 0])
  player.tapText('充 值')
  expect(player.sees('6元')).toEqual(['6元'])
})

it('the page closes at the midnight that ends the first week of a role', async () => {
  player.act(() => {
    gameData.selfPlayerInfo.createTime -= 6 * MS.day
  })
  await open(PANELTABTYPE.openLeiChong)
  expect(player.sees('新服累充', '月卡投资')).toHaveLength(2)
  await player.skip(SECONDS.day - secondsOfDay(host.realm))
  expect(player.sees('新服累充', '月卡投资')).toEqual([])
  await open(PANELTABTYPE.openLeiChong)
  expect(player.sees('新服累充', '月卡投资')).toEqual([])
})

it('a plan is charged once, raised for the difference, and its rewards are claimed one by one', async () => {
  await hold(1999)
  await open(PANELTABTYPE.openYBInvest)
  expect([player.textOf('Label_invested'), player.textOf('Label_toInvest')]).toEqual([
    '您当前尚未投资任何档次',
    '投资当前档次需2000元宝',
  ])
  claim()
  // Opens and closes the list of plans
  player.tapNamed('Button_more', 'Button_more')
  player.tapNamed('Button_3')
  expect(player.sees('花费2000元宝进行投资？')).toHaveLength(1)
  expect(player.textsAfter(() => player.tapText('确 认'), '元宝不足', '6元')).toHaveLength(2)

  await open(PANELTABTYPE.openYBInvest)
  player.tapNamed('Button_more')
  player.tapText('500')
  player.tapNamed('Button_3')
  player.tapText('确 认')
  await player.answered()
  expect([role.money.yb, role.money.bindYb, player.textOf('Label_invested')]).toEqual([1499, 0, '已投资当前档次'])
  expect(player.textsAfter(() => player.tapNamed('Button_3'), '已投资')).toHaveLength(1)

  claim()
  claim()
  await player.answered()
  const first = role.money.bindYb
  expect(first).toBeGreaterThan(0)
  player.tapNamed('Button_more')
  player.tapText('1000')
  expect([player.textOf('Label_invested'), player.textOf('Label_toInvest')]).toEqual([
    '您当前已投资500档次',
    '投资当前档次需500元宝',
  ])
  expect(player.sees('150', '300')).toEqual(['150', '300'])
  claim()
  player.tapNamed('Button_3')
  player.tapText('取 消')
  await player.answered()
  expect([role.money.yb, role.money.bindYb]).toEqual([1499, first])
  player.tapNamed('Button_3')
  player.tapText('确 认')
  await player.answered()
  expect([role.money.yb, player.textOf('Label_invested')]).toEqual([999, '已投资当前档次'])
  // The reward that was already claimed is doubled as well.
  expect(role.money.bindYb).toBe(2 * first)
})

it('a month card pays one reward a day', async () => {
  await hold(299)
  await open(PANELTABTYPE.openMonthInvest)
  player.tapNamed('Button_3')
  expect(player.textsAfter(() => player.tapText('确 认'), '元宝不足')).toHaveLength(1)
  await hold(1000)
  await open(PANELTABTYPE.openMonthInvest)
  player.tapNamed('Button_3')
  player.tapText('确 认')
  await player.answered()
  expect([role.money.yb, count('领 取')]).toEqual([700, 1])
  expect(player.textsAfter(() => player.tapNamed('Button_3'), '已投资')).toHaveLength(1)
  claim()
  await player.answered()
  expect([role.money.bindYb, count('领 取')]).toEqual([30, 0])
  host.pass(MS.day)
  await player.answered()
  expect(count('领 取')).toBe(1)
  // Somebody may have sent an invitation meanwhile.
  player.act(() => app.layerManager.closeAllPanels())
  await open(PANELTABTYPE.openMonthInvest)
  claim()
  await player.answered()
  expect([role.money.yb, role.money.bindYb, count('领 取')]).toEqual([700, 60, 0])
})

it('a new level shows a red dot for the next reward of the plan', async () => {
  const dots = () => player.act(() => app.mainPopTester?.getPopCount([POPUPTYPE.PAY_YUANBAOINVEST]))
  const plan = () => gameData.openActivityInfo.openYBInvestInfo
  await hold(500)
  role.level = 40
  player.act(() => plan().invest(500))
  player.act(() => plan().getAward(1))
  await player.answered()
  expect(dots()).toBe(0)
  if (role.player) gainExp(role.player, 1)
  await player.answered()
  expect(dots()).toBe(1)
})
