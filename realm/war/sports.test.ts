import { beforeEach, expect, it } from 'vitest'
import { places } from '../../content/tables/places'
import { MS, SECONDS } from '../../src/core/utils/times'
import { COMMONSTATICTYPE } from '../../src/data/types/CommonStaticType'
import { COPYTYPE } from '../../src/data/types/CopyType'
import { UNLISTED } from '../../src/data/war/WarSportsInfo'
import { CopyExitRequest, CopyTimeAnswer } from '../../src/net/copy/copyMessages'
import { BlackListRequest } from '../../src/net/friend/friendMessages'
import { RideRequest } from '../../src/net/scene/walkMessages'
import {
  SportsChallengeRequest,
  SportsKillsAnswer,
  SportsLeadersAnswer,
  SportsLeadersRequest,
  SportsMatchRequest,
  SportsOpponentAnswer,
  SportsRankingAnswer,
  SportsRankingRequest,
  SportsScoresAnswer,
  SportsScoresRequest,
  WarCompleteAnswer,
} from '../../src/net/war/warMessages'
import { isOpenNow } from '../activity/hours'
import { visitOf } from '../copy/Visit'
import { neighboursOf } from '../neighbours/neighbours'
import type { Role } from '../Role'
import { placeOf } from '../scene/placeOf'
import { sceneRoleOf } from '../scene/SceneRole'
import { Contender } from '../testing/Contender'
import { slay } from '../testing/slay'
import { SportsRanking } from './SportsRanking'

const { WARSPORTS_ID } = COPYTYPE

let player: Contender
let neighbour: Role
beforeEach(async () => {
  player = await Contender.open()
  neighbour = neighboursOf(player.host.realm)[0]?.role as Role
})

/** Another player who challenges this one and has not loaded the field yet. */
async function challenger() {
  const rival = await Contender.join(player.host, '沈青梧')
  for (const one of [player, rival]) await one.enter(WARSPORTS_ID)
  rival.visitor.send(SportsChallengeRequest, { roleId: player.role.roleId })
  await rival.visitor.settled()
  await player.visitor.arrive()
  return rival
}
/** Lets both players look for an opponent. */
async function seekWith(rival: Contender) {
  for (const { visitor } of [rival, player]) {
    visitor.send(SportsMatchRequest, { type: 1 })
    await visitor.settled()
  }
}
/** Finds an opponent and arrives on the field. */
async function meet() {
  player.visitor.send(SportsMatchRequest, { type: 1 })
  await player.pass(2)
  await player.visitor.arrive()
}
/** Lets the players see the last blow and returns the result. */
async function result() {
  await player.pass(1)
  return (await player.visitor.next(WarCompleteAnswer)).result
}
async function win() {
  await meet()
  slay(player.role, player.enemies)
  const won = await result()
  await player.pass(3)
  return won
}
async function lose() {
  await meet()
  for (const enemy of player.enemies) slay(enemy.role, [player.one])
  await player.pass(3)
}
/** Lets time pass until the battle is over and the awards are paid. */
async function endEvening() {
  await player.visitor.settled()
  player.host.passTo(20.5 * SECONDS.hour)
  player.host.passSeconds(5)
}
async function ownScore() {
  player.visitor.send(SportsScoresRequest, {})
  return (await player.visitor.latest(SportsScoresAnswer)).selfScore
}

it('a player is taken from the camp to the field, and back with the result', async () => {
  const { visitor, role } = player
  visitor.send(SportsLeadersRequest, {})
  expect((await visitor.next(SportsLeadersAnswer)).leaders).toHaveLength(3)
  visitor.send(SportsChallengeRequest, { roleId: neighbour.roleId })
  expect((await visitor.next(SportsKillsAnswer)).challenges).toBe(0)

  await player.enter(WARSPORTS_ID)
  expect(placeOf(role).mapId).toBe(places.sportsCamp)
  for (const _ of [1, 2]) visitor.send(SportsChallengeRequest, { roleId: neighbour.roleId })
  expect(await visitor.next(SportsOpponentAnswer)).toMatchObject({ name: neighbour.roleName })
  await visitor.arrive()
  expect(placeOf(role).mapId).toBe(places.sportsField)
  const rivals = player.enemies
  slay(role, rivals)
  for (const rival of rivals) rival.heal()
  slay(role, rivals)
  await visitor.settled()
  expect(visitor.count(WarCompleteAnswer)).toBe(0)
  expect(await result()).toMatchObject({ isWin: true, value4: 1, otherName: neighbour.roleName })
  await player.pass(3)
  await visitor.settled()
  expect(visitor.count(WarCompleteAnswer)).toBe(0)
  expect([placeOf(role).mapId, visitOf(neighbour)]).toEqual([places.sportsCamp, undefined])
})

it.each([
  ['never comes to the field', async () => {}],
  [
    'loses the connection after the first blow',
    async () => {
      await player.visitor.arrive()
      await player.pass(1)
      sceneRoleOf(neighbour).lose(1, player.one)
      await player.loseConnection()
    },
  ],
])('a player who %s loses the fight', async (_, hide) => {
  await player.enter(WARSPORTS_ID)
  player.visitor.send(SportsChallengeRequest, { roleId: neighbour.roleId })
  await player.visitor.next(SportsOpponentAnswer)
  await hide()
  player.host.passSeconds(110)
  if (!player.role.player) await player.comeBack()
  await player.visitor.arrive()
  expect((await result()).isWin).toBe(false)
})

it("nobody can attack before the slower fighter's countdown is over, and a fighter who reconnects delays nobody else", async () => {
  const rival = await challenger()
  const strikes = () => [rival.strike(player.one), player.strike(rival.one)]
  await player.pass(5)
  await rival.visitor.arrive()
  expect(strikes()).toEqual([false, false])
  await player.pass(4)
  expect(strikes()).toEqual([true, true])
  await rival.loseConnection()
  await rival.comeBack()
  await rival.visitor.arrive()
  await player.pass(2)
  expect(strikes()).toEqual([false, true])
})

it('a player who returns to a duel gets its remaining time', async () => {
  const rival = await challenger()
  await rival.visitor.arrive()
  await player.pass(60)
  await player.loseConnection()
  await player.comeBack()
  expect((await player.visitor.latest(CopyTimeAnswer)).left).toBe(50)
})

it('nobody fights a duel on horseback', async () => {
  const rival = await challenger()
  const { one, role, visitor } = rival
  await visitor.arrive()
  role.styles.set(COMMONSTATICTYPE.style_Horse, 1)
  one.ride(true)
  await player.pass(4)
  rival.strike(player.one)
  expect(one.isRiding).toBe(false)
  await player.pass(6)
  visitor.send(RideRequest, { isRiding: true })
  await visitor.settled()
  expect([one.isFighting, one.isRiding]).toEqual([false, false])
})

it('a challenger who never comes to the field loses soon, and cannot return at once', async () => {
  const { visitor } = await challenger()
  await player.pass(21)
  expect(await result()).toMatchObject({ isWin: true, otherName: '沈青梧' })
  await player.pass(60)
  visitor.send(SportsChallengeRequest, { roleId: player.role.roleId })
  await visitor.settled()
  expect(placeOf(player.role).mapId).toBe(places.sportsCamp)
})

it('neighbours come and fight, and running away counts as a defeat', async () => {
  await player.enter(WARSPORTS_ID)
  await meet()
  while (!player.one.isDead) await player.pass(1)
  expect(await result()).toMatchObject({ isWin: false, value1: 0 })
  await player.pass(3)
  expect(player.one.isDead).toBe(false)

  await meet()
  player.visitor.send(CopyExitRequest, {})
  await player.pass(1)
  expect(await result()).toMatchObject({ isWin: false, value4: 2 })
  expect(placeOf(player.role).mapId).toBe(places.bamboo)
})

it('players who look for an opponent meet each other, unless one has gone offline', async () => {
  await player.enter(WARSPORTS_ID)
  const rival = await Contender.join(player.host, '沈青梧')
  await rival.enter(WARSPORTS_ID)
  await seekWith(rival)
  await player.pass(2)
  expect((await player.visitor.next(SportsOpponentAnswer)).name).toBe('沈青梧')
  await player.visitor.arrive()
  await rival.visitor.arrive()
  slay(player.role, player.enemies)
  await player.pass(3)
  for (const { visitor } of [player, rival]) await visitor.next(WarCompleteAnswer)
  await seekWith(rival)
  await rival.loseConnection()
  await player.pass(2)
  expect((await player.visitor.next(SportsOpponentAnswer)).name).not.toBe('沈青梧')
})

it('a player who looks for an opponent does not meet those who are blocked', async () => {
  const rude = await Contender.join(player.host, '拦路虎')
  for (const one of [player, rude]) await one.enter(WARSPORTS_ID)
  player.visitor.send(BlackListRequest, { roleId: rude.role.roleId })
  player.visitor.send(SportsMatchRequest, { type: 1 })
  await player.visitor.settled()
  rude.visitor.send(SportsChallengeRequest, { roleId: player.role.roleId })
  rude.visitor.send(SportsMatchRequest, { type: 1 })
  await rude.visitor.settled()
  await player.pass(2)
  expect((await player.visitor.next(SportsOpponentAnswer)).name).not.toBe('拦路虎')
})

it('players in the camp see whose row of victories grows', async () => {
  await player.enter(WARSPORTS_ID)
  const friend = await Contender.join(player.host, '沈青梧')
  await friend.enter(WARSPORTS_ID)
  await friend.visitor.settled()
  await win()
  const { rows, challenges } = await friend.visitor.latest(SportsKillsAnswer)
  expect([rows[0], challenges]).toMatchObject([{ name: '云中鹤', killStreak: 1, score: 20 }, 0])
})

it('a search does not find the previous opponent again', async () => {
  await player.enter(WARSPORTS_ID)
  const names: string[] = []
  while (names.length < 12) names.push((await win()).otherName)
  expect(names.filter((name, i) => name === names[i - 1])).toEqual([])
  expect(new Set(names).size).toBeGreaterThan(2)
})

it('a search continues after a refused challenge', async () => {
  await player.enter(WARSPORTS_ID)
  const rival = await Contender.join(player.host, '沈青梧')
  await rival.enter(WARSPORTS_ID)
  rival.visitor.send(SportsChallengeRequest, { roleId: neighbour.roleId })
  await rival.visitor.settled()
  player.visitor.send(SportsMatchRequest, { type: 1 })
  player.visitor.send(SportsChallengeRequest, { roleId: neighbour.roleId })
  await player.visitor.settled()
  await player.pass(2)
  expect((await player.visitor.next(SportsOpponentAnswer)).name).not.toBe(neighbour.roleName)
})

it('a player can be challenged by the same opponent once a minute, and never by a blocked one', async () => {
  await player.enter(WARSPORTS_ID)
  const rival = await Contender.join(player.host, '沈青梧')
  await rival.enter(WARSPORTS_ID)
  const challenge = async (pause: number) => {
    await player.pass(pause)
    player.visitor.send(SportsChallengeRequest, { roleId: rival.role.roleId })
    await player.visitor.settled()
    if (placeOf(rival.role).mapId !== places.sportsField) return false
    for (const { visitor } of [player, rival]) await visitor.arrive()
    slay(player.role, player.enemies)
    await player.pass(3)
    return true
  }
  const fights = [await challenge(0), await challenge(0), await challenge(60)]
  rival.visitor.send(BlackListRequest, { roleId: player.role.roleId })
  await rival.visitor.settled()
  expect([...fights, await challenge(60)]).toEqual([true, false, true, false])
})

it('ten fights a day are paid; further ones only give points', async () => {
  await player.enter(WARSPORTS_ID)
  const gains: number[][] = []
  while (gains.length < 11) {
    const { value1, value3, value4 } = await win()
    gains.push([value1, value3, value4])
  }
  // Each victory in a row gives more points.
  expect(gains.slice(-2)).toEqual([
    [28, 20, 10],
    [30, 0, 11],
  ])
})

it('twenty victories over the same player bring points, and further ones do not', async () => {
  const { role } = await Contender.join(player.host, '沈青梧')
  const ranking = new SportsRanking(player.host.realm)
  const points = Array.from({ length: 21 }, () => ranking.countVictory(player.role, role))
  expect(points.slice(-2)).toEqual([30, 0])
})

it('players who look for an opponent stop meeting each other when victories bring no more points', async () => {
  const rival = await Contender.join(player.host, '沈青梧')
  for (const one of [player, rival]) await one.enter(WARSPORTS_ID)
  const names: string[] = []
  while (names.length < 21) {
    await seekWith(rival)
    await player.pass(2)
    names.push((await player.visitor.next(SportsOpponentAnswer)).name)
    for (const { visitor } of [player, rival]) await visitor.arrive()
    slay(player.role, player.enemies)
    await player.pass(3)
  }
  expect(names.map((name) => name === '沈青梧')).toEqual([...Array(20).fill(true), false])
})

it('everybody who has fought is paid at the end, and winners get awards for their places', async () => {
  const { xyValue, bindYb } = player.role.money
  const gained = () => [player.role.money.xyValue - xyValue, player.role.money.bindYb - bindYb]
  await endEvening()
  expect([gained(), player.lettersAbout('武林争锋')]).toEqual([[0, 0], []])

  await player.enter(WARSPORTS_ID)
  await lose()
  await endEvening()
  expect([gained(), player.lettersAbout('武林争锋')]).toEqual([[50, 50], []])
  player.visitor.send(SportsRankingRequest, {})
  expect((await player.visitor.next(SportsRankingAnswer)).selfRank).toBe(UNLISTED)

  await player.enter(WARSPORTS_ID)
  await win()
  await endEvening()
  expect(player.lettersAbout('武林争锋')).toMatchObject([{ content: expect.stringContaining('名'), items: [{}, {}] }])
})

it('points stay until the next battle begins', async () => {
  await player.enter(WARSPORTS_ID)
  await win()
  await endEvening()
  player.host.pass(12 * MS.hour)
  expect(await ownScore()).toBe(10)
  await player.enter(WARSPORTS_ID)
  expect(await ownScore()).toBe(0)
})

it('a duel that lasts longer than the battle still counts', async () => {
  await player.enter(WARSPORTS_ID)
  player.host.pass(29.9 * MS.minute)
  await meet()
  player.host.passSeconds(30)
  expect([isOpenNow(player.host.realm, WARSPORTS_ID), player.lettersAbout('武林争锋')]).toEqual([false, []])
  for (const enemy of player.enemies) enemy.heal()
  slay(player.role, player.enemies)
  expect((await result()).isWin).toBe(true)
  await player.pass(5)
  expect(player.lettersAbout('武林争锋')).toHaveLength(1)
  expect(visitOf(player.role)).toBeUndefined()
})

it('in a duel between players, the one who loses the connection loses', async () => {
  const rival = await Contender.join(player.host, '顾长风')
  for (const client of [player, rival]) {
    await client.enter(WARSPORTS_ID)
    await client.visitor.arrive()
    expect(placeOf(client.role).mapId).toBe(places.sportsCamp)
  }
  for (const { visitor } of [player, rival]) {
    visitor.send(SportsMatchRequest, { type: 1 })
    await visitor.settled()
  }
  await player.pass(2)
  await player.visitor.arrive()
  await rival.loseConnection()
  await player.pass(21)
  expect(await result()).toMatchObject({ isWin: true, value4: 1, otherName: '顾长风' })
  await rival.comeBack()
  rival.visitor.send(SportsScoresRequest, {})
  expect((await rival.visitor.next(SportsKillsAnswer)).challenges).toBe(1)
})
