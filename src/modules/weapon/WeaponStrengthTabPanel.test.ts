import { beforeEach, expect, it } from 'vitest'
import { places } from '../../../content/tables/places'
import { TestClient } from '../../../test/client'
import { type ReceivedItem, receiveItems } from '../../../test/receiveItems'
import { gameData } from '../../core/app'
import { BAGTYPE } from '../../data/bag/BagType'
import { MODULETYPE } from '../../data/types/ModuleType'
import { PANELTABTYPE } from '../../data/types/PanelTabType'
import { StrengthenAnswer, StrengthenRequest } from '../../net/forge/forgeMessages'

// Template ids consist of career, stage, quality and slot
const SPEAR = 1_050_510
const BEST_SPEAR = 1_080_510
const HELMET = 1_050_505
const CLOTHES = 1_050_503
/** The highest level for a piece of stage 5. */
const HIGHEST = 70
/** The price in copper for a step at level 0. */
const PRICE = 500

let client: TestClient
beforeEach(async () => {
  client = await TestClient.onMap(places.town, { level: 200 })
  gameData.selfPlayerInfo.moneyInfo.tb = 1_000_000
})

const receive = (...items: ReceivedItem[]) => receiveItems(client, ...items)
const answer = (itemId: number, success = true) => {
  client.receive(StrengthenAnswer, { success, itemId })
  client.tick(20)
}
const open = () => client.open(MODULETYPE.weapon, PANELTABTYPE.weaponStrength)
const steps = () => client.sent(StrengthenRequest).map(({ itemId }) => itemId)

it('raises the weakest piece step by step, once per answer', () => {
  receive({ id: 1, templateId: SPEAR, qhLevel: 3 }, { id: 2, templateId: HELMET }, { id: 3, templateId: CLOTHES })
  open()
  client.tapText('强 化', '强 化')
  expect(steps()).toEqual([2])

  receive({ id: 2, templateId: HELMET, progress: 60 })
  answer(2)
  expect(client.sees('60/100')).toHaveLength(1)
  client.tapText('强 化')
  answer(2, false)
  expect([client.sees('60/100').length, steps()]).toEqual([1, [2, 2]])

  receive({ id: 2, templateId: HELMET, qhLevel: 1, progress: 110 })
  answer(2)
  expect(client.sees('10/120')).toHaveLength(1)
})

it('raises a piece automatically until the copper is gone or the player does something else', () => {
  receive({ id: 1, templateId: SPEAR }, { id: 2, templateId: HELMET })
  open()
  client.tapText('一键强化')
  client.tick(31)
  expect(steps()).toEqual([1, 1, 1])
  gameData.selfPlayerInfo.moneyInfo.tb = PRICE - 1
  client.tick(30)
  expect([steps().length, client.sees('所需铜币不足!', '一键强化').length]).toEqual([3, 2])

  gameData.selfPlayerInfo.moneyInfo.tb = PRICE
  const interruptions = [
    () => client.tapText('取消一键'),
    () => client.tapText('惊雷战盔'),
    () => client.open(MODULETYPE.weapon, PANELTABTYPE.weaponSuit),
  ]
  for (const interrupt of interruptions) {
    open()
    client.tapText('一键强化')
    interrupt()
    client.tick(30)
  }
  expect(steps()).toHaveLength(3)
})

it('stops when another piece is put on, and shows that one', () => {
  receive({ id: 1, templateId: SPEAR }, { id: 2, templateId: BEST_SPEAR, bagType: BAGTYPE.main })
  open()
  client.tapText('一键强化')
  receive({ id: 1, templateId: SPEAR, bagType: BAGTYPE.main }, { id: 2, templateId: BEST_SPEAR, qhLevel: 7 })
  client.tick(30)
  expect([steps(), client.sees('惊雷长枪', '天罡长枪', 'Lv.8')]).toEqual([[], ['天罡长枪', 'Lv.8']])
  client.tapText('强 化')
  expect(steps()).toEqual([2])
  receive({ id: 2, templateId: BEST_SPEAR, bagType: BAGTYPE.main })
  expect(client.sees('没有穿戴装备', '强 化')).toEqual(['没有穿戴装备'])
})

it('reports the highest level and sends nothing', () => {
  receive({ id: 1, templateId: SPEAR, qhLevel: HIGHEST, progress: 1e6 })
  open()
  expect(client.sees('已满级', '已至巅峰', '消耗')).toEqual(['已满级', '已至巅峰'])
  client.tapText('强 化', '一键强化')
  client.tick(30)
  expect([client.sees('当前物品已经强化满级!').length, steps()]).toEqual([1, []])
})
