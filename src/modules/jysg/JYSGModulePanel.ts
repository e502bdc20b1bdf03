import { app, gameData } from '../../core/app'
import { say } from '../../core/say'
import { PANELTABTYPE } from '../../data/types/PanelTabType'
import { POPUPTYPE } from '../../data/types/PopUpType'
import { NxBaseMainPanel, TabStyle } from '../../ui/panels/NxBaseMainPanel'
import type { JYSGModule } from './JYSGModule'
import { JYSGTabPanelFirst } from './JYSGTabPanelFirst'
import { JYSGTabPanelFour } from './JYSGTabPanelFour'
import { JYSGTabPanelSecond } from './JYSGTabPanelSecond'
import { JYSGTabPanelThree } from './JYSGTabPanelThree'

const { jysgFirstType, jysgFourthType, jysgModule, jysgSecondType, jysgthirdType } = PANELTABTYPE

/** One tab per stage. Later stages are closed. */
export class JYSGModulePanel extends NxBaseMainPanel<JYSGModule> {
  constructor(module: JYSGModule) {
    super(module, TabStyle.wideRow)
  }

  override getModulePanelID = () => jysgModule
  override getTitleName = () => '九 阳 神 功'
  override getBackgroundPath = () => 'mainPanelBg3.png'
  getTabPanelClassList = () => [JYSGTabPanelFirst, JYSGTabPanelSecond, JYSGTabPanelThree, JYSGTabPanelFour]
  getTabPanelIds = () => [jysgFirstType, jysgSecondType, jysgthirdType, jysgFourthType]
  getTabNames = () => ['招式一', '招式二', '招式三', '招式四']
  override getPaoPaoEventList = () => this.getTabPanelIds().map(() => [POPUPTYPE.QYSG_CANREWARD])

  protected override initUI() {
    const title = this.addChild(app.uiFactory.newNxSprite())
    title.loadOutPic('jysg/titleImg.png')
    title.setPosition(600, 673)
    this.titleLabel.setVisible(false)
    super.initUI()
  }

  override btnCheck(tabId: number) {
    if (!super.btnCheck(tabId)) return false
    const isReached = tabId <= gameData.jysgInfo.currentTab
    if (!isReached) say('前一招式激活后，才能激活')
    return isReached
  }
  /** Only the current stage can have rewards to claim. */
  override paopaoHandler() {
    for (const button of this.tabs?.buttons ?? [])
      if (button.tabId !== gameData.jysgInfo.currentTab) button.updatePaoPaoNum(0)
  }
}
