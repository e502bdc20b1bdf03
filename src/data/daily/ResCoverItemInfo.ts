import { gameData } from '../../core/app'
import { ItemInfo } from '../items/ItemInfo'

/** The price and the items for one kind of money. */
export interface RecoverPrice {
  moneyType: number
  /** For one time. */
  price: number
  items: readonly { templateId: number; count: number }[]
}

/** A missed activity whose rewards the player can buy back. */
export class ResCoverItemInfo {
  readonly template
  private readonly prices: ReadonlyMap<number, { price: number; items: readonly ItemInfo[] }>

  constructor(
    readonly id: number,
    /** Remaining times. */
    public count: number,
    prices: readonly RecoverPrice[],
  ) {
    this.template = gameData.templates.resCoverTemplateList.getTabListInfo(id)
    this.prices = new Map(
      prices.map(({ moneyType, price, items }) => [
        moneyType,
        { price, items: items.map(({ templateId, count }) => ItemInfo.of(templateId, { count })) },
      ]),
    )
  }

  getItemListByType(moneyType: number) {
    return this.prices.get(moneyType)?.items ?? []
  }
  getPriceByType(moneyType: number) {
    return this.prices.get(moneyType)?.price
  }
}
