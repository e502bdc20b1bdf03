import { app } from '../../core/app'
import type { MarketSubTypeInfo } from '../../data/tables/MarketSubTypeInfo'
import { NxNode } from '../../ui/display/NxNode'
import type { marketTypeItemII } from './MarketBuyPanelII.layout'

/** A subcategory. */
export class MarketTypeItemII extends NxNode<typeof marketTypeItemII> {
  constructor({ label, iconItemId }: MarketSubTypeInfo) {
    super('marketTypeItemII.ExportJson')
    this.getChildByName('titleLabel').setString(label)
    const grid = app.uiFactory.newItemGrid({ cellBackground: false, ownTouch: false, qualityGround: false })
    grid.setIsShowLevel(false)
    this.getChildByName('cell').addChild(grid).setTempInfoId(iconItemId)
  }
}
