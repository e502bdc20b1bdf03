import { WindowModule } from '../../ui/panels/WindowModule'
import { RoleController } from './RoleController'

/** What the player is worth, how others see him, and who keeps him company. */
export class RoleModule extends WindowModule {
  readonly controller = new RoleController(this)
}
