import { WindowController } from '../../ui/panels/WindowController'
import type { BagModule } from './BagModule'
import { BagModulePanel } from './BagModulePanel'
import { BagSellPanel } from './BagSellPanel'

export class BagController extends WindowController<BagModule, BagModulePanel> {
  protected newPanel = () => new BagModulePanel(this.module)

  showBagSellPanel() {
    new BagSellPanel().show()
  }
}
