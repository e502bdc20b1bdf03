import { gameData } from '../../core/app'
import { EventDispatcher } from '../../core/EventDispatcher'

/** How many times the own player has bought a limited offer. */
export class BuyCountInfo extends EventDispatcher {
  buyCount = 0
  /** `undefined` if the shop no longer has the offer. */
  readonly template

  constructor(readonly shopItemId: number) {
    super()
    this.template = gameData.templates.shopTemplateList.getShopItem(shopItemId)
  }

  init(count: number) {
    if (count === this.buyCount) return
    this.buyCount = count
    this.announce(gameData.eventTypes.stat_buyCountUpdate)
  }

  /** Returns the limit at the own VIP level. */
  getTotalCount() {
    return this.template?.getLimitBuyCount() ?? 0
  }
  getCanBuyCount() {
    return Math.max(0, this.getTotalCount() - this.buyCount)
  }
}
