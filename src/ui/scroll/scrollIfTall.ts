import { gameData } from '../../core/app'
import { lineHeight } from '../../platform/engine/textMetrics'
import { DEFAULT_FONT_SIZE } from '../display/NxLabel'
import type { NxNode } from '../display/NxNode'
import { ScrollContainer } from './ScrollContainer'

/** In points. Free space above and below the tallest popup. */
const MARGIN = 10

/** Returns the height that is left on the screen for one part of a popup whose other parts need `others`. */
export const roomBeside = (others: number) => gameData.screenHeight - 2 * MARGIN - others

/**
 * Returns the content itself if it fits into `room`. Otherwise returns a view in which it scrolls, so that title and
 * buttons around it stay visible. The origin of both is the lower left corner.
 */
export function scrollIfTall(
  content: NxNode,
  room: number,
  /** Height of a row. The view ends with half a row, to show that there is more. */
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
