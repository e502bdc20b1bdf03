import { int, list, ubyte } from '../../core/kinds'
import { record } from '../../core/record'
import { mapOf } from './mapOf'

/** The own balances. */
export class MoneyRecord extends record({
  yb: int,
  bindYb: int,
  tb: int,
  totalRecharge: int,
  rechargeValue2: int,
  xyValue: int,
  /** The total before each of the last days; 1 is today. */
  rechargeByDay: list(ubyte, record({ day: ubyte, total: int })),
  valuesByKey: mapOf(ubyte, ubyte, int),
}) {}
