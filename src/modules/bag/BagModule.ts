import { WindowModule } from '../../ui/panels/WindowModule'
import { BagController } from './BagController'

/** The window with worn equipment, bag and warehouse. */
export class BagModule extends WindowModule {
  readonly controller = new BagController(this)
}
