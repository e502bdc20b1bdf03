import { beforeEach, expect, it, vi } from 'vitest'
import { MS } from '../../src/core/utils/times'
import {
  TeamApplyReplyRequest,
  TeamApplyRequest,
  TeamAutoAgreeRequest,
  TeamCopyAnswer,
  TeamCopyReply,
  TeamCopyRequest,
  TeamCreateRequest,
  TeamExitRequest,
} from '../../src/net/team/teamMessages'
import type { Role } from '../Role'
import { TestRealm } from '../testing/TestRealm'
import type { Visitor } from '../testing/Visitor'
import { gatherTeam } from './gatherTeam'
import { teamOf } from './Team'

let host: TestRealm
let leader: Visitor
let role: Role
let members: Visitor[]
const start = vi.fn()
const join = async (name: string) => {
  const member = await host.enter(name, name)
  member.send(TeamApplyRequest, { teamId: role.teamId })
  await expect.poll(() => host.newestRole.teamId).toBe(role.teamId)
  return member
}
/** Returns whether the question is open. */
const isAsked = async (visitor: Visitor) => (await visitor.next(TeamCopyAnswer)).success

beforeEach(async () => {
  start.mockClear()
  host = await TestRealm.open()
  leader = await host.enter('one', '林小雨')
  role = host.newestRole
  leader.send(TeamCreateRequest, { aimCopyId: 0, missionId: 0 })
  leader.send(TeamAutoAgreeRequest, { isAutoAgree: true })
  await expect.poll(() => teamOf(role)?.isAutoAgree).toBe(true)
  members = [await join('慕容白'), await join('顾长风')]
  const team = teamOf(role)
  if (team) gatherTeam(team, start)
  for (const member of [leader, ...members]) expect(await isAsked(member)).toBe(true)
})

it('the team does not wait for a member who has left, and asks one who has joined', async () => {
  const [first, second] = members as [Visitor, Visitor]
  second.send(TeamExitRequest, {})
  expect(await isAsked(second)).toBe(false)
  const third = await join('苏晚晴')
  expect(await isAsked(third)).toBe(true)
  first.send(TeamCopyRequest, { reply: 2 })
  await isAsked(leader)
  expect(start).not.toHaveBeenCalled()
  third.close()
  await expect.poll(() => start).toHaveBeenCalledTimes(1)
})

it('a member who reconnects is asked when the map is loaded', async () => {
  const [first] = members as [Visitor, Visitor]
  const member = [...(teamOf(role)?.members.keys() ?? [])].find(({ account }) => account === '慕容白') as Role
  first.close()
  await expect.poll(() => member.player).toBeUndefined()
  const back = await host.enterAgain(member)
  await back.settled()
  expect(back.count(TeamCopyAnswer)).toBe(0)
  await back.arrive()
  expect(await isAsked(back)).toBe(true)
})

it('repeated questions from the leader arrive once, and again only after members had time to leave', async () => {
  const [first] = members as [Visitor, Visitor]
  const team = teamOf(role)
  const pester = async () => {
    for (let i = 0; team && i < 20; i++) gatherTeam(team, start)
    await first.settled()
    return first.count(TeamCopyAnswer)
  }
  expect(await pester()).toBe(0)
  first.send(TeamCopyRequest, { reply: TeamCopyReply.refuse })
  expect(await isAsked(first)).toBe(false)
  expect(await pester()).toBe(0)
  host.pass(15 * MS.second)
  expect(await pester()).toBe(1)
})

it('a member who does not answer comes along after a while', () => {
  for (const seconds of [30, 10, 40]) host.pass(seconds * MS.second)
  expect(start).toHaveBeenCalledTimes(1)
})

it('the team does not go without its leader', async () => {
  leader.close()
  for (const member of members) expect(await isAsked(member)).toBe(false)
  for (const member of members) member.send(TeamCopyRequest, { reply: 2 })
  await members[1]?.settled()
  expect(start).not.toHaveBeenCalled()
})

it('an applicant who is offline when accepted does not join', async () => {
  const late = await host.enter('late', '晚来人')
  const applicant = host.newestRole
  leader.send(TeamAutoAgreeRequest, { isAutoAgree: false })
  members[0]?.send(TeamExitRequest, {})
  await expect.poll(() => teamOf(role)?.isFull || teamOf(role)?.isAutoAgree).toBe(false)
  late.send(TeamApplyRequest, { teamId: role.teamId })
  await late.settled()
  late.close()
  await expect.poll(() => applicant.player).toBeUndefined()
  leader.send(TeamApplyReplyRequest, { isAccepted: true, roleId: applicant.roleId })
  await leader.settled()
  expect(teamOf(applicant)).toBeUndefined()
})
