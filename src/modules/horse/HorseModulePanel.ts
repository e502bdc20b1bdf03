import { PANELTABTYPE } from '../../data/types/PanelTabType'
import { POPUPTYPE } from '../../data/types/PopUpType'
import { NxBaseMainPanel } from '../../ui/panels/NxBaseMainPanel'
import { HorseAdvancedTabPanel } from './HorseAdvancedTabPanel'
import { HorseHuanhuaTabPanel } from './HorseHuanhuaTabPanel'
import type { HorseModule } from './HorseModule'

export class HorseModulePanel extends NxBaseMainPanel<HorseModule> {
  override getModulePanelID = () => PANELTABTYPE.horseModule
  override getTitleName = () => '坐骑'
  getTabPanelClassList = () => [HorseAdvancedTabPanel, HorseHuanhuaTabPanel]
  getTabPanelIds = () => [PANELTABTYPE.horse_advanced, PANELTABTYPE.horse_huaxing]
  getTabNames = () => ['培养', '幻化']
  override getPaoPaoEventList = () => [[POPUPTYPE.HORSE_NEIDAN, POPUPTYPE.HORSE_DEVOLOP], [POPUPTYPE.HORSE_HUANHUA]]
}
