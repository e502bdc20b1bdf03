import { gameData } from '../../core/app'
import { lineHeight } from '../../platform/engine/textMetrics'
import { DEFAULT_FONT_SIZE } from '../display/NxLabel'
import type { NxNode } from '../display/NxNode'
import { ScrollContainer } from './ScrollContainer'

/** Points that stay free above and below the tallest popup. */
const MARGIN = 10

/** The height that the screen leaves for one part of a popup whose other parts take so much. */
export const roomBeside = (others: number) => gameData.screenHeight - 2 * MARGIN - others

/**
 * For whatever may become taller than its room: a text, a list of properties. Gives it back as it is while it fits;
 * beyond that it scrolls, so that title and buttons around it stay. Its place is its lower left corner.
 */
export function scrollIfTall(
  content: NxNode,
  room: number,
  /** The height of a row: half a one at the lower end shows that there is more. */
  row = lineHeight(DEFAULT_FONT_SIZE),
): NxNode {
  content.setAnchorPoint(0, 0)
  const { width, height } = content
  if (height <= room) return content
  const view = new ScrollContainer()
  view.initUI({ width, height: (Math.floor(room / row - 0.5) + 0.5) * row })
  view.showContent(content)
  return view
}
