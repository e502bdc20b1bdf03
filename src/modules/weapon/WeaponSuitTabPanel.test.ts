import { beforeEach, expect, it } from 'vitest'
import { places } from '../../../content/tables/places'
import { TestClient } from '../../../test/client'
import { type ReceivedItem, receiveItems } from '../../../test/receiveItems'
import { BAGTYPE } from '../../data/bag/BagType'
import { PropertyValueInfo } from '../../data/items/PropertyValueInfo'
import { MODULETYPE } from '../../data/types/ModuleType'
import { PANELTABTYPE } from '../../data/types/PanelTabType'
import { SuitUpRequest } from '../../net/bag/bagMessages'
import { WeaponSuitUpEffect } from './WeaponSuitUpEffect'

const FIRST_STONE = 240_001
const MASTER_STONE = 240_002
// Template ids consist of career, stage, quality and slot. Jewellery fits all careers
const HELMET = 1_050_505
const OLD_HELMET = 1_030_505
const BEST_HELMET = 1_050_605
const SHOULDERS = 1_050_504
const RING = 4_050_507
const OLD_RING = 4_030_507
const STARS = [9, 10, 13].map((id) => new PropertyValueInfo(id, 1, 2))

let client: TestClient
beforeEach(async () => {
  client = await TestClient.onMap(places.town, { level: 200 })
})

/** Puts on pieces with three stars, and adds other items to the bag. */
const receive = (...items: ReceivedItem[]) =>
  receiveItems(client, ...items.map((item) => ({ rollProperties: STARS, ...item })))
const stones = (templateId: number, count = 90) => ({ id: templateId, templateId, count, bagType: BAGTYPE.main })
const open = () => client.open(MODULETYPE.weapon, PANELTABTYPE.weaponSuit)
const forged = () => client.sent(SuitUpRequest).map(({ itemId }) => itemId)
const isLit = () => client.nodes.some((node) => node instanceof WeaponSuitUpEffect)

it('forges a piece into the first suit, then the second, and pays once for fast taps', () => {
  receive({ id: 1, templateId: BEST_HELMET }, stones(FIRST_STONE), stones(MASTER_STONE))
  open()
  expect(client.sees('可锻造为侠客装备', '侠客套装', '0/5')).toHaveLength(3)
  // The answer has not arrived yet. Selecting the piece again does not matter.
  client.tapText('锻 造', '锻 造', '可锻造为侠客装备', '锻 造')
  expect(forged()).toEqual([1])

  receive({ id: 1, templateId: BEST_HELMET, suitLv: 1 })
  expect([client.sees('侠客装备(1/5)', '1/5').length, isLit()]).toEqual([2, true])
  client.seconds(1)
  expect(isLit()).toBe(false)
  client.tapText('锻 造')
  expect([client.sees('已经为侠客装备').length, forged()]).toEqual([1, [1]])

  client.tapText('侠客套装', '锻 造')
  expect(forged()).toEqual([1, 1])
  receive({ id: 1, templateId: BEST_HELMET, suitLv: 2 })
  expect(client.sees('宗师装备(1/5)')).toHaveLength(1)
  client.tapText('锻 造')
  expect([client.sees('已经为宗师装备!').length, forged().length]).toEqual([1, 2])
})

it('selects the first piece that can be forged, and adapts the target to the selected piece', () => {
  receive({ id: 1, templateId: BEST_HELMET, suitLv: 1 }, { id: 2, templateId: SHOULDERS }, stones(FIRST_STONE))
  open()
  expect(client.sees('侠客套装', '可锻造为侠客装备', '侠客装备(1/5)')).toHaveLength(3)
  client.tapText('侠客套装', '锻 造')
  expect(client.sees('请先打造侠客装备!')).toHaveLength(1)
  receive(stones(MASTER_STONE))
  client.tapText('可锻造为宗师装备')
  client.tapText('锻 造')
  expect(forged()).toEqual([1])
})

it.each([
  ['装备品质不满足!', { templateId: HELMET, suitLv: 1 }],
  ['装备星数不满足!', { templateId: HELMET, rollProperties: [] }],
  ['道具数量不足!', { templateId: HELMET }],
  ['五阶装备开启套装', { templateId: OLD_HELMET }],
  ['五阶装备可锻造套装', { templateId: OLD_RING }],
])('sends nothing if something is missing: %s', (reason, piece) => {
  receive({ id: 1, ...piece })
  open()
  client.tapText('锻 造')
  expect([client.sees(reason), forged()]).toEqual([[reason], []])
})

it('shows another piece when it is put on, and celebrates only its own progress', () => {
  receive({ id: 1, templateId: HELMET }, { id: 2, templateId: RING }, stones(FIRST_STONE))
  open()
  receive({ id: 1, templateId: HELMET, bagType: BAGTYPE.main }, { id: 3, templateId: BEST_HELMET })
  client.tapText('锻 造')
  expect(forged()).toEqual([3])
  receive({ id: 1, templateId: HELMET, bagType: BAGTYPE.main, suitLv: 1 })
  expect(isLit()).toBe(false)
  receive({ id: 3, templateId: BEST_HELMET, suitLv: 1 })
  expect(isLit()).toBe(true)
})
