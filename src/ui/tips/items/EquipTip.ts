import { EquipTipDetail } from './EquipTipDetail'
import { ItemTip } from './ItemTip'
import type { KnownItem } from './KnownItem'

/** A piece of equipment. */
export class EquipTip extends ItemTip {
  private readonly detail: EquipTipDetail

  constructor(item: KnownItem, place: number, isSelf: boolean) {
    super()
    this.detail = this.keep(new EquipTipDetail(item, { place, isSelf }))
    this.addChild(this.detail)
    this.setContentSize(this.detail.width, this.detail.height)
    this.addActions(item, place)
  }
}
