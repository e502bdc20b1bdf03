import { app } from '../../core/app'
import { PANELTABTYPE } from '../../data/types/PanelTabType'
import { POPUPTYPE } from '../../data/types/PopUpType'
import { NxBaseMainPanel, TabStyle } from '../../ui/panels/NxBaseMainPanel'
import { OpenCollectWordPanel } from './OpenCollectWordPanel'
import type { OpenKuangHuanModule } from './OpenKuangHuanModule'

/** The celebrations of a new server. */
export class OpenKuangHuanModulePanel extends NxBaseMainPanel<OpenKuangHuanModule> {
  constructor(module: OpenKuangHuanModule) {
    super(module, TabStyle.closeRow)
  }

  override getModulePanelID = () => PANELTABTYPE.openKuangHuanModule
  override getTitleName = () => ''
  override getBackgroundPath = () => 'mainPanelBg3.png'
  getTabPanelClassList = () => [OpenCollectWordPanel]
  getTabPanelIds = () => [PANELTABTYPE.collectWordPanel]
  getTabNames = () => ['集字活动']
  override getPaoPaoEventList = () => [[POPUPTYPE.COLLECTWORD]]

  protected override initUI() {
    super.initUI()
    const title = this.addChild(app.uiFactory.newNxSprite())
    title.loadOutPic('openActivity/ui_openKuangHuan_title.png')
    title.setPosition(600, 678)
  }
}
