import { beforeEach, expect, it } from 'vitest'
import { places } from '../../../../content/tables/places'
import { TestClient } from '../../../../test/client'
import { FIGHTING } from '../../../../test/mapObjects'
import { app, gameData } from '../../../core/app'
import { ClubMemberInfo } from '../../../data/club/ClubMemberInfo'
import { FriendItemInfo } from '../../../data/friend/FriendItemInfo'
import { row } from '../../../data/tables/templateFile'
import { MODULETYPE } from '../../../data/types/ModuleType'
import { PANELTABTYPE } from '../../../data/types/PanelTabType'
import { War2v2InviteInfo } from '../../../data/war/War2v2InviteInfo'
import {
  PairAgreeRequest,
  PairAnswer,
  PairAwardRequest,
  PairAwardsAnswer,
  PairInvitationAnswer,
  PairInviteRequest,
  PairMatchAnswer,
  PairMatchRequest,
} from '../../../net/war/warMessages'

const mate = { isLeader: false, roleId: 5, serverId: 1, name: '慕容白', career: 2 }

let client: TestClient
beforeEach(async () => {
  client = await TestClient.onMap(places.town, { roleId: 1, roleName: '林小雨', level: 300 })
})

const open = () => client.open(MODULETYPE.battle, PANELTABTYPE.war2v2)
const matching = () => client.sent(PairMatchRequest).map(({ type }) => type)
const invite = (userID: number, fightValue: number) => {
  const invitation = row(War2v2InviteInfo, { userID, name: `侠客${userID}`, fightValue })
  client.receive(PairInvitationAnswer, { invitation })
  client.tick(5)
}

it('stops searching for opponents on an answer, with the button, or when the window closes', () => {
  open()
  client.tapText('参加活动', '取 消', '参加活动')
  expect(
    client.textsAfter(() => client.receive(PairMatchAnswer, { success: 0 }), '队友参加次数已满！', '取 消'),
  ).toEqual(['队友参加次数已满！'])
  client.tapText('参加活动')
  client.tapNamed('closeBtn')
  expect(matching()).toEqual([1, 0, 1, 1, 0])

  client.receive(PairAwardsAnswer, { battles: 5, claimed: [] })
  open()
  client.tapText('参加活动')
  expect(client.textsAfter(() => client.tapText('取 消'), '今日参加次数已满5次!', '取 消').length).toBe(2)
  client.seconds(5)
  const refuse = () => client.receive(PairMatchAnswer, { success: 0 })
  expect(client.textsAfter(refuse, '今日参加次数已满5次!', '队友参加次数已满！')).toEqual(['今日参加次数已满5次!'])
  client.tapText('参加活动')
  app.eventBus.announce(gameData.eventTypes.global_socketClosed)
  app.resetGameState()
  expect(matching().slice(5)).toEqual([1, 1])
})

it('opens a box after enough battles, and shows its content before', () => {
  open()
  client.receive(PairAwardsAnswer, { battles: 4, claimed: [1] })
  const tap = (caption: string) => {
    const chest = client.findText(caption)?.getParent()
    const box = chest?.children.find(({ name }) => name === 'box')
    if (box) client.tap(box)
    client.tick(5)
  }
  tap('第3场')
  tap('第3场')
  expect(client.sent(PairAwardRequest)).toEqual([{ battles: 3 }])
  expect(app.layerManager.topPanel?.constructor.name).toBe('WarModulePanel')
  tap('第5场')
  expect(app.layerManager.topPanel?.constructor.name).toBe('DropBagTip')
})

it('offers leader and partner the right actions', () => {
  const menu = (slot: string) => {
    client.tapNamed(slot)
    client.tick(5)
    const offers = client.sees('查看信息', '请离队伍', '退出队伍')
    app.tipManager.hide()
    client.tick()
    return offers
  }
  open()
  expect(menu('btnMy')).toEqual([])
  client.receive(PairAnswer, { mate })
  expect([client.sees('慕容白').length, menu('btnMy'), menu('btnOther')]).toEqual([
    1,
    ['退出队伍'],
    ['查看信息', '请离队伍'],
  ])
  client.receive(PairAnswer, { mate: { ...mate, isLeader: true } })
  expect(menu('btnOther')).toEqual(['查看信息', '退出队伍'])
})

it('invites each online friend once, until one has accepted', () => {
  const friends = [2, 3, 4].map((roleId) =>
    row(FriendItemInfo, { roleId, name: `侠客${roleId}`, fightValue: 10 * roleId, online: roleId < 4 }),
  )
  gameData.friendInfo.updateFriendList([[], friends.map((friend) => new FriendItemInfo(friend))])
  open()
  client.tapText('邀请队友')
  client.tick(5)
  // This tap hits the last row, which has the weakest friend.
  client.tapText('邀 请')
  client.tapText('帮派成员')
  client.tick(5)
  expect(client.sees('这里暂时没有可以邀请的人', '侠客2').length).toBe(1)
  client.tapText('在线好友')
  client.tick(5)
  expect(client.sees('侠客2', '侠客3', '侠客4', '已邀请')).toEqual(['侠客2', '侠客3', '已邀请'])
  client.tapText('邀 请')
  expect(client.sent(PairInviteRequest)).toEqual([{ roleId: 2 }, { roleId: 3 }])
  client.receive(PairAnswer, { mate })
  client.tick(5)
  expect(client.sees('在线好友', mate.name)).toEqual([mate.name])
})

it('offers friends with the names of their guilds, and members of the own guild without the own role', () => {
  const friend = row(FriendItemInfo, { roleId: 2, name: '侠客2', online: true, clubName: '沧浪帮' })
  gameData.friendInfo.updateFriendList([[], [new FriendItemInfo(friend)]])
  Object.assign(gameData.selfPlayerInfo, { clubId: 1, clubName: '风雨同舟帮' })
  const members = [1, 3].map((roleId) => row(ClubMemberInfo, { roleId, name: `侠客${roleId}`, online: true }))
  gameData.clubInfo.initClubMembers(members)
  open()
  client.tapText('邀请队友')
  client.tick(5)
  expect(client.sees('侠客2', '沧浪帮')).toHaveLength(2)
  client.tapText('帮派成员')
  client.tick(5)
  expect(client.sees('侠客1', '侠客3', '风雨同舟帮')).toEqual(['侠客3', '风雨同舟帮'])
})

it('accepts one invitation and shows the others above the window later', () => {
  const accepted = () => client.sent(PairAgreeRequest).map(({ roleId }) => roleId)
  invite(2, 10)
  client.tapText('接受邀请')
  client.tapNamed('closeBtn')
  invite(3, 20)
  client.tapNamed('closeBtn')
  open()
  expect(app.layerManager.topPanel?.constructor.name).toBe('War2v2AgreePanel')
  client.tapText('接受邀请', '接受邀请', '侠客2', '侠客2', '接受邀请')
  expect(accepted()).toEqual([2, 3, 2])
  client.tapNamed('closeBtn')

  invite(4, 30)
  client.receive(PairAnswer, { mate })
  client.tick(5)
  expect(client.sees('接受邀请', '双雄会', mate.name)).toEqual(['双雄会', mate.name])
})

it('an invitation waits until another window is closed, but not for the end of a fight', () => {
  client.sceneModule.sceneInfo.roleList.selfRole?.setStateFlags(FIGHTING)
  client.open(MODULETYPE.bag)
  invite(2, 10)
  expect(client.sees('接受邀请')).toEqual([])
  client.tapNamed('closeBtn')
  client.tick(5)
  expect(client.sees('接受邀请')).toEqual(['接受邀请'])
})

it('several invitations that arrive behind a window appear together, once', () => {
  client.open(MODULETYPE.bag)
  for (const id of [2, 3, 4]) invite(id, id)
  client.tapNamed('closeBtn')
  client.tick(5)
  expect(client.sees('侠客2', '侠客3', '侠客4')).toHaveLength(3)
  client.tapNamed('closeBtn')
  client.tick(5)
  expect(client.sees('接受邀请')).toEqual([])
})
