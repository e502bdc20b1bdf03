import { WindowModule } from '../../ui/panels/WindowModule'
import { CopyController } from './CopyController'

/** The dungeons for one player and for teams. */
export class CopyModule extends WindowModule {
  readonly controller = new CopyController(this)
}
