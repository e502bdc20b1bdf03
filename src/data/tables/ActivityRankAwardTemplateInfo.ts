import { gameData } from '../../core/app'
import { int } from '../../core/kinds'
import { record } from '../../core/record'
import { intRows } from './textKinds'

/** What a rank or a level brings; each feature has its own type. */
export class ActivityRankAwardTemplateInfo extends record({
  type: int,
  /** Up to which rank, or from which level. */
  condition: int,
  /** Rows of item and count, or just the number of a drop bag. */
  itemList: intRows,
}) {
  get dropBagId() {
    return this.itemList[0]?.[0] ?? 0
  }
  get dropRows() {
    return gameData.templates.dropBagTemplateList.getLst(this.dropBagId) ?? []
  }
}
