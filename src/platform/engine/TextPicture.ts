import { DOMAdapter, ImageSource, Rectangle, Texture } from 'pixi.js'
import { Picture } from './Picture'
import { fontFamily, lineHeight } from './textMetrics'

/** A piece of text on one line; x and y are its upper left corner in the picture, y down. */
export interface TextRun {
  text: string
  x: number
  y: number
  size: number
  /** White takes the node's colour. */
  color?: number
  underlined?: boolean
}
export interface Shadow {
  color: number
  /** To the right and up. */
  x: number
  y: number
}

/** Any number of text runs in one picture, which paints itself when it is first seen. */
export class TextPicture extends Picture {
  /** Pixels a point; the screen sets it. */
  static resolution = 1
  private runs: readonly TextRun[] = []
  private shadow: Shadow | undefined
  private width_ = 0
  private height_ = 0
  private stale = false
  private canvas: HTMLCanvasElement | undefined

  constructor() {
    super()
    // Whole pixels keep letters sharp at fractional places.
    this.item.roundPixels = 1
  }

  write(runs: readonly TextRun[], width: number, height: number, shadow?: Shadow) {
    this.runs = runs
    this.width_ = width
    this.height_ = height
    this.shadow = shadow
    this.stale = true
    this.changed()
  }

  override prepare() {
    if (!this.stale) return
    this.stale = false
    const scale = TextPicture.resolution
    const [width, height] = [Math.ceil(this.width_) + 1, Math.ceil(this.height_) + 1]
    this.canvas ??= DOMAdapter.get().createCanvas(1, 1) as HTMLCanvasElement
    this.canvas.width = Math.ceil(width * scale)
    this.canvas.height = Math.ceil(height * scale)
    const pen = this.canvas.getContext('2d') as CanvasRenderingContext2D
    pen.scale(scale, scale)
    pen.fontKerning = 'none'
    pen.textBaseline = 'alphabetic'
    for (const run of this.runs) this.paint(pen, run)
    this.cover(this.canvas, scale)
  }

  private paint(pen: CanvasRenderingContext2D, { text, x, y, size, color = 0xffffff, underlined }: TextRun) {
    pen.font = `${size}px ${fontFamily}`
    const base = y + size * 1.02
    const { shadow } = this
    if (shadow) {
      pen.fillStyle = css(shadow.color)
      pen.fillText(text, x + shadow.x, base - shadow.y)
    }
    pen.fillStyle = css(color)
    pen.fillText(text, x, base)
    if (underlined) pen.fillRect(x, y + lineHeight(size) - 2, pen.measureText(text).width, 1)
  }

  /** One texture for the picture's life; only its size changes. */
  private cover(canvas: HTMLCanvasElement, resolution: number) {
    if (this.texture === Texture.EMPTY) {
      this.texture = new Texture({
        source: new ImageSource({ resource: canvas, resolution }),
        orig: new Rectangle(),
        trim: new Rectangle(),
      })
    }
    const { texture } = this
    texture.source.resolution = resolution
    texture.source.update()
    for (const part of [texture.frame, texture.trim as Rectangle]) {
      part.width = canvas.width / resolution
      part.height = canvas.height / resolution
    }
    texture.orig.width = this.width_
    texture.orig.height = this.height_
    texture.updateUvs()
  }
}

const css = (color: number) => `#${color.toString(16).padStart(6, '0')}`
