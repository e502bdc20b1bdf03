import { app, gameData } from '../../core/app'
import {
  MarketBuyAnswer,
  MarketBuyRequest,
  MarketMySellsAnswer,
  MarketMySellsRequest,
  MarketNewSellAnswer,
  MarketNewSellRequest,
  MarketQueryAnswer,
  MarketQueryRequest,
  MarketRecordAnswer,
  MarketRecordRequest,
  MarketSellNumAnswer,
  MarketSellNumRequest,
  MarketSellRequest,
  MarketTakeDownRequest,
} from './marketMessages'

/** The market on which players trade. A password is six digits or empty. */
export class MarketMessageSender {
  add() {
    const { messageManager } = app
    const { marketInfo } = gameData
    messageManager.handle(MarketMySellsAnswer, ({ listings }) => marketInfo.updateMySellList(listings))
    messageManager.handle(MarketQueryAnswer, ({ mode, listings }) => marketInfo.updateGoodsList(mode, listings))
    messageManager.handle(MarketBuyAnswer, ({ id }) => marketInfo.buyItemReturn(id))
    messageManager.handle(MarketNewSellAnswer, ({ listing }) => marketInfo.newSellGoodsInfo(listing))
    messageManager.handle(MarketRecordAnswer, ({ trades }) => marketInfo.recordItemReturn(trades))
    messageManager.handle(MarketSellNumAnswer, ({ count }) => marketInfo.sellNumReturn(count))
  }

  sendMarketSellItem(offer: Omit<MarketSellRequest, 'password'> & { password?: string }) {
    app.messageManager.request(MarketSellRequest, { password: '', ...offer })
  }
  sendMarketTakeDown(id: number) {
    app.messageManager.request(MarketTakeDownRequest, { id })
  }
  sendReqMySellList() {
    app.messageManager.request(MarketMySellsRequest, {})
  }
  sendMarketSellNum() {
    app.messageManager.request(MarketSellNumRequest, {})
  }
  sendMarketRecord() {
    app.messageManager.request(MarketRecordRequest, {})
  }

  /** Criteria that are left out match everything. */
  sendMarketQuery(query: Partial<MarketQueryRequest>) {
    const any = { career: 0, quality: 0, passwordKind: 0, stage: 0, starCount: 0, categories: '', name: '' }
    app.messageManager.request(MarketQueryRequest, { ...any, ...query })
  }
  sendMarketBuy(id: number, password = '') {
    app.messageManager.request(MarketBuyRequest, { id, password })
  }

  // Part of the agreed interface, not called yet

  sendNewSellInfo(templateId: number, stage: number, quality: number) {
    app.messageManager.request(MarketNewSellRequest, { templateId, stage, quality })
  }
}
