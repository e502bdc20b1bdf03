import { beforeEach, expect, it } from 'vitest'
import { MS } from '../../src/core/utils/times'
import { SystemMessageAnswer } from '../../src/net/chat/chatMessages'
import {
  TeamApplicationsAnswer,
  TeamCallRequest,
  TeamExitRequest,
  TeamInviteRequest,
  TeamKickOutRequest,
} from '../../src/net/team/teamMessages'
import { NEIGHBOUR_ANSWER_DELAY, neighboursOf } from '../neighbours/neighbours'
import { expFromMonster } from '../player/experience'
import { newPlayer } from '../player/newPlayer'
import { Role } from '../Role'
import { placeOf } from '../scene/placeOf'
import { TestRealm } from '../testing/TestRealm'
import type { Visitor } from '../testing/Visitor'
import { apply } from './applications'
import { createTeam, join } from './members'
import { type Team, teamOf } from './Team'

const aim = { aimCopyId: 0, missionId: 0 }

let host: TestRealm
let leader: Visitor
let role: Role
let team: Team
beforeEach(async () => {
  host = await TestRealm.open()
  leader = await host.enter('one', '林小雨')
  role = host.newestRole
  team = createTeam(role, aim)
})

async function enterAndJoin(name: string) {
  const visitor = await host.enter(name, name)
  join(team, host.newestRole)
  return { visitor, role: host.newestRole }
}
/** Resolves to the texts about the team that the player has read since the last call. */
async function readBy(visitor: Visitor) {
  await visitor.settled()
  const texts: string[] = []
  while (visitor.count(SystemMessageAnswer)) texts.push((await visitor.next(SystemMessageAnswer)).text)
  return texts.filter((text) => /队/.test(text))
}

it('members read who joins, leaves, is removed and leads', async () => {
  const mu = await enterAndJoin('慕容白')
  const gu = await enterAndJoin('顾长风')
  expect(await readBy(leader)).toEqual(['慕容白加入了队伍', '顾长风加入了队伍'])
  expect(await readBy(gu.visitor)).toEqual(['你已加入林小雨的队伍'])
  leader.send(TeamKickOutRequest, { roleId: gu.role.roleId })
  expect(await readBy(leader)).toEqual(['顾长风离开了队伍'])
  expect(await readBy(gu.visitor)).toEqual(['你已被请离队伍'])
  leader.send(TeamExitRequest, {})
  await leader.settled()
  expect((await readBy(mu.visitor)).slice(-2)).toEqual(['林小雨离开了队伍', '你已成为队长'])
})

it('a player takes over the team before a neighbour does', async () => {
  const [neighbour] = neighboursOf(host.realm).filter(({ role }) => !teamOf(role))
  if (neighbour) join(team, neighbour.role)
  await enterAndJoin('慕容白')
  leader.send(TeamExitRequest, {})
  await leader.settled()
  expect([team.members.size, team.leader.roleName]).toEqual([2, '慕容白'])
})

it('members read who goes offline and who returns', async () => {
  const mu = await enterAndJoin('慕容白')
  await readBy(leader)
  mu.visitor.close()
  await expect.poll(() => mu.role.player).toBeUndefined()
  await host.enterAgain(mu.role)
  expect(await readBy(leader)).toEqual(['队友慕容白已离线', '队友慕容白已上线'])
})

it('the leader reads who wants to join', async () => {
  await host.enter('two', '慕容白')
  apply(team, host.newestRole)
  expect(await readBy(leader)).toEqual(['慕容白申请加入队伍'])
})

it('kills bring 15% more experience for each other member on the same map', async () => {
  const alone = expFromMonster(role, 1000)
  const gain = () => expFromMonster(role, 1000) / alone
  const mu = await enterAndJoin('慕容白')
  await enterAndJoin('顾长风')
  expect(gain()).toBeCloseTo(1.3)
  placeOf(mu.role).mapId++
  expect(gain()).toBeCloseTo(1.15)
})

it('a second short absence does not end the membership', async () => {
  const disconnect = async (visitor: Visitor) => {
    visitor.close()
    await expect.poll(() => role.player).toBeUndefined()
    host.pass(3 * MS.second)
  }
  await disconnect(leader)
  const again = await host.enterAgain(role)
  host.pass(5 * MS.minute - 5 * MS.second)
  await disconnect(again)
  expect(teamOf(role)).toBe(team)
  host.pass(5 * MS.minute)
  expect(teamOf(role)).toBeUndefined()
})

it('a player on another server can invite a neighbour', async () => {
  const player = await host.connect()
  await player.login('two', 3)
  await player.selectRole((await player.createRole('慕容白')).roleId)
  const own = createTeam(host.newestRole, aim)
  const neighbour = neighboursOf(host.realm).find((neighbour) => !teamOf(neighbour.role))?.role as Role
  player.send(TeamInviteRequest, { serverId: 3, nickName: neighbour.roleName })
  await player.settled()
  host.pass(NEIGHBOUR_ANSWER_DELAY)
  expect(teamOf(neighbour)).toBe(own)
})

it('a neighbour applies when the leader calls for members', async () => {
  leader.send(TeamCallRequest, {})
  await leader.settled()
  host.pass(NEIGHBOUR_ANSWER_DELAY)
  expect(team.applicants.size).toBe(1)
})

it('an applicant who joins one team disappears from the lists of the others', async () => {
  await host.enter('two', '慕容白')
  const applicant = host.newestRole
  await host.enter('three', '顾长风')
  const other = createTeam(host.newestRole, aim)
  for (const target of [team, other]) apply(target, applicant)
  expect((await leader.latest(TeamApplicationsAnswer)).applications).toHaveLength(1)
  join(other, applicant)
  expect((await leader.latest(TeamApplicationsAnswer)).applications).toHaveLength(0)
})

it('a team keeps the latest hundred applicants', () => {
  for (let id = 1000; id <= 1100; id++) apply(team, new Role(host.realm, id, 0, newPlayer('', 1, `${id}`, 1)))
  const ids = [...team.applicants].map(({ roleId }) => roleId)
  expect([ids.length, ids[0], ids.at(-1)]).toEqual([100, 1001, 1100])
})
