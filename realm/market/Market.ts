import { MarketMySellsAnswer } from '../../src/net/market/marketMessages'
import { keepFor } from '../keepFor'
import type { Realm } from '../Realm'
import type { Role } from '../Role'
import type { Offer } from './Offer'

/** All offers on a server. */
export class Market {
  /** By item id, newest last. */
  private readonly offers = new Map<number, Offer>()

  get all(): readonly Offer[] {
    return [...this.offers.values()]
  }
  offersOf(role: Role) {
    return this.all.filter(({ seller }) => seller === role)
  }
  find(id: number) {
    return this.offers.get(id)
  }
  add(offer: Offer) {
    this.offers.set(offer.item.id, offer)
    this.sendSells(offer.seller)
  }
  remove({ item, seller }: Offer) {
    this.offers.delete(item.id)
    this.sendSells(seller)
  }
  /** Sends a seller's own offers. */
  sendSells(role: Role) {
    role.player?.send(MarketMySellsAnswer, { listings: this.offersOf(role).map(({ listing }) => listing) })
  }
}

export const marketOf = keepFor((_realm: Realm) => new Market())
