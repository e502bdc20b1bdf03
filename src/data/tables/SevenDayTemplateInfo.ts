import { byte, text } from '../../core/kinds'
import { record } from '../../core/record'
import { intRows } from './textKinds'

/** A day of the first week. The story repeats every week. */
export class SevenDayTemplateInfo extends record({
  /** From 1 to 7. */
  day: byte,
  /** A single number: the type of the rank awards that contain the day's gift. */
  awards: intRows,
  /** The first number is the drop bag of the login gift. */
  loginAwards: intRows,
  storyJianghu: text,
}) {}
