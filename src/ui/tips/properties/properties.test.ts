import { beforeEach, expect, test } from 'vitest'
import { TestClient } from '../../../../test/client'
import { app, gameData } from '../../../core/app'
import { BAGTYPE } from '../../../data/bag/BagType'
import { FashionItemInfo } from '../../../data/fashion/FashionItemInfo'
import { EquipTemplateInfo } from '../../../data/tables/EquipTemplateInfo'
import { fill, row } from '../../../data/tables/templateFile'
import { TitleItemInfo } from '../../../data/title/TitleItemInfo'
import { CATEGORYTYPE } from '../../../data/types/CategoryType'
import { COMMONSTATICTYPE } from '../../../data/types/CommonStaticType'
import type { EngineNode } from '../../../platform/engine/EngineNode'
import { RichLabel } from '../../text/RichLabel'
import { StoneTotalLevelTip } from './StoneTotalLevelTip'

const { style_Fashion } = COMMONSTATICTYPE
const LOOK = 5
const SWORD = 6
const [STRENGTH, STARS] = [1, 2]

let client: TestClient
beforeEach(async () => {
  client = await TestClient.start()
  const { templates } = gameData
  fill(templates.propertyTemplateList, [
    { id: 1, name: '生命' },
    { id: 3, name: '攻击' },
  ])
  fill(templates.titleTemplateList, [
    { id: 10, battlePower: 100, properties: [{ id: 3, value: 50 }] },
    {
      id: 11,
      properties: [
        { id: 3, value: 20 },
        { id: 1, value: 10 },
      ],
    },
  ])
  const star = (level: number) => ({
    ...{ fightValue: 0, level, requiredItems: [] },
    propertyValues: [{ id: 1, value: level * 7 }],
  })
  fill(templates.fashionTemplateList, [{ templateId: LOOK, type: style_Fashion, stars: { 1: star(1), 3: star(3) } }])
})

function* paragraphs(node: EngineNode = app.layerManager.panelLayer): Generator<string> {
  if (node instanceof RichLabel) yield node.getString()
  for (const child of node.drawnChildren) yield* paragraphs(child)
}

test.each([
  [
    [10, 11],
    ['生命：10\n攻击：70', '战力  100'],
  ],
  [[], ['无', '战力  0']],
])('titles %j give %j', (ids, texts) => {
  for (const id of ids) gameData.titleList.addTitle(new TitleItemInfo(id))
  app.tipManager.showTitlePropertyTip()
  expect([...paragraphs()]).toEqual(texts)
})

test('a title shows its attributes', () => {
  app.tipManager.showTitleTip(gameData.templates.titleTemplateList.getTitle(11))
  expect([...paragraphs()]).toEqual(['攻击：20\n生命：10'])
})

test.each([
  ['lacks', undefined, 7],
  ['has', { star: 3, endTime: 0 }, 21],
  ['had', { star: 3, endTime: 1 }, 7],
])('shows the attributes of a look that the player %s', (_, owned, value) => {
  const fashionItems = owned ? [new FashionItemInfo({ templateId: LOOK, ...owned })] : []
  gameData.fashionInfo.init([{ type: style_Fashion, wornFashionId: 0, fashionItems }])
  app.tipManager.showHuanHuaPropertyTip(gameData.templates.fashionTemplateList.getFashionInfo(LOOK))
  expect([...paragraphs()]).toContain(`生命：${value}`)
})

test.each([
  [0, ['当前星级共0星', '全身装备星级达到8星', '攻击+80']],
  [8, ['全身装备星级达到8星', '攻击+80', '当前星级共8星', '全身装备星级达到16星', '攻击+160']],
  [60, ['全身装备星级达到16星', '攻击+160', '当前星级共60星']],
])('%i stars of worn equipment show their bonus and the next one', (starCount, texts) => {
  fill(gameData.templates.levelAddTemplateList, [
    { id: 1, type: STRENGTH, lv_min: 200, lv_max: 399 },
    { id: 20, type: STARS, lv_min: 8, lv_max: 15, propertyList: [{ id: 3, value: 80 }] },
    { id: 21, type: STARS, lv_min: 16, lv_max: 999, propertyList: [{ id: 3, value: 160 }] },
  ])
  client.give(SWORD, { bagType: BAGTYPE.worn, starCount })
  app.tipManager.showStarAddTip()
  expect([...paragraphs()].map((text) => text.replace(/\[.*?\]/g, ''))).toEqual(texts)
  expect(client.texts.includes('下级目标')).toBe(starCount < 16)
  expect(client.texts.includes('已达当前装备累积星级上限')).toBe(starCount >= 16)
})

test.each<[kind: ConstructorParameters<typeof StoneTotalLevelTip>[0], missing: number, texts: string[]]>([
  ['gems', 0, ['宝石总等级4（4/4）', '攻击：40', '战力：0', '宝石总等级9（6/9）', '攻击：90', '战力：0']],
  ['strength', 0, ['全身强化等级4（10/10）', '攻击：40', '战力：0', '全身强化等级9（1/10）', '攻击：90', '战力：0']],
  ['strength', 1, ['全身强化等级4（9/10）', '攻击：40', '战力：0']],
  ['level', 0, ['无']],
])('shows the bonus for %s of all pieces (missing pieces: %i)', (kind, missing, texts) => {
  const tier = (type: number, id: number, lv_min: number, lv_max: number) => {
    return { id, type, lv_min, lv_max, propertyList: [{ id: 3, value: lv_min * 10 }] }
  }
  fill(
    gameData.templates.levelAddTemplateList,
    [11, 13].flatMap((type) => [tier(type, type * 10, 4, 8), tier(type, type * 10 + 1, 9, 99)]),
  )
  gameData.furnaceInfo.gemLevels.set(1, new Map([[1, 6]]))
  const { personEquipList } = CATEGORYTYPE
  const pieces = personEquipList.map((category) => row(EquipTemplateInfo, { templateId: category, category }))
  fill(gameData.templates.itemTemplateList, pieces)
  for (const category of personEquipList.slice(missing)) {
    client.give(category, { bagType: BAGTYPE.worn, qhLevel: category === 10 ? 9 : 5 })
  }
  app.tipManager.open(new StoneTotalLevelTip(kind))
  expect([...paragraphs()]).toEqual(texts)
})
