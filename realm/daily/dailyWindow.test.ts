import { beforeEach, expect, it } from 'vitest'
import { app, gameData } from '../../src/core/app'
import { MS } from '../../src/core/utils/times'
import { BAGTYPE } from '../../src/data/bag/BagType'
import { DAILYTYPE } from '../../src/data/types/DailyType'
import { MODULETYPE } from '../../src/data/types/ModuleType'
import { MONEYTYPE } from '../../src/data/types/MoneyType'
import { PANELTABTYPE } from '../../src/data/types/PanelTabType'
import { NpcPanel } from '../../src/hud/dialogs/NpcPanel'
import type { ScrollContainer } from '../../src/ui/scroll/ScrollContainer'
import { bagOf } from '../bag/bagOf'
import type { Player } from '../Player'
import type { Role } from '../Role'
import { give, growTo } from '../testing/gifts'
import { TestRealm } from '../testing/TestRealm'
import { WholeClient } from '../testing/WholeClient'
import { countForToday } from './liveness'

const { dailyTab1, dailyTab3 } = PANELTABTYPE
const VIP_CARD = 270_101

let host: TestRealm
let client: WholeClient
let player: Player
beforeEach(async () => {
  host = await TestRealm.open({ isGrown: true, day: 2 })
  client = await WholeClient.inGame(host)
  player = [...host.realm.players][0] as Player
})

it('daily tasks open a box until the next day', async () => {
  countForToday(player, DAILYTYPE.tasks, 10)
  countForToday(player, DAILYTYPE.escort, 2)
  const { dailyActivityInfo } = client.act(() => gameData)
  await client.until(() => dailyActivityInfo.activity === 30)
  client.open(MODULETYPE.daily, dailyTab1)
  client.tapNamed('rewardbg2')
  await client.until(() => dailyActivityInfo.claimedRewards.has(30))
  expect(client.sees('2/3')).toHaveLength(1)

  host.pass(MS.day)
  await client.until(() => dailyActivityInfo.claimedRewards.size === 0)
  await client.until(() => !client.sees('2/3').length)
})

it('a missed activity can be recovered once, at its price', async () => {
  const { moneyInfo } = client.act(() => gameData.selfPlayerInfo)
  client.open(MODULETYPE.daily, dailyTab3)
  const left = () => client.act(() => gameData.dailyActivityInfo.resBackList.map(({ count }) => count))
  const recover = () =>
    client.act((game) => {
      const [first] = game.nodes.filter((node) => node.name === 'btn_go')
      if (first) game.tap(first)
      game.tick()
      game.tapNamed('okBtn')
    })
  const { bindYb: ingots = 0 } = moneyInfo
  const missed = left().filter(Boolean).length
  recover()
  await client.until(() => left().filter(Boolean).length === missed - 1)
  expect(moneyInfo.bindYb).toBe(ingots - 10)
  client.tapText('铜钱找回')
  recover()
  await client.until(() => left().filter(Boolean).length === missed - 2)
  expect(moneyInfo.bindYb).toBe(ingots - 10)
})

/** Returns the experience that the window shows for an offer. */
const worthOf = (id: number, moneyType: number = MONEYTYPE.bindYb) =>
  client.act(() => gameData.dailyActivityInfo.getResCoverInfo(id)?.getItemListByType(moneyType)[0]?.count)

it('an offer pays a share of what the activity brings at the level of the player', async () => {
  const victory = 2000
  expect(worthOf(DAILYTYPE.arena)).toBe(300 * victory * 0.9)
  expect(worthOf(DAILYTYPE.arena, MONEYTYPE.tongBi)).toBe(300 * victory * 0.5)
  growTo(player.role, 301)
  await client.until(() => worthOf(DAILYTYPE.arena) === 301 * victory * 0.9)
  const { exp } = player.role
  client.act(() => app.commonMessageSender.sendResRecover([{ id: DAILYTYPE.arena, count: 2, moneyType: 3 }]))
  await client.settled()
  expect(player.role.exp - exp).toBe(301 * victory)
})

it('a new level on the first day does not scroll the daily tasks back', async () => {
  const host = await TestRealm.open({ isGrown: true })
  const client = await WholeClient.inGame(host)
  const [player] = host.realm.players
  client.open(MODULETYPE.daily, dailyTab1)
  const list = client.act((game) => game.named('itemContainer__1') as ScrollContainer)
  client.act(() => list.jumpToBottomEnd())
  const offset = list.getOffset()
  growTo(player?.role as Role, 301)
  await client.until(() => client.act(() => gameData.selfPlayerInfo.level) === 301)
  await client.settled()
  expect(list.getOffset()).toEqual(offset)
})

it('the VIP level decides how often two of the offers can be taken once more', async () => {
  const extra = () => client.act(() => gameData.dailyActivityInfo.copyExpItemInfo?.count)
  expect(extra()).toBe(0)
  give(player.role, VIP_CARD)
  const [card] = bagOf(player.role)
    .in(BAGTYPE.main)
    .filter(({ templateId }) => templateId === VIP_CARD)
  client.act(() => app.selfDataMessageSender.useItem(card?.id ?? 0, BAGTYPE.main, 1))
  await client.until(() => extra() === 1)
})

it('pays the whole sum in ingots if there are not enough bound ingots', async () => {
  const { money } = player.role
  player.role.vipLevel = 6
  const { yb } = money
  money.bindYb = 17
  // Additional times are not sold for copper.
  client.act(() => app.commonMessageSender.sendResRecover([{ id: 98, count: 2, moneyType: MONEYTYPE.tongBi }]))
  // Two times of a dungeon and two of its additional times, at 5 each
  const purchase = { count: 2, moneyType: MONEYTYPE.bindYb }
  const purchases = [2, 98].map((id) => ({ id, ...purchase }))
  for (let i = 0; i < 2; i++) client.act(() => app.commonMessageSender.sendResRecover(purchases))
  await client.untilSees('找回次数不足')
  expect([money.bindYb, yb - money.yb]).toEqual([17, 20])
})

it('a tap leads to the daily tasks, which then continue by themselves', async () => {
  client.open(MODULETYPE.daily, dailyTab1)
  client.act((game) => {
    const [first] = game.nodes.filter((node) => node.name === 'btn_go')
    if (first) game.tap(first)
  })
  const { dailyTemplateList } = client.act(() => gameData.templates)
  await client.playUntil((game) => {
    const talk = game.nodes.find((node) => node instanceof NpcPanel)
    if (talk) game.tap(talk)
    return dailyTemplateList.getInfo(DAILYTYPE.tasks)?.doneCount === 3
  })
  expect(client.reads('江湖轶事 (4/10)')).toBe(true)
})
