import { beforeEach, expect, it } from 'vitest'
import type { GameData } from '../../src/app/GameData'
import { setGameData } from '../../src/core/app'
import { BAGTYPE } from '../../src/data/bag/BagType'
import { EquipTemplateInfo } from '../../src/data/tables/EquipTemplateInfo'
import { ItemTemplateInfo } from '../../src/data/tables/ItemTemplateInfo'
import { TemplateRegistry } from '../../src/data/tables/TemplateRegistry'
import { fill, fillList, row } from '../../src/data/tables/templateFile'
import { CATEGORYTYPE } from '../../src/data/types/CategoryType'
import {
  BagItemsAnswer,
  BagMoveRequest,
  BagSortRequest,
  ComposeAnswer,
  ComposeRequest,
  EquipWearRequest,
  type ItemChange,
  ItemSellRequest,
  ItemUseRequest,
  StackSplitRequest,
} from '../../src/net/bag/bagMessages'
import { MailUpdateAnswer } from '../../src/net/mail/mailMessages'
import { MarketSellRequest } from '../../src/net/market/marketMessages'
import { MoneyAnswer } from '../../src/net/player/playerMessages'
import { TestRealm } from '../testing/TestRealm'
import type { Visitor } from '../testing/Visitor'
import { bagOf } from './bagOf'

const { main, worn, warehouse } = BAGTYPE
const SWORD = 1
const FINE_SWORD = 2
const WINE = 3
const GEM = 250001
const BIG_GEM = 250002
const COINS = 5

let host: TestRealm
let visitor: Visitor
/** The client's view of its items. */
let known: Map<number, ItemChange>

beforeEach(async () => {
  const templates = new TemplateRegistry()
  setGameData({ templates } as GameData)
  const weapon = { category: CATEGORYTYPE.WUQI, cansell: true, sellPrice: 30, tradeFlags: 1 }
  const gem = { category: CATEGORYTYPE.STONEATTACK, maxCount: 10, effectParams: [1, 0, 0, 0, 0, 0, 0, 0] }
  fillList(templates.itemTemplateList, [
    row(EquipTemplateInfo, { ...weapon, templateId: SWORD, quality: 2 }),
    // Needs a career level.
    row(EquipTemplateInfo, { ...weapon, templateId: FINE_SWORD, quality: 3, effectParams: [1, 0, 0, 1, 0, 0, 0, 0] }),
    row(ItemTemplateInfo, { ...gem, templateId: GEM }),
    row(ItemTemplateInfo, { ...gem, templateId: BIG_GEM, effectParams: [4, 0, 0, 0, 0, 0, 0, 0] }),
    row(ItemTemplateInfo, {
      templateId: COINS,
      category: CATEGORYTYPE.TONGBI,
      canuse: true,
      maxCount: 99,
      effectParams: gem.effectParams,
    }),
    row(ItemTemplateInfo, { templateId: WINE, category: 1400 }),
  ])
  fill(templates.composeTemplateList, [
    { id: 7, rate: 100, needItems: [[GEM, 3]], results: [{ templateId: BIG_GEM, count: 1 }], copperCost: 5 },
  ])
  fill(templates.suitEquipTemplateList, [
    { type: 1, category: CATEGORYTYPE.WUQI, stage: 0, career: 1, itemList: [[GEM, 2]] },
  ])
  host = await TestRealm.open({ templates, random: () => 0 })
  visitor = await host.enter()
  known = new Map()
  await receiveItems()
  const { newestRole: role } = host
  role.careerLevel = 1
  bagOf(role).put(SWORD, { bagType: worn })
  bagOf(role).put(FINE_SWORD, { bagType: main })
  if (role.player) bagOf(role).send(role.player)
  await receiveItems()
})

async function receiveItems() {
  for (const { id, change } of (await visitor.next(BagItemsAnswer)).items) {
    if (change) known.set(id, change)
    else known.delete(id)
  }
}
const find = (templateId: number) => {
  const [id = 0, item] = [...known].find(([, one]) => one.templateId === templateId) ?? []
  return { id, ...item }
}
const amounts = (templateId: number) =>
  [...known.values()].flatMap((item) => (item.templateId === templateId ? item.count : []))

it('replaces a worn piece with a better one if the career level allows it', async () => {
  host.newestRole.careerLevel = 0
  visitor.send(EquipWearRequest, { bagType: main, itemId: find(FINE_SWORD).id })
  await visitor.settled()
  expect(bagOf(host.newestRole).worn(10)?.templateId).toBe(SWORD)
  host.newestRole.careerLevel = 1
  visitor.send(EquipWearRequest, { bagType: main, itemId: find(FINE_SWORD).id })
  await receiveItems()
  expect([find(SWORD).bagType, find(FINE_SWORD).bagType]).toEqual([main, worn])
  // A double tap
  visitor.send(EquipWearRequest, { bagType: main, itemId: find(FINE_SWORD).id })
  visitor.send(BagSortRequest, { bagType: main })
  await receiveItems()
  expect(find(FINE_SWORD).bagType).toBe(worn)
  visitor.send(EquipWearRequest, { bagType: worn, itemId: find(FINE_SWORD).id })
  await receiveItems()
  expect(find(FINE_SWORD).bagType).toBe(main)
})

it('cannot wear a piece that is still in the warehouse', async () => {
  visitor.send(BagMoveRequest, { fromBagType: main, toBagType: warehouse, itemIds: [find(FINE_SWORD).id] })
  visitor.send(EquipWearRequest, { bagType: warehouse, itemId: find(FINE_SWORD).id })
  await visitor.settled()
  expect(bagOf(host.newestRole).worn(10)?.templateId).toBe(SWORD)
})

it('returns the materials of a suit when a piece of another grade replaces it', async () => {
  const suited = bagOf(host.newestRole).worn(10)
  Object.assign(suited ?? {}, { suitLv: 1 })
  visitor.send(EquipWearRequest, { bagType: main, itemId: find(FINE_SWORD).id })
  await receiveItems()
  await receiveItems()
  expect([find(SWORD).suitLv, find(FINE_SWORD).suitLv, amounts(GEM)]).toEqual([0, 0, [10, 1]])
})

it.each([
  [2, 1, [1, 2]],
  [1, 2, [1, 2]],
])('when pieces of suit levels %i and %i are swapped, the better suit is worn', async (before, own, levels) => {
  const bag = bagOf(host.newestRole)
  Object.assign(bag.worn(10) ?? {}, { suitLv: before })
  const other = bag.put(SWORD, { bagType: main, suitLv: own })
  visitor.send(EquipWearRequest, { bagType: main, itemId: other.id })
  await receiveItems()
  expect([find(SWORD).suitLv, bag.worn(10)?.suitLv]).toEqual(levels)
})

it('moves, splits, sorts, sells and composes items', async () => {
  expect(amounts(GEM)).toEqual([9])
  visitor.send(StackSplitRequest, { itemId: find(GEM).id, bagType: main, count: 4 })
  await receiveItems()
  expect(amounts(GEM)).toEqual([5, 4])
  visitor.send(BagMoveRequest, { fromBagType: main, toBagType: warehouse, itemIds: [find(GEM).id] })
  await receiveItems()
  expect(find(GEM).bagType).toBe(warehouse)

  visitor.send(ComposeRequest, { recipeId: 7, equipIds: [], moreIds: [] })
  await receiveItems()
  expect(await visitor.next(ComposeAnswer)).toEqual({ recipeId: 7, success: true })
  expect([amounts(GEM), amounts(BIG_GEM)]).toEqual([[5, 1], [1]])

  const { tb = 0 } = await visitor.next(MoneyAnswer)
  const spare = bagOf(host.newestRole).put(SWORD, { bagType: main })
  const sold = [find(FINE_SWORD), spare].map(({ id }) => ({ id, bagType: main, count: 1 }))
  visitor.send(ItemSellRequest, { needZhengLi: false, items: sold })
  await receiveItems()
  expect(find(FINE_SWORD).id).toBe(0)
  expect((await visitor.next(MoneyAnswer)).tb).toBe(tb + 60)

  visitor.send(BagSortRequest, { bagType: main })
  await receiveItems()
  const cells = [...known.values()].flatMap(({ bagType, cellIndex }) => (bagType === main ? cellIndex : []))
  expect(cells.sort()).toEqual(cells.map((_, i) => i))
})

it('merges equal stacks again, but not bound with unbound ones', async () => {
  const bag = bagOf(host.newestRole)
  const bound = bag.put(GEM, { bagType: main, count: 3, isBound: true })
  bag.put(GEM, { bagType: main, count: 5 })
  for (const { id: itemId } of [find(GEM), bound]) {
    visitor.send(StackSplitRequest, { itemId, bagType: main, count: 2 })
    await receiveItems()
  }
  visitor.send(BagSortRequest, { bagType: main })
  await receiveItems()
  // Nothing is lost when a stack only partly fits on another one.
  expect(amounts(GEM).sort((a, b) => a - b)).toEqual([3, 4, 10])
})

it('finds join the stacks of the main bag', async () => {
  const bag = bagOf(host.newestRole)
  const itemIds = [3, 4].map((count) => bag.put(GEM, { bagType: BAGTYPE.treasure, count }).id)
  visitor.send(BagMoveRequest, { fromBagType: BAGTYPE.treasure, toBagType: main, itemIds })
  await receiveItems()
  expect([bag.in(BAGTYPE.treasure), amounts(GEM)]).toEqual([[], [10, 6]])
})

it.each([
  [true, 2],
  [false, 3],
])('composes unbound items only from unbound materials: bound %s, unbound %i', async (isBound, free) => {
  const bag = bagOf(host.newestRole)
  bag.take(GEM, 9)
  bag.give(GEM, 3, true)
  bag.give(GEM, free)
  visitor.send(ComposeRequest, { recipeId: 7, equipIds: [], moreIds: [] })
  await visitor.next(ComposeAnswer)
  const left = bag.in(main).filter(({ templateId }) => templateId === GEM || templateId === BIG_GEM)
  expect(left.map((item) => [item.templateId, item.count, item.isBound])).toEqual([
    [GEM, isBound ? free : 3, !isBound],
    [BIG_GEM, 1, isBound],
  ])
})

it('mails items that do not fit into a full bag', async () => {
  const role = host.newestRole
  role.warehouseCapacity = bagOf(role).in(main).length
  visitor.send(ComposeRequest, { recipeId: 7, equipIds: [], moreIds: [] })
  await visitor.next(ComposeAnswer)
  await visitor.next(MailUpdateAnswer)
  const [letter] = (await visitor.next(MailUpdateAnswer)).mails
  expect(letter?.mail?.items).toMatchObject([{ templateId: BIG_GEM, count: 1 }])
})

it('rejects requests for items that the player does not have', async () => {
  const gem = find(GEM)
  visitor.send(ItemUseRequest, { itemId: gem.id, bagType: main, count: 1 })
  visitor.send(StackSplitRequest, { itemId: gem.id, bagType: main, count: 9 })
  visitor.send(StackSplitRequest, { itemId: gem.id, bagType: main, count: -1 })
  visitor.send(ItemSellRequest, { needZhengLi: false, items: [{ id: find(SWORD).id, bagType: main, count: 1 }] })
  visitor.send(MarketSellRequest, { itemId: find(SWORD).id, count: 1, bagType: worn, price: 9, password: '' })
  visitor.send(ComposeRequest, { recipeId: 8, equipIds: [], moreIds: [] })
  visitor.send(BagMoveRequest, { fromBagType: main, toBagType: worn, itemIds: [gem.id] })
  visitor.send(BagSortRequest, { bagType: main })
  const before = structuredClone([...known.keys()])
  await receiveItems()
  expect([...known.keys()]).toEqual(before)
  expect(amounts(GEM)).toEqual([9])
})

it('a player who keeps more items than a message can hold receives all of them', async () => {
  const role = host.newestRole
  const before = known.size
  for (let count = 0; count < 2000; count++) bagOf(role).put(SWORD, { bagType: warehouse })
  if (role.player) bagOf(role).send(role.player)
  while (known.size < before + 2000) await receiveItems()
})
