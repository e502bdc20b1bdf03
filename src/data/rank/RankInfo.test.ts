import { beforeEach, expect, it, vi } from 'vitest'
import { TestClient } from '../../../test/client'
import { gameData } from '../../core/app'
import { CopyRankAnswer, RankListAnswer, RankRefreshAnswer } from '../../net/rank/rankMessages'
import { fill, row } from '../tables/templateFile'
import { EVENTTYPE } from '../types/EventType'
import { RankBriefRecord } from './RankBriefRecord'
import { RankItemInfo } from './RankItemInfo'

let client: TestClient
beforeEach(async () => {
  client = await TestClient.inGame()
})

it('keeps the last page of each ranking until the server recounts them all', () => {
  const { rankInfo } = gameData
  const page = (type: number, ...ranks: number[]) =>
    client.receive(RankListAnswer, {
      type,
      ownRank: 200,
      page: 1,
      rows: ranks.map((rank) => row(RankItemInfo, { rank })),
    })
  page(1, 1, 2, 3)
  page(2, 1)
  page(1, 1, 2)
  expect([...(rankInfo.rankItemMap.get(1)?.keys() ?? [])]).toEqual([1, 2])
  expect(rankInfo.selfRankMap.get(1)).toBe(200)
  const rows = ['甲', '乙'].map((rankerName) => row(RankBriefRecord, { rankerName }))
  client.receive(CopyRankAnswer, { copyId: 70001, ownRank: 0, rows })
  expect(rankInfo.copyRankMap.get(70001)?.map(({ rank }) => rank)).toEqual([1, 2])

  const cleared = vi.fn()
  rankInfo.addEventListener(EVENTTYPE.common_rankInfoClear, cleared, {})
  client.receive(RankRefreshAnswer, {})
  expect([rankInfo.rankItemMap.size, rankInfo.copyRankMap.size, rankInfo.tabInfos.length]).toEqual([0, 0, 9])
  expect(cleared).toHaveBeenCalledTimes(1)
})

it.each([
  [1, '青云阁', 900],
  [2, '青云阁', 40],
  [3, '踏雪', 37],
  [4, '青云阁', 12],
  [5, '青云阁', 5],
  [6, '青云阁', 6],
  [7, '青云阁', 70009],
  [8, '青云阁', 1234],
  [9, '青云阁', 88],
])('the own row of ranking %i shows %s and %i', (type, valueStr, valueInt) => {
  Object.assign(gameData.selfPlayerInfo, {
    roleId: 1,
    roleName: '林小雨',
    clubName: '青云阁',
    fightValue: 900,
    level: 40,
    offlinePer: 1234,
  })
  const { upgSysTotalInfo, furnaceInfo, templates } = gameData
  fill(templates.horseTemplateList, [{ stage: 3, level: 7, name: '踏雪' }])
  Object.assign(upgSysTotalInfo.horseInfo, { stage: 3, level: 7 })
  upgSysTotalInfo.partnerInfo.level = 12
  upgSysTotalInfo.cloakInfo.level = 6
  furnaceInfo.furnaceLevel = 5
  gameData.vipInfo.setCopyMaxStage(70001, 70009, 1)
  gameData.achievementInfo.totalAchievementPoint = 88
  const own = new RankItemInfo()
  own.setItemToSelfData(10_000_000, type)
  expect(own).toMatchObject({ rank: 10_000_000, roleName: '林小雨', careerLevel: 0, valueStr, valueInt })
})
