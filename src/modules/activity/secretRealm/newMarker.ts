import type { MiJingTemplateInfo } from '../../../data/tables/MiJingTemplateInfo'
import { Square } from '../../../data/welfare/boardRules'
import { newAwardCell } from '../../../ui/dialogs/newAwardCell'
import { MiJingGridItem } from './MiJingGridItem'
import { MiJingReelItem } from './MiJingReelItem'

/** Returns the marker of a square, or `undefined` for an empty one. */
export function newMarker({ type, values: [[first = 0, second = 0, third = 0] = []] }: MiJingTemplateInfo) {
  if (type === Square.scrolls) return new MiJingReelItem(third, first)
  if (type === Square.onward) return new MiJingGridItem(first, second, third === 1)
  if (type !== Square.items) return undefined
  const cell = newAwardCell({ templateId: first, count: second }, { cellBackground: false, qualityGround: false })
  cell.setScale(0.8)
  return cell
}
