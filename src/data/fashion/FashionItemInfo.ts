import { gameData } from '../../core/app'
import { int, short } from '../../core/kinds'
import { record } from '../../core/record'

/** A look that the own player owns. */
export class FashionItemInfo extends record({
  templateId: int,
  star: short,
  /** In seconds, by the server's clock. 0 = never. */
  endTime: int,
}) {
  isNotExpired() {
    return this.endTime === 0 || this.endTime > gameData.serverTime.getServerTimeSec()
  }

  // Part of the agreed interface, not called yet

  /** Falls back to the row of the first star. */
  get starInfo() {
    const stars = gameData.templates.fashionTemplateList.getFashionInfo(this.templateId)?.stars
    return stars?.[this.star] ?? stars?.[1]
  }
}
