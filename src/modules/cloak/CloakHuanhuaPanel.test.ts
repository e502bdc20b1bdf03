import { expect, it } from 'vitest'
import { places } from '../../../content/tables/places'
import { TestClient } from '../../../test/client'
import { MODULETYPE } from '../../data/types/ModuleType'
import { PANELTABTYPE } from '../../data/types/PanelTabType'
import { FashionActivateRequest } from '../../net/fashion/fashionMessages'

const TOKEN = 362_111

let client: TestClient

it.each([
  ['neither token nor career level', 0, 0, '材料不足'],
  ['a token but no career level', 1, 0, '转职等级不足'],
  ['both', 1, 1, undefined],
])('a cloak that needs a token and a career level, with %s', async (_, count, careerLevel, refusal) => {
  client = await TestClient.onMap(places.town, { level: 300, careerLevel })
  client.give(TOKEN, { count })
  client.open(MODULETYPE.cloak, PANELTABTYPE.cloak_huanhua)
  client.tapText('流霞披风', '激 活')
  const requests = client.sent(FashionActivateRequest).length
  expect([client.sees('材料不足', '转职等级不足'), requests]).toEqual(refusal ? [[refusal], 0] : [[], 1])
})
