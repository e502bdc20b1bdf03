import { short, text } from '../../core/kinds'
import { record } from '../../core/record'

/** A notice that the server sends by its number. */
export class PlayerNoticeTemplateInfo extends record({
  id: short,
  /** With {0}, {1} … for what the server adds. */
  msg: text,
  /** The chat channel; 999 is the hint at the bottom of the screen. */
  channel: short,
  /** 2 also rolls over the screen. */
  type1: short,
  /** Above 0: the number of a flower effect. */
  type2: short,
}) {}
