import { MONEYTYPE } from '../src/data/types/MoneyType'
import { MoneyAnswer } from '../src/net/player/playerMessages'
import type { Player } from './Player'

type Balance = 'yb' | 'bindYb' | 'tb' | 'xyValue'
const balances: Record<number, Balance> = {
  [MONEYTYPE.yb]: 'yb',
  [MONEYTYPE.bindYb]: 'bindYb',
  [MONEYTYPE.tongBi]: 'tb',
  [MONEYTYPE.xyValue]: 'xyValue',
}

/** More could not be told. */
const FULL = 2 ** 31 - 1

export function earn(player: Player, type: number, amount: number) {
  const balance = balances[type]
  if (!balance || amount <= 0) return
  const { money } = player.role
  money[balance] = Math.min(FULL, money[balance] + amount)
  player.send(MoneyAnswer, money)
}

const spendings: ((player: Player, ingots: number) => void)[] = []
/** Calls back whenever somebody has spent ingots that are not bound. */
export const onSpend = (run: (typeof spendings)[0]) => spendings.push(run)

/** Returns whether there was enough; if not, nothing is taken. */
export function pay(player: Player, type: number, amount: number): boolean {
  const { money } = player.role
  if (type === MONEYTYPE.bybFirst) {
    return pay(player, money.bindYb >= amount ? MONEYTYPE.bindYb : MONEYTYPE.yb, amount)
  }
  const balance = balances[type]
  if (!balance || !(amount >= 0) || money[balance] < amount) return false
  money[balance] -= amount
  player.send(MoneyAnswer, money)
  if (balance === 'yb') for (const run of spendings) run(player, amount)
  return true
}
