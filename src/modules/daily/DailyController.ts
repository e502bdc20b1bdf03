import { WindowController } from '../../ui/panels/WindowController'
import type { DailyModule } from './DailyModule'
import { DailyModulePanel } from './DailyModulePanel'

export class DailyController extends WindowController<DailyModule, DailyModulePanel> {
  protected newPanel = () => new DailyModulePanel(this.module)
}
