import { expect, it } from 'vitest'
import { MS } from '../../src/core/utils/times'
import { BAGTYPE } from '../../src/data/bag/BagType'
import { RankType } from '../../src/data/rank/RankType'
import { OfflineReportAnswer, RecoverRequest } from '../../src/net/daily/dailyMessages'
import { RankListAnswer, RankListRequest } from '../../src/net/rank/rankMessages'
import { bagOf } from '../bag/bagOf'
import { TestRealm } from '../testing/TestRealm'

it('shows the offline report on the first map, even if the connection was lost before', async () => {
  const host = await TestRealm.open({ isGrown: true })
  const visitor = await host.enter()
  const role = host.newestRole
  await visitor.arrive()
  const leave = async () => {
    role.player?.close()
    await expect.poll(() => role.player).toBeUndefined()
  }
  await leave()
  host.pass(MS.hour)
  await host.enterAgain(role)
  await leave()
  const back = await host.enterAgain(role)
  await back.arrive()
  const { reduceTime, exp } = await back.next(OfflineReportAnswer)
  back.send(RankListRequest, { type: RankType.tuoji, page: 1, count: 1 })
  const { rows } = await back.next(RankListAnswer)
  // The ranking shows the experience per minute.
  expect([reduceTime, exp]).toEqual([60, 60 * (rows[0]?.valueInt ?? 0)])
})

it('a role that is offline for hours finds equipment and is killed once', async () => {
  const host = await TestRealm.open({ random: () => 0.1 })
  const visitor = await host.enter()
  await visitor.arrive()
  const role = host.newestRole
  role.level = 150
  const held = bagOf(role).in(BAGTYPE.main).length
  visitor.close()
  await expect.poll(() => role.player).toBeUndefined()
  host.pass(4 * MS.hour)
  const again = await host.enterAgain(role)
  await again.arrive()
  const report = await again.next(OfflineReportAnswer)
  const { exp } = role
  expect(report).toMatchObject({ reduceTime: 240, orangeCount: 8, killerName: expect.stringMatching(/./) })
  expect(host.realm.seconds - report.killedTime).toBe(24 * 60)
  // One more item: a word of the first days
  expect(bagOf(role).in(BAGTYPE.main).length - held).toBe(9)

  // The death has cost 24 of 240 minutes. Players can recover nearly all of them, once.
  expect(report.exp).toBe((150_000 * 216) / 60)
  for (const _ of [1, 2]) again.send(RecoverRequest, { purchases: [{ id: 12, count: 1, moneyType: 2 }] })
  await again.settled()
  expect(role.exp - exp).toBe(((150_000 * 24) / 60) * 0.9)
})
