import { expect, it } from 'vitest'
import { MONEYTYPE } from '../src/data/types/MoneyType'
import { MoneyAnswer } from '../src/net/player/playerMessages'
import { boxOf } from './mail/sendMail'
import type { Player } from './Player'
import { earn, pay } from './purse'
import { TestRealm } from './testing/TestRealm'

it('a purse pays only what it holds, and money that does not fit is mailed', async () => {
  const host = await TestRealm.open()
  const visitor = await host.enter()
  const role = host.newestRole
  const { player } = role as { player: Player }
  role.money.yb = 2 ** 31 - 11
  for (let i = 0; i < 2; i++) earn(player, MONEYTYPE.yb, 60)
  expect((await visitor.next(MoneyAnswer)).yb).toBe(2 ** 31 - 1)
  expect([...boxOf(role).values()].map(({ ingots }) => ingots).filter(Boolean)).toEqual([110])
  expect([2 ** 31, -1, Number.NaN].map((price) => pay(player, MONEYTYPE.yb, price))).toEqual([false, false, false])
  // Bound ingots pay first if they cover the whole price.
  role.money.bindYb = 5
  for (const price of [5, 1]) pay(player, MONEYTYPE.bybFirst, price)
  expect([role.money.bindYb, role.money.yb]).toEqual([0, 2 ** 31 - 2])
})
