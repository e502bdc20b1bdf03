import { gameData } from '../../core/app'
import { BAGTYPE } from '../../data/bag/BagType'
import type { ItemInfo } from '../../data/items/ItemInfo'

/** Returns the matching pieces in the bag that are in no slot. Bound pieces come last. */
export const freePieces = (isWanted: (item: ItemInfo) => boolean) =>
  gameData.bagInfo.bagLists[BAGTYPE.main]
    .filter((item) => item.isFree && isWanted(item))
    .sort((a, b) => Number(a.isBound) - Number(b.isBound) || a.id - b.id)
