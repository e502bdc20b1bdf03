import { playerText } from '../../src/data/chat/links'
import { TradePart, taxPercent } from '../../src/data/market/marketRules'
import { MarketRecordAnswer, MarketRecordRequest, MarketTrade } from '../../src/net/market/marketMessages'
import { inform } from '../chat/notices'
import { sendMail } from '../mail/sendMail'
import { neighbourOf } from '../neighbours/neighbours'
import type { Realm } from '../Realm'
import { keepForRoles, type Role } from '../Role'
import { marketOf } from './Market'
import type { Offer } from './Offer'

const MAX_TRADES = 50
/** Newest first. */
const tradesOf = keepForRoles(() => [] as MarketTrade[])

/** Players can look up their latest trades. */
export function tradeRecords(realm: Realm) {
  realm.on(MarketRecordRequest, (player) => player.send(MarketRecordAnswer, { trades: tradesOf(player.role) }))
}

/** Ends an offer and mails the price to the seller. The caller takes it from the buyer and hands over the item. */
export function trade(offer: Offer, buyer: Role) {
  const { seller, item, price, template } = offer
  const { realm } = seller
  marketOf(realm).remove(offer)
  const tax = Math.ceil((price * taxPercent(seller.vipLevel)) / 100)
  const { templateId: id, count, rollProperties } = item
  const common = { tradeTime: realm.seconds, id, count, price, rollProperties }
  note(seller, new MarketTrade({ ...common, isSaler: TradePart.sold, tax }))
  note(buyer, new MarketTrade({ ...common, isSaler: TradePart.bought, tax: 0 }))
  const content = `${playerText(buyer.roleName)}买下了你的${template?.name}。扣除税金${tax}元宝，余款请查收。`
  if (!neighbourOf(seller)) sendMail(seller, { title: '货物已售出', content, ingots: price - tax })
  // The button for new mails looks the same if others are waiting.
  if (seller.player) inform(seller.player, `你的${template?.name}已售出`)
}
function note(role: Role, made: MarketTrade) {
  const trades = tradesOf(role)
  trades.unshift(made)
  trades.splice(MAX_TRADES)
}
