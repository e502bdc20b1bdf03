import { app, gameData } from '../../core/app'
import type { GridOptions } from '../grids/BaseGrid'

export interface Award {
  templateId: number
  count: number
}

/** Creates a cell with an award. */
export function newAwardCell({ templateId, count }: Award, options?: GridOptions) {
  const grid = app.uiFactory.newItemGrid(options)
  grid.setTempInfoId(templateId)
  grid.setCount(count)
  return grid
}

/** Returns the awards whose item exists. */
export const existingAwards = (awards: readonly Award[]) =>
  awards.filter(({ templateId }) => gameData.templates.itemTemplateList.getItem(templateId))
