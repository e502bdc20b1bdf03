import { WindowController } from '../../ui/panels/WindowController'
import type { VipModule } from './VipModule'
import { VipModulePanel } from './VipModulePanel'

export class VipController extends WindowController<VipModule, VipModulePanel> {
  protected newPanel = () => new VipModulePanel(this.module)
}
