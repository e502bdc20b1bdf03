import { gameData } from '../../core/app'
import { CellRow } from './CellRow'

/** A row of what a drop bag holds for a career. */
export class CellDropBagList extends CellRow {
  /** Without a bag the row stays as it is. */
  setData(dropBagId: number, career = 0) {
    if (!dropBagId) return
    const rows = gameData.templates.dropBagTemplateList.getLstBySex(dropBagId, career)
    this.showItems(
      rows.map((row) => row.toItemInfo()),
      { swallow: false },
    )
  }
}
