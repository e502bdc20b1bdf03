import { beforeEach, expect, it } from 'vitest'
import { TestClient } from '../../../test/client'
import { dataOf } from '../../../test/events'
import { app, gameData } from '../../core/app'
import { ArenaAnswer, ArenaJoinRequest, ArenaMatchAnswer } from '../../net/arena/arenaMessages'
import { CostTemplateInfo } from '../tables/CostTemplateInfo'
import { fillList, row } from '../tables/templateFile'
import { EVENTTYPE } from '../types/EventType'

let client: TestClient
beforeEach(async () => {
  client = await TestClient.inGame()
})

it('lists the best players first and knows the limits of each division', () => {
  const { manArenaInfo, templates } = gameData
  const limit = (id: number, value: number, value2: number) => row(CostTemplateInfo, { id, value, value2 })
  fillList(templates.costTemplateList, [limit(44, 10, 20), limit(48, 5, 0), limit(347, 2, 4)])
  expect(manArenaInfo.getRaiseRankNum(1)).toBe(0)
  manArenaInfo.initData()
  const limits = [0, 1, 5, 6].map((division) => [
    manArenaInfo.getDuanWeiStr(division),
    manArenaInfo.getRaiseRankNum(division),
    manArenaInfo.getTopFiveFightNeedLv(division),
  ])
  expect(limits).toEqual([
    ['错误的段位标号', 0, 0],
    ['初心段', 10, 20],
    ['宗师段', 2, 4],
    ['错误的段位标号', 0, 0],
  ])

  const players = [3, 2, 1].map((index) => ({ id: index, index, lv: 10, touxianLv: 1, power: 100, name: `${index}` }))
  client.receive(ArenaAnswer, { restJoinNum: 4, addYBNum: 1, players, myDuanWei: 2, myRank: -1, coolTime: 90 })
  expect(manArenaInfo.rankLst?.map(({ index, name }) => [index, name])).toEqual([
    [1, '1'],
    [2, '2'],
    [3, '3'],
  ])
  gameData.resetData()
  expect(manArenaInfo).toMatchObject({ restJoinNum: 4, myDuanWei: 2, myRank: -1, coolTime: 90 })
})

it('a match shows both players', () => {
  Object.assign(gameData.selfPlayerInfo, { roleName: '云中鹤', career: 2 })
  const matches = dataOf(app.eventBus, EVENTTYPE.man_arena_match)
  app.manArenaMessageSender.sendJoin(1, 0)
  expect(client.sent(ArenaJoinRequest)).toEqual([{ promotion: 1, rank: 0, unused: 0 }])
  client.receive(ArenaMatchAnswer, { name: '', career: 3, division: 2 })
  expect(matches[0]).toMatchObject([
    { name: '云中鹤', career: 2 },
    { name: '', career: 3, index: 2 },
  ])
})
