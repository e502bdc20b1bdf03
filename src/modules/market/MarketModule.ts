import { WindowModule } from '../../ui/panels/WindowModule'
import { MarketController } from './MarketController'

export class MarketModule extends WindowModule {
  readonly controller = new MarketController(this)
}
