import { FoundMode } from '../../src/data/market/marketRules'
import { MONEYTYPE } from '../../src/data/types/MoneyType'
import {
  MarketBuyAnswer,
  MarketBuyRequest,
  MarketNewSellAnswer,
  MarketNewSellRequest,
  MarketQueryAnswer,
  MarketQueryRequest,
} from '../../src/net/market/marketMessages'
import { bagOf } from '../bag/bagOf'
import { countStars } from '../bag/stars'
import { refuse } from '../chat/notices'
import { keepForToday } from '../daily/days'
import { neighbourOf } from '../neighbours/neighbours'
import type { Player } from '../Player'
import { handOver, pay } from '../purse'
import type { Realm } from '../Realm'
import { keepForRoles } from '../Role'
import { handItem } from './handItem'
import { marketOf } from './Market'
import type { Offer } from './Offer'
import { GONE } from './selling'
import { trade } from './trade'

/** The most offers in an answer: the cheapest, so that those that nobody would buy do not hide the others. */
const MAX_FOUND = 100
const lastSearchOf = keepForRoles((): { query?: MarketQueryRequest } => ({}))
/** Wrong passwords that a player may try for an offer in a day. */
const MAX_TRIES = 5
/** Wrong passwords of a role by offer. */
const triesOf = keepForToday(() => new Map<Offer, number>())

/** Players search for offers and buy them. */
export function buying(realm: Realm) {
  const market = marketOf(realm)
  const sendFound = (player: Player) => {
    const { query } = lastSearchOf(player.role)
    if (!query) return
    const categories = new Set(query.categories.split(',').filter(Boolean).map(Number))
    const found = market.all.filter((offer) => matches(offer, query, categories))
    const cheapest = found.toSorted((a, b) => unitPrice(a) - unitPrice(b)).slice(0, MAX_FOUND)
    player.send(MarketQueryAnswer, { mode: FoundMode.replaced, listings: cheapest.map(({ listing }) => listing) })
  }
  realm.on(MarketQueryRequest, (player, query) => {
    lastSearchOf(player.role).query = query
    sendFound(player)
  })
  realm.on(MarketNewSellRequest, (player, { templateId }) => {
    const latest = market.all.findLast(({ item }) => item.templateId === templateId)
    player.send(MarketNewSellAnswer, { listing: latest?.listing })
  })
  realm.on(MarketBuyRequest, (player, { id, password }) => {
    const offer = market.find(id)
    if (!offer) {
      refuse(player, GONE)
      // The player still sees the offer in the list.
      return sendFound(player)
    }
    if (offer.seller !== player.role && buy(player, offer, password)) player.send(MarketBuyAnswer, { id })
  })
}

const unitPrice = ({ price, item }: Offer) => price / item.count

function matches({ template, item, passwordKind }: Offer, query: MarketQueryRequest, categories: ReadonlySet<number>) {
  if (!template) return false
  const { career, quality, category, name, effectParams } = template
  return (
    (!query.career || career === query.career) &&
    (!query.quality || quality === query.quality) &&
    (!query.passwordKind || passwordKind === query.passwordKind) &&
    (!query.stage || effectParams[0] === query.stage) &&
    (!query.starCount || countStars(item.rollProperties) === query.starCount) &&
    (!categories.size || categories.has(category)) &&
    name.includes(query.name)
  )
}

/** Returns whether the player has bought the item. */
function buy(player: Player, offer: Offer, password: string) {
  const { role } = player
  const { seller, item, price } = offer
  if (!checkPassword(player, offer, password)) return false
  if (!bagOf(role).hasRoomFor([item])) return refuse(player, '背包已满')
  if (!(neighbourOf(seller) ? pay(player, MONEYTYPE.yb, price) : handOver(player, price))) return false
  trade(offer, role)
  handItem(role, item)
  return true
}
/** Returns whether the password is right. Limits the tries, because a password has only six digits. */
function checkPassword(player: Player, offer: Offer, password: string) {
  const tries = triesOf(player.role)
  const count = tries.get(offer) ?? 0
  if (count >= MAX_TRIES) return refuse(player, '密码输错次数过多，请明日再试')
  if (password === offer.password) return true
  tries.set(offer, count + 1)
  return refuse(player, '交易密码错误')
}
