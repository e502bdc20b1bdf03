import type { ItemInfo } from './ItemInfo'

declare module '../types/EventType' {
  interface EventData {
    common_itemInfoUpdate: undefined
    common_itemTemplateSet: undefined
    /** The category of the item. */
    weapon_suit_up: number | undefined

    // Asked for in the tip of an item

    /** Mode 0 splits the item, 1 uses several, 2 only calls back with the count. */
    common_itemDragPanel: readonly [
      item: ItemInfo,
      mode: 0 | 1 | 2,
      onChosen?: (itemId: number, bagType: number, count: number, item: ItemInfo) => void,
    ]
    common_showMarketSellPanel: readonly [item: ItemInfo, title: string]
    tipsClickExchangeBtn: readonly [itemId: number, count: number]
    /** The id of the item. */
    tipsClickDonateBtn: number
    tipsClickGouMainBtn: undefined
  }
}
