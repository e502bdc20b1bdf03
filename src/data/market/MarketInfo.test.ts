import { beforeEach, expect, it } from 'vitest'
import { TestClient } from '../../../test/client'
import { dataOf } from '../../../test/events'
import { app, gameData } from '../../core/app'
import {
  MarketBuyAnswer,
  MarketListing,
  MarketMySellsAnswer,
  MarketNewSellAnswer,
  MarketQueryAnswer,
  MarketRecordAnswer,
  MarketSellNumAnswer,
  MarketSellRequest,
  MarketTrade,
} from '../../net/market/marketMessages'
import { ItemRecord } from '../../net/wire/ItemRecord'
import { fill, row } from '../tables/templateFile'
import { EVENTTYPE } from '../types/EventType'
import type { GoodsFilter } from './MarketInfo'

const FINE = 10
const PLAIN = 11

let client: TestClient
beforeEach(async () => {
  client = await TestClient.inGame()
  fill(gameData.templates.itemTemplateList, [
    { templateId: FINE, quality: 5, effectParams: [3, 0, 0, 0, 0, 0, 0, 0] },
    { templateId: PLAIN, quality: 3, effectParams: [1, 0, 0, 0, 0, 0, 0, 0] },
  ])
})

const listing = (id: number, templateId: number, values: Partial<MarketListing> = {}) =>
  row(MarketListing, { id, amount: 1, hasPassword: 2, item: row(ItemRecord, { templateId }), ...values })
const find = (mode: number, ...listings: ReturnType<typeof listing>[]) =>
  client.receive(MarketQueryAnswer, { mode, listings })
const goods = (filter: GoodsFilter = {}) => gameData.marketInfo.sortBtnGoodsMessage(filter).map(({ id }) => id)

it.each<[string, GoodsFilter, number[]]>([
  ['everything', {}, [1, 2, 3]],
  ['a quality', { quality: 5 }, [1, 3]],
  ['a grade', { stage: 1 }, [2]],
  ['a password', { passwordKind: 1 }, [3]],
  ['nothing with two stars', { starCount: 2 }, []],
  ['the newest first', { sortKind: 1 }, [3, 1, 2]],
  ['the oldest first', { sortKind: 2 }, [2, 1, 3]],
  ['the highest unit price first', { sortKind: 3 }, [1, 3, 2]],
  ['the lowest unit price first', { sortKind: 4 }, [2, 3, 1]],
  ['the highest price first', { sortKind: 5 }, [1, 3, 2]],
  ['the lowest price first', { sortKind: 6 }, [2, 3, 1]],
])('finds %s', (_, filter, ids) => {
  find(
    1,
    listing(1, FINE, { price: 90, leftTime: 20 }),
    listing(2, PLAIN, { price: 50, amount: 10, leftTime: 10 }),
    listing(3, FINE, { price: 60, leftTime: 30, hasPassword: 1 }),
  )
  expect(goods(filter)).toEqual(ids)
})

it('adds further goods to the list and removes bought ones', () => {
  const { marketInfo } = gameData
  let updates = 0
  marketInfo.addEventListener(EVENTTYPE.market_goodsUpdate, () => updates++, marketInfo)
  find(1, listing(1, FINE))
  find(0, listing(2, FINE), listing(3, PLAIN))
  find(7, listing(4, FINE))
  expect([goods(), updates]).toEqual([[1, 2, 3], 3])
  // Listeners can still find the bought offer in the list.
  const bought: unknown[] = []
  marketInfo.addEventListener(EVENTTYPE.market_buySuccess, ({ data }) => bought.push(data, goods()), bought)
  client.receive(MarketBuyAnswer, { id: 2 })
  expect([bought, goods()]).toEqual([
    [2, [1, 2, 3]],
    [1, 3],
  ])
  find(1, listing(5, FINE))
  expect(goods()).toEqual([5])

  const offers = dataOf(marketInfo, EVENTTYPE.market_newGoods)
  client.receive(MarketNewSellAnswer, { listing: undefined })
  client.receive(MarketNewSellAnswer, { listing: listing(6, PLAIN, { price: 9 }) })
  expect(offers).toMatchObject([undefined, { id: 6, itemInfo: { id: 6, marketSellNum: 9 } }])
})

it('reports success when the server lists the new offer, not before', () => {
  client.receive(MarketSellNumAnswer, { count: 1 })
  const seen = [[listing(1, FINE)], [listing(1, FINE), listing(2, FINE)]].map((listings) => {
    client.receive(MarketMySellsAnswer, { listings })
    client.tick()
    return client.texts.includes('上架成功')
  })
  expect(seen).toEqual([false, true])
})

it('sends a password digit by digit', () => {
  const offer = { itemId: 1, count: 2, bagType: 1, price: 3 }
  app.marketMessageSender.sendMarketSellItem(offer)
  app.marketMessageSender.sendMarketSellItem({ ...offer, password: '012345' })
  expect(client.sent(MarketSellRequest).map(({ password }) => password)).toEqual(['', '012345'])
  expect([...(client.socket.sent.at(-1) ?? [])].slice(-7)).toEqual([6, 0, 1, 2, 3, 4, 5])
})

it('lists all trades that the server sends', () => {
  const trades = Array.from({ length: 200 }, (_, tradeTime) => row(MarketTrade, { id: FINE, tradeTime }))
  client.receive(MarketRecordAnswer, { trades })
  expect(gameData.marketInfo.sortRecortList()[0]).toMatchObject({ tradeTime: 199 })
})
