import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { TestClient } from '../../../test/client'
import { FakeEffect } from '../../../test/FakeEffect'
import { app, gameData } from '../../core/app'
import { BAGTYPE } from '../../data/bag/BagType'
import { ItemInfo } from '../../data/items/ItemInfo'
import { PropertyValueInfo } from '../../data/items/PropertyValueInfo'
import { EquipTemplateInfo } from '../../data/tables/EquipTemplateInfo'
import { ItemTemplateInfo } from '../../data/tables/ItemTemplateInfo'
import { PropertyTemplateInfo } from '../../data/tables/PropertyTemplateInfo'
import { fillList, row } from '../../data/tables/templateFile'
import { CATEGORYTYPE } from '../../data/types/CategoryType'
import { COLORTYPE } from '../../data/types/ColorType'
import { ColorMode } from '../../platform/engine/colorModes'
import { spriteFrameCache } from '../../platform/engine/SpriteFrameCache'
import { ImageNumberLabel } from '../number/ImageNumberLabel'
import { legibleColor } from '../text/legibleColor'
import type { ItemGrid } from './ItemGrid'

const { WUQI, HORSE_CLAW, PARTNER_MOE, EXP_DRUG } = CATEGORYTYPE
const SWORD = 1
const FOREIGN_SWORD = 2
const SADDLE = 3
const WINE = 4
const SASH = 5
const CAREER_PRIZE = 110350
const GLOW = 77

let client: TestClient
let grid: ItemGrid
const tips = { showItemTip: vi.fn(), showCompareTip: vi.fn(), showGoodsTip: vi.fn() }

beforeEach(async () => {
  client = await TestClient.start()
  Object.assign(app.tipManager, tips)
  Object.assign(gameData.selfPlayerInfo, { career: 2 })
  const equip = { category: WUQI, quality: 5, career: 2, iconSheet: 1, effectParams: [0, 0, 0, 0, GLOW, 0, 0, 0] }
  fillList(gameData.templates.itemTemplateList, [
    row(EquipTemplateInfo, { ...equip, templateId: SWORD, level: 80 }),
    row(EquipTemplateInfo, { ...equip, templateId: FOREIGN_SWORD, career: 1 }),
    row(EquipTemplateInfo, { ...equip, templateId: SADDLE, career: 0, category: HORSE_CLAW }),
    row(EquipTemplateInfo, { ...equip, templateId: SASH, career: 0, category: PARTNER_MOE }),
    row(ItemTemplateInfo, { iconSheet: 1, templateId: WINE, category: EXP_DRUG, quality: 3 }),
    row(ItemTemplateInfo, { iconSheet: 1, templateId: CAREER_PRIZE, icon: 140500 }),
  ])
  fillList(gameData.templates.propertyTemplateList, [row(PropertyTemplateInfo, { id: 1, scoreParam: 100 })])
  grid = app.uiFactory.newItemGrid()
  app.layerManager.topLayer.addChild(grid)
})
afterEach(() => vi.clearAllMocks())

function make(templateId: number, values: Partial<ItemInfo> = {}) {
  return ItemInfo.of(templateId, { count: 1, ...values })
}
const power = (value: number) => ({ rollProperties: [new PropertyValueInfo(1, value)] })

/** Returns those of the pictures that the cell shows. */
const shown = (...frames: string[]) =>
  frames.filter((frame) => {
    const picture = spriteFrameCache.get(frame)
    return grid.children.some((child) => (child as unknown as { texture?: unknown }).texture === picture)
  })
const level = () => grid.children.find((child) => child instanceof ImageNumberLabel)?.getString()
const up = 'iconNew/arrowSmall.png'
const down = 'iconNew/arrowDownSmall.png'
const ban = 'iconNew/banIcon.png'

test.each([
  [1, ''],
  [9999, '9999'],
  [15999, '1万'],
  [99_999_999, '9999万'],
  [100_000_000, '1亿'],
])('shows a count of %i as "%s"', (count, text) => {
  grid.setInfo(make(WINE, { count }))
  expect(client.texts).toEqual(text ? [text] : [])
})

test('shows the count of the item, a count of the owner, or owned and needed pieces', () => {
  const wine = make(WINE, { count: 3 })
  grid.setInfo(wine)
  wine.count = 5
  wine.applyUpdate()
  expect(client.texts).toEqual(['5'])
  grid.setCount(0, { showZero: true })
  expect(client.texts).toEqual(['0'])
  grid.setHaveNeedCount(20_000, 3)
  expect(client.texts).toEqual(['2万/3'])
  grid.setInfo(make(SWORD, { count: 5 }))
  grid.setShowCount(true)
  expect(client.texts).toEqual([])
  grid.setInfo(undefined)
  grid.setTempInfoId(SWORD)
  grid.setCount(2)
  expect(client.texts).toEqual(['2'])
  grid.setInfo(wine)
  expect(client.texts).toEqual(['5'])
})

test.each<[name: string, templateId: number, worn: [templateId: number, power: number] | undefined, marks: string[]]>([
  ['nothing is worn', SWORD, undefined, [up]],
  ['the worn one is weaker', SWORD, [SWORD, 1], [up]],
  ['the worn one is stronger', SWORD, [SWORD, 9], [down]],
  ['they are alike', SWORD, [SWORD, 5], []],
  ['the mount wears a stronger one', SADDLE, [SADDLE, 9], [down]],
  ['the partner wears a stronger one', SASH, [SASH, 9], [down]],
  ['it is for another career', FOREIGN_SWORD, undefined, [ban]],
  ['nobody wears such things', WINE, undefined, []],
])('marks equipment when %s', (_, templateId, worn, marks) => {
  const bags: Record<number, number> = { [SADDLE]: BAGTYPE.horseWorn, [SASH]: BAGTYPE.partnerWorn }
  if (worn) gameData.bagInfo.bagLists[bags[templateId] ?? BAGTYPE.worn]?.push(make(worn[0], power(worn[1])))
  grid.setNeedCheckDuiBi(true)
  grid.setInfo(make(templateId, power(5)))
  expect(shown(up, down, ban)).toEqual(marks)
})

test.each([
  [5, 3, true],
  [3, 3, true],
  [2, 3, false],
  [0, 0, false],
])('%i of %i needed pieces are enough: %s', (owned, needed, isEnough) => {
  grid.setHaveNeedCount(owned, needed)
  expect(client.findText(`${owned}/${needed}`)?.color === COLORTYPE.white).toBe(isEnough)
})

test('shows stars only for equipment, and hides the background or turns gray as the owner says', () => {
  const star = spriteFrameCache.get('iconNew/ui_smallStar.png')
  const stars = () => grid.children.filter((child) => Reflect.get(child, 'texture') === star).length
  grid.setInfo(make(SWORD, { starCount: 3 }))
  expect(stars()).toBe(3)
  grid.setInfo(make(WINE, { starCount: 3 }))
  expect(stars()).toBe(0)
  const ground = 'cellNew/ui_quality3.jpg'
  expect(shown(ground)).toEqual([ground])
  grid.showQualityGround(false)
  grid.setQualityFrame(3)
  expect(shown(ground)).toEqual([])
  const setColorMode = vi.spyOn(grid.getIcon(), 'setColorMode')
  for (const gray of [true, false]) grid.setGray(gray)
  expect(setColorMode.mock.calls).toEqual([[ColorMode.gray], [ColorMode.normal]])
})

test('equipment glows from two stars on, its template always, and a cell without a background never', () => {
  const create = vi.fn((id: number) => new FakeEffect(id))
  app.effectFactory.registerMaker(create)
  grid.setInfo(make(SWORD, { starCount: 1 }))
  expect(create).not.toHaveBeenCalled()
  grid.setInfo(make(SWORD, { starCount: 2 }))
  expect(create).toHaveBeenLastCalledWith(GLOW, expect.anything())
  grid.setInfo(undefined)
  grid.setTempInfoId(SWORD)
  expect(create).toHaveBeenCalledTimes(2)
  app.uiFactory.newItemGrid({ cellBackground: false }).setTempInfoId(SWORD)
  expect(create).toHaveBeenCalledTimes(2)
})

test('a tap opens the right tip, a double tap none', () => {
  const item = make(WINE)
  const expectTip = (tip: keyof typeof tips, ...values: unknown[]) => {
    client.tap(grid)
    for (const other of Object.values(tips)) expect(other).not.toHaveBeenCalled()
    client.seconds(0.3)
    expect(tips[tip]).toHaveBeenCalledExactlyOnceWith(...values)
    vi.clearAllMocks()
  }
  grid.setTempInfoId(WINE)
  expectTip('showGoodsTip', item.template)
  grid.setInfo(item)
  grid.setTipBtnType(1)
  expectTip('showItemTip', item, 1, true)
  grid.setShowCompare(true)
  grid.setIsSelf(false)
  expectTip('showCompareTip', item, 1, false)
  client.tap(grid)
  client.tap(grid)
  client.seconds(1)
  grid.setTipEnabled(false)
  client.tap(grid)
  client.seconds(1)
  for (const tip of Object.values(tips)) expect(tip).not.toHaveBeenCalled()
})

test('uses the icon for the career of the own role', () => {
  const loadSheetFrame = vi.spyOn(app.loadManager, 'loadSheetFrame')
  grid.setTempInfoId(CAREER_PRIZE)
  expect(loadSheetFrame.mock.lastCall?.[2]).toBe('goods/140502.png')
})

test('an emptied cell shows nothing of its item', () => {
  const marks = ['cellNew/ui_quality5.jpg', 'iconNew/ui_smallLockIcon.png']
  const before = [...grid.children]
  grid.setInfo(make(SWORD, { isBound: true }))
  expect([shown(...marks), level()]).toEqual([marks, '80L'])
  grid.setInfo(undefined)
  expect(grid.children).toEqual(before)
})

test('a reused cell is like a new one', () => {
  const equipped = 'flagNew/ui_equipFlag.png'
  const everything = [
    up,
    equipped,
    'cellNew/ui_cellImg2.png',
    'cellNew/ui_quality5.jpg',
    'iconNew/ui_lockIcon.png',
    'iconNew/ui_smallLockIcon.png',
  ]
  const sword = make(SWORD, { id: 8, isBound: true, starCount: 3 })
  gameData.bagInfo.bagLists[BAGTYPE.worn].push(make(SWORD, { id: 8, ...power(-1) }))
  grid.setNeedCheckDuiBi(true)
  grid.setIsShowEquipFlag(true)
  grid.setInfo(sword)
  grid.setSelect(true)
  grid.setLocked(true)
  grid.setShowCompare(true)
  grid.setCountLabelColor(COLORTYPE.red)
  expect(shown(...everything)).toEqual(everything)

  grid.dispose()
  expect(app.uiFactory.newItemGrid()).toBe(grid)
  app.layerManager.topLayer.addChild(grid)
  sword.applyUpdate()
  expect(shown(...everything)).toEqual([])
  grid.setCountLabelStr('3/5')
  expect(client.findText('3/5')?.color).toBe(legibleColor(COLORTYPE.yellow, COLORTYPE.white))
  grid.setInfo(sword)
  client.tap(grid)
  client.seconds(1)
  expect(shown(up, equipped)).toEqual([])
  expect(tips.showItemTip).toHaveBeenCalledExactlyOnceWith(sword, -1, true)
  grid.setShowBigLock(true)
  grid.setShowBigLock(false)
  expect(grid.getItemInfo()).toBeUndefined()
})
