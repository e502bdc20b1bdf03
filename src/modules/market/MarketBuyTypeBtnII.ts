import type { MarketTypeTemplateInfo } from '../../data/tables/MarketTypeTemplateInfo'
import { BTNTYPE } from '../../data/types/BtnType'
import { NxImageSelectButton } from '../../ui/display/NxImageSelectButton'

const HEIGHT = 72

/** A category of goods. */
export class MarketBuyTypeBtnII extends NxImageSelectButton {
  constructor(readonly category: MarketTypeTemplateInfo) {
    super(BTNTYPE.TAB0, HEIGHT)
    this.setLabel(category.title)
  }
}
