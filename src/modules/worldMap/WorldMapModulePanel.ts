import { PANELTABTYPE } from '../../data/types/PanelTabType'
import { NxBaseMainPanel } from '../../ui/panels/NxBaseMainPanel'
import { CityMapTabPanel } from './CityMapTabPanel'
import type { WorldMapModule } from './WorldMapModule'
import { WorldMapTabPanel } from './WorldMapTabPanel'

export class WorldMapModulePanel extends NxBaseMainPanel<WorldMapModule> {
  override getModulePanelID = () => PANELTABTYPE.mapModule
  override getTitleName = () => '地图'
  getTabPanelClassList = () => [CityMapTabPanel, WorldMapTabPanel]
  getTabPanelIds = () => [PANELTABTYPE.mapArea, PANELTABTYPE.mapWorld]
  getTabNames = () => ['当前', '世界']
}
