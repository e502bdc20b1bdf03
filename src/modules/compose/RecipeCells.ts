import { app, gameData } from '../../core/app'
import { ItemInfo } from '../../data/items/ItemInfo'
import type { ComposeTemplateInfo } from '../../data/tables/ComposeTemplateInfo'
import type { NxNode } from '../../ui/display/NxNode'

const newGrid = (cell: NxNode) => cell.addChild(app.uiFactory.newItemGrid({ cellBackground: false }))

/** The cells for the materials and the result of a recipe. */
export class RecipeCells {
  /** Whether the bag has all materials. */
  isComplete = false
  /** Whether bound materials have to be used. */
  isBound = false
  private readonly needGrids
  private readonly resultGrid

  constructor(
    private readonly needCells: readonly NxNode[],
    resultCell: NxNode,
  ) {
    this.needGrids = needCells.map(newGrid)
    this.resultGrid = newGrid(resultCell)
  }

  show({ needItems, results }: ComposeTemplateInfo) {
    const { bagInfo } = gameData
    const needs = needItems.map(([templateId = 0, count = 0]) => {
      const owned = bagInfo.getItemCountByTempId(templateId)
      const isBound = owned >= count && !bagInfo.getHasUnbindItemByTempId(templateId, count)
      return { templateId, count, owned, isBound }
    })
    this.isComplete = needs.every(({ owned, count }) => owned >= count)
    this.isBound = needs.some(({ isBound }) => isBound)
    for (const [i, grid] of this.needGrids.entries()) {
      const need = needs[i]
      this.needCells[i]?.setVisible(need !== undefined)
      if (!need) continue
      const { templateId, count, owned, isBound } = need
      grid.setInfo(ItemInfo.of(templateId, { isBound }))
      grid.setHaveNeedCount(owned, count)
      grid.setGray(owned < count)
    }
    const result = results[0]?.getClone()
    if (result) result.isBound = this.isBound
    this.resultGrid.setInfo(result)
  }
}
