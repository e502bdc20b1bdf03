import { beforeEach, expect, it } from 'vitest'
import { COPYTYPE } from '../../src/data/types/CopyType'
import { areAllies } from '../../src/data/world/attackRules'
import {
  ContestAwardsAnswer,
  ContestAwardsRequest,
  ContestFlagsAnswer,
  ContestPointAnswer,
  ContestRankingAnswer,
  ContestRankingRequest,
  ContestResultAnswer,
  ContestSidesAnswer,
  ContestSidesRequest,
} from '../../src/net/club/clubActivityMessages'
import { ClubCreateRequest, ClubExitRequest } from '../../src/net/club/clubMessages'
import { CopyExitRequest } from '../../src/net/copy/copyMessages'
import { bagOf } from '../bag/bagOf'
import { type Club, clubOf } from '../club/Club'
import { honoursOf } from '../club/honours'
import { addMember } from '../club/members'
import { visitOf } from '../copy/Visit'
import { placeOf } from '../scene/placeOf'
import { Contender } from '../testing/Contender'
import { slay } from '../testing/slay'
import type { Visitor } from '../testing/Visitor'

const SUIT_STONE = 240_001

let player: Contender
let visitor: Visitor
const foundGuild = () => visitor.send(ClubCreateRequest, { payment: 1, name: '听雨楼', notice: '' })
beforeEach(async () => {
  player = await Contender.open()
  visitor = player.visitor
  foundGuild()
})

function goToStronghold({ host, role, one }: Contender) {
  const [stronghold] = host.realm.templates.mapTemplateList.getMapTemplate(placeOf(role).mapId)?.afkPath ?? []
  if (!stronghold) throw new Error('There is nothing to fight for')
  one.standAt(stronghold)
}
/** Fights at a stronghold until the contest is over. */
async function fight(fighter = player, first: () => unknown = () => {}) {
  await fighter.enter(COPYTYPE.CLUB_ZHENGBA)
  await fighter.visitor.arrive()
  goToStronghold(fighter)
  await first()
  await fighter.pass(30)
  while (!fighter.visitor.count(ContestResultAnswer)) {
    slay(fighter.role, fighter.enemies)
    await fighter.pass(1)
  }
}
/** Lets the battle end in a draw, because nobody fights for the strongholds. */
function stayAway({ one }: Contender) {
  for (const fighter of one.scene.roles) {
    fighter.pilot = undefined
    fighter.standAt({ x: 0, y: 0 })
  }
}
/** Another player with a guild. */
async function newRival(clubName: string) {
  const rival = await Contender.join(player.host, `${clubName}主`)
  rival.visitor.send(ClubCreateRequest, { payment: 1, name: clubName, notice: '' })
  await rival.visitor.settled()
  return rival
}

it('a guild that is disbanded during the contest does not replace the winner', async () => {
  const { winner } = honoursOf(player.host.realm)
  await fight(player, () => visitor.send(ClubExitRequest, {}))
  expect((await visitor.next(ContestResultAnswer)).isWin).toBe(true)
  expect(honoursOf(player.host.realm).winner).toBe(winner)
})

it('players who leave or change their guild during the contest still see which side is theirs', async () => {
  const rival = await newRival('观潮阁')
  for (const one of [player, rival]) await one.enter(COPYTYPE.CLUB_ZHENGBA)
  const seesOwnSideFirst = async () => {
    visitor.send(ContestSidesRequest, {})
    const { sides } = await visitor.latest(ContestSidesAnswer)
    return sides.map(({ clubId }) => clubId === player.role.club.clubId)
  }
  visitor.send(ClubExitRequest, {})
  expect(await seesOwnSideFirst()).toEqual([true, false])
  addMember(clubOf(rival.role) as Club, player.role)
  expect(await seesOwnSideFirst()).toEqual([true, false])
})

it('nobody wins a draw, which leaves the title to its holder', async () => {
  const { winner } = honoursOf(player.host.realm)
  await fight(player, () => stayAway(player))
  expect(honoursOf(player.host.realm).winner).toBe(winner)
  expect((await visitor.next(ContestResultAnswer)).isWin).toBe(false)
})

it('the side with more fighters takes a stronghold, and strongholds win the contest', async () => {
  const { role } = player
  const stones = bagOf(role).count(SUIT_STONE)
  await fight()
  let { camps } = await visitor.next(ContestFlagsAnswer)
  expect((await visitor.next(ContestPointAnswer)).pointId).toBe(1)
  while (camps.get(1) !== 1) camps = (await visitor.next(ContestFlagsAnswer)).camps
  const { isWin, rows } = await visitor.next(ContestResultAnswer)
  expect([isWin, rows[0]?.roleName]).toEqual([true, '云中鹤'])
  // With enough points, a guild wins before the time is over.
  expect(visitOf(role)?.duration).toBeLessThan(180)
  // Nobody fights on while the players read the result.
  expect([...player.one.scene.roles].filter((other) => !areAllies(player.one, other))).toEqual([])

  visitor.send(ContestRankingRequest, {})
  const { ranking } = await visitor.latest(ContestRankingAnswer)
  expect(ranking).toMatchObject({ rows: [{ clubName: '听雨楼', winTimes: 1 }, {}, {}], leader: { roleName: '云中鹤' } })
  visitor.send(ContestAwardsRequest, { roleId: role.roleId, place: 1 })
  expect(await visitor.latest(ContestAwardsAnswer)).toEqual({ places: [1], shutDownTimes: 3 })

  // A second victory on the same evening does not count, also not in another guild of the same leader.
  await player.pass(20)
  await fight()
  expect((await visitor.next(ContestResultAnswer)).isWin).toBe(true)
  visitor.send(ContestRankingRequest, {})
  expect((await visitor.latest(ContestRankingAnswer)).ranking.rows[0]?.winTimes).toBe(1)
  await player.pass(20)
  visitor.send(ClubExitRequest, {})
  foundGuild()
  await fight()
  expect((await visitor.next(ContestResultAnswer)).isWin).toBe(true)
  const [letter, ...others] = player.lettersAbout('盟主之礼')
  expect([letter?.items.at(-1)?.templateId, others]).toEqual([110_002, []])
  expect(letter?.items.length).toBeGreaterThan(1)
  await player.pass(20)
  // The reward for taking part, once an evening.
  expect(bagOf(role).count(SUIT_STONE) - stones).toBe(1)
})

it('the first winner of an evening keeps the title, until a guild wins that has defeated players', async () => {
  const { realm } = player.host
  const guest = await newRival('过客居')
  await fight(player, async () => {
    // A player who leaves before the battle is not defeated.
    await guest.enter(COPYTYPE.CLUB_ZHENGBA)
    guest.visitor.send(CopyExitRequest, {})
    await guest.visitor.settled()
  })
  await fight(await newRival('听雪楼'))
  expect(honoursOf(realm)).toMatchObject({ winner: { name: '听雨楼' }, wins: 1, endedWins: 3 })
  for (const [loser = '', winner = ''] of [
    ['听涛阁', '观潮阁'],
    ['揽月阁', '望江阁'],
  ]) {
    await (await newRival(loser)).enter(COPYTYPE.CLUB_ZHENGBA)
    await fight(await newRival(winner))
  }
  expect(honoursOf(realm)).toMatchObject({ winner: { name: '观潮阁' }, wins: 1, endedWins: 3 })
  // The guild that has lost the final is second, however weak it is.
  visitor.send(ContestRankingRequest, {})
  const { rows } = (await visitor.latest(ContestRankingAnswer)).ranking
  expect(rows.slice(0, 2).map(({ clubName }) => clubName)).toEqual(['观潮阁', '听涛阁'])
})

it('neighbours never use up the first battle of a guild whose players come later', async () => {
  const { host, role } = player
  const { winner } = honoursOf(host.realm)
  const member = await Contender.join(host, '林小雨')
  addMember(winner as Club, member.role)
  const rival = await newRival('观潮阁')
  await fight(rival, () => stayAway(rival))
  await fight(member)
  expect(honoursOf(host.realm)).toMatchObject({ winner, wins: 4 })

  // Neighbours do not fight for the strongest guild if none of them belongs to it.
  role.fightValue = 1e9
  const late = await newRival('听雪楼')
  await late.enter(COPYTYPE.CLUB_ZHENGBA)
  const { sides } = await late.visitor.latest(ContestSidesAnswer)
  expect(sides[1]?.clubId).toBe(winner?.clubId)
})

it('players of different guilds fight each other, whichever guild is the strongest', async () => {
  const join = async (clubName: string) => {
    const other = await newRival(clubName)
    await other.enter(COPYTYPE.CLUB_ZHENGBA)
    return other
  }
  const opponentsOf = ({ one }: Contender) => [...one.scene.roles].filter((other) => !areAllies(one, other))
  await player.enter(COPYTYPE.CLUB_ZHENGBA)
  const rival = await join('观潮阁')
  for (const { visitor } of [player, rival]) await visitor.arrive()
  expect(opponentsOf(player)).toContain(rival.one)
  expect([player, rival].map((one) => opponentsOf(one).length)).toEqual([2, 2])
  // A guild that comes after the beginning has a battle of its own against neighbours.
  await player.pass(31)
  const late = await join('听雪楼')
  await late.visitor.arrive()
  expect(opponentsOf(late)).toHaveLength(2)
})

it('nobody can attack before the contest has begun', async () => {
  const rival = await newRival('观潮阁')
  for (const one of [player, rival]) {
    await one.enter(COPYTYPE.CLUB_ZHENGBA)
    await one.visitor.arrive()
  }
  goToStronghold(rival)
  await player.pass(20)
  expect(player.strike(rival.one)).toBe(false)
  await player.pass(10)
  expect(player.strike(rival.one)).toBe(true)
})

it('both sides stay equal when more members of a guild come', async () => {
  await visitor.settled()
  const club = clubOf(player.role) as Club
  const sizes: number[][] = []
  for (const name of ['', '林小雨', '慕容白']) {
    const member = name ? await Contender.join(player.host, name) : player
    if (name) addMember(club, member.role)
    await member.enter(COPYTYPE.CLUB_ZHENGBA)
    member.visitor.send(ContestSidesRequest, {})
    const { sides } = await member.visitor.latest(ContestSidesAnswer)
    sizes.push(sides.map(({ userNum }) => userNum))
  }
  expect(sizes).toEqual([
    [2, 2],
    [2, 2],
    [3, 3],
  ])
})
