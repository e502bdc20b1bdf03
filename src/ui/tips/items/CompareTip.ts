import { EquipTipDetail } from './EquipTipDetail'
import { ItemTip } from './ItemTip'
import type { KnownItem } from './KnownItem'

const GAP = 5

/** Shows a piece of equipment to the right of the worn one. */
export class CompareTip extends ItemTip {
  constructor(item: KnownItem, worn: KnownItem, place: number, isSelf: boolean) {
    super()
    const wornDetail = this.addChild(new EquipTipDetail(worn, { isSelf }))
    const detail = this.addChild(new EquipTipDetail(item, { place, isSelf, isCompared: true }))
    const left = wornDetail.width + GAP
    const bottom = Math.max(0, wornDetail.height - detail.height)
    detail.setPosition(left, bottom)
    this.setContentSize(left + detail.width, bottom + detail.height)
    this.addActions(item, place, { bottom })
  }
}
