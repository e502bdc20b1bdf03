import { beforeEach, describe, expect, it, vi } from 'vitest'
import { TestClient } from '../../../test/client'
import { dataOf } from '../../../test/events'
import { app, gameData } from '../../core/app'
import { writeFrame } from '../../core/net/frames'
import {
  FurnaceAnswer,
  GemLevelsAnswer,
  PatternHolesAnswer,
  PatternMoneyAnswer,
  PatternResolveRequest,
  PatternsAddAnswer,
  PatternsDeleteAnswer,
  XiLianAnswer,
} from '../../net/forge/forgeMessages'
import { BAGTYPE } from '../bag/BagType'
import { ItemInfo } from '../items/ItemInfo'
import type { SelfPlayerInfo } from '../player/SelfPlayerInfo'
import { EquipTemplateInfo } from '../tables/EquipTemplateInfo'
import { ItemTemplateInfo } from '../tables/ItemTemplateInfo'
import { fill, fillList, row } from '../tables/templateFile'
import { CATEGORYTYPE } from '../types/CategoryType'
import { EVENTTYPE, type EventId } from '../types/EventType'
import { GemState } from './FurnaceInfo'
import { XiLianPropertyInfo } from './XiLianPropertyInfo'

const SWORD = 1
const WEAPON = CATEGORYTYPE.WUQI
const STONE = 210001
/** A gem of level n has the template id 100 + n. */
const GEM = 100
const ATTACK_GEM = CATEGORYTYPE.STONEATTACK
// Patterns with different attribute bits and qualities
const FIRE = 201
const FINE_FIRE = 202
const FIRE_AND_ICE = 203
const ESSENCE = 204

let client: TestClient
let player: SelfPlayerInfo

beforeEach(async () => {
  client = await TestClient.inGame({ level: 50, careerLevel: 1 })
  player = gameData.selfPlayerInfo
  const { templates } = gameData
  const params = (...values: number[]) => [...values, 0, 0, 0, 0, 0, 0, 0].slice(0, 8)
  const pattern = (templateId: number, bits: number, quality: number) =>
    row(ItemTemplateInfo, { templateId, category: 1201, quality, smelterExp: 2, effectParams: params(bits) })
  fillList(templates.itemTemplateList, [
    row(EquipTemplateInfo, { templateId: SWORD, category: WEAPON, effectParams: params(6) }),
    row(ItemTemplateInfo, { templateId: STONE, category: 2300, name: '洗炼石' }),
    ...[1, 2, 3, 4, 5, 10].map((level) =>
      row(ItemTemplateInfo, { templateId: GEM + level, category: ATTACK_GEM, effectParams: params(level) }),
    ),
    pattern(FIRE, 1, 2),
    pattern(FINE_FIRE, 1, 3),
    pattern(FIRE_AND_ICE, 3, 3),
    row(ItemTemplateInfo, { templateId: ESSENCE, category: 1351, smelterExp: 7 }),
  ])
  fill(templates.stoneSlotTemplateList, [
    { category: WEAPON, stoneCategory: ATTACK_GEM, needVipLv: 5, slotStages: { 1: 4, 2: 6, 3: 8 } },
  ])
  fill(templates.stoneTemplateList, [
    { type: ATTACK_GEM, level: 2, propertyList: [{ id: 1, value: 20 }] },
    { type: ATTACK_GEM, level: 3, propertyList: [{ id: 1, value: 30 }] },
  ])
  const attributes = [[{ id: 1, value: 5 }], [{ id: 1, value: 8 }], [], [], []]
  fill(templates.longWenAttrTemplateList, [
    { level: 1, runeCategory: 1201, attrLst: attributes },
    { level: 2, runeCategory: 1201, attrLst: attributes },
  ])
  fill(templates.longWenExpTemplateList, [
    { level: 1, quality: 2, totalSingleExp: 100 },
    { level: 2, quality: 2, num0: 50 },
  ])
  fill(templates.xiLianOpenLvTemplateList, [{ category: WEAPON, openLv: 44 }])
  fill(templates.xiLianTemplateList, [
    {
      category: WEAPON,
      costs: [
        [0, 1, 0],
        [0, 3, 0],
      ],
    },
  ])
  fill(templates.costTemplateList, [{ id: 55, value2: 1 }])
})

let nextId = 1
function have(bagType: number, templateId: number, count = 1) {
  const item = ItemInfo.of(templateId, { id: nextId++, bagType, count })
  gameData.bagInfo.addItem(item, 0)
  return item
}
function listenTo(type: EventId) {
  const listener = vi.fn()
  gameData.furnaceInfo.addEventListener(type, ({ data }) => listener(data), listener)
  return listener
}

describe('gems', () => {
  const inlay = (levels: Record<number, number>) => {
    const byPosition = new Map(Object.entries(levels).map(([position, level]) => [Number(position), level]))
    client.receive(GemLevelsAnswer, { levels: new Map([[WEAPON, byPosition]]) })
  }

  it('are taken out by level 0', () => {
    inlay({ 1: 3, 2: 2 })
    inlay({ 1: 0 })
    const { furnaceInfo } = gameData
    expect([1, 2].map((position) => furnaceInfo.getStoneLevel(WEAPON, position))).toEqual([0, 2])
    have(BAGTYPE.worn, SWORD)
    expect(furnaceInfo.getStoneTotalProperty()).toMatchObject([{ value: 0 }, { id: 1, value: 20 }])
  })

  const { nothing, replace, levelUp } = GemState
  it.each<[string, number, [level: number, count: number][], number]>([
    ['enough for the next level', 3, [[3, 2]], levelUp],
    [
      'one gem too few',
      3,
      [
        [3, 1],
        [2, 2],
      ],
      nothing,
    ],
    [
      'the same value in smaller gems',
      3,
      [
        [3, 1],
        [2, 2],
        [1, 3],
      ],
      levelUp,
    ],
    [
      'a better gem',
      3,
      [
        [1, 1],
        [4, 1],
      ],
      replace,
    ],
    ['no gem', 3, [], nothing],
    ['enough gems but the highest level inlaid', 10, [[10, 5]], nothing],
  ])('with %s in the bag, have the right state', (_, level, gems, state) => {
    inlay({ 1: level })
    for (const [gemLevel, count] of gems) have(BAGTYPE.main, GEM + gemLevel, count)
    const { template } = have(BAGTYPE.worn, SWORD)
    expect(template && gameData.furnaceInfo.getOneStoneState(0, template)).toBe(state)
  })

  it('fit only into slots that the grade of the piece and the VIP level unlock', () => {
    const sword = have(BAGTYPE.worn, SWORD)
    const { template } = sword
    const states = () => template && [0, 1, 2, 3].map((index) => gameData.furnaceInfo.getOneStoneState(index, template))
    expect(states()).toEqual([nothing, nothing, nothing, nothing])
    have(BAGTYPE.main, GEM + 1)
    expect(states()).toEqual([GemState.inlay, GemState.inlay, nothing, nothing])
    player.vipLevel = 5
    expect(states()).toEqual([GemState.inlay, GemState.inlay, nothing, GemState.inlay])
    inlay({ 1: 1 })
    expect(gameData.furnaceInfo.checkStoneState(sword)).toBe(GemState.inlay)
  })

  it('know the lowest one that can be improved', () => {
    const { furnaceInfo } = gameData
    expect(furnaceInfo.getOneEquipStoneMinState(WEAPON)).toEqual([WEAPON, 999, 999])
    have(BAGTYPE.worn, SWORD)
    have(BAGTYPE.main, GEM + 4)
    inlay({ 1: 3, 2: 2 })
    expect(furnaceInfo.getOneEquipStoneMinState(WEAPON)).toEqual([WEAPON, 2, GemState.replace])
  })
})

it('announces the step that the divine weapon has reached', () => {
  const step = listenTo(EVENTTYPE.weapon_furnaceLevelUpdate)
  for (const level of [8, 9, 10, 12, 12]) client.receive(FurnaceAnswer, { level, exp: 5 })
  expect(step.mock.calls.flat()).toEqual([-1, 8, 0, -1, -1])
  expect(gameData.upgSysTotalInfo.weaponInfo.isActive).toBe(true)
  expect(gameData.furnaceInfo.getPotStrByLevel(20)).toBe('2重2阶')
})

describe('dragon patterns', () => {
  const stack = (templateId: number, count: number) => ({ templateId, level: 1, count })
  const add = (type: number, ...items: ReturnType<typeof stack>[]) => client.receive(PatternsAddAnswer, { type, items })
  const take = (type: number, ...items: ReturnType<typeof stack>[]) =>
    client.receive(PatternsDeleteAnswer, { type, items })

  it('are added and removed, and essences are counted', () => {
    const { furnaceInfo } = gameData
    add(1, stack(FIRE, 1), stack(FIRE, 1))
    take(1, stack(FIRE, 1), stack(FINE_FIRE, 1))
    expect(furnaceInfo.longWenBagItemLst).toHaveLength(1)
    add(3, stack(ESSENCE, 5))
    take(3, stack(ESSENCE, 2))
    expect(furnaceInfo.longWenJingHuaItemLst.map((item) => item.getResolveNum())).toEqual([14])
    take(3, stack(ESSENCE, 0))
    take(3, stack(ESSENCE, 4))
    expect(furnaceInfo.longWenJingHuaItemLst.map(({ count }) => count)).toEqual([4])
    app.weaponMessageSender.sendLongWenResolve(1, furnaceInfo.longWenBagItemLst)
    expect(client.sent(PatternResolveRequest)).toMatchObject([{ type: 1, items: [stack(FIRE, 1)] }])
    expect(furnaceInfo.longWenBagItemLst[0]?.getResolveNum()).toBe(102)
  })

  it('are announced once, even if they arrive in several messages', () => {
    const announced = dataOf(gameData.furnaceInfo, EVENTTYPE.longWenBagUpdate)
    for (const templateId of [FIRE, FINE_FIRE, FIRE_AND_ICE]) {
      client.socket.receive(writeFrame(PatternsAddAnswer, { type: 1, items: [{ templateId, level: 1, count: 1 }] }))
    }
    client.tick(2)
    expect(announced).toHaveLength(1)
  })

  it('fit into a hole if no other hole has the same attribute, and replace only worse ones', () => {
    const { furnaceInfo } = gameData
    const fits = (pattern: number, ...holes: number[]) => {
      gameData.resetData()
      client.receive(PatternHolesAnswer, {
        holes: holes.map((templateId, i) => ({ index: i + 1, templateId, level: 1 })),
      })
      add(1, stack(pattern, 1))
      return [...furnaceInfo.longWenLst.values()].map((hole) => furnaceInfo.canLongWenBagOperte(hole))
    }
    expect(fits(FIRE, 0, 0)).toEqual([true, true])
    expect(fits(FIRE, 0, FIRE)).toEqual([false, false])
    expect(fits(FINE_FIRE, 0, FIRE)).toEqual([false, true])
    expect(fits(FIRE_AND_ICE, 0, FIRE)).toEqual([false, false])
  })

  it('level up with essence until the highest level', () => {
    const state = (templateId: number, level: number) => {
      client.receive(PatternHolesAnswer, { holes: [{ index: 1, templateId, level }] })
      const hole = gameData.furnaceInfo.longWenLst.get(1)
      return [hole?.upgradeCost, hole?.isMax, hole?.canUp()]
    }
    client.receive(PatternMoneyAnswer, { longWenJingHua: 50, longWenChip: 0, longWenMJ: 0, longWenTime: 0 })
    expect(state(FIRE, 1)).toEqual([50, false, true])
    expect(state(FIRE, 2)).toEqual([0, true, false])
    expect(state(FIRE, 7)).toEqual([0, false, false])
    expect(state(0, 1)).toEqual([0, false, false])
    expect(gameData.furnaceInfo.longWenLst.get(1)?.level).toBe(0)
  })
})

describe('re-rolled lines', () => {
  const line = (lineIndex: number, value: number) => ({
    lineIndex,
    quality: 4,
    id: 1,
    value,
    maxValue: 9,
    isLock: false,
  })
  const receive = (isOpenXiLian: boolean, ...lines: ReturnType<typeof line>[]) =>
    client.receive(XiLianAnswer, { xiLianOpenLv: 3, categories: [{ categoryId: WEAPON, isOpenXiLian, lines }] })

  it('are sorted by their index, in whatever order they arrive', () => {
    receive(true, line(3, 30), line(1, 10))
    receive(true, line(2, 20), line(3, 31))
    const lines = gameData.furnaceInfo.xiLianInfos.get(WEAPON)?.rollPropertyIst
    expect(lines?.map(({ lineIndex, value }) => [lineIndex, value])).toEqual([
      [1, 10],
      [2, 20],
      [3, 31],
    ])
  })

  it('require the level, the piece and the stones', () => {
    const show = vi.spyOn(app.tipManager.floatMessages, 'show').mockImplementation(() => {})
    const refusal = (paopaoCheck = false) => {
      show.mockClear()
      const info = gameData.furnaceInfo.xiLianInfos.get(WEAPON) ?? new XiLianPropertyInfo(WEAPON)
      return info.canXiLian(true, paopaoCheck) ? 'none' : show.mock.calls[0]?.[0]
    }
    receive(false)
    player.level = 44
    expect(refusal()).toBe('需要玩家等级45才能操作!')
    player.level = 45
    player.careerLevel = 0
    expect(refusal()).toBe('需要玩家玩家转职等级达到1级才能操作!')
    player.careerLevel = 1
    expect(refusal()).toBe('该部位没有装备!')
    have(BAGTYPE.worn, SWORD)
    expect(refusal(true)).toBe('none')

    receive(true, { ...line(1, 1), isLock: true }, line(2, 1))
    have(BAGTYPE.main, STONE, 2)
    expect(refusal()).toBe('背包洗炼石不足够！')
    have(BAGTYPE.main, STONE)
    expect([refusal(), refusal(true)]).toEqual(['none', undefined])
    player.xiLianFreeNum = 1
    expect(refusal(true)).toBe('none')
  })
})
