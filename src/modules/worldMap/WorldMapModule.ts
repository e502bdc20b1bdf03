import { WindowModule } from '../../ui/panels/WindowModule'
import { WorldMapController } from './WorldMapController'

/** The map window. It takes a tab and, optionally, another map to show. */
export class WorldMapModule extends WindowModule {
  readonly controller = new WorldMapController(this)
}
