import { PANELTABTYPE } from '../../data/types/PanelTabType'
import { NxBaseMainPanel } from '../../ui/panels/NxBaseMainPanel'
import type { TabPageClass } from '../../ui/panels/TabGroup'
import type { WeaponModule } from './WeaponModule'

export class WeaponModulePanel extends NxBaseMainPanel<WeaponModule> {
  override getModulePanelID = () => PANELTABTYPE.weaponModule
  override getTitleName = () => '炼 器'
  getTabPanelClassList = (): TabPageClass<WeaponModule>[] => []
  getTabPanelIds = (): number[] => []
  getTabNames = (): string[] => []
  override checkBtnVisible = (tabId: number) => PANELTABTYPE.canOpenPanelByID(tabId)
}
