import { gameData } from '../../core/app'
import { MONEYTYPE } from '../../data/types/MoneyType'
import type { Hunt } from './hunts'

interface Order {
  count: number
  /** Tokens that it takes. */
  tokens: number
  /** Tokens that ingots have to buy while there are too few. */
  missing: number
  /** Asks before ingots are spent. */
  question: (ingots: number, tokens: number) => string
  remindKey: string
  /** Before the player goes to make room. */
  leave?: () => void
}

/** Draws one at a time, if there is room: for tokens, or else for ingots once the player agrees. */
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

/** What is on its way has not been paid yet, so a second draw waits for its answer. */
const send = (hunt: Hunt, count: number) => gameData.vipInfo.huntRequest.send(() => hunt.send(count))
