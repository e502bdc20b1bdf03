import { gameData } from '../../core/app'
import { ItemInfo } from '../../data/items/ItemInfo'
import type { TaskTemplateInfo } from '../../data/tables/TaskTemplateInfo'
import { CellRow } from '../../ui/grids/CellRow'

/** The awards of a task for the own role: experience and money first, then items. Its owner handles the taps. */
export class TaskAwardRow extends CellRow {
  constructor({ awards, dropBagId }: TaskTemplateInfo) {
    const { selfPlayerInfo, templates } = gameData
    const own = awards.filter(({ career }) => career === 0 || career === selfPlayerInfo.career)
    const drops = templates.dropBagTemplateList.getLstBySex(dropBagId, selfPlayerInfo.career)
    const items = [
      ...own.map(({ templateId, count, qhLevel }) => ItemInfo.of(templateId, { count, qhLevel })),
      ...drops.map((drop) => drop.toItemInfo()),
    ].filter(({ template }) => template)
    super(items.length, { space: 8, needBlank: false })
    this.showItems(items, { ownTouch: false })
  }
}
