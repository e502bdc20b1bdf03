import { beforeEach, expect, it } from 'vitest'
import { app, gameData } from '../../src/core/app'
import { MS, SECONDS } from '../../src/core/utils/times'
import { MODULETYPE } from '../../src/data/types/ModuleType'
import { MONEYTYPE } from '../../src/data/types/MoneyType'
import { PANELTABTYPE } from '../../src/data/types/PanelTabType'
import { secondsOfDay, weekDayOf } from '../daily/days'
import { TestRealm } from '../testing/TestRealm'
import { WholeClient } from '../testing/WholeClient'

const { shopTab1, shopTab2, shopTab3, shopTab4, shopTab5 } = PANELTABTYPE

let host: TestRealm
let player: WholeClient
beforeEach(async () => {
  host = await TestRealm.open({ isGrown: true })
  player = await WholeClient.inGame(host)
})

const open = (tab: number) => player.open(MODULETYPE.shop, tab)
const choose = (name: string) => {
  player.tapText(name)
  player.tick(60)
}
const purse = () => {
  const { yb, bindYb, xyValue } = gameData.selfPlayerInfo.moneyInfo
  return [yb, bindYb, xyValue].map(Number)
}

it('each shop takes its own currency, once for each purchase', async () => {
  for (const [tab, name, ...price] of [
    [shopTab2, '千里传音', 10, 0, 0],
    [shopTab3, '洗炼石', 0, 10, 0],
    [shopTab4, '小飞鞋', 0, 5, 0],
    [shopTab5, '洗炼石', 0, 0, 5],
  ] as const) {
    const before = player.act(purse)
    open(tab)
    choose(name)
    player.tapFast('购 买')
    await player.answered()
    const paid = player.act(purse).map((balance, i) => (before[i] ?? 0) - balance)
    expect([name, ...paid]).toEqual([name, ...price])
    player.act(() => app.tipManager.hide())
  }
})

it('limited items are restocked on Monday at five', async () => {
  open(shopTab1)
  choose('破境金丹')
  player.tapText('购 买')
  await player.untilSees('0/1')
  const toMonday = (8 - weekDayOf(host.realm)) * SECONDS.day - secondsOfDay(host.realm)
  host.pass((toMonday + 5 * SECONDS.hour - 1) * MS.second)
  await player.answered()
  expect(player.sees('0/1')).toHaveLength(1)
  host.pass(1000)
  await player.untilSees('1/1')
})

it('the hunting shop pays out money as money, not as an item', async () => {
  const { shopTemplateList } = player.act(() => gameData.templates)
  const copper = shopTemplateList.getItemsByType(6).find(({ price }) => price === 100)
  const balance = () => gameData.selfPlayerInfo.moneyInfo.getMoney(MONEYTYPE.tongBi)
  const before = player.act(balance)
  player.act(() => app.selfDataMessageSender.sendGetQmxbAward(1, 10))
  await player.until(() => gameData.vipInfo.qmxbScore === 100)
  player.act(() => app.statMessageSender.sendShopBuy(copper?.id ?? 0, 1))
  await player.until(() => gameData.vipInfo.qmxbScore === 0)
  await player.answered()
  expect(player.act(balance) - before).toBe(5000)
})
