import { byte, short } from '../../core/kinds'
import { record } from '../../core/record'
import { intRows } from './textKinds'

/** Takes place on a day of the week, in the first weeks of a server. */
export class WeeklyEventTemplateInfo extends record({
  id: byte,
  unused: short,
  // Days since the server opened: the first with the event, and the first without it
  startDay: short,
  endDay: short,
  /** From 1 for Monday to 7. */
  weekDay: byte,
  awards: intRows,
}) {}
