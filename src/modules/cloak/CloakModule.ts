import { WindowModule } from '../../ui/panels/WindowModule'
import { CloakController } from './CloakController'

/** The cloak: its growth and its looks. */
export class CloakModule extends WindowModule {
  readonly controller = new CloakController(this)
}
