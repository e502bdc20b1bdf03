import { beforeEach, expect, it } from 'vitest'
import type { GameData } from '../../src/app/GameData'
import { setGameData } from '../../src/core/app'
import { BAGTYPE } from '../../src/data/bag/BagType'
import { PATTERN_BAG_SIZE } from '../../src/data/forge/FurnaceInfo'
import { EquipTemplateInfo } from '../../src/data/tables/EquipTemplateInfo'
import { ItemTemplateInfo } from '../../src/data/tables/ItemTemplateInfo'
import { TemplateRegistry } from '../../src/data/tables/TemplateRegistry'
import { fill, fillList, row } from '../../src/data/tables/templateFile'
import { CATEGORYTYPE } from '../../src/data/types/CategoryType'
import { BagItemsAnswer, EquipWearRequest } from '../../src/net/bag/bagMessages'
import { SystemMessageAnswer } from '../../src/net/chat/chatMessages'
import {
  FurnaceAnswer,
  GemInlayRequest,
  GemLevelsAnswer,
  GemLevelUpRequest,
  PatternHolesAnswer,
  PatternInsertRequest,
  PatternMoneyAnswer,
  PatternResolveRequest,
  PatternsAddAnswer,
  SmeltRequest,
  StrengthenAnswer,
  StrengthenRequest,
  TemperRequest,
  XiLianAnswer,
  XiLianOpenRequest,
  XiLianRequest,
} from '../../src/net/forge/forgeMessages'
import { LookAnswer, LookOfflineAnswer, LookRequest } from '../../src/net/look/lookMessages'
import { bagOf } from '../bag/bagOf'
import { countsOf } from '../player/counts'
import { TestRealm } from '../testing/TestRealm'
import type { Visitor } from '../testing/Visitor'
import { givePatterns, patternsOf } from './patternBag'

const WEAPON = CATEGORYTYPE.WUQI
const SWORD = 1
const FINE_SWORD = 2
const GEM = 250001
const FIRE = 402001
const ICE = 402002
/** Only serves to be dismantled. */
const DEW = 402003
const ATTACK_GEM = CATEGORYTYPE.STONEATTACK

let host: TestRealm
let visitor: Visitor
let ids: Map<number, number>
const params = (value: number) => [value, 0, 0, 0, 0, 0, 0, 0]

beforeEach(async () => {
  const templates = new TemplateRegistry()
  setGameData({ templates } as GameData)
  const weapon = { category: WEAPON, effectParams: params(5), strengthMaxLv: 9, smelterExp: 30 }
  fillList(templates.itemTemplateList, [
    row(EquipTemplateInfo, { ...weapon, templateId: SWORD, quality: 2 }),
    row(EquipTemplateInfo, { ...weapon, templateId: FINE_SWORD, quality: 3 }),
    row(ItemTemplateInfo, { templateId: GEM, category: ATTACK_GEM, maxCount: 99, effectParams: params(1) }),
    row(ItemTemplateInfo, { templateId: FIRE, category: 1201, quality: 2, smelterExp: 7, effectParams: params(1) }),
    row(ItemTemplateInfo, { templateId: ICE, category: 1202, quality: 2, effectParams: params(1) }),
    row(ItemTemplateInfo, { templateId: DEW, category: 1351, quality: 2, smelterExp: 10 }),
  ])
  fill(templates.strengthTemplateList, [
    { strengthLevel: 0, needMoney: 10, jindu: 60, needJindu: 100 },
    { strengthLevel: 1, needMoney: 10, jindu: 60, needJindu: 100, needAllJinDu: 100 },
  ])
  fill(templates.cuiLianTemplateList, [
    { level: 0, needExp: 30 },
    { level: 1, needExp: 100, totalExp: 30 },
  ])
  fill(templates.stoneSlotTemplateList, [{ category: WEAPON, stoneCategory: ATTACK_GEM, slotStages: { 1: 5, 2: 6 } }])
  fill(templates.stoneTemplateList, [{ type: ATTACK_GEM, level: 1, itemTemplateId: GEM }])
  fill(templates.longWenAttrTemplateList, [
    { level: 1, runeCategory: 1201, attrLst: [[], [], [], [], []] },
    { level: 1, runeCategory: 1202, attrLst: [[], [], [], [], []] },
  ])
  fill(templates.xiLianTemplateList, [{ category: WEAPON, costs: [[0, 1, 5]], openCostMoney: 10 }])
  fill(templates.propertyTemplateList, [{ id: 3, xiLianBestNumLst: [1, 600] }])
  host = await TestRealm.open({ templates, random: () => 0 })
  visitor = await host.enter()
  const { newestRole: role } = host
  role.level = 300
  bagOf(role).put(SWORD, { bagType: BAGTYPE.worn })
  bagOf(role).put(FINE_SWORD, { bagType: BAGTYPE.main })
  if (role.player) bagOf(role).send(role.player)
  const answers = [await visitor.next(BagItemsAnswer), await visitor.next(BagItemsAnswer)]
  ids = new Map(answers.flatMap(({ items }) => items.map(({ id, change }) => [change?.templateId ?? 0, id])))
})

const idOf = (templateId: number) => ids.get(templateId) ?? 0

it('strengthens a piece step by step, and smelts pieces that are not worn', async () => {
  visitor.send(StrengthenRequest, { itemId: idOf(SWORD) })
  visitor.send(StrengthenRequest, { itemId: idOf(SWORD) })
  visitor.send(StrengthenRequest, { itemId: idOf(GEM) })
  const levels = [await visitor.next(BagItemsAnswer), await visitor.next(BagItemsAnswer)]
  expect(levels.map(({ items }) => items[0]?.change)).toMatchObject([
    { qhLevel: 0, progress: 60 },
    { qhLevel: 1, progress: 120 },
  ])
  const results = [1, 2, 3].map(() => visitor.next(StrengthenAnswer))
  expect((await Promise.all(results)).map(({ success }) => success)).toEqual([true, true, false])

  await visitor.next(FurnaceAnswer)
  visitor.send(TemperRequest, {})
  visitor.send(SmeltRequest, { itemIds: [idOf(SWORD), idOf(FINE_SWORD)] })
  expect(await visitor.next(FurnaceAnswer)).toEqual({ level: 0, exp: 30 })
  visitor.send(TemperRequest, {})
  expect(await visitor.next(FurnaceAnswer)).toEqual({ level: 1, exp: 30 })
})

it('a new piece takes over the strengthening of the old one', async () => {
  for (let tries = 0; tries < 2; tries++) visitor.send(StrengthenRequest, { itemId: idOf(SWORD) })
  visitor.send(EquipWearRequest, { bagType: BAGTYPE.main, itemId: idOf(FINE_SWORD) })
  await visitor.settled()
  const { items } = bagOf(host.newestRole)
  expect([SWORD, FINE_SWORD].map((sword) => items.get(idOf(sword)))).toMatchObject([
    { bagType: BAGTYPE.main, qhLevel: 0, progress: 0 },
    { bagType: BAGTYPE.worn, qhLevel: 1, progress: 120 },
  ])
})

it('sets gems only into open slots, and levels them up with gems from the bag', async () => {
  const inlay = (position: number) => visitor.send(GemInlayRequest, { category: WEAPON, position, templateId: GEM })
  await visitor.next(GemLevelsAnswer)
  inlay(2)
  inlay(1)
  const levelAt1 = async () => (await visitor.next(GemLevelsAnswer)).levels.get(WEAPON)
  expect(await levelAt1()).toEqual(new Map([[1, 1]]))
  visitor.send(GemLevelUpRequest, { category: WEAPON, position: 1, payIngots: false })
  expect(await levelAt1()).toEqual(new Map([[1, 2]]))
  const left = [await visitor.next(BagItemsAnswer), await visitor.next(BagItemsAnswer)]
  expect(left.map(({ items }) => items[0]?.change?.count)).toEqual([8, 6])
})

it('opens lines and rolls them', async () => {
  await visitor.next(XiLianAnswer)
  visitor.send(XiLianRequest, { category: WEAPON, payIngots: false, lockedLines: [] })
  visitor.send(XiLianOpenRequest, { category: WEAPON, line: 2 })
  visitor.send(XiLianOpenRequest, { category: WEAPON, line: 1 })
  visitor.send(XiLianRequest, { category: WEAPON, payIngots: true, lockedLines: [] })
  const lines = [await visitor.next(XiLianAnswer), await visitor.next(XiLianAnswer)]
  expect(lines.map(({ categories }) => categories)).toMatchObject([
    [{ categoryId: WEAPON, lines: [{ lineIndex: 1, id: 3, quality: 2, value: 200 }] }],
    [{ categoryId: WEAPON, lines: [{ lineIndex: 1, id: 3, quality: 4, value: 400 }] }],
  ])
})

it('a roll changes each line that is not locked, and uses up a free roll first', async () => {
  const counts = countsOf(host.newestRole)
  counts.freeNum = 1
  for (const line of [1, 2]) visitor.send(XiLianOpenRequest, { category: WEAPON, line })
  const lines = async () => (await visitor.latest(XiLianAnswer)).categories[0]?.lines
  const [locked, open] = (await lines()) ?? []
  visitor.send(XiLianRequest, { category: WEAPON, payIngots: false, lockedLines: [1] })
  expect(await lines()).toEqual([locked, expect.not.objectContaining({ id: open?.id, quality: open?.quality })])
  expect(counts.freeNum).toBe(0)
})

it('says from which level a category can be opened', async () => {
  host.newestRole.level = 100
  visitor.send(XiLianOpenRequest, { category: WEAPON, line: 1 })
  expect((await visitor.latest(SystemMessageAnswer)).text).toBe('需要玩家等级280才能操作!')
})

it('takes no ingots for a roll if stones are missing', async () => {
  const role = host.newestRole
  countsOf(role).freeNum = 0
  await visitor.next(XiLianAnswer)
  visitor.send(XiLianOpenRequest, { category: WEAPON, line: 1 })
  visitor.send(XiLianRequest, { category: WEAPON, payIngots: true, lockedLines: [] })
  visitor.send(XiLianOpenRequest, { category: WEAPON, line: 2 })
  const lines = [await visitor.next(XiLianAnswer), await visitor.next(XiLianAnswer)]
  expect(lines.map(({ categories }) => categories[0]?.lines.length)).toEqual([1, 2])
  // The price of the second line
  expect(role.money.bindYb).toBe(100_000 - 10)
})

it('wears only one pattern for each attribute, and turns others into essence', async () => {
  const { items } = await visitor.next(PatternsAddAnswer)
  expect(items.map(({ templateId }) => templateId)).toEqual([FIRE, ICE])
  const money = await visitor.next(PatternMoneyAnswer)
  await visitor.next(PatternHolesAnswer)
  visitor.send(PatternInsertRequest, { hole: 1, templateId: ICE, level: 1 })
  visitor.send(PatternInsertRequest, { hole: 2, templateId: FIRE, level: 1 })
  visitor.send(PatternInsertRequest, { hole: 1, templateId: FIRE, level: 1 })
  const holes = [await visitor.next(PatternHolesAnswer), await visitor.next(PatternHolesAnswer)]
  expect(holes.map((answer) => answer.holes.slice(0, 2).map(({ templateId }) => templateId))).toEqual([
    [ICE, 0],
    [FIRE, 0],
  ])
  // The replaced pattern is back in the bag.
  expect(patternsOf(host.newestRole).bags[1]).toMatchObject([{ templateId: ICE, count: 1 }])
  visitor.send(PatternResolveRequest, { type: 1, items: [{ templateId: FIRE, level: 1, count: 1 }] })
  expect((await visitor.next(PatternMoneyAnswer)).longWenJingHua).toBe(money.longWenJingHua)
  visitor.send(PatternResolveRequest, { type: 3, items: [{ templateId: DEW, level: 1, count: 5 }] })
  expect((await visitor.next(PatternMoneyAnswer)).longWenJingHua).toBe(money.longWenJingHua + 5 * 10)
})

it('patterns without room are added as soon as there is some', async () => {
  const { player } = host.newestRole
  const bag = () => patternsOf(host.newestRole).bags[1] ?? []
  const held = bag().length
  if (player) givePatterns(player, FIRE, PATTERN_BAG_SIZE - held + 1)
  if (player) givePatterns(player, ICE, 1)
  expect(bag()).toHaveLength(PATTERN_BAG_SIZE)
  const like = { templateId: FIRE, level: 1, count: 1 }
  visitor.send(PatternResolveRequest, { type: 1, items: [like, like] })
  await visitor.settled()
  expect([bag().length, bag().at(-1)?.templateId]).toEqual([PATTERN_BAG_SIZE, ICE])
})

it("shows a player's equipment to others while both are online", async () => {
  const other = await host.connect()
  const { roleId } = await other.enter('other', '雪里红')
  bagOf(host.newestRole).put(SWORD, { bagType: BAGTYPE.worn })
  visitor.send(LookRequest, { roleId, serverId: 1, showItemId: 0 })
  expect(await visitor.next(LookAnswer)).toMatchObject({
    roleId,
    role: { roleName: '雪里红' },
    equips: [{ templateId: SWORD }],
  })
  other.close()
  await expect.poll(() => host.newestRole.player).toBeUndefined()
  visitor.send(LookRequest, { roleId, serverId: 1, showItemId: 0 })
  await expect(visitor.next(LookOfflineAnswer)).resolves.toBeDefined()
})
