import { beforeEach, expect, it } from 'vitest'
import { places } from '../../content/tables/places'
import { sumOf } from '../../src/core/utils/lists'
import { getPointDistance } from '../../src/core/utils/points'
import { MS } from '../../src/core/utils/times'
import { SWEEP_TICKET } from '../../src/data/copy/copyRules'
import { COPYTYPE } from '../../src/data/types/CopyType'
import { TIMINGACTIVITYTPYE } from '../../src/data/types/TimingActivityType'
import { BossAngerAnswer } from '../../src/net/boss/bossMessages'
import { SystemMessageAnswer } from '../../src/net/chat/chatMessages'
import { ClubCreateRequest, ClubExitRequest } from '../../src/net/club/clubMessages'
import {
  CopyBuyCountRequest,
  CopyEnterAnswer,
  CopyEnterCountAnswer,
  CopyEnterRequest,
  CopyExitAnswer,
  CopyExitRequest,
  CopyResultAnswer,
  CopyScoreAnswer,
  CopySettleRequest,
  CopySweepRequest,
  CopyTimeAnswer,
  CopyTimeRequest,
  MapReturnRequest,
} from '../../src/net/copy/copyMessages'
import { MonstersEnterAnswer } from '../../src/net/scene/monsterMessages'
import { RolesEnterAnswer } from '../../src/net/scene/roleMessages'
import {
  TeamApplyRequest,
  TeamCopyAnswer,
  TeamCopyRequest,
  TeamCreateRequest,
  TeamExitRequest,
  TeamInviteReplyRequest,
  TeamInviteRequest,
  TeamListAnswer,
  TeamListRequest,
} from '../../src/net/team/teamMessages'
import { bagOf } from '../bag/bagOf'
import { neighboursOf } from '../neighbours/neighbours'
import { grow } from '../player/growth'
import type { Role } from '../Role'
import { openScene } from '../scene/openScene'
import { placeOf } from '../scene/placeOf'
import { sceneRoleOf } from '../scene/SceneRole'
import { travel } from '../scene/travel'
import { createTeam, join } from '../team/members'
import { slay, winDungeon } from '../testing/slay'
import { TestRealm } from '../testing/TestRealm'
import type { Visitor } from '../testing/Visitor'
import { copyCountOf, entriesLeft } from './counts'
import { DungeonVisit, STAR_TIME } from './DungeonVisit'
import { visitOf } from './Visit'

const { COPY_BAPT, COPY_CLUBQUESTION, COPY_EXP, COPY_HORSE, COPY_LONG_WEN } = COPYTYPE
const { COPY_SHILIAN, COPY_WYMS, COPY_XWJD } = COPYTYPE
const TRIAL_TICKET = 240_202
const MANUAL_PAGE = 240_203

let host: TestRealm
let visitor: Visitor
let role: Role
beforeEach(async () => {
  host = await TestRealm.open()
  visitor = await host.enter()
  role = host.newestRole
  role.level = 300
  role.vipLevel = 3
  grow(role)
  bagOf(role).give(TRIAL_TICKET, 3)
})

const win = () => winDungeon(host, role)
const enter = (copyId: number, mission = 1) => visitor.send(CopyEnterRequest, { copyId, mission })

it.each([
  ['the tower', COPY_LONG_WEN, { value2: 5, value3: 2 }],
  ['experience', COPY_EXP, { value1: 30, value2: 0, value3: 30 * 300 * 200 }],
  ['refining', COPY_BAPT, { value1: 3, value2: 300 * 2000 }],
  ['the mount', COPY_HORSE, { value1: 15, value2: 100 }],
  ['the trial', COPY_SHILIAN, { value2: 300 * 5000, value3: 3 }],
])('%s: killing all monsters wins and shows the right values', async (_, copyId, values) => {
  enter(copyId)
  expect(await visitor.next(CopyEnterAnswer)).toMatchObject({ copyId, entries: 1, needCountDown: true })
  expect((await visitor.next(CopyTimeAnswer)).left).toBeGreaterThan(0)
  win()
  visitor.send(CopySettleRequest, {})
  visitor.send(CopyExitRequest, {})
  expect(await visitor.next(CopyResultAnswer)).toMatchObject({ copyId, victory: values })
  expect(await visitor.next(CopyExitAnswer)).toEqual({ copyId })
})

it('leaving the refining early pays for the killed spirits but sets no record', async () => {
  enter(COPY_BAPT)
  await visitor.next(CopyEnterAnswer)
  const visit = visitOf(role)
  for (let kills = 0; kills < 10; kills++) if (visit instanceof DungeonVisit) visit.kill()
  const { exp } = role
  visitor.send(CopyExitRequest, {})
  const { victory } = await visitor.next(CopyResultAnswer)
  expect([victory?.value2, victory?.items]).toEqual([(300 * 2000) / 4, []])
  expect([role.exp - exp, copyCountOf(role, COPY_BAPT).maxMissionId]).toEqual([(300 * 2000) / 4, 0])
})

it('leaving the wolves at once does not allow sweeping', async () => {
  enter(COPY_EXP)
  visitor.send(CopyExitRequest, {})
  await visitor.settled()
  const { enterCount, maxMissionId } = copyCountOf(role, COPY_EXP)
  expect([enterCount, maxMissionId]).toEqual([1, 0])
})

it('a player who is offline when the refining ends is still paid', async () => {
  enter(COPY_BAPT)
  await visitor.next(CopyEnterAnswer)
  await visitor.arrive()
  const visit = visitOf(role)
  for (let kills = 0; kills < 10; kills++) if (visit instanceof DungeonVisit) visit.kill()
  host.pass(500 * MS.second)
  const { exp } = role
  visitor.close()
  await expect.poll(() => role.player).toBeUndefined()
  host.passSeconds(150)
  await host.enterAgain(role)
  host.passSeconds(1)
  expect([visitOf(role), role.exp - exp]).toEqual([undefined, (300 * 2000) / 4])
})

it.each([
  ['has missed the result because the connection was already lost sees it', false, 1],
  ['has seen the result does not see it again', true, 0],
])('a player who %s after the return', async (_, isHeard, results) => {
  enter(COPY_SHILIAN)
  await visitor.next(CopyEnterAnswer)
  win()
  host.passSeconds(15)
  expect(visitOf(role)).toBeUndefined()
  if (isHeard) await visitor.settled()
  visitor.disconnect()
  await expect.poll(() => role.player).toBeUndefined()
  visitor = await host.enterAgain(role)
  await visitor.arrive()
  // The next map does not show it again.
  travel(role, openScene(host.realm, places.creek))
  await visitor.arrive()
  expect(visitor.count(CopyResultAnswer)).toBe(results)
})

it('a slow victory does not cost the stars of a faster one', async () => {
  for (const seconds of [0, 70]) {
    enter(COPY_SHILIAN)
    await visitor.next(CopyEnterAnswer)
    await visitor.arrive()
    host.passSeconds(seconds)
    win()
    visitor.send(CopyExitRequest, {})
    await visitor.next(CopyExitAnswer)
    host.pass(MS.hour)
  }
  expect(copyCountOf(role, COPY_SHILIAN)).toMatchObject({ enterCount: 2, maxMissionStar: 3 })
})

it('a dungeon has its own map, on which monsters appear after the countdown and attack', async () => {
  const { mapId } = placeOf(role)
  enter(COPY_SHILIAN)
  await visitor.next(CopyEnterAnswer)
  // Its map loads slowly.
  host.passSeconds(10)
  await visitor.arrive()
  const sceneRole = sceneRoleOf(role)
  // So do its pictures. The client asks for the time when the player sees them.
  host.passSeconds(2)
  visitor.send(CopyTimeRequest, {})
  await visitor.settled()
  host.passSeconds(2)
  expect([...sceneRole.scene.monsters]).toEqual([])
  host.passSeconds(1)
  const [monster] = sceneRole.scene.monsters
  if (!monster) throw new Error('Nobody has come')
  sceneRole.standAt(monster)
  expect((await visitor.next(MonstersEnterAnswer)).monsters.length).toBeGreaterThan(0)
  host.passSeconds(1)
  expect(sceneRole.hp, 'the client still shows a zero').toBe(sceneRole.maxHp)
  host.passSeconds(5)
  expect(sceneRole.hp).toBeLessThan(sceneRole.maxHp)
  sceneRole.lose(sceneRole.maxHp, monster)
  visitor.send(CopyExitRequest, {})
  await visitor.next(CopyExitAnswer)
  expect([placeOf(role).mapId, sceneRole.isDead]).toEqual([mapId, false])
})

it('the trial ends with the two villains of the chosen stage', async () => {
  enter(COPY_SHILIAN, 6)
  await visitor.next(CopyEnterAnswer)
  await visitor.arrive()
  host.passSeconds(3)
  const names = () => [...sceneRoleOf(role).scene.monsters].map(({ name }) => name).sort()
  for (let wave = 1; wave < 3; wave++) {
    expect(names()).toEqual(Array(4).fill('雪山恶狼'))
    slay(role)
    host.passSeconds(1)
  }
  expect(names()).toEqual(['雪山双煞', '雪山双煞', '雪山恶狼', '雪山恶狼'])
})

it('the trial gives fewer items for each lost star', async () => {
  const sums = []
  for (const lostStars of [0, 1, 2, 3]) {
    copyCountOf(role, COPY_SHILIAN).enterCount = 0
    bagOf(role).give(TRIAL_TICKET, 1)
    enter(COPY_SHILIAN)
    await visitor.next(CopyEnterAnswer)
    visitOf(role)?.onArrival()
    host.pass((3 + lostStars * STAR_TIME) * MS.second)
    win()
    visitor.send(CopyExitRequest, {})
    const { victory } = await visitor.next(CopyResultAnswer)
    sums.push(sumOf(victory?.items ?? [], ({ count }) => count))
  }
  expect(sums).toEqual([...new Set(sums)].sort((a, b) => b - a))
})

it.each([
  ['the trial', COPY_SHILIAN, [3, 2, 1, 0]],
  ['a floor of the manuals', COPY_WYMS, [3, 2]],
])('%s loses a star each minute, and finally the victory', async (_, copyId, stars) => {
  enter(copyId)
  await visitor.next(CopyEnterAnswer)
  await visitor.arrive()
  host.passSeconds(3 + 60 * stars.length)
  expect((await visitor.next(CopyResultAnswer)).victory).toBeUndefined()
  const answers = stars.map(() => visitor.next(CopyScoreAnswer))
  // The first star also lasts during the countdown.
  expect(await Promise.all(answers)).toEqual(stars.map((left) => ({ stars: left, time: left === 3 ? 63 : 60 })))
})

it('anger in the void realm grows, also with each killed boss, until the player has to leave', async () => {
  const { mapId } = placeOf(role)
  const { bindYb } = role.money
  enter(COPY_XWJD)
  await visitor.arrive()
  // Ingots paid for the missing tickets.
  expect(role.money.bindYb).toBeLessThan(bindYb)
  host.passSeconds(1)
  const { scene } = sceneRoleOf(role)
  expect(scene).toBe(openScene(host.realm, scene.mapId))
  const anger = async () => (await visitor.next(BossAngerAnswer)).value
  expect(await anger()).toBe(0)
  const [boss] = scene.monsters
  if (!boss) throw new Error('There is no boss')
  slay(role, [boss])
  expect(await anger()).toBe(20)
  visitor.send(MapReturnRequest, {})
  await visitor.settled()
  host.passSeconds(400)
  expect(visitOf(role)?.finishedAt).toBeDefined()
  host.passSeconds(40)
  expect(placeOf(role).mapId).toBe(scene.mapId)
  host.passSeconds(10)
  expect([visitOf(role), placeOf(role).mapId]).toEqual([undefined, mapId])
})

it('players who leave their guild leave its academy, too', async () => {
  host.begin(TIMINGACTIVITYTPYE.CLUB_QUESTION)
  visitor.send(ClubCreateRequest, { payment: 1, name: '听雨楼', notice: '' })
  enter(COPY_CLUBQUESTION)
  visitor.send(ClubExitRequest, {})
  await visitor.settled()
  expect(visitOf(role)).toBeDefined()
  host.passSeconds(1)
  expect(visitOf(role)).toBeUndefined()
})

it('sitting in the academy gives experience, but not by re-entering', async () => {
  host.begin(TIMINGACTIVITYTPYE.CLUB_QUESTION)
  visitor.send(ClubCreateRequest, { payment: 1, name: '听雨楼', notice: '' })
  enter(COPY_CLUBQUESTION)
  await visitor.next(CopyEnterAnswer)
  const { exp } = role
  host.passSeconds(30)
  expect(role.exp).toBeGreaterThan(exp)
  const before = role.exp
  for (let second = 0; second < 20; second++) {
    visitor.send(CopyExitRequest, {})
    enter(COPY_CLUBQUESTION)
    await visitor.settled()
    host.passSeconds(1)
  }
  expect(role.exp).toBe(before)
  visitor.close()
  await expect.poll(() => role.player).toBeUndefined()
  host.passSeconds(300)
  visitor = await host.enterAgain(role)
  host.passSeconds(1)
  expect(visitOf(role)).toBeUndefined()
})

it('a floor of the manuals leads to the next one, and leaving keeps the record and shows it', async () => {
  enter(COPY_WYMS)
  const floors = [await visitor.next(CopyEnterAnswer)]
  win()
  host.passSeconds(5)
  floors.push(await visitor.next(CopyEnterAnswer))
  expect(floors.map(({ missionId, entries }) => [missionId, entries])).toEqual([
    [COPY_WYMS, 1],
    [COPY_WYMS + 1, 0],
  ])
  visitor.send(CopySettleRequest, {})
  visitor.send(CopyExitRequest, {})
  expect(await visitor.next(CopyResultAnswer)).toMatchObject({ missionId: COPY_WYMS, victory: expect.anything() })
  expect(copyCountOf(role, COPY_WYMS)).toMatchObject({ enterCount: 1, maxMissionId: COPY_WYMS })
})

it('a floor pays once, also if the player settles it before the next one', async () => {
  const pages = () => bagOf(role).count(MANUAL_PAGE)
  const before = pages()
  enter(COPY_WYMS, 10)
  await visitor.next(CopyEnterAnswer)
  win()
  visitor.send(CopySettleRequest, {})
  expect((await visitor.next(CopyResultAnswer)).victory?.items).toMatchObject([
    { templateId: MANUAL_PAGE, count: 1 },
    {},
  ])
  host.passSeconds(5)
  expect((await visitor.next(CopyEnterAnswer)).missionId).toBe(COPY_WYMS + 1)
  expect(pages() - before).toBe(1)
})

/** Enters a dungeon together with a teammate who agrees. */
async function enterTogether(copyId: number, name: string, entriesUsed = 0) {
  const mate = await host.enter(name, name)
  const other = host.newestRole
  other.level = 300
  bagOf(other).give(TRIAL_TICKET, 1)
  copyCountOf(other, copyId).enterCount = entriesUsed
  visitor.send(TeamCreateRequest, { aimCopyId: copyId, missionId: copyId })
  visitor.send(TeamInviteRequest, { serverId: 1, nickName: name })
  await visitor.settled()
  mate.send(TeamInviteReplyRequest, { isAccepted: true, leaderId: role.roleId })
  await mate.settled()
  enter(copyId)
  await visitor.settled()
  mate.send(TeamCopyRequest, { reply: 2 })
  await mate.next(CopyEnterAnswer)
  return { mate, other }
}

it('teammates see each other in a dungeon, and each gets the reward', async () => {
  const { mate, other } = await enterTogether(COPY_SHILIAN, '同行人')
  await visitor.arrive()
  expect(await mate.arrive()).toMatchObject([{ roleId: other.roleId }])
  expect((await visitor.next(RolesEnterAnswer)).roles).toMatchObject([{ roleId: other.roleId }])
  win()
  const leave = async (visitor: Visitor) => {
    visitor.send(CopyExitRequest, {})
    expect((await visitor.next(CopyResultAnswer)).victory?.items.length).toBeGreaterThan(0)
  }
  await leave(visitor)
  await leave(mate)
  mate.close()
})

it('monsters go to the players who fight, not to a nearer one whose page stands still', async () => {
  const { mate, other } = await enterTogether(COPY_SHILIAN, '同行人')
  grow(other)
  await visitor.arrive()
  await mate.arrive()
  sceneRoleOf(role).standAt({ x: 2022, y: 928 })
  const { scene } = sceneRoleOf(other)
  const hunted = async () => {
    await visitor.settled()
    for (const monster of scene.monsters) monster.pushTo(sceneRoleOf(other))
    host.passSeconds(1)
    return new Set([...scene.monsters].map(({ target }) => target?.name))
  }
  host.passSeconds(10)
  expect(await hunted()).toEqual(new Set(['同行人']))
  host.passSeconds(10)
  expect(await hunted()).toEqual(new Set(['云中鹤']))
  mate.close()
})

it('a leader reads who cannot come, and does not enter alone', async () => {
  const mate = await host.enter('晚来人', '晚来人')
  const team = createTeam(role, { aimCopyId: COPY_SHILIAN, missionId: COPY_SHILIAN })
  join(team, host.newestRole)
  const tryToEnter = async () => {
    enter(COPY_SHILIAN)
    return (await visitor.latest(SystemMessageAnswer)).text
  }
  expect(await tryToEnter()).toMatch(/^晚来人不能同行：\d+级才能进入$/)
  host.newestRole.level = 300
  mate.close()
  await expect.poll(() => host.newestRole.player).toBeUndefined()
  expect(await tryToEnter()).toBe('晚来人不能同行：不在线')
  host.pass(2000)
  expect([visitOf(role), copyCountOf(role, COPY_SHILIAN).enterCount]).toEqual([undefined, 0])

  const third = neighboursOf(host.realm).find((neighbour) => neighbour.role.level > 100)?.role as Role
  join(team, third)
  expect(await tryToEnter()).toBe('晚来人不能同行：不在线')
  host.pass(2000)
  expect([...(visitOf(role)?.guests.keys() ?? [])]).toEqual([role, third])
})

it('a neighbour who has nobody to fight waits beside the player, so that neither hides the other', async () => {
  visitor.send(TeamCreateRequest, { aimCopyId: COPY_WYMS, missionId: COPY_WYMS })
  visitor.send(TeamInviteRequest, { serverId: 1, nickName: '叶惊鸿' })
  await visitor.settled()
  host.pass(2000)
  enter(COPY_WYMS)
  await visitor.settled()
  host.pass(1500)
  await visitor.arrive()
  host.passSeconds(8)
  win()
  host.passSeconds(4)
  const [own, neighbour] = [...(visitOf(role)?.guests.keys() ?? [])].map(sceneRoleOf)
  expect(own && neighbour && getPointDistance(own, neighbour)).toBeGreaterThan(60)
})

it('a helper in the trial gets chivalry but no experience', async () => {
  const { mate, other } = await enterTogether(COPY_SHILIAN, '助拳人', 2)
  const { exp, money } = other
  const { xyValue } = money
  win()
  mate.send(CopyExitRequest, {})
  expect((await mate.next(CopyResultAnswer)).victory).toMatchObject({ value2: 0, items: [] })
  expect([other.exp - exp, money.xyValue - xyValue]).toEqual([0, 10])
  mate.close()
})

it('sweeping needs a limited dungeon, three stars and a ticket', async () => {
  const bag = bagOf(role)
  bag.give(SWEEP_TICKET, 9)
  const tries = [
    [COPY_BAPT, 3],
    [COPY_EXP, 2],
    [COPY_SHILIAN, 3],
    [COPY_SHILIAN, 3],
  ] as const
  for (const [copyId, maxMissionStar] of tries) {
    const { missions = [] } = host.realm.templates.copyTemplateList.getItem(copyId) ?? {}
    Object.assign(copyCountOf(role, copyId), { maxMissionId: missions[0]?.id, maxMissionStar })
    bag.take(TRIAL_TICKET, bag.count(TRIAL_TICKET) - 1)
    visitor.send(CopySweepRequest, { copyId })
    await visitor.settled()
  }
  const counts = [COPY_BAPT, COPY_EXP, COPY_SHILIAN].map((copyId) => copyCountOf(role, copyId).enterCount)
  expect(counts).toEqual([0, 0, 1])
  expect([bag.count(SWEEP_TICKET), bag.count(TRIAL_TICKET)]).toEqual([6, 0])
})

it('a dead role cannot revive by entering a dungeon', async () => {
  await visitor.arrive()
  const sceneRole = sceneRoleOf(role)
  sceneRole.lose(sceneRole.maxHp, sceneRole)
  enter(COPY_HORSE)
  visitor.send(CopyExitRequest, {})
  await visitor.settled()
  expect([copyCountOf(role, COPY_HORSE).enterCount, sceneRole.isDead]).toEqual([0, true])
})

it('a player who reconnects follows the team to its current floor', async () => {
  const { mate, other } = await enterTogether(COPY_WYMS, '晚来人')
  mate.close()
  await expect.poll(() => other.player).toBeUndefined()
  for (let floor = 0; floor < 2; floor++) {
    win()
    host.passSeconds(5)
  }
  const back = await host.enterAgain(other)
  host.passSeconds(1)
  expect([visitOf(other)?.mission.id, visitOf(other) === visitOf(role)]).toEqual([COPY_WYMS + 2, true])
  back.close()
})

it('a neighbour asks its team before leading a player into a dungeon', async () => {
  visitor.send(TeamListRequest, {})
  const { teams } = await visitor.next(TeamListAnswer)
  const { teamId = 0, leaderName } = teams.find(({ aimCopyId }) => aimCopyId > 0) ?? {}
  visitor.send(TeamApplyRequest, { teamId })
  await visitor.settled()
  host.passSeconds(60)
  const { success, roleId } = await visitor.next(TeamCopyAnswer)
  expect([success, host.realm.roles.get(roleId)?.roleName]).toEqual([true, leaderName])
  visitor.send(TeamCopyRequest, { reply: 2 })
  await visitor.next(CopyEnterAnswer)
  visitor.send(TeamExitRequest, {})
})

it('a player without entries can only enter as a helper, and is paid once for a climb', async () => {
  const climb = () => {
    enter(COPY_WYMS)
    return visitor.settled()
  }
  for (const role of host.realm.roles.values()) copyCountOf(role, COPY_WYMS).enterCount = 1
  visitor.send(TeamCreateRequest, { aimCopyId: COPY_WYMS, missionId: COPY_WYMS })
  await climb()
  visitor.send(CopyExitRequest, {})
  await climb()
  expect(visitOf(role)).toBeUndefined()

  const { xyValue } = role.money
  visitor.send(TeamInviteRequest, { serverId: 1, nickName: '叶惊鸿' })
  await visitor.settled()
  host.pass(2000)
  await climb()
  host.pass(1500)
  const others = [...(visitOf(role)?.guests.keys() ?? [])].map(({ roleName }) => roleName)
  expect(others.sort()).toEqual(['叶惊鸿', role.roleName].sort())
  for (let floor = 0; floor < 2; floor++) {
    win()
    host.passSeconds(5)
  }
  expect([visitOf(role)?.mission.id, visitOf(role)?.guests.size]).toEqual([COPY_WYMS + 2, 2])
  expect(role.money.xyValue - xyValue).toBe(10)
  visitor.send(CopyExitRequest, {})

  // The other member has used up its entry too.
  await climb()
  host.pass(1500)
  expect(visitOf(role)).toBeUndefined()
})

it('each visit to the tower leads to the next storey, and leaving at once gives nothing', async () => {
  const storeys = []
  for (const mission of [1, 1, 5]) {
    enter(COPY_LONG_WEN, mission)
    storeys.push((await visitor.next(CopyEnterAnswer)).missionId - COPY_LONG_WEN)
    if (mission > 1) break
    win()
    visitor.send(CopyExitRequest, {})
  }
  expect(storeys).toEqual([0, 1, 2])
  visitor.send(CopyExitRequest, {})
  enter(COPY_EXP)
  visitor.send(CopyExitRequest, {})
  const results = [1, 2, 3].map(() => visitor.next(CopyResultAnswer))
  expect((await Promise.all(results)).at(-1)?.victory).toBeUndefined()
  expect((await visitor.next(CopyResultAnswer)).victory?.items).toEqual([])
})

it.each([
  ['in the dungeon', 20],
  ['at home', 400],
])('a player who has lost the connection after a victory gets the reward later, %s', async (_, absence) => {
  enter(COPY_HORSE)
  await visitor.next(CopyEnterAnswer)
  win()
  visitor.close()
  await expect.poll(() => role.player).toBeUndefined()
  host.passSeconds(absence)
  expect(visitOf(role) === undefined).toBe(absence > 300)
  visitor = await host.enterAgain(role)
  await visitor.arrive()
  host.passSeconds(1)
  expect((await visitor.next(CopyResultAnswer)).victory).toMatchObject({ value1: 15 })
})

it('a bought entry that was not used is kept for the next day', async () => {
  role.vipLevel = 4
  visitor.send(CopyBuyCountRequest, { copyId: COPY_EXP })
  await visitor.settled()
  const copy = host.realm.templates.copyTemplateList.getItem(COPY_EXP)
  const left = () => copy && entriesLeft(role, copy)
  expect(left()).toBe(3)
  for (const [used, next] of [
    [0, 3],
    [2, 3],
    [3, 2],
  ] as const) {
    copyCountOf(role, COPY_EXP).enterCount = used
    host.pass(MS.day)
    expect(left()).toBe(next)
  }
})

it('lets players in while they have entries, and back in after a lost connection', async () => {
  const leave = async () => {
    visitor.send(CopyExitRequest, {})
    await visitor.next(CopyExitAnswer)
  }
  for (const _ of [1, 2]) {
    enter(COPY_EXP)
    await visitor.next(CopyEnterAnswer)
    await leave()
    // Rejected, because there is a wait between two entries.
    enter(COPY_EXP)
    await visitor.settled()
    expect(visitOf(role)).toBeUndefined()
    host.pass(300 * MS.second)
  }
  enter(COPY_EXP)
  visitor.send(CopyBuyCountRequest, { copyId: COPY_EXP })
  const counts = [1, 2, 3].map(() => visitor.next(CopyEnterCountAnswer))
  expect((await Promise.all(counts)).at(-1)).toMatchObject({ enterCount: 2, currentVipBuyCount: 1 })

  enter(COPY_EXP)
  await visitor.next(CopyEnterAnswer)
  visitor.close()
  visitor = await host.enterAgain(role)
  expect(await visitor.next(CopyEnterAnswer)).toMatchObject({ copyId: COPY_EXP, entries: 0, needCountDown: false })
})
