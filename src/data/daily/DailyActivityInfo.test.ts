import { beforeEach, expect, it } from 'vitest'
import { TestClient } from '../../../test/client'
import { dataOf } from '../../../test/events'
import { app, gameData } from '../../core/app'
import {
  DoCountsAnswer,
  LivenessAnswer,
  OfflineReportAnswer,
  OfflineTimeAnswer,
  RecoverAnswer,
  RecoverOffersAnswer,
  SixSlotAnswer,
} from '../../net/daily/dailyMessages'
import { fill } from '../tables/templateFile'
import { EVENTTYPE } from '../types/EventType'
import { MONEYTYPE } from '../types/MoneyType'

const { bindYb, tongBi } = MONEYTYPE

let client: TestClient
beforeEach(async () => {
  client = await TestClient.inGame()
})

it('counts activities, also in the table, until another role enters', () => {
  const { dailyActivityInfo, templates } = gameData
  fill(templates.dailyTemplateList, [{ dailyId: 1 }, { dailyId: 2 }])
  client.receive(DoCountsAnswer, {
    counts: new Map([
      [1, 3],
      [9, 5],
    ]),
  })
  client.receive(DoCountsAnswer, { counts: new Map([[2, 1]]) })
  const inTable = () => [1, 2].map((id) => templates.dailyTemplateList.getInfo(id)?.doneCount)
  expect([[...dailyActivityInfo.doCounts.values()], inTable()]).toEqual([
    [3, 5, 1],
    [3, 1],
  ])
  app.resetGameState()
  expect([dailyActivityInfo.doCounts.size, inTable()]).toEqual([0, [0, 0]])
})

it('offers the awards for the own level', () => {
  const { dailyActivityInfo, templates } = gameData
  Object.assign(gameData.selfPlayerInfo, { level: 60 })
  const award = (id: number, tierValue: number, needPoints: number, type = 20) => ({ id, type, tierValue, needPoints })
  const rewards = [award(1, 1, 20), award(2, 60, 40), award(3, 60, 20), award(4, 61, 20), award(5, 60, 1, 1)]
  fill(templates.activityRewardTemplateList, rewards)
  expect(dailyActivityInfo.getLevelActivityRewards().map(({ id }) => id)).toEqual([3, 2])
  client.receive(LivenessAnswer, { claimedPoints: [20, 40], activity: 50 })
  client.receive(LivenessAnswer, { claimedPoints: [], activity: 50 })
  expect(dailyActivityInfo.claimedRewards.size).toBe(0)
})

it('slots have the values of their level, and level 0 does not change them', () => {
  const { dailyActivityInfo, templates } = gameData
  const slotValues = [1, 2, 3, 4, 5, 6].map((id) => ({ id, value: 10 }))
  fill(templates.sixSlotPropertyTemplateList, [{ maxLevel: 60, slotValues }])
  client.receive(SixSlotAnswer, { value: 1, level: 7 })
  expect(dailyActivityInfo).toMatchObject({ sixSlotValue: 1, sixSlotLevel: 7, sixSlotValues: [20, 10, 10, 10, 10, 10] })
  client.receive(SixSlotAnswer, { value: 2, level: 0 })
  expect(dailyActivityInfo).toMatchObject({ sixSlotValue: 2, sixSlotLevel: 0, sixSlotValues: [20, 10, 10, 10, 10, 10] })
})

it.each([
  [0, '已耗完'],
  [59, '59分'],
  [60, '1时'],
  [61, '1时1分'],
  [1500, '20时'],
])('%i minutes offline are shown as %s', (minutes, text) => {
  client.receive(OfflineTimeAnswer, { minutes })
  const { dailyActivityInfo } = gameData
  expect([dailyActivityInfo.offlineTimeToString(), dailyActivityInfo.isOffLineTimeMax()]).toEqual([
    ...[text, minutes >= 1200],
  ])
})

it.each([
  [40, 40, 0],
  [39, 40, 39],
])('a report of levels %i and %i shows the old level as %i', (oldLevel, level, shown) => {
  const announced = dataOf(app.eventBus, EVENTTYPE.award_showOfflineAward)
  const report = { reduceTime: 90, remainTime: 30, level, exp: 5000, rExp: 0, killedTime: 9, killerName: '狼王' }
  const finds = { purpleCount: 3, unused: undefined, orangeCount: 1 }
  client.receive(OfflineReportAnswer, { ...report, oldLevel, ...finds })
  const equips = [3, 1].map((count) => ({ equipId: 0, count }))
  expect(announced).toEqual([{ ...report, oldLevel: shown, equips }])
  expect(gameData.dailyActivityInfo.killerName).toBe('狼王')
})

it('offers missed activities, and adds an offer that has only extra times left', () => {
  const { dailyActivityInfo, templates } = gameData
  fill(templates.resCoverTemplateList, [
    { id: 1, name: '江湖轶事' },
    { id: 2, name: '狼嚎谷', boundIngotPrice: 5, copperPrice: 2000 },
  ])
  const items = [{ templateId: 100002, count: 700 }]
  const offer = (id: number, count: number) => ({ id, count, prices: [{ moneyType: bindYb, price: 9, items }] })
  client.receive(RecoverOffersAnswer, { offers: [offer(98, 2), offer(4, 1), offer(1, 1)] })
  const order = () => dailyActivityInfo.sortResBackInfo().map(({ id, count }) => [id, count])
  expect(order()).toEqual([
    [1, 1],
    [4, 1],
    [2, 0],
  ])
  const made = dailyActivityInfo.getResCoverInfo(2)
  expect([made?.template?.name, made?.getPriceByType(bindYb), made?.getPriceByType(tongBi)]).toEqual([
    ...['狼嚎谷', 5, 2000],
  ])
  expect(made?.getItemListByType(bindYb)).toMatchObject(items)
  expect([dailyActivityInfo.copyExpItemInfo?.count, dailyActivityInfo.fightItemInfo]).toEqual([2, undefined])

  const counts = [
    [1, 0],
    [98, 1],
    [50, 3],
  ].map(([id = 0, count = 0]) => ({ id, count }))
  client.receive(RecoverAnswer, { counts })
  expect([order()[0], dailyActivityInfo.copyExpItemInfo?.count]).toEqual([[4, 1], 1])
})
