import { gameData } from '../../core/app'
import { CellRow } from './CellRow'

/** A row with the items of a drop bag for a career. */
export class CellDropBagList extends CellRow {
  /** Does nothing if `dropBagId` is 0. */
  setData(dropBagId: number, career = 0) {
    if (!dropBagId) return
    const rows = gameData.templates.dropBagTemplateList.getLstBySex(dropBagId, career)
    this.showItems(
      rows.map((row) => row.toItemInfo()),
      { swallow: false },
    )
  }
}
