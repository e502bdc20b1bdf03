import { PANELTABTYPE } from '../../data/types/PanelTabType'
import type { ModuleData } from '../../ui/panels/BaseModule'
import { NxBaseMainPanel, TabStyle } from '../../ui/panels/NxBaseMainPanel'
import { MarketBuyPanelII } from './MarketBuyPanelII'
import type { MarketModule } from './MarketModule'
import { MarketRecordPanelII } from './MarketRecordPanelII'
import { MarketSellPanelII } from './MarketSellPanelII'

const ABOVE_TABS = 2

/** The market, where players sell to each other. */
export class MarketModulePanel extends NxBaseMainPanel<MarketModule> {
  constructor(module: MarketModule) {
    super(module, TabStyle.row)
    // Keep the filters above the tabs, because they share a line.
    this.container.setZ(ABOVE_TABS)
  }

  override getModulePanelID = () => PANELTABTYPE.marketModule
  override getTitleName = () => '市场'
  getTabPanelClassList = () => [MarketBuyPanelII, MarketSellPanelII, MarketRecordPanelII]
  getTabPanelIds = () => [PANELTABTYPE.marketTab1, PANELTABTYPE.marketTab2, PANELTABTYPE.marketTab3]
  getTabNames = () => ['购买商品', '出售商品', '交易记录']

  /** Takes a tab and, for the first one, the index of a category. Opens the goods first in any case. */
  override selectTabs([tab, category]: ModuleData) {
    if (!this.getCurrentTabPanel()) this.setTabIndex(0)
    this.setIndexByTwoId(tab, category)
  }
}
