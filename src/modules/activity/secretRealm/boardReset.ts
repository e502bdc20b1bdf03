import { app, gameData } from '../../../core/app'
import { say } from '../../../core/say'
import { MONEYTYPE } from '../../../data/types/MoneyType'

/** A day. */
const RESETS = 2
export const RESET_PRICE = 50

export const resetsLeft = () => RESETS - gameData.welfareInfo.miJingRestNums

/** Otherwise the player is told why not. */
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
