import { gameData } from '../../core/app'
import { int, short } from '../../core/kinds'
import { record } from '../../core/record'

/** A look that the own player has. */
export class FashionItemInfo extends record({
  templateId: int,
  star: short,
  /** Seconds of the server's clock; 0 never. */
  endTime: int,
}) {
  isNotExpired() {
    return this.endTime === 0 || this.endTime > gameData.serverTime.getServerTimeSec()
  }

  // Agreed on, not used yet

  /** The first star's row stands in for one that is missing. */
  get starInfo() {
    const stars = gameData.templates.fashionTemplateList.getFashionInfo(this.templateId)?.stars
    return stars?.[this.star] ?? stars?.[1]
  }
}
