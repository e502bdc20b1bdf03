import { gameData } from '../../core/app'
import { MONEYTYPE } from '../../data/types/MoneyType'

interface Purchase {
  /** In ingots. */
  price: number
  question: string
  /** Whether the offer is still valid. Checked again after the player has confirmed. */
  isOffered: () => boolean
  buy: () => void
}

/** Asks for confirmation and buys. A message appears if the player lacks ingots, before or after the question. */
export function askToPay({ price, question, isOffered, buy }: Purchase) {
  const canPay = () => gameData.selfPlayerInfo.moneyInfo.checkMoney(MONEYTYPE.yb, price)
  if (!canPay()) return
  const okHandler = () => isOffered() && canPay() && buy()
  gameData.ask(question, okHandler)
}
