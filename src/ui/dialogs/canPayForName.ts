import { gameData } from '../../core/app'
import { say } from '../../core/say'
import { COLORTYPE } from '../../data/types/ColorType'
import { MONEYTYPE } from '../../data/types/MoneyType'

/**
 * Whether the player can pay for a name with a card or, if `card` is `undefined`, with ingots. Tells the player what is
 * missing.
 */
export function canPayForName(card: number | undefined, price: number) {
  const { bagInfo, selfPlayerInfo, templates } = gameData
  if (card !== undefined) {
    const hasCard = bagInfo.getItemCountByTempId(card) > 0
    if (!hasCard) say(`${templates.itemTemplateList.getItem(card)?.name ?? ''}道具数量不足！`, COLORTYPE.red)
    return hasCard
  }
  return selfPlayerInfo.moneyInfo.checkMoney(MONEYTYPE.yb, price)
}
