import { WindowModule } from '../../ui/panels/WindowModule'
import { WarController } from './WarController'

/** The battles between players: entrances and results. */
export class WarModule extends WindowModule {
  readonly controller = new WarController(this)
}
