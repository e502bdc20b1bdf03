import { beforeEach, expect, it } from 'vitest'
import { MS } from '../../src/core/utils/times'
import { ComposeAnswer, ComposeRequest } from '../../src/net/bag/bagMessages'
import { ExchangeCountsAnswer } from '../../src/net/welfare/welfareMessages'
import { bagOf } from '../bag/bagOf'
import { TestRealm } from '../testing/TestRealm'
import type { Visitor } from '../testing/Visitor'
import { wordFor, wordsForTime } from './words'

const TWO_WORDS = 765
const ALL_WORDS = 768

let host: TestRealm
let visitor: Visitor
beforeEach(async () => {
  host = await TestRealm.open()
  visitor = await host.enter()
})

it('words of the first days can be exchanged, and the best prize is limited', async () => {
  const bag = bagOf(host.newestRole)
  for (const word of [1, 2, 3, 4]) bag.give(260_000 + word, 99)
  const { counts } = await visitor.next(ExchangeCountsAnswer)
  expect([...counts.keys(), counts.get(TWO_WORDS)]).toEqual([765, 766, 767, 768, -1])
  const exchange = async (recipeId: number) => {
    visitor.send(ComposeRequest, { recipeId, equipIds: [], moreIds: [] })
    await visitor.settled()
  }
  const stock = counts.get(ALL_WORDS) ?? 0
  for (let time = 0; time <= stock; time++) await exchange(ALL_WORDS)
  expect(bag.count(260_001)).toBe(99 - stock)
  for (let time = 0; time <= stock; time++) {
    expect(await visitor.next(ComposeAnswer)).toMatchObject({ recipeId: ALL_WORDS, success: time < stock })
  }
  expect((await visitor.next(ExchangeCountsAnswer)).counts.get(ALL_WORDS)).toBe(stock - 1)

  const found = () => Array.from({ length: 200 }, () => wordFor(host.newestRole)).flat().length
  expect(found()).toBeGreaterThan(0)
  const whileAway = () => wordsForTime(host.newestRole, 60).length
  expect(whileAway()).toBe(3)
  host.pass(8 * MS.day)
  await exchange(TWO_WORDS)
  expect([found(), whileAway(), bag.count(260_001)]).toEqual([0, 0, 99 - stock])
})
