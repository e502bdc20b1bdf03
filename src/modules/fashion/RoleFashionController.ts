import { WindowController } from '../../ui/panels/WindowController'
import type { RoleFashionModule } from './RoleFashionModule'
import { RoleFashionModulePanel } from './RoleFashionModulePanel'
import { RoleFashionResolvePanel } from './RoleFashionResolvePanel'

export class RoleFashionController extends WindowController<RoleFashionModule, RoleFashionModulePanel> {
  private resolving: RoleFashionResolvePanel | undefined
  protected newPanel = () => new RoleFashionModulePanel(this.module)

  showResolvePanel(type: number) {
    if (!this.resolving || this.resolving.released) this.resolving = new RoleFashionResolvePanel(type)
    this.resolving.show()
  }
}
