import { beforeEach, expect, it } from 'vitest'
import { app, gameData } from '../../src/core/app'
import { MS, SECONDS } from '../../src/core/utils/times'
import { COPYTYPE } from '../../src/data/types/CopyType'
import { MODULETYPE } from '../../src/data/types/ModuleType'
import { MONEYTYPE } from '../../src/data/types/MoneyType'
import { PANELTABTYPE } from '../../src/data/types/PanelTabType'
import { CopyBuyNumPanel } from '../../src/modules/copy/entries/CopyBuyNumPanel'
import { buyVipCard } from '../../src/modules/vip/level/buyVipCard'
import { copyCountOf } from '../copy/counts'
import { pay } from '../purse'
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

const open = () => player.open(MODULETYPE.vip, PANELTABTYPE.vip)
const daysLeft = () => player.act(() => Math.round(gameData.vipInfo.calcVipLeftTime() / SECONDS.day))
/** Returns the price of a card by its name. */
const priceOf = (card: string) =>
  player.act(() => {
    const offers = gameData.templates.shopTemplateList.getItemsByType(2)
    return offers.find(({ goodsTemplate }) => goodsTemplate?.name === card)?.price ?? 0
  })
async function hold(ingots: number) {
  holdIngots(role, ingots)
  await player.answered()
}

it.each([
  { card: '黄金贵宾卡', days: 7, level: 1 },
  { card: '白金贵宾卡', days: 30, level: 2 },
  { card: '至尊贵宾卡', days: 90, level: 4 },
])('several quick taps buy $card once, which gives its VIP level', async ({ card, days, level }) => {
  const price = priceOf(card)
  await hold(price - 1)
  open()
  player.tapText(card)
  expect(player.textsAfter(() => player.tapNamed('openBtn'), '元宝不足')).toHaveLength(1)
  await hold(price)
  player.tapNamed('openBtn', 'openBtn', 'openBtn')
  await player.answered()
  expect([role.money.yb, daysLeft(), player.textOf('vipLevelLabel')]).toEqual([0, days, `${level}`])

  // Renewing adds to the remaining time.
  await hold(2 * price)
  player.tapNamed('renewBtn')
  const buyBtn = `buyBtn${[7, 30, 90].indexOf(days) + 1}`
  player.tapNamed(buyBtn, buyBtn)
  await player.answered()
  expect([role.money.yb, daysLeft()]).toEqual([price, 2 * days])
  player.tapNamed(buyBtn)
  await player.answered()
  expect([role.money.yb, daysLeft()]).toEqual([0, 3 * days])
})

it.each(['btn', 'closeBtn'])('tapping %s starts a trial, which ends when a card is bought', async (button) => {
  open()
  expect(player.sees('开 通')).toEqual(['开 通'])
  player.act(() => app.eventBus.announce(gameData.eventTypes.showVipExperiencePanel))
  player.tapNamed(button)
  await player.answered()
  expect([role.vipLevel, player.textOf('vipLevelLabel')]).toEqual([4, '4'])

  await hold(priceOf('黄金贵宾卡'))
  player.act(() => buyVipCard(gameData.templates.costTemplateList.VipYellowGold))
  await player.answered()
  expect([role.money.yb, daysLeft(), player.textOf('vipLevelLabel')]).toEqual([0, 7, '1'])
})

it('days in the game and spent ingots raise the VIP level', async () => {
  await hold(10_000 + priceOf('黄金贵宾卡'))
  open()
  player.tapText('黄金贵宾卡')
  player.tapNamed('openBtn')
  await player.answered()
  expect([player.textOf('vipLevelLabel'), player.textOf('expLabel')]).toEqual(['1', '5/10'])
  host.pass(MS.day)
  await player.answered()
  expect([player.textOf('vipLevelLabel'), player.textOf('expLabel')]).toEqual(['2', '0/15'])
  if (role.player) pay(role.player, MONEYTYPE.yb, 4000)
  await player.answered()
  expect([player.textOf('vipLevelLabel'), player.textOf('expLabel')]).toEqual(['4', '0/30'])
})

it('a new VIP card updates the open shop and lets the player buy dungeon entries', async () => {
  const { COPY_EXP } = COPYTYPE
  const askForEntry = () => player.act(() => new CopyBuyNumPanel(COPY_EXP).show())
  askForEntry()
  expect(player.sees('每日可购买0次(当前)')).toHaveLength(1)
  player.tapNamed('cancelBtn')
  player.open(MODULETYPE.shop, PANELTABTYPE.shopTab1)
  const offered = () => player.act((client) => client.texts.filter((text) => text === '8/8').length)
  expect(offered()).toBe(0)
  player.act(() => buyVipCard(gameData.templates.costTemplateList.VipZhizun))
  await player.answered()
  expect(offered()).toBeGreaterThan(0)
  askForEntry()
  expect(player.sees('每日可购买0/2次(当前)')).toHaveLength(1)
  player.tapNamed('btnDo')
  await player.answered()
  expect(copyCountOf(role, COPY_EXP).currentVipBuyCount).toBe(1)
})
