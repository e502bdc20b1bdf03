import { PANELTABTYPE } from '../../data/types/PanelTabType'
import { NxBaseMainPanel } from '../../ui/panels/NxBaseMainPanel'
import type { WeaponModule } from './WeaponModule'
import { WeaponStrengthTabPanel } from './WeaponStrengthTabPanel'
import { WeaponSuitTabPanel } from './WeaponSuitTabPanel'

export class WeaponModulePanel extends NxBaseMainPanel<WeaponModule> {
  override getModulePanelID = () => PANELTABTYPE.weaponModule
  override getTitleName = () => '炼 器'
  getTabPanelClassList = () => [WeaponStrengthTabPanel, WeaponSuitTabPanel]
  getTabPanelIds = () => [PANELTABTYPE.weaponStrength, PANELTABTYPE.weaponSuit]
  getTabNames = () => ['强化', '套装']
  override checkBtnVisible = (tabId: number) => PANELTABTYPE.canOpenPanelByID(tabId)
}
