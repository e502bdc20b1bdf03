import { PANELTABTYPE } from '../../data/types/PanelTabType'
import type { ModuleData } from '../../ui/panels/BaseModule'
import { NxBaseMainPanel, TabStyle } from '../../ui/panels/NxBaseMainPanel'
import { MarketBuyPanelII } from './MarketBuyPanelII'
import type { MarketModule } from './MarketModule'
import { MarketRecordPanelII } from './MarketRecordPanelII'
import { MarketSellPanelII } from './MarketSellPanelII'

const ABOVE_TABS = 2

/** Where players sell to each other. */
export class MarketModulePanel extends NxBaseMainPanel<MarketModule> {
  constructor(module: MarketModule) {
    super(module, TabStyle.row)
    // The filters of the goods stand beside the tabs, on the same line.
    this.container.setZ(ABOVE_TABS)
  }

  override getModulePanelID = () => PANELTABTYPE.marketModule
  override getTitleName = () => '市 场'
  getTabPanelClassList = () => [MarketBuyPanelII, MarketSellPanelII, MarketRecordPanelII]
  getTabPanelIds = () => [PANELTABTYPE.marketTab1, PANELTABTYPE.marketTab2, PANELTABTYPE.marketTab3]
  getTabNames = () => ['购买商品', '出售商品', '交易记录']

  /** A tab and, for the first one, the place of a category. Whatever is asked for, the goods come first. */
  override selectTabs([tab, category]: ModuleData) {
    if (!this.getCurrentTabPanel()) this.setTabIndex(0)
    this.setIndexByTwoId(tab, category)
  }
}
