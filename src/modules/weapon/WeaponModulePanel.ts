import { PANELTABTYPE } from '../../data/types/PanelTabType'
import { NxBaseMainPanel } from '../../ui/panels/NxBaseMainPanel'
import type { WeaponModule } from './WeaponModule'
import { WeaponStoneTabPanel } from './WeaponStoneTabPanel'
import { WeaponStrengthTabPanel } from './WeaponStrengthTabPanel'
import { WeaponSuitTabPanel } from './WeaponSuitTabPanel'
import { WeaponXiLianTabPanel } from './WeaponXiLianTabPanel'

export class WeaponModulePanel extends NxBaseMainPanel<WeaponModule> {
  override getModulePanelID = () => PANELTABTYPE.weaponModule
  override getTitleName = () => '炼器'
  getTabPanelClassList = () => [WeaponStrengthTabPanel, WeaponStoneTabPanel, WeaponSuitTabPanel, WeaponXiLianTabPanel]
  getTabPanelIds = () => [
    PANELTABTYPE.weaponStrength,
    PANELTABTYPE.weaponStone,
    PANELTABTYPE.weaponSuit,
    PANELTABTYPE.weaponXiLian,
  ]
  getTabNames = () => ['强化', '宝石', '套装', '洗炼']
  override checkBtnVisible = (tabId: number) => PANELTABTYPE.canOpenPanelByID(tabId)
}
