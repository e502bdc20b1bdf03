import { app, gameData } from '../../core/app'
import { LEVELTYPE } from '../../data/types/LevelType'
import { PANELTABTYPE } from '../../data/types/PanelTabType'
import { POPUPTYPE } from '../../data/types/PopUpType'
import { NxBaseMainPanel, TabStyle } from '../../ui/panels/NxBaseMainPanel'
import type { TabPageClass } from '../../ui/panels/TabGroup'
import { JiPinXunBaoPanel } from './JiPinXunBaoPanel'
import { ScoreShopPanel } from './ScoreShopPanel'
import type { XunBaoModule } from './XunBaoModule'

interface Tab {
  id: number
  caption: string
  Page: TabPageClass<XunBaoModule>
  /** The red dots that are shown on the tab. */
  dot: number
  /** The player level from which on the tab is shown. */
  level: number
}

/** In the order of the tabs. */
const tabs: readonly Tab[] = [
  {
    id: PANELTABTYPE.lwxbPanelTab,
    caption: '龙纹寻宝',
    Page: JiPinXunBaoPanel,
    dot: POPUPTYPE.XUNBAO_LONGWEN,
    level: LEVELTYPE.tabLwXunBaoLevel,
  },
  {
    id: PANELTABTYPE.jpxbPanelTab,
    caption: '装备寻宝',
    Page: JiPinXunBaoPanel,
    dot: POPUPTYPE.XUNBAO_JIPING,
    level: LEVELTYPE.tabJpXunBaoLevel,
  },
  {
    id: PANELTABTYPE.socrePanelTab,
    caption: '积分商店',
    Page: ScoreShopPanel,
    dot: POPUPTYPE.XUNBAO_SCORESHOP,
    level: LEVELTYPE.tabXunBaoScoreShopLevel,
  },
]

export class XunBaoModulePanel extends NxBaseMainPanel<XunBaoModule> {
  private readonly title = this.addChild(app.uiFactory.newNxSprite())

  constructor(module: XunBaoModule) {
    super(module, TabStyle.row)
  }

  override getModulePanelID = () => PANELTABTYPE.xunbaoModule
  override getTitleName = () => ''
  override getBackgroundPath = () => 'pay/ui_payMainPanel.png'
  getTabPanelClassList = () => tabs.map(({ Page }) => Page)
  getTabPanelIds = () => tabs.map(({ id }) => id)
  getTabNames = () => tabs.map(({ caption }) => caption)
  override getPaoPaoEventList = () => tabs.map(({ dot }) => [dot])
  override checkBtnVisible = (tabId: number) =>
    gameData.selfPlayerInfo.level >= (tabs.find(({ id }) => id === tabId)?.level ?? 0)

  protected override initUI() {
    super.initUI()
    this.title.setPosition(599, 671)
    this.title.loadOutPic('ui_xunbaoTitle.png')
  }
}
