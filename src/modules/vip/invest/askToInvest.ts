import { gameData } from '../../../core/app'
import { say } from '../../../core/say'
import { MONEYTYPE } from '../../../data/types/MoneyType'
import { openRecharge } from '../../../ui/dialogs/purchase'

interface Investment {
  price: number
  isHeld: () => boolean
  buy: () => void
}

/** Asks for confirmation and buys. If the player lacks ingots, the recharge window opens. */
export function askToInvest({ price, isHeld, buy }: Investment) {
  const okHandler = () => {
    if (isHeld()) return say('已投资')
    if (gameData.selfPlayerInfo.moneyInfo.checkMoney(MONEYTYPE.yb, price)) return buy()
    openRecharge()
  }
  if (isHeld()) return say('已投资')
  gameData.ask(`花费${price}元宝进行投资？`, okHandler)
}
