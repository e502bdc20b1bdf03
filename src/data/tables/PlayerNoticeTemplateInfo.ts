import { short, text } from '../../core/kinds'
import { record } from '../../core/record'

/** The text of a notice. The server sends only its number. */
export class PlayerNoticeTemplateInfo extends record({
  id: short,
  /** {0}, {1} … are replaced with values from the server. */
  msg: text,
  /** The chat channel. 999 = the hint at the bottom of the screen. */
  channel: short,
  /** 2 = also scrolls across the screen. */
  type1: short,
  /** If above 0, the number of a flower effect. */
  type2: short,
}) {}
