import { EquipTipDetail } from './EquipTipDetail'
import { ItemTip } from './ItemTip'
import type { KnownItem } from './KnownItem'

/** The tip of a piece of equipment. */
export class EquipTip extends ItemTip {
  constructor(item: KnownItem, place: number, isSelf: boolean) {
    super()
    const detail = this.addChild(new EquipTipDetail(item, { place, isSelf }))
    this.setContentSize(detail.width, detail.height)
    this.addActions(item, place)
  }
}
