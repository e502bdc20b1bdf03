import { WindowController } from '../../ui/panels/WindowController'
import type { ShopModule } from './ShopModule'
import { ShopModulePanel } from './ShopModulePanel'

export class ShopController extends WindowController<ShopModule, ShopModulePanel> {
  protected newPanel = () => new ShopModulePanel(this.module)
}
