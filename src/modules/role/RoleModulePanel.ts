import { gameData } from '../../core/app'
import { PANELTABTYPE } from '../../data/types/PanelTabType'
import { POPUPTYPE } from '../../data/types/PopUpType'
import { NxBaseMainPanel } from '../../ui/panels/NxBaseMainPanel'
import type { RoleModule } from './RoleModule'
import { RolePetTabPanel } from './RolePetTabPanel'
import { RoleTitleTabPanel } from './RoleTitleTabPanel'
import { fashionDots, RoleViewTabPanel } from './RoleViewTabPanel'

/** The row in the cost table with the level for pets. */
const PET_LEVEL = 163

export class RoleModulePanel extends NxBaseMainPanel<RoleModule> {
  override getModulePanelID = () => PANELTABTYPE.roleGroup
  override getTitleName = () => '角色'
  getTabPanelClassList = () => [RoleViewTabPanel, RoleTitleTabPanel, RolePetTabPanel]
  getTabPanelIds = () => [PANELTABTYPE.role, PANELTABTYPE.title, PANELTABTYPE.rolePet]
  getTabNames = () => ['角色', '称号', '随宠']
  override getPaoPaoEventList = () => [
    [...fashionDots, POPUPTYPE.ROLE_TOUXIAN],
    [POPUPTYPE.ROLE_TITLE],
    [POPUPTYPE.ROLEPET_ACTIVE, POPUPTYPE.ROLEPET_ADDTIME],
  ]
  override checkBtnVisible = (tabId: number) =>
    tabId !== PANELTABTYPE.rolePet ||
    gameData.selfPlayerInfo.level >= gameData.templates.costTemplateList.getValue(PET_LEVEL)
}
