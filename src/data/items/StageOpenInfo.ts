import type { StoneTemplateInfo } from '../tables/StoneTemplateInfo'

/** One gem slot of a piece of equipment, as its tip shows it. */
export class StageOpenInfo {
  /** The level of the gem in it; 0 when empty. */
  stoneLevel = 0
  /** The equipment stage at which it opens. */
  openJie = 0
  /** −1 for slots that every player has. */
  needVipLv = -1
  stoneType = -1
  /** The gem in it, or the first that would fit. */
  stoneTemplate: StoneTemplateInfo | undefined
}
