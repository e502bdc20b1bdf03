import { app, gameData } from '../../core/app'
import { HIGHEST_PRICE } from '../../data/market/marketRules'
import { row } from '../../data/tables/templateFile'
import { CATEGORYTYPE } from '../../data/types/CategoryType'
import { MODULETYPE } from '../../data/types/ModuleType'
import { PANELTABTYPE } from '../../data/types/PanelTabType'
import { arrived } from '../../gallery/arrived'
import { becomePlayer } from '../../gallery/becomePlayer'
import { specimen } from '../../gallery/gallery'
import { give } from '../../gallery/give'
import {
  MarketListing,
  MarketMySellsAnswer,
  MarketQueryAnswer,
  MarketRecordAnswer,
  MarketTrade,
} from '../../net/market/marketMessages'
import { ItemRecord } from '../../net/wire/ItemRecord'

const { marketTab1, marketTab2, marketTab3 } = PANELTABTYPE

/** Returns a selection of tradable items. Every second one is equipment. */
function wares(count: number) {
  const all = [...gameData.templates.itemTemplateList.records.values()].filter((template) => template.canShangJia())
  const isWorn = ({ category }: { category: number }) => CATEGORYTYPE.isEquipCategory(category)
  const worn = all.filter(isWorn)
  const others = all.filter((template) => !isWorn(template))
  return Array.from({ length: count }, (_, i) => {
    const kinds = i % 2 ? others : worn
    return kinds[Math.floor((i * kinds.length) / count)]?.templateId ?? 0
  })
}
const listings = (count: number) =>
  wares(count).map((templateId, i) =>
    row(MarketListing, {
      id: i + 1,
      amount: i % 2 ? 40 * i : 1,
      price: Math.ceil(HIGHEST_PRICE / (i * i + 1)),
      hasPassword: i % 3 ? 2 : 1,
      item: row(ItemRecord, { templateId, count: i % 2 ? 40 * i : 1 }),
    }),
  )

const page = (group: string, name: string, data: number[], fill: () => void) =>
  specimen(group, name, () => {
    becomePlayer({ level: 300, warehouseCapacity: 100 })
    for (const [i, templateId] of wares(30).entries()) give(templateId, { count: i % 2 ? i : 1, isBound: i % 5 === 4 })
    app.moduleManager.openModule(MODULETYPE.market, data)
    fill()
  })

const find = (count: number) => () =>
  gameData.marketInfo.updateGoodsList(1, arrived(MarketQueryAnswer, { mode: 1, listings: listings(count) }).listings)
page('MarketBuyPanelII', 'divisions', [marketTab1], () => {})
page('MarketBuyPanelII', 'goods', [marketTab1, 3], find(20))
page('MarketBuyPanelII', 'nothing', [marketTab1, 3], find(0))

const offer = (count: number) => () =>
  gameData.marketInfo.updateMySellList(arrived(MarketMySellsAnswer, { listings: listings(count) }).listings)
page('MarketSellPanelII', 'some', [marketTab2], offer(5))
page('MarketSellPanelII', 'nothing', [marketTab2], offer(0))

const trade = (count: number) => () => {
  const trades = wares(count).map((id, i) => {
    const price = Math.ceil(HIGHEST_PRICE / (i * i + 1))
    const tradeTime = 1_800_000_000 - 9999 * i
    return row(MarketTrade, { id, isSaler: 1 + (i % 2), tradeTime, price, tax: i % 4 === 1 ? Math.ceil(price / 5) : 0 })
  })
  gameData.marketInfo.recordItemReturn(arrived(MarketRecordAnswer, { trades }).trades)
}
page('MarketRecordPanelII', 'some', [marketTab3], trade(20))
page('MarketRecordPanelII', 'nothing', [marketTab3], trade(0))
