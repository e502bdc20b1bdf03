import { app } from '../../core/app'
import { lineHeight } from '../../platform/engine/textMetrics'
import type { NxImageView } from '../display/NxImageView'
import type { NxNode } from '../display/NxNode'
import { roomBeside, scrollIfTall } from '../scroll/scrollIfTall'

/** Includes the gap below the title. */
const TITLE_HEIGHT = 64
/** Numbers at the start of a line, such as 1、 */
const numbered = /^\s*\d+([、．)）]|\.(?!\d))/m

/** Spaces with which some texts centre a line by hand. */
const indents = /^ +/gm

/**
 * Creates a message. Short ones are centred; numbered rules and texts that wrap to more than two lines are
 * left-aligned.
 */
export function newMessage(text: string, width: number, fontSize: number, parseMarkup = true) {
  const label = app.uiFactory.newRichLabel(width, '', undefined, fontSize)
  label.setString(text.replace(indents, ''), parseMarkup, true)
  const shown = label.getString()
  const lines = label.getHeight() / lineHeight(fontSize)
  if (numbered.test(shown) || (lines > 2 && lines > shown.split('\n').length)) label.setString(text, parseMarkup)
  label.setNodeContentSize()
  return label
}

interface MessageBoard {
  ground: NxImageView
  /** Title and close button, which stay at the top. */
  head: readonly NxNode[]
  /** y of the middle of a short text. */
  middle: number
  /** Lowest y of the text, above the buttons. */
  floor: number
  /** The height of a line. */
  line?: number
}

/**
 * Puts a text on a board. Longer texts first grow up and down, then only up, then the board grows, and finally the text
 * scrolls.
 */
export function showMessage(panel: NxNode, text: NxNode, { ground, head, middle, floor, line }: MessageBoard) {
  const ceiling = panel.height - TITLE_HEIGHT
  const view = scrollIfTall(text, roomBeside(TITLE_HEIGHT + floor), line)
  const top = Math.max(middle + view.height / 2, floor + view.height)
  view.setPosition(Math.round((panel.width - view.width) / 2), Math.round(top - view.height))
  panel.addChild(view, 9)
  const missing = Math.ceil(top - ceiling)
  if (missing <= 0) return view
  panel.setContentSize(panel.width, panel.height + missing)
  ground.setContentSize(panel.width, panel.height)
  ground.setPositionY(panel.height / 2)
  for (const part of head) part.setPositionY(part.y + missing)
  return view
}
