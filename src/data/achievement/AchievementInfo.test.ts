import { beforeEach, expect, it } from 'vitest'
import { TestClient } from '../../../test/client'
import { listen } from '../../../test/events'
import { app, gameData } from '../../core/app'
import {
  AchievementCountsAnswer,
  AchievementReachedAnswer,
  AchievementsAnswer,
} from '../../net/achievement/achievementMessages'
import { AchieveTemplateInfo } from '../tables/AchieveTemplateInfo'
import { fillList, row } from '../tables/templateFile'
import { EVENTTYPE } from '../types/EventType'

/** Big type, small type, points and condition. */
const table: [type: [number, number], points: number, condition: number[]][] = [
  [[2, 1], 10, [1, 5]],
  [[2, 1], 20, [7, 1, 3]],
  [[2, 1], 30, [7, 1, 0]],
  [[2, 2], 40, [1, 9]],
  [[3, 1], 50, [1, 9]],
  [[8, 2], 0, [1, 9]],
]
let client: TestClient
let announced: unknown[]
beforeEach(async () => {
  client = await TestClient.inGame()
  gameData.selfPlayerInfo.setCareer(1)
  fillList(
    gameData.templates.achieveTemplateList,
    table.map(([type, success_award, condition], i) =>
      row(AchieveTemplateInfo, { id: i + 1, type: [type], success_award, condition: [condition] }),
    ),
  )
  announced = []
  listen(announced, gameData.achievementInfo, EVENTTYPE.playerInfo_achievementInfoUpdate)
  listen(announced, app.eventBus, EVENTTYPE.chengjiuSuccessPanel, EVENTTYPE.pop_update)
})

const receive = (claimedIds: number[], claimableIds: number[]) =>
  client.receive(AchievementsAnswer, { points: 60, claimedIds, claimableIds })

it('selects the tabs of claimable achievements and lists those first', () => {
  const { achievementInfo, templates } = gameData
  expect([achievementInfo.getActiveBigType(), achievementInfo.getActiveSmallType()]).toEqual([-1, -1])
  receive([1], [4, 5, 6, 404])
  expect(announced).toEqual([[EVENTTYPE.pop_update, 130], EVENTTYPE.playerInfo_achievementInfoUpdate])
  // Quest steps and ids that are missing in the table do not count.
  expect(achievementInfo.getAchieveActiveNum()).toBe(2)
  expect([achievementInfo.getActiveBigType(), achievementInfo.getActiveSmallType()]).toEqual([3, 1])
  expect(achievementInfo.getAchieveDafalutIndex(templates.achieveTemplateList.getGroupsByBigType(1) ?? [])).toBe(1)

  receive([], [3])
  // The second achievement is for another career.
  expect(achievementInfo.getSortAchievementList(0, 0).map(({ id, flag }) => [id, flag])).toEqual([
    [3, 2],
    [1, 0],
  ])
})

it('sums up points by type', () => {
  const { achievementInfo } = gameData
  receive([1, 2], [4])
  receive([5], [])
  expect(achievementInfo.haveachievementInfoList).toEqual([5, 2])
  expect(achievementInfo.getAchievementPointList()).toEqual({ 2: 70, 3: 50, 8: 0 })
  expect(achievementInfo.getAchievementPointList2()).toEqual({ 2: 100, 3: 50, 8: 0 })
  expect(achievementInfo.getTotalAchievementPoint()).toBe(150)
  expect(achievementInfo.getAchievementSmallTypePointList()).toEqual({ 2: { 1: 1, 2: 0 }, 3: { 1: 1 }, 8: { 2: 0 } })
  gameData.resetData()
  expect([achievementInfo.totalAchievementPoint, achievementInfo.getAchievementPointList()[2]]).toEqual([0, 0])
})

it('celebrates only real achievements, not quest steps', () => {
  receive([1], [])
  announced.length = 0
  for (const id of [6, 404, 1]) client.receive(AchievementReachedAnswer, { id })
  expect(announced).toEqual([
    EVENTTYPE.playerInfo_achievementInfoUpdate,
    EVENTTYPE.playerInfo_achievementInfoUpdate,
    [EVENTTYPE.chengjiuSuccessPanel, expect.objectContaining({ id: 1, flag: 0 })],
  ])
  client.receive(AchievementCountsAnswer, { counts: new Map([[1, 2 ** 40]]) })
  client.receive(AchievementCountsAnswer, { counts: new Map([[2, 3]]) })
  expect(gameData.achievementInfo.accInfoList.get(1)).toBe(2 ** 40)
})
