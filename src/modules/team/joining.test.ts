import { beforeEach, expect, it } from 'vitest'
import { places } from '../../../content/tables/places'
import { TestClient } from '../../../test/client'
import { framesIn } from '../../../test/framesIn'
import { app, gameData } from '../../core/app'
import { FriendItemInfo } from '../../data/friend/FriendItemInfo'
import { row } from '../../data/tables/templateFile'
import { NearbyPlayerInfo } from '../../data/team/NearbyPlayerInfo'
import { TeamApplyItemInfo } from '../../data/team/TeamApplyItemInfo'
import { TeamInviteInfo } from '../../data/team/TeamInviteInfo'
import { TeamMemberInfo } from '../../data/team/TeamMemberInfo'
import { EVENTTYPE } from '../../data/types/EventType'
import {
  NearbyPlayersAnswer,
  TeamAnswer,
  TeamApplicationsAnswer,
  TeamApplyReplyRequest,
  TeamAutoAgreeAnswer,
  TeamAutoAgreeRequest,
  TeamCopyAnswer,
  TeamCopyRequest,
  TeamInvitationAnswer,
  TeamInviteReplyRequest,
  TeamInviteRequest,
} from '../../net/team/teamMessages'
import { NxImageButton } from '../../ui/display/NxImageButton'

const [OWN, OTHER] = [1, 2]
const people = ['林小雨', '慕容白', '花满蹊', '柳三更', '叶孤鸿']
const person = (roleId: number) => ({ roleId, nickName: people[roleId - 1] ?? '' })

let client: TestClient
beforeEach(async () => {
  client = await TestClient.onMap(places.town, { roleId: OWN, roleName: '林小雨', level: 300 })
})

const join = (leaderId: number, count = 2) => {
  const members = people.slice(0, count).map((_, i) => row(TeamMemberInfo, { ...person(i + 1), joinTime: i }))
  client.receive(TeamAnswer, { ...row(TeamAnswer, { teamId: 5, lowLevel: 1, highLevel: 400 }), leaderId, members })
}
const openTeam = () => {
  app.eventBus.announce(EVENTTYPE.common_showTeamPanel)
  client.tick(5)
}

it('lets the leader answer applications', () => {
  const receive = (...ids: number[]) => {
    const applications = ids.map((id) => row(TeamApplyItemInfo, person(id)))
    client.receive(TeamApplicationsAnswer, { applications })
    client.tick(5)
  }
  join(OWN, 1)
  openTeam()
  const dots = () => framesIn(client.named('applyListBtn'), 'flagNew/ui_flagImg1.png').length
  expect(dots()).toBe(0)
  receive(2, 3, 4, 5)
  expect(dots()).toBe(1)
  client.tapText('申请列表')
  client.tick(5)
  expect(gameData.teamInfo.bHasApplyed).toBe(false)
  // These taps hit the last row. The second one does nothing before the answer.
  client.tapText('同 意', '同 意', '拒 绝')
  client.tick(5)
  expect(client.sees('柳三更', '叶孤鸿')).toEqual(['柳三更'])
  client.tapNamed('checkBoxBtn', 'checkBoxTips')
  client.receive(TeamAutoAgreeAnswer, { isAutoAgree: true })
  client.tapNamed('checkBoxBtn')
  expect(client.sent(TeamAutoAgreeRequest).map(({ isAutoAgree }) => isAutoAgree)).toEqual([true, true, false])
  client.tapText('全部同意')
  expect(client.sent(TeamApplyReplyRequest)).toEqual([
    { isAccepted: true, roleId: 5 },
    { isAccepted: false, roleId: 5 },
    { isAccepted: true, roleId: 2 },
    { isAccepted: true, roleId: 3 },
    { isAccepted: true, roleId: 4 },
  ])
  expect(client.sees('暂无申请', '全部同意')).toEqual([])
})

it('a double tap refuses one application, not the next one as well', () => {
  join(OWN, 1)
  openTeam()
  const applications = [2, 3].map((id) => row(TeamApplyItemInfo, person(id)))
  client.receive(TeamApplicationsAnswer, { applications })
  client.tapText('申请列表')
  client.tick(5)
  const first = client.nodes.find(({ name }) => name === 'refuseBtn') ?? client.scene
  client.doubleTap(first)
  expect(client.sent(TeamApplyReplyRequest)).toEqual([{ isAccepted: false, roleId: 2 }])
})

it('a double tap invites one player, not the next one as well', () => {
  join(OWN, 1)
  openTeam()
  client.tapText('邀请侠士入队')
  client.receive(NearbyPlayersAnswer, { players: [2, 3].map((id) => row(NearbyPlayerInfo, person(id))) })
  client.tapText('附近玩家')
  client.tick(5)
  const [first = client.scene] = client.nodes.filter(({ name }) => name === 'optionBtn').slice(-2)
  client.doubleTap(first)
  expect(client.sent(TeamInviteRequest).map(({ nickName }) => nickName)).toEqual(['慕容白'])
})

it('lets members invite friends and players nearby, but not other members', () => {
  const friends = [2, 3, 4].map((id) => {
    const { nickName: name, ...friend } = person(id)
    return new FriendItemInfo(row(FriendItemInfo, { ...friend, name, online: id !== 4 }))
  })
  gameData.friendInfo.updateFriendList([[], friends])
  gameData.selfPlayerInfo.serverId = 3
  join(OTHER)
  openTeam()
  client.tapText('邀请侠士入队')
  // Before the answer, nothing says that there is nobody.
  expect(client.sees('这里暂时没有可以邀请的人').length).toBe(0)
  client.receive(NearbyPlayersAnswer, { players: [1, 2, 3, 5].map((id) => row(NearbyPlayerInfo, person(id))) })
  client.tick(5)
  client.tapText('邀 请')
  client.tick()
  expect(client.sees('花满蹊', '柳三更', '这里暂时没有可以邀请的人')).toEqual(['这里暂时没有可以邀请的人'])
  client.tapText('附近玩家')
  client.tick(5)
  expect([client.sees('花满蹊', '叶孤鸿').length, client.sent(TeamInviteRequest)]).toEqual([
    2,
    [{ serverId: 3, nickName: '花满蹊' }],
  ])
  client.tapText('刷新列表', '刷新列表(4)')
  client.seconds(4.1)
  expect(client.sees('刷新列表').length).toBe(1)
})

it('lets an invited player join one team or refuse all', () => {
  const invite = (leaderId: number) =>
    client.receive(TeamInvitationAnswer, { invitation: row(TeamInviteInfo, { ...person(leaderId), leaderId }) })
  const open = () => {
    for (const leaderId of [2, 3, 4]) invite(leaderId)
    app.eventBus.announce(EVENTTYPE.showTeamInviteSelfPanel)
    client.tick(5)
  }
  const answers = () => client.sent(TeamInviteReplyRequest).map(({ isAccepted, leaderId }) => [isAccepted, leaderId])
  open()
  client.tapText('花满蹊')
  // The leader is impatient.
  invite(3)
  client.tapText('同意入队')
  expect([answers(), gameData.teamInfo.inviteList.length]).toEqual([[[true, 3]], 2])
  open()
  client.tapNamed('closeBtn')
  expect(answers().slice(1)).toEqual([2, 4, 3].map((leaderId) => [false, leaderId]))
  expect([gameData.teamInfo.inviteList.length, client.sees('组队邀请')]).toEqual([0, []])
})

it('asks every member before a dungeon, and reports a timeout', () => {
  const isOpen = () => client.sees('进入副本').length > 0
  const replies = () => client.sent(TeamCopyRequest).map(({ reply }) => reply)
  const ask = (leaderId: number) => {
    join(leaderId, 3)
    client.receive(TeamCopyAnswer, { success: true, roleId: leaderId })
  }
  ask(OTHER)
  client.receive(TeamCopyAnswer, { success: true, roleId: 3 })
  expect(client.sees('当前地图 Lv.1-Lv.巅峰30', '同意(30)').length).toBe(2)
  client.seconds(10)
  client.tapText('同意(20)')
  client.tapText('同意(20)', '拒 绝')
  expect(replies()).toEqual([2])
  client.seconds(21)
  expect([replies(), isOpen()]).toEqual([[2, 1], true])
  client.receive(TeamCopyAnswer, { success: false, roleId: 3 })
  expect(isOpen()).toBe(false)

  // The leader has agreed by asking, but can still cancel.
  ask(OWN)
  const canAnswer = client.nodes
    .filter((node) => node instanceof NxImageButton && node.touchEnabled)
    .map(({ name }) => name)
  expect([canAnswer.includes('agreeBtn'), canAnswer.includes('closeBtn')]).toEqual([false, true])
  client.tapNamed('closeBtn')
  expect([replies(), isOpen()]).toEqual([[2, 1, 0], false])
})
