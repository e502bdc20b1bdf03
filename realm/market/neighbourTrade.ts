import { SECONDS } from '../../src/core/utils/times'
import type { ItemTemplateInfo } from '../../src/data/tables/ItemTemplateInfo'
import type { MarketSubTypeInfo } from '../../src/data/tables/MarketSubTypeInfo'
import { bagOf } from '../bag/bagOf'
import { anyNeighbour, neighbourOf, neighboursOf } from '../neighbours/neighbours'
import type { Realm } from '../Realm'
import type { Role } from '../Role'
import { marketOf } from './Market'
import { Offer } from './Offer'
import { trade } from './trade'
import { worthOf } from './worthOf'

/** Offers of each neighbour. */
const OFFERS_PER_NEIGHBOUR = 3
/** Milliseconds between two purchases by neighbours. */
const PURCHASE_INTERVAL = 20_000
/** In seconds: neighbours wait this long before buying, so that players can buy first. */
const PURCHASE_DELAY = 5 * SECONDS.minute

/** Neighbours always offer something in each category, and buy what players sell at a fair price. */
export function neighbourTrade(realm: Realm) {
  const shelves = shelvesOf(realm)
  let turn = 0
  const stockUp = (role: Role) => {
    const template = realm.pick(shelves[turn++ % shelves.length] ?? [])
    if (template) offer(role, template)
  }
  for (const { role } of neighboursOf(realm)) for (let i = 0; i < OFFERS_PER_NEIGHBOUR; i++) stockUp(role)
  realm.every(PURCHASE_INTERVAL, () => {
    const neighbour = anyNeighbour(realm)
    if (!neighbour) return
    stockUp(neighbour.role)
    const bargain = marketOf(realm).all.find(isBargain)
    if (bargain) trade(bargain, neighbour.role)
  })
}

/** Returns the goods of each market category that has any. */
function shelvesOf({ templates }: Realm) {
  const goods = [...templates.itemTemplateList.records.values()].filter((template) => template.canShangJia())
  return templates.marketTypeTemplateList
    .getRecordList()
    .map(({ subTypes }) => goods.filter((template) => subTypes.some((division) => isListed(template, division))))
    .filter((shelf) => shelf.length)
}
const isListed = ({ category, career }: ItemTemplateInfo, { tagType, careerSex }: MarketSubTypeInfo) =>
  (!careerSex || career === careerSex) && tagType.split(',').includes(String(category))

function offer(role: Role, template: ItemTemplateInfo) {
  const market = marketOf(role.realm)
  if (market.offersOf(role).length >= OFFERS_PER_NEIGHBOUR) return
  market.add(new Offer(role, bagOf(role).make(template.templateId, {}), worthOf(role.realm, template)))
}

function isBargain({ seller, item, price, password, time, template }: Offer) {
  const { realm } = seller
  if (neighbourOf(seller) || password || !template || realm.seconds < time + PURCHASE_DELAY) return false
  return price <= worthOf(realm, template) * item.count
}
