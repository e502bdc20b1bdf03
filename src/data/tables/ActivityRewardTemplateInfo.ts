import { int, ubyte } from '../../core/kinds'
import { record } from '../../core/record'
import { intRows, ints } from './textKinds'

/** Type 1 is the seven-day investment, a record for each day; type 20 rewards what was done today. */
export class ActivityRewardTemplateInfo extends record({
  id: int,
  type: ubyte,
  /** Type 1: the first record says what the investment costs. Type 20: the player level from which the award counts. */
  tierValue: int,
  /** Liveness that it takes. */
  needPoints: int,
  unused: int,
  unused2: int,
  /** One row of item and count. */
  awards: intRows,
  /** The VIP level that brings the further award. */
  vipNeed: ints,
  vipAwards: intRows,
}) {}
