import { byte, short, text } from '../../core/kinds'
import { record } from '../../core/record'
import { intRows, intText } from './textKinds'

/** A target for one of the first days of a server. */
export class OpenDayTargetTemplateInfo extends record({
  id: short,
  /** 8 = the final target of the day. */
  type: byte,
  day: byte,
  condition: intText,
  describe: text,
  awards: intRows,
}) {}
