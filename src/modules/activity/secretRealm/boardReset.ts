import { app, gameData } from '../../../core/app'
import { say } from '../../../core/say'
import { MONEYTYPE } from '../../../data/types/MoneyType'
import { RESET_PRICE, RESETS_A_DAY } from '../../../data/welfare/boardRules'

export const resetsLeft = () => RESETS_A_DAY - gameData.welfareInfo.miJingRestNums

/** Whether the player can reset the board. If not, a message says why. */
export function canReset() {
  if (resetsLeft() <= 0) {
    say('今日重置次数已用完')
    return false
  }
  const isPayable = gameData.selfPlayerInfo.moneyInfo.hasEnoughMoney(MONEYTYPE.yb, RESET_PRICE)
  if (!isPayable) app.tipManager.showMoneyNotEnough()
  return isPayable
}
export const resetBoard = () =>
  gameData.welfareInfo.boardRequest.send(() => app.welfareMessageSender.sendReqMiJingReset())
