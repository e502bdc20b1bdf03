import { beforeEach, describe, expect, it } from 'vitest'
import { places } from '../../../content/tables/places'
import { TestClient } from '../../../test/client'
import { listen } from '../../../test/events'
import { app, gameData } from '../../core/app'
import {
  TeamAnswer,
  TeamCopyAnswer,
  TeamInvitationAnswer,
  TeamListAnswer,
  TeamPositionsAnswer,
  TeamStatusAnswer,
  TeamTipAnswer,
} from '../../net/team/teamMessages'
import { CopyMissionTemplateInfo } from '../tables/CopyMissionTemplateInfo'
import { fill, row } from '../tables/templateFile'
import { COPYTYPE } from '../types/CopyType'
import { EVENTTYPE } from '../types/EventType'
import { TeamInviteInfo } from './TeamInviteInfo'
import { TeamItemInfo } from './TeamItemInfo'
import { TeamMemberInfo } from './TeamMemberInfo'

const { team_infoUpdate, mainmenu_addTeamBtn, updateMembersPos } = EVENTTYPE
const OWN = 1
const HERE: number = places.town
const ELSEWHERE: number = places.creek
const { COPY_SHILIAN } = COPYTYPE
const CAVE = 72001
const RUIN = 72002

let client: TestClient
let announced: unknown[]
beforeEach(async () => {
  client = await TestClient.inGame()
  gameData.currentMapId = HERE
  Object.assign(gameData.selfPlayerInfo, { roleId: OWN, level: 50 })
  const mission = (id: number) => row(CopyMissionTemplateInfo, { id, name: `第${id}关` })
  fill(gameData.templates.copyTemplateList, [
    { id: COPY_SHILIAN, isTeamCopy: true, name: '试炼', minLevel: 20, missions: [mission(1), mission(2)] },
    { id: CAVE, isTeamCopy: true, name: '秘洞', minLevel: 60, maxLevel: 90, missions: [mission(3), mission(4)] },
    { id: RUIN, isTeamCopy: true, name: '废墟', minLevel: 10 },
    { id: 70001, name: '塔', missions: [mission(5)] },
  ])
  announced = []
  listen(announced, gameData.teamInfo, team_infoUpdate, mainmenu_addTeamBtn, updateMembersPos)
})

const member = (roleId: number, joinTime: number, mapId = HERE, isOnline = true) =>
  Object.assign(new TeamMemberInfo(), row(TeamMemberInfo, { roleId, joinTime, mapId, isOnline }))
const receiveTeam = (leaderId: number, ...members: TeamMemberInfo[]) =>
  client.receive(TeamAnswer, row(TeamAnswer, { teamId: 7, leaderId, members, unusedIds: [1, 2] }))

it('lists the leader first and counts the members on the same map', () => {
  const { teamInfo } = gameData
  receiveTeam(3, member(OWN, 200), member(2, 100, ELSEWHERE), member(3, 300), member(4, 50, HERE, false))
  expect(teamInfo.teamMembers.map(({ roleId }) => roleId)).toEqual([3, 4, 2, OWN])
  expect([teamInfo.sameMapCount, teamInfo.selfIsLeader()]).toEqual([2, false])
  expect(announced.splice(0)).toEqual([[mainmenu_addTeamBtn, -1], team_infoUpdate])

  const positions = [
    { roleId: 2, mapId: HERE, x: 5, y: 6 },
    { roleId: 3, mapId: HERE, x: 7, y: 8 },
    { roleId: 99, mapId: HERE, x: 0, y: 0 },
  ]
  client.receive(TeamPositionsAnswer, { positions })
  expect(announced).toEqual([[updateMembersPos, 2], updateMembersPos, [updateMembersPos, 3]])
  expect([teamInfo.sameMapCount, teamInfo.teamMembers[2]]).toMatchObject([3, { posX: 5, posY: 6 }])
})

it('keeps one invitation per leader, until the player joins a team', () => {
  const { teamInfo } = gameData
  for (const [leaderId, level] of [
    [2, 10],
    [3, 20],
    [2, 30],
  ] as const) {
    client.receive(TeamInvitationAnswer, { invitation: row(TeamInviteInfo, { leaderId, level }) })
  }
  expect(teamInfo.inviteList.map(({ level }) => level)).toEqual([30, 20])
  expect(announced.splice(0).at(-1)).toEqual([mainmenu_addTeamBtn, 2])
  const [first] = teamInfo.inviteList
  if (first) teamInfo.removeInviteInfo(first)
  if (first) teamInfo.removeInviteInfo(first)
  expect(announced).toEqual([mainmenu_addTeamBtn])
  receiveTeam(OWN, member(OWN, 1))
  expect(teamInfo.inviteList).toEqual([])
})

describe('targets', () => {
  const targets = () => gameData.teamInfo.getTeamCopyList().map(({ aimCopyId, missionId }) => [aimCopyId, missionId])

  it('are the missions that the own level allows', () => {
    const trials = [
      [0, 0],
      [COPY_SHILIAN, 1],
      [COPY_SHILIAN, 2],
    ]
    expect(targets()).toEqual([...trials, [RUIN, 0]])
    Object.assign(gameData.selfPlayerInfo ?? {}, { level: 60 })
    expect(targets()).toEqual([...trials, [CAVE, 3], [RUIN, 0]])
    gameData.copyInfo.copyId = 70001
    expect(targets()).toEqual([[0, 0]])
  })

  it('find their teams even after the player has levelled up or changed the map', () => {
    const { teamInfo } = gameData
    const team = (teamId: number, aimCopyId: number, missionId: number, mapId = HERE) =>
      row(TeamItemInfo, { teamId, aimCopyId, missionId, mapId })
    const teams = [team(1, 0, 0), team(2, 0, 0, ELSEWHERE), team(3, RUIN, 0), team(4, CAVE, 3), team(5, CAVE, 4)]
    client.receive(TeamListAnswer, { teams })
    const found = (aimCopyId: number, missionId: number) =>
      teamInfo.getTeamItemListII(aimCopyId, missionId).map(({ teamId }) => teamId)
    Object.assign(gameData.selfPlayerInfo ?? {}, { level: 60 })
    expect([found(0, 0), found(RUIN, 0), found(CAVE, 3)]).toEqual([[1], [3], [4]])
    gameData.currentMapId = ELSEWHERE
    expect(found(0, 0)).toEqual([2])
    expect(teamInfo.teamItemList.map(({ targetDesc }) => targetDesc)).toEqual(['无', '无', '废墟', '秘洞', '秘洞'])
  })

  it.each([
    [0, 0, '当前地图'],
    [CAVE, 4, '第4关'],
    [CAVE, 99, '第3关'],
    [RUIN, 1, '废墟'],
    [4711, 1, '无'],
  ])('dungeon %i with mission %i is called %s', (aimCopyId, missionId, text) => {
    expect(gameData.teamInfo.getTeamAimDesc(aimCopyId, missionId)).toBe(text)
  })

  it('set the level limits when the player looks for a team alone', () => {
    client.receive(TeamStatusAnswer, { isMating: true, aimCopyId: CAVE, missionId: 3 })
    expect(gameData.teamInfo).toMatchObject({ isMating: true, lowLevel: 60, highLevel: 90 })
    client.receive(TeamStatusAnswer, { isMating: true, aimCopyId: 0, missionId: 0 })
    expect(gameData.teamInfo).toMatchObject({ aimCopyId: 0, lowLevel: 60, highLevel: 90 })
  })
})

it('the leader can call for players every twenty seconds', () => {
  const { teamInfo, serverTime } = gameData
  expect(teamInfo.checkCallCD()).toBe(0)
  teamInfo.lastSendCallTime = serverTime.getServerTimeSec()
  expect(teamInfo.checkCallCD()).toBe(20)
  client.seconds(5)
  expect(teamInfo.checkCallCD()).toBe(15)
  client.seconds(15)
  expect(teamInfo.checkCallCD()).toBe(0)
})

it('asks the members for confirmation before a dungeon', () => {
  const { showTeamSurePanel, hideTeamSurePanel, common_hideTeamPanel, applyEnterTeamCopy } = EVENTTYPE
  receiveTeam(3, member(OWN, 1), member(3, 2))
  announced.length = 0
  listen(announced, app.eventBus, common_hideTeamPanel, showTeamSurePanel, hideTeamSurePanel)
  listen(announced, gameData.teamInfo, applyEnterTeamCopy)
  client.receive(TeamCopyAnswer, { success: true, roleId: 3 })
  client.receive(TeamCopyAnswer, { success: true, roleId: OWN })
  client.receive(TeamCopyAnswer, { success: false, roleId: OWN })
  expect(announced).toEqual([common_hideTeamPanel, showTeamSurePanel, [applyEnterTeamCopy, OWN], hideTeamSurePanel])
})

it('shows why joining a team failed', () => {
  for (const type of [0, 1, 9]) client.receive(TeamTipAnswer, { tip: { type } })
  client.receive(TeamTipAnswer, { tip: { type: 2, nickName: '花满蹊' } })
  client.tick()
  expect(client.texts).toEqual(expect.arrayContaining(['队伍不存在', '队伍人数已满', '花满蹊拒绝了你的队伍申请']))
})
