import { PANELTABTYPE } from '../../data/types/PanelTabType'
import { POPUPTYPE } from '../../data/types/PopUpType'
import { NxBaseMainPanel } from '../../ui/panels/NxBaseMainPanel'
import { HorseAdvancedTabPanel } from './HorseAdvancedTabPanel'
import type { HorseModule } from './HorseModule'

export class HorseModulePanel extends NxBaseMainPanel<HorseModule> {
  override getModulePanelID = () => PANELTABTYPE.horseModule
  override getTitleName = () => '坐 骑'
  getTabPanelClassList = () => [HorseAdvancedTabPanel]
  getTabPanelIds = () => [PANELTABTYPE.horse_advanced]
  getTabNames = () => ['培养']
  override getPaoPaoEventList = () => [[POPUPTYPE.HORSE_NEIDAN, POPUPTYPE.HORSE_DEVOLOP]]
}
