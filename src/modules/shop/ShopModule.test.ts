import { beforeEach, expect, it, vi } from 'vitest'
import { TestClient } from '../../../test/client'
import { app, gameData } from '../../core/app'
import { ItemTemplateInfo } from '../../data/tables/ItemTemplateInfo'
import { LimitShopItemTemplateInfo } from '../../data/tables/LimitShopItemTemplateInfo'
import { ShopItemTemplateInfo } from '../../data/tables/ShopItemTemplateInfo'
import { fillList, row } from '../../data/tables/templateFile'
import { ITEMGETTYPE } from '../../data/types/ItemGetType'
import { MODULETYPE } from '../../data/types/ModuleType'
import { MONEYTYPE } from '../../data/types/MoneyType'
import { PANELTABTYPE } from '../../data/types/PanelTabType'
import { SOUNDTYPE } from '../../data/types/SoundType'
import { beginServerDay } from '../../gallery/beginServerDay'
import { BuyCountsAnswer, ShopBuyAnswer, ShopBuyRequest } from '../../net/counters/statMessages'
import { payingType } from '../../ui/dialogs/purchase'
import { ShopBuySuccessPanel } from './ShopBuySuccessPanel'

const { shopTab1, shopTab3, shopTab4 } = PANELTABTYPE
const { PANEL_SHOP_OPEN, PANEL_SHOP_CLOSE } = SOUNDTYPE
const names = ['红糖', '桂花糕', '女儿红', '黄历', '罗盘']
const [SUGAR, CAKE, WINE, CALENDAR, COMPASS, UNKNOWN] = [1, 2, 3, 4, 5, 6]

let client: TestClient
beforeEach(async () => {
  client = await TestClient.inGame({ level: 50, vipLevel: 2, warehouseCapacity: 9 })
  const { itemTemplateList, shopTemplateList } = gameData.templates
  fillList(
    itemTemplateList,
    names.map((name, i) =>
      row(ItemTemplateInfo, { templateId: i + 1, name, category: 1400, iconSheet: 1, maxCount: 99 }),
    ),
  )
  const offer = { payType: MONEYTYPE.yb, bundleCount: 1, isListed: true, isBatchBuy: true }
  const always = { startDay: 1, endDay: 999 }
  const weekly = [
    {
      ...always,
      templateId: WINE,
      price: 80,
      listPrice: 100,
      buyLimit: 5,
      vipLevels: [
        [3, 2],
        [6, 5],
      ],
    },
    { startDay: 3, endDay: 10, templateId: CALENDAR, price: 1, buyLimit: 1 },
    { startDay: 3, endDay: 10, weekDay: 2, templateId: COMPASS, price: 1, buyLimit: 1 },
  ]
  fillList(shopTemplateList, [
    { ...row(ShopItemTemplateInfo, { ...offer, id: SUGAR, templateId: SUGAR, price: 100 }), shopType: 4 },
    {
      ...row(ShopItemTemplateInfo, { ...offer, id: CAKE, templateId: CAKE, price: 100, isBatchBuy: false }),
      shopType: 4,
    },
    ...weekly.map((weeklyOffer) => ({
      ...row(LimitShopItemTemplateInfo, { ...offer, id: weeklyOffer.templateId, ...weeklyOffer }),
      shopType: 1,
    })),
  ])
  Object.assign(gameData.selfPlayerInfo.moneyInfo, { yb: 250 })
  beginServerDay(1)
})

it('opens once with its own sounds and shows the requested page', () => {
  const played = vi.spyOn(app.loadManager, 'loadSound')
  const sounds = () => played.mock.calls.map(([path]) => path)
  client.open(MODULETYPE.shop, shopTab4)
  expect(client.sees('红糖', '桂花糕', '女儿红')).toEqual(['红糖', '桂花糕'])
  client.open(MODULETYPE.shop, shopTab3)
  expect(client.sees('红糖')).toEqual([])
  client.seconds(1)
  client.tapNamed('closeBtn')
  expect(sounds()).toEqual([PANEL_SHOP_OPEN, PANEL_SHOP_CLOSE].map((id) => app.resourcePaths.getSoundPath(id)))
})

it('limits the number to what the player can pay, and reports missing money', () => {
  client.open(MODULETYPE.shop, shopTab4)
  const buy = (name: string, ...more: string[]) => {
    client.tapText(name)
    client.seconds(1)
    client.tapNamed(...more)
    client.tapText('购 买')
    client.receive(ShopBuyAnswer, { bought: undefined })
    return client.sent(ShopBuyRequest).at(-1)
  }
  // The money is enough for two.
  expect(buy('红糖', 'addBtn', 'addBtn', 'addBtn')).toEqual({ shopItemId: SUGAR, count: 2 })
  expect(buy('桂花糕')).toEqual({ shopItemId: CAKE, count: 1 })
  gameData.selfPlayerInfo.moneyInfo.yb = 99
  buy('红糖')
  expect(client.sees('您的元宝不足\n\n是否充值?')).toHaveLength(1)
  expect(client.sent(ShopBuyRequest)).toHaveLength(2)
})

it('keeps the next offer open until the last purchase is answered', () => {
  client.open(MODULETYPE.shop, shopTab4)
  const buy = () => {
    client.seconds(1)
    client.tapText('购 买')
  }
  client.tapText('红糖')
  buy()
  client.tapText('桂花糕')
  buy()
  client.receive(ShopBuyAnswer, { bought: { shopItemId: SUGAR, count: 1 } })
  expect(client.sent(ShopBuyRequest)).toEqual([{ shopItemId: SUGAR, count: 1 }])
  buy()
  expect(client.sent(ShopBuyRequest)).toHaveLength(2)
  expect(client.sees('购 买')).toEqual([])
})

it.each([
  ['bound ingots if they are enough', { bindYb: 100, yb: 500 }, MONEYTYPE.bindYb],
  ['ingots if only they are enough', { bindYb: 99, yb: 500 }, MONEYTYPE.yb],
  ['bound ingots if neither is enough', { bindYb: 99, yb: 99 }, MONEYTYPE.bindYb],
])('if bound ingots pay first, shows %s', (_, balances, payer) => {
  Object.assign(gameData.selfPlayerInfo.moneyInfo, balances)
  expect(payingType(MONEYTYPE.bybFirst, 100)).toBe(payer)
})

it('respects the VIP level, even if it changes while the window is open', () => {
  client.open(MODULETYPE.shop, shopTab1)
  expect(client.sees('VIP3以上可购买！', '80')).toEqual(['VIP3以上可购买！'])
  client.tapText('女儿红')
  gameData.selfPlayerInfo.setVipLevel(4)
  expect(client.sees('VIP3以上可购买！', '80', '7/7')).toEqual(['80', '7/7'])
  client.tapText('女儿红')
  expect(client.sees('当前限购7，升至V6限购额+3', '购 买')).toHaveLength(2)
  client.seconds(1)
  client.tapText('购 买')
  client.receive(BuyCountsAnswer, { counts: [{ shopItemId: WINE, count: 7 }] })
  expect(client.sees('0/7')).toHaveLength(1)
  client.tapText('女儿红')
  expect(client.sees('购 买')).toEqual([])
  client.receive(BuyCountsAnswer, { counts: [{ shopItemId: WINE, count: 0 }] })
  expect(client.sees('7/7')).toHaveLength(1)
})

it('closes with the connection and then accepts a new purchase', () => {
  const buy = () => {
    client.open(MODULETYPE.shop, shopTab4)
    client.tapText('红糖')
    client.seconds(1)
    client.tapText('购 买', '桂花糕')
  }
  buy()
  app.resetGameState()
  client.tick()
  expect(client.texts).toEqual([])
  Object.assign(gameData.selfPlayerInfo, { level: 50, warehouseCapacity: 9 })
  gameData.selfPlayerInfo.moneyInfo.yb = 250
  buy()
  expect(client.sent(ShopBuyRequest)).toHaveLength(2)
})

it.each([
  [2, []],
  [3, ['黄历']],
  [9, ['黄历', '罗盘']],
  [10, []],
])('offers the right items on day %i', (day, offers) => {
  beginServerDay(day)
  client.open(MODULETYPE.shop, shopTab1)
  expect(client.sees('黄历', '罗盘')).toEqual(offers)
})

it('shows valuable gains one after the other, but skips some of a flood', () => {
  const banner = new ShopBuySuccessPanel()
  banner.show()
  const counts = Array.from({ length: 21 }, (_, i) => i + 1)
  for (const count of counts) banner.setData([count === 5 ? UNKNOWN : WINE, count, ITEMGETTYPE.ItemGetOnShop])
  const shown = new Set<string>()
  for (let frames = 0; frames < 19 * 61; frames++) {
    shown.add(banner.getChildByName('nameLabel').getString())
    client.tick()
  }
  // The first gain was shown at once. The second one was dropped in favor of the last.
  expect([...shown]).toEqual(counts.filter((count) => count !== 2 && count !== 5).map((count) => `女儿红x${count}`))
  client.tick()
  expect(banner.released).toBe(true)
})
