import { beforeEach, describe, expect, test, vi } from 'vitest'
import { TestClient } from '../../../test/client'
import { FakeEffect } from '../../../test/FakeEffect'
import { framesIn } from '../../../test/framesIn'
import { app, gameData } from '../../core/app'
import { BAGTYPE } from '../../data/bag/BagType'
import { LongWenInfo } from '../../data/forge/LongWenInfo'
import { ItemInfo } from '../../data/items/ItemInfo'
import { PropertyValueInfo } from '../../data/items/PropertyValueInfo'
import { DropBagTemplateInfo } from '../../data/tables/DropBagTemplateInfo'
import { EquipTemplateInfo } from '../../data/tables/EquipTemplateInfo'
import { ItemTemplateInfo } from '../../data/tables/ItemTemplateInfo'
import { PropertyTemplateInfo } from '../../data/tables/PropertyTemplateInfo'
import { fillList, row } from '../../data/tables/templateFile'
import { CATEGORYTYPE } from '../../data/types/CategoryType'
import { NxNode } from '../display/NxNode'
import { CellCompareView } from './CellCompareView'
import { CellDropBagList } from './CellDropBagList'
import { CellList } from './CellList'
import { CellListII } from './CellListII'
import { EquipGrid } from './EquipGrid'
import { LockCommonItem } from './LockCommonItem'
import { LoneWenIcon } from './LoneWenIcon'
import { RageGauge } from './RageGauge'
import { SkillGrid } from './SkillGrid'
import { UpDownEffect } from './UpDownEffect'

const WINE = 4
const SWORD = 5
let client: TestClient

beforeEach(async () => {
  client = await TestClient.start()
  const wine = { templateId: WINE, iconSheet: 1, category: CATEGORYTYPE.EXP_DRUG }
  fillList(gameData.templates.itemTemplateList, [
    row(ItemTemplateInfo, wine),
    row(EquipTemplateInfo, { ...wine, templateId: SWORD, category: CATEGORYTYPE.WUQI }),
  ])
})

function wines(...counts: number[]) {
  return counts.map((count) => ItemInfo.of(WINE, { count }))
}
const places = (node: NxNode) => node.children.map(({ x, y }) => [x, y])

test.each([
  [2, false, 2],
  [2, true, 4],
  [6, false, 4],
])('a row for four cells with %i items (`needBlank`: %s) has %i cells', (items, needBlank, cells) => {
  const list = client.show(new CellList(4, { needBlank, scale: 0.5, space: 7 }))
  list.setData(wines(...Array(items).fill(3)))
  list.setData(undefined)
  expect(places(list)).toEqual([43, 93, 143, 193].slice(0, cells).map((x) => [x, 43]))
  expect(client.texts).toHaveLength(Math.min(items, cells))
})

test('a drop bag shows the items for the career', () => {
  const award = { bagId: 8, templateId: WINE }
  fillList(gameData.templates.dropBagTemplateList, [
    row(DropBagTemplateInfo, { ...award, count: 2 }),
    row(DropBagTemplateInfo, { ...award, count: 3, dropCareer: 1 }),
    row(DropBagTemplateInfo, { ...award, count: 4, dropCareer: 2 }),
  ])
  const list = client.show(new CellDropBagList(4))
  list.setData(8, 2)
  list.setData(0)
  expect(client.texts).toEqual(['2', '4'])
})

test('a block of cells is centred, and grows and shrinks', () => {
  const list = client.show(new CellListII())
  list.setData(wines(1, 2, 3, 4, 5))
  const last = [-196, -91]
  expect(places(list)).toEqual([[-196, 5], [-94, 5], [8, 5], [110, 5], last])
  expect(client.texts).toEqual(['1', '2', '3', '4', '5'])
  list.setData([1, 2].map((count) => ItemInfo.of(SWORD, { count })))
  expect(client.texts).toEqual(['2'])
  list.setData(wines(7))
  expect(places(list)).toEqual([[-43, -43]])
  expect(client.texts).toEqual(['7'])
  list.setData([])
  expect(list.children).toEqual([])
})

test('the count of a needed material follows the bag', () => {
  const cell = client.show(new CellCompareView())
  cell.setInfo(WINE, 5)
  expect(client.texts).toEqual(['0/5'])
  gameData.bagInfo.bagLists[BAGTYPE.main].push(...wines(4, 2))
  gameData.bagInfo.markCountsChanged()
  client.tick(20)
  expect(client.texts).toEqual(['6/5'])
  cell.setShowBigLock(true)
  gameData.bagInfo.markCountsChanged()
  client.tick(20)
  expect(client.texts).toEqual([])
})

test('equipment to choose reports taps to its owner at once', () => {
  const cell = client.show(new EquipGrid())
  const onClick = vi.fn()
  cell.setPosName('护肩')
  cell.addListener(cell, onClick)
  client.tap(cell.itemGrid)
  expect(onClick.mock.lastCall?.[0]).toBe(cell)
  expect(client.texts).toContain('护肩')
})

test.each([
  ['better', 2, 9, 5, 'iconNew/arrowSmall.png'],
  ['worse', 2, 5, 9, 'iconNew/arrowDownSmall.png'],
  ['for another career', 1, 9, 5, 'iconNew/banIcon.png'],
])('equipment to choose that is %s is marked', (_, career, power, wornPower, frame) => {
  const kind = { category: CATEGORYTYPE.WUQI, iconSheet: 1, effectParams: [0, 0, 0, 0, 0, 0, 0, 0] }
  fillList(gameData.templates.itemTemplateList, [
    row(EquipTemplateInfo, { ...kind, templateId: 7, career }),
    row(EquipTemplateInfo, { ...kind, templateId: 8, career: 2 }),
  ])
  fillList(gameData.templates.propertyTemplateList, [row(PropertyTemplateInfo, { id: 1, scoreParam: 100 })])
  const piece = (id: number, value: number) => ItemInfo.of(id, { rollProperties: [new PropertyValueInfo(1, value)] })
  gameData.bagInfo.bagLists[BAGTYPE.worn].push(piece(8, wornPower))
  const cell = new EquipGrid({ hasMark: true })
  cell.setData(piece(7, power))
  const marks = ['iconNew/arrowSmall.png', 'iconNew/arrowDownSmall.png', 'iconNew/banIcon.png']
  expect(framesIn(cell, ...marks)).toEqual([frame])
})

test('a locked skill is gray and has a chain, which can show a level', () => {
  const chain = 'iconNew/ui_chainIcon.png'
  const lock = 'iconNew/ui_skillLock1.png'
  const cell = new SkillGrid()
  for (const isLocked of [true, false]) {
    cell.setLocked(isLocked)
    expect([cell.getIsGray(), framesIn(cell, chain, lock)]).toEqual([isLocked, isLocked ? [chain, lock] : []])
  }
  const container = client.show(new NxNode())
  const item = new LockCommonItem(container)
  item.setLocked()
  item.setLevel('50级')
  expect([client.texts, framesIn(container, chain, lock)]).toEqual([['50级'], [chain]])
})

test('a bobbing picture first moves down and then swings to both sides', () => {
  const bob = new UpDownEffect('iconNew/arrowSmall.png', 5, 10)
  const heights = Array.from({ length: 14 }, () => {
    client.tick()
    return bob.children[0]?.y
  })
  expect(heights).toEqual([-5, -10, -5, 0, 5, 10, 15, 20, 15, 10, 5, 0, -5, -10])
  bob.dispose()
})

test('a tap on a skill opens its tip, for its level if that is known', () => {
  const tips = { showSkillTip: vi.fn(), showSkillLevelTip: vi.fn() }
  Object.assign(app.tipManager, tips)
  const cell = client.show(new SkillGrid())
  client.tap(cell)
  expect(tips.showSkillTip).toHaveBeenLastCalledWith(undefined, false)
  cell.setSkillInfo(undefined, 3)
  cell.setSkillInfo(undefined)
  cell.setLocked(true)
  client.tap(cell)
  expect(tips.showSkillLevelTip).toHaveBeenLastCalledWith(undefined, 3, true)
})

describe('A dragon pattern', () => {
  const newIcon = (quality: number, options?: ConstructorParameters<typeof LoneWenIcon>[1]) => {
    const values = { templateId: 8, quality, iconSheet: 1 }
    fillList(gameData.templates.itemTemplateList, [row(ItemTemplateInfo, values)])
    return client.show(new LoneWenIcon(LongWenInfo.of(8), options))
  }

  test.each([
    [3, 0, []],
    [4, 0, [393]],
    [4, 5, []],
    [6, 5, [395]],
  ])('of quality %i, glowing from quality %i on, shows the effects %j', (quality, glowFrom, effects) => {
    const create = vi.fn((id: number) => new FakeEffect(id))
    app.effectFactory.registerMaker(create)
    const icon = newIcon(quality, { glowFrom })
    expect(create).not.toHaveBeenCalled()
    icon.showEffect()
    icon.showEffect()
    expect(create.mock.calls.map(([id]) => id)).toEqual(effects)
  })

  test('opens its tip, unless its owner handles taps', () => {
    const showLongWenTip = vi.spyOn(app.tipManager, 'showLongWenTip').mockReturnValue()
    const tap = (icon: NxNode) => {
      client.tap(icon.children.at(-1) ?? icon)
      icon.dispose()
    }
    tap(newIcon(5, { showTip: false }))
    expect(showLongWenTip).not.toHaveBeenCalled()
    tap(newIcon(5))
    expect(showLongWenTip).toHaveBeenCalledOnce()
  })
})

test.each([
  [0, 100, 0, 36, 0],
  [25, 100, 36, 0, 90],
  [1, 3, 31.55, -17.34, 118.8],
  [5, 0, 0, 36, 0],
  [200, 100, 0, 36, 360],
])('rage of %i out of %i turns the knob', (value, maximum, x, y, degrees) => {
  const gauge = new RageGauge()
  gauge.setGaugeValue(value, maximum)
  const knob = gauge.children[1]
  expect(knob?.x).toBeCloseTo(x, 1)
  expect(knob?.y).toBeCloseTo(y, 1)
  expect(knob?.rotation).toBeCloseTo(degrees)
})

test('only full rage burns', () => {
  const effect = { dispose: vi.fn() }
  const attachEffect = vi.fn(() => effect)
  Object.assign(app, { effectFactory: { attachEffect } })
  const gauge = new RageGauge()
  gauge.setGaugeValue(100, 100)
  gauge.setGaugeValue(100, 100)
  expect(attachEffect).toHaveBeenCalledOnce()
  gauge.setGaugeValue(101, 100)
  expect(effect.dispose).toHaveBeenCalledOnce()
})
