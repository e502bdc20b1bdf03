import { int, list, ubyte } from '../../core/kinds'
import { record } from '../../core/record'
import { mapOf } from './mapOf'

/** The player's balances. */
export class MoneyRecord extends record({
  yb: int,
  bindYb: int,
  tb: int,
  totalRecharge: int,
  rechargeValue2: int,
  xyValue: int,
  /** The recharge total before each of the last days. Day 1 = today. */
  rechargeByDay: list(ubyte, record({ day: ubyte, total: int })),
  valuesByKey: mapOf(ubyte, ubyte, int),
}) {}
