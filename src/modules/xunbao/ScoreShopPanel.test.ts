import { beforeEach, expect, it } from 'vitest'
import { TestClient } from '../../../test/client'
import { app, gameData } from '../../core/app'
import { DropBagTemplateInfo } from '../../data/tables/DropBagTemplateInfo'
import { ItemTemplateInfo } from '../../data/tables/ItemTemplateInfo'
import { ShopItemTemplateInfo } from '../../data/tables/ShopItemTemplateInfo'
import { fillList, row } from '../../data/tables/templateFile'
import { EVENTTYPE } from '../../data/types/EventType'
import { MODULETYPE } from '../../data/types/ModuleType'
import { PANELTABTYPE } from '../../data/types/PanelTabType'
import { ShopBuyAnswer, ShopBuyRequest } from '../../net/counters/statMessages'
import { HuntScoreAnswer } from '../../net/vip/huntMessages'

const [BOX, PEARL] = [1, 2]
const OFFER = 60

let client: TestClient
beforeEach(async () => {
  client = await TestClient.inGame({ level: 100 })
  const { dropBagTemplateList, itemTemplateList, shopTemplateList } = gameData.templates
  const items = ['木匣', '夜明珠'].map((name, i) => row(ItemTemplateInfo, { templateId: i + 1, name, iconSheet: 1 }))
  fillList(itemTemplateList, items)
  fillList(dropBagTemplateList, [row(DropBagTemplateInfo, { bagId: BOX, templateId: PEARL, count: 1 })])
  const offer = row(ShopItemTemplateInfo, { id: OFFER, templateId: BOX, price: 300, isListed: true })
  fillList(shopTemplateList, [{ ...offer, shopType: 6 }])
  client.open(MODULETYPE.xunBao, PANELTABTYPE.socrePanelTab)
})

it('exchanges points for the content of the box, once per tap', () => {
  expect(client.sees('木匣', '夜明珠', '300')).toEqual(['夜明珠', '300'])
  client.receive(HuntScoreAnswer, { score: 299 })
  expect(client.textsAfter(() => client.tapText('兑 换'), '积分不足')).toHaveLength(1)
  client.receive(HuntScoreAnswer, { score: 1000 })
  client.tapText('兑 换')
  expect(client.sent(ShopBuyRequest)).toEqual([])
  client.tapNamed('checkBox')
  client.tapText('确 认')
  // The question was silenced.
  client.tapText('兑 换', '兑 换')
  expect(client.sent(ShopBuyRequest)).toEqual([{ shopItemId: OFFER, count: 1 }])
  const answer = () => client.receive(ShopBuyAnswer, { bought: { shopItemId: OFFER, count: 1 } })
  client.receive(HuntScoreAnswer, { score: 700 })
  answer()
  expect(client.textOf('scoreLabel')).toBe('700')
  client.doubleTap(client.named('getBtn'), answer)
  expect(client.sent(ShopBuyRequest)).toHaveLength(2)
})

it('closes with other popups, unless another tab is open', () => {
  const closePopups = () => app.eventBus.announce(EVENTTYPE.common_closePopups)
  client.open(MODULETYPE.xunBao, PANELTABTYPE.lwxbPanelTab)
  closePopups()
  expect(client.sees('积分商店')).toHaveLength(1)
  client.open(MODULETYPE.xunBao, PANELTABTYPE.socrePanelTab)
  closePopups()
  expect(client.sees('积分商店')).toEqual([])
})
