import { app, gameData } from '../../core/app'
import { say } from '../../core/say'
import { BAGTYPE } from '../../data/bag/BagType'
import type { ItemInfo } from '../../data/items/ItemInfo'

/** Moves an item to the warehouse. */
export function putAway({ id, bagType }: ItemInfo) {
  const { selfPlayerInfo, bagInfo } = gameData
  if (bagInfo.bagLists[BAGTYPE.warehouse].length >= selfPlayerInfo.warehouseCapacity) return say('仓库空间不足')
  app.selfDataMessageSender.sendMoveBagCangku([id], bagType, BAGTYPE.warehouse)
}

/** Moves an item to the main bag. */
export function takeOut({ id, bagType }: ItemInfo) {
  if (!gameData.bagInfo.hasBagSpace(1)) return say('背包空间不足')
  app.selfDataMessageSender.sendMoveBagCangku([id], bagType, BAGTYPE.main)
}
