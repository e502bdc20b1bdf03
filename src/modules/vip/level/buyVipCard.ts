import { app, gameData } from '../../../core/app'
import { MONEYTYPE } from '../../../data/types/MoneyType'

/** By its row of the cost table. What it brings comes with the server's answer; a card without a price is not sold. */
export function buyVipCard(costId: number) {
  const { selfPlayerInfo, templates, vipInfo } = gameData
  const { vipTemplateList } = templates
  const price = vipTemplateList.getVipCardShopItemByCostId(costId)?.price
  if (!price || !selfPlayerInfo.moneyInfo.checkMoney(MONEYTYPE.yb, price)) return
  const cardType = vipTemplateList.getVipCardTypeByCostId(costId)
  vipInfo.cardRequest.send(() => app.vipMessageSender.sendVipCard(cardType))
}
