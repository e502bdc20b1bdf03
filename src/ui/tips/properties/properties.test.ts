import { afterEach, beforeEach, expect, test } from 'vitest'
import { TestClient } from '../../../../test/client'
import { app, gameData } from '../../../core/app'
import { FashionItemInfo } from '../../../data/fashion/FashionItemInfo'
import { fill } from '../../../data/tables/templateFile'
import { TitleItemInfo } from '../../../data/title/TitleItemInfo'
import { COMMONSTATICTYPE } from '../../../data/types/CommonStaticType'
import type { EngineNode } from '../../../platform/engine/EngineNode'
import { RichLabel } from '../../text/RichLabel'

const { style_Fashion } = COMMONSTATICTYPE
const LOOK = 5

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
