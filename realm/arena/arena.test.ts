import { afterEach, beforeEach, expect, it } from 'vitest'
import {
  ArenaAnswer,
  ArenaBuyRequest,
  ArenaClearWaitRequest,
  ArenaEnterRequest,
  ArenaJoinRequest,
  ArenaMatchAnswer,
  ArenaRequest,
} from '../../src/net/arena/arenaMessages'
import { CopyEnterAnswer, CopyExitAnswer, CopyExitRequest, CopyFinishedAnswer } from '../../src/net/copy/copyMessages'
import { WarCompleteAnswer } from '../../src/net/war/warMessages'
import { TestRealm } from '../testing/TestRealm'
import type { Visitor } from '../testing/Visitor'

let host: TestRealm
let visitor: Visitor
beforeEach(async () => {
  host = await TestRealm.open()
  visitor = await host.enter()
})
afterEach(() => host.close())

it('nobody looks for the next fight during one', async () => {
  visitor.send(ArenaJoinRequest, { promotion: 0, rank: 1, unused: 0 })
  visitor.send(ArenaEnterRequest, {})
  visitor.send(ArenaClearWaitRequest, {})
  visitor.send(ArenaJoinRequest, { promotion: 0, rank: 2, unused: 0 })
  const first = await visitor.next(ArenaMatchAnswer)
  visitor.send(CopyExitRequest, {})
  visitor.send(ArenaJoinRequest, { promotion: 0, rank: 3, unused: 0 })
  const names = [first.name, (await visitor.next(ArenaMatchAnswer)).name]
  const { players } = await visitor.next(ArenaAnswer)
  expect(names).toEqual([players.at(-1)?.name, players.at(-3)?.name])
})

it('the winner of a challenge takes the place, and waits for the next one unless it pays', async () => {
  const { myRank, restJoinNum, players } = await visitor.next(ArenaAnswer)
  expect([players.at(-1)?.index, players[0]?.name, myRank]).toEqual([1, '云中鹤', players.length])

  visitor.send(ArenaJoinRequest, { promotion: 0, rank: 2, unused: 0 })
  expect(await visitor.next(ArenaMatchAnswer)).toMatchObject({ name: players.at(-2)?.name, division: 1 })
  visitor.send(ArenaEnterRequest, {})
  await visitor.next(CopyEnterAnswer)
  host.pass(2000)
  host.pass(2000)
  await visitor.next(CopyFinishedAnswer)
  visitor.send(CopyExitRequest, {})
  const { result } = await visitor.next(WarCompleteAnswer)
  expect(result).toMatchObject({ isWin: true, value1: 2, value3: myRank, value7: 1, otherName: players.at(-2)?.name })
  expect(await visitor.next(ArenaAnswer)).toMatchObject({ myRank: 2, restJoinNum: restJoinNum - 1 })

  await visitor.next(CopyExitAnswer)
  visitor.send(ArenaJoinRequest, { promotion: 0, rank: 1, unused: 0 })
  visitor.send(ArenaClearWaitRequest, {})
  expect((await visitor.next(ArenaAnswer)).coolTime).toBe(0)
  visitor.send(ArenaBuyRequest, { count: 11 })
  visitor.send(ArenaBuyRequest, { count: 2 })
  expect(await visitor.next(ArenaAnswer)).toMatchObject({ restJoinNum: restJoinNum + 1, addYBNum: 2 })
  visitor.send(ArenaRequest, {})
  expect((await visitor.next(ArenaAnswer)).myRank).toBe(2)
})
