import { app, gameData } from '../../core/app'
import { LongWenInfo } from '../../data/forge/LongWenInfo'
import type { DropBagTemplateInfo } from '../../data/tables/DropBagTemplateInfo'
import { CATEGORYTYPE } from '../../data/types/CategoryType'
import type { NxNode } from '../../ui/display/NxNode'
import { LoneWenIcon } from '../../ui/grids/LoneWenIcon'

/** Size of a dragon pattern in a cell. */
const PATTERN_SIZE = 74

/** Replaces the content of a cell. Without a known prize, it stays empty. */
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
