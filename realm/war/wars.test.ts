import { beforeEach, expect, it, vi } from 'vitest'
import { MS, SECONDS } from '../../src/core/utils/times'
import { COPYTYPE } from '../../src/data/types/CopyType'
import { TIMINGACTIVITYTPYE } from '../../src/data/types/TimingActivityType'
import {
  ContestAwardsAnswer,
  ContestAwardsRequest,
  ContestFlagsAnswer,
  ContestPointAnswer,
  ContestRankingAnswer,
  ContestRankingRequest,
  ContestResultAnswer,
} from '../../src/net/club/clubActivityMessages'
import { ClubCreateRequest, ClubExitRequest } from '../../src/net/club/clubMessages'
import { CopyEnterAnswer, CopyEnterRequest, CopyExitRequest } from '../../src/net/copy/copyMessages'
import { BlackListRequest } from '../../src/net/friend/friendMessages'
import { EnterMapRequest } from '../../src/net/scene/mapMessages'
import { CollectCompleteRequest, CollectRequest } from '../../src/net/scene/thingMessages'
import {
  LeagueMatchAnswer,
  LeagueRankingAnswer,
  LeagueRankingRequest,
  LeagueResultAnswer,
  LeagueRoundAnswer,
  LeagueRoundRequest,
  PairAgreeRequest,
  PairAnswer,
  PairAwardRequest,
  PairAwardsAnswer,
  PairHoldingAnswer,
  PairInvitationAnswer,
  PairInviteRequest,
  PairMatchAnswer,
  PairMatchRequest,
  PavilionAwardRequest,
  PavilionLayerRequest,
  PavilionMastersAnswer,
  PavilionMastersRequest,
  PavilionSelfAnswer,
  PavilionSwordsAnswer,
  SportsChallengeRequest,
  SportsKillsAnswer,
  SportsLeadersAnswer,
  SportsLeadersRequest,
  SportsMatchRequest,
  SportsOpponentAnswer,
  SportsScoresRequest,
  WarCompleteAnswer,
} from '../../src/net/war/warMessages'
import { activityIn, isOpenNow } from '../activity/hours'
import { bagOf } from '../bag/bagOf'
import { honoursOf } from '../club/honours'
import { visitOf } from '../copy/Visit'
import { boxOf } from '../mail/sendMail'
import { neighboursOf } from '../neighbours/neighbours'
import type { Role } from '../Role'
import { arrivalOn } from '../scene/arrivalOn'
import { mayAttack } from '../scene/fights'
import { placeOf } from '../scene/placeOf'
import { sceneRoleOf } from '../scene/SceneRole'
import { slay } from '../testing/slay'
import { TestRealm } from '../testing/TestRealm'
import type { Visitor } from '../testing/Visitor'
import { leagueOf } from './leagueOf'
import { pavilionOf, rankLayer } from './pavilionOf'

const SUIT_STONE = 240_001
const [SPORTS_CAMP, SPORTS_FIELD, LEAGUE_CAMP, LEAGUE_FIELD] = [1001, 1002, 1004, 1005]

let host: TestRealm
let visitor: Visitor
let role: Role
let neighbour: Role
beforeEach(async () => {
  host = await TestRealm.open()
  visitor = await host.enter()
  role = host.newestRole
  role.level = 300
  neighbour = neighboursOf(host.realm)[0]?.role as Role
  return () => visitor.close()
})

const foundGuild = () => visitor.send(ClubCreateRequest, { payment: 1, name: '听雨楼', notice: '' })
const enter = (copyId: number) => {
  if (!isOpenNow(host.realm, copyId)) host.begin(activityIn[copyId] ?? 0)
  visitor.send(CopyEnterRequest, { copyId, mission: 1 })
  return visitor.next(CopyEnterAnswer)
}
/** Lets a second player enter the same battle. */
async function enterRival(copyId: number) {
  const other = await host.enter('two', '沈青梧')
  const rival = host.newestRole
  rival.level = role.level
  other.send(CopyEnterRequest, { copyId, mission: 1 })
  await other.heard()
  return { other, rival }
}
/** Waits for the server first, so that earlier requests are handled. */
async function pass(seconds: number) {
  await visitor.heard()
  host.passSeconds(seconds)
}
/** Moves the clock to this hour. */
const reach = (hour: number) => host.passTo(hour * SECONDS.hour)
const lettersOf = (sender: string) => [...boxOf(role).values()].filter(({ title }) => title === sender)
const enemies = () => [...sceneRoleOf(role).scene.roles].filter((one) => mayAttack(sceneRoleOf(role), one))

it('scheduled battles open and close on time', async () => {
  foundGuild()
  for (const copyId of Object.keys(activityIn).map(Number)) visitor.send(CopyEnterRequest, { copyId, mission: 1 })
  await visitor.heard()
  expect(visitOf(role)).toBeUndefined()
  await enter(COPYTYPE.WAR_CLUB_LEAGUR)
  host.pass(MS.hour)
  expect(visitOf(role)).toBeUndefined()
})

it('a player is taken from the camp to the field, and back with the result', async () => {
  visitor.send(SportsLeadersRequest, {})
  expect((await visitor.next(SportsLeadersAnswer)).leaders).toHaveLength(3)
  visitor.send(SportsChallengeRequest, { roleId: neighbour.roleId })
  expect((await visitor.next(SportsKillsAnswer)).challenges).toBe(0)

  await enter(COPYTYPE.WARSPORTS_ID)
  expect(placeOf(role).mapId).toBe(SPORTS_CAMP)
  for (const _ of [1, 2]) visitor.send(SportsChallengeRequest, { roleId: neighbour.roleId })
  expect(await visitor.next(SportsOpponentAnswer)).toMatchObject({ name: neighbour.roleName })
  await visitor.arrive()
  expect(placeOf(role).mapId).toBe(SPORTS_FIELD)
  const rivals = enemies()
  slay(role, rivals)
  for (const rival of rivals) rival.heal()
  slay(role, rivals)
  const { result } = await visitor.next(WarCompleteAnswer)
  expect(result).toMatchObject({ isWin: true, value4: 1, otherName: neighbour.roleName })
  await pass(3)
  await visitor.heard()
  expect(visitor.count(WarCompleteAnswer)).toBe(0)
  expect([placeOf(role).mapId, visitOf(neighbour)]).toEqual([SPORTS_CAMP, undefined])
})

it.each([
  ['never comes to the field', async () => {}],
  [
    'hides after the first blow',
    async () => {
      await visitor.arrive()
      await pass(1)
      sceneRoleOf(neighbour).lose(1, sceneRoleOf(role))
      visitor.send(EnterMapRequest, { gateId: 0 })
    },
  ],
])('a player who %s loses the fight', async (_, hide) => {
  await enter(COPYTYPE.WARSPORTS_ID)
  visitor.send(SportsChallengeRequest, { roleId: neighbour.roleId })
  await visitor.next(SportsOpponentAnswer)
  await hide()
  await pass(110)
  expect((await visitor.next(WarCompleteAnswer)).result.isWin).toBe(false)
})

it('neighbours come and fight, and running away counts as a defeat', async () => {
  await enter(COPYTYPE.WARSPORTS_ID)
  const fight = async () => {
    visitor.send(SportsMatchRequest, { type: 1 })
    await pass(2)
    await visitor.arrive()
  }
  await fight()
  const one = sceneRoleOf(role)
  while (!one.isDead) await pass(1)
  expect((await visitor.next(WarCompleteAnswer)).result).toMatchObject({ isWin: false, value1: 0 })
  await pass(3)
  expect(one.isDead).toBe(false)

  await fight()
  visitor.send(CopyExitRequest, {})
  await pass(1)
  expect((await visitor.next(WarCompleteAnswer)).result).toMatchObject({ isWin: false, value4: 2 })
  expect(placeOf(role).mapId).toBe(9002)
})

it('players who look for an opponent meet each other, unless one has gone offline', async () => {
  await enter(COPYTYPE.WARSPORTS_ID)
  const { other, rival } = await enterRival(COPYTYPE.WARSPORTS_ID)
  const meet = async () => {
    for (const one of [other, visitor]) {
      one.send(SportsMatchRequest, { type: 1 })
      await one.heard()
    }
  }
  await meet()
  await pass(2)
  expect((await visitor.next(SportsOpponentAnswer)).name).toBe('沈青梧')
  await visitor.arrive()
  await other.arrive()
  slay(role, enemies())
  for (const one of [visitor, other]) await one.next(WarCompleteAnswer)
  await pass(3)
  await meet()
  other.close()
  await vi.waitFor(() => expect(rival.player).toBeUndefined())
  await pass(2)
  expect((await visitor.next(SportsOpponentAnswer)).name).not.toBe('沈青梧')
})

it('a player can be challenged by the same opponent once a minute, and never by a blocked one', async () => {
  await enter(COPYTYPE.WARSPORTS_ID)
  const { other, rival } = await enterRival(COPYTYPE.WARSPORTS_ID)
  const challenge = async (pause: number) => {
    await pass(pause)
    visitor.send(SportsChallengeRequest, { roleId: rival.roleId })
    await visitor.heard()
    if (placeOf(rival).mapId !== SPORTS_FIELD) return false
    for (const one of [visitor, other]) await one.arrive()
    slay(role, enemies())
    await pass(3)
    return true
  }
  const fights = [await challenge(0), await challenge(0), await challenge(60)]
  other.send(BlackListRequest, { roleId: role.roleId })
  await other.heard()
  expect([...fights, await challenge(60)]).toEqual([true, false, true, false])
})

it('ten fights a day are paid; further ones only give points', async () => {
  await enter(COPYTYPE.WARSPORTS_ID)
  const gains: number[][] = []
  while (gains.length < 11) {
    visitor.send(SportsMatchRequest, { type: 1 })
    await pass(2)
    await visitor.arrive()
    slay(role, enemies())
    const { value1, value3, value4 } = (await visitor.next(WarCompleteAnswer)).result
    gains.push([value1, value3, value4])
    await pass(3)
  }
  // Each victory in a row gives more points.
  expect(gains.slice(-2)).toEqual([
    [28, 20, 10],
    [30, 0, 11],
  ])
})

it('when the sports battle ends, players who have fought get rewards for their places', async () => {
  reach(12)
  reach(21)
  expect(lettersOf('武林争锋')).toEqual([])
  reach(12)
  await enter(COPYTYPE.WARSPORTS_ID)
  visitor.send(SportsMatchRequest, { type: 1 })
  await pass(2)
  await visitor.arrive()
  slay(role, enemies())
  reach(21)
  expect(lettersOf('武林争锋')).toMatchObject([{ content: expect.stringContaining('名'), items: [{}, {}] }])
})

it('in a duel between players, the one who loses the connection loses', async () => {
  const other = await host.enter('two', '顾长风')
  const rival = host.newestRole
  rival.level = role.level
  host.begin(TIMINGACTIVITYTPYE.WAR_SPORT)
  for (const [one, me] of [
    [visitor, role],
    [other, rival],
  ] as const) {
    one.send(CopyEnterRequest, { copyId: COPYTYPE.WARSPORTS_ID, mission: 1 })
    await one.next(CopyEnterAnswer)
    await one.arrive()
    expect(placeOf(me).mapId).toBe(SPORTS_CAMP)
  }
  for (const one of [visitor, other]) {
    one.send(SportsMatchRequest, { type: 1 })
    await one.heard()
  }
  await pass(2)
  await visitor.arrive()
  other.close()
  await vi.waitFor(() => expect(rival.player).toBeUndefined())
  await pass(21)
  const { result } = await visitor.next(WarCompleteAnswer)
  expect(result).toMatchObject({ isWin: true, value4: 1, otherName: '顾长风' })
  const again = await host.enterAgain(rival)
  again.send(SportsScoresRequest, {})
  expect((await again.next(SportsKillsAnswer)).challenges).toBe(1)
  again.close()
})

it('everyone on a layer of the sword pavilion sees the sword counts', async () => {
  await enter(COPYTYPE.WARJIANGE_ID)
  await visitor.arrive()
  const { other, rival } = await enterRival(COPYTYPE.WARJIANGE_ID)
  await other.arrive()
  slay(rival, [sceneRoleOf(role)])
  let seen: ReadonlyMap<number, number> = new Map()
  while (!seen.get(rival.roleId)) seen = (await visitor.next(PavilionSwordsAnswer)).swords
  expect([seen.get(rival.roleId), seen.get(role.roleId)]).toEqual([1, 0])
})

it('the player with the most swords on a layer gets its reward when the sword pavilion closes', async () => {
  reach(13.9)
  await enter(COPYTYPE.WARJIANGE_ID)
  Object.assign(pavilionOf(role), { layer: 5, swords: 99 })
  await pass(0.1 * SECONDS.hour)
  expect(visitOf(role)).toBeUndefined()
  expect(lettersOf('藏剑阁')).toMatchObject([
    { content: '少侠是第五层霸主，请收下奖励。', items: [{}, {}, { templateId: 110_051 }] },
  ])
})

it('bravery opens the layers and rewards of the sword pavilion', async () => {
  visitor.send(PavilionMastersRequest, {})
  expect((await visitor.next(PavilionMastersAnswer)).masters.length).toBeGreaterThan(0)
  await enter(COPYTYPE.WARJIANGE_ID)
  expect(await visitor.next(PavilionSelfAnswer)).toEqual({ bravery: 0, swords: 0 })
  visitor.send(PavilionAwardRequest, { bravery: 100 })
  await visitor.arrive()
  while (pavilionOf(role).bravery < 100) {
    slay(role, enemies())
    await pass(1)
  }
  visitor.send(PavilionAwardRequest, { bravery: 100 })
  await visitor.heard()
  expect(pavilionOf(role)).toMatchObject({ claimed: [100] })

  visitor.send(PavilionLayerRequest, { layer: 5 })
  visitor.send(PavilionLayerRequest, { layer: 1 })
  await visitor.heard()
  expect(pavilionOf(role)).toMatchObject({ layer: 1, swords: 0 })
  const [overlord] = rankLayer(host.realm, 1)
  expect([...sceneRoleOf(role).scene.roles].map((one) => one.role)).toContain(overlord)
  visitor.send(CopyExitRequest, {})
  expect((await visitor.next(WarCompleteAnswer)).result).toMatchObject({ warId: COPYTYPE.WARJIANGE_ID, value1: 1 })
})

it('two players can fight as a pair five times a day', async () => {
  expect((await visitor.next(PairAnswer)).mate).toBeUndefined()
  await visitor.next(PairAwardsAnswer)
  visitor.send(PairInviteRequest, { roleId: neighbour.roleId })
  visitor.send(PairAwardRequest, { battles: 1 })
  await pass(2)
  expect((await visitor.next(PairAnswer)).mate).toMatchObject({ isLeader: false, name: neighbour.roleName })

  for (let battles = 1; battles <= 5; battles++) {
    visitor.send(PairMatchRequest, { type: 1 })
    await pass(3)
    expect((await visitor.next(PairMatchAnswer)).success).toBe(1)
    expect(await visitor.next(PairAwardsAnswer)).toEqual({ battles, claimed: [] })
    visitor.send(CopyExitRequest, {})
  }
  visitor.send(PairMatchRequest, { type: 1 })
  expect((await visitor.next(PairMatchAnswer)).success).toBe(0)
  const { xyValue } = role.money
  visitor.send(PairAwardRequest, { battles: 3 })
  expect(await visitor.next(PairAwardsAnswer)).toEqual({ battles: 5, claimed: [3] })
  expect(role.money.xyValue - xyValue).toBe(60)
})

it('a neighbour invites a player without a partner', async () => {
  await visitor.next(PairAnswer)
  host.pass(20 * MS.minute)
  const { userID: roleId, name } = (await visitor.next(PairInvitationAnswer)).invitation
  visitor.send(PairAgreeRequest, { roleId })
  expect((await visitor.next(PairAnswer)).mate).toMatchObject({ isLeader: true, name })
})

async function holdAltar() {
  visitor.send(PairMatchRequest, { type: 1 })
  await pass(3)
  await visitor.arrive()
  const one = sceneRoleOf(role)
  await pass(4)
  const [altar] = one.scene.collects
  if (!altar) throw new Error('There is no altar')
  slay(role, enemies())
  one.standAt(altar)
  visitor.send(CollectRequest, { collectId: altar.collectId, templateId: altar.template.id })
  await pass(5)
  visitor.send(CollectCompleteRequest, {})
  await visitor.heard()
}

it('a holder who leaves the map loses the altar', async () => {
  await holdAltar()
  await pass(1)
  visitor.send(EnterMapRequest, { gateId: 0 })
  await visitor.codes()
  await pass(1)
  expect((await visitor.next(PairHoldingAnswer)).holding.side).toBe(0)
})

it('the pair that holds the altar longest wins', async () => {
  await holdAltar()
  for (let i = 0; i < 100; i++) {
    await pass(1)
    slay(role, enemies())
  }
  const { result } = await visitor.next(WarCompleteAnswer)
  expect(result).toMatchObject({ warId: COPYTYPE.WAR2v2_ID, isWin: true, value1: 100 })
})

it('the guild league continues round by round', async () => {
  visitor.send(LeagueRankingRequest, { type: 0 })
  expect((await visitor.next(LeagueRankingAnswer)).clubs.length).toBeGreaterThan(1)
  foundGuild()
  await enter(COPYTYPE.WAR_CLUB_LEAGUR)
  expect(placeOf(role).mapId).toBe(LEAGUE_CAMP)
  await pass(30)
  const match = await visitor.next(LeagueMatchAnswer)
  expect(match).toMatchObject({ round: 1, own: [{ name: '云中鹤' }, {}, {}] })
  expect(placeOf(role).mapId).toBe(LEAGUE_FIELD)
  // After a reconnect, the player gets the fighters again.
  visitor.close()
  await vi.waitFor(() => expect(role.player).toBeUndefined())
  visitor = await host.enterAgain(role)
  expect(await visitor.next(LeagueMatchAnswer)).toEqual(match)
  await visitor.arrive()
  sceneRoleOf(role).standAt(arrivalOn(LEAGUE_FIELD))
  for (let i = 0; i < 90; i++) {
    slay(role, enemies())
    await pass(1)
  }
  const { result, own } = await visitor.next(LeagueResultAnswer)
  expect([result, (own[0]?.killNum ?? 0) > 0]).toEqual([0, true])
  visitor.send(LeagueRoundRequest, {})
  expect(await visitor.next(LeagueRoundAnswer)).toMatchObject({ index: 2, restTime: 30 })
  expect(placeOf(role).mapId).toBe(LEAGUE_CAMP)
})

it('a round of the guild league counts for a player who has lost the connection, and pays after the return', async () => {
  foundGuild()
  await enter(COPYTYPE.WAR_CLUB_LEAGUR)
  await pass(30)
  await visitor.arrive()
  sceneRoleOf(role).standAt(arrivalOn(LEAGUE_FIELD))
  for (let i = 0; i < 60; i++) {
    slay(role, enemies())
    await pass(1)
  }
  visitor.close()
  await vi.waitUntil(() => !role.player)
  const { exp } = role
  host.passSeconds(40)
  expect([leagueOf(role).rounds, leagueOf(role).wins, role.exp]).toEqual([1, 1, exp])
  const back = await host.enterAgain(role)
  await back.arrive()
  expect((await back.next(LeagueResultAnswer)).result).toBe(0)
  expect(role.exp).toBeGreaterThan(exp)
})

/** Fights at a stronghold until the contest is over. */
async function fight(first = () => {}) {
  await enter(COPYTYPE.CLUB_ZHENGBA)
  await visitor.arrive()
  const [stronghold] = host.realm.templates.mapTemplateList.getMapTemplate(placeOf(role).mapId)?.afkPath ?? []
  if (!stronghold) throw new Error('There is nothing to fight for')
  sceneRoleOf(role).standAt(stronghold)
  first()
  await pass(30)
  for (let i = 0; i < 180; i++) {
    slay(role, enemies())
    await pass(1)
  }
}

it('a guild that is disbanded during the contest does not replace the winner', async () => {
  foundGuild()
  const { winner } = honoursOf(host.realm)
  await fight(() => visitor.send(ClubExitRequest, {}))
  expect((await visitor.next(ContestResultAnswer)).isWin).toBe(true)
  expect(honoursOf(host.realm).winner).toBe(winner)
})

it('the side with more fighters takes a stronghold, and strongholds win the contest', async () => {
  foundGuild()
  const stones = bagOf(role).count(SUIT_STONE)
  await fight()
  let { camps } = await visitor.next(ContestFlagsAnswer)
  expect((await visitor.next(ContestPointAnswer)).pointId).toBe(1)
  while (camps.get(1) !== 1) camps = (await visitor.next(ContestFlagsAnswer)).camps
  const { isWin, rows } = await visitor.next(ContestResultAnswer)
  expect([isWin, rows[0]?.roleName]).toEqual([true, '云中鹤'])

  visitor.send(ContestRankingRequest, {})
  const { ranking } = await visitor.latest(ContestRankingAnswer)
  expect(ranking).toMatchObject({ rows: [{ clubName: '听雨楼', winTimes: 1 }, {}, {}], leader: { roleName: '云中鹤' } })
  visitor.send(ContestAwardsRequest, { roleId: role.roleId, place: 1 })
  expect(await visitor.latest(ContestAwardsAnswer)).toEqual({ places: [1], shutDownTimes: 3 })

  // A second victory on the same evening does not count, also not in another guild of the same leader.
  await pass(20)
  await fight()
  expect((await visitor.next(ContestResultAnswer)).isWin).toBe(true)
  visitor.send(ContestRankingRequest, {})
  expect((await visitor.latest(ContestRankingAnswer)).ranking.rows[0]?.winTimes).toBe(1)
  await pass(20)
  visitor.send(ClubExitRequest, {})
  foundGuild()
  await fight()
  expect((await visitor.next(ContestResultAnswer)).isWin).toBe(true)
  const [letter, ...others] = lettersOf('盟主之礼')
  expect([letter?.items.at(-1)?.templateId, others]).toEqual([110_002, []])
  expect(letter?.items.length).toBeGreaterThan(1)
  await pass(20)
  // The reward for taking part, once an evening.
  expect(bagOf(role).count(SUIT_STONE) - stones).toBe(1)
})
