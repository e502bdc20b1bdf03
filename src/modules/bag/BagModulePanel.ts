import { PANELTABTYPE } from '../../data/types/PanelTabType'
import { NxBaseMainPanel } from '../../ui/panels/NxBaseMainPanel'
import { BagCangkuTabPanel } from './BagCangkuTabPanel'
import type { BagModule } from './BagModule'
import { BagTabPanel } from './BagTabPanel'

export class BagModulePanel extends NxBaseMainPanel<BagModule> {
  override getModulePanelID = () => PANELTABTYPE.bagModule
  override getTitleName = () => '背包'
  getTabPanelClassList = () => [BagTabPanel, BagCangkuTabPanel]
  getTabPanelIds = () => [PANELTABTYPE.bag, PANELTABTYPE.cangku]
  getTabNames = () => ['背包', '仓库']
}
