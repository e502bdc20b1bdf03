import type { MiJingTemplateInfo } from '../../../data/tables/MiJingTemplateInfo'
import { newAwardCell } from '../../../ui/dialogs/newAwardCell'
import { MiJingGridItem } from './MiJingGridItem'
import { MiJingReelItem } from './MiJingReelItem'

// What lies on a square
const ITEM = 1
const SCROLLS = 2
const ONWARD = 3

/** What a player sees on a square; none on an empty one. */
export function newMarker({ type, values: [[first = 0, second = 0, third = 0] = []] }: MiJingTemplateInfo) {
  if (type === SCROLLS) return new MiJingReelItem(third, first)
  if (type === ONWARD) return new MiJingGridItem(first, second, third === 1)
  if (type !== ITEM) return undefined
  const cell = newAwardCell({ templateId: first, count: second }, { cellBackground: false, qualityGround: false })
  cell.setScale(0.8)
  return cell
}
