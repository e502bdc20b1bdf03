import { beforeEach, expect, it } from 'vitest'
import { places } from '../../../content/tables/places'
import { TestClient } from '../../../test/client'
import { app, gameData } from '../../core/app'
import { row } from '../../data/tables/templateFile'
import { TeamItemInfo } from '../../data/team/TeamItemInfo'
import { TeamMemberInfo } from '../../data/team/TeamMemberInfo'
import { EVENTTYPE } from '../../data/types/EventType'
import { CopyEnterRequest } from '../../net/copy/copyMessages'
import {
  TeamAnswer,
  TeamApplyRequest,
  TeamCallRequest,
  TeamCreateRequest,
  TeamKickOutRequest,
  TeamLevelsRequest,
  TeamListAnswer,
  TeamListRequest,
  TeamStatusAnswer,
  TeamStatusRequest,
  TeamTargetRequest,
} from '../../net/team/teamMessages'

const [OWN, OTHER] = [1, 2]
const HERE = places.town
const currentMap = { aimCopyId: 0, missionId: 0 }

let client: TestClient
beforeEach(async () => {
  client = await TestClient.onMap(HERE, { roleId: OWN, roleName: '林小雨', level: 300 })
})

const open = (target?: typeof currentMap) => {
  app.eventBus.announce(EVENTTYPE.common_showTeamPanel, target)
  client.tick(5)
}
/** Returns a dungeon from the list and the caption of its button. */
const dungeon = (index: number) => {
  const { aimCopyId = 0, missionId = 0 } = gameData.teamInfo.getTeamCopyList()[index] ?? {}
  return { aim: { aimCopyId, missionId }, name: gameData.teamInfo.getTeamAimDesc(aimCopyId, missionId) }
}
const names = ['林小雨', '慕容白', '花满蹊']
const join = (leaderId: number, count: number, team: Partial<Parameters<typeof TeamAnswer.write>[1]> = {}) => {
  const members = names
    .slice(0, count)
    .map((nickName, i) => row(TeamMemberInfo, { roleId: OWN + i, nickName, joinTime: i, isOnline: true, mapId: HERE }))
  client.receive(TeamAnswer, {
    ...row(TeamAnswer, { teamId: 5, lowLevel: 370, highLevel: 700 }),
    leaderId,
    members,
    ...team,
  })
}
const receiveTeams = (...teams: Partial<TeamItemInfo>[]) => {
  client.receive(TeamListAnswer, { teams: teams.map((team) => row(TeamItemInfo, { mapId: HERE, ...team })) })
  client.tick(5)
}
const targetsAsked = () => client.sent(TeamTargetRequest)

it('a double tap applies to one team, not to the next one as well', () => {
  open()
  receiveTeams({ teamId: 7, count: 2 }, { teamId: 8, count: 2 })
  client.doubleTap(client.nodes.find(({ name }) => name === 'optionBtn') ?? client.scene)
  expect(client.sent(TeamApplyRequest)).toEqual([{ teamId: 7 }])
})

it('without a team, lets the player apply to teams with his target or found one', () => {
  const { aim, name } = dungeon(1)
  open()
  receiveTeams(
    { teamId: 7, leaderName: '慕容白', count: 2 },
    { teamId: 8, leaderName: '花满蹊', count: 3 },
    { teamId: 9, leaderName: '柳三更', count: 1, ...aim },
  )
  expect(client.sees('慕容白', '花满蹊', '柳三更', '2/3')).toEqual(['慕容白', '花满蹊', '2/3'])
  client.tapText('申 请', '申 请')
  client.tick()
  expect(client.sees('慕容白', '花满蹊', '该队伍人数已满', '没有别的队伍了').length).toBe(2)
  expect(client.sent(TeamApplyRequest)).toEqual([{ teamId: 7 }])

  client.tapText('自动匹配')
  expect([client.sees('只能匹配组队副本').length, client.sent(TeamStatusRequest)]).toEqual([1, []])
  client.tapText(name)
  client.tick(60)
  expect([client.sees('柳三更'), targetsAsked()]).toEqual([['柳三更'], []])
  client.tapText('自动匹配', '创建队伍')
  expect(client.sent(TeamStatusRequest)).toEqual([{ isMating: true, ...aim }])
  expect(client.sent(TeamCreateRequest)).toEqual([aim])
})

it('a double tap starts a search without stopping it again', () => {
  const { aim, name } = dungeon(1)
  open()
  client.tapText(name)
  client.doubleTap(client.named('autoEnterBtn'), () => client.receive(TeamStatusAnswer, { isMating: true, ...aim }))
  expect(client.sent(TeamStatusRequest)).toEqual([{ isMating: true, ...aim }])
})

it('refreshes the list of teams at most every three seconds', () => {
  open()
  client.tapText('刷新信息')
  client.tapText('刷新信息(3)')
  client.seconds(3.1)
  client.tapText('刷新信息')
  expect(client.sent(TeamListRequest).length).toBe(3)
})

it('shows a player who searches alone as the first member, and keeps his target', () => {
  const { aim, name } = dungeon(1)
  client.receive(TeamStatusAnswer, { isMating: true, ...aim })
  open()
  expect(client.sees('林小雨', '正在寻找队友', `目标：${name}`, '退出队伍').length).toBe(3)
  client.tapText('当前地图', '取消匹配')
  expect(client.sees('匹配中不能更换组队目标').length).toBe(1)
  expect(client.sent(TeamStatusRequest)).toEqual([{ isMating: false, ...aim }])
})

it('requests a new target until the server accepts it', () => {
  const [{ aim, name }, other] = [dungeon(2), dungeon(1)]
  join(OWN, 2)
  open()
  client.tapText(name)
  expect(targetsAsked()).toEqual([])
  client.tick(31 * 2)
  expect(targetsAsked()).toEqual([aim, aim])
  join(OWN, 2, aim)
  client.tick(31 * 2)
  expect([targetsAsked().length, client.sees(`目标：${name}`).length]).toEqual([2, 1])
  // Now another player leads the team to another target. Members follow him.
  join(OTHER, 2, other.aim)
  client.tapText(name)
  expect(client.sees('只有队长可以切换目标').length).toBe(1)
  join(OWN, 2, other.aim)
  client.tapText('进入副本')
  expect(client.sent(CopyEnterRequest)).toMatchObject([{ copyId: other.aim.aimCopyId }])
})

it('entering at once uses the target that was just selected', () => {
  const { aim, name } = dungeon(1)
  join(OWN, 2, dungeon(2).aim)
  open()
  client.tapText(name)
  client.tapText('进入副本')
  expect(targetsAsked()).toEqual([aim])
  expect(client.sent(CopyEnterRequest)).toMatchObject([{ copyId: aim.aimCopyId }])
})

it("changes the team's target when it is opened for another dungeon", () => {
  const { aim, name } = dungeon(2)
  join(OTHER, 2)
  open(aim)
  expect([targetsAsked(), client.sees(name)]).toEqual([[aim], [name]])
})

it('asks a leader without members for confirmation before entering', () => {
  join(OWN, 1)
  open()
  client.tapText('进入副本')
  join(OWN, 1, dungeon(1).aim)
  client.tapText('进入副本')
  expect([client.sees('队伍内只有一个人，确定要进入吗？').length, client.sent(CopyEnterRequest)]).toEqual([1, []])
  client.tapNamed('btn1')
  expect(client.sent(CopyEnterRequest).length).toBe(1)
})

it('keeps the pause between two calls when the window is closed', () => {
  join(OWN, 2)
  open()
  client.tapText('一键喊话')
  client.seconds(4.5)
  client.tapNamed('closeBtn')
  open()
  client.tapText('一键喊话(15)')
  client.seconds(15.6)
  client.tapText('一键喊话')
  expect(client.sent(TeamCallRequest).length).toBe(2)
})

it('lets the leader remove members and limit levels; other members see a message', () => {
  join(OTHER, 2)
  open()
  expect(client.sees('退出队伍', '踢出队伍', '370 - 巅峰330级')).toEqual(['退出队伍', '370 - 巅峰330级'])
  client.tapText('370 - 巅峰330级', '申请列表')
  expect(client.sees('仅队长可进行此操作', '最低等级', '全部同意')).toEqual(['仅队长可进行此操作'])
  join(OWN, 2)
  client.tapText('踢出队伍', '370 - 巅峰330级 更改')
  client.tapText('确 定')
  expect(client.sent(TeamKickOutRequest)).toEqual([{ roleId: OTHER }])
  expect(client.sent(TeamLevelsRequest)).toEqual([{ lowLevel: 370, highLevel: 700 }])
})
