import { MAPTYPE } from '../../data/types/MapType'
import { NxBaseTabPanel } from '../../ui/panels/NxBaseTabPanel'
import type { TabPlace } from '../../ui/panels/TabPlace'
import type { WorldMapModule } from './WorldMapModule'
import type { worldMapTabPanel } from './WorldMapTabPanel.layout'
import { showWorld } from './worldPicture'

/** The maps to which the player can travel. */
export class WorldMapTabPanel extends NxBaseTabPanel<WorldMapModule, typeof worldMapTabPanel> {
  constructor(place: TabPlace<WorldMapModule>) {
    super(place, 'worldMapTabPanel.ExportJson')
    showWorld(this.getChildByName('worldMap'), [...MAPTYPE.getWorldMap().values()])
  }
}
