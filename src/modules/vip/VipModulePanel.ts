import { app, gameData } from '../../core/app'
import { LEVELTYPE } from '../../data/types/LevelType'
import { PANELTABTYPE } from '../../data/types/PanelTabType'
import { POPUPTYPE } from '../../data/types/PopUpType'
import type { UITabButtonII } from '../../ui/display/UITabButtonII'
import { NxBaseMainPanel, TabStyle } from '../../ui/panels/NxBaseMainPanel'
import type { TabPageClass } from '../../ui/panels/TabGroup'
import { OpenLeiChongPanel } from './invest/OpenLeiChongPanel'
import { OpenMonthInvestPanel } from './invest/OpenMonthInvestPanel'
import { OpenYBInvestPanel } from './invest/OpenYBInvestPanel'
import { VipTabPanel } from './level/VipTabPanel'
import { VipPayPanel } from './pay/VipPayPanel'
import type { VipModule } from './VipModule'

interface Tab {
  id: number
  caption: string
  Page: TabPageClass<VipModule>
  /** The picture with the window's title. */
  title: string
  /** The red dots that are shown on the tab. */
  dots: readonly number[]
  /** Whether the tab is shown. Without it, it always is. */
  isOffered?: () => boolean
}

const isGrown = (level: number) => gameData.selfPlayerInfo.level >= level

/** In the order of the tabs. */
const tabs: readonly Tab[] = [
  {
    id: PANELTABTYPE.pay,
    caption: '充值',
    Page: VipPayPanel,
    title: 'pay/ui_pay_title.png',
    dots: [POPUPTYPE.PAY_BINDYUANBAOGIFT],
  },
  {
    id: PANELTABTYPE.openLeiChong,
    caption: '新服累充',
    Page: OpenLeiChongPanel,
    title: 'pay/ui_pay_title.png',
    dots: [POPUPTYPE.OPEN_LEICHONG],
    isOffered: () => gameData.openActivityInfo.isLeiChongOffered(),
  },
  {
    id: PANELTABTYPE.vip,
    caption: 'VIP',
    Page: VipTabPanel,
    title: 'pay/ui_vip_title.png',
    dots: [POPUPTYPE.VIP_ACTIVE],
  },
  {
    id: PANELTABTYPE.openYBInvest,
    caption: '元宝投资',
    Page: OpenYBInvestPanel,
    title: 'pay/ui_pay_title.png',
    dots: [POPUPTYPE.PAY_YUANBAOINVEST, POPUPTYPE.PAY_YUANBAOINVEST_1],
    isOffered: () => isGrown(LEVELTYPE.tabOpenYBInvestLevel) && gameData.openActivityInfo.openYBInvestInfo.checkOpen(),
  },
  {
    id: PANELTABTYPE.openMonthInvest,
    caption: '月卡投资',
    Page: OpenMonthInvestPanel,
    title: 'pay/ui_pay_title.png',
    dots: [POPUPTYPE.PAY_MONTHINVEST],
    isOffered: () => isGrown(LEVELTYPE.tabOpenMonthInvestLevel),
  },
]

export class VipModulePanel extends NxBaseMainPanel<VipModule> {
  private readonly title = this.addChild(app.uiFactory.newNxSprite())

  constructor(module: VipModule) {
    super(module, TabStyle.wideRow)
  }

  override getModulePanelID = () => PANELTABTYPE.vipModule
  override getTitleName = () => ''
  override getBackgroundPath = () => 'pay/ui_payMainPanel.png'
  getTabPanelClassList = () => tabs.map(({ Page }) => Page)
  getTabPanelIds = () => tabs.map(({ id }) => id)
  getTabNames = () => tabs.map(({ caption }) => caption)
  override getPaoPaoEventList = () => tabs.map(({ dots }) => dots)
  override checkBtnVisible = (tabId: number) => tabs.find(({ id }) => id === tabId)?.isOffered?.() ?? true

  protected override initUI() {
    super.initUI()
    this.title.setPosition(599, 670)
    this.closeBtn.loadOutPic('pay/ui_payCloseBtn.png')
    this.closeBtn.setPosition(1124, 644)
  }

  /** The title changes even if the tab refuses to open. */
  override setSelected(button: UITabButtonII | undefined) {
    super.setSelected(button)
    const tab = button && tabs[button.index]
    if (tab) this.title.loadOutPic(tab.title)
  }
}
