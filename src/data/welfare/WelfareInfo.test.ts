import { beforeEach, expect, it } from 'vitest'
import { TestClient } from '../../../test/client'
import { app, gameData } from '../../core/app'
import { PayInfoAnswer } from '../../net/vip/vipMessages'
import {
  BoardAnswer,
  GiftCodeAnswer,
  IngotGiftAnswer,
  LevelGiftsAnswer,
  PrayersAnswer,
  WeekSignAnswer,
} from '../../net/welfare/welfareMessages'
import { COIN_PRAYER, EXP_PRAYER } from './WelfareInfo'

let client: TestClient
beforeEach(async () => {
  client = await TestClient.inGame()
})

it('keeps values that are not in an answer, until another role enters', () => {
  const { welfareInfo } = gameData
  const pray = (prayers: Map<number, number>) => client.receive(PrayersAnswer, { prayers, secondsToFree: 60 })
  pray(
    new Map([
      [COIN_PRAYER, 2],
      [EXP_PRAYER, 3],
      [99, 9],
    ]),
  )
  pray(new Map([[COIN_PRAYER, 4]]))
  for (const level of [100, 110]) client.receive(LevelGiftsAnswer, { copiesLeft: new Map([[level, level / 10]]) })
  client.receive(WeekSignAnswer, { days: [1, 2] })
  client.receive(WeekSignAnswer, { days: [] })
  client.receive(IngotGiftAnswer, { isClaimable: 1, daysLeft: 30 })
  expect(welfareInfo).toMatchObject({ coinAmounted: 4, expAmounted: 3, coinQiYuanTime: 60, weekSignList: [] })
  expect([...welfareInfo.levelGiftLeftMap.values()]).toEqual([10, 11])

  app.resetGameState()
  expect(welfareInfo).toMatchObject({ coinAmounted: 0, expAmounted: 0, coinQiYuanTime: 0, bindYuanBaoGiftDay: 30 })
  expect(welfareInfo.levelGiftLeftMap.size).toBe(0)
})

it.each([
  [1, 30, true, 30],
  [0, 29, false, 29],
  [5, -1, false, 0],
])('a gift of ingots with state %i and %i days', (isClaimable, daysLeft, isCan, day) => {
  client.receive(IngotGiftAnswer, { isClaimable, daysLeft })
  expect(gameData.welfareInfo).toMatchObject({ bindYuanBaoGiftIsCan: isCan, bindYuanBaoGiftDay: day })
})

it.each([
  ['a valid code', 0, ['兑换成功']],
  ['a wrong code', 3, ['请输入正常的序列号']],
  ['a second code of the same gift', 4, ['已经领取过此类奖励，无法再次领取']],
  ['an unknown answer', 5, []],
])('shows the result of %s', (_, result, texts) => {
  client.receive(GiftCodeAnswer, { result })
  client.tick()
  expect(client.texts).toEqual(texts)
})

it('keeps the figure on the board of the secret realm', () => {
  const board = { diceNums: 1, restNums: 0, diceValue: 3 }
  const goods = [{ grid: 4, templateId: 185101, count: 10 }]
  const grids = [0, 5, 40].map((grid) => {
    client.receive(BoardAnswer, { ...board, grid, goods })
    return gameData.welfareInfo.miJingGrid
  })
  expect(grids).toEqual([1, 5, 26])
  expect(gameData.welfareInfo.miJingGoodsList.get(4)).toEqual({ templateId: 185101, count: 10 })
})

it('counts purchases of a product beyond the range of a signed byte', () => {
  client.receive(PayInfoAnswer, { purchases: [{ productId: 7, count: 130 }] })
  expect(gameData.welfareInfo.payCountMap.get(7)).toBe(130)
})
