import { gameData } from '../../core/app'
import { BAGTYPE } from '../../data/bag/BagType'
import type { ItemInfo } from '../../data/items/ItemInfo'
import { CATEGORYTYPE } from '../../data/types/CategoryType'

/** Returns the item that the own role, mount or partner wears in the same slot. */
export function wornCounterpart({ category }: ItemInfo) {
  const worn = CATEGORYTYPE.isHorseEquip(category)
    ? BAGTYPE.horseWorn
    : CATEGORYTYPE.isPartnerEquip(category)
      ? BAGTYPE.partnerWorn
      : BAGTYPE.worn
  return gameData.bagInfo.getBodyEquipByTypeAndId(worn, category)
}

/** Returns an arrow up for a gain, an arrow down for a loss, and `undefined` for 0. */
export function arrowFor(gain: number) {
  if (!gain) return undefined
  return gain > 0 ? 'iconNew/arrowSmall.png' : 'iconNew/arrowDownSmall.png'
}
export const BAN_ICON = 'iconNew/banIcon.png'
