import { expect, it } from 'vitest'
import { AchievementAwardRequest, AchievementsAnswer } from '../../src/net/achievement/achievementMessages'
import { TestRealm } from '../testing/TestRealm'

it('what a role has achieved can be claimed once', async () => {
  const host = await TestRealm.open()
  const visitor = await host.enter()
  const role = host.newestRole
  expect((await visitor.next(AchievementsAnswer)).claimableIds).toEqual([])
  role.level = 30
  host.pass(3000)
  const { claimableIds } = await visitor.next(AchievementsAnswer)
  const [id = 0] = claimableIds
  for (const _ of [1, 2]) visitor.send(AchievementAwardRequest, { id })
  expect(await visitor.next(AchievementsAnswer)).toEqual({
    points: 10,
    claimedIds: [id],
    claimableIds: claimableIds.slice(1),
  })
  host.close()
})
