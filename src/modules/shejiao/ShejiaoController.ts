import { WindowController } from '../../ui/panels/WindowController'
import type { ShejiaoModule } from './ShejiaoModule'
import { ShejiaoModulePanel } from './ShejiaoModulePanel'

export class ShejiaoController extends WindowController<ShejiaoModule, ShejiaoModulePanel> {
  protected newPanel = () => new ShejiaoModulePanel(this.module)
}
