import { COPYTYPE } from '../../data/types/CopyType'
import { PANELTABTYPE } from '../../data/types/PanelTabType'
import { NxBaseMainPanel } from '../../ui/panels/NxBaseMainPanel'
import { War2v2Panel } from './pairs/War2v2Panel'
import { WaJianGePanel } from './WaJianGePanel'
import type { WarModule } from './WarModule'
import { WarSportsPanel } from './WarSportsPanel'

const battles = [COPYTYPE.WARSPORTS_ID, COPYTYPE.WARJIANGE_ID, COPYTYPE.WAR2v2_ID]

export class WarModulePanel extends NxBaseMainPanel<WarModule> {
  override getModulePanelID = () => PANELTABTYPE.warModule
  override getTitleName = () => '战场'
  getTabPanelClassList = () => [WarSportsPanel, WaJianGePanel, War2v2Panel]
  getTabPanelIds = () => [PANELTABTYPE.warSportsPlace, PANELTABTYPE.warJianGe, PANELTABTYPE.war2v2]
  getTabNames = () => battles.map((copyId) => COPYTYPE.getCopyTemplate(copyId)?.name ?? '')
}
