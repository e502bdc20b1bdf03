import { afterEach, beforeEach, expect, it } from 'vitest'
import { COPYTYPE } from '../../src/data/types/CopyType'
import { CopyEnterAnswer, CopyEnterRequest, CopyExitRequest } from '../../src/net/copy/copyMessages'
import {
  LeagueMatchAnswer,
  LeagueRankingAnswer,
  LeagueRankingRequest,
  LeagueResultAnswer,
  LeagueRoundAnswer,
  LeagueRoundRequest,
  PairAnswer,
  PairAwardRequest,
  PairAwardsAnswer,
  PairInviteRequest,
  PairMatchAnswer,
  PairMatchRequest,
  PavilionAwardRequest,
  PavilionAwardsAnswer,
  PavilionLayerRequest,
  PavilionMastersAnswer,
  PavilionMastersRequest,
  PavilionSelfAnswer,
  PavilionVisitAnswer,
  SportsChallengeRequest,
  SportsKillsAnswer,
  SportsLeadersAnswer,
  SportsLeadersRequest,
  SportsOpponentAnswer,
  WarCompleteAnswer,
} from '../../src/net/war/warMessages'
import { neighboursOf } from '../neighbours/neighbours'
import type { Role } from '../Role'
import { TestRealm } from '../testing/TestRealm'
import type { Visitor } from '../testing/Visitor'

const BLOW = 2000
let host: TestRealm
let visitor: Visitor
let neighbour: Role
beforeEach(async () => {
  host = await TestRealm.open()
  visitor = await host.enter()
  host.newestRole.level = 300
  neighbour = neighboursOf(host.realm)[0]?.role as Role
  return () => visitor.close()
})
afterEach(() => host.close())

const enter = (copyId: number) => {
  visitor.send(CopyEnterRequest, { copyId, mission: 1 })
  return visitor.next(CopyEnterAnswer)
}

/** After the server has heard what was said before. */
async function pass(milliseconds: number) {
  visitor.send(SportsLeadersRequest, {})
  await visitor.next(SportsLeadersAnswer)
  host.pass(milliseconds)
}

it('players are challenged on the sports field only', async () => {
  visitor.send(SportsLeadersRequest, {})
  expect((await visitor.next(SportsLeadersAnswer)).leaders).toHaveLength(3)
  visitor.send(SportsChallengeRequest, { roleId: neighbour.roleId })
  expect((await visitor.next(SportsKillsAnswer)).challenges).toBe(0)

  await enter(COPYTYPE.WARSPORTS_ID)
  for (const _ of [1, 2]) visitor.send(SportsChallengeRequest, { roleId: neighbour.roleId })
  expect(await visitor.next(SportsOpponentAnswer)).toMatchObject({ name: neighbour.roleName })
  await pass(5000)
  const boards = [await visitor.next(SportsKillsAnswer), await visitor.next(SportsKillsAnswer)]
  expect(boards.map(({ challenges }) => challenges)).toEqual([1, 1])
})

it('bravery leads up the sword pavilion and to its awards', async () => {
  visitor.send(PavilionMastersRequest, {})
  expect((await visitor.next(PavilionMastersAnswer)).masters.length).toBeGreaterThan(0)
  await enter(COPYTYPE.WARJIANGE_ID)
  expect(await visitor.next(PavilionSelfAnswer)).toEqual({ bravery: 0, swords: 0 })
  visitor.send(PavilionAwardRequest, { bravery: 100 })
  for (let i = 0; i < 7; i++) host.pass(BLOW)
  visitor.send(PavilionAwardRequest, { bravery: 100 })
  let { claimed } = await visitor.next(PavilionAwardsAnswer)
  while (!claimed.length) claimed = (await visitor.next(PavilionAwardsAnswer)).claimed
  expect(claimed).toEqual([100])

  visitor.send(PavilionLayerRequest, { layer: 5 })
  visitor.send(PavilionLayerRequest, { layer: 1 })
  let { layer } = await visitor.next(PavilionVisitAnswer)
  while (!layer) layer = (await visitor.next(PavilionVisitAnswer)).layer
  expect(layer).toBe(1)
  visitor.send(CopyExitRequest, {})
  expect((await visitor.next(WarCompleteAnswer)).result).toMatchObject({ warId: COPYTYPE.WARJIANGE_ID, value1: 1 })
})

it('two go into battle together, five times a day', async () => {
  expect((await visitor.next(PairAnswer)).mate).toBeUndefined()
  await visitor.next(PairAwardsAnswer)
  visitor.send(PairInviteRequest, { roleId: neighbour.roleId })
  visitor.send(PairAwardRequest, { battles: 1 })
  await pass(2000)
  expect((await visitor.next(PairAnswer)).mate).toMatchObject({ isLeader: false, name: neighbour.roleName })

  for (let battles = 1; battles <= 5; battles++) {
    visitor.send(PairMatchRequest, { type: 1 })
    await pass(3000)
    expect((await visitor.next(PairMatchAnswer)).success).toBe(1)
    expect(await visitor.next(PairAwardsAnswer)).toEqual({ battles, claimed: [] })
    visitor.send(CopyExitRequest, {})
  }
  visitor.send(PairMatchRequest, { type: 1 })
  expect((await visitor.next(PairMatchAnswer)).success).toBe(0)
  visitor.send(PairAwardRequest, { battles: 3 })
  expect(await visitor.next(PairAwardsAnswer)).toEqual({ battles: 5, claimed: [3] })
})

it('the guild league goes on round by round', async () => {
  visitor.send(LeagueRankingRequest, { type: 0 })
  expect((await visitor.next(LeagueRankingAnswer)).clubs.length).toBeGreaterThan(1)
  await enter(COPYTYPE.WAR_CLUB_LEAGUR)
  expect(await visitor.next(LeagueMatchAnswer)).toMatchObject({ round: 1, own: [{ name: '云中鹤' }] })
  visitor.send(CopyExitRequest, {})
  expect(await visitor.next(LeagueResultAnswer)).toMatchObject({ result: 1, score: 0 })
  visitor.send(LeagueRoundRequest, {})
  expect((await visitor.next(LeagueRoundAnswer)).index).toBe(2)
})
