import { beforeEach, expect, it } from 'vitest'
import { MS } from '../../src/core/utils/times'
import { COMMONSTATICTYPE } from '../../src/data/types/CommonStaticType'
import {
  ActivityAwardRequest,
  RaceRankingAnswer,
  RaceRankingRequest,
  RaceStandingAnswer,
} from '../../src/net/activity/activityMessages'
import type { Role } from '../Role'
import { TestRealm } from '../testing/TestRealm'
import type { Visitor } from '../testing/Visitor'
import { openedOf } from '../upgrade/feeding'
import { partnerOf } from '../upgrade/partner'

/** The rewards of the partner race, from the best one down. */
const FOR_PARTNERS = [120, 121, 122, 123]
const LEVELS = { type: 11, leader: 100, second: 101, everybody: 103 }

let host: TestRealm
beforeEach(async () => {
  host = await TestRealm.open()
})

async function arrive(name: string, level: number) {
  const visitor = await host.enter(name, name)
  const role = host.newestRole
  role.level = level
  return { visitor, role }
}
async function claim(visitor: Visitor, { money }: Role, ...ids: number[]) {
  const before = money.bindYb
  for (const id of ids) visitor.send(ActivityAwardRequest, { id })
  await visitor.settled()
  return money.bindYb - before
}

it('the leader at the end of a race wins it once, whatever others reach later', async () => {
  const all = [LEVELS.leader, LEVELS.second, LEVELS.everybody]
  const first = await arrive('慕白', 200)
  const second = await arrive('林小雨', 199)
  expect(await claim(first.visitor, first.role, ...all)).toBe(0)
  first.visitor.close()
  host.pass(2 * MS.day)
  const late = await arrive('顾长风', 250)
  second.role.level = 300
  expect(await claim(late.visitor, late.role, ...all)).toBe(0)
  expect(await claim(second.visitor, second.role, ...all, ...all)).toBe(380)
  const back = await host.enterAgain(first.role)
  expect((await back.next(RaceStandingAnswer)).standings).toMatchObject([{ type: LEVELS.type, rank: 1, value: 200 }])
  expect(await claim(back, first.role, ...all, ...all)).toBe(500)
  back.send(RaceRankingRequest, { type: LEVELS.type })
  const { standings } = await back.next(RaceRankingAnswer)
  expect(standings.slice(0, 2)).toEqual([
    { name: '慕白', rank: 1, value: 200 },
    { name: '林小雨', rank: 2, value: 199 },
  ])
})

it('among equal players, the first to get there leads', async () => {
  const slow = await arrive('慕白', 399)
  const quick = await arrive('林小雨', 400)
  host.pass(MS.minute)
  slow.role.level = quick.role.level
  host.pass(MS.minute)
  slow.visitor.send(RaceRankingRequest, { type: LEVELS.type })
  const { standings } = await slow.visitor.next(RaceRankingAnswer)
  expect(standings.slice(0, 2).map(({ name }) => name)).toEqual(['林小雨', '慕白'])
})

it('no player gets less than those who are ranked lower', async () => {
  const runners: Awaited<ReturnType<typeof arrive>>[] = []
  // All of them miss the value for the best reward.
  for (const level of [49, 48, 47, 46]) {
    const runner = await arrive(`云中${'甲乙丙丁'[runners.length]}`, 100)
    openedOf(runner.role).add(COMMONSTATICTYPE.style_Partner)
    partnerOf(runner.role).level = level
    runners.push(runner)
  }
  host.pass(5 * MS.day)
  const gains: number[] = []
  for (const { visitor, role } of runners) gains.push(await claim(visitor, role, ...FOR_PARTNERS))
  expect(gains).toEqual([260, 260, 260, 260])
})
