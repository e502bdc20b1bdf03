import { beforeEach, describe, expect, it } from 'vitest'
import { places } from '../../../content/tables/places'
import { TestClient } from '../../../test/client'
import { app, gameData } from '../../core/app'
import { BAGTYPE } from '../../data/bag/BagType'
import { CATEGORYTYPE } from '../../data/types/CategoryType'
import { COMMONSTATICTYPE } from '../../data/types/CommonStaticType'
import { MODULETYPE } from '../../data/types/ModuleType'
import { PANELTABTYPE } from '../../data/types/PanelTabType'
import { ownLooks } from '../../gallery/ownLooks'
import {
  HorseInfoAnswer,
  HorseLevelUpRequest,
  HorsePillRequest,
  HorseWearRequest,
} from '../../net/upgrade/upgradeMessages'
import type { NxNode } from '../../ui/display/NxNode'
import { ItemGrid } from '../../ui/grids/ItemGrid'
import { BasePanel } from '../../ui/panels/BasePanel'
import { HorseEquipTabPanel } from './HorseEquipTabPanel'
import { HorseModule } from './HorseModule'

const { horse_advanced, horse_huaxing, horse_neidan } = PANELTABTYPE
const FOOD = 190_001
const PILL = 190_101
const ATTACK = 3

let client: TestClient
beforeEach(async () => {
  client = await TestClient.onMap(places.town, { level: 60 })
})

interface Mount {
  stage: number
  level: number
  experience: number
  neidanList: Map<number, number>
}
/** The server's answer to all kinds of feeding. */
const answer = (mount: Partial<Mount> = {}) => {
  client.receive(HorseInfoAnswer, { stage: 2, level: 3, experience: 10, neidanList: new Map(), ...mount })
  client.tick()
}
const open = (tab: number = horse_advanced) => client.open(MODULETYPE.horse, tab)
const meals = () => client.sent(HorseLevelUpRequest).length

describe('training', () => {
  it('uses one meal per tap, and none before the last answer', () => {
    answer()
    client.give(FOOD, { count: 12 })
    open()
    client.tapText('培 养', '培 养')
    // Reopening the window does not allow another meal.
    app.layerManager.closeAllPanels()
    open()
    client.seconds(1)
    client.tapText('培 养')
    expect(meals()).toBe(1)
    answer({ experience: 60 })
    expect([meals(), client.sees('60/700').length]).toEqual([1, 1])
    client.tapText('培 养')
    expect(meals()).toBe(2)
  })

  it('continues automatically until the mount gains a level, and ignores the other button meanwhile', () => {
    answer()
    client.give(FOOD, { count: 12 })
    open()
    client.tapText('一键培养')
    answer({ experience: 60 })
    client.tapText('培 养')
    answer({ experience: 110 })
    expect([meals(), client.sees('取消一键')]).toEqual([3, ['取消一键']])
    answer({ level: 4, experience: 0 })
    expect([meals(), client.sees('取消一键', '一键培养')]).toEqual([3, ['一键培养']])
  })

  it('stops automatic feeding after one more meal at a tap, without food, and when another tab opens', () => {
    answer()
    const food = client.give(FOOD, { count: 12 })
    open()
    client.tapText('一键培养', '取消一键')
    answer({ experience: 60 })
    answer({ experience: 110 })
    expect(meals()).toBe(2)
    client.tapText('一键培养', '幻化', '培养')
    answer({ experience: 160 })
    expect(meals()).toBe(3)
    client.tapText('一键培养')
    food.count = 0
    answer({ experience: 210 })
    expect([meals(), client.sees('道具数量不足!', '一键培养')]).toEqual([4, ['一键培养']])
  })

  it('takes more food at a higher stage', () => {
    answer()
    client.give(FOOD)
    open()
    client.tapText('培 养')
    expect([meals(), client.sees('道具数量不足!').length]).toEqual([0, 1])
    client.tapText('一键培养')
    expect(client.sees('取消一键')).toEqual([])
  })

  it('ends at the highest level and keeps showing the attributes', () => {
    const { stage, level, baseAttr } = [...gameData.templates.horseTemplateList.records.values()].at(-1) ?? {}
    answer({ stage, level })
    open()
    expect(client.sees('培 养', '一键培养', '生命：', `${baseAttr?.[0]?.value}`)).toHaveLength(2)
  })
})

it('shows the mount at its own stage, earlier ones and the next one', () => {
  open()
  const ways = () => ['leftArrowBtn', 'rightArrowBtn'].map((name) => (client.named(name) as NxNode).touchEnabled)
  // The server has not opened the mount yet.
  expect(ways()).toEqual([false, true])
  answer({ stage: 1 })
  expect(ways()).toEqual([false, true])
  client.tapNamed('rightArrowBtn')
  expect(ways()).toEqual([true, false])
  answer({ stage: 2 })
  expect(ways()).toEqual([true, true])
})

it('offers the looks of the next stage, and selects the worn look when the mount reaches it', () => {
  ownLooks(COMMONSTATICTYPE.style_Horse, { 164001: 1 })
  answer({ stage: 3 })
  open(horse_huaxing)
  client.tapText('九色鹿')
  expect(client.sees('斑斓虎', '坐骑培养到3阶可激活')).toEqual(['坐骑培养到3阶可激活'])
  answer({ stage: 4 })
  expect(client.sees('斑斓虎', '升星消耗')).toHaveLength(2)
})

describe('pills', () => {
  const pills = (count: number) => ({ neidanList: new Map([[PILL, count]]) })
  const use = () => client.tap(client.nodes.find(({ name }) => name === 'optionBtn') as NxNode)
  const eaten = () => client.sent(HorsePillRequest).length

  it('open in a popup and are eaten one by one up to their limit', () => {
    answer(pills(48))
    client.give(PILL, { count: 9 })
    open(horse_neidan)
    expect(client.sees('坐 骑', '坐骑内丹', '48/50', '9/1')).toHaveLength(4)
    use()
    client.tapNamed('closeBtn')
    open(horse_neidan)
    use()
    expect(eaten()).toBe(1)
    answer(pills(49))
    use()
    answer(pills(50))
    use()
    expect([eaten(), client.sees('50/50', '生命+10000')]).toEqual([2, ['50/50']])
  })
})

describe('equipment', () => {
  const { HORSE_CLAW, HORSE_TOOTH, HORSE_SHUIJING } = CATEGORYTYPE
  const { horse, horseWorn } = BAGTYPE
  const kindOf = (category: number) =>
    [...gameData.templates.itemTemplateList.records.values()].find((template) => template.category === category)
      ?.templateId ?? 0
  const give = (id: number, category: number, bagType: number = horse) => client.give(kindOf(category), { id, bagType })
  const openPage = () => {
    const container = new BasePanel()
    container.show()
    new HorseEquipTabPanel({ module: new HorseModule(), container, tabId: PANELTABTYPE.horse_equip }).show()
    client.tick(5)
  }
  const cellOf = (id: number) =>
    client.nodes.find((node) => node instanceof ItemGrid && node.getItemInfo()?.id === id) as ItemGrid

  it('is selected by the first tap, shows its tip at the second, and can be put on', () => {
    give(1, HORSE_SHUIJING)
    give(2, HORSE_CLAW)
    const tooth = give(3, HORSE_TOOTH)
    openPage()
    expect(cellOf(1)).toBeUndefined()
    client.tapText('穿 戴')
    client.tap(cellOf(2))
    client.tap(cellOf(3))
    expect(client.sees(`${tooth.template?.name}`)).toEqual([])
    client.tapText('穿 戴')
    client.tap(cellOf(3))
    expect(client.sees(`${tooth.template?.name}`)).toHaveLength(1)
    expect(client.sent(HorseWearRequest)).toEqual([{ itemId: 3 }])
  })

  it('shows the sum of its attributes', () => {
    const pieces = [give(1, HORSE_CLAW, horseWorn), give(2, HORSE_TOOTH, horseWorn)]
    const attacks = pieces.flatMap((piece) => piece.getEquipPropertys().filter(({ id }) => id === ATTACK))
    openPage()
    expect([attacks.length, client.sees(`${attacks.reduce((sum, { value }) => sum + value, 0)}`).length]).toEqual([
      2, 1,
    ])
  })
})
