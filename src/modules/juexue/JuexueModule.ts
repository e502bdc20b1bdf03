import { WindowModule } from '../../ui/panels/WindowModule'
import { JuexueController } from './JuexueController'

/** The martial-art manuals: their moves and their cultivation. */
export class JuexueModule extends WindowModule {
  readonly controller = new JuexueController(this)
}
