import { app } from '../../core/app'
import { lineHeight } from '../../platform/engine/textMetrics'
import type { NxImageView } from '../display/NxImageView'
import type { NxNode } from '../display/NxNode'
import { roomBeside, scrollIfTall } from '../scroll/scrollIfTall'

/** With the gap below it. */
const TITLE_HEIGHT = 64
/** 1、 at the start of a line */
const numbered = /^\s*\d+([、．)）]|\.(?!\d))/m

/** What some texts are moved to the middle by, which a centred line needs no more. */
const indents = /^ +/gm

/** Messages stand centred; rules, and whatever takes more than two lines, begin at the left. */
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
  /** Title and cross, which stay at the top. */
  head: readonly NxNode[]
  /** The height around which a short text stands. */
  middle: number
  /** No text reaches lower, into the buttons. */
  floor: number
  /** The height of a line. */
  line?: number
}

/**
 * Puts a text on a board: it grows up and down from its middle, then only upwards, then the board grows with it, and
 * at last it scrolls.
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
