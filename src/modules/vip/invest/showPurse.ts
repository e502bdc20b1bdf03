import { gameData } from '../../../core/app'
import { formatNumToWan } from '../../../core/utils/numberTexts'
import { COLORTYPE } from '../../../data/types/ColorType'
import { MONEYTYPE } from '../../../data/types/MoneyType'
import { canPay } from '../../../ui/dialogs/purchase'
import type { NxLabel } from '../../../ui/display/NxLabel'
import { legibleColor } from '../../../ui/text/legibleColor'

interface PurseLabels {
  ingots: NxLabel
  boundIngots: NxLabel
  /** Red if the price is too high. */
  priceLabel: NxLabel
}

/** Shows both balances, and whether the player can pay the price. */
export function showPurse(price: number, { ingots, boundIngots, priceLabel }: PurseLabels) {
  const { moneyInfo } = gameData.selfPlayerInfo
  ingots.setString(formatNumToWan(moneyInfo.getMoney(MONEYTYPE.yb)))
  boundIngots.setString(formatNumToWan(moneyInfo.getMoney(MONEYTYPE.bindYb)))
  priceLabel.setColor(canPay(MONEYTYPE.yb, price) ? COLORTYPE.textBrown : legibleColor(COLORTYPE.red, COLORTYPE.brown))
}
