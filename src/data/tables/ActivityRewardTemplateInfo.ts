import { int, ubyte } from '../../core/kinds'
import { record } from '../../core/record'
import { intRows, ints } from './textKinds'

/** A reward. Type 1 = one day of the seven-day investment, type 20 = for being active today. */
export class ActivityRewardTemplateInfo extends record({
  id: int,
  type: ubyte,
  /**
   * Type 1: the price of the investment, in the first record only. Type 20: the player level from which the award is
   * available.
   */
  tierValue: int,
  /** The liveness that the player needs. */
  needPoints: int,
  unused: int,
  unused2: int,
  /** One row of item and count. */
  awards: intRows,
  /** The VIP level from which players also get `vipAwards`. */
  vipNeed: ints,
  vipAwards: intRows,
}) {}
