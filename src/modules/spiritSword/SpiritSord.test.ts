import { beforeEach, expect, it } from 'vitest'
import { places } from '../../../content/tables/places'
import { TestClient } from '../../../test/client'
import { gameData } from '../../core/app'
import { COMMONSTATICTYPE } from '../../data/types/CommonStaticType'
import { FashionActivateRequest, FashionsAnswer, FashionUpdateAnswer } from '../../net/fashion/fashionMessages'
import { PartnerDevelopRequest, PartnerInfoAnswer } from '../../net/upgrade/upgradeMessages'
import { SpiritSordController } from './SpiritSordController'

const type = COMMONSTATICTYPE.style_Partner
const FEED = 221_001
const BETTER_FEED = 221_002
const LOOK = 163_001
const TOKEN = 363_001

let client: TestClient
beforeEach(async () => {
  client = await TestClient.onMap(places.town, { level: 300 })
  client.receive(FashionsAnswer, { types: [{ type, wornFashionId: 0, fashionItems: [] }] })
})

const grown = (experience: number) =>
  client.receive(PartnerInfoAnswer, { level: 3, experience, neidanList: new Map(), skillList: [], lockGroupId: [] })
const show = (tab: 'develop' | 'huanhua') => {
  new SpiritSordController().showSpiritSordPanel(tab)
  client.tick(5)
}

it('feeds the spirit sword ten items per tap, or all that are left', () => {
  grown(10)
  show('develop')
  client.tapText('培 养', '一键培养')
  expect([client.sent(PartnerDevelopRequest), client.sees('道具数量不足')]).toEqual([[], ['道具数量不足']])
  client.give(FEED, { count: 3 })
  client.give(BETTER_FEED, { count: 4 })
  client.tapText('培 养', '培 养')
  grown(40)
  client.tapText('一键培养')
  const items = client
    .sent(PartnerDevelopRequest)
    .map(({ items }) => items.map((item) => [item.templateId, item.count]))
  expect(items).toEqual([
    [[FEED, 10]],
    [
      [FEED, 3],
      [BETTER_FEED, 4],
    ],
  ])
})

it('activates a look of the spirit sword once for fast taps, and raises it with enough materials', () => {
  show('huanhua')
  client.tapText('激 活')
  expect(client.sees('道具不足', '0/1')).toHaveLength(2)
  client.give(TOKEN)
  gameData.bagInfo.announce(gameData.eventTypes.common_bagItemsChange)
  client.tapText('激 活', '激 活')
  expect(client.sent(FashionActivateRequest)).toEqual([expect.objectContaining({ templateId: LOOK, type })])
  client.receive(FashionUpdateAnswer, { type, item: { templateId: LOOK, star: 5, endTime: 0 } })
  expect(client.sees('已满星', '幻 化')).toHaveLength(2)
})
