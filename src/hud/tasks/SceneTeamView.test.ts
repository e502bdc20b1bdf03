import { beforeEach, expect, it } from 'vitest'
import { places } from '../../../content/tables/places'
import { TestClient } from '../../../test/client'
import { dataOf } from '../../../test/events'
import { app, gameData } from '../../core/app'
import { row } from '../../data/tables/templateFile'
import { TeamApplyItemInfo } from '../../data/team/TeamApplyItemInfo'
import { TeamMemberInfo } from '../../data/team/TeamMemberInfo'
import { EVENTTYPE } from '../../data/types/EventType'
import { TeamAnswer, TeamExitRequest, TeamStatusAnswer, TeamStatusRequest } from '../../net/team/teamMessages'

const OWN = 1
const HERE = places.town
const ELSEWHERE = places.creek

let client: TestClient
beforeEach(async () => {
  client = await TestClient.onMap(HERE, { roleId: OWN })
  client.tapText('组队')
})

const form = (...members: Partial<TeamMemberInfo>[]) =>
  client.receive(TeamAnswer, {
    ...row(TeamAnswer, { teamId: 5, leaderId: OWN }),
    members: members.map((member, i) =>
      row(TeamMemberInfo, { roleId: OWN + i, joinTime: i, level: 80, isOnline: true, mapId: HERE, ...member }),
    ),
  })
const search = (isMating: boolean) => client.receive(TeamStatusAnswer, { isMating, aimCopyId: 0, missionId: 0 })
/** Returns the texts that are visible. */
const read = (...texts: string[]) => texts.filter((text) => client.findText(text))

it('shows the members of the team and whether they are near', async () => {
  form(
    { nickName: '甲' },
    { nickName: '乙', level: 371, mapId: ELSEWHERE },
    { nickName: '丙', level: 370, isOnline: false },
  )
  expect(read('甲', 'Lv.80', '附近', '乙', 'Lv.371', '1', '远离', '丙', 'Lv.370', '离线')).toEqual([
    '甲',
    'Lv.80',
    '附近',
    '乙',
    '1',
    '远离',
    '丙',
    'Lv.370',
    '离线',
  ])
  // The other members stay on their maps.
  await client.enterMap(ELSEWHERE)
  expect(client.texts.filter((text) => ['附近', '远离', '离线'].includes(text))).toEqual(['远离', '附近', '离线'])
})

it('cancels a search, alone and in a team', () => {
  search(true)
  expect(read('1/3', '2/3', '目标：当前地图')).toEqual(['1/3', '目标：当前地图'])
  form({ nickName: '甲' }, { nickName: '乙' })
  search(true)
  expect(read('2/3', '甲')).toEqual(['2/3'])
  client.tapText('取 消')
  expect(client.sent(TeamStatusRequest)).toEqual([{ isMating: false, aimCopyId: 0, missionId: 0 }])
  search(false)
  expect(read('2/3', '甲')).toEqual(['甲'])
})

it('opens the team window, with a team and without one', () => {
  const windows = dataOf(app.eventBus, EVENTTYPE.common_showTeamPanel)
  client.tapText('还没有队伍，去组队')
  client.tapNamed('closeBtn')
  form({ nickName: '甲' })
  client.tapText('甲')
  expect(windows.length).toBe(2)
})

it('leaving a team clears its applications', () => {
  form({ nickName: '甲' })
  gameData.teamInfo.updateTeamApplyList([row(TeamApplyItemInfo, {}) as TeamApplyItemInfo])
  client.tapText('离 队')
  expect([client.sent(TeamExitRequest).length, gameData.teamInfo.bHasApplyed]).toEqual([1, false])
})
