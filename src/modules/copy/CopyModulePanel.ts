import { PANELTABTYPE } from '../../data/types/PanelTabType'
import type { ModuleData } from '../../ui/panels/BaseModule'
import { NxBaseMainPanel } from '../../ui/panels/NxBaseMainPanel'
import { CopyGroupPanel } from './CopyGroupPanel'
import type { CopyModule } from './CopyModule'

export class CopyModulePanel extends NxBaseMainPanel<CopyModule> {
  override getModulePanelID = () => PANELTABTYPE.copyModule
  override getTitleName = () => '副本'
  getTabPanelClassList = () => [CopyGroupPanel, CopyGroupPanel]
  getTabPanelIds = () => [PANELTABTYPE.copySingleGroup, PANELTABTYPE.copyMultiGroup]
  getTabNames = () => ['单人副本', '组队副本']
  override checkBtnVisible = (tabId: number) => PANELTABTYPE.canOpenPanelByID(tabId)

  /** Opens a tab only if its group is given, too. */
  override selectTabs([tab, group]: ModuleData) {
    this.setIndexByTwoId(group, tab)
  }
}
