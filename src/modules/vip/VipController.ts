import { WindowController } from '../../ui/panels/WindowController'
import { VipRenewView } from './level/VipRenewView'
import type { VipModule } from './VipModule'
import { VipModulePanel } from './VipModulePanel'

export class VipController extends WindowController<VipModule, VipModulePanel> {
  protected newPanel = () => new VipModulePanel(this.module)

  showVipRenewPanel() {
    this.showOnce('renewal', () => new VipRenewView())
  }
}
