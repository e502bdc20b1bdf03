import { WindowModule } from '../../ui/panels/WindowModule'
import { BagController } from './BagController'

/** What the player wears, carries and has put away. */
export class BagModule extends WindowModule {
  readonly controller = new BagController(this)
}
