import { byte, int, text, ubyte, ushort } from '../../core/kinds'
import { record } from '../../core/record'
import { intRows } from './textKinds'

/** An activity of a new server, such as a ranking race, a recharge reward or a holiday. */
export class OpenActivityTemplateInfo extends record({
  id: int,
  title: text,
  /** 5 = a holiday. For races, the value by which players are ranked. */
  type: int,
  /** Activities of the same kind are shown together. */
  kind: int,
  /** One row: the required value and, for races, the best and the worst rank. */
  conditions: intRows,
  /** How often a player can claim the award. */
  count: byte,
  /** Rows of item and count. For races, recharge rewards and holidays, the first number is a drop bag. */
  awards: intRows,
  /** Days since the server opened: the first day with the activity. */
  startDay: ushort,
  /** Days since the server opened: the first day without the activity. */
  endDay: ushort,
  // Seconds
  startTime: int,
  endTime: int,
  /** The day of its cycle on which it takes place. 0 = every day. */
  cycleDay: ubyte,
  unused: text,
  /** Rows of a picture, a trigger and a label. */
  tips: text,
  descrip: text,
}) {}
