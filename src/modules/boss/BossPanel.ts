import { PANELTABTYPE } from '../../data/types/PanelTabType'
import type { ModuleData } from '../../ui/panels/BaseModule'
import { NxBaseMainPanel } from '../../ui/panels/NxBaseMainPanel'
import { BossDropRecordTabPanel } from './BossDropRecordTabPanel'
import { BossHomeTabPanel } from './BossHomeTabPanel'
import type { BossModule } from './BossModule'
import { BossWorldTabPanel } from './BossWorldTabPanel'
import { BossXWJDTabPanel } from './BossXWJDTabPanel'

export class BossPanel extends NxBaseMainPanel<BossModule> {
  override getModulePanelID = () => PANELTABTYPE.bossModule
  override getTitleName = () => '首领'
  getTabPanelClassList = () => [BossWorldTabPanel, BossXWJDTabPanel, BossHomeTabPanel, BossDropRecordTabPanel]
  getTabPanelIds = () => [PANELTABTYPE.bossWorld, PANELTABTYPE.bossXWJD, PANELTABTYPE.bossHome, PANELTABTYPE.bossDrop]
  getTabNames = () => ['世界首领', '试剑隐地', '首领之家', '掉落记录']
  override checkBtnVisible = (tabId: number) => PANELTABTYPE.canOpenPanelByID(tabId)

  /** Takes a tab and optionally a boss. */
  override selectTabs([tab, bossId]: ModuleData) {
    this.setIndexByTwoId(tab, bossId)
  }
}
