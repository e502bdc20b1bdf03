import { beforeEach, expect, it } from 'vitest'
import { MS, SECONDS } from '../../src/core/utils/times'
import { BAGTYPE } from '../../src/data/bag/BagType'
import { HUNTTYPE } from '../../src/data/vip/TreasureHuntInfo'
import { HongbaoIssueRequest } from '../../src/net/club/clubGoodsMessages'
import { MarketBuyRequest, MarketMySellsAnswer, MarketSellRequest } from '../../src/net/market/marketMessages'
import {
  EquipmentFindsAnswer,
  EquipmentHuntRequest,
  HuntRecordsAnswer,
  HuntRecordsRequest,
  HuntScoreAnswer,
  PatternFindsAnswer,
  PatternHuntRequest,
} from '../../src/net/vip/huntMessages'
import { VipCardRequest, VipInfoAnswer, VipLevelAnswer, VipTrialRequest } from '../../src/net/vip/vipMessages'
import { bagOf } from '../bag/bagOf'
import { clubsByPower } from '../club/Club'
import { addMember } from '../club/members'
import { givePatterns, patternMoneyOf } from '../forge/patternBag'
import type { Role } from '../Role'
import { TestRealm } from '../testing/TestRealm'
import type { Visitor } from '../testing/Visitor'

const GEM = 250_001

let host: TestRealm
let visitor: Visitor
let role: Role
beforeEach(async () => {
  host = await TestRealm.open()
  visitor = await host.enter()
  role = host.newestRole
  role.level = 150
})

it('the trial ends by itself, and a card starts its own time', async () => {
  expect(await visitor.next(VipInfoAnswer)).toMatchObject({ level: 0, leftTime: 0, trialState: 0 })
  visitor.send(VipTrialRequest, {})
  expect(await visitor.next(VipInfoAnswer)).toMatchObject({ leftTime: 1800, trialState: 1 })
  host.pass(1800_000)
  expect(await visitor.next(VipInfoAnswer)).toMatchObject({ level: 0, trialState: 2 })
  visitor.send(VipTrialRequest, {})
  visitor.send(VipCardRequest, { cardType: 2 })
  // 1 point for 100 ingots and 5 for the day. The card itself gives the second level.
  expect((await visitor.next(VipInfoAnswer)).exp).toBe(6)
  expect(await visitor.next(VipInfoAnswer)).toMatchObject({
    level: 2,
    exp: 10,
    leftTime: 30 * SECONDS.day,
    trialState: 0,
  })
  // The title for the first level, but none for the trial.
  expect([110_021, 110_022].map((title) => bagOf(role).count(title))).toEqual([1, 0])
  const levels = [1, 2, 3, 4, 5].map(() => visitor.next(VipLevelAnswer))
  expect((await Promise.all(levels)).map(({ level }) => level > 0)).toEqual([false, true, false, false, true])
})

it('ingots that go to other players give no VIP points', async () => {
  const other = await host.enter('two', '沈青梧')
  for (const payer of [role, host.newestRole]) payer.level = Math.max(payer.level, 10)
  const { id: itemId } = bagOf(host.newestRole).put(GEM, { bagType: BAGTYPE.main })
  other.send(MarketSellRequest, { itemId, count: 1, bagType: BAGTYPE.main, price: 1000, password: '' })
  const { listings } = await other.next(MarketMySellsAnswer)
  const [club] = clubsByPower(host.realm)
  if (club) addMember(club, role)
  role.vipLevel = 6
  const { yb } = role.money
  await visitor.codes()
  visitor.send(MarketBuyRequest, { id: listings[0]?.id ?? 0, password: '' })
  visitor.send(HongbaoIssueRequest, { id: 0, type: 0, money: 1000, count: 1 })
  await visitor.settled()
  expect([yb - role.money.yb, visitor.count(VipInfoAnswer)]).toEqual([2000, 0])
})

it('the VIP level ends with the last card, and the trial can still be used', async () => {
  const next = () => visitor.next(VipInfoAnswer)
  await next()
  visitor.send(VipCardRequest, { cardType: 1 })
  visitor.send(VipCardRequest, { cardType: 1 })
  while ((await next()).leftTime < 14 * SECONDS.day);
  host.pass(7 * MS.day)
  // The new day sends the remaining time. The end of the first card sends nothing.
  expect(await next()).toMatchObject({ level: 2, leftTime: 7 * SECONDS.day })
  host.pass(7 * MS.day - 1000)
  expect(await next()).toMatchObject({ level: 2, leftTime: 1 })
  host.pass(1000)
  expect(await next()).toMatchObject({ level: 0, leftTime: 0, trialState: 0 })
  visitor.send(VipTrialRequest, {})
  expect(await next()).toMatchObject({ level: 4, trialState: 1 })
})

it('a hunt costs tokens or ingots, fills the bag of finds and is shown to others', async () => {
  const { yb } = role.money
  await visitor.next(HuntScoreAnswer)
  // Rejected below the level at which the window opens.
  role.level = 149
  visitor.send(EquipmentHuntRequest, { kind: 1, count: 50 })
  await visitor.settled()
  role.level = 150
  visitor.send(EquipmentHuntRequest, { kind: 1, count: 10 })
  expect((await visitor.next(EquipmentFindsAnswer)).finds).toHaveLength(10)
  expect((await visitor.next(HuntScoreAnswer)).score).toBe(100)
  expect([bagOf(role).in(BAGTYPE.treasure).length, yb - role.money.yb]).toEqual([10, 10 * 20])
  visitor.send(HuntRecordsRequest, { kind: HUNTTYPE.equipment })
  const { records } = await visitor.next(HuntRecordsAnswer)
  expect(records.filter(({ roleName }) => roleName === '云中鹤')).toHaveLength(10)
  const earlier = records.slice(10).map(({ time }) => time)
  expect(earlier).toEqual([...new Set(earlier)].sort((a, b) => b - a))

  // The first hunt for patterns is free.
  visitor.send(PatternHuntRequest, { count: 1 })
  await visitor.next(PatternFindsAnswer)
  expect(yb - role.money.yb).toBe(200)
  // Its stones count as crystals.
  expect(patternMoneyOf(role).longWenChip).toBe(510)

  visitor.send(EquipmentHuntRequest, { kind: 1, count: 1 })
  expect((await visitor.latest(HuntScoreAnswer)).score).toBe(110)
  // Paid hunts do not delay the next free one.
  const { longWenTime } = patternMoneyOf(role)
  host.pass(MS.minute)
  visitor.send(PatternHuntRequest, { count: 10 })
  await visitor.settled()
  expect([patternMoneyOf(role).longWenChip, patternMoneyOf(role).longWenTime]).toEqual([610, longWenTime])
})

it('a hunt for patterns costs nothing if there is no room for them', async () => {
  const { yb } = role.money
  if (role.player) givePatterns(role.player, 1, 200)
  visitor.send(PatternHuntRequest, { count: 10 })
  visitor.send(HuntRecordsRequest, { kind: HUNTTYPE.patterns })
  await visitor.next(HuntRecordsAnswer)
  expect(role.money.yb).toBe(yb)
})

it('the trial also ends for a player who has reconnected', async () => {
  await visitor.next(VipInfoAnswer)
  visitor.send(VipTrialRequest, {})
  await visitor.next(VipInfoAnswer)
  const again = await host.enterAgain(role)
  expect(await again.next(VipInfoAnswer)).toMatchObject({ leftTime: 1800, trialState: 1 })
  host.pass(1800_000)
  expect(await again.next(VipInfoAnswer)).toMatchObject({ level: 0, trialState: 2 })
})

it('a player who was offline at the end of the trial is told on the first map, and only once', async () => {
  await visitor.next(VipInfoAnswer)
  visitor.send(VipTrialRequest, {})
  await visitor.next(VipInfoAnswer)
  visitor.close()
  await expect.poll(() => role.player).toBeUndefined()
  host.pass(1800_000)
  const again = await host.enterAgain(role)
  expect(await again.next(VipInfoAnswer)).toMatchObject({ level: 0, trialState: 0 })
  await again.arrive()
  expect(await again.next(VipInfoAnswer)).toMatchObject({ level: 0, trialState: 2 })
  const later = await host.enterAgain(role)
  expect(await later.next(VipInfoAnswer)).toMatchObject({ level: 0, trialState: 0 })
})
