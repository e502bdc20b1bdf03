import { beforeEach, expect, it, vi } from 'vitest'
import { app, gameData } from '../../src/core/app'
import { ClubJob } from '../../src/data/club/ClubJob'
import { TemplateRegistry } from '../../src/data/tables/TemplateRegistry'
import { fill } from '../../src/data/tables/templateFile'
import { ClubInvitationsAnswer } from '../../src/net/club/clubMessages'
import { TeamApplicationsAnswer, TeamExitRequest, TeamInvitationAnswer } from '../../src/net/team/teamMessages'
import { bagOf } from '../bag/bagOf'
import { TestRealm } from '../testing/TestRealm'
import { WholeClient } from '../testing/WholeClient'
import { gatherTeam } from './gatherTeam'
import { teamOf } from './Team'

const GEM = 250_001
const gem = { templateId: GEM, category: 1421, name: '1级红宝石', tradeFlags: 1, maxCount: 99 }

let host: TestRealm
let lin: WholeClient
let mu: WholeClient
const both = async (isTrue: () => unknown) => {
  for (const client of [lin, mu]) await client.until(isTrue)
}

beforeEach(async () => {
  const templates = new TemplateRegistry()
  fill(templates.itemTemplateList, [gem])
  templates.openLevelTemplateList.records.clear()
  host = await TestRealm.open({ templates })
  lin = await WholeClient.inGame(host, '林小雨', 3)
  mu = await WholeClient.inGame(host, '慕容白')
})

it('two players form a team, share a guild and trade with each other', async () => {
  lin.act(() => app.teamMessageSender.sendCreateTeam(0, 0))
  await lin.until(() => gameData.teamInfo.selfIsLeader())
  const teamId = lin.act(() => gameData.teamInfo.teamId)
  mu.act(() => app.teamMessageSender.sendApplyEnterTeam(teamId))
  await lin.until(() => gameData.teamInfo.bHasApplyed)
  lin.act(() => app.teamMessageSender.sendApplyListDeal(true, gameData.teamInfo.applyList[0]?.roleId ?? 0))
  await lin.untilSees('慕容白加入了队伍')
  await mu.untilSees('你已加入林小雨的队伍')
  await both(() => gameData.teamInfo.teamMembers.map(({ nickName }) => nickName).join() === '林小雨,慕容白')
  lin.act(() => app.teamMessageSender.sendTeamInvite(1, '慕容白'))
  await lin.untilSees('对方已在你的队伍中')
  const seller = [...host.realm.roles.values()].find(({ roleName }) => roleName === '林小雨')
  const team = seller && teamOf(seller)
  if (!team) throw new Error('The server knows no team')
  const start = vi.fn()
  gatherTeam(team, start)
  expect(start).not.toHaveBeenCalled()
  mu.act(() => app.teamMessageSender.sendApplyEnterTeamCopy(2))
  await expect.poll(() => start).toHaveBeenCalledTimes(1)

  lin.act(() => app.clubMessageSender.sendClubCreate(1, '听雨楼', '夜里不关门。'))
  await lin.until(() => gameData.clubInfo.canRename())
  mu.act(() => app.clubMessageSender.sendReqClubList())
  await mu.until(() => gameData.clubListInfo.length)
  mu.act(() => {
    const club = gameData.clubListInfo.clubList.find(({ clubName }) => clubName === '听雨楼')
    app.clubMessageSender.sendClubApply(club?.clubId ?? 0)
  })
  await lin.until(() => gameData.clubInfo.applyList.length)
  lin.act(() => app.clubMessageSender.sendClubApplyReply(true, 0))
  await both(() => gameData.clubInfo.memberList.length === 2)
  expect(mu.act(() => gameData.selfPlayerInfo)).toMatchObject({ clubName: '听雨楼', clubJob: ClubJob.member })
  const otherMember = () => gameData.clubInfo.memberList[1]?.roleId ?? 0
  lin.act(() => app.clubMessageSender.sendClubLeaderTransfer(otherMember()))
  await both(() => gameData.clubInfo.leaderName === '慕容白')
  mu.act(() => app.clubMessageSender.sendClubKickOut(seller.roleId))
  await mu.until(() => gameData.clubInfo.memberList.length === 1 && gameData.clubInfo.memberNum === 1)
  // No data of the guild is left.
  await lin.until(() => gameData.selfPlayerInfo.clubId === 0 && !gameData.clubInfo.memberList.length)

  const own = bagOf(seller).put(GEM, { bagType: 1, count: 5 })
  const offer = { itemId: own.id, count: 3, bagType: 1, price: 88 }
  lin.act(() => app.marketMessageSender.sendMarketSellItem(offer))
  await lin.until(() => gameData.marketInfo.mySellList.length)
  mu.act(() => app.marketMessageSender.sendMarketQuery({ name: gem.name }))
  const findOffer = () => gameData.marketInfo.goodsList.find(({ roleId }) => roleId === seller.roleId)
  await mu.until(findOffer)
  expect(mu.act(findOffer)).toMatchObject({ amount: 3, price: 88, itemInfo: { template: { name: gem.name } } })
  mu.act(() => app.marketMessageSender.sendMarketBuy(findOffer()?.id ?? 0))
  await mu.until(() => gameData.bagInfo.getItemCountByTempId(GEM) === 3)
  const findPayment = () => gameData.mailInfo.mails.find(({ title }) => title === '货物已售出')
  await lin.until(findPayment)
  // The price is that of all three, less the tax.
  expect(lin.act(findPayment)?.ingots).toBe(88 - 18)
  await lin.until(() => !gameData.marketInfo.mySellList.length)
})

it('applications wait for an offline leader until the team is disbanded', async () => {
  lin.act(() => app.teamMessageSender.sendCreateTeam(0, 0))
  await lin.until(() => gameData.teamInfo.selfIsLeader())
  const teamId = lin.act(() => gameData.teamInfo.teamId)
  mu.act(() => app.teamMessageSender.sendApplyEnterTeam(teamId))
  await lin.until(() => gameData.teamInfo.applyList.length)
  const [leader] = [...host.realm.roles.values()].filter(({ roleName }) => roleName === '林小雨')
  const back = await host.enterAgain(leader ?? host.newestRole)
  expect((await back.next(TeamApplicationsAnswer)).applications).toMatchObject([{ nickName: '慕容白' }])
  back.send(TeamExitRequest, {})
  expect((await back.next(TeamApplicationsAnswer)).applications).toEqual([])
})

it('invitations wait for an offline player', async () => {
  lin.act(() => {
    app.teamMessageSender.sendCreateTeam(0, 0)
    app.clubMessageSender.sendClubCreate(1, '听雨楼', '')
  })
  await lin.until(() => gameData.teamInfo.selfIsLeader() && gameData.clubInfo.canRename())
  const guest = host.newestRole
  lin.act(() => {
    app.teamMessageSender.sendTeamInvite(guest.serverId, guest.roleName)
    app.clubMessageSender.sendInviteOtherEnterClub(guest.roleId)
  })
  await mu.until(() => gameData.teamInfo.inviteList.length && gameData.clubInfo.inviteInfoList.length)
  const again = await host.enterAgain(guest)
  expect(await again.next(TeamInvitationAnswer)).toMatchObject({ invitation: { nickName: '林小雨' } })
  expect(await again.next(ClubInvitationsAnswer)).toMatchObject({ invitations: [{ clubName: '听雨楼' }] })
})

it('neighbours make room for players', async () => {
  const names = () => gameData.teamInfo.teamMembers.map(({ nickName }) => nickName)
  const seek = () => app.teamMessageSender.sendModifyStatus(true, 0, 0)
  lin.act(seek)
  await lin.settled()
  for (let i = 0; i < 7; i++) host.pass(4000)
  await lin.until(() => names().length === 1)
  for (let i = 0; i < 7; i++) host.pass(4000)
  await lin.until(() => names().length === 3)
  mu.act(seek)
  await mu.settled()
  host.pass(4000)
  await both(() => names().length === 3 && names().includes('慕容白'))
})
