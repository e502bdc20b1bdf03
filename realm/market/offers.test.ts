import { beforeEach, expect, it } from 'vitest'
import { MS } from '../../src/core/utils/times'
import { BAGTYPE } from '../../src/data/bag/BagType'
import { CATEGORYTYPE } from '../../src/data/types/CategoryType'
import { MailTakeRequest } from '../../src/net/mail/mailMessages'
import {
  MarketBuyRequest,
  MarketQueryAnswer,
  MarketQueryRequest,
  MarketSellRequest,
  MarketTakeDownRequest,
} from '../../src/net/market/marketMessages'
import { bagOf } from '../bag/bagOf'
import { boxOf, sendMail } from '../mail/sendMail'
import { TestRealm } from '../testing/TestRealm'
import { marketOf } from './Market'
import { Offer } from './Offer'
import { worthOf } from './worthOf'

const TOKEN = 240_102
const BEST_GEM = 250_010
/** Players below this level cannot use the market. */
const MARKET_LEVEL = 10

let host: TestRealm
beforeEach(async () => {
  host = await TestRealm.open()
})

it('a player can guess the password of an offer five times a day', async () => {
  await host.enter('seller', '林小雨')
  const seller = host.newestRole
  const offer = new Offer(seller, bagOf(seller).make(TOKEN, {}), 10, '012345')
  marketOf(host.realm).add(offer)
  const visitor = await host.enter('buyer', '慕容白')
  host.newestRole.level = MARKET_LEVEL
  const guess = async (...passwords: string[]) => {
    for (const password of passwords) visitor.send(MarketBuyRequest, { id: offer.item.id, password })
    await visitor.settled()
    return bagOf(host.newestRole).count(TOKEN)
  }
  expect(await guess('0', '1', '2', '3', '4', '012345')).toBe(0)
  host.pass(MS.day)
  expect(await guess('012345')).toBe(1)
})

it('players with a hundred unclaimed mails cannot offer anything until they claim one', async () => {
  const visitor = await host.enter()
  const role = host.newestRole
  role.level = MARKET_LEVEL
  for (let i = 0; i < 100; i++) sendMail(role, { title: '货物已售出', content: '', ingots: 1 })
  bagOf(role).give(TOKEN, 1)
  const [itemId = 0] = [...bagOf(role).items.keys()].slice(-1)
  const offer = async () => {
    visitor.send(MarketSellRequest, { itemId, count: 1, bagType: BAGTYPE.main, price: 10, password: '' })
    await visitor.settled()
    return marketOf(host.realm).offersOf(role).length
  }
  expect(await offer()).toBe(0)
  visitor.send(MailTakeRequest, { mailIds: [...boxOf(role).keys()].slice(0, 1) })
  expect(await offer()).toBe(1)
})

it('many expensive offers do not hide a cheap one', async () => {
  const visitor = await host.enter()
  const role = host.newestRole
  role.level = MARKET_LEVEL
  for (const price of [20, ...Array(200).fill(99_999)]) {
    marketOf(host.realm).add(new Offer(role, bagOf(role).make(TOKEN, {}), price))
  }
  const any = { career: 0, quality: 0, passwordKind: 0, stage: 0, starCount: 0, categories: '' }
  visitor.send(MarketQueryRequest, { ...any, name: '' })
  expect((await visitor.next(MarketQueryAnswer)).listings.map(({ price }) => price)).toContain(20)
})

it('a piece of equipment keeps its strengthening on the market', async () => {
  const visitor = await host.enter()
  const role = host.newestRole
  role.level = MARKET_LEVEL
  const { records } = host.realm.templates.itemTemplateList
  const shoes = [...records.values()].find((item) => item.category === CATEGORYTYPE.XIEZI && item.canShangJia())
  const templateId = shoes?.templateId ?? 0
  const { id: itemId } = bagOf(role).put(templateId, { bagType: BAGTYPE.main, qhLevel: 3 })
  visitor.send(MarketSellRequest, { itemId, count: 1, bagType: BAGTYPE.main, price: 10, password: '' })
  await visitor.settled()
  const [offer] = marketOf(host.realm).offersOf(role)
  visitor.send(MarketTakeDownRequest, { id: offer?.item.id ?? 0 })
  await visitor.settled()
  expect([...bagOf(role).items.values()].at(-1)).toMatchObject({ templateId, qhLevel: 3 })
})

it('neighbours sell nothing for less than its materials cost', () => {
  const { itemTemplateList, composeTemplateList } = host.realm.templates
  const worth = (id = 0) => {
    const template = itemTemplateList.records.get(id)
    return template ? worthOf(host.realm, template) : 0
  }
  const recipe = [...composeTemplateList.records.values()].find(({ results }) => results[0]?.templateId === BEST_GEM)
  const [material = 0, count = 0] = recipe?.needItems[0] ?? []
  expect(worth(BEST_GEM)).toBe(worth(material) * count)
  expect(worth(BEST_GEM)).toBeGreaterThan(10_000)
})
