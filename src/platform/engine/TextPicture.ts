import { DOMAdapter, ImageSource, Rectangle, Texture } from 'pixi.js'
import { hasOtherCharacters } from '../FontPart'
import type { Size } from './EngineNode'
import { Picture } from './Picture'
import { fontFamily, lineHeight } from './textMetrics'

/** Pixels. Very long texts get a lower resolution, because larger pictures would cost much memory. */
const MAX_SIZE = 4096
/** Points. Letters with an outline are drawn thicker by this. */
const EXTRA_THICKNESS = 0.5
/** The lowest resolution, in pixels per point. Texts that would need a lower one are cut off. */
const MIN_RESOLUTION = 0.5

/** A piece of text on one line; x and y are its upper left corner in the picture, y down. */
export interface TextRun {
  text: string
  x: number
  y: number
  size: number
  /** White text takes on the node's color. */
  color?: number
  /** From 0 to 255. */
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
  /** How far the outline extends beyond the letters. */
  width: number
}
/**
 * Effects that make a text stand out from its background. They are painted into the picture, so they cost nothing per
 * frame.
 */
export interface TextEdge {
  shadow?: Shadow | undefined
  outline?: Outline | undefined
}

/** A canvas with a painted text, and its texture. */
class Painting {
  readonly canvas = DOMAdapter.get().createCanvas(1, 1) as HTMLCanvasElement
  readonly texture = new Texture({
    source: new ImageSource({ resource: this.canvas }),
    orig: new Rectangle(),
    trim: new Rectangle(),
  })
  users = 1

  /** `key` describes the painted text if other pictures may share it. */
  constructor(readonly key?: string) {}
}

/** Shows any number of text runs as one picture. It is painted when it first becomes visible. */
export class TextPicture extends Picture {
  private static resolution = 1
  private static maxSize = MAX_SIZE
  private static readonly shared = new Map<string, Painting>()
  /** The Chinese characters of the font before each time that it grew. */
  private static readonly fonts: string[] = []
  private runs: readonly TextRun[] = []
  private edge: TextEdge = {}
  /** The size of the text in points. */
  private size: Size = { width: 0, height: 0 }
  private stale = false
  /** The resolution at which it was last painted. */
  private paintedAt = 0
  /** How often the font had grown when the text was last checked. */
  private paintedWith = TextPicture.fonts.length
  private isShared = false
  /** The current painting. If it is not shared, the next text reuses it. */
  private painting: Painting | undefined

  constructor() {
    super()
    // Aligns the text with whole pixels, which keeps letters sharp.
    this.item.roundPixels = 1
  }

  /** Call this with the largest width and height that the browser can show, in pixels. */
  static setLimit(size: number) {
    TextPicture.maxSize = Math.min(size, MAX_SIZE)
  }
  /** In pixels per point. Texts adopt it when they are next redrawn. */
  static setResolution(resolution: number) {
    TextPicture.resolution = resolution
  }

  /**
   * Call this when the font has grown, with the Chinese characters it had before. Texts with others are repainted when
   * they are next drawn.
   */
  static fontHasGrown(characters: string) {
    TextPicture.fonts.push(characters)
    TextPicture.shared.clear()
  }

  /** Lets pictures with equal texts share one painting. For names that many figures have, not for texts that change. */
  setShared(isShared: boolean) {
    if (isShared === this.isShared) return
    this.releasePainting()
    this.isShared = isShared
    this.stale = true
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
    const maxSize = TextPicture.maxSize
    if (this.checkFont()) {
      if (this.isShared) this.releasePainting()
      this.stale = true
    }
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
    const scale = Math.min(resolution, Math.max(MIN_RESOLUTION, maxSize / Math.max(width, height)))
    if (this.isShared && this.takeShared(scale)) return
    this.painting ??= new Painting()
    const { canvas } = this.painting
    canvas.width = Math.min(maxSize, Math.ceil(width * scale))
    canvas.height = Math.min(maxSize, Math.ceil(height * scale))
    const pen = canvas.getContext('2d') as CanvasRenderingContext2D
    pen.scale(scale, scale)
    pen.translate(margin, margin)
    pen.fontKerning = 'none'
    pen.textBaseline = 'alphabetic'
    const room = maxSize / scale
    for (const run of this.runs) if (run.y < room) this.paint(pen, { ...run, text: run.text.slice(0, room) })
    this.cover(this.painting, scale, margin)
  }
  /** Returns whether the font has gained characters of this text since the last call. */
  private checkFont() {
    const { fonts } = TextPicture
    const characters = fonts[this.paintedWith]
    this.paintedWith = fonts.length
    if (characters === undefined) return false
    return this.runs.some(({ text }) => hasOtherCharacters(text, characters))
  }
  /** Returns true if the text is already painted. Otherwise this picture has to paint it for all. */
  private takeShared(scale: number) {
    const key = JSON.stringify([this.runs, this.size, this.edge, scale])
    if (key === this.painting?.key) return true
    this.releasePainting()
    this.painting = TextPicture.shared.get(key)
    if (this.painting) {
      this.painting.users++
      this.texture = this.painting.texture
      return true
    }
    this.painting = new Painting(key)
    TextPicture.shared.set(key, this.painting)
    return false
  }
  private releasePainting() {
    const { painting } = this
    this.painting = undefined
    if (!painting || --painting.users) return
    const { shared } = TextPicture
    if (painting.key && shared.get(painting.key) === painting) shared.delete(painting.key)
    painting.texture.source.unload()
  }

  override free() {
    this.releasePainting()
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
      pen.strokeStyle = cssColor(outline.color)
      pen.strokeText(text, x, base)
      // Light letters look too thin beside a dark outline.
      pen.lineWidth = EXTRA_THICKNESS
      pen.strokeStyle = cssColor(color)
      pen.strokeText(text, x, base)
    }
    if (shadow) {
      pen.fillStyle = cssColor(shadow.color)
      pen.fillText(text, x + shadow.x, base - shadow.y)
    }
    pen.fillStyle = cssColor(color)
    pen.fillText(text, x, base)
    if (underlined) pen.fillRect(x, y + lineHeight(size) - 2, pen.measureText(text).width, 1)
  }

  private cover({ canvas, texture }: Painting, resolution: number, margin: number) {
    const { source, frame, trim, orig } = texture
    source.resolution = resolution
    source.update()
    for (const part of [frame, trim as Rectangle]) {
      part.width = canvas.width / resolution
      part.height = canvas.height / resolution
    }
    Object.assign(trim as Rectangle, { x: -margin, y: -margin })
    Object.assign(orig, this.size)
    texture.updateUvs()
    this.texture = texture
  }
}

export const cssColor = (color: number) => `#${color.toString(16).padStart(6, '0')}`
