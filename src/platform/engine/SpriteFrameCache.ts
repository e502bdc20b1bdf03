import { Rectangle, Texture, type TextureSource } from 'pixi.js'
import type { SheetDescription, SheetFrame } from './SheetDescription'
import { textureCache } from './TextureCache'

/** Pictures by name, from all loaded sprite sheets. Nodes keep their pictures when a sheet is removed. */
export class SpriteFrameCache {
  private readonly descriptions = new Map<string, SheetDescription>()
  private readonly sheets = new Map<string, Map<string, Frame>>()
  private readonly frames = new Map<string, Frame>()

  /** Stores the description of a sheet until `forget` is called. */
  describe(plist: string, description: SheetDescription) {
    this.descriptions.set(plist, description)
  }
  /** Whether the sheet was described with the same frames. */
  hasFrames(plist: string, { frames }: SheetDescription) {
    return JSON.stringify(this.descriptions.get(plist)?.frames) === JSON.stringify(frames)
  }
  forget(plist: string) {
    this.remove(plist)
    this.descriptions.delete(plist)
  }

  /** Adds the frames of a sheet. Does nothing if its picture or its description is missing. */
  add(plist: string, picture: string) {
    this.remove(plist)
    const description = this.descriptions.get(plist)
    const source = textureCache.get(picture)?.source
    if (!description || !source) return
    const sheet = new Map<string, Frame>()
    for (const [name, place] of Object.entries(description.frames)) {
      const frame = new Frame(source, place)
      sheet.set(name, frame)
      this.frames.set(name, frame)
    }
    this.sheets.set(plist, sheet)
  }

  remove(plist: string) {
    const sheet = this.sheets.get(plist)
    if (!sheet) return
    this.sheets.delete(plist)
    for (const [name, frame] of sheet) {
      if (this.frames.get(name) !== frame) continue
      this.frames.delete(name)
      // Another sheet may contain the same name.
      for (const other of this.sheets.values()) {
        const twin = other.get(name)
        if (twin) this.frames.set(name, twin)
      }
    }
  }

  get(name: string) {
    return this.frames.get(name)?.picture
  }
}

export const spriteFrameCache = new SpriteFrameCache()

/** Creates its texture on first use: a sheet can have thousands of frames, but few of them are shown. */
class Frame {
  private texture: Texture | undefined
  constructor(
    private readonly source: TextureSource,
    private readonly place: SheetFrame,
  ) {}

  get picture() {
    this.texture ??= this.cut()
    return this.texture
  }

  private cut() {
    const { x, y, width, height, left, top, sourceWidth, sourceHeight, insets } = this.place
    return new Texture({
      source: this.source,
      frame: new Rectangle(x, y, width, height),
      orig: new Rectangle(0, 0, sourceWidth, sourceHeight),
      trim: new Rectangle(left, top, width, height),
      defaultBorders: insets && {
        left: insets.x,
        top: insets.y,
        right: sourceWidth - insets.x - insets.width,
        bottom: sourceHeight - insets.y - insets.height,
      },
    })
  }
}
