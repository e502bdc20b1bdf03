import { app } from '../../../core/app'
import type { CopyNewExitRewardInfo } from '../../../data/copy/CopyNewExitRewardInfo'
import { ItemInfo } from '../../../data/items/ItemInfo'
import { COPYTYPE } from '../../../data/types/CopyType'
import type { NxNode } from '../../../ui/display/NxNode'
import { CELL_SIZE } from '../../../ui/grids/BaseGrid'
import { ICON_PITCH, patternIcon } from '../tower/patternIcons'

type Award = CopyNewExitRewardInfo['itemList'][number]

const MAX_AWARDS = 5
const ITEM_PITCH = 91

/** Reveals the rewards one by one, up to a maximum. The row begins at the holder's origin. */
export function showAwards(holder: NxNode, { copyId, itemList }: CopyNewExitRewardInfo) {
  const awards = itemList.slice(0, MAX_AWARDS)
  const isPatterns = copyId === COPYTYPE.COPY_LONG_WEN
  const cells = awards.map((award, i) => {
    const cell = holder.addChild(isPatterns ? patternIcon(award.template.templateId) : newItem(award))
    // The origin of a pattern is its middle.
    if (isPatterns) cell.setPosition(i * ICON_PITCH + CELL_SIZE / 2, CELL_SIZE / 2)
    else cell.setPosition(i * ITEM_PITCH, 0)
    return cell
  })
  app.gridEffectMoveUtil.start(cells, isPatterns ? { offset: { x: 0, y: 0 } } : {})
  holder.atEnd(() => app.gridEffectMoveUtil.stop(cells))
}

function newItem({ template: { templateId }, count, isBound, rollProperties }: Award) {
  const grid = app.uiFactory.newItemGrid()
  grid.setInfo(app.dataParser.setItemRollProperty(ItemInfo.of(templateId, { count, isBound }), rollProperties))
  return grid
}
