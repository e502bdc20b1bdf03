import { gameData } from '../../core/app'
import { int } from '../../core/kinds'
import { record } from '../../core/record'
import { intRows } from './textKinds'

/** The award for a rank or a level. Each feature has its own type. */
export class ActivityRankAwardTemplateInfo extends record({
  type: int,
  /** The last rank or the first level that gets this award. */
  condition: int,
  /** Rows of item and count, or a single drop bag id. */
  itemList: intRows,
}) {
  get dropBagId() {
    return this.itemList[0]?.[0] ?? 0
  }
  get dropRows() {
    return gameData.templates.dropBagTemplateList.getLst(this.dropBagId) ?? []
  }
}
