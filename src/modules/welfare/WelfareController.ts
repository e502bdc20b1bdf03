import { WindowController } from '../../ui/panels/WindowController'
import type { WelfareModule } from './WelfareModule'
import { WelfareModulePanel } from './WelfareModulePanel'

export class WelfareController extends WindowController<WelfareModule, WelfareModulePanel> {
  protected newPanel = () => new WelfareModulePanel(this.module)
}
