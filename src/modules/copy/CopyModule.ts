import { WindowModule } from '../../ui/panels/WindowModule'
import { CopyController } from './CopyController'

/** The dungeons that a player enters alone or with a team. */
export class CopyModule extends WindowModule {
  readonly controller = new CopyController(this)
}
