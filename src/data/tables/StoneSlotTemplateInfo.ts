import { int, ushort } from '../../core/kinds'
import { record } from '../../core/record'
import { intMap } from './textKinds'

/** The four gem slots of a piece of equipment. */
export class StoneSlotTemplateInfo extends record({
  category: ushort,
  /** The grades of the piece that unlock slots 1 to 3. */
  slotStages: intMap,
  /** The item category of the gems that fit. */
  stoneCategory: int,
  /** The VIP level that unlocks the fourth slot. */
  needVipLv: int,
}) {}
