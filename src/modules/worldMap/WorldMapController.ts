import { WindowController } from '../../ui/panels/WindowController'
import type { WorldMapModule } from './WorldMapModule'
import { WorldMapModulePanel } from './WorldMapModulePanel'

export class WorldMapController extends WindowController<WorldMapModule, WorldMapModulePanel> {
  protected newPanel = () => new WorldMapModulePanel(this.module)
}
