import { MONEYTYPE } from '../src/data/types/MoneyType'
import { MoneyAnswer } from '../src/net/player/playerMessages'
import { refuse } from './chat/notices'
import { MAX_MONEY, mailExcess } from './mail/sendMail'
import type { Player } from './Player'

interface Money {
  balance: 'yb' | 'bindYb' | 'tb' | 'xyValue'
  name: string
  /** The field for this currency in a mail. */
  attachment?: 'ingots' | 'boundIngots' | 'coins'
}
const kinds: Record<number, Money> = {
  [MONEYTYPE.yb]: { balance: 'yb', name: '元宝', attachment: 'ingots' },
  [MONEYTYPE.bindYb]: { balance: 'bindYb', name: '绑元', attachment: 'boundIngots' },
  [MONEYTYPE.tongBi]: { balance: 'tb', name: '铜币', attachment: 'coins' },
  [MONEYTYPE.xyValue]: { balance: 'xyValue', name: '侠义值' },
}

/** Adds money. What does not fit into the purse is mailed. */
export function earn(player: Player, type: number, amount: number) {
  const kind = kinds[type]
  if (!kind || amount <= 0) return
  const { balance, attachment } = kind
  const { money } = player.role
  const earned = Math.min(amount, MAX_MONEY - money[balance])
  money[balance] += earned
  player.send(MoneyAnswer, money)
  if (earned < amount && attachment) mailExcess(player.role, attachment, amount - earned)
}

const spendings: ((player: Player, ingots: number) => void)[] = []
/** Registers a callback for spent ingots that are not bound. */
export const onSpend = (run: (typeof spendings)[0]) => spendings.push(run)

/** Takes money. If there is not enough, returns false and tells the player. */
export function pay(player: Player, type: number, amount: number): boolean {
  const { money } = player.role
  if (type === MONEYTYPE.bybFirst) {
    return pay(player, money.bindYb >= amount ? MONEYTYPE.bindYb : MONEYTYPE.yb, amount)
  }
  if (!take(player, type, amount)) return false
  if (type === MONEYTYPE.yb) for (const run of spendings) run(player, amount)
  return true
}
/** Like `pay`, for ingots that go to another player and do not count as spent. */
export const handOver = (player: Player, ingots: number) => take(player, MONEYTYPE.yb, ingots)

function take(player: Player, type: number, amount: number) {
  const { money } = player.role
  const kind = kinds[type]
  if (!kind || !(amount >= 0)) return false
  const { balance, name } = kind
  if (money[balance] < amount) return refuse(player, `${name}不足`)
  money[balance] -= amount
  player.send(MoneyAnswer, money)
  return true
}
