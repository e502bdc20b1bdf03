import { byte, int, text, ubyte, ushort } from '../../core/kinds'
import { record } from '../../core/record'
import { intRows } from './textKinds'

/** An activity of a new server: a ranking race, a recharge reward, a holiday. */
export class OpenActivityTemplateInfo extends record({
  id: int,
  title: text,
  /** 5 is a holiday; of a race, says by what players are ranked. */
  type: int,
  /** Activities of one kind are shown together. */
  kind: int,
  /** One row: the value that it takes, and in a race the best and the worst rank. */
  conditions: intRows,
  /** How often the award can be taken. */
  count: byte,
  /** Rows of item and count; of races, recharge and holidays, the first number is a drop bag. */
  awards: intRows,
  // Days since the server opened: the first with the activity, and the first without it
  startDay: ushort,
  endDay: ushort,
  // Seconds
  startTime: int,
  endTime: int,
  /** On which day of its cycle it takes place; 0 is every day. */
  cycleDay: ubyte,
  unused: text,
  /** Rows of a picture, a trigger and a label. */
  tips: text,
  descrip: text,
}) {}
