import { app, gameData } from '../../core/app'
import { LongWenInfo } from '../../data/forge/LongWenInfo'
import type { DropBagTemplateInfo } from '../../data/tables/DropBagTemplateInfo'
import { CATEGORYTYPE } from '../../data/types/CategoryType'
import type { NxNode } from '../../ui/display/NxNode'
import { LoneWenIcon } from '../../ui/grids/LoneWenIcon'

/** How wide and high a dragon pattern is in a cell. */
const PATTERN_SIZE = 74

/** Fills a cell anew; it stays empty without a prize, and with one that the tables do not know. */
export function showPrize(cell: NxNode, row: DropBagTemplateInfo | undefined) {
  for (const old of [...cell.children]) old.dispose()
  const template = row && gameData.templates.itemTemplateList.getItem(row.templateId)
  if (!template) return
  if (!CATEGORYTYPE.isLongWen(template.category)) {
    cell.addChild(app.uiFactory.newItemGrid()).setInfo(row.toItemInfo())
    return
  }
  const icon = cell.addChild(new LoneWenIcon(LongWenInfo.of(row.templateId)))
  icon.setPosition(cell.width / 2, cell.height / 2)
  icon.setScale(PATTERN_SIZE / cell.width, PATTERN_SIZE / cell.height)
}
