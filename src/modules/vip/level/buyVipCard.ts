import { app, gameData } from '../../../core/app'
import { MONEYTYPE } from '../../../data/types/MoneyType'

/** Buys a card by its id in the cost table. Cards without a price are not for sale. */
export function buyVipCard(costId: number) {
  const { selfPlayerInfo, templates, vipInfo } = gameData
  const { vipTemplateList } = templates
  const price = vipTemplateList.getVipCardShopItemByCostId(costId)?.price
  if (!price || !selfPlayerInfo.moneyInfo.checkMoney(MONEYTYPE.yb, price)) return
  const cardType = vipTemplateList.getVipCardTypeByCostId(costId)
  vipInfo.cardRequest.send(() => app.vipMessageSender.sendVipCard(cardType))
}
