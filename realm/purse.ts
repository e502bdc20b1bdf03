import { MONEYTYPE } from '../src/data/types/MoneyType'
import { MoneyAnswer } from '../src/net/player/playerMessages'
import { refuse } from './chat/notices'
import { keepInLetter } from './mail/sendMail'
import type { Player } from './Player'

type Balance = 'yb' | 'bindYb' | 'tb' | 'xyValue'
const balances: Record<number, Balance> = {
  [MONEYTYPE.yb]: 'yb',
  [MONEYTYPE.bindYb]: 'bindYb',
  [MONEYTYPE.tongBi]: 'tb',
  [MONEYTYPE.xyValue]: 'xyValue',
}

const names: Record<Balance, string> = { yb: '元宝', bindYb: '绑元', tb: '铜币', xyValue: '侠义值' }
/** Of what a letter can hold. */
const attachments = { yb: 'ingots', bindYb: 'boundIngots', tb: 'coins', xyValue: undefined } as const

/** More could not be told. */
const FULL = 2 ** 31 - 1

/** What a full purse cannot hold waits in a letter. */
export function earn(player: Player, type: number, amount: number) {
  const balance = balances[type]
  if (!balance || amount <= 0) return
  const { money } = player.role
  const earned = Math.min(amount, FULL - money[balance])
  money[balance] += earned
  player.send(MoneyAnswer, money)
  const attachment = attachments[balance]
  if (earned < amount && attachment) keepInLetter(player.role, attachment, amount - earned)
}

const spendings: ((player: Player, ingots: number) => void)[] = []
/** Calls back whenever somebody has spent ingots that are not bound. */
export const onSpend = (run: (typeof spendings)[0]) => spendings.push(run)

/** Returns whether there was enough; if not, nothing is taken, and the player hears of what is missing. */
export function pay(player: Player, type: number, amount: number): boolean {
  const { money } = player.role
  if (type === MONEYTYPE.bybFirst) {
    return pay(player, money.bindYb >= amount ? MONEYTYPE.bindYb : MONEYTYPE.yb, amount)
  }
  const balance = balances[type]
  if (!balance || !(amount >= 0)) return false
  if (money[balance] < amount) return refuse(player, `${names[balance]}不足`)
  money[balance] -= amount
  player.send(MoneyAnswer, money)
  if (balance === 'yb') for (const run of spendings) run(player, amount)
  return true
}
