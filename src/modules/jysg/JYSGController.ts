import { WindowController } from '../../ui/panels/WindowController'
import type { JYSGModule } from './JYSGModule'
import { JYSGModulePanel } from './JYSGModulePanel'

export class JYSGController extends WindowController<JYSGModule, JYSGModulePanel> {
  protected newPanel = () => new JYSGModulePanel(this.module)
}
