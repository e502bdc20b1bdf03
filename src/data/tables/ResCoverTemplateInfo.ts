import { byte, int, short, text } from '../../core/kinds'
import { record } from '../../core/record'
import { intRows } from './textKinds'

/** A reward that the player missed yesterday and can buy back. */
export class ResCoverTemplateInfo extends record({
  id: byte,
  type: byte,
  unused: int,
  unused2: short,
  copperPrice: int,
  unused3: short,
  boundIngotPrice: int,
  name: text,
  awards: intRows,
  awards2: intRows,
  awardList2: intRows,
}) {}
