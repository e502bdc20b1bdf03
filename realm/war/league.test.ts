import { beforeEach, expect, it } from 'vitest'
import { places } from '../../content/tables/places'
import { COPYTYPE } from '../../src/data/types/CopyType'
import { LEAGUE_ROUNDS } from '../../src/data/war/WarClubLeagueInfo'
import { ClubCreateRequest, ClubListAnswer, ClubListRequest } from '../../src/net/club/clubMessages'
import { CopyExitRequest } from '../../src/net/copy/copyMessages'
import {
  LeagueBattleAnswer,
  LeagueFinalAnswer,
  LeagueMatchAnswer,
  LeagueRankingAnswer,
  LeagueRankingRequest,
  LeagueResultAnswer,
  LeagueRoundAnswer,
  LeagueRoundRequest,
} from '../../src/net/war/warMessages'
import { clubOf } from '../club/Club'
import { addMember, leave } from '../club/members'
import { visitOf } from '../copy/Visit'
import { neighboursOf } from '../neighbours/neighbours'
import { arrivalOn } from '../scene/arrivalOn'
import { placeOf } from '../scene/placeOf'
import { Contender } from '../testing/Contender'
import { slay } from '../testing/slay'
import { leagueOf } from './leagueOf'

let player: Contender
beforeEach(async () => {
  player = await Contender.open()
  player.visitor.send(ClubCreateRequest, { payment: 1, name: '听雨楼', notice: '' })
  await player.enter(COPYTYPE.WAR_CLUB_LEAGUR)
})

/** Holds the middle of the field. */
async function hold(seconds: number) {
  await player.visitor.arrive()
  player.one.standAt(arrivalOn(places.leagueField))
  for (let i = 0; i < seconds; i++) {
    slay(player.role, player.enemies)
    await player.pass(1)
  }
}

/** Begins a round against a player of another guild. */
async function meetRival() {
  const rival = await Contender.join(player.host, '沈青梧')
  rival.visitor.send(ClubCreateRequest, { payment: 1, name: '摘星阁', notice: '' })
  await rival.enter(COPYTYPE.WAR_CLUB_LEAGUR)
  await player.pass(30)
  await rival.visitor.arrive()
  return rival
}

it('the guild league continues round by round', async () => {
  player.visitor.send(LeagueRankingRequest, { type: 0 })
  expect((await player.visitor.next(LeagueRankingAnswer)).clubs.length).toBeGreaterThan(1)
  expect(placeOf(player.role).mapId).toBe(places.leagueCamp)
  await player.pass(30)
  const match = await player.visitor.next(LeagueMatchAnswer)
  expect(match).toMatchObject({ round: 1, own: [{ name: '云中鹤' }, {}, {}] })
  expect(placeOf(player.role).mapId).toBe(places.leagueField)
  // After a reconnect, the player gets the fighters again.
  await player.loseConnection()
  await player.comeBack()
  expect(await player.visitor.next(LeagueMatchAnswer)).toEqual(match)
  await hold(90)
  const { result, own } = await player.visitor.next(LeagueResultAnswer)
  expect([result, (own[0]?.killNum ?? 0) > 0]).toEqual([0, true])
  player.visitor.send(LeagueRoundRequest, {})
  expect(await player.visitor.latest(LeagueRoundAnswer)).toMatchObject({ index: 2, restTime: 30 })
  expect(placeOf(player.role).mapId).toBe(places.leagueCamp)
})

it('a round counts for a player who has lost the connection, and pays after the return', async () => {
  const { role } = player
  await player.pass(30)
  await hold(60)
  await player.loseConnection()
  const { exp } = role
  player.host.passSeconds(40)
  expect([leagueOf(role).rounds, leagueOf(role).wins, role.exp]).toEqual([1, 1, exp])
  await player.comeBack()
  await player.visitor.arrive()
  expect((await player.visitor.next(LeagueResultAnswer)).result).toBe(0)
  expect(role.exp).toBeGreaterThan(exp)
})

it('members of a guild wait for the same round, even if one comes later, during a round or after a lost connection', async () => {
  const friend = await Contender.join(player.host, '沈青梧')
  const club = clubOf(player.role)
  if (club) addMember(club, friend.role)
  const pauses = async () => {
    for (const { visitor } of [player, friend]) visitor.send(LeagueRoundRequest, {})
    const answers = [player, friend].map(({ visitor }) => visitor.latest(LeagueRoundAnswer))
    return (await Promise.all(answers)).map(({ restTime }) => restTime)
  }
  const fighters = async ({ visitor }: Contender) =>
    (await visitor.next(LeagueMatchAnswer)).own.map(({ name }) => name).slice(0, 2)

  await player.pass(10)
  const countFighters = async () => (await player.visitor.latest(LeagueRoundAnswer)).joinNum
  expect(await countFighters()).toBe(1)
  await friend.enter(COPYTYPE.WAR_CLUB_LEAGUR)
  expect(await countFighters()).toBe(2)
  expect(await pauses()).toEqual([20, 20])
  await friend.loseConnection()
  await player.pass(30)
  expect(await fighters(player)).not.toContain('沈青梧')
  await friend.comeBack()
  expect(await pauses()).toEqual([0, 110])
  await player.pass(90)
  expect(await pauses()).toEqual([20, 20])
  await player.pass(20)
  for (const one of [player, friend]) expect(await fighters(one)).toEqual(['云中鹤', '沈青梧'])
})

it('a new guild begins with no points, whoever joins it, and the list of guilds shows the same number', async () => {
  const { host, role, visitor } = player
  const loner = neighboursOf(host.realm).find((neighbour) => !neighbour.role.club.clubId)
  const club = clubOf(role)
  if (club && loner) addMember(club, loner.role)
  const readScores = async () => {
    visitor.send(LeagueRoundRequest, {})
    visitor.send(ClubListRequest, {})
    const { clubs } = await visitor.latest(ClubListAnswer)
    const listed = clubs.find(({ clubName }) => clubName === role.club.clubName)
    return [(await visitor.latest(LeagueRoundAnswer)).totalScore, listed?.matchLevel]
  }
  expect(await readScores()).toEqual([0, 0])
  await player.pass(30)
  await hold(90)
  expect(await readScores()).toEqual([100, 100])
  // Disbands the guild, so that the next one could take over its points.
  for (const member of clubOf(role)?.members ?? []) leave(member)
  visitor.send(ClubCreateRequest, { payment: 1, name: '飞鱼门', notice: '' })
  expect(await readScores()).toEqual([0, 0])
})

it('a player who waits in the camp reads the round and the points of friends who come back', async () => {
  const friend = await Contender.join(player.host, '沈青梧')
  const club = clubOf(player.role)
  if (club) addMember(club, friend.role)
  await player.pass(30)
  await friend.enter(COPYTYPE.WAR_CLUB_LEAGUR)
  await hold(90)
  expect(await friend.visitor.latest(LeagueRoundAnswer)).toMatchObject({ totalScore: 100, index: 1, restTime: 30 })
  // The guild keeps its points if a friend leaves it.
  leave(player.role)
  friend.visitor.send(LeagueRoundRequest, {})
  expect((await friend.visitor.latest(LeagueRoundAnswer)).totalScore).toBe(100)
})

it('neighbours fight for the strongest guild that has somebody there, and the others are marked as helpers', async () => {
  const absent = await Contender.join(player.host, '沈青梧')
  absent.visitor.send(ClubCreateRequest, { payment: 1, name: '摘星阁', notice: '' })
  await absent.visitor.settled()
  absent.role.fightValue = 1e9
  await player.pass(30)
  const { own, others } = await player.visitor.next(LeagueMatchAnswer)
  expect(others[0]?.clubName).toBe('青云阁')
  const isHelper = ({ name }: { name: string }) => name.endsWith('(助战)')
  expect([own, others].map((side) => side.map(isHelper))).toEqual([
    [false, true, true],
    [false, false, true],
  ])
})

it('neighbours of the own guild do not fight for the other side', async () => {
  const { host, role, visitor } = player
  const [leader] = neighboursOf(host.realm)
  role.club = { ...role.club, ...leader?.role.club }
  await player.pass(30)
  const { own, others } = await visitor.next(LeagueMatchAnswer)
  const isMate = ({ clubName }: { clubName: string }) => clubName === role.club.clubName
  expect([own.filter(isMate).length, others.filter(isMate).length]).toEqual([3, 0])
})

it('both sides read the same colours', async () => {
  const rival = await meetRival()
  await hold(1)
  const read = ({ visitor }: Contender) => visitor.latest(LeagueBattleAnswer)
  expect(await read(player)).toMatchObject({ ocuType: 1, ocuMyType: 1, ocuLeftNum: 1, ocuRightNum: 0 })
  expect(await read(rival)).toMatchObject({ ocuType: 1, ocuMyType: 2, ocuLeftNum: 0, ocuRightNum: 1 })
})

it('a player who loses the connection does not hold the middle of the field', async () => {
  const rival = await meetRival()
  await hold(1)
  const countEnemies = async () => (await rival.visitor.latest(LeagueBattleAnswer)).ocuRightNum
  expect(await countEnemies()).toBe(1)
  await player.loseConnection()
  player.host.passSeconds(1)
  expect(await countEnemies()).toBe(0)
})

it('a player who leaves a round has lost it, but can win the next one meanwhile', async () => {
  await player.pass(30)
  await hold(60)
  player.visitor.send(CopyExitRequest, {})
  await player.enter(COPYTYPE.WAR_CLUB_LEAGUR)
  await player.pass(40)
  expect((await player.visitor.next(LeagueResultAnswer)).result).toBe(1)
  expect(placeOf(player.role).mapId).toBe(places.leagueField)
})

it('the round goes on for a player whose friend has left it', async () => {
  const friend = await Contender.join(player.host, '沈青梧')
  const club = clubOf(player.role)
  if (club) addMember(club, friend.role)
  await friend.enter(COPYTYPE.WAR_CLUB_LEAGUR)
  await player.pass(30)
  await friend.visitor.arrive()
  player.visitor.send(CopyExitRequest, {})
  await player.pass(10)
  expect(placeOf(friend.role).mapId).toBe(places.leagueField)
  await player.pass(80)
  expect(placeOf(friend.role).mapId).toBe(places.leagueCamp)
  expect(neighboursOf(player.host.realm).filter(({ role }) => visitOf(role))).toEqual([])
})

it('players win if everybody on the other side has left', async () => {
  const rival = await meetRival()
  player.visitor.send(CopyExitRequest, {})
  await player.pass(1)
  expect((await rival.visitor.next(LeagueResultAnswer)).result).toBe(0)
})

it('after six rounds, the player reads the number of victories and the longest streak', async () => {
  for (const isWin of [true, true, false, true, true, true]) {
    await player.pass(30)
    if (isWin) await hold(90)
    else player.visitor.send(CopyExitRequest, {})
    if (isWin) continue
    await player.pass(90)
    await player.enter(COPYTYPE.WAR_CLUB_LEAGUR)
  }
  expect(await player.visitor.next(LeagueFinalAnswer)).toMatchObject({ wins: 5, winStreak: 3 })
})

it('after the last round, both sides read the same ranking', async () => {
  const rival = await meetRival()
  for (const { role } of [player, rival]) leagueOf(role).rounds = LEAGUE_ROUNDS - 1
  player.visitor.send(CopyExitRequest, {})
  await player.pass(1)
  const { clubs } = await rival.visitor.next(LeagueFinalAnswer)
  expect(clubs).toContainEqual({ clubName: '摘星阁', score: 100 })
  expect((await player.visitor.next(LeagueFinalAnswer)).clubs).toEqual(clubs)
})
