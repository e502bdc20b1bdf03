import { gameData } from '../../../core/app'
import { formatNumToWan } from '../../../core/utils/numberTexts'
import { COLORTYPE } from '../../../data/types/ColorType'
import { MONEYTYPE } from '../../../data/types/MoneyType'
import { canPay } from '../../../ui/dialogs/purchase'
import type { NxLabel } from '../../../ui/display/NxLabel'
import { legibleColor } from '../../../ui/text/legibleColor'

/** Both balances; the label of a price that is too high turns red. */
export function showPurse(ingots: NxLabel, boundIngots: NxLabel, priceLabel: NxLabel, price: number) {
  const { moneyInfo } = gameData.selfPlayerInfo
  ingots.setString(formatNumToWan(moneyInfo.getMoney(MONEYTYPE.yb)))
  boundIngots.setString(formatNumToWan(moneyInfo.getMoney(MONEYTYPE.bindYb)))
  priceLabel.setColor(canPay(MONEYTYPE.yb, price) ? COLORTYPE.textBrown : legibleColor(COLORTYPE.red, COLORTYPE.brown))
}
