import { WindowModule } from '../../ui/panels/WindowModule'
import { CloakController } from './CloakController'

/** The cloak: how it grows, and how it looks. */
export class CloakModule extends WindowModule {
  readonly controller = new CloakController(this)
}
