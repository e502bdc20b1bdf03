import { WindowModule } from '../../ui/panels/WindowModule'
import { RoleController } from './RoleController'

/** The role window: attributes, titles and pets. */
export class RoleModule extends WindowModule {
  readonly controller = new RoleController(this)
}
