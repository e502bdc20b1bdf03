import { beforeEach, expect, it } from 'vitest'
import type { GameData } from '../../src/app/GameData'
import { setGameData } from '../../src/core/app'
import { BAGTYPE } from '../../src/data/bag/BagType'
import { EquipTemplateInfo } from '../../src/data/tables/EquipTemplateInfo'
import { ItemTemplateInfo } from '../../src/data/tables/ItemTemplateInfo'
import { TemplateRegistry } from '../../src/data/tables/TemplateRegistry'
import { fill, fillList, row } from '../../src/data/tables/templateFile'
import { CATEGORYTYPE } from '../../src/data/types/CategoryType'
import { COMMONSTATICTYPE } from '../../src/data/types/CommonStaticType'
import {
  DevelopInfoAnswer,
  DevelopRequest,
  HorseInfoAnswer,
  HorseLevelUpRequest,
  HorsePillRequest,
  HorseStrengthenRequest,
  PartnerDevelopRequest,
  PartnerInfoAnswer,
  PartnerLearnAnswer,
  PartnerLearnRequest,
  PartnerLockRequest,
  PartnerStrengthenRequest,
  PartnerWearRequest,
  PartnerWornAnswer,
  SystemOpenRequest,
} from '../../src/net/upgrade/upgradeMessages'
import { bagOf } from '../bag/bagOf'
import type { Role } from '../Role'
import { TestRealm } from '../testing/TestRealm'
import type { Visitor } from '../testing/Visitor'
import { partnerOf } from './partner'

const { style_Horse, style_Cloak, style_Partner } = COMMONSTATICTYPE
const { PARTNER_DEVELOP, PARTNER_SKILLBOOK, PARTNER_MOE, PARTNER_SHUIJING, HORSE_CLAW, HORSE_SHUIJING } = CATEGORYTYPE
const OATS = 1
const PILL = 2
const RICE = 3
const THREAD = 176001
const LOCK = 5
const CLAW = 6
const CRYSTAL = 7
const MOE = 8
const FINE_MOE = 9
const PARTNER_CRYSTAL = 10
/** These teach skill 60 at levels 1 and 2, and skill 61. */
const BOOKS = [20, 21, 22]

let host: TestRealm
let visitor: Visitor
let role: Role

beforeEach(async () => {
  const templates = new TemplateRegistry()
  setGameData({ templates } as GameData)
  templates.openLevelTemplateList.records.clear()
  const food = (templateId: number, category: number, smelterExp = 0) =>
    row(ItemTemplateInfo, { templateId, category, smelterExp, maxCount: 99 })
  const book = (templateId: number, group: number, level: number) =>
    row(ItemTemplateInfo, { templateId, category: PARTNER_SKILLBOOK, effectParams: [group, level, 1, 0, 0, 0, 0, 0] })
  const piece = (templateId: number, category: number, quality: number) =>
    row(EquipTemplateInfo, { templateId, category, quality, smelterExp: 30 })
  fillList(templates.itemTemplateList, [
    food(OATS, 2300, 60),
    food(PILL, 2300),
    food(RICE, PARTNER_DEVELOP, 30),
    food(THREAD, 2300, 100),
    food(LOCK, 2300),
    food(CRYSTAL, HORSE_SHUIJING, 30),
    food(PARTNER_CRYSTAL, PARTNER_SHUIJING, 30),
    piece(CLAW, HORSE_CLAW, 2),
    piece(MOE, PARTNER_MOE, 2),
    piece(FINE_MOE, PARTNER_MOE, 4),
    ...[book(20, 60, 1), book(21, 60, 2), book(22, 61, 1)],
  ])
  fill(templates.costTemplateList, [
    { id: 37, value: 150 },
    { id: 77, value: LOCK },
    { id: 78, value: 2 },
  ])
  const stage = (stage: number, level: number) => ({ stage, level, experience: 100, upgradeCost: [OATS, 1] })
  fill(templates.horseTemplateList, [stage(1, 9), stage(1, 10), stage(2, 1)])
  fill(templates.horseNeidanTemplateList, [{ templateId: PILL, type: style_Horse, numLimit: 1 }])
  fill(
    templates.partnerTemplateList,
    [1, 2, 3].map((level) => ({ level, needExp: 40 })),
  )
  fill(templates.sheathTemplateList, [
    { type: 2, level: 1, textList: ['31'] },
    { type: 2, level: 2, needExp: 100, textList: ['31', '32'] },
  ])
  fill(
    templates.horseStrengthenTemplateList,
    [style_Horse, style_Partner].flatMap((type) => [1, 2, 3].map((level) => ({ type, level, allExp: level * 50 }))),
  )
  const none: number[][] = []
  fill(templates.partnerBreakTemplateList, [{ level: 2, breakItems: [[[4, 0]], none, none, none, none, none] }])
  host = await TestRealm.open({ templates, random: () => 0.7 })
  visitor = await host.enter()
  role = host.newestRole
})

it('opens a mount, which levels up with food', async () => {
  visitor.send(HorseLevelUpRequest, { tag: 0 })
  visitor.send(SystemOpenRequest, { type: style_Horse })
  expect(await visitor.next(HorseInfoAnswer)).toMatchObject({ stage: 1, level: 9, experience: 0 })
  for (let i = 0; i < 4; i++) visitor.send(HorseLevelUpRequest, { tag: 0 })
  visitor.send(HorsePillRequest, { templateId: PILL })
  visitor.send(HorsePillRequest, { templateId: PILL })
  const steps = []
  for (let i = 0; i < 5; i++) steps.push(await visitor.next(HorseInfoAnswer))
  expect(steps.map(({ stage, level, experience }) => [stage, level, experience])).toEqual([
    [1, 9, 60],
    [1, 10, 20],
    [1, 10, 80],
    [2, 1, 40],
    [2, 1, 40],
  ])
  expect([...(steps[4]?.neidanList ?? [])]).toEqual([[PILL, 1]])
  expect([bagOf(role).count(OATS), bagOf(role).count(PILL)]).toEqual([46, 2])
})

it('opens the cloak only at its level', async () => {
  visitor.send(SystemOpenRequest, { type: style_Cloak })
  visitor.send(SystemOpenRequest, { type: style_Horse })
  await visitor.next(HorseInfoAnswer)
  role.level = 150
  visitor.send(SystemOpenRequest, { type: style_Cloak })
  visitor.send(DevelopRequest, { templateId: OATS, count: 1, kind: 2 })
  visitor.send(DevelopRequest, { templateId: THREAD, count: 1, kind: 2 })
  const skills = (...flags: number[]) => flags.map((flag, i) => ({ id: 31 + i, flag }))
  expect([await visitor.next(DevelopInfoAnswer), await visitor.next(DevelopInfoAnswer)]).toMatchObject([
    { level: 1, exp: 0, skillIdList: skills(1, 0) },
    { level: 2, exp: 0, skillIdList: skills(1, 1) },
  ])
})

it('teaches the partner, who keeps locked skills for a price', async () => {
  visitor.send(SystemOpenRequest, { type: style_Partner })
  visitor.send(PartnerDevelopRequest, { items: [{ templateId: RICE, count: 3 }] })
  await visitor.next(PartnerInfoAnswer)
  expect(await visitor.next(PartnerInfoAnswer)).toMatchObject({ level: 3, experience: 10 })

  const bag = bagOf(role)
  for (const book of BOOKS) bag.give(book, 1)
  bag.give(LOCK, 3)
  const learn = (groupId: number, level: number) =>
    visitor.send(PartnerLearnRequest, { groupId, level, buyLocks: false })
  learn(60, 1)
  visitor.send(PartnerLockRequest, { groupIds: [60, 99] })
  learn(60, 2)
  learn(61, 1)
  expect([await visitor.next(PartnerLearnAnswer), await visitor.next(PartnerLearnAnswer)]).toEqual([
    { result: 1 },
    { result: 1 },
  ])
  const answers = [1, 2, 3].map(() => visitor.next(PartnerInfoAnswer))
  expect((await Promise.all(answers)).at(-1)).toMatchObject({
    skillList: [
      { groupId: 60, level: 1 },
      { groupId: 61, level: 1 },
    ],
    lockGroupId: [60],
  })
  expect([bag.count(LOCK), ...BOOKS.map((book) => bag.count(book))]).toEqual([1, 0, 1, 0])
})

it('a partner with five skills forgets none that is locked, and learns nothing twice', async () => {
  visitor.send(SystemOpenRequest, { type: style_Partner })
  const { skillList } = partnerOf(role)
  skillList.push(...[1, 2, 3, 4, 5].map((groupId) => ({ groupId, level: 1 })))
  const bag = bagOf(role)
  const [book = 0] = BOOKS
  bag.give(book, 2)
  bag.give(LOCK, 20)
  visitor.send(PartnerLockRequest, { groupIds: [1, 2, 3] })
  for (const _ of [1, 2]) visitor.send(PartnerLearnRequest, { groupId: 60, level: 1, buyLocks: false })
  await visitor.settled()
  expect(skillList.map(({ groupId }) => groupId)).toEqual([1, 2, 3, 4, 60])
  // Each lock costs two stones.
  expect([bag.count(book), bag.count(LOCK)]).toEqual([1, 20 - 3 * 2])
})

it('strengthens the equipment of mounts and partners, and needs pieces for a breakthrough', async () => {
  const bag = bagOf(role)
  const claw = bag.put(CLAW, { bagType: BAGTYPE.horseWorn })
  const moe = bag.put(MOE, { bagType: BAGTYPE.partnerWorn })
  const fine = bag.put(FINE_MOE, { bagType: BAGTYPE.partner, rollProperties: [] })
  const other = bag.put(MOE, { bagType: BAGTYPE.partner, rollProperties: [] })
  const crystals = bag.put(CRYSTAL, { bagType: BAGTYPE.horse, count: 9 })
  const gems = bag.put(PARTNER_CRYSTAL, { bagType: BAGTYPE.partner, count: 9 })

  visitor.send(HorseStrengthenRequest, { itemId: claw.id, materials: [{ id: crystals.id, count: 4 }] })
  visitor.send(HorseStrengthenRequest, { itemId: claw.id, materials: [{ id: gems.id, count: 4 }] })
  const strengthen = (isBreakthrough: boolean, id: number, count: number) =>
    visitor.send(PartnerStrengthenRequest, { itemId: moe.id, isBreakthrough, materials: [{ id, count }] })
  strengthen(false, gems.id, 5)
  strengthen(true, other.id, 1)
  visitor.send(PartnerWearRequest, { itemId: other.id })
  await visitor.next(PartnerWornAnswer)
  expect([claw, moe, other].map(({ qhLevel, progress }) => [qhLevel, progress])).toEqual([
    [2, 120],
    [0, 0],
    [1, 150],
  ])
  expect([moe.bagType, other.bagType, gems.count]).toEqual([BAGTYPE.partner, BAGTYPE.partnerWorn, 4])

  const materials = [{ id: fine.id, count: 1 }]
  visitor.send(PartnerStrengthenRequest, { itemId: other.id, isBreakthrough: true, materials })
  visitor.send(SystemOpenRequest, { type: style_Horse })
  await visitor.next(HorseInfoAnswer)
  expect([other.qhLevel, bag.items.has(fine.id)]).toEqual([3, false])
})
