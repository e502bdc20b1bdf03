import { gameData } from '../../core/app'
import { PANELTABTYPE } from '../../data/types/PanelTabType'
import { NxBaseMainPanel } from '../../ui/panels/NxBaseMainPanel'
import { ComposeEquipGroupTabPanel } from './ComposeEquipGroupTabPanel'
import { ComposeItemGroupTabPanel } from './ComposeItemGroupTabPanel'
import type { ComposeModule } from './ComposeModule'

const EQUIPMENT_LEVEL = 300

export class ComposeModulePanel extends NxBaseMainPanel<ComposeModule> {
  override getModulePanelID = () => PANELTABTYPE.composeModule
  override getTitleName = () => '合成'
  getTabPanelClassList = () => [ComposeItemGroupTabPanel, ComposeEquipGroupTabPanel]
  getTabPanelIds = () => [PANELTABTYPE.composeItemGroup, PANELTABTYPE.composeEquipGroup]
  getTabNames = () => ['道具', '装备']
  override checkBtnVisible = (tabId: number) =>
    tabId !== PANELTABTYPE.composeEquipGroup || gameData.selfPlayerInfo.level >= EQUIPMENT_LEVEL
}
