import { byte, short, text } from '../../core/kinds'
import { record } from '../../core/record'
import { intRows, intText } from './textKinds'

/** Something to reach on one of the first days of a server. */
export class OpenDayTargetTemplateInfo extends record({
  id: short,
  /** 8 closes the day. */
  type: byte,
  day: byte,
  condition: intText,
  describe: text,
  awards: intRows,
}) {}
