import { gameData } from '../../../core/app'
import { say } from '../../../core/say'
import { MONEYTYPE } from '../../../data/types/MoneyType'
import { openRecharge } from '../../../ui/dialogs/purchase'

interface Investment {
  price: number
  isHeld: () => boolean
  buy: () => void
}

/** Whoever is short of ingots is led to where they are sold. */
export function askToInvest({ price, isHeld, buy }: Investment) {
  const okHandler = () => {
    if (isHeld()) return say('已投资')
    if (gameData.selfPlayerInfo.moneyInfo.checkMoney(MONEYTYPE.yb, price)) return buy()
    openRecharge()
  }
  if (isHeld()) return say('已投资')
  gameData.ask(`花费${price}元宝进行投资？`, okHandler)
}
