import { WindowController } from '../../ui/panels/WindowController'
import type { ShenBingModule } from './ShenBingModule'
import { ShenBingModulePanel } from './ShenBingModulePanel'

export class ShenBingController extends WindowController<ShenBingModule, ShenBingModulePanel> {
  protected newPanel = () => new ShenBingModulePanel(this.module)
}
