import { WindowController } from '../../ui/panels/WindowController'
import type { HorseModule } from './HorseModule'
import { HorseModulePanel } from './HorseModulePanel'

export class HorseController extends WindowController<HorseModule, HorseModulePanel> {
  protected newPanel = () => new HorseModulePanel(this.module)
}
