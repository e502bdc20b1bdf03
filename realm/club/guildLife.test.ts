import { beforeEach, expect, it } from 'vitest'
import { app, gameData } from '../../src/core/app'
import { MS } from '../../src/core/utils/times'
import { BAGTYPE } from '../../src/data/bag/BagType'
import { HongbaoStatus } from '../../src/data/club/ClubHongbaoItemInfo'
import { ClubJob } from '../../src/data/club/ClubJob'
import { VIP_HONGBAO } from '../../src/data/club/hongbaoKinds'
import { CATEGORYTYPE } from '../../src/data/types/CategoryType'
import {
  ClubApplyRequest,
  ClubInvitationsAnswer,
  ClubInviteReplyRequest,
  ClubMyAppliesAnswer,
} from '../../src/net/club/clubMessages'
import { TeamInvitationAnswer, TeamInviteReplyRequest } from '../../src/net/team/teamMessages'
import { bagOf } from '../bag/bagOf'
import { boxOf } from '../mail/sendMail'
import { itemNamed } from '../named'
import { neighboursOf } from '../neighbours/neighbours'
import { RoleAttribute } from '../player/growth'
import type { Role } from '../Role'
import { TestRealm } from '../testing/TestRealm'
import { WholeClient } from '../testing/WholeClient'
import { type Club, clubOf, standingOf } from './Club'
import { EarnedPacket, earnHongbao } from './hongbaos'
import { addMember } from './members'

const LIFE = 1

let host: TestRealm
let lin: WholeClient
let mu: WholeClient
let leader: Role
let member: Role
const both = async (isTrue: () => unknown) => {
  for (const client of [lin, mu]) await client.until(isTrue)
}

beforeEach(async () => {
  host = await TestRealm.open({ isGrown: true })
  lin = await WholeClient.inGame(host, '林小雨', 3)
  leader = host.newestRole
  mu = await WholeClient.inGame(host, '慕容白')
  member = host.newestRole
  lin.act(() => app.clubMessageSender.sendClubCreate(1, '听雨楼', '夜里不关门。'))
  await lin.until(() => gameData.clubInfo.canRename())
  lin.act(() => app.clubMessageSender.sendInviteOtherEnterClub(member.roleId))
  await mu.until(() => gameData.clubInfo.inviteInfoList.length)
  mu.act(() => app.clubMessageSender.sendInviteEnterClubDeal(true, leader.roleId, clubOf(leader)?.clubId ?? 0))
  await both(() => gameData.clubInfo.memberList.length === 2)
})

it('only members with a post can lead a guild, which its leader cannot leave; neighbours apply to it', async () => {
  lin.act(() => app.clubMessageSender.sendClubExit())
  await lin.settled()
  mu.act(() => {
    const { clubMessageSender } = app
    clubMessageSender.sendClubKickOut(leader.roleId)
    clubMessageSender.sendClubChangePosition(member.roleId, ClubJob.leader)
    clubMessageSender.sendClubNoticeModify('换我当家。')
    clubMessageSender.sendClubLevelUp()
    clubMessageSender.sendSetClubAutoAccept(1)
    clubMessageSender.sendInviteOtherEnterClub(1)
    clubMessageSender.sendGetClubWelfare()
  })
  await mu.until(() => gameData.clubInfo.welfareGot)
  expect(clubOf(leader)).toMatchObject({ notice: '夜里不关门。', level: 1, autoInCondition: 0, leader })

  const wealth = clubOf(leader)?.wealth ?? 0
  lin.act(() => app.clubMessageSender.sendClubLevelUp())
  await both(() => gameData.clubInfo.level === 2)
  const price = host.realm.templates.clubLevelTemplateList.getLevelTemplate(2)?.needWealth ?? 0
  expect(mu.act(() => gameData.clubInfo.wealth)).toBe(wealth - price)
  host.pass(15_000)
  await lin.until(() => gameData.clubInfo.applyList.length === 2)
  lin.act(() => app.clubMessageSender.sendClubApplyReply(true, 0))
  await both(() => gameData.clubInfo.memberList.length === 4)
  expect(lin.act(() => gameData.clubInfo.applyList)).toEqual([])
})

it('a former deputy no longer sees applications, and applications end with the guild', async () => {
  const appoint = (job: number) => lin.act(() => app.clubMessageSender.sendClubChangePosition(member.roleId, job))
  appoint(ClubJob.deputy)
  await mu.untilSees('你现在是本帮副帮主')
  const lonely = await host.enter('third', '独行客')
  const clubId = clubOf(leader)?.clubId ?? 0
  lonely.send(ClubApplyRequest, { clubId })
  await mu.until(() => gameData.clubInfo.applyList.length === 1)
  appoint(ClubJob.member)
  await mu.until(() => gameData.clubInfo.applyList.length === 0)
  lin.act(() => {
    app.clubMessageSender.sendClubKickOut(member.roleId)
    app.clubMessageSender.sendClubExit()
  })
  expect((await lonely.next(ClubMyAppliesAnswer)).appliedClubIds).toEqual([clubId])
  expect((await lonely.next(ClubMyAppliesAnswer)).appliedClubIds).toEqual([])
})

it('neighbours invite a player without a team or guild', async () => {
  const lonely = await host.enter('third', '独行客')
  host.pass(MS.minute)
  const { invitation } = await lonely.next(TeamInvitationAnswer)
  lonely.send(TeamInviteReplyRequest, { isAccepted: true, leaderId: invitation.leaderId })
  // The first list is empty.
  await lonely.next(ClubInvitationsAnswer)
  const [by] = (await lonely.next(ClubInvitationsAnswer)).invitations
  lonely.send(ClubInviteReplyRequest, { isAccepted: true, roleId: by?.roleId ?? 0, clubId: by?.clubId ?? 0 })
  await lonely.settled()
  const { club, teamId } = host.newestRole
  expect([club.clubId, teamId > 0]).toEqual([by?.clubId, true])
})

it("a player's invitation replaces those of neighbours, and the player reads that it was sent and refused", async () => {
  const lonely = await host.enter('third', '独行客')
  const { roleId } = host.newestRole
  host.pass(MS.minute)
  lin.act(() => app.clubMessageSender.sendInviteOtherEnterClub(roleId))
  await lin.untilSees('已邀请独行客，请等待答复')
  const { invitations } = await lonely.latest(ClubInvitationsAnswer)
  expect(invitations.map(({ roleName }) => roleName)).toEqual(['林小雨'])
  const [{ clubId = 0 } = {}] = invitations
  lonely.send(ClubInviteReplyRequest, { isAccepted: false, roleId: leader.roleId, clubId })
  await lin.untilSees('独行客拒绝加入帮派')
})

it('members share equipment, red packets and skills, and nobody gets anything twice', async () => {
  const { records } = host.realm.templates.itemTemplateList
  const isEquip = ({ templateId }: { templateId: number }) =>
    CATEGORYTYPE.isTotalEquip(records.get(templateId)?.category ?? 0)
  const { id = 0, templateId = 0 } = bagOf(leader).in(BAGTYPE.main).find(isEquip) ?? {}
  const owned = bagOf(member).count(templateId)
  mu.act(() => app.clubMessageSender.sendWareHouseInfo())
  lin.act(() => app.clubMessageSender.sendWareHouseDonate(id))
  await mu.until(() => gameData.clubInfo.wareHouseItemList.length)
  standingOf(member).wareHouseScore = 1e6
  mu.act(() => {
    for (const _ of [1, 2]) app.clubMessageSender.sendWareHouseExchange(id, 1)
  })
  await mu.until(() => !gameData.clubInfo.wareHouseItemList.length)
  await mu.until(() => gameData.clubInfo.warehouseHistory.length === 2)
  expect(bagOf(member).count(templateId)).toBe(owned + 1)
  const pill = itemNamed(host.realm, '高级熔炼丹')
  mu.act(() => app.clubMessageSender.sendWareHouseExchange(pill, 2))
  await mu.until(() => gameData.clubInfo.warehouseHistory[0]?.template?.name === '高级熔炼丹')
  const priceOf = (goods: number) => records.get(goods)?.exchangeIntegral ?? 0
  expect(standingOf(member).wareHouseScore).toBe(1e6 - priceOf(templateId) - 2 * priceOf(pill))

  const packets = () => gameData.clubInfo.clubHongBaoList
  const [gift] = lin.act(() => packets()[HongbaoStatus.own] ?? [])
  if (!gift) throw new Error('The leader has nothing to give')
  lin.act(() => app.clubMessageSender.sendIssueHongbao({ id: gift.id, type: gift.type, money: 1e6, count: 10 }))
  await mu.until(() => packets()[HongbaoStatus.open]?.length)
  const { bindYb } = member.money
  mu.act(() => {
    for (const _ of [1, 2]) app.clubMessageSender.sendHongbaoGet(leader.roleId, gift.type, gift.id)
    app.clubMessageSender.sendHongbaoDetail(gift.id)
  })
  await mu.until(() => !packets()[HongbaoStatus.open]?.length)
  const [share] = clubOf(member)?.hongbaos.get(gift.id)?.takers ?? []
  expect([share?.nickName, member.money.bindYb - bindYb]).toEqual(['慕容白', share?.money])

  const life = member.attributes[RoleAttribute.life] ?? 0
  mu.act(() => app.clubMessageSender.sendClubGongFaUp(LIFE))
  await mu.until(() => gameData.clubInfo.gongfaAttrList.get(LIFE) === 1)
  expect(member.attributes[RoleAttribute.life]).toBe(life + 100)
})

it('red packets survive midnight; when the guild is disbanded, only those that were paid are returned', async () => {
  Object.assign(leader, { vipLevel: 6 })
  lin.act(() => app.clubMessageSender.sendIssueHongbao({ id: 0, type: VIP_HONGBAO, money: 20, count: 2 }))
  await lin.settled()
  const club = clubOf(leader)
  const own = () => [...(club?.hongbaos.values() ?? [])].filter(({ item }) => item.roleId === leader.roleId)
  const packets = own()
  host.pass(MS.day)
  expect([packets.length, own()]).toEqual([2, packets])
  const { yb } = member.money
  const paid = packets.find(({ item }) => item.type === VIP_HONGBAO)?.item.id ?? 0
  mu.act(() => {
    app.clubMessageSender.sendHongbaoGet(leader.roleId, VIP_HONGBAO, paid)
    app.clubMessageSender.sendClubExit()
  })
  await mu.settled()
  const share = member.money.yb - yb
  lin.act(() => app.clubMessageSender.sendClubExit())
  await lin.settled()
  const letters = [...boxOf(leader).values()].filter(({ title }) => title === '帮派红包')
  expect(share).toBeGreaterThan(0)
  expect(letters.map(({ ingots, boundIngots }) => [ingots, boundIngots])).toEqual([[20 - share, 0]])
})

it('members see no red packets that are already gone', async () => {
  const club = clubOf(leader) as Club
  addMember(club, neighboursOf(host.realm)[0]?.role as Role)
  for (let i = 0; i < 50; i++) earnHongbao(leader, EarnedPacket.quiz)
  // Now the neighbour's packets are the only ones that can be removed without loss.
  host.pass(30 * MS.minute)
  await lin.answered()
  const seen = lin.act(() => gameData.clubInfo.clubHongBaoList.flat().map(({ id }) => id))
  expect(seen.sort()).toEqual([...club.hongbaos.keys()].sort())
})
