import { WindowController } from '../../ui/panels/WindowController'
import type { CloakModule } from './CloakModule'
import { CloakModulePanel } from './CloakModulePanel'

export class CloakController extends WindowController<CloakModule, CloakModulePanel> {
  protected newPanel = () => new CloakModulePanel(this.module)
}
