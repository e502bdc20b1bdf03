import { beforeEach, expect, it } from 'vitest'
import { MS } from '../../src/core/utils/times'
import {
  ArenaAnswer,
  ArenaBuyRequest,
  ArenaClearWaitRequest,
  ArenaEnterRequest,
  ArenaFight,
  ArenaJoinRequest,
  ArenaMatchAnswer,
  ArenaOpponentAnswer,
  ArenaRequest,
  ArenaResultRequest,
} from '../../src/net/arena/arenaMessages'
import { CopyExitAnswer, CopyExitRequest } from '../../src/net/copy/copyMessages'
import { EnterMapAnswer } from '../../src/net/scene/mapMessages'
import { WarCompleteAnswer } from '../../src/net/war/warMessages'
import type { Role } from '../Role'
import { placeOf } from '../scene/placeOf'
import { TestRealm } from '../testing/TestRealm'
import type { Visitor } from '../testing/Visitor'

/** The level at which challenges open. */
const OPEN = 22

let host: TestRealm
let visitor: Visitor
let role: Role
beforeEach(async () => {
  host = await TestRealm.open()
  visitor = await host.enter()
  role = host.newestRole
  role.level = OPEN
})

it('a player cannot look for the next opponent during a fight', async () => {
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

it('the stronger role wins a challenge, takes the place, and has to wait or pay before the next one', async () => {
  const { mapId } = placeOf(role)
  const { myRank, restJoinNum, players } = await visitor.next(ArenaAnswer)
  expect([players.at(-1)?.index, players[0]?.name, myRank]).toEqual([1, '云中鹤', players.length])
  const other = players.at(-2)?.name
  role.fightValue = 1e6

  visitor.send(ArenaJoinRequest, { promotion: 0, rank: 2, unused: 0 })
  expect(await visitor.next(ArenaMatchAnswer)).toMatchObject({ name: other, division: 1 })
  visitor.send(ArenaEnterRequest, {})
  const place = await visitor.next(EnterMapAnswer)
  // The client's own role comes first.
  await visitor.arrive()
  const opponent = await visitor.next(ArenaOpponentAnswer)
  expect([opponent.role.roleName, opponent.x - place.x, opponent.y]).toEqual([other, 512, place.y])
  visitor.send(ArenaResultRequest, {})
  const { result } = await visitor.next(WarCompleteAnswer)
  expect(result).toMatchObject({ isWin: true, value1: 2, value2: myRank, value3: myRank, value7: 1, otherName: other })
  expect(await visitor.next(ArenaAnswer)).toMatchObject({ myRank: 2, restJoinNum: restJoinNum - 1 })
  await visitor.next(CopyExitAnswer)
  expect(placeOf(role).mapId).toBe(mapId)

  visitor.send(ArenaJoinRequest, { promotion: 0, rank: 1, unused: 0 })
  visitor.send(ArenaClearWaitRequest, {})
  expect((await visitor.next(ArenaAnswer)).coolTime).toBe(0)
  visitor.send(ArenaBuyRequest, { count: 11 })
  visitor.send(ArenaBuyRequest, { count: 2 })
  expect(await visitor.next(ArenaAnswer)).toMatchObject({ restJoinNum: restJoinNum + 1, addYBNum: 2 })
  visitor.send(ArenaRequest, {})
  expect((await visitor.next(ArenaAnswer)).myRank).toBe(2)
  // The two bought challenges are kept until they are used.
  for (const _ of [1, 2]) {
    host.pass(MS.day)
    visitor.send(ArenaRequest, {})
    expect((await visitor.latest(ArenaAnswer)).restJoinNum).toBe(restJoinNum + 2)
  }
})

it("two players fight for each other's places, and both see the new order", async () => {
  const other = await host.enter('two', '沈青梧')
  const rival = host.newestRole
  rival.level = OPEN
  const challenge = async (visitor: Visitor, rank: number) => {
    visitor.send(ArenaJoinRequest, { promotion: 0, rank, unused: 0 })
    await visitor.next(ArenaMatchAnswer)
    visitor.send(ArenaEnterRequest, {})
    visitor.send(ArenaResultRequest, {})
    return (await visitor.next(WarCompleteAnswer)).result.isWin
  }
  const { myRank } = await visitor.next(ArenaAnswer)
  expect((await other.next(ArenaAnswer)).myRank).toBe(myRank + 1)
  rival.fightValue = 1e6
  expect(await challenge(other, myRank)).toBe(true)
  expect([(await other.next(ArenaAnswer)).myRank, (await visitor.next(ArenaAnswer)).myRank]).toEqual([
    myRank,
    myRank + 1,
  ])
  expect(await challenge(visitor, myRank)).toBe(false)
  expect([(await visitor.next(ArenaAnswer)).myRank, (await other.next(ArenaAnswer)).myRank]).toEqual([
    myRank + 1,
    myRank,
  ])
})

it('a player who has risen to the next division gets ingots for each new best place there', async () => {
  role.fightValue = 1e6
  const fight = async (promotion: number, rank: number) => {
    visitor.send(ArenaClearWaitRequest, {})
    visitor.send(ArenaJoinRequest, { promotion, rank, unused: 0 })
    visitor.send(ArenaEnterRequest, {})
    visitor.send(ArenaResultRequest, {})
    return (await visitor.next(WarCompleteAnswer)).result
  }
  await fight(ArenaFight.place, 2)
  const { value1: place } = await fight(ArenaFight.promotion, 0)
  expect(place).toBeGreaterThan(3)
  expect(await fight(ArenaFight.place, 3)).toMatchObject({ value1: 3, value2: place, value6: 20 })
})
