import { int, ushort } from '../../core/kinds'
import { record } from '../../core/record'
import { intMap } from './textKinds'

/** The four places for gems in a piece of equipment. */
export class StoneSlotTemplateInfo extends record({
  category: ushort,
  /** The grade of the piece that opens places 1 to 3. */
  slotStages: intMap,
  /** The only gems that fit. */
  stoneCategory: int,
  /** The VIP level that opens the fourth place. */
  needVipLv: int,
}) {}
