import { gameData } from '../../core/app'
import { say } from '../../core/say'
import { COLORTYPE } from '../../data/types/ColorType'
import { MONEYTYPE } from '../../data/types/MoneyType'

/** Names cost a card or, without one, ingots. Tells the player what he lacks. */
export function canPayForName(card: number | undefined, price: number) {
  const { bagInfo, selfPlayerInfo, templates } = gameData
  if (card !== undefined) {
    const hasCard = bagInfo.getItemCountByTempId(card) > 0
    if (!hasCard) say(`${templates.itemTemplateList.getItem(card)?.name ?? ''}道具数量不足！`, COLORTYPE.red)
    return hasCard
  }
  return selfPlayerInfo.moneyInfo.checkMoney(MONEYTYPE.yb, price)
}
