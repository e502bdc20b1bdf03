import { app, gameData } from '../../core/app'
import type { MarketRecordInfo } from '../../data/market/MarketRecordInfo'
import { RowList } from '../../ui/lists/RowList'
import { NxBaseTabPanel } from '../../ui/panels/NxBaseTabPanel'
import type { TabPlace } from '../../ui/panels/TabPlace'
import type { MarketModule } from './MarketModule'
import { MarketRecordItemII } from './MarketRecordItemII'
import type { marketRecordPanelII } from './MarketRecordPanelII.layout'

/** The player's sales and purchases, the latest first. */
export class MarketRecordPanelII extends NxBaseTabPanel<MarketModule, typeof marketRecordPanelII> {
  private readonly rows = new RowList(
    this.getChildByName('itemscrollView__1'),
    (trade: MarketRecordInfo, index) => new MarketRecordItemII(trade, index),
  ).withSign(this.getChildByName('empty'))

  constructor(place: TabPlace<MarketModule>) {
    super(place, 'marketRecordPanelII.ExportJson')
    this.listen(gameData.marketInfo, gameData.eventTypes.market_recordUpdate, this.recordUpdate)
  }

  override show() {
    super.show()
    app.marketMessageSender.sendMarketRecord()
  }

  private recordUpdate() {
    this.rows.show(gameData.marketInfo.sortRecortList())
  }
}
