import { WindowModule } from '../../ui/panels/WindowModule'
import { SwordController } from './SwordController'

/** The sword sheath on the player's back: its growth and looks. */
export class SwordModule extends WindowModule {
  readonly controller = new SwordController(this)
}
