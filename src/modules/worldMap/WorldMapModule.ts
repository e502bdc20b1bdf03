import { WindowModule } from '../../ui/panels/WindowModule'
import { WorldMapController } from './WorldMapController'

/** Where the player is, and where to go. It is opened with a tab and, behind it, the map to show instead of this one. */
export class WorldMapModule extends WindowModule {
  readonly controller = new WorldMapController(this)
}
