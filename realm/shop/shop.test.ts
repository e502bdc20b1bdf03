import { beforeEach, expect, it } from 'vitest'
import { MS } from '../../src/core/utils/times'
import { ItemTemplateInfo } from '../../src/data/tables/ItemTemplateInfo'
import { LimitShopItemTemplateInfo } from '../../src/data/tables/LimitShopItemTemplateInfo'
import { TemplateRegistry } from '../../src/data/tables/TemplateRegistry'
import { fillList, row } from '../../src/data/tables/templateFile'
import { MONEYTYPE } from '../../src/data/types/MoneyType'
import { BagItemsAnswer } from '../../src/net/bag/bagMessages'
import { SystemMessageAnswer } from '../../src/net/chat/chatMessages'
import { ShopBuyAnswer, ShopBuyRequest } from '../../src/net/counters/statMessages'
import { MoneyAnswer } from '../../src/net/player/playerMessages'
import { bagOf } from '../bag/bagOf'
import { TestRealm } from '../testing/TestRealm'
import type { Visitor } from '../testing/Visitor'

const WINE = 1
let host: TestRealm
let visitor: Visitor

beforeEach(async () => {
  const templates = new TemplateRegistry()
  const { flyShose } = templates.itemTemplateList
  fillList(templates.itemTemplateList, [
    row(ItemTemplateInfo, { templateId: WINE, category: 1400, maxCount: 99 }),
    // New roles have some in their bag.
    row(ItemTemplateInfo, { templateId: flyShose, category: 1400, maxCount: 99 }),
  ])
  const wine = {
    id: 5,
    templateId: WINE,
    useLevel: 1,
    bundleCount: 2,
    payType: MONEYTYPE.tongBi,
    price: 100,
    buyLimit: 3,
    isBatchBuy: true,
    startDay: 1,
    endDay: 9,
  }
  const vipLevels = [
    [1, 0],
    [4, 3],
  ]
  fillList(
    templates.shopTemplateList,
    [wine, { ...wine, id: 6, vipLevels }].map((offer) => ({ ...row(LimitShopItemTemplateInfo, offer), shopType: 1 })),
  )
  host = await TestRealm.open({ templates })
  visitor = await host.enter()
  await visitor.next(BagItemsAnswer)
})

it('sells no more than the limit allows', async () => {
  const buy = async (count: number) => {
    visitor.send(ShopBuyRequest, { shopItemId: 5, count })
    return (await visitor.next(ShopBuyAnswer)).bought?.count
  }
  expect([await buy(2), await buy(2), await buy(-1), await buy(1)]).toEqual([2, undefined, undefined, 1])
  // The first message is the welcome
  await visitor.next(SystemMessageAnswer)
  expect((await visitor.next(SystemMessageAnswer)).text).toBe('该道具已售罄')
  const counts = [await visitor.next(BagItemsAnswer), await visitor.next(BagItemsAnswer)]
  expect(counts.map(({ items }) => items[0]?.change?.count)).toEqual([4, 6])
  const balances = [await visitor.next(MoneyAnswer), await visitor.next(MoneyAnswer)]
  expect(balances.map(({ tb }) => tb)).toEqual([9_999_800, 9_999_700])
  host.pass(7 * MS.day)
  expect(await buy(3)).toBe(3)
})

it.each([
  [0, 0],
  [1, 3],
  [5, 6],
])('at VIP level %i, a player can buy an offer for VIPs %i times', async (vipLevel, times) => {
  host.newestRole.vipLevel = vipLevel
  for (let i = 0; i < 9; i++) visitor.send(ShopBuyRequest, { shopItemId: 6, count: 1 })
  await visitor.settled()
  expect(bagOf(host.newestRole).count(WINE)).toBe(2 * times)
})
