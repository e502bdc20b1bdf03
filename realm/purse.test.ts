import { expect, it } from 'vitest'
import { MONEYTYPE } from '../src/data/types/MoneyType'
import { MoneyAnswer } from '../src/net/player/playerMessages'
import type { Player } from './Player'
import { earn, pay } from './purse'
import { TestRealm } from './testing/TestRealm'

it('a purse pays what it holds, and a full one is no debt', async () => {
  const host = await TestRealm.open()
  const visitor = await host.enter()
  const { player } = host.newestRole as { player: Player }
  earn(player, MONEYTYPE.yb, 2 ** 31)
  expect((await visitor.next(MoneyAnswer)).yb).toBe(2 ** 31 - 1)
  expect([2 ** 31, -1, Number.NaN].map((price) => pay(player, MONEYTYPE.yb, price))).toEqual([false, false, false])
  host.close()
})
