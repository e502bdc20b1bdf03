import { expect, it } from 'vitest'
import { LuckyDrawRequest, LuckyDrawResultAnswer } from '../../src/net/player/playerMessages'
import { bagOf } from '../bag/bagOf'
import { TestRealm } from '../testing/TestRealm'

it('who leaves while the wheel turns finds the prize on the return', async () => {
  const host = await TestRealm.open()
  const visitor = await host.enter()
  const role = host.newestRole
  visitor.send(LuckyDrawRequest, { operation: 1, value: 1 })
  await visitor.next(LuckyDrawResultAnswer)
  const belongings = () => structuredClone([role.money, [...bagOf(role).items.values()]])
  const before = belongings()
  await host.enterAgain(role)
  expect(belongings()).not.toEqual(before)
  host.close()
})
