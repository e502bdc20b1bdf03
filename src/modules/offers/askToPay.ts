import { gameData } from '../../core/app'
import { MONEYTYPE } from '../../data/types/MoneyType'

interface Purchase {
  /** In ingots. */
  price: number
  question: string
  /** Whether it can still be had when the player has agreed. */
  isOffered: () => boolean
  buy: () => void
}

/** Who is short of ingots is told so, both instead of the question and after it. */
export function askToPay({ price, question, isOffered, buy }: Purchase) {
  const canPay = () => gameData.selfPlayerInfo.moneyInfo.checkMoney(MONEYTYPE.yb, price)
  if (!canPay()) return
  const okHandler = () => isOffered() && canPay() && buy()
  gameData.ask(question, okHandler)
}
