import { beforeEach, expect, it } from 'vitest'
import { app, gameData } from '../../src/core/app'
import { MS } from '../../src/core/utils/times'
import { BAGTYPE } from '../../src/data/bag/BagType'
import { MODULETYPE } from '../../src/data/types/ModuleType'
import { PANELTABTYPE } from '../../src/data/types/PanelTabType'
import { MarketSellRequest } from '../../src/net/market/marketMessages'
import { ItemGrid } from '../../src/ui/grids/ItemGrid'
import { bagOf } from '../bag/bagOf'
import { boxOf } from '../mail/sendMail'
import type { Role } from '../Role'
import { give } from '../testing/gifts'
import { TestRealm } from '../testing/TestRealm'
import { WholeClient } from '../testing/WholeClient'

const GEM = 250_004
const NAME = '4级红宝石'
const START = 100_000
/** Made of five tokens at 25 ingots each. */
const TOKEN = 240_102
const { marketTab1, marketTab2, marketTab3 } = PANELTABTYPE

let host: TestRealm
let lin: WholeClient
let mu: WholeClient
let seller: Role
let buyer: Role
beforeEach(async () => {
  host = await TestRealm.open({ isGrown: true })
  lin = await WholeClient.inGame(host, '林小雨', 3)
  seller = host.newestRole
  mu = await WholeClient.inGame(host, '慕容白')
  buyer = host.newestRole
})

const open = (client: WholeClient, tab: number) => client.open(MODULETYPE.market, tab)

/** Gives the seller gems while the bag is open, and offers some of them one by one. */
async function offerGems(price: string, { count = 1, left = 0, password = '' } = {}) {
  open(lin, marketTab2)
  give(seller, GEM, count + left)
  await lin.until(() => gameData.bagInfo.getItemCountByTempId(GEM) === count + left)
  for (let offers = 1; offers <= count; offers++) {
    offerGem(price, password)
    await lin.untilSees(`已上架物品${offers}/8`)
  }
}
const offerGem = (price: string, password = '') =>
  lin.act((client) => {
    client.tick(5)
    const gem = client.nodes.findLast((node) => node instanceof ItemGrid && node.getItemInfo()?.templateId === GEM)
    client.tap(gem ?? client.scene)
    client.tapNamed('countBg2')
    client.tapText(...price, '确定')
    if (password) client.tapText('交易密码', ...password, '确定')
    client.tapText('上 架')
    if (password) client.tapText('确 认')
  })

/** Finds the gem by its category. */
async function find(client: WholeClient, name = NAME) {
  open(client, marketTab1)
  client.tapText('宝石')
  client.tick(5)
  client.tapText('红宝石')
  await client.untilSees(name)
}
const buy = (client: WholeClient) => client.tapText(NAME, '购 买')

const gemsOf = (role: Role) => bagOf(role).count(GEM)
const mailedTo = (role: Role) =>
  [...boxOf(role).values()].flatMap(({ title, ingots }) => (title === '货物已售出' ? ingots : []))

it('an offer is found by name and bought once, and both players see it in their records', async () => {
  await offerGems('101')
  open(mu, marketTab1)
  mu.type('checkLabelBg', '4级红')
  mu.tapText('搜 索')
  await mu.untilSees(NAME)
  mu.tapText(NAME)
  mu.tapFast('购 买')
  await mu.untilSees('购买成功', String(START - 101))
  await mu.until((client) => !client.sees('101').length)
  await lin.untilSees('已上架物品0/8')
  expect([buyer.money.yb, gemsOf(buyer)]).toEqual([START - 101, 1])
  expect([seller.money.yb, mailedTo(seller), gemsOf(seller)]).toEqual([START, [101 - 21], 0])
  open(mu, marketTab3)
  await mu.untilSees(NAME, '购买', '-101', '无')
  open(lin, marketTab3)
  await lin.untilSees(NAME, '出售', '101', '21')
})

it('a purchase fails without the right password', async () => {
  seller.vipLevel = 4
  lin.act(() => Object.assign(gameData.selfPlayerInfo, { vipLevel: 4 }))
  await offerGems('100', { password: '012345' })
  const name = `${NAME}（需要密码）`
  await find(mu, name)
  const enter = (password: string) => mu.tapText(name, '购 买', ...password, '确定')
  enter('01234')
  await mu.untilSees('请输入6位数字密码')
  enter('543210')
  await mu.untilSees('交易密码错误')
  expect([buyer.money.yb, gemsOf(buyer)]).toEqual([START, 0])
  enter('012345')
  await mu.untilSees('购买成功')
  expect([buyer.money.yb, gemsOf(buyer)]).toEqual([START - 100, 1])
})

it('the second buyer is told that the item is gone, no longer sees it, and pays nothing', async () => {
  const su = await WholeClient.inGame(host, '苏晚晴', 2)
  await offerGems('100')
  for (const client of [mu, su]) await find(client)
  for (const client of [mu, su]) buy(client)
  await su.untilSees('该物品已售出或已下架')
  await su.until((client) => !client.sees(NAME).length)
  expect([buyer.money.yb, host.newestRole.money.yb, gemsOf(host.newestRole)]).toEqual([START - 100, START, 0])
})

it.each<[answer: string, meanwhile: () => void]>([
  ['该物品已售出或已下架', () => lin.tapText(NAME, '下 架')],
  ['背包已满', () => Object.assign(buyer, { warehouseCapacity: 0 })],
  // Spent elsewhere, while the client still shows the old balance
  ['元宝不足', () => Object.assign(buyer.money, { yb: 99 })],
  ['您的元宝不足\n\n是否充值?', () => mu.act(() => Object.assign(gameData.selfPlayerInfo.moneyInfo, { yb: 99 }))],
])('a purchase is rejected: %s', async (answer, meanwhile) => {
  await offerGems('100')
  await find(mu)
  meanwhile()
  await lin.settled()
  const before = buyer.money.yb
  buy(mu)
  await mu.untilSees(answer)
  expect([buyer.money.yb, gemsOf(buyer), mailedTo(seller)]).toEqual([before, 0, []])
})

it('a player can offer eight items, and needs room in the bag to take one back', async () => {
  await offerGems('100', { count: 8, left: 1 })
  offerGem('100')
  await lin.untilSees('同一时间最多只能上架8单')
  Object.assign(seller, { warehouseCapacity: 0 })
  lin.tapText(NAME, '下 架')
  await lin.untilSees('背包已满')
  // There is no free slot, but the gem fits on the stack that is left.
  Object.assign(seller, { warehouseCapacity: bagOf(seller).in(BAGTYPE.main).length })
  lin.tapText(NAME, '下 架')
  await lin.untilSees('已上架物品7/8')
  expect(gemsOf(seller)).toBe(2)
})

it('requests that were sent before the connection was lost are executed once', async () => {
  const cut = (client: WholeClient) => client.act(() => app.messageManager.close())
  await offerGems('100')
  cut(lin)
  await find(mu)
  buy(mu)
  cut(mu)
  await expect.poll(() => gemsOf(buyer)).toBe(1)
  expect([buyer.money.yb, mailedTo(seller), gemsOf(seller)]).toEqual([START - 100, [80], 0])
})

it('neighbours offer items in every category', async () => {
  const [, ...categories] = host.realm.templates.marketTypeTemplateList.getRecordList()
  for (const { title, careerSex: career, subTypes } of categories) {
    const query = { career, categories: subTypes.map(({ tagType }) => tagType).join() }
    mu.act(() => app.marketMessageSender.sendMarketQuery(query))
    await mu.answered()
    expect([title, mu.act(() => gameData.marketInfo.goodsList.length) > 0]).toEqual([title, true])
  }
})

it('neighbours pay no more for a token than its materials cost', async () => {
  const visitor = await host.enter('three', '苏晚晴')
  const role = host.newestRole
  for (const price of [126, 125]) {
    const { id: itemId } = bagOf(role).put(TOKEN, { bagType: BAGTYPE.main })
    visitor.send(MarketSellRequest, { itemId, count: 1, bagType: BAGTYPE.main, price, password: '' })
  }
  await visitor.settled()
  for (let minute = 0; minute < 10; minute++) host.pass(MS.minute)
  expect(mailedTo(role)).toEqual([100])
})
