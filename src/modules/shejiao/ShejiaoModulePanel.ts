import { PANELTABTYPE } from '../../data/types/PanelTabType'
import { POPUPTYPE } from '../../data/types/PopUpType'
import { NxBaseMainPanel } from '../../ui/panels/NxBaseMainPanel'
import { MailTabPanel } from './MailTabPanel'
import type { ShejiaoModule } from './ShejiaoModule'

export class ShejiaoModulePanel extends NxBaseMainPanel<ShejiaoModule> {
  override getModulePanelID = () => PANELTABTYPE.shejiaoModule
  override getTitleName = () => '社 交'
  getTabPanelClassList = () => [MailTabPanel]
  getTabPanelIds = () => [PANELTABTYPE.mail]
  getTabNames = () => ['邮件']
  override getPaoPaoEventList = () => [[POPUPTYPE.SHEJIAO_MAIL]]
  override checkBtnVisible = (tabId: number) => PANELTABTYPE.canOpenPanelByID(tabId)
}
