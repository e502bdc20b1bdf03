import { afterEach, beforeEach, expect, test } from 'vitest'
import { TestClient } from '../../../../test/client'
import { app, gameData } from '../../../core/app'
import { BAGTYPE } from '../../../data/bag/BagType'
import { FashionItemInfo } from '../../../data/fashion/FashionItemInfo'
import { fill } from '../../../data/tables/templateFile'
import { TitleItemInfo } from '../../../data/title/TitleItemInfo'
import { COMMONSTATICTYPE } from '../../../data/types/CommonStaticType'
import type { EngineNode } from '../../../platform/engine/EngineNode'
import { RichLabel } from '../../text/RichLabel'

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
afterEach(() => client.dispose())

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
])('titles %j bring %j', (ids, texts) => {
  for (const id of ids) gameData.titleList.addTitle(new TitleItemInfo(id))
  app.tipManager.showTitlePropertyTip()
  expect([...paragraphs()]).toEqual(texts)
})

test.each([
  ['lacks', undefined, 7],
  ['has', { star: 3, endTime: 0 }, 21],
  ['had', { star: 3, endTime: 1 }, 7],
])('a look that the player %s', (_, owned, value) => {
  const fashionItems = owned ? [new FashionItemInfo({ templateId: LOOK, ...owned })] : []
  gameData.fashionInfo.init([{ type: style_Fashion, wornFashionId: 0, fashionItems }])
  app.tipManager.showHuanHuaPropertyTip(gameData.templates.fashionTemplateList.getFashionInfo(LOOK))
  expect([...paragraphs()]).toContain(`生命：${value}`)
})

test.each([
  [0, ['当前星级共0星', '全身装备星级达到8星', '攻击+80']],
  [8, ['全身装备星级达到8星', '攻击+80', '当前星级共8星', '全身装备星级达到16星', '攻击+160']],
  [60, ['全身装备星级达到16星', '攻击+160', '当前星级共60星']],
])('%i stars of what is worn tell what they bring, and what comes next', (starCount, texts) => {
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
