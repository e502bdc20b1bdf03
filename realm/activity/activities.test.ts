import { beforeEach, expect, it } from 'vitest'
import { MS, SECONDS } from '../../src/core/utils/times'
import { TIME_ZONE } from '../../src/core/utils/timeZone'
import { CLOSING } from '../../src/data/activity/OpenCloudBuyInfo'
import { TIMINGACTIVITYTPYE } from '../../src/data/types/TimingActivityType'
import {
  ActivityAwardRequest,
  CloudBuyAnswer,
  CloudBuyLogAnswer,
  CloudBuyLogRequest,
  CloudBuyRequest,
  IngotPlanAwardRequest,
  IngotPlanRequest,
  MonthCardAnswer,
  MonthCardAwardRequest,
  MonthCardRequest,
} from '../../src/net/activity/activityMessages'
import {
  HongbaoClaimAnswer,
  HongbaoClaimRequest,
  HongbaoRainAnswer,
  QuizGainsAnswer,
  QuizQuestionAnswer,
  QuizRequest,
} from '../../src/net/activity/sceneActivityMessages'
import { BoardAnswer, BoardResetRequest, BoardThrowRequest } from '../../src/net/welfare/welfareMessages'
import { ActivityIconAnswer } from '../../src/net/world/worldMessages'
import { boxOf } from '../mail/sendMail'
import type { Role } from '../Role'
import { growTo } from '../testing/gifts'
import { TestRealm } from '../testing/TestRealm'
import type { Visitor } from '../testing/Visitor'
import { payParticipant } from './payParticipant'
import { countRecharge } from './recharges'

/** The smallest daily recharge reward for the lowest levels. */
const DAILY_RECHARGE = 65
/** The smallest daily recharge reward for the highest levels. */
const FOR_THE_BEST = 69

let host: TestRealm
let visitor: Visitor
let role: Role
beforeEach(async () => {
  host = await TestRealm.open({ random: () => 0 })
  visitor = await host.enter()
  role = host.newestRole
})

it('a month card pays one reward a day', async () => {
  const card = async () => (await visitor.next(MonthCardAnswer)).cards
  expect(await card()).toEqual([])
  visitor.send(MonthCardRequest, { kind: 1 })
  const [bought] = await card()
  expect(bought).toMatchObject({ day: 1, gotId: 0, firstId: 1 })
  const first = bought?.canId ?? 0
  // Only one of the two can be claimed.
  visitor.send(MonthCardAwardRequest, { id: first })
  visitor.send(MonthCardAwardRequest, { id: first + 1 })
  expect(await card()).toEqual([{ day: 1, gotId: first, firstId: 0, canId: first }])
  expect([role.money.yb, role.money.bindYb]).toEqual([100_000 - 300, 100_000 + 30])
  host.pass(MS.day)
  expect(await card()).toEqual([{ day: 2, gotId: first, firstId: 0, canId: first + 1 }])
})

it.each([
  ['at midnight', 10],
  ['when the computer wakes up on a later day', 2 * SECONDS.day],
])('unclaimed recharge rewards are mailed once %s', async (_, asleep) => {
  const recharge = (ingots: number) => role.player && countRecharge(role.player, ingots)
  const lettersAfterNight = () => {
    host.passTo(SECONDS.day - 5)
    host.pass(asleep * MS.second)
    return [...boxOf(role).values()].filter(({ title }) => title === '每日充值').length
  }
  recharge(300)
  const both = lettersAfterNight()
  recharge(300)
  visitor.send(ActivityAwardRequest, { id: DAILY_RECHARGE })
  await visitor.settled()
  expect([both, lettersAfterNight(), lettersAfterNight()]).toEqual([2, 3, 3])
})

it('rewards of the first days that were never claimed are mailed once, also to players who were away', async () => {
  const [levelRace, total] = ['等级冲榜', '累充60元宝']
  role.level = 300
  if (role.player) countRecharge(role.player, 60)
  visitor.close()
  await expect.poll(() => role.player).toBeUndefined()
  const lettersAfter = async (days: number) => {
    host.pass(days * MS.day)
    visitor = await host.enterAgain(role)
    await visitor.settled()
    return [...boxOf(role).values()].map(({ title }) => title).filter((title) => [levelRace, total].includes(title))
  }
  expect(await lettersAfter(7)).toEqual([total])
  expect(await lettersAfter(1)).toEqual([total, levelRace])
  // Later recharges are not rewarded any more.
  if (role.player) countRecharge(role.player, 300)
  expect(await lettersAfter(9)).toEqual([total, levelRace])
})

it('a participant who returns after midnight can earn the reward again on the new day', async () => {
  const earn = () => payParticipant(role, TIMINGACTIVITYTPYE.QUESTION)
  const { bindYb } = role.money
  visitor.close()
  await expect.poll(() => role.player).toBeUndefined()
  earn()
  earn()
  host.pass(MS.day)
  const back = await host.enterAgain(role)
  await back.arrive()
  expect(role.money.bindYb - bindYb).toBe(20)
  earn()
  expect(role.money.bindYb - bindYb).toBe(40)
})

it('a recharge gives neither rewards for other levels nor holiday gifts', async () => {
  host.pass(Date.UTC(2026, 4, 1, 12 - TIME_ZONE) - host.realm.now())
  const holiday = host.realm.templates.openActivityTemplateList.holidayList.find(
    ({ startTime, endTime }) => startTime <= host.realm.seconds && host.realm.seconds < endTime,
  )
  if (role.player) countRecharge(role.player, 60)
  const claim = async (id = 0) => {
    const { bindYb } = role.money
    visitor.send(ActivityAwardRequest, { id })
    await visitor.settled()
    return role.money.bindYb - bindYb
  }
  expect([holiday?.title, await claim(holiday?.id), await claim(FOR_THE_BEST)]).toEqual(['劳动节', 0, 0])
  expect(await claim(DAILY_RECHARGE)).toBe(60)
})

it('an ingot plan pays back bound ingots with each level', async () => {
  role.level = 25
  visitor.send(IngotPlanRequest, { planLevel: 500 })
  for (const id of [1, 1, 2]) visitor.send(IngotPlanAwardRequest, { id })
  await visitor.settled()
  expect([role.money.yb, role.money.bindYb]).toEqual([100_000 - 500, 100_000 + 150])
})

it('draws a winner when all shares of a prize are sold', async () => {
  host.passTo(1)
  for (const day of [1, 2]) expect(await visitor.next(CloudBuyAnswer)).toMatchObject({ day })
  visitor.send(CloudBuyRequest, { kind: 1 })
  const { totalCanBuyNum, participants, ...draw } = await visitor.next(CloudBuyAnswer)
  expect(draw).toEqual({ day: 2, periods: 1, newBuyTimes: 1 })
  // The neighbours buy the rest. Here the first of them wins.
  const [latest, ...others] = participants
  expect(latest).toBe('云中鹤')
  for (let left = totalCanBuyNum; left > 0; left--) host.pass(5 * MS.minute)
  visitor.send(CloudBuyLogRequest, {})
  expect((await visitor.next(CloudBuyLogAnswer)).awards).toMatchObject([{ name: others.at(-1), day: 2, periods: 1 }])
  visitor.send(CloudBuyRequest, { kind: 0 })
  expect(await visitor.next(CloudBuyAnswer)).toMatchObject({ periods: 2, newBuyTimes: 0 })
})

it('players can buy shares of a prize until the evening', async () => {
  host.passTo(1)
  for (let minute = 2; minute < CLOSING * 60; minute++) for (let i = 0; i < 6; i++) host.pass(10 * MS.second)
  visitor.send(CloudBuyRequest, { kind: 1 })
  expect((await visitor.latest(CloudBuyAnswer)).newBuyTimes).toBe(1)
})

it('draws the winner of an unfinished prize even if the computer sleeps through the evening', async () => {
  host.passTo(1)
  visitor.send(CloudBuyRequest, { kind: 1 })
  await visitor.settled()
  host.pass(MS.day)
  visitor.send(CloudBuyLogRequest, {})
  expect((await visitor.next(CloudBuyLogAnswer)).awards).toMatchObject([{ day: 2, periods: 1 }])
})

it('a player who reaches the level for a running activity is told about it again', async () => {
  const { level = 0, startTime = 0 } =
    host.realm.templates.activityTimeTemplateList.getInfo(TIMINGACTIVITYTPYE.QUESTION) ?? {}
  host.passTo(startTime)
  growTo(host.newestRole, level)
  const isOpening = ({ type, state }: ActivityIconAnswer) => type === TIMINGACTIVITYTPYE.QUESTION && state === 1
  for (let openings = 0; openings < 2; ) if (isOpening(await visitor.next(ActivityIconAnswer))) openings++
})

it.each([
  ['online', false],
  ['offline for a moment', true],
])('the quiz opens on time and rewards a popular answer, even if the player is then %s', async (_, isGone) => {
  const role = host.newestRole
  const start = host.realm.templates.activityTimeTemplateList.getInfo(TIMINGACTIVITYTPYE.QUESTION)?.startTime ?? 0
  host.passTo(start)
  let icon = await visitor.next(ActivityIconAnswer)
  while (icon.type !== TIMINGACTIVITYTPYE.QUESTION) icon = await visitor.next(ActivityIconAnswer)
  expect(icon.state).toBe(1)
  visitor.send(QuizRequest, { value: 0 })
  expect(await visitor.next(QuizQuestionAnswer)).toMatchObject({ num: 0, time: 60 })
  expect((await visitor.next(QuizGainsAnswer)).score).toBe(0)
  host.pass(MS.minute)
  const { num, round, answerNumList } = await visitor.next(QuizQuestionAnswer)
  expect([num, round]).toEqual([1, 1])
  const favourite = answerNumList.toSorted((a, b) => b.count - a.count)[0]
  visitor.send(QuizRequest, { value: favourite?.answerId ?? 0 })
  visitor.send(QuizRequest, { value: 0 })
  await visitor.next(QuizGainsAnswer)
  const { exp } = role
  if (isGone) {
    visitor.close()
    await expect.poll(() => role.player).toBeUndefined()
  }
  host.pass(35_000)
  if (isGone) {
    visitor = await host.enterAgain(role)
    await visitor.arrive()
  }
  expect((await visitor.next(QuizGainsAnswer)).score).toBe(10)
  expect(role.exp).toBeGreaterThan(exp)
})

it('the quiz begins with another question each day', async () => {
  const firstQuestion = async () => {
    host.pass(MS.day)
    host.begin(TIMINGACTIVITYTPYE.QUESTION)
    visitor.send(QuizRequest, { value: 0 })
    await visitor.settled()
    host.pass(MS.minute)
    return (await visitor.latest(QuizQuestionAnswer)).questionId
  }
  expect(await firstQuestion()).not.toBe(await firstQuestion())
})

it("players can walk to the end of the secret realm's board and reset it twice a day", async () => {
  const board = () => visitor.next(BoardAnswer)
  const fresh = { grid: 1, diceNums: 0 }
  expect(await board()).toMatchObject({ ...fresh, restNums: 0 })
  for (const restNums of [1, 2]) {
    let { grid } = fresh
    while (grid < 26) {
      visitor.send(BoardThrowRequest, { type: 0 })
      const next = await board()
      expect(next.grid).toBeGreaterThan(grid)
      grid = next.grid
    }
    visitor.send(BoardResetRequest, {})
    expect(await board()).toMatchObject({ ...fresh, restNums })
  }
})

it('red packets can be taken for twenty seconds', async () => {
  const claim = async () => {
    visitor.send(HongbaoClaimRequest, { kind: 1 })
    return (await visitor.next(HongbaoClaimAnswer)).state
  }
  host.pass(30 * MS.minute)
  expect([await visitor.next(HongbaoRainAnswer), await claim()]).toEqual([{ kind: 1 }, 1])
  host.pass(20 * MS.second)
  expect([await visitor.next(HongbaoRainAnswer), await claim()]).toEqual([{ kind: 0 }, 0])
})
