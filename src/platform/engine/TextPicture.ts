import { DOMAdapter, ImageSource, Rectangle, Texture } from 'pixi.js'
import type { Size } from './EngineNode'
import { Picture } from './Picture'
import { fontFamily, lineHeight } from './textMetrics'

/** Pixels. Some phones cannot show larger pictures; very long texts are drawn less finely. */
const LARGEST = 4096
/** Pixels a point. Where a text would need to be coarser, it ends at the picture's edge. */
const COARSEST = 0.5

/** A piece of text on one line; x and y are its upper left corner in the picture, y down. */
export interface TextRun {
  text: string
  x: number
  y: number
  size: number
  /** White takes the node's colour. */
  color?: number
  /** Up to 255. */
  opacity?: number
  underlined?: boolean
}
export interface Shadow {
  color: number
  /** To the right and up. */
  x: number
  y: number
}

export interface Outline {
  color: number
  /** How far it reaches out of the letters. */
  width: number
}
/** What sets a text off from its ground. It is part of the picture, and so costs nothing to draw. */
export interface TextEdge {
  shadow?: Shadow | undefined
  outline?: Outline | undefined
}

/** Any number of text runs in one picture, which paints itself when it is first seen. */
export class TextPicture extends Picture {
  private static resolution = 1
  private runs: readonly TextRun[] = []
  private edge: TextEdge = {}
  /** Room for the text, in points. */
  private size: Size = { width: 0, height: 0 }
  private stale = false
  /** The resolution at which it was last painted. */
  private paintedAt = 0
  private canvas: HTMLCanvasElement | undefined
  /** One for the picture's life; only its size changes. */
  private painting: Texture | undefined

  constructor() {
    super()
    // Whole pixels keep letters sharp at fractional places.
    this.item.roundPixels = 1
  }

  /** Pixels a point. Texts that are drawn anew take it over. */
  static setResolution(resolution: number) {
    TextPicture.resolution = resolution
  }

  write(runs: readonly TextRun[], width: number, height: number, edge: TextEdge = {}) {
    this.runs = runs
    this.size = { width, height }
    this.edge = edge
    this.stale = true
    this.changed()
  }

  override prepare() {
    const resolution = TextPicture.resolution
    if (!this.stale && this.paintedAt === resolution) return
    this.stale = false
    this.paintedAt = resolution
    if (!this.runs.length) {
      this.texture = Texture.EMPTY
      return
    }
    const margin = this.edge.outline?.width ?? 0
    const width = Math.ceil(this.size.width) + 1 + 2 * margin
    const height = Math.ceil(this.size.height) + 1 + 2 * margin
    const scale = Math.min(resolution, Math.max(COARSEST, LARGEST / Math.max(width, height)))
    this.canvas ??= DOMAdapter.get().createCanvas(1, 1) as HTMLCanvasElement
    this.canvas.width = Math.min(LARGEST, Math.ceil(width * scale))
    this.canvas.height = Math.min(LARGEST, Math.ceil(height * scale))
    const pen = this.canvas.getContext('2d') as CanvasRenderingContext2D
    pen.scale(scale, scale)
    pen.translate(margin, margin)
    pen.fontKerning = 'none'
    pen.textBaseline = 'alphabetic'
    const room = LARGEST / scale
    for (const run of this.runs) if (run.y < room) this.paint(pen, { ...run, text: run.text.slice(0, room) })
    this.cover(this.canvas, scale, margin)
  }

  override free() {
    this.painting?.source.unload()
  }

  private paint(pen: CanvasRenderingContext2D, run: TextRun) {
    const { text, x, y, size, color = 0xffffff, opacity = 255, underlined } = run
    pen.globalAlpha = opacity / 255
    pen.font = `${size}px ${fontFamily}`
    const base = y + size * 1.02
    const { shadow, outline } = this.edge
    if (outline) {
      pen.lineJoin = 'round'
      pen.lineWidth = 2 * outline.width
      pen.strokeStyle = css(outline.color)
      pen.strokeText(text, x, base)
    }
    if (shadow) {
      pen.fillStyle = css(shadow.color)
      pen.fillText(text, x + shadow.x, base - shadow.y)
    }
    pen.fillStyle = css(color)
    pen.fillText(text, x, base)
    if (underlined) pen.fillRect(x, y + lineHeight(size) - 2, pen.measureText(text).width, 1)
  }

  private cover(canvas: HTMLCanvasElement, resolution: number, margin: number) {
    this.painting ??= new Texture({
      source: new ImageSource({ resource: canvas, resolution }),
      orig: new Rectangle(),
      trim: new Rectangle(),
    })
    const { source, frame, trim, orig } = this.painting
    source.resolution = resolution
    source.update()
    for (const part of [frame, trim as Rectangle]) {
      part.width = canvas.width / resolution
      part.height = canvas.height / resolution
    }
    Object.assign(trim as Rectangle, { x: -margin, y: -margin })
    Object.assign(orig, this.size)
    this.painting.updateUvs()
    this.texture = this.painting
  }
}

const css = (color: number) => `#${color.toString(16).padStart(6, '0')}`
