import { beforeEach, expect, it } from 'vitest'
import { places } from '../../../content/tables/places'
import { TestClient } from '../../../test/client'
import { gameData } from '../../core/app'
import { COMMONSTATICTYPE } from '../../data/types/CommonStaticType'
import { MODULETYPE } from '../../data/types/ModuleType'
import { PANELTABTYPE } from '../../data/types/PanelTabType'
import {
  FashionActivateRequest,
  FashionsAnswer,
  FashionUpdateAnswer,
  FashionWearAnswer,
  FashionWearRequest,
} from '../../net/fashion/fashionMessages'

const type = COMMONSTATICTYPE.style_Sword
/** All players start with this look, which is not listed. */
const BAMBOO = 170_001
const EBONY = 170_002
const GILDED = 170_003
const NINE = 170_004
const TOKENS = 200_000

let client: TestClient
beforeEach(async () => {
  client = await TestClient.onMap(places.town, { level: 300 })
})

const look = (templateId: number, star = 1) => ({ templateId, star, endTime: 0 })
const own = (wornFashionId: number, ...fashionItems: ReturnType<typeof look>[]) =>
  client.receive(FashionsAnswer, { types: [{ type, wornFashionId, fashionItems }] })
const open = () => client.open(MODULETYPE.sword, PANELTABTYPE.swordScabbard_huanhua)

it.each([
  ['the first listed look', BAMBOO, undefined, '乌木剑匣·幻化'],
  ['the worn look', NINE, undefined, '九剑剑匣·幻化'],
  ['a look that can be activated', NINE, GILDED, '鎏金剑匣·幻化'],
])('selects %s first', (_, worn, token, price) => {
  own(worn, look(BAMBOO), look(NINE))
  if (token) client.give(token + TOKENS)
  open()
  expect(client.sees(price)).toHaveLength(1)
})

it('activates, raises and wears a look, each once for fast taps', () => {
  own(BAMBOO, look(BAMBOO))
  const token = client.give(EBONY + TOKENS)
  open()
  client.tapText('激 活', '鎏金剑匣', '乌木剑匣', '激 活')
  gameData.bagInfo.markCountsChanged()
  client.tick(20)
  client.tapText('激 活')
  expect(client.sent(FashionActivateRequest)).toEqual([expect.objectContaining({ templateId: EBONY, type })])
  token.count = 0
  client.receive(FashionUpdateAnswer, { type, item: look(EBONY) })
  client.tapText('升 阶')
  expect([client.sent(FashionActivateRequest).length, client.sees('道具不足')]).toEqual([1, ['道具不足']])
  client.tapNamed('huanhuaBtn')
  client.receive(FashionWearAnswer, { type, templateId: EBONY })
  client.tapNamed('huanhuaBtn')
  expect(client.sent(FashionWearRequest)).toEqual([expect.objectContaining({ templateId: EBONY, type })])
  client.receive(FashionUpdateAnswer, { type, item: look(EBONY, 5) })
  expect(client.sees('已满阶')).toHaveLength(1)
})
