import { beforeEach, describe, expect, it } from 'vitest'
import type { GameData } from '../../app/GameData'
import { setGameData } from '../../core/app'
import { CATEGORYTYPE } from '../types/CategoryType'
import { AdvanceStageInfo } from './AdvanceStageInfo'
import { AdvanceStarInfo } from './AdvanceStarInfo'
import { CareerShopItemTemplateInfo } from './CareerShopItemTemplateInfo'
import { EquipTemplateInfo } from './EquipTemplateInfo'
import { LimitShopItemTemplateInfo } from './LimitShopItemTemplateInfo'
import { PayOfferTemplateInfo } from './PayOfferTemplateInfo'
import { PayTemplateInfo } from './PayTemplateInfo'
import { ShopItemTemplateInfo } from './ShopItemTemplateInfo'
import { TemplateRegistry } from './TemplateRegistry'
import { fill, fillList, row } from './templateFile'

let templates: TemplateRegistry
const player = { level: 50, career: 2, vipLevel: 4 }
let today: number

beforeEach(() => {
  templates = new TemplateRegistry()
  today = 5
  const serverTime = { getOpenServerDay: () => today }
  setGameData({ templates, serverTime, selfPlayerInfo: player } as unknown as GameData)
})

const property = (id: number, value: number) => ({ id, value })

describe('items', () => {
  it.each([
    [
      7,
      3,
      false,
      [
        [4, 5],
        [1, 4],
        [2, 4],
      ],
    ],
    [
      7,
      6,
      true,
      [
        [1, 0],
        [2, 0],
      ],
    ],
    [
      6,
      3,
      true,
      [
        [1, 0],
        [2, 0],
      ],
    ],
  ])('preview the lines of quality %i and category %i', (quality, category, isRecommended, lines) => {
    const fakeRolls = [[property(1, 10), property(2, 20)], [property(3, 30)], [property(4, 40)]]
    const piece = row(EquipTemplateInfo, { templateId: 1, quality, category, fakeRolls })
    fillList(templates.itemTemplateList, [piece])
    const template = templates.itemTemplateList.getItem(1)
    expect(template?.needShowTuiJian).toBe(isRecommended)
    expect(template?.fakeRollProperty.map(({ id, colorLevel }) => [id, colorLevel])).toEqual(lines)
  })

  it('from a drop bag depend on the career, and have the lines of their row', () => {
    const fakeRoll = {
      fakeType: 10,
      fakeStar: 3,
      isDropItemFakeRollProperty: true,
      isEquipFakeRollProperty: false,
      fakePropertyLst: [property(9, 100)],
    }
    fill(templates.itemTemplateList, [{ templateId: 8, category: 1400 }])
    fill(templates.dropBagTemplateList, [
      { bagId: 1, templateId: 8, count: 2, fakeRoll: undefined },
      { bagId: 1, templateId: 8, count: 3, fakeRoll: undefined, dropCareer: 1 },
      { bagId: 1, templateId: 8, count: 4, fakeRoll, dropCareer: 2 },
    ])
    const drops = templates.dropBagTemplateList.getLstBySex(1, player.career).map((drop) => drop.toItemInfo())
    expect(drops).toMatchObject([
      { template: { templateId: 8 }, count: 2, isEquipFakeRollProperty: true, dropItemFakeRollProperty: [] },
      { count: 4, starCount: 3, isEquipFakeRollProperty: false, dropItemFakeRollProperty: [property(9, 100)] },
    ])
  })

  it('are composed with a chance that depends on the number of pieces', () => {
    const rates = {
      equipRates: [
        [1, 2500],
        [3, 10000],
      ],
    }
    fill(templates.composeTemplateList, [{ id: 1, ...rates }, { id: 2 }])
    const [recipe, plain] = [1, 2].map((id) => templates.composeTemplateList.getItem(id))
    expect(recipe).toMatchObject({ minEquip: 1, maxEquip: 3 })
    expect([1, 2, 3].map((count) => recipe?.getRateByEquipCount(count))).toEqual([25, 0, 100])
    expect(plain).toMatchObject({ minEquip: 0, maxEquip: 0 })
  })
})

describe('the shop', () => {
  const offer = { templateId: 8, isListed: true }
  const days = { startDay: 3, endDay: 10 }

  beforeEach(() => {
    fill(templates.itemTemplateList, [
      { templateId: 8, category: 1400 },
      { templateId: 9, category: 1400, career: 1 },
    ])
  })

  it('shows the offers that are available today and fit the player', () => {
    fillList(templates.shopTemplateList, [
      { ...row(LimitShopItemTemplateInfo, { id: 1, ...offer, ...days }), shopType: 1 },
      { ...row(LimitShopItemTemplateInfo, { id: 2, ...offer, ...days, weekDay: 7 }), shopType: 1 },
      { ...row(LimitShopItemTemplateInfo, { id: 3, ...offer, ...days, templateId: 9 }), shopType: 1 },
      { ...row(LimitShopItemTemplateInfo, { id: 4, ...offer, ...days, useLevel: 51 }), shopType: 1 },
      { ...row(LimitShopItemTemplateInfo, { id: 5, ...offer, ...days, templateId: 404 }), shopType: 1 },
      { ...row(CareerShopItemTemplateInfo, { id: 6, ...offer }), shopType: 9 },
      { ...row(ShopItemTemplateInfo, { id: 7, ...offer }), shopType: 2 },
      { ...row(ShopItemTemplateInfo, { id: 8, ...offer, isListed: false }), shopType: 2 },
      { ...row(LimitShopItemTemplateInfo, { id: 9, ...offer, ...days }), shopType: 2 },
    ])
    const shown = (type: number, day: number) => {
      today = day
      return templates.shopTemplateList.getListByType(type).map(({ id }) => id)
    }
    expect([2, 3, 7, 9, 10].map((day) => shown(1, day))).toEqual([[], [1], [1, 2], [1], []])
    expect([9, 10].map((day) => shown(2, day))).toEqual([[7, 9], [7]])
    expect(templates.shopTemplateList.getLabaShopItemByTempId(8)?.goodsItem).toMatchObject({ templateId: 8 })
  })

  it.each([
    [1, 0, 2, [2, 3]],
    [2, 8, 0, [5, 10]],
    [4, 8, 0, [5, 10]],
    [6, 15, 0, undefined],
  ])('allows a player of VIP level %i %i purchases', (vipLevel, count, needed, next) => {
    const limited = row(LimitShopItemTemplateInfo, {
      id: 1,
      ...offer,
      buyLimit: 5,
      vipLevels: [
        [2, 3],
        [5, 10],
      ],
    })
    fillList(templates.shopTemplateList, [{ ...limited, shopType: 1 }])
    setGameData({ templates, selfPlayerInfo: { vipLevel } } as unknown as GameData)
    const item = templates.shopTemplateList.getShopItem(1)
    expect([item?.getLimitBuyCount(), item?.getNeedVipLevel(), item?.getNextVipData()]).toEqual([count, needed, next])
  })

  it('sells ingots, the gift first, and uses their store ids for other products of the same price', () => {
    fillList(templates.payTemplateList, [
      row(PayTemplateInfo, { id: 30, payType: 1, price: 6, productId: 'six' }),
      row(PayTemplateInfo, { id: 12, payType: 1, price: 30, productId: 'thirty' }),
      row(PayOfferTemplateInfo, { id: 40, payType: 30, price: 1, productId: 'gift' }),
      row(PayOfferTemplateInfo, { id: 7, payType: 12, price: 30, productId: 'own', awardItems: [[8, 1]] }),
    ])
    const { payTemplateList } = templates
    expect(payTemplateList.getRechargeList().map(({ id }) => id)).toEqual([40, 12, 30])
    expect(payTemplateList.getAllPayItems().map((item) => payTemplateList.getProductId(item))).toEqual([
      'thirty',
      'thirty',
      'six',
      'gift',
    ])
  })
})

describe('VIP levels', () => {
  beforeEach(() => {
    const levels = [12, 3, 0, 9, 1].map((level) => ({
      level,
      awards: level === 3 || level === 9 ? [[110000 + level, 1]] : [],
      coinAmount: level < 3 ? 2 : level < 9 ? 4 : 6,
      coinConsume: level < 3 ? 10 : level < 9 ? 20 : 30,
    }))
    fill(templates.vipTemplateList, levels)
  })

  it('are listed in ascending order, and levels without a title keep the previous one', () => {
    const { vipTemplateList } = templates
    expect(vipTemplateList).toMatchObject({ validLevelList: [1, 3, 9, 12], maxLevel: 12 })
    expect([1, 7, 9, 12].map((level) => vipTemplateList.getPreviousVipTitleByLevel(level))).toEqual([0, 3, 9, 9])
  })

  it.each([
    [3, 5, 20],
    [4, 4, 20],
    [4, 6, 30],
    [7, 7, undefined],
  ])('after %i of %i prayers the next costs %s', (done, allowed, price) => {
    expect(templates.vipTemplateList.getConsumeByCoinNum(done, allowed)).toBe(price)
  })
})

describe('upgrades', () => {
  it.each([
    [0, [0, 0, 0, 0, 0, 0]],
    [15, [40, 40, 40, 20, 20, 20]],
    [1000, [60, 60, 60, 60, 60, 60]],
  ])('distribute a total level of %i over six slots', (total, values) => {
    const slots = (value: number) => Array.from({ length: 6 }, (_, i) => property(i + 1, value))
    fill(templates.sixSlotPropertyTemplateList, [
      { maxLevel: 24, slotValues: slots(20) },
      { maxLevel: 12, slotValues: slots(10) },
    ])
    expect(templates.sixSlotPropertyTemplateList.getPropertiesByLevel(total)).toEqual(values)
  })

  it('continue with the next stage of a mount after the last level of a stage', () => {
    fill(templates.horseTemplateList, [
      { stage: 1, level: 10, name: '白马' },
      { stage: 2, level: 1 },
      { stage: 2, level: 7 },
      { stage: 3, level: 1 },
    ])
    const { horseTemplateList } = templates
    expect(horseTemplateList.getNextItem(1, 10)).toMatchObject({ stage: 2, level: 1 })
    expect(horseTemplateList.getNextItem(2, 7)).toMatchObject({ stage: 3, level: 1 })
    expect(horseTemplateList.getNextItem(3, 1)).toBeUndefined()
    expect(horseTemplateList.getHorseNameByLevel(20)).toBe('白马')
  })

  it('find the stage of an upgrade system by any of its stars', () => {
    const star = (number: number) => row(AdvanceStarInfo, { star: number })
    const stages = [row(AdvanceStageInfo, { name: '四阶', stars: { 31: star(31), 40: star(40) } })]
    fill(templates.advanceTemplateList, [{ type: 3, stages }])
    const { advanceTemplateList } = templates
    expect([30, 35, 41].map((number) => advanceTemplateList.getStageInfo(3, number)?.name)).toEqual([
      undefined,
      '四阶',
      undefined,
    ])
    expect([advanceTemplateList.getMaxStage(3), advanceTemplateList.getMaxStar(9)]).toEqual([4, 0])
  })

  it('of suits depend on stage and career, except for jewellery', () => {
    const helmet = { type: 1, category: CATEGORYTYPE.TOUKUI, stage: 6, career: 2 }
    fill(templates.suitEquipTemplateList, [helmet, { type: 1, category: CATEGORYTYPE.JIEZI, stage: 5 }])
    const find = (category: number, stage: number) => templates.suitEquipTemplateList.getInfo(1, category, stage, 2)
    expect([find(5, 6), find(5, 7), find(7, 9)].map(Boolean)).toEqual([true, false, true])
  })

  it('of the ingot plan sum up the awards of each tier', () => {
    const step = (id: number, ...awards: number[][]) => ({ id, type: 1, maxLevel: 100 + id, awards })
    fill(templates.openYBPlanTemplateList, [
      step(1, [1000, 100]),
      step(2, [2000, 400], [1000, 200]),
      step(3, [500, 50], [1000, 300]),
      { id: 4, type: 2, awards: [[88]] },
      { id: 5, type: 3, description: '无' },
    ])
    const { openYBPlanTemplateList } = templates
    expect([1, 2, 3].map((id) => openYBPlanTemplateList.getTemplate(id)?.getAccAwardMoney(1000))).toEqual([
      100, 300, 600,
    ])
    expect(openYBPlanTemplateList).toMatchObject({ ybInvestLevelList: [500, 1000, 2000], ybInvestMaxPlayerLevel: 103 })
    expect(openYBPlanTemplateList.getTemplate(4)?.getMonthAward()).toBe(88)
    expect(openYBPlanTemplateList.getTemplate(5)?.description).toBe('无')
  })
})

it('windows are unlocked at the built-in levels until the file is loaded', () => {
  const { openLevelTemplateList } = templates
  const isOpenAt = (level: number) => {
    setGameData({ templates, selfPlayerInfo: { level } } as unknown as GameData)
    return openLevelTemplateList.isFunctionOpen(103)
  }
  expect([isOpenAt(34), isOpenAt(35)]).toEqual([false, true])
  fillList(openLevelTemplateList, [])
  expect(isOpenAt(1)).toBe(true)
})

it('lists looks from their first day on, those from activities first, without the initial ones', () => {
  const look = (templateId: number, s_type: number, showDay = 1) => ({ templateId, s_type, showDay, type: 1 })
  fill(templates.fashionTemplateList, [look(1, 1), look(2, 0), look(3, 2, 6), look(4, 0, 5), look(161001, 0)])
  expect(templates.fashionTemplateList.getOrderListByTypeAndCarrer(1, 0)).toEqual([2, 4, 1])
})

it('sorts achievements: awards to claim first, claimed ones last', () => {
  const flags: Record<number, number> = { 4: 1, 3: 2, 2: 0, 1: 2 }
  fill(
    templates.achieveTemplateList,
    [4, 3, 2, 1].map((id) => ({ id, type: [[3, 2]] })),
  )
  for (const achievement of templates.achieveTemplateList.byId.values()) achievement.setFlag(flags[achievement.id] ?? 1)
  const group = templates.achieveTemplateList.getBtnListByType(3)?.getSmallType(2)
  expect(group?.sortSmallTypeList().map(({ id }) => id)).toEqual([1, 3, 4, 2])
  expect([group?.getDoCount(), group?.getDefaultIndex()]).toEqual([1, 0])
  expect(templates.achieveTemplateList.getGroupsByBigType(2)?.[1]?.map(({ id }) => id)).toEqual([4, 3, 2, 1])
})

it('finds a tier of dragon patterns by the mission that unlocks it', () => {
  const tier = (type: number, mission_id: number) => ({ type, mission_id })
  fill(templates.longWenCollectTemplateList, [tier(3, 70020), tier(1, 70005), tier(2, 70010)])
  const find = (stage: number) => templates.longWenCollectTemplateList.getTypeByMissionId(stage)
  expect([70001, 70005, 70006, 70020, 70021].map(find)).toEqual([1, 1, 2, 3, undefined])
})
