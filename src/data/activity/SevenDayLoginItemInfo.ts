import { int } from '../../core/kinds'
import { record } from '../../core/record'

/** How often the player has claimed the award of an activity. */
export class SevenDayLoginItemInfo extends record({
  /** The activity. */
  id: int,
  /** Seconds. */
  time: int,
  count: int,
}) {}
