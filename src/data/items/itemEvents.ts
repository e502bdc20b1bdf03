import type { ItemInfo } from './ItemInfo'
import type { StackUse } from './StackUse'

declare module '../types/EventType' {
  interface EventData {
    common_itemInfoUpdate: undefined
    common_itemTemplateSet: undefined
    /** Category of the item. */
    weapon_suit_up: number | undefined

    // Requested in the tip of an item

    common_itemDragPanel: readonly [
      item: ItemInfo,
      use: StackUse,
      onChosen?: (itemId: number, bagType: number, count: number, item: ItemInfo) => void,
    ]
    common_showMarketSellPanel: readonly [item: ItemInfo, title: string]
    tipsClickExchangeBtn: readonly [itemId: number, count: number]
    /** Id of the item. */
    tipsClickDonateBtn: number
    tipsClickGouMainBtn: undefined
  }
}
