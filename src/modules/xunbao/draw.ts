import { gameData } from '../../core/app'
import { MONEYTYPE } from '../../data/types/MoneyType'
import type { Hunt } from './hunts'

interface Order {
  count: number
  /** The required tokens. */
  tokens: number
  /** The missing tokens, which are paid in ingots. */
  missing: number
  /** Returns the question before ingots are spent. */
  question: (ingots: number, tokens: number) => string
  remindKey: string
  /** Called before the player leaves to make room. */
  leave?: () => void
}

/** Draws if there is room. It costs tokens, or ingots after a confirmation. Only one request is sent at a time. */
export function draw(hunt: Hunt, { count, tokens, missing, question, remindKey, leave }: Order) {
  const { bagInfo, selfPlayerInfo } = gameData
  const { moneyInfo } = selfPlayerInfo
  if (hunt.isFull(count)) {
    const okHandler = () => {
      leave?.()
      hunt.openBag()
    }
    return gameData.ask(hunt.fullText, okHandler)
  }
  const ingots = missing * hunt.token.ingots
  const hasTokens = () => bagInfo.getItemCountByTempId(hunt.token.id) >= tokens
  const okHandler = () => {
    if (hasTokens() || moneyInfo.checkMoney(MONEYTYPE.yb, ingots)) send(hunt, count)
  }
  if (hasTokens() || !moneyInfo.hasEnoughMoney(MONEYTYPE.yb, ingots)) return okHandler()
  gameData.ask(question(ingots, missing), okHandler, { remindKey })
}

/** A second draw waits for the answer, because the first one is not paid until then. */
const send = (hunt: Hunt, count: number) => gameData.vipInfo.huntRequest.send(() => hunt.send(count))
