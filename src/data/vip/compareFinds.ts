import type { ItemInfo } from '../items/ItemInfo'
import { isForOwnCareer } from '../items/itemRefusals'
import { CATEGORYTYPE } from '../types/CategoryType'

/**
 * Sorts finds in this order: divine weapons, jewellery, things that cannot be worn, other equipment. Within a group,
 * better and more useful finds come first.
 */
export function compareFinds(a: ItemInfo, b: ItemInfo) {
  return (
    groupOf(a) - groupOf(b) ||
    (isEquipment(a) ? b.starCount - a.starCount || Number(isForMe(b)) - Number(isForMe(a)) : 0) ||
    b.getQuality() - a.getQuality() ||
    b.templateId - a.templateId
  )
}

const isEquipment = ({ category }: ItemInfo) => CATEGORYTYPE.isEquipCategory(category)
const isForMe = ({ template }: ItemInfo) => template !== undefined && isForOwnCareer(template)

function groupOf(item: ItemInfo) {
  const { category } = item
  if (category === CATEGORYTYPE.SHENBING) return 0
  if (category === CATEGORYTYPE.SHOUZHUO || category === CATEGORYTYPE.JIEZI) return 1
  return isEquipment(item) ? 3 : 2
}
