import { int } from '../../core/kinds'
import { record } from '../../core/record'

/** How often the player has claimed an activity's award. */
export class SevenDayLoginItemInfo extends record({
  /** Id of the activity. */
  id: int,
  /** In seconds. */
  time: int,
  count: int,
}) {}
