import { PasswordKind } from '../../src/data/market/marketRules'
import { MarketListing } from '../../src/net/market/marketMessages'
import type { IdentifiedItem } from '../../src/net/wire/IdentifiedItem'
import type { Role } from '../Role'

/** An item that is for sale on the market. */
export class Offer {
  /** In seconds: when it was listed. */
  readonly time: number

  constructor(
    readonly seller: Role,
    readonly item: IdentifiedItem,
    /** In ingots, for all pieces together. */
    readonly price: number,
    /** "" = anybody can buy it. */
    readonly password = '',
  ) {
    this.time = seller.realm.seconds
  }

  get template() {
    return this.seller.realm.templates.itemTemplateList.records.get(this.item.templateId)
  }
  get passwordKind() {
    return this.password ? PasswordKind.with : PasswordKind.without
  }
  get listing() {
    const { seller, item, price, time: leftTime, passwordKind: hasPassword } = this
    const { id, count: amount } = item
    return new MarketListing({ id, roleId: seller.roleId, amount, price, leftTime, item, hasPassword })
  }
}
