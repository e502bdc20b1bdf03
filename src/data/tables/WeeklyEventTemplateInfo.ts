import { byte, short } from '../../core/kinds'
import { record } from '../../core/record'
import { intRows } from './textKinds'

/** An event on a day of the week during the first weeks of a server. */
export class WeeklyEventTemplateInfo extends record({
  id: byte,
  unused: short,
  /** Days since the server opened: the first day with the event. */
  startDay: short,
  /** Days since the server opened: the first day without the event. */
  endDay: short,
  /** 1 = Monday, 7 = Sunday. */
  weekDay: byte,
  awards: intRows,
}) {}
