import { WindowController } from '../../ui/panels/WindowController'
import type { MarketModule } from './MarketModule'
import { MarketModulePanel } from './MarketModulePanel'

export class MarketController extends WindowController<MarketModule, MarketModulePanel> {
  protected newPanel = () => new MarketModulePanel(this.module)
}
