import { gameData } from '../../../core/app'
import { NxBaseTabPanel } from '../../../ui/panels/NxBaseTabPanel'
import type { TabPlace } from '../../../ui/panels/TabPlace'
import type { VipModule } from '../VipModule'
import { PayBaseItemView } from './PayBaseItemView'
import { PayGiftItemView } from './PayGiftItemView'
import type { vipPayPanel } from './VipPayPanel.layout'

const COLUMNS = 4
const ITEM = { width: 234, height: 262 }
const GAP = 10
/** The visible items and the next row. */
const ITEMS_AT_ONCE = 12

/** The products for real money. The first is a gift with daily payments. */
export class VipPayPanel extends NxBaseTabPanel<VipModule, typeof vipPayPanel> {
  private readonly products = gameData.templates.payTemplateList.getRechargeList()

  constructor(place: TabPlace<VipModule>) {
    super(place, 'vipPayPanel.ExportJson')
    const list = this.getChildByName('itemLayer__1')
    list.setCountFrame(ITEMS_AT_ONCE)
    list
      .setCallbacks(this.createRow, (index) => this.products[index]?.id ?? -1, this)
      .setFormat(COLUMNS, this.products.length, ITEM, GAP, GAP, true, -GAP, -GAP)
  }

  private createRow(index: number) {
    const product = this.products[index]
    if (!product) return undefined
    return index === 0 ? new PayGiftItemView(product) : new PayBaseItemView(product)
  }
}
