import { app, gameData } from '../../core/app'
import type { MarketItemInfo } from '../../data/market/MarketItemInfo'
import { COLORTYPE } from '../../data/types/ColorType'
import { BagItemLstView, BagMode } from '../../ui/grids/BagItemLstView'
import { NxBaseTabPanel } from '../../ui/panels/NxBaseTabPanel'
import type { TabPlace } from '../../ui/panels/TabPlace'
import type { MarketModule } from './MarketModule'
import { MarketSellItemII } from './MarketSellItemII'
import type { marketSellPanelII } from './MarketSellPanelII.layout'

const COLUMNS = 2
const CELL = { width: 240, height: 108 }
const [GAP_X, GAP_Y] = [10, 5]
const COUNT_WIDTH = 453

/** The own offers next to the bag, from which players add more. */
export class MarketSellPanelII extends NxBaseTabPanel<MarketModule, typeof marketSellPanelII> {
  private listings: readonly MarketItemInfo[] = []
  private readonly list = this.getChildByName('sellItemscrollView__1').setCallbacks(
    (index) => new MarketSellItemII(this.listings[index]),
    (index) => index,
    this,
  )
  private readonly count = this.getChildByName('countPos').addChild(app.uiFactory.newRichLabel(COUNT_WIDTH))

  constructor(place: TabPlace<MarketModule>) {
    super(place, 'marketSellPanelII.ExportJson')
    const bag = this.getChildByName('bagPos').addChild(new BagItemLstView(BagMode.market))
    bag.setMoneyViewVisible(false)
    bag.setBtnVisible(false)
    this.list.setCountFrame(gameData.marketInfo.maxSellCount)
    this.count.setNodeContentSize()
    this.count.setAnchorPoint(1, 0.5)
    this.listen(gameData.marketInfo, gameData.eventTypes.market_mySellUpdate, this.sellUpdate)
    this.sellUpdate()
  }

  override show() {
    super.show()
    app.marketMessageSender.sendReqMySellList()
  }

  /** Always shows all places, including free ones. */
  private sellUpdate() {
    const { marketInfo } = gameData
    const { maxSellCount, mySellList } = marketInfo
    this.listings = marketInfo.sortMyList()
    this.count.setString(`已上架物品[${COLORTYPE.greenStr}]${mySellList.length}/${maxSellCount}[-]`)
    this.list.clearItems()
    this.list.setFormat(COLUMNS, maxSellCount, CELL, GAP_X, GAP_Y, true, -GAP_Y, -GAP_Y)
  }
}
