import { app } from '../../core/app'
import { COLORTYPE } from '../../data/types/ColorType'
import { type TextEdge, TextPicture } from '../../platform/engine/TextPicture'
import { breakLines, lineHeight, textWidth } from '../../platform/engine/textMetrics'
import { NxNode } from './NxNode'

export const DEFAULT_FONT_SIZE = 22
/** Smallest scale of texts with a maximum width. */
const SMALLEST_SCALE = 0.7
const alignments = { left: 0, top: 0, center: 0.5, right: 1, bottom: 1 }

/** A text of one color. Its size is known as soon as the text is set. */
export class NxLabel extends NxNode {
  declare protected readonly view: TextPicture
  private text = ''
  private fontSize = DEFAULT_FONT_SIZE
  private edge: TextEdge = {}
  /** Size of the text box. 0 = no limit. */
  private boxWidth = 0
  private boxHeight = 0
  /** 0 = no limit. */
  private maxWidth = 0
  private align: 'left' | 'center' | 'right' = 'left'
  private valign: 'top' | 'center' | 'bottom' = 'top'

  constructor() {
    super(undefined, new TextPicture())
    this.setAnchorPoint(0.5, 0.5)
    this.setColor(COLORTYPE.textBrown)
  }

  setString(text: string | number) {
    const written = String(text)
    if (written === this.text) return
    this.text = written
    this.write()
  }
  getString() {
    return this.text
  }

  setFontSize(size: number) {
    if (size === this.fontSize) return
    this.fontSize = size
    this.write()
  }
  getFontSize() {
    return this.fontSize
  }

  /** Sets the size of the text box. Text wraps at its width, also between two Chinese characters. */
  setDimensions(width: number, height: number) {
    if (width === this.boxWidth && height === this.boxHeight) return
    this.boxWidth = width
    this.boxHeight = height
    this.write()
  }
  setAlignment(align: 'left' | 'center' | 'right', valign = this.valign) {
    if (align === this.align && valign === this.valign) return
    this.align = align
    this.valign = valign
    this.write()
  }

  /** Scales the text down if it is wider than `width`. */
  fitWidth(width: number) {
    this.setScale(Math.min(1, width / this.width))
  }
  /** Like `fitWidth`, but also for all later texts. Texts that would become too small to read are cut. */
  setMaxWidth(width: number) {
    this.maxWidth = width
    this.write()
  }

  enableShadow(color = 0x000000, x = 1, y = -1) {
    this.edge = { ...this.edge, shadow: { color, x, y } }
    this.write()
  }
  /** Makes light texts readable on pictures of any color. */
  enableOutline(color = 0x2b160e, width = 2) {
    this.edge = { ...this.edge, outline: { color, width } }
    this.write()
  }

  /** If true, equal texts share one picture. Use this for names that many nodes show. */
  setShared(isShared: boolean) {
    this.view.setShared(isShared)
  }

  private write() {
    const { fontSize: size, boxWidth, boxHeight, maxWidth } = this
    const shown = maxWidth ? cut(this.text, size, maxWidth / SMALLEST_SCALE) : this.text
    const lines = shown ? breakLines(shown, size, boxWidth) : []
    const widths = lines.map((line) => textWidth(line, size))
    const step = lineHeight(size)
    const width = boxWidth || Math.max(0, ...widths)
    const height = boxHeight || lines.length * step
    const top = (height - lines.length * step) * alignments[this.valign]
    const runs = lines.map((text, i) => ({
      text,
      size,
      x: (width - (widths[i] ?? 0)) * alignments[this.align],
      y: top + i * step,
    }))
    this.view.write(runs, width, height, this.edge)
    this.setContentSize(width, height)
    if (maxWidth) this.fitWidth(maxWidth)
  }

  /** Returns the label to its pool. */
  override dispose() {
    app.displayPool.put(this)
  }
  destroy() {
    super.dispose()
  }
  override resetForReuse() {
    super.resetForReuse()
    this.setColor(COLORTYPE.textBrown)
    this.setShared(false)
    this.boxWidth = 0
    this.boxHeight = 0
    this.maxWidth = 0
    this.align = 'left'
    this.valign = 'top'
    this.edge = {}
    this.fontSize = DEFAULT_FONT_SIZE
    this.text = ''
    this.write()
  }

  // Part of the agreed interface, not called yet

  setEnabledFlag(enabled: boolean) {
    this.setVisible(enabled)
  }
}

function cut(text: string, size: number, room: number) {
  let letters = [...text]
  let shown = text
  while (letters.length && textWidth(shown, size) > room) {
    letters = letters.slice(0, Math.floor((letters.length * room) / textWidth(shown, size)))
    shown = `${letters.join('')}…`
  }
  return shown
}
