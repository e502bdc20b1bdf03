import { expect, it } from 'vitest'
import { LuckyDrawInfoAnswer, LuckyDrawRequest, LuckyDrawResultAnswer } from '../../src/net/player/playerMessages'
import { bagOf } from '../bag/bagOf'
import { TestRealm } from '../testing/TestRealm'

it.each([
  { end: 'leaves', next: 'return' },
  { end: 'closes the window', next: 'next visit' },
])('a player who $end while the wheel turns gets the prize on the $next', async ({ end }) => {
  const host = await TestRealm.open()
  const visitor = await host.enter()
  const role = host.newestRole
  visitor.send(LuckyDrawRequest, { operation: 1, value: 1 })
  await visitor.next(LuckyDrawResultAnswer)
  const belongings = () => structuredClone([role.money, [...bagOf(role).items.values()]])
  const before = belongings()
  const free = () => [...bagOf(role).items.values()].filter(({ isBound }) => !isBound).map(({ count }) => count)
  const freeBefore = free()
  if (end === 'leaves') await host.enterAgain(role)
  else {
    visitor.send(LuckyDrawRequest, { operation: 0, value: 0 })
    await visitor.next(LuckyDrawInfoAnswer)
    await visitor.next(LuckyDrawInfoAnswer)
  }
  expect(belongings()).not.toEqual(before)
  // The prizes are bound, so they cannot be sold for more than the draw has cost.
  expect(free()).toEqual(freeBefore)
})
