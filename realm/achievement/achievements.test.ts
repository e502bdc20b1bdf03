import { expect, it } from 'vitest'
import { MS } from '../../src/core/utils/times'
import { Counter } from '../../src/data/achievement/Counter'
import { AchievementAwardRequest, AchievementsAnswer } from '../../src/net/achievement/achievementMessages'
import { JysgAnswer, JysgRequest } from '../../src/net/juexue/juexueMessages'
import { bossLogOf } from '../boss/kills'
import { contribute } from '../club/Club'
import { TestRealm } from '../testing/TestRealm'
import { conditionCounts } from './conditions'

/** Killed bosses and the steps before a skill are looked up, not counted. */
const UNCOUNTED: number[] = [Counter.questStage, Counter.certainBosses]

it('achievements can be claimed once', async () => {
  const host = await TestRealm.open()
  const visitor = await host.enter()
  const role = host.newestRole
  expect((await visitor.next(AchievementsAnswer)).claimableIds).toEqual([])
  await visitor.arrive()
  role.level = 30
  host.pass(3000)
  const { claimableIds, points } = await visitor.next(AchievementsAnswer)
  const [id = 0] = claimableIds
  for (const _ of [1, 2]) visitor.send(AchievementAwardRequest, { id })
  expect(await visitor.next(AchievementsAnswer)).toEqual({
    points,
    claimedIds: [id],
    claimableIds: claimableIds.slice(1),
  })
})

it('counts everything that achievements require', async () => {
  const host = await TestRealm.open()
  await host.enter()
  const counted = conditionCounts(host.newestRole)
  const achievements = [...host.realm.templates.achieveTemplateList.byId.values()]
  const asked = new Set(achievements.map(({ condition: [[kind = 0] = []] }) => kind))
  expect([...asked].filter((kind) => !counted.has(kind))).toEqual(UNCOUNTED)
})

it('total contribution points continue to grow over the weeks', async () => {
  const host = await TestRealm.open()
  await host.enter()
  for (let weeks = 0; weeks < 2; weeks++) {
    contribute(host.newestRole, 60)
    contribute(host.newestRole, -10)
    host.pass(7 * MS.day)
  }
  expect(conditionCounts(host.newestRole).get(Counter.contribution)).toBe(120)
})

it('sends the stage of the skill quest and the killed bosses after the login', async () => {
  const host = await TestRealm.open()
  const visitor = await host.enter()
  expect(await visitor.next(JysgAnswer)).toMatchObject({ stage: 2, killedBossIds: [] })
  bossLogOf(host.newestRole).killed.push(7, 7)
  host.pass(3000)
  visitor.send(JysgRequest, {})
  expect((await visitor.next(JysgAnswer)).killedBossIds).toEqual([7])
})
