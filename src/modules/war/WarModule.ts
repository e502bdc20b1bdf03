import { WindowModule } from '../../ui/panels/WindowModule'
import { WarController } from './WarController'

/** The battles between players: where they are entered, and how they have ended. */
export class WarModule extends WindowModule {
  readonly controller = new WarController(this)
}
