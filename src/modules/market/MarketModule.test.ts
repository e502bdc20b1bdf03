import { beforeEach, expect, it } from 'vitest'
import { places } from '../../../content/tables/places'
import { TestClient } from '../../../test/client'
import { gameData } from '../../core/app'
import { MS } from '../../core/utils/times'
import { row } from '../../data/tables/templateFile'
import { MODULETYPE } from '../../data/types/ModuleType'
import { PANELTABTYPE } from '../../data/types/PanelTabType'
import {
  MarketBuyAnswer,
  MarketBuyRequest,
  MarketListing,
  MarketMySellsAnswer,
  MarketQueryAnswer,
  MarketQueryRequest,
  MarketRecordAnswer,
  MarketRecordRequest,
  MarketTakeDownRequest,
  MarketTrade,
} from '../../net/market/marketMessages'
import { ItemRecord } from '../../net/wire/ItemRecord'

const { marketTab1, marketTab2, marketTab3 } = PANELTABTYPE
// Template ids consist of career, stage, quality and slot
const SPEAR = 1_040_510
const BEST_SPEAR = 1_080_710
const GEM = 250_005

let client: TestClient
beforeEach(async () => {
  client = await TestClient.onMap(places.town, { level: 300, career: 2 })
})

const open = (...data: number[]) => client.open(MODULETYPE.market, ...data)
const queries = () => client.sent(MarketQueryRequest)
const listing = (id: number, templateId: number, values: Partial<MarketListing> = {}) =>
  row(MarketListing, { id, amount: 1, hasPassword: 2, item: row(ItemRecord, { templateId }), ...values })
function find(...listings: ReturnType<typeof listing>[]) {
  client.receive(MarketQueryAnswer, { mode: 1, listings })
  client.tick(5)
}
/** Returns those of the texts that are visible, from the top. */
const shown = (...texts: string[]) => client.texts.filter((text) => texts.includes(text))

it('opens the equipment of the own career, or the requested category', () => {
  open()
  expect([client.sees('请选择分类', '重炮', '炮谱', '伙伴').length, queries()]).toEqual([4, []])
  // The sixth visible category, with dungeon tickets.
  open(marketTab1, 5)
  open(marketTab1, 99)
  expect(queries()).toEqual([expect.objectContaining({ career: 0, categories: '1423,2202,2222', name: '' })])
  client.tapNamed('closeBtn')
  gameData.selfPlayerInfo.level = 20
  open(marketTab3)
  expect([client.sees('暂无近期交易记录', '请选择分类'), client.sent(MarketRecordRequest)]).toEqual([[], [{}]])
  client.tapText('购买商品')
  expect(client.sees('请选择分类', '伙伴')).toEqual(['请选择分类'])
})

it('filters and sorts goods without another request', () => {
  open(marketTab1, 3)
  const [plain, best, gems] = [SPEAR, BEST_SPEAR, GEM].map((id) => gameData.templates.itemTemplateList.getItem(id))
  const names = [plain, best, gems].map((template) => template?.name ?? '')
  const [spear = '', bestSpear = '', gem = ''] = names
  find(
    listing(1, SPEAR, { price: 30, amount: 4, leftTime: 3 }),
    listing(2, BEST_SPEAR, { price: 20, leftTime: 2 }),
    listing(3, GEM, { price: 40, amount: 80, leftTime: 1 }),
  )
  const order = () => {
    client.tick(5)
    return shown(...names)
  }
  const texts = ['阶数', '四阶', '八阶', '1级', '8', '<1']
  expect([order(), client.sees(...texts)]).toEqual([names, texts])
  client.tapText('单价')
  expect(order()).toEqual([gem, spear, bestSpear])
  client.tapText('单价')
  expect(order()).toEqual([bestSpear, spear, gem])
  client.tapText('总价')
  expect(order()).toEqual([bestSpear, spear, gem])
  client.tapText('全部阶数', '流云')
  expect(order()).toEqual([spear])
  client.tapText('全部品质', '幻彩')
  expect([order(), client.sees('当前分类下暂无售卖的商品').length]).toEqual([[], 1])
  client.tapText('流云', '全部阶数')
  expect([order(), queries().length]).toEqual([[bestSpear], 1])
  client.receive(MarketBuyAnswer, { id: 2 })
  expect([order(), client.sees('当前分类下暂无售卖的商品').length]).toEqual([[], 1])
})

it('a search closes the category and reports once that nothing was found', () => {
  open(marketTab1, 3)
  expect(client.textsAfter(() => client.tapText('搜 索'), '请先输入要搜索的物品名字')).toHaveLength(1)
  client.type('checkLabelBg', '夜明珠')
  client.tapText('搜 索')
  expect(queries().at(-1)).toMatchObject({ career: 0, categories: '', name: '夜明珠' })
  expect(shown('阶数', '等级')).toEqual(['等级'])
  const nothing = '暂时没有你想要的道具'
  expect(client.textsAfter(() => find(), nothing)).toHaveLength(1)
  client.seconds(5)
  expect(client.textsAfter(() => find(), nothing)).toEqual([])
  client.tapText('首饰')
  expect(queries().at(-1)).toMatchObject({ name: '' })
})

it('shows the own offers next to the bag, the newest first', () => {
  open(marketTab2)
  expect(client.sees('已上架物品0/8')).toHaveLength(1)
  const listings = Array.from({ length: 8 }, (_, i) => listing(i + 1, GEM, { price: 10 + i, leftTime: i }))
  client.receive(MarketMySellsAnswer, { listings })
  client.tick(5)
  const prices = listings.map(({ price }) => String(price))
  expect([client.sees('已上架物品8/8').length, shown(...prices)]).toEqual([1, prices.toReversed()])
})

it('buys or takes back an item from its tip, even after the lists were updated', () => {
  const gem = gameData.templates.itemTemplateList.getItem(GEM)?.name ?? ''
  const listings = [listing(7, GEM, { price: 10 })]
  gameData.selfPlayerInfo.moneyInfo.yb = 10
  open(marketTab1, 3)
  find(...listings)
  client.tapText(gem)
  find(...listings)
  client.tapText('购 买')
  open(marketTab2)
  client.receive(MarketMySellsAnswer, { listings })
  client.tick(5)
  client.tapText(gem)
  client.receive(MarketMySellsAnswer, { listings })
  client.tapText('下 架')
  expect([client.sent(MarketBuyRequest), client.sent(MarketTakeDownRequest)]).toMatchObject([[{ id: 7 }], [{ id: 7 }]])
})

it('impatient taps do not buy the offer below before the first purchase is answered', () => {
  gameData.selfPlayerInfo.moneyInfo.yb = 1000
  open(marketTab1, 3)
  find(listing(7, GEM, { price: 10 }), listing(8, SPEAR, { price: 900 }))
  const buy = (id: number) => client.tapText(gameData.templates.itemTemplateList.getItem(id)?.name ?? '', '购 买')
  buy(GEM)
  buy(SPEAR)
  expect(client.sent(MarketBuyRequest)).toMatchObject([{ id: 7 }])
  client.receive(MarketBuyAnswer, { id: 7 })
  buy(SPEAR)
  expect(client.sent(MarketBuyRequest)).toMatchObject([{ id: 7 }, { id: 8 }])
})

it('shows the price and the tax of each trade', () => {
  open(marketTab3)
  client.receive(MarketRecordAnswer, { trades: [] })
  expect(client.sees('暂无近期交易记录')).toHaveLength(1)
  const tradeTime = Date.UTC(2024, 4, 7, 1, 30, 5) / MS.second
  const trades = [
    { id: GEM, count: 3, isSaler: 1, price: 300, tax: 7 },
    { id: SPEAR, isSaler: 2, price: 500, tax: 50 },
    { id: SPEAR, isSaler: 2, price: 2 },
  ].map((trade, i) => row(MarketTrade, { ...trade, tradeTime: tradeTime - i }))
  client.receive(MarketRecordAnswer, { trades })
  client.tick(5)
  const rows = client.texts.slice(client.texts.lastIndexOf('时间') + 1)
  const [gem, spear] = [GEM, SPEAR].map((id) => gameData.templates.itemTemplateList.getItem(id)?.name)
  expect(rows).toEqual([
    ...['3', gem, '等级:1级', '购买', '-300', '无', '2024-05-07 09:30:05'],
    ...[spear, '品阶:四阶', '出售', '500', '50', '2024-05-07 09:30:04'],
    ...[spear, '品阶:四阶', '出售', '2', '无', '2024-05-07 09:30:03'],
  ])
})
