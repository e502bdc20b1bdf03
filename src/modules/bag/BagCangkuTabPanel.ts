import { BAGTYPE } from '../../data/bag/BagType'
import { BagCells } from '../../ui/grids/BagCells'
import { BagItemLstView, BagMode } from '../../ui/grids/BagItemLstView'
import { takeOut } from '../../ui/grids/moveItem'
import { SortButton } from '../../ui/grids/SortButton'
import { NxBaseTabPanel } from '../../ui/panels/NxBaseTabPanel'
import type { TabPlace } from '../../ui/panels/TabPlace'
import { TIPPLACE } from '../../ui/tips/items/itemActions'
import type { bagCangkuView } from './BagCangkuTabPanel.layout'
import type { BagModule } from './BagModule'

/** The warehouse next to the bag. */
export class BagCangkuTabPanel extends NxBaseTabPanel<BagModule, typeof bagCangkuView> {
  private readonly bag = this.getChildByName('bagPos').addChild(new BagItemLstView(BagMode.warehouse))

  constructor(place: TabPlace<BagModule>) {
    super(place, 'bagCangkuView.ExportJson')
    const bagType = BAGTYPE.warehouse
    this.getChildByName('cellPanel__1').addChild(
      new BagCells({ bagType, place: TIPPLACE.warehouse, onDoubleTap: takeOut }),
    )
    this.keep(new SortButton(this.getChildByName('btnZheng'), bagType, '仓库整理'))
  }

  override show() {
    super.show()
    this.bag.checkZhengBtn()
  }
}
