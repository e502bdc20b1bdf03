import { gameData } from '../../core/app'
import { EventDispatcher } from '../../core/EventDispatcher'

/** How often the own player has bought an offer with a limit. */
export class BuyCountInfo extends EventDispatcher {
  buyCount = 0
  /** The offer; none when the shop no longer has it. */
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

  /** What the VIP level allows. */
  getTotalCount() {
    return this.template?.getLimitBuyCount() ?? 0
  }
  getCanBuyCount() {
    return Math.max(0, this.getTotalCount() - this.buyCount)
  }
}
