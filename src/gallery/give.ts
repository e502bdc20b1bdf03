import { gameData } from '../core/app'
import { BAGTYPE } from '../data/bag/BagType'
import { ItemInfo } from '../data/items/ItemInfo'

/**
 * Puts an item into one of the own bags, by default the main one. Unlike a message of the server, this causes no event.
 */
export function give(templateId: number, values: Partial<ItemInfo> = {}) {
  const { itemsById, bagLists } = gameData.bagInfo
  const { bagType = BAGTYPE.main } = values
  const bag = bagLists[bagType] ?? []
  const item = ItemInfo.of(templateId, { id: itemsById.size + 1, count: 1, bagType, cellIndex: bag.length, ...values })
  itemsById.set(item.id, item)
  bag.push(item)
  return item
}
