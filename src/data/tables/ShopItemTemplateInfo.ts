import { gameData } from '../../core/app'
import { bool, byte, int, short, text } from '../../core/kinds'
import { record } from '../../core/record'
import { ItemInfo } from '../items/ItemInfo'
import { intRows } from './textKinds'

/** An offer of a shop. */
export class ShopItemTemplateInfo extends record({
  id: int,
  /** The item sold. */
  templateId: int,
  /** Items in one purchase. */
  bundleCount: int,
  isBound: bool,
  /** The currency. */
  payType: byte,
  /** Before the discount. */
  listPrice: int,
  price: int,
  /** A badge; 0 tells the discount. */
  tagType: byte,
  /** Whether the shop shows it. */
  isListed: bool,
  description: text,
  /** Rows of VIP level and further purchases, ascending. */
  vipLevels: intRows,
  isBatchBuy: bool,
  useLevel: short,
}) {
  shopType = 0
  private item: ItemInfo | undefined

  get goodsTemplate() {
    return gameData.templates.itemTemplateList.getItem(this.templateId)
  }
  /** For the cells that draw the goods. */
  get goodsItem() {
    if (!this.item && this.goodsTemplate) this.item = ItemInfo.of(this.templateId, { isBound: this.isBound })
    return this.item
  }

  /** Whether it is offered for a limited time, and only so often to each player. */
  get isLimit() {
    return false
  }
  isOffered(_openServerDay: number) {
    return true
  }
  /** Purchases that the player's VIP level allows; 0 for goods without a limit. */
  getLimitBuyCount(_vipLevel?: number) {
    return 0
  }

  /** 0 when the player's is enough. */
  getNeedVipLevel() {
    const [lowest = 0] = this.vipLevels[0] ?? []
    return gameData.selfPlayerInfo.vipLevel < lowest ? lowest : 0
  }
  /** The next VIP level that allows more, and how many more. */
  getNextVipData() {
    return this.vipLevels.find(([level = 0]) => level > gameData.selfPlayerInfo.vipLevel)
  }
}
