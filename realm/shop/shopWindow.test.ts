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
const offersOf = (shopType: number) => gameData.templates.shopTemplateList.getItemsByType(shopType)
const purse = () => {
  const { yb, bindYb, xyValue } = gameData.selfPlayerInfo.moneyInfo
  return [yb, bindYb, xyValue].map(Number)
}

it('each shop takes its own currency, once for each purchase', async () => {
  for (const [tab, shopType, name, currency] of [
    [shopTab2, 2, '千里传音', 0],
    [shopTab3, 3, '洗炼石', 1],
    [shopTab4, 4, '小飞鞋', 1],
    [shopTab5, 5, '洗炼石', 2],
  ] as const) {
    const price = player.act(() => offersOf(shopType).find(({ goodsTemplate }) => goodsTemplate?.name === name)?.price)
    const before = player.act(purse)
    open(tab)
    choose(name)
    player.tapFast('购 买')
    await player.answered()
    const paid = player.act(purse).map((balance, i) => (before[i] ?? 0) - balance)
    expect([name, ...paid]).toEqual([name, ...[0, 0, 0].with(currency, price ?? 0)])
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

it('the hunting shop pays out money as money, not as an item, even if the bag is full', async () => {
  const { dropBagTemplateList, itemTemplateList } = host.realm.templates
  const goodsOf = (templateId: number) => dropBagTemplateList.getLst(templateId)?.[0]
  const isCopper = (templateId = 0) => itemTemplateList.records.get(templateId)?.name === '铜币'
  const copper = player.act(() => offersOf(6).find(({ templateId }) => isCopper(goodsOf(templateId)?.templateId)))
  const { id = 0, templateId = 0, price = 0 } = copper ?? {}
  host.newestRole.warehouseCapacity = 0
  const balance = () => gameData.selfPlayerInfo.moneyInfo.getMoney(MONEYTYPE.tongBi)
  const before = player.act(balance)
  player.act(() => app.selfDataMessageSender.sendGetQmxbAward(1, 50))
  await player.until(() => gameData.vipInfo.qmxbScore > 0)
  const score = player.act(() => gameData.vipInfo.qmxbScore)
  player.act(() => app.statMessageSender.sendShopBuy(id, 2))
  await player.until(() => gameData.vipInfo.qmxbScore === score - 2 * price)
  await player.answered()
  expect(player.act(balance) - before).toBe(2 * (goodsOf(templateId)?.count ?? 0))
})
