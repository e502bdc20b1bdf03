import { expect, it } from 'vitest'
import { MS, SECONDS } from '../../src/core/utils/times'
import { ItemTemplateInfo } from '../../src/data/tables/ItemTemplateInfo'
import { TemplateRegistry } from '../../src/data/tables/TemplateRegistry'
import { fillList, row } from '../../src/data/tables/templateFile'
import { BagItemsAnswer } from '../../src/net/bag/bagMessages'
import { TimedRewardAnswer, TimedRewardRequest } from '../../src/net/counters/statMessages'
import { TestRealm } from '../testing/TestRealm'

it('rewards players for staying in the game', async () => {
  const templates = new TemplateRegistry()
  const { itemTemplateList } = templates
  const shoes = { templateId: itemTemplateList.flyShose, category: 1400, maxCount: 99 }
  fillList(itemTemplateList, [row(ItemTemplateInfo, shoes)])
  const host = await TestRealm.open({ templates })
  const visitor = await host.enter()
  await visitor.next(BagItemsAnswer)
  const { time } = await visitor.next(TimedRewardAnswer)
  visitor.send(TimedRewardRequest, {})
  host.pass(MS.minute)
  visitor.send(TimedRewardRequest, {})
  await visitor.next(BagItemsAnswer)
  const next = (await visitor.next(TimedRewardAnswer)).time
  expect(next).toBeGreaterThan(time)
  // Time offline does not count.
  let current = visitor
  for (const _ of [1, 2]) {
    host.pass(MS.minute)
    current.close()
    await expect.poll(() => host.newestRole.player).toBeUndefined()
    host.pass(MS.hour)
    current = await host.enterAgain(host.newestRole)
  }
  expect((await current.next(TimedRewardAnswer)).time).toBe(next + 2 * SECONDS.hour)
})
