import { gameData } from '../../core/app'
import type { PropertyValueInfo } from '../../data/items/PropertyValueInfo'
import { HuanhuaItem } from '../growth/HuanhuaItem'
import type { Look } from '../growth/Looks'
import { partnerLooks } from '../growth/partnerLooks'

/** A look of the spirit sword, with the price and attributes of its next step. */
export class SpiritSordHuanhuaItem extends HuanhuaItem {
  constructor(readonly template: Look) {
    super(template, partnerLooks)
  }

  isActive() {
    return partnerLooks.isOwned(this.template)
  }
  /** Returns pairs of item and count. */
  getNeedItem(): readonly (readonly number[])[] {
    return (this.isActive() ? this.nextStar?.upgradeItems : this.template.stars[1]?.requiredItems) ?? []
  }
  getAttrList(): readonly PropertyValueInfo[] {
    return (this.isActive() ? this.nextStar?.attr : this.template.stars[1]?.propertyValues) ?? []
  }
  private get nextStar() {
    return gameData.fashionInfo.getNextStarInfo(partnerLooks.kind.type, this.template.templateId)
  }
}
