import { expect, it, vi } from 'vitest'
import { MS } from '../../src/core/utils/times'
import { OfflineReportAnswer } from '../../src/net/daily/dailyMessages'
import { TestRealm } from '../testing/TestRealm'

it('who was away reads on the first map what it has brought, also when the connection broke before it', async () => {
  const host = await TestRealm.open({ isGrown: true })
  const visitor = await host.enter()
  const role = host.newestRole
  await visitor.arrive()
  const leave = async () => {
    role.player?.close()
    await vi.waitUntil(() => !role.player)
  }
  await leave()
  host.pass(MS.hour)
  await host.enterAgain(role)
  await leave()
  const back = await host.enterAgain(role)
  await back.arrive()
  const { reduceTime, exp } = await back.next(OfflineReportAnswer)
  expect([reduceTime, exp > 0]).toEqual([60, true])
})
