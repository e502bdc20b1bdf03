import { app, gameData } from '../../core/app'
import { BuyCountsAnswer, ShopBuyAnswer, ShopBuyRequest, TimedRewardAnswer, TimedRewardRequest } from './statMessages'

/** Shop purchases and the reward for time spent in the game. */
export class StatMessageSender {
  add() {
    const { messageManager } = app
    messageManager.handle(TimedRewardAnswer, (reward) => gameData.vipInfo.updateTimedReward(reward))
    messageManager.handle(BuyCountsAnswer, ({ counts }) => {
      const added = counts.filter(({ shopItemId, count }) => gameData.vipInfo.setBuyCount(shopItemId, count))
      if (added.length) gameData.vipInfo.shopItemInitListUpdate()
    })
    messageManager.handle(ShopBuyAnswer, ({ bought }) => {
      gameData.vipInfo.buyRequest.answered()
      if (bought) gameData.vipInfo.shopBuyResult(bought)
    })
  }

  sendGetOnlineAward() {
    app.messageManager.request(TimedRewardRequest, {})
  }
  sendShopBuy(shopItemId: number, count: number) {
    gameData.vipInfo.buyRequest.send(() => app.messageManager.request(ShopBuyRequest, { shopItemId, count }))
  }
}
