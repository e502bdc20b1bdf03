import type { StoneTemplateInfo } from '../tables/StoneTemplateInfo'

/** A gem slot of a piece of equipment, as displayed in its tip. */
export class StageOpenInfo {
  /** Level of the gem in the slot. 0 = empty. */
  stoneLevel = 0
  /** Equipment stage that unlocks the slot. */
  openJie = 0
  /** −1 for slots that need no VIP level. */
  needVipLv = -1
  stoneType = -1
  /** The gem in the slot, or the first one that would fit. */
  stoneTemplate: StoneTemplateInfo | undefined
}
