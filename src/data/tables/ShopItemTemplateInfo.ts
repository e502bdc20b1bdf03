import { gameData } from '../../core/app'
import { bool, byte, int, short, text } from '../../core/kinds'
import { record } from '../../core/record'
import { ItemInfo } from '../items/ItemInfo'
import { intRows } from './textKinds'

/** An offer of a shop. */
export class ShopItemTemplateInfo extends record({
  id: int,
  /** The id of the item. */
  templateId: int,
  /** How many items one purchase contains. */
  bundleCount: int,
  isBound: bool,
  /** The currency in which players pay. */
  payType: byte,
  /** The price before the discount. */
  listPrice: int,
  price: int,
  /** The badge on the offer. 0 = shows the discount. */
  tagType: byte,
  /** Whether the shop shows it. */
  isListed: bool,
  description: text,
  /** Rows of VIP level and additional purchases, in ascending order. */
  vipLevels: intRows,
  isBatchBuy: bool,
  useLevel: short,
}) {
  shopType = 0
  private item: ItemInfo | undefined

  get goodsTemplate() {
    return gameData.templates.itemTemplateList.getItem(this.templateId)
  }
  /** The item for the cell that shows it. */
  get goodsItem() {
    if (!this.item && this.goodsTemplate) this.item = ItemInfo.of(this.templateId, { isBound: this.isBound })
    return this.item
  }

  /** Whether the offer has a limited time and a limited number of purchases for each player. */
  get isLimit() {
    return false
  }
  isOffered(_openServerDay: number) {
    return true
  }
  /** Returns how many purchases the VIP level allows, or 0 if there is no limit. */
  getLimitBuyCount(_vipLevel?: number) {
    return 0
  }

  /** Returns the VIP level that is needed to buy it, or 0 if the player's level is enough. */
  getNeedVipLevel(vipLevel = gameData.selfPlayerInfo.vipLevel) {
    const [lowest = 0] = this.vipLevels[0] ?? []
    return vipLevel < lowest ? lowest : 0
  }
  /** Returns the next VIP level that allows more purchases, and how many more. */
  getNextVipData() {
    return this.vipLevels.find(([level = 0]) => level > gameData.selfPlayerInfo.vipLevel)
  }
}
