import { app, gameData } from '../../../core/app'
import { say } from '../../../core/say'
import { PasswordKind } from '../../../data/market/marketRules'
import { PASSWORD_LENGTH, PasswordNumberTipsView } from '../../dialogs/PasswordNumberTipsView'
import { askToRecharge } from '../../dialogs/purchase'

/** Buys one of the offers that the last search has found. */
export function buyFromMarket(id: number) {
  const { marketInfo, selfPlayerInfo } = gameData
  const offer = marketInfo.goodsList.find((offer) => offer.id === id)
  if (!offer) return
  if (offer.roleId === selfPlayerInfo.roleId) return say('该物品属于你，不能购买')
  if (offer.hasPassword === PasswordKind.with) return askForPassword(id)
  if ((selfPlayerInfo.moneyInfo.yb ?? 0) < offer.price) return askToRecharge()
  marketInfo.buying.send(() => app.marketMessageSender.sendMarketBuy(id))
}

function askForPassword(id: number) {
  const buy = (password: string) => {
    if (password.length === PASSWORD_LENGTH) app.marketMessageSender.sendMarketBuy(id, password)
    else say('请输入6位数字密码')
  }
  app.layerManager.addPanel(new PasswordNumberTipsView(buy, '购买此物品需要密码\n请输入卖家设置的密码'))
}
