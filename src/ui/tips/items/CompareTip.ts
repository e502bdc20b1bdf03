import { EquipTipDetail } from './EquipTipDetail'
import { ItemTip } from './ItemTip'
import type { KnownItem } from './KnownItem'

const GAP = 5

/** A piece of equipment to the right of the one that is worn in its place. */
export class CompareTip extends ItemTip {
  private readonly wornDetail: EquipTipDetail
  private readonly detail: EquipTipDetail

  constructor(item: KnownItem, worn: KnownItem, place: number, isSelf: boolean) {
    super()
    this.wornDetail = this.keep(new EquipTipDetail(worn, { isSelf }))
    this.detail = this.keep(new EquipTipDetail(item, { place, isSelf, isCompared: true }))
    const { width, height } = this.wornDetail
    const bottom = Math.max(0, height - this.detail.height)
    this.detail.setPosition(width + GAP, bottom)
    this.addChild(this.wornDetail)
    this.addChild(this.detail)
    this.setContentSize(width + GAP + this.detail.width, bottom + this.detail.height)
    this.addActions(item, place, { bottom })
  }
}
