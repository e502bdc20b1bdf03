import { sumOf } from '../../src/core/utils/lists'
import { SECONDS } from '../../src/core/utils/times'
import { playerText } from '../../src/data/chat/links'
import { MarketInfo } from '../../src/data/market/MarketInfo'
import {
  FoundMode,
  HIGHEST_PRICE,
  LOWEST_PRICE,
  PASSWORD_VIP,
  PasswordKind,
  TradePart,
  taxPercent,
} from '../../src/data/market/marketRules'
import type { ItemTemplateInfo } from '../../src/data/tables/ItemTemplateInfo'
import type { MarketSubTypeInfo } from '../../src/data/tables/MarketSubTypeInfo'
import { MONEYTYPE } from '../../src/data/types/MoneyType'
import {
  MarketBuyAnswer,
  MarketBuyRequest,
  MarketListing,
  MarketMySellsAnswer,
  MarketMySellsRequest,
  MarketNewSellAnswer,
  MarketNewSellRequest,
  MarketQueryAnswer,
  MarketQueryRequest,
  MarketRecordAnswer,
  MarketRecordRequest,
  MarketSellNumAnswer,
  MarketSellNumRequest,
  MarketSellRequest,
  MarketTakeDownRequest,
  MarketTrade,
} from '../../src/net/market/marketMessages'
import type { IdentifiedItem } from '../../src/net/wire/IdentifiedItem'
import { bagTypeOf, isWornBag } from '../bag/Bag'
import { bagOf } from '../bag/bagOf'
import { countStars } from '../bag/stars'
import { refuse } from '../chat/notices'
import { handOnSuit } from '../forge/suits'
import { sendMail } from '../mail/sendMail'
import { anyNeighbour, neighbourOf, neighboursOf } from '../neighbours/neighbours'
import { handOver, pay } from '../purse'
import type { Realm } from '../Realm'
import { keepForRoles, type Role } from '../Role'

const GONE = '该物品已售出或已下架'
const MOST_FOUND = 100
const MOST_TRADES = 50
/** Listings of each neighbour. */
const STOCK = 3
/** Milliseconds between two purchases by neighbours. */
const STROLL = 20_000
/** In seconds: neighbours wait this long before buying, so that players can buy first. */
const COURTESY = 5 * SECONDS.minute

interface Offer {
  seller: Role
  item: IdentifiedItem
  price: number
  password: string
  /** In seconds: when it was listed. */
  time: number
}

const tradesOf = keepForRoles(() => [] as MarketTrade[])

/** Players and neighbours sell items to each other. */
export function market(realm: Realm) {
  const { maxSellCount } = new MarketInfo()
  const { itemTemplateList, shopTemplateList, composeTemplateList } = realm.templates
  /** Listings by item id, newest last. */
  const offers = new Map<number, Offer>()
  const offersOf = (role: Role) => [...offers.values()].filter(({ seller }) => seller === role)
  const tellSells = (role: Role) => {
    role.player?.send(MarketMySellsAnswer, { listings: offersOf(role).map(listing) })
  }

  // Selling

  realm.on(MarketMySellsRequest, ({ role }) => tellSells(role))
  realm.on(MarketSellNumRequest, (player) => player.send(MarketSellNumAnswer, { count: offersOf(player.role).length }))
  realm.on(MarketRecordRequest, (player) => player.send(MarketRecordAnswer, { trades: tradesOf(player.role) }))

  realm.on(MarketSellRequest, (player, { itemId, count, bagType, price, password }) => {
    const { role } = player
    const bag = bagOf(role)
    const found = bag.find(itemId)
    if (found?.item.bagType !== bagType || count > found.item.count) return refuse(player, '物品数量不足')
    const { id: _, ...item } = found.item
    if (isWornBag(bagType) || item.isBound || !found.template.canShangJia() || count < 1) return
    if (price < LOWEST_PRICE || price > HIGHEST_PRICE || !/^(\d{6})?$/.test(password)) return
    if (offersOf(role).length >= maxSellCount) return refuse(player, `同一时间最多只能上架${maxSellCount}单`)
    if (password && role.vipLevel < PASSWORD_VIP) return refuse(player, 'VIP等级不足')
    bag.remove(found.item, count)
    bag.tell(player)
    const offered = bag.make(item.templateId, { ...item, count })
    handOnSuit(found.item, offered)
    offer({ seller: role, item: offered, price, password, time: realm.seconds })
    tellSells(role)
  })
  realm.on(MarketTakeDownRequest, (player, { id }) => {
    const { role } = player
    const own = offers.get(id)
    if (own?.seller !== role) return refuse(player, GONE)
    if (!hasRoom(role, own.item)) return refuse(player, '背包已满')
    offers.delete(id)
    hand(role, own.item)
    tellSells(role)
  })
  const offer = (made: Offer) => offers.set(made.item.id, made)
  const bagFor = (item: IdentifiedItem) => bagTypeOf(itemTemplateList.records.get(item.templateId)?.category ?? 0)
  const hasRoom = (role: Role, item: IdentifiedItem) => bagOf(role).hasRoomFor([item])
  /** Stackable items fill up existing stacks. Single pieces keep their upgrades. */
  function hand(role: Role, item: IdentifiedItem) {
    const { cellIndex: _, ...rest } = item
    const bag = bagOf(role)
    const isStacked = (bag.templateOf(item)?.maxCount ?? 0) > 1
    if (isStacked) bag.give(item.templateId, item.count)
    else handOnSuit(item, bag.put(item.templateId, { ...rest, bagType: bagFor(item) }))
    if (role.player) bag.tell(role.player)
  }

  // Buying

  realm.on(MarketQueryRequest, (player, query) => {
    const categories = query.categories.split(',').filter(Boolean).map(Number)
    const found = [...offers.values()].filter(({ item, password }) => {
      const template = itemTemplateList.records.get(item.templateId)
      if (!template) return false
      const { career, quality, category, name, effectParams } = template
      return (
        (!query.career || career === query.career) &&
        (!query.quality || quality === query.quality) &&
        (!query.passwordKind || passwordKind(password) === query.passwordKind) &&
        (!query.stage || effectParams[0] === query.stage) &&
        (!query.starCount || countStars(item.rollProperties) === query.starCount) &&
        (!categories.length || categories.includes(category)) &&
        name.includes(query.name)
      )
    })
    player.send(MarketQueryAnswer, { mode: FoundMode.replaced, listings: found.slice(-MOST_FOUND).map(listing) })
  })
  realm.on(MarketNewSellRequest, (player, { templateId }) => {
    const latest = [...offers.values()].findLast(({ item }) => item.templateId === templateId)
    player.send(MarketNewSellAnswer, { listing: latest && listing(latest) })
  })

  realm.on(MarketBuyRequest, (player, { id, password }) => {
    const { role } = player
    const wanted = offers.get(id)
    if (wanted?.seller === role) return
    if (!wanted) return refuse(player, GONE)
    if (wanted.password !== password) return refuse(player, '交易密码错误')
    if (!hasRoom(role, wanted.item)) return refuse(player, '背包已满')
    const isPaid = neighbourOf(wanted.seller) ? pay(player, MONEYTYPE.yb, wanted.price) : handOver(player, wanted.price)
    if (!isPaid) return
    trade(wanted, role)
    hand(role, wanted.item)
    player.send(MarketBuyAnswer, { id })
  })
  function trade({ seller, item, price }: Offer, buyer: Role) {
    offers.delete(item.id)
    const tax = Math.ceil((price * taxPercent(seller.vipLevel)) / 100)
    const { templateId: id, count, rollProperties } = item
    const about = { tradeTime: realm.seconds, id, count, price, rollProperties }
    note(seller, new MarketTrade({ ...about, isSaler: TradePart.sold, tax }))
    note(buyer, new MarketTrade({ ...about, isSaler: TradePart.bought, tax: 0 }))
    const name = itemTemplateList.records.get(id)?.name ?? ''
    const content = `${playerText(buyer.roleName)}买下了你的${name}。扣除税金${tax}元宝，余款请查收。`
    if (!neighbourOf(seller)) sendMail(seller, { title: '货物已售出', content, ingots: price - tax })
    tellSells(seller)
  }
  function note(role: Role, made: MarketTrade) {
    const trades = tradesOf(role)
    trades.unshift(made)
    trades.splice(MOST_TRADES)
  }

  // Neighbours

  const goods = [...itemTemplateList.records.values()].filter((template) => template.canShangJia())
  /** Goods by market category, so that every category has some. */
  const shelves = realm.templates.marketTypeTemplateList
    .getRecordList()
    .map(({ subTypes }) => goods.filter((template) => subTypes.some((division) => isListed(template, division))))
    .filter((shelf) => shelf.length)
  /** The price in ingots: at most the shop price and the cost of the materials. */
  const worthOf = ({ templateId, quality }: ItemTemplateInfo): number => {
    const offers = [...shopTemplateList.records.values()].filter((offer) => offer.templateId === templateId)
    const prices = offers.map(({ price, bundleCount }) => Math.floor(price / bundleCount))
    const recipes = [...composeTemplateList.records.values()].filter(({ needEquips, results: [result] }) => {
      return !needEquips.length && result?.templateId === templateId
    })
    const makings = recipes.map(({ needItems }) =>
      sumOf(needItems, ([id = 0, count = 0]) => {
        const material = itemTemplateList.records.get(id)
        return material ? worthOf(material) * count : 0
      }),
    )
    return Math.max(LOWEST_PRICE, Math.min(LOWEST_PRICE + 5 * quality ** 2, ...prices, ...makings))
  }
  let turn = 0
  const stockUp = ({ role }: { role: Role }) => {
    const template = realm.pick(shelves[turn++ % shelves.length] ?? goods)
    if (!template || offersOf(role).length >= STOCK) return
    const item = bagOf(role).make(template.templateId, {})
    offer({ seller: role, item, price: worthOf(template), password: '', time: realm.seconds })
  }
  for (const neighbour of neighboursOf(realm)) for (let i = 0; i < STOCK; i++) stockUp(neighbour)
  realm.every(STROLL, () => {
    const neighbour = anyNeighbour(realm)
    if (!neighbour) return
    stockUp(neighbour)
    const bargain = [...offers.values()].find(({ seller, item, price, password, time }) => {
      const template = itemTemplateList.records.get(item.templateId)
      if (realm.seconds < time + COURTESY) return false
      return !neighbourOf(seller) && !password && template && price <= worthOf(template) * item.count
    })
    if (bargain) trade(bargain, neighbour.role)
  })
}

const isListed = ({ category, career }: ItemTemplateInfo, { tagType, careerSex }: MarketSubTypeInfo) =>
  (!careerSex || career === careerSex) && tagType.split(',').includes(String(category))
const passwordKind = (password: string) => (password ? PasswordKind.with : PasswordKind.without)

const listing = ({ seller, item, price, password, time }: Offer) =>
  new MarketListing({
    id: item.id,
    roleId: seller.roleId,
    amount: item.count,
    price,
    leftTime: time,
    item,
    hasPassword: passwordKind(password),
  })
