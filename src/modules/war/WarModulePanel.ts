import { COPYTYPE } from '../../data/types/CopyType'
import { PANELTABTYPE } from '../../data/types/PanelTabType'
import { NxBaseMainPanel } from '../../ui/panels/NxBaseMainPanel'
import { WaJianGePanel } from './WaJianGePanel'
import type { WarModule } from './WarModule'
import { WarSportsPanel } from './WarSportsPanel'

const battles = [COPYTYPE.WARSPORTS_ID, COPYTYPE.WARJIANGE_ID]

export class WarModulePanel extends NxBaseMainPanel<WarModule> {
  override getModulePanelID = () => PANELTABTYPE.warModule
  override getTitleName = () => '战 场'
  getTabPanelClassList = () => [WarSportsPanel, WaJianGePanel]
  getTabPanelIds = () => [PANELTABTYPE.warSportsPlace, PANELTABTYPE.warJianGe]
  getTabNames = () => battles.map((copyId) => COPYTYPE.getCopyTemplate(copyId)?.name ?? '')
}
