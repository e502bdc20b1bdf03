import { WindowModule } from '../../ui/panels/WindowModule'
import { ShopController } from './ShopController'

export class ShopModule extends WindowModule {
  readonly controller = new ShopController(this)
}
