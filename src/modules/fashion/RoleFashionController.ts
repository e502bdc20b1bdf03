import { WindowController } from '../../ui/panels/WindowController'
import type { RoleFashionModule } from './RoleFashionModule'
import { RoleFashionModulePanel } from './RoleFashionModulePanel'

export class RoleFashionController extends WindowController<RoleFashionModule, RoleFashionModulePanel> {
  protected newPanel = () => new RoleFashionModulePanel(this.module)
}
