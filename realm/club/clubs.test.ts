import { beforeEach, expect, it } from 'vitest'
import { MS, SECONDS } from '../../src/core/utils/times'
import { BAGTYPE } from '../../src/data/bag/BagType'
import { CONTEST_AWARDS } from '../../src/data/club/ClubActivityInfo'
import { EquipTemplateInfo } from '../../src/data/tables/EquipTemplateInfo'
import { TemplateRegistry } from '../../src/data/tables/TemplateRegistry'
import { fill, fillList, row } from '../../src/data/tables/templateFile'
import { CATEGORYTYPE } from '../../src/data/types/CategoryType'
import { COMMONSTATICTYPE } from '../../src/data/types/CommonStaticType'
import { TIMINGACTIVITYTPYE } from '../../src/data/types/TimingActivityType'
import { SystemMessageAnswer } from '../../src/net/chat/chatMessages'
import {
  ContestAwardsAnswer,
  ContestAwardsRequest,
  ContestDailyAwardAnswer,
  ContestRankingAnswer,
  ContestRankingRequest,
} from '../../src/net/club/clubActivityMessages'
import {
  ClubGuessRequest,
  ClubQuestionRequest,
  ClubQuizGainAnswer,
  HongbaoGetRequest,
  HongbaoIssueRequest,
  WareHouseDonateRequest,
  WareHouseExchangeRequest,
} from '../../src/net/club/clubGoodsMessages'
import {
  ClubApplyListAnswer,
  ClubApplyReplyRequest,
  ClubApplyRequest,
  ClubCreateAnswer,
  ClubCreateRequest,
  ClubExitRequest,
  ClubInviteReplyRequest,
  ClubInviteRequest,
  ClubListAnswer,
  ClubMyAppliesAnswer,
  ClubOwnDataAnswer,
  ClubPayment,
  ClubResultAnswer,
  ClubWelfareRequest,
} from '../../src/net/club/clubMessages'
import { ClubResult } from '../../src/net/club/clubResults'
import { DoCountsAnswer } from '../../src/net/daily/dailyMessages'
import { BuffsAnswer } from '../../src/net/player/playerMessages'
import { bagOf } from '../bag/bagOf'
import { neighboursOf } from '../neighbours/neighbours'
import { RoleAttribute } from '../player/growth'
import { Role } from '../Role'
import { TestRealm } from '../testing/TestRealm'
import type { Visitor } from '../testing/Visitor'
import { apply } from './applications'
import { type Club, clubOf, standingOf } from './Club'
import { countVictory, honoursOf } from './honours'
import { addMember } from './members'

const SWORD = 1
/** Needs level 60. */
const FINE_SWORD = 2
const WELCOME = 138
const VIP = 18

let host: TestRealm
beforeEach(async () => {
  const templates = new TemplateRegistry()
  fill(templates.activityRankAwardTemplateList, [{ type: CONTEST_AWARDS, itemList: [[100, 1]] }])
  fillList(templates.itemTemplateList, [
    row(EquipTemplateInfo, { templateId: SWORD, category: CATEGORYTYPE.WUQI }),
    row(EquipTemplateInfo, { templateId: FINE_SWORD, category: CATEGORYTYPE.WUQI, useLevel: 60 }),
  ])
  fill(templates.clubQuestionTemplateList, [{ id: 1, answer: '长江' }])
  fill(templates.playerLevelTemplateList, [{ level: 1, clubAnswerAward: [700, 10] }])
  const always = { day: [1, 2, 3, 4, 5, 6, 7], startTime: 0, endTime: SECONDS.day }
  fill(templates.activityTimeTemplateList, [{ activityType: TIMINGACTIVITYTPYE.CLUB_QUESTION, ...always }])
  fill(templates.dailyTemplateList, [{ dailyId: TIMINGACTIVITYTPYE.CLUB_QUESTION, count: 1 }])
  host = await TestRealm.open({ templates })
})

/** Enters with a new role that founds a guild. */
async function lead(account: string, name: string, clubName: string) {
  const visitor = await host.enter(account, name)
  visitor.send(ClubCreateRequest, { payment: 1, name: clubName, notice: '' })
  await visitor.next(ClubCreateAnswer)
  return { visitor, role: host.newestRole }
}

it('a founder sees the new guild in the list, but not in the ranking of an earlier contest', async () => {
  const visitor = await host.enter('one', '林小雨')
  host.newestRole.level = 10_000
  visitor.send(ClubCreateRequest, { payment: 1, name: '听雨楼', notice: '' })
  const { clubs } = await visitor.next(ClubListAnswer)
  expect([clubs.length > 1, clubs[0]?.clubName]).toEqual([true, '听雨楼'])
  visitor.send(ContestRankingRequest, {})
  const { rows } = (await visitor.latest(ContestRankingAnswer)).ranking ?? {}
  expect(rows?.map(({ clubName }) => clubName).sort()).toEqual(
    clubs
      .slice(1)
      .map(({ clubName }) => clubName)
      .sort(),
  )
})

it.each([
  ['ingots', ClubPayment.ingots, 'yb'],
  ['copper', ClubPayment.copper, 'tb'],
] as const)('a new guild costs %s if the founder has chosen that', async (_, payment, balance) => {
  const own = await TestRealm.open({ isGrown: true })
  const visitor = await own.enter()
  const { money } = own.newestRole
  const before = { ...money }
  visitor.send(ClubCreateRequest, { payment, name: '听雨楼', notice: '' })
  await visitor.next(ClubCreateAnswer)
  expect((['yb', 'bindYb', 'tb'] as const).filter((kind) => money[kind] < before[kind])).toEqual([balance])
})

it('handing out a red packet that no longer exists costs nothing', async () => {
  const { visitor, role } = await lead('one', '林小雨', '听雨楼')
  Object.assign(role, { vipLevel: 6 }).money.yb = 100
  visitor.send(HongbaoIssueRequest, { id: 0, type: VIP, money: 20, count: 1 })
  visitor.send(HongbaoIssueRequest, { id: 4711, type: WELCOME, money: 20, count: 10 })
  await visitor.settled()
  expect(role.money.yb).toBe(80)
})

it('an earned red packet cannot be kept by its owner alone', async () => {
  const { visitor, role } = await lead('one', '林小雨', '听雨楼')
  const [packet] = clubOf(role)?.hongbaos.values() ?? []
  if (!packet) throw new Error('The new member has no packet to hand out')
  packet.money = 100
  const { id, type } = packet.item
  for (const count of [1, 10]) {
    visitor.send(HongbaoIssueRequest, { id, type, money: 100, count })
    visitor.send(HongbaoGetRequest, { roleId: role.roleId, id, type })
  }
  await visitor.settled()
  expect(packet.item).toMatchObject({ totalNum: 10, hasGetList: [role.roleId] })
})

it('a donated piece keeps its upgrades when it is taken out again', async () => {
  const { visitor, role } = await lead('one', '林小雨', '听雨楼')
  const sword = bagOf(role).put(SWORD, { bagType: BAGTYPE.main, qhLevel: 3 })
  visitor.send(WareHouseDonateRequest, { itemId: sword.id })
  visitor.send(WareHouseExchangeRequest, { itemId: sword.id, count: 1 })
  await visitor.settled()
  expect(bagOf(role).in(BAGTYPE.main)).toMatchObject([{ templateId: SWORD, count: 1, qhLevel: 3 }])
})

it('points for the warehouse do not count in the next guild', async () => {
  const { visitor, role } = await lead('one', '林小雨', '听雨楼')
  expect(standingOf(role).wareHouseScore).toBeGreaterThan(0)
  visitor.send(ClubExitRequest, {})
  visitor.send(ClubCreateRequest, { payment: 1, name: '观潮阁', notice: '' })
  expect((await visitor.latest(ClubOwnDataAnswer)).wareHouseScore).toBe(0)
})

it('only members who could wear a piece can take it out of the warehouse', async () => {
  const { visitor, role } = await lead('one', '林小雨', '听雨楼')
  const { id: itemId } = bagOf(role).put(FINE_SWORD, { bagType: BAGTYPE.main })
  visitor.send(WareHouseDonateRequest, { itemId })
  const ownedAt = async (level: number) => {
    role.level = level
    visitor.send(WareHouseExchangeRequest, { itemId, count: 1 })
    const { type } = await visitor.latest(ClubResultAnswer)
    return [bagOf(role).count(FINE_SWORD), type]
  }
  expect([await ownedAt(59), await ownedAt(60)]).toEqual([
    [0, ClubResult.donated],
    [1, ClubResult.exchanged],
  ])
})

it('the guild quiz ends after ten answers for the whole day, also in another guild', async () => {
  const { visitor, role } = await lead('one', '林小雨', '听雨楼')
  const answer = async (times: number, member = visitor) => {
    const { exp } = role
    member.send(ClubQuestionRequest, {})
    for (let i = 0; i < times; i++) member.send(ClubGuessRequest, { guess: '长江' })
    await member.settled()
    return role.exp - exp
  }
  const packets = () => [...(clubOf(role)?.hongbaos.values() ?? [])].map(({ item }) => item.type)
  expect([await answer(12), await answer(1)]).toEqual([7000, 0])
  const { counts } = await visitor.latest(DoCountsAnswer)
  expect(counts.get(TIMINGACTIVITYTPYE.CLUB_QUESTION)).toBe(1)
  // The best players get a red packet to hand out.
  expect(packets()).toEqual([WELCOME, 19])
  visitor.send(ClubExitRequest, {})
  visitor.send(ClubCreateRequest, { payment: 1, name: '观潮阁', notice: '' })
  expect([await answer(12), packets()]).toEqual([0, []])
  // After a reconnect, the player still sees the earnings.
  const back = await host.enterAgain(role)
  back.send(ClubQuestionRequest, {})
  await back.settled()
  expect(back.count(ClubQuizGainAnswer)).toBe(1)
  host.pass(MS.day)
  expect(await answer(1, back)).toBe(700)
})

it('a player who has solved a question of the quiz leaves the next one to the others for ten seconds', async () => {
  const { visitor, role } = await lead('one', '林小雨', '听雨楼')
  const other = await host.enter('two', '慕容白')
  const otherRole = host.newestRole
  addMember(clubOf(role) as Club, otherRole)
  visitor.send(ClubQuestionRequest, {})
  const answer = async (member: Visitor) => {
    member.send(ClubGuessRequest, { guess: '长江' })
    await member.settled()
    return [role.exp, otherRole.exp]
  }
  expect([await answer(visitor), await answer(visitor), await answer(other)]).toEqual([
    [700, 0],
    [700, 0],
    [700, 700],
  ])
  // The early answer is confirmed at once, and counts later.
  expect((await visitor.latest(SystemMessageAnswer)).text).toContain('答对了')
  host.pass(10 * MS.second)
  expect(role.exp).toBe(1400)
})

it("the guild's welfare can be claimed once a day", async () => {
  const { visitor, role } = await lead('one', '林小雨', '听雨楼')
  const take = async () => {
    const { bindYb } = role.money
    for (const _ of [1, 2]) visitor.send(ClubWelfareRequest, {})
    await visitor.settled()
    return role.money.bindYb - bindYb
  }
  expect(await take()).toBe(20)
  host.pass(MS.day)
  expect(await take()).toBe(20)
})

it('players can apply to five guilds a day, even if the others never answer', async () => {
  const clubs: (Club | undefined)[] = []
  for (const name of '甲乙丙丁戊己') clubs.push(clubOf((await lead(name, `${name}掌门`, `${name}字帮`)).role))
  const visitor = await host.enter('guest', '慕容白')
  const applyTo = async (club: Club | undefined) => {
    visitor.send(ClubApplyRequest, { clubId: club?.clubId ?? 0 })
    return (await visitor.latest(ClubResultAnswer)).type
  }
  const { applied, tooManyApplies } = ClubResult
  for (const club of clubs) expect(await applyTo(club)).toBe(club === clubs.at(-1) ? tooManyApplies : applied)
  host.pass(MS.day)
  expect((await visitor.latest(ClubMyAppliesAnswer)).applyCount).toBe(0)
  expect(await applyTo(clubs.at(-1))).toBe(applied)
})

it('a guild keeps the latest hundred applicants, and nobody can pester its leader with applications', async () => {
  const { visitor, role } = await lead('one', '林小雨', '听雨楼')
  const club = clubOf(role) as Club
  const rude = await host.enter('two', '慕容白')
  await visitor.codes()
  for (let i = 0; i < 9; i++) {
    rude.send(ClubApplyRequest, { clubId: club.clubId })
    await rude.settled()
    visitor.send(ClubApplyReplyRequest, { isAccepted: false, roleId: 0 })
    await visitor.settled()
  }
  expect(visitor.count(ClubApplyListAnswer)).toBe(1)
  const strangers = Array.from({ length: 120 }, (_, i) => new Role(host.realm, 1000 + i, 0, host.newestRole))
  for (const stranger of strangers) apply(club, stranger)
  const ids = [...club.applicants].map(({ roleId }) => roleId)
  expect([ids.length, ids[0], ids.at(-1)]).toEqual([100, 1020, 1119])
})

it('nobody joins a guild that was disbanded after the invitation, and a player reads why', async () => {
  const { visitor, role } = await lead('one', '林小雨', '听雨楼')
  const { clubId } = role.club
  const guest = neighboursOf(host.realm).find(({ role }) => !role.club.clubId)?.role as Role
  const late = await host.enter('two', '慕容白')
  for (const { roleId } of [guest, host.newestRole]) visitor.send(ClubInviteRequest, { roleId })
  visitor.send(ClubExitRequest, {})
  await visitor.settled()
  host.pass(2000)
  expect(guest.club.clubId).toBe(0)
  late.send(ClubInviteReplyRequest, { isAccepted: true, roleId: role.roleId, clubId })
  expect((await late.latest(ClubResultAnswer)).type).toBe(ClubResult.applyGone)
})

it('members of the winning guild have more life and a buff, until another guild wins', async () => {
  const [one, two] = [await lead('one', '林小雨', '听雨楼'), await lead('two', '慕容白', '望江阁')]
  const life = () => one.role.attributes[RoleAttribute.life]
  const before = life() ?? 0
  countVictory(host.realm, clubOf(one.role) as Club)
  expect(life()).toBe(before * 1.1)
  const guest = await host.enter('three', '沈青梧')
  addMember(clubOf(one.role) as Club, host.newestRole)
  const { buffs } = await guest.latest(BuffsAnswer)
  expect(buffs.map(({ id }) => id)).toContain(host.realm.templates.buffTemplateList.CLUB_ZHENGBA_WIN)
  countVictory(host.realm, clubOf(two.role) as Club)
  expect(life()).toBe(before)
})

it('each winner of the contest has new rewards to give', async () => {
  const places: number[][] = []
  for (const [i, name] of ['林小雨', '慕容白'].entries()) {
    const { visitor, role } = await lead(name, name, ['听雨楼', '望江阁'][i] ?? '')
    countVictory(host.realm, clubOf(role) as Club)
    for (const roleId of [0, role.roleId]) {
      visitor.send(ContestAwardsRequest, { roleId, place: 0 })
      places.push((await visitor.latest(ContestAwardsAnswer)).places)
    }
  }
  expect(places).toEqual([[], [0], [], [0]])
})

it('members of the winning guild can claim its daily reward from joining to leaving', async () => {
  const visitor = await host.enter()
  addMember(honoursOf(host.realm).winner as Club, host.newestRole)
  expect(await visitor.latest(ContestDailyAwardAnswer)).toMatchObject({ canGet: true })
  visitor.send(ClubExitRequest, {})
  expect(await visitor.latest(ContestDailyAwardAnswer)).toMatchObject({ canGet: false })
})

it('the next guild moves up in the ranking of the contest when the winner is disbanded', async () => {
  const { visitor, role } = await lead('one', '林小雨', '听雨楼')
  countVictory(host.realm, clubOf(role) as Club)
  visitor.send(ClubExitRequest, {})
  const { rows, leader } = (await visitor.latest(ContestRankingAnswer)).ranking
  expect([rows[0]?.clubName, leader?.roleName]).toEqual(['青云阁', '叶惊鸿'])
})

it('the leader of the winning guild is sent with the first clothes and weapon of the career', async () => {
  const visitor = await (await TestRealm.open()).enter()
  visitor.send(ContestRankingRequest, {})
  const { leader } = (await visitor.latest(ContestRankingAnswer)).ranking
  expect([leader?.roleName, ...(leader?.styles ?? [])]).toEqual(
    expect.arrayContaining([
      '叶惊鸿',
      [COMMONSTATICTYPE.style_Fashion, 160_024],
      [COMMONSTATICTYPE.style_ShenBing, 161_003],
    ]),
  )
})
