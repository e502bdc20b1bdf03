import { TextPicture } from '../../platform/engine/TextPicture'
import type { Words } from '../../platform/engine/textMetrics'
import { NxNode } from '../display/NxNode'
import { flow } from './flow'

interface Element extends Words {
  color: number
  opacity: number
}

/** Pieces of text of different colors and sizes, one after the other. */
export class NxRichText extends NxNode {
  declare protected readonly view: TextPicture
  private readonly elements: Element[] = []
  private fixedSize = false

  constructor() {
    super(undefined, new TextPicture())
    this.setAnchorPoint(0.5, 0.5)
  }

  /** Adds a piece of text. `_tag` and `_fontName` are ignored, because there is only one font. */
  pushBackElement(_tag: number, color: number, opacity: number, text: string, _fontName: string, size: number) {
    this.elements.push({ color, opacity, text, size })
    this.write()
  }

  /** If false, the node keeps its size and the text wraps in it. */
  ignoreContentAdaptWithSize(adapts: boolean) {
    this.fixedSize = !adapts
    this.write()
  }
  override setContentSize(width: number, height: number) {
    if (width === this.width && height === this.height) return
    super.setContentSize(width, height)
    if (this.fixedSize) this.write()
  }

  private write() {
    const { spots, width, height } = flow(this.elements, this.fixedSize ? this.width : 0)
    if (!this.fixedSize) super.setContentSize(width, height)
    const runs = spots.map(({ piece, text, x, y }) => ({ ...piece, text, x, y }))
    this.view.write(runs, this.width, this.height)
  }
}
