import { WindowController } from '../../ui/panels/WindowController'
import type { SwordModule } from './SwordModule'
import { SwordModulePanel } from './SwordModulePanel'

export class SwordController extends WindowController<SwordModule, SwordModulePanel> {
  protected newPanel = () => new SwordModulePanel(this.module)
}
