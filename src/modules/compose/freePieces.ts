import { gameData } from '../../core/app'
import { BAGTYPE } from '../../data/bag/BagType'
import type { ItemInfo } from '../../data/items/ItemInfo'

/** What the bag has and no slot has taken. Bound pieces come last, so that they are kept for another time. */
export const freePieces = (isWanted: (item: ItemInfo) => boolean) =>
  gameData.bagInfo.bagLists[BAGTYPE.main]
    .filter((item) => item.isFree && isWanted(item))
    .sort((a, b) => Number(a.isBound) - Number(b.isBound) || a.id - b.id)
