import { EquipTipDetail } from './EquipTipDetail'
import { ItemTip } from './ItemTip'
import type { KnownItem } from './KnownItem'

/** A piece of equipment. */
export class EquipTip extends ItemTip {
  constructor(item: KnownItem, place: number, isSelf: boolean) {
    super()
    const detail = this.keep(new EquipTipDetail(item, { place, isSelf }))
    this.addChild(detail)
    this.setContentSize(detail.width, detail.height)
    this.addActions(item, place)
  }
}
