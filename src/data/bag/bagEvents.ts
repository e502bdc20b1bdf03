import type { LongWenItemInfo } from '../forge/LongWenItemInfo'
import type { ItemInfo } from '../items/ItemInfo'

declare module '../types/EventType' {
  interface EventData {
    /** Items were added, removed or moved. The data names the bag only after sorting. */
    common_bagUpdate: readonly [bagType: number, reason: 'zhengli'] | undefined
    /** Announced after every change, including changed counts. */
    common_bagItemsChange: undefined
    common_itemInfoAdd: readonly [bagType: number, id: number]
    common_itemInfoRemove: readonly [bagType: number, id: number, cellIndex: number]

    // Answers

    weapon_strengthenReturn: readonly [success: boolean, itemId: number]
    weapon_qualityUpReturn: readonly [success: boolean, itemId: number]
    weapon_levelUpReturn: readonly [success: boolean, itemId: number]
    compose_selectItem: readonly [selectionId: number, slotIndex: number, item: ItemInfo]
    compose_result: readonly [recipeId: number, success: boolean]
    /** The player gained something precious. `getType` is one of `ITEMGETTYPE`. */
    shop_buySuccessPanel: readonly [templateId: number, count: number, getType: number]
    common_show_box_use: readonly [
      boxItemId: number,
      type: number,
      rewards: readonly (ItemInfo | LongWenItemInfo)[],
      boxTemplateId: number,
    ]
  }
}
