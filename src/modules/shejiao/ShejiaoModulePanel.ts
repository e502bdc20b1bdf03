import { PANELTABTYPE } from '../../data/types/PanelTabType'
import { POPUPTYPE } from '../../data/types/PopUpType'
import { NxBaseMainPanel } from '../../ui/panels/NxBaseMainPanel'
import { FriendTabPanel } from './FriendTabPanel'
import { MailTabPanel } from './MailTabPanel'
import type { ShejiaoModule } from './ShejiaoModule'

export class ShejiaoModulePanel extends NxBaseMainPanel<ShejiaoModule> {
  override getModulePanelID = () => PANELTABTYPE.shejiaoModule
  override getTitleName = () => '社交'
  getTabPanelClassList = () => [FriendTabPanel, MailTabPanel]
  getTabPanelIds = () => [PANELTABTYPE.friend, PANELTABTYPE.mail]
  getTabNames = () => ['好友', '邮件']
  override getPaoPaoEventList = () => [[POPUPTYPE.SHEJIAO_FRIEND, POPUPTYPE.SHEJIAO_SILIAO], [POPUPTYPE.SHEJIAO_MAIL]]
  override checkBtnVisible = (tabId: number) => PANELTABTYPE.canOpenPanelByID(tabId)

  /** Always begins with the friends, whatever the red dots say. */
  override prepare() {
    if (!this.getCurrentTabPanel() && this.checkBtnVisible(PANELTABTYPE.friend)) this.setIndexById(PANELTABTYPE.friend)
    super.prepare()
  }
}
